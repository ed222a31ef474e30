import type { Plugin } from 'vite';

/** Writes the launch manifest: the scripts that the page loads, in this order. */
export const launchManifest = (): Plugin => ({
  name: 'launch-manifest',
  configureServer(server) {
    server.middlewares.use('/manifest.json', (_, answer) => {
      answer.setHeader('Content-Type', 'application/json');
      answer.end(JSON.stringify({ initial: [], game: ['src/main.ts'] }));
    });
  },
  generateBundle(_, bundle) {
    const named = (name: string) =>
      Object.values(bundle).flatMap(part => part.type === 'chunk' && part.name === name ? [part.fileName] : []);
    const source = JSON.stringify({ initial: named('engine'), game: [...named('theme'), ...named('main')] });
    this.emitFile({ type: 'asset', fileName: 'manifest.json', source });
  },
});
