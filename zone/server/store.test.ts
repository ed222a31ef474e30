import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs, { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { int64 } from '../../src/net/int64.ts';
import { Role } from '../role.ts';
import { Store } from './store.ts';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'zone-'));
});

afterEach(() => rmSync(folder, { recursive: true }));

/** Saves a growing amount without a pause, and tells each amount that is safely on disk. */
const writer = `
  const { Store } = await import('${new URL('store.ts', import.meta.url)}');
  const { Role } = await import('${new URL('../role.ts', import.meta.url)}');
  const store = new Store(process.argv[1]);
  const role = [...store.all()][0] ?? store.add(new Role());
  role.name = 'x'.repeat(500_000);
  for (;;) {
    role.gold++;
    store.touch(role);
    await store.flush();
    console.log(role.gold);
  }
`;

test('a process killed in the middle of a write leaves the last whole state', async () => {
  for (let round = 1; round <= 3; round++) {
    const options = ['--import', 'tsx', '--input-type=module', '-e', writer, folder];
    const child = spawn(process.execPath, options, { stdio: ['ignore', 'pipe', 'inherit'] });
    let saved = 0;
    for await (const line of createInterface(child.stdout)) {
      saved = Number(line);
      if (saved % 20 === 0) setTimeout(() => child.kill('SIGKILL'), round);
    }
    if (child.exitCode === null && child.signalCode === null) await once(child, 'exit');
    const [role] = new Store(folder).all();
    expect(role.name).toHaveLength(500_000);
    expect(role.gold).toBeGreaterThanOrEqual(saved);
    expect(saved).toBeGreaterThanOrEqual(20 * round);
  }
}, 60_000);

test('what changed together counts together, wherever the process ends while files are put in their places', async () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { renameSync } = fs;
  const renameBy = (rename: typeof renameSync) => {
    fs.renameSync = rename;
    syncBuiltinESMExports();
  };
  onTestFinished(() => {
    said.mockRestore();
    renameBy(renameSync);
  });
  const first = new Store(folder);
  for (let i = 0; i < 3; i++) first.add(new Role());
  await first.close();
  for (let last = 0; last <= 4; last++) {
    const store = new Store(folder);
    for (const { rid } of store.all()) store.find(rid)!.gold = 1000 + last;
    let done = 0;
    renameBy((from, to) => {
      if (done++ === last) throw new Error('The process has ended');
      renameSync(from, to);
    });
    await store.close();
    renameBy(renameSync);
    // Nothing of it counts until all of it does.
    expect(new Store(folder).all().map(({ gold }) => gold)).toEqual(Array(3).fill(last ? 1000 + last : new Role().gold));
  }
});

test('a file from before a field was added starts with its first value', async () => {
  const store = new Store(folder);
  const role = store.add(Object.assign(new Role(), { exp: new int64(3, 4), looks: [{ key: 1, val: 2, str: '' }] }));
  await store.flush();
  const file = join(folder, `${role.rid.dataStr}.json`);
  const { lev: _, ...older } = JSON.parse(readFileSync(file, 'utf8'));
  writeFileSync(file, JSON.stringify(older));
  expect(new Store(folder).find(role.rid)).toEqual(role);

  // One whose heroes are lost can't be played.
  writeFileSync(file, JSON.stringify({ ...older, heroes: null }));
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  onTestFinished(() => said.mockRestore());
  expect(new Store(folder).find(role.rid)).toBeUndefined();
  expect(readdirSync(folder)).toEqual(expect.arrayContaining([expect.stringContaining('.damaged-')]));
});

test('what could not be written is written as soon as that works again, without another change', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  onTestFinished(() => {
    vi.useRealTimers();
    said.mockRestore();
  });
  const store = new Store(folder);
  const failed = new Promise<void>(happened => store.onFailure = happened);
  const early = store.add(new Role());
  await store.flush();
  rmSync(folder, { recursive: true });
  writeFileSync(folder, 'in the way');
  const { rid } = store.add(new Role());
  vi.advanceTimersByTime(200);
  await failed;
  rmSync(folder);
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(readdirSync(folder).filter(name => name.endsWith('.json'))).toHaveLength(4));
  for (const one of [early.rid, rid]) expect(new Store(folder).find(one)).toBeDefined();
  await store.close();
});

test('battles that an older zone kept with the world move into a file of their own', async () => {
  const battles = [{ id: 40_007, fight: { type: 1 } }];
  writeFileSync(join(folder, 'world.json'), JSON.stringify({ founded_guilds: 3, battles, last_battle: 40_007 }));
  await new Store(folder).close();
  const { world, records } = new Store(folder);
  expect([world.founded_guilds, 'battles' in world, records.last, records.find(40_007)]).toEqual([3, false, 40_007, battles[0]]);
});

test('rivals stay as a day found them, whoever else begins it after they have grown', () => {
  const store = new Store(folder);
  const strongestAt = (level: number, day: number) => {
    store.reached = () => level;
    store.growForDay(day);
    return Math.max(...store.inhabitants(1, day).map(({ lev }) => lev));
  };
  strongestAt(40, 9);
  const morning = strongestAt(40, 10);
  expect([strongestAt(60, 10), strongestAt(60, 11) > morning]).toEqual([morning, true]);
});
