import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { int64 } from '../../../src/net/int64.ts';
import { Message } from '../../desk.ts';
import { openZone } from '../../index.ts';
import { Role } from '../../role.ts';
import { battles } from './battles.ts';
import { hangup } from './campaign.ts';

test('a stage is won and pays, or is lost; records can be watched again, also after a restart', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const zone = openZone({ folder });
  const role = zone.store.add(new Role());
  const { coin } = role;

  const won = hangup.desk[14102](role, {}, zone);
  expect(won.map(({ command }) => command)).toEqual([17021, 14002, 14102]);
  expect(won[0].record).toMatchObject({ notice_type: 4 });
  expect(won[2].record).toMatchObject({ res: 1, next_id: 2 });
  expect(role.coin).toBeGreaterThan(coin);

  role.stage = 100;
  role.lev = 100;
  const lost = hangup.desk[14102](role, {}, zone);
  expect(lost.map(({ command }) => command)).toEqual([14002, 14102]);
  expect(lost[1].record).toMatchObject({ res: 0, next_id: 100 });
  await zone.close();

  const again = openZone({ folder });
  const watch = (id: number) => battles.desk[14009](role, { record_id: new int64(0, id) }, again)[0].record;
  expect(watch(40_000)).toEqual({ ...won[1].record, record_type: 1 });
  const { hero_stat } = lost[0].record as { hero_stat: unknown };
  expect(battles.desk[14013](role, { record_id: new int64(0, 40_001) }, again).record).toMatchObject({ result: 0, hero_stat });
  for (let more = 0; more < 99; more++) hangup.desk[14102](role, {}, again);
  expect(watch(40_001)).toMatchObject({ result: 0 });
  expect(() => watch(40_000)).toThrow(Message);
  // A tower's floor leads to it.
  again.store.world.weakest_clears = { 1: { 1: { rid: role.rid, fc: 1, record: 40_001 } } };
  for (let more = 0; more < 3; more++) hangup.desk[14102](role, {}, again);
  expect(watch(40_001)).toMatchObject({ result: 0 });
  expect(again.store.records.battles.length).toBe(101);
  await again.close();
});
