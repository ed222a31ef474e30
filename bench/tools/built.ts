/** The game as players get it: built, and compressed on the line, with its zone. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { type Served, serveBuilt } from '../../test/serve.ts';

/** @param script what the page can import besides the game, as "/bench.js". */
export async function serveWith(script: string): Promise<Served> {
  const place = mkdtempSync(join(tmpdir(), 'built-'));
  // The source maps come to lie beside it.
  const folder = join(place, 'dist');
  await build({ logLevel: 'warn', build: { outDir: folder, emptyOutDir: false, rolldownOptions: {
    input: { bench: script },
    preserveEntrySignatures: 'allow-extension',
    output: { entryFileNames: ({ name }) => name === 'bench' ? '[name].js' : 'assets/[name]-[hash].js' },
  } } });
  const game = await serveBuilt(folder);
  return {
    ...game,
    async close() {
      await game.close();
      rmSync(place, { recursive: true });
    },
  };
}
