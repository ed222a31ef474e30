/** The game with its local zone, as `npm start` serves it, on a port and with roles of its own. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer } from 'vite';

export async function serveGame(): Promise<{ address: string; close(): Promise<void> }> {
  // Whoever looks at a screen needs no guide; tests of the guide ask for it.
  process.env.ZONE_GUIDE ??= '0';
  const folder = process.env.ZONE_FOLDER = mkdtempSync(join(tmpdir(), 'zone-'));
  // Nothing reloads the page under the eyes of whoever looks at it.
  const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: { ignored: ['**'] } }, logLevel: 'warn' });
  await server.listen();
  return {
    address: server.resolvedUrls!.local[0],
    async close() {
      await server.close();
      rmSync(folder, { recursive: true });
    },
  };
}
