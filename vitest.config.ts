import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { skins } from './build/skins/plugin.ts';

const tests = ['src', 'art', 'zone', 'test', 'build'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.test.ts')).map(name => `${folder}/${name}`));

/** Those that put something else in a module's place, or open a browser. */
const alone = tests.filter(file => /vi\.mock\(|from '.*\/browser\.ts'/.test(readFileSync(file, 'utf8')));

const known = new Map([['test/player.ts', true]]);

/** Whether a file imports the player, or anything that does. */
function plays(file: string): boolean {
  if (!known.has(file)) {
    known.set(file, false);
    const imports = readFileSync(file, 'utf8').matchAll(/^import (?!type )[^;]*? from '(\.[^']*)';$/gm);
    known.set(file, [...imports].some(([, path]) => plays(join(dirname(file), path))));
  }
  return known.get(file)!;
}

const others = tests.filter(file => !alone.includes(file));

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
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // Scripts stay compiled from one run to the next, as long as neither they nor the packages change.
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' },
    projects: [
      { extends: true, test: { name: 'alone', include: alone } },
      // Each process loads its modules once, for all the files that it runs; `environment.ts` cleans up behind each.
      { extends: true, test: { name: 'play', include: others.filter(plays), isolate: false } },
      { extends: true, test: { name: 'rest', include: others.filter(file => !plays(file)), isolate: false } },
    ],
  },
});
