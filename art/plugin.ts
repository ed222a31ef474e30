import { cpSync, mkdirSync, writeFileSync } from 'node:fs';
import { dirname, relative, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { readResources, serveAsset } from './serve.ts';

const mimeTypes: Record<string, string> = { json: 'application/json', png: 'image/png', jpg: 'image/jpeg', m4a: 'audio/mp4',
  ogg: 'audio/ogg',
  mp3: 'audio/mpeg', wav: 'audio/wav' };

/** The painted part of `resource/`: on demand while developing, all of it in the build. */
export const painted = (): Plugin => ({
  name: 'painted',
  configureServer(server) {
    server.middlewares.use('/resource/assets', async (request, answer, next) => {
      try {
        const path = decodeURIComponent(new URL(request.url!, 'http://localhost').pathname);
        const content = await serveAsset(`assets${path}`);
        answer.statusCode = content ? 200 : 404;
        answer.setHeader('Content-Type', mimeTypes[path.split('.').pop()!] ?? 'application/octet-stream');
        answer.setHeader('Cache-Control', 'no-cache');
        answer.end(content);
      } catch (error) {
        next(error);
      }
    });
  },
  async writeBundle({ dir }) {
    const target = resolve(dir!, 'resource');
    cpSync('resource', target, { recursive: true, filter: file => relative('resource', file) !== 'eui_skins' });
    const { catalogue } = await import('./index.ts');
    await Promise.all(catalogue(readResources()).map(async path => {
      const content = await serveAsset(path);
      if (!content) throw new Error(`Nothing paints ${path}`);
      mkdirSync(dirname(resolve(target, path)), { recursive: true });
      writeFileSync(resolve(target, path), content);
    }));
  },
});
