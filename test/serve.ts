/** The game with its local zone, on a port and with roles of its own. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer, preview } from 'vite';

export interface Served {
  address: string;
  close(): Promise<void>;
}

const atHome = { port: 0, host: '127.0.0.1' };

/** As `npm start` serves it. */
export function serveGame(): Promise<Served> {
  return withRoles(async () => {
    // Nothing reloads the page under the eyes of whoever looks at it.
    const server = await createServer({ server: { ...atHome, hmr: false, watch: { ignored: ['**'] } }, logLevel: 'warn' });
    return server.listen();
  });
}

/** As players get it: a folder that was built. */
export function serveBuilt(folder: string): Promise<Served> {
  return withRoles(() => preview({ preview: atHome, build: { outDir: folder }, logLevel: 'warn' }));
}

async function withRoles(
  open: () => Promise<{ resolvedUrls: { local: string[] } | null; close(): Promise<void> }>,
): Promise<Served> {
  // Whoever looks at a screen needs no guide; tests of the guide ask for it.
  process.env.ZONE_GUIDE ??= '0';
  const folder = process.env.ZONE_FOLDER = mkdtempSync(join(tmpdir(), 'zone-'));
  const server = await open();
  return {
    address: server.resolvedUrls!.local[0],
    async close() {
      await server.close();
      rmSync(folder, { recursive: true });
    },
  };
}
