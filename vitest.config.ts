import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join, relative } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer } from 'vitest/node';
import { compiled } from './build/compiled.ts';

const tests = ['src', 'art', 'zone', 'test', 'build'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.test.ts')).map(name => `${folder}/${name}`));

const opensBrowser = (file: string) => readFileSync(file, 'utf8').includes("from './browser.ts'");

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

type Files = Parameters<BaseSequencer['sort']>[0];

/** The browser's journeys begin first, since they take longest; whole games come last, behind tests of single parts, which find all untouched. */
class InOrder extends BaseSequencer {
  override async sort(files: Files): Promise<Files> {
    const place = ({ moduleId }: Files[number]) => {
      const file = relative(import.meta.dirname, moduleId);
      return opensBrowser(file) ? 0 : plays(file) ? 2 : 1;
    };
    return (await super.sort(files)).toSorted((one, other) => place(one) - place(other));
  }
}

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
    // All processors are busy with tests: no other threads clear memory away, and only what runs very often is worth optimising.
    execArgv: ['--max-semi-space-size=32', '--single-threaded-gc', '--interrupt-budget=800000', '--enable-source-maps'],
    maxWorkers: availableParallelism(),
    sequence: { sequencer: InOrder },
    projects: [
      { extends: true, test: { name: 'browser', include: tests.filter(opensBrowser), isolate: true } },
      { extends: true, test: { name: 'game', include: tests.filter(file => !opensBrowser(file)) } },
    ],
  },
});
