import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { skins } from './build/skins/plugin.ts';

export default defineConfig({
  // One file instead of some eight hundred: each test file starts in a quarter of the time.
  resolve: { alias: [{ find: /^pixi\.js(\/.*)?$/, replacement: resolve(import.meta.dirname, 'node_modules/pixi.js/dist/pixi.mjs') }] },
  plugins: [skins()],
  test: {
    include: ['{src,art,zone,test,build}/**/*.test.ts'],
    globalSetup: 'test/machine.ts',
    setupFiles: ['test/environment.ts'],
    // On a new machine the first test that needs a picture waits until it's painted.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
