import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
import { compiled } from './build/compiled.ts';

const tests = ['src', 'art', 'zone', 'test', 'build'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.test.ts')).map(name => `${folder}/${name}`));

const opensBrowser = (file: string) => readFileSync(file, 'utf8').includes("from './browser.ts'");

// Dates of tests are meant where the servers stand: there days begin.
process.env.TZ = 'Asia/Shanghai';

export default defineConfig({
  plugins: [compiled()],
  test: {
    // The scripts are compiled once.
    watch: false,
    globalSetup: 'test/machine.ts',
    setupFiles: ['test/environment.ts'],
    server: { deps: { external: [/\.cache\/compiled/] } },
    // Players of tests know their way; the newcomer's test takes that back.
    env: { ZONE_GUIDE: '0' },
    // On a new machine the first test that needs a picture waits until it's painted, on a busy one all do.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // Each process loads its modules once, for all the files that it runs; `environment.ts` cleans up behind each.
    isolate: false,
    // New games fill the young part of the heap fast: with more room there far less has to be cleared away.
    execArgv: ['--max-semi-space-size=64', '--enable-source-maps'],
    projects: [
      // They take longest: projects begin in the order of their names.
      { extends: true, test: { name: 'browser', include: tests.filter(opensBrowser), isolate: true } },
      { extends: true, test: { name: 'game', include: tests.filter(file => !opensBrowser(file)) } },
    ],
  },
});
