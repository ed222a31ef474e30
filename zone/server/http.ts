/** The zone's HTTP side: the operator's service, and the resources that the client loads. */
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, relative, resolve, sep } from 'node:path';
import { tellAll } from './changes.ts';
import { readForm } from './forms.ts';
import { addressWithLogin } from '../service/channel.ts';
import { service } from '../service/index.ts';
import { isFromHere } from './visitors.ts';
import type { Zone } from '../zone.ts';

export interface HttpAsk {
  /** Where the client reached this server. */
  host: URL;
  /** The address of the page that asks, "" if it isn't told. */
  page: string;
  /** What was posted, signed; empty for what everybody may read. */
  form: Record<string, string>;
}

/** A path, and what it answers to GET and POST: a text as it is, anything else as JSON. */
export type Service = { readonly [path: string]: (ask: HttpAsk, zone: Zone) => unknown };

/** What players may read, by the first word of its path. */
const folders: Record<string, string> = {
  resource: resolve(import.meta.dirname, '../../resource'),
  doc: resolve(import.meta.dirname, '../../public/doc'),
};

const longestBody = 1024 * 1024;

const mimeTypes: Record<string, string> = {
  '.json': 'application/json',
  '.txt': 'text/plain; charset=utf-8',
  '.xml': 'text/xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.m4a': 'audio/mp4',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

/** Answers what is the zone's; gives false for anything else. A built game brings its files itself: then these aren't. */
export async function serveHttp(
  request: IncomingMessage, response: ServerResponse, zone: () => Zone, hasFiles = true,
): Promise<boolean> {
  try {
    return await serve(request, response, zone, hasFiles);
  } catch (error) {
    // An address or a form that can't be read.
    if (!(error instanceof URIError || error instanceof SyntaxError)) throw error;
    finish(response, 400);
    return true;
  }
}

async function serve(request: IncomingMessage, response: ServerResponse, zone: () => Zone, hasFiles: boolean): Promise<boolean> {
  const asked = `http://${request.headers.host}${request.url}`;
  if (!URL.canParse(asked) || asked.includes('\\')) throw new URIError(`${asked} is no address`);
  const url = new URL(asked);
  const [, folder, path] = /^\/(\w+)\/(.+)/.exec(url.pathname) ?? [];
  const address = addressWithLogin(url, zone);
  if (address) response.writeHead(302, { Location: address }).end();
  else if (Object.hasOwn(service, url.pathname)) await serveOperator(request, response, url, zone);
  // A source file that imports a resource gets it from the bundler.
  else if (hasFiles && Object.hasOwn(folders, folder) && !url.searchParams.has('import')) await serveFile(response, folders[folder], path);
  else return false;
  return true;
}

async function serveOperator(request: IncomingMessage, response: ServerResponse, url: URL, zone: () => Zone) {
  const body = await readBody(request);
  if (body === undefined) return finish(response, 413);
  const form = url.pathname.startsWith('/resource/') ? {} : isFromHere(request) ? readForm(body) : undefined;
  if (!form) return finish(response, 403);
  const { referer: page = '' } = request.headers;
  const reply = await service[url.pathname]({ host: new URL(url.origin), page, form }, zone());
  tellAll(zone());
  if (typeof reply === 'string') finish(response, 200, reply, 'text/plain; charset=utf-8');
  else finish(response, 200, JSON.stringify(reply ?? {}), 'application/json');
}

async function serveFile(response: ServerResponse, folder: string, path: string) {
  const file = resolve(folder, decodeURIComponent(path));
  const content = file.startsWith(folder + sep) ? await readResource(file) : undefined;
  if (content) finish(response, 200, content, mimeTypes[extname(file)]);
  else finish(response, 404);
}

/** Assets and the table of resources are made from recipes, the rest are files. */
async function readResource(file: string): Promise<Uint8Array | undefined> {
  const path = relative(folders.resource, file).replaceAll(sep, '/');
  const made = path.startsWith('assets/') || path === 'default.res.json';
  return made ? (await import('../../art/serve.ts')).serveAsset(path) : readFile(file).catch(() => undefined);
}

function finish(response: ServerResponse, status: number, content?: string | Uint8Array, type = 'application/octet-stream') {
  response.writeHead(status, { 'Content-Type': type, 'Cache-Control': 'no-cache' });
  response.end(content);
}

/** None when it is too long; it is read to its end all the same, so that the client hears the answer. */
async function readBody(request: IncomingMessage): Promise<string | undefined> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length <= longestBody) chunks.push(chunk);
  }
  return length <= longestBody ? Buffer.concat(chunks).toString() : undefined;
}
