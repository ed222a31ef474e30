import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** Files that a channel's players find under names of their own: the launch page, and the texts that they agree to. */
const otherNames = new Map([
  ['vantoro.html', 'index.html'],
  ...['agreement', 'privacy'].map(text => [`doc/vantoro_${text}_split.txt`, `doc/plimo2_${text}_split.txt`] as const),
]);

/** Writes the launch manifest: the scripts that the page loads, in this order. */
export const launchManifest = (): Plugin => ({
  name: 'launch-manifest',
  configureServer(server) {
    server.middlewares.use('/manifest.json', (_, answer) => {
      answer.setHeader('Content-Type', 'application/json');
      answer.end(JSON.stringify({ initial: [], game: ['src/main.ts'] }));
    });
    server.middlewares.use((ask, _, next) => {
      ask.url = ask.url?.replace(/^\/([^?]*)/, (_, name) => `/${otherNames.get(name) ?? name}`);
      next();
    });
  },
  generateBundle(_, bundle) {
    const named = (name: string) =>
      Object.values(bundle).flatMap(part => part.type === 'chunk' && part.name === name ? [part.fileName] : []);
    // The engine imports what the bundler adds.
    const initial = [...named('rolldown-runtime'), ...named('engine')];
    const source = JSON.stringify({ initial, game: [...named('theme'), ...named('main')] });
    this.emitFile({ type: 'asset', fileName: 'manifest.json', source });
  },
  writeBundle({ dir }) {
    for (const [name, file] of otherNames) copyFileSync(resolve(dir!, file), resolve(dir!, name));
  },
});

/** Adds what the login's first picture is made of: the page fetches it while the scripts start. */
export function tellFirstFiles(dir: string, files: string[]): void {
  const path = resolve(dir, 'manifest.json');
  writeFileSync(path, JSON.stringify({ ...JSON.parse(readFileSync(path, 'utf8')), files }));
}
