import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  // One file instead of some eight hundred: each test file starts in a quarter of the time.
  resolve: { alias: [{ find: /^pixi\.js$/, replacement: resolve(import.meta.dirname, 'node_modules/pixi.js/dist/pixi.mjs') }] },
  test: {
    include: ['{src,art,zone,test,build}/**/*.test.ts'],
    setupFiles: ['test/environment.ts'],
  },
});
