/** The game as players get it: built, and compressed on the line, with its zone. */
import { existsSync, mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build } from 'vite';
import { serveHttp } from '../../zone/server/http.ts';
import { openZone } from '../../zone/index.ts';
import { takeLines } from '../../zone/server/lines.ts';

/** What web servers compress. */
const texts: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json' };

/** @param script what the page can import besides the game, as "/bench.js". */
export async function serveBuilt(script: string): Promise<{ address: string; close(): Promise<void> }> {
  const folder = mkdtempSync(join(tmpdir(), 'built-'));
  await build({ logLevel: 'warn', build: { outDir: folder, emptyOutDir: false, rolldownOptions: {
    input: { bench: script },
    preserveEntrySignatures: 'allow-extension',
    output: { entryFileNames: ({ name }) => name === 'bench' ? '[name].js' : 'assets/[name]-[hash].js' },
  } } });
  process.env.ZONE_GUIDE ??= '0';
  const zone = openZone({ folder: join(folder, 'zone') });
  const server = createServer((request, response) => {
    const file = join(folder, new URL(request.url!, 'http://localhost').pathname.replace(/\/$/, '/index.html'));
    if (existsSync(file) && statSync(file).isFile()) return sendFile(response, file);
    const end = (status: number) => response.writeHead(status).end();
    serveHttp(request, response, () => zone).then(isServed => isServed || end(404), () => end(500));
  });
  takeLines(server, () => zone);
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    async close() {
      server.closeAllConnections();
      server.close();
      await zone.close();
      rmSync(folder, { recursive: true });
    },
  };
}

function sendFile(response: ServerResponse, file: string) {
  const text = texts[extname(file)];
  const content = text ? gzipSync(readFileSync(file)) : readFileSync(file);
  response.writeHead(200, {
    'Content-Type': text ?? 'application/octet-stream', 'Content-Length': content.length, ...text && { 'Content-Encoding': 'gzip' },
  }).end(content);
}
