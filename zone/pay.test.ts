import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { Message } from './desk.ts';
import { recharge } from './desks/recharge.ts';
import { openZone } from './index.ts';
import { pay } from './pay.ts';
import { Role } from './role.ts';

function begin(more: Partial<Role> = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  const zone = openZone({ folder });
  onTestFinished(async () => {
    await zone.close();
    rmSync(folder, { recursive: true });
  });
  return { zone, role: zone.store.add(Object.assign(new Role(), { gold: 0, ...more })) };
}

/** What is asked for without money, or why that is refused. */
function claim(role: Role, gift_id: number, zone: ReturnType<typeof begin>['zone']) {
  try {
    return recharge.desk[12323](role, { gift_id }, zone).res;
  } catch (error) {
    return ((error as Message).record as { msg: string }).msg;
  }
}

test('money brings jade, rank and the count of the day; the first pack of a kind brings more', () => {
  const { role, zone } = begin();
  for (const gold of [120, 186]) {
    expect(pay(role, 1, 'money', zone)).toBe('');
    expect(role.gold).toBe(gold);
  }
  expect([role.money, role.every_day_charge, role.first_packs]).toEqual([12, 12, [1]]);
  expect(pay(role, 12345, 'money', zone)).toBe('没有这件商品');
});

test.each([
  ['enough 仙元', { crystal: 6 }, 1, 1, 0],
  ['one short', { crystal: 5 }, 1, '仙元不足', 5],
  ['仙元 for 仙元', { crystal: 900 }, 401, '仙元不能购买仙元', 900],
])('without money: %s', (_, more, id, answered, left) => {
  const { role, zone } = begin(more);
  expect([claim(role, id, zone), role.crystal, role.money]).toEqual([answered, left, 0]);
});
