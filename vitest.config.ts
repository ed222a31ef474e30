import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { skins } from './build/skins/plugin.ts';

const tests = ['src', 'art', 'zone', 'test', 'build'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.test.ts')).map(name => `${folder}/${name}`));

/** Tests that play the real game. Those that put something else in a module's place need modules of their own. */
const plays = tests.filter(file => {
  const text = readFileSync(file, 'utf8');
  return /from '.*\/(player|member|evening)\.ts'/.test(text) && !text.includes('vi.mock(');
});

// Dates of tests are meant where the servers stand: there days begin.
process.env.TZ = 'Asia/Shanghai';

export default defineConfig({
  // One file instead of some eight hundred: each test file starts in a quarter of the time.
  resolve: { alias: [{ find: /^pixi\.js(\/.*)?$/, replacement: resolve(import.meta.dirname, 'node_modules/pixi.js/dist/pixi.mjs') }] },
  plugins: [skins({ atOnce: true })],
  test: {
    globalSetup: 'test/machine.ts',
    setupFiles: ['test/environment.ts'],
    // Players of tests know their way; the newcomer's test takes that back.
    env: { ZONE_GUIDE: '0' },
    // On a new machine the first test that needs a picture waits until it's painted, on a busy one all do.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Scripts stay compiled from one run to the next, as long as neither they nor the packages change.
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' },
    projects: [
      { extends: true, test: { name: 'alone', include: tests.filter(file => !plays.includes(file)) } },
      // Each process loads the whole game once, for all the files that it plays.
      { extends: true, test: { name: 'play', include: plays, isolate: false } },
    ],
  },
});
