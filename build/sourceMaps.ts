import { mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Plugin } from 'vite';

/** Keeps the scripts' source maps beside the build, in `dist-maps/`: they make reported stacks readable, and aren't for players. */
export const sourceMaps = (): Plugin => ({
  name: 'source-maps',
  apply: 'build',
  config: () => ({ build: { sourcemap: 'hidden' } }),
  writeBundle({ dir }) {
    const folder = `${dir}-maps`;
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder);
    for (const file of readdirSync(dir!, { recursive: true, encoding: 'utf8' })) {
      if (file.endsWith('.js.map')) renameSync(join(dir!, file), join(folder, basename(file)));
    }
  },
});
