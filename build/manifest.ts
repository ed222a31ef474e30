import { copyFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** Channels whose players find the launch page under a name of their own. */
const editions = ['vantoro'];

/** Writes the launch manifest: the scripts that the page loads, in this order. */
export const launchManifest = (): Plugin => ({
  name: 'launch-manifest',
  configureServer(server) {
    server.middlewares.use('/manifest.json', (_, answer) => {
      answer.setHeader('Content-Type', 'application/json');
      answer.end(JSON.stringify({ initial: [], game: ['src/main.ts'] }));
    });
    server.middlewares.use((ask, _, next) => {
      ask.url = ask.url?.replace(new RegExp(`^/(${editions.join('|')})\\.html`), '/index.html');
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
    for (const edition of editions) copyFileSync(resolve(dir!, 'index.html'), resolve(dir!, `${edition}.html`));
  },
});
