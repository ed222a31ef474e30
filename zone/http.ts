/** The zone's HTTP side: the operator's service, and the resources that the client loads. */
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, relative, resolve, sep } from 'node:path';
import { service } from './service/index.ts';
import type { Zone } from './zone.ts';

export interface HttpAsk {
  /** Where the client reached this server. */
  host: URL;
  query: URLSearchParams;
  /** What was posted. */
  body: string;
}

/** A path, and what it answers to GET and POST: a text as it is, anything else as JSON. */
export type Service = { readonly [path: string]: (ask: HttpAsk, zone: Zone) => unknown };

const folder = resolve(import.meta.dirname, '../resource');

const longestBody = 1024 * 1024;

const mimeTypes: Record<string, string> = {
  '.json': 'application/json',
  '.xml': 'text/xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.m4a': 'audio/mp4',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

/** Answers what is the zone's; gives false for anything else. */
export async function serveHttp(request: IncomingMessage, response: ServerResponse, zone: () => Zone): Promise<boolean> {
  const url = new URL(`http://${request.headers.host}${request.url}`);
  if (Object.hasOwn(service, url.pathname)) await serveOperator(request, response, url, zone);
  // A source file that imports a resource gets it from the bundler.
  else if (url.pathname.startsWith('/resource/') && !url.searchParams.has('import')) await serveResource(response, url);
  else return false;
  return true;
}

async function serveOperator(request: IncomingMessage, response: ServerResponse, url: URL, zone: () => Zone) {
  const body = await readBody(request);
  if (body === undefined) return finish(response, 413);
  const reply = await service[url.pathname]({ host: new URL(url.origin), query: url.searchParams, body }, zone());
  if (typeof reply === 'string') finish(response, 200, reply, 'text/plain; charset=utf-8');
  else finish(response, 200, JSON.stringify(reply ?? {}), 'application/json');
}

async function serveResource(response: ServerResponse, url: URL) {
  const file = resolve(folder, decodeURIComponent(url.pathname.slice('/resource/'.length)));
  const content = file.startsWith(folder + sep) ? await readResource(file) : undefined;
  if (content) finish(response, 200, content, mimeTypes[extname(file)]);
  else finish(response, 404);
}

/** Assets are painted, the rest are files. */
async function readResource(file: string): Promise<Uint8Array | undefined> {
  const path = relative(folder, file).replaceAll(sep, '/');
  if (path.startsWith('assets/')) return (await import('../art/serve.ts')).serveAsset(path);
  return readFile(file).catch(() => undefined);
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
