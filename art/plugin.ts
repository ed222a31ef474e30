import { cpSync, mkdirSync, writeFileSync } from 'node:fs';
import { dirname, relative, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { readResources, serveAsset } from './serve.ts';

/** Puts `resource/` into the build, with everything that the recipes paint. While developing the local zone serves both. */
export const painted = (): Plugin => ({
  name: 'painted',
  async writeBundle({ dir }) {
    const target = resolve(dir!, 'resource');
    cpSync('resource', target, { recursive: true, filter: file => relative('resource', file) !== 'eui_skins' });
    // The licences ask for the names wherever the pictures go.
    cpSync('CREDITS.md', resolve(dir!, 'CREDITS.md'));
    const { catalogue } = await import('./catalogue.ts');
    await Promise.all(catalogue(readResources()).map(async path => {
      const content = await serveAsset(path);
      if (!content) throw new Error(`Nothing paints ${path}`);
      mkdirSync(dirname(resolve(target, path)), { recursive: true });
      writeFileSync(resolve(target, path), content);
    }));
  },
});
