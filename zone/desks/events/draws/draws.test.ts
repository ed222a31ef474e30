/** The draws of events, by the zone's own rules. */
import { expect, test } from 'vitest';
import items from '../../../../resource/config/game/item_data.json' with { type: 'json' };
import type { Message } from '../../../desk.ts';
import { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { restrictions } from './restrictions.ts';
import { swordDraw } from './swordDraw.ts';
import { treasures } from './treasures.ts';
import { wishes } from './wishes.ts';

const [day, jadeToken, heroToken, swordToken, treasure] = [86_400, 1000380, 1000400, 1000410, 1000190];
const rows = items.get_data as Record<number, { group: number; color: number }>;

/** A Monday. */
const clock = { seconds: new Date(2026, 0, 5, 10).getTime() / 1000 };
const zone = { get seconds() { return clock.seconds; }, now: () => clock.seconds * 1000, sessions: new Set(), store: { world: { open_time: 0 } } } as unknown as Zone;
const somebody = (lev: number) => Object.assign(new Role(), { lev, room_purchases: 5000 });

/** What a refusal says, and whether anything has moved. */
function refusal(role: Role, ask: () => unknown): [words: string, isSame: boolean] {
  const before = JSON.stringify([role.gold, role.items, role.heroes.length, role.jade_wishes, role.hero_wishes]);
  try {
    ask();
  } catch (message) {
    const { msg } = (message as Message).record as { msg: string };
    return [msg, before === JSON.stringify([role.gold, role.items, role.heroes.length, role.jade_wishes, role.hero_wishes])];
  }
  return ['', false];
}

test('restrictions come as often as players read; of a library with a wish every second one is that', () => {
  const role = somebody(65);
  const [wished, draws] = [2510410, 20_000];
  restrictions.desk[19307](role, { wish_show_list: [{ lib_id: 3, base_id: wished }] }, zone);
  const counts: Record<string, number> = {};
  for (let round = 0; round < draws / 10; round++) {
    // The day has its limit; a new week would forget the wish.
    if (round % 30 === 0) {
      clock.seconds += 7 * day;
      restrictions.desk[19307](role, { wish_show_list: [{ lib_id: 3, base_id: wished }] }, zone);
    }
    role.gain([{ base_id: jadeToken, num: 10 }]);
    for (const { base_id, num } of restrictions.desk[19308](role, { times: 10 }, zone).item_list) {
      const { group, color } = rows[base_id];
      const kind = group === 25 ? `${color}` : 'food';
      counts[kind] = (counts[kind] ?? 0) + num / draws;
      if (base_id === wished) counts.wished = (counts.wished ?? 0) + num / draws;
    }
    role.items = [];
  }
  const stated = { 5: .016, 4: .08, 3: .24, 2: .464, food: .2, wished: .02 };
  for (const [kind, share] of Object.entries(stated)) expect(Math.abs(counts[kind] - share), kind).toBeLessThan(5 * Math.sqrt(share / draws));
});

test('the hero who is wished for comes within forty draws, and twice a week', () => {
  const role = somebody(40);
  const { wish_show_list, remain_stage } = wishes.desk[30607](role, {}, zone);
  expect([wish_show_list.length, remain_stage]).toEqual([8, 40]);
  const [{ base_id: hero }] = wish_show_list;
  for (const times of [1, 2]) {
    wishes.desk[30608](role, { base_id: hero }, zone);
    for (let count = 1; role.hero_wishes.had[hero] !== times; count++) {
      expect(count).toBeLessThanOrEqual(40);
      role.gain([{ base_id: heroToken, num: 1 }]);
      wishes.desk[30609](role, { times: 1 }, zone);
    }
  }
  expect(role.heroes.filter(({ base_id }) => base_id === hero).length).toBeGreaterThanOrEqual(2);
  expect([role.hero_wishes.hero, refusal(role, () => wishes.desk[30608](role, { base_id: hero }, zone))]).toEqual([0, ['此修士已领取完', true]]);
  clock.seconds += 7 * day;
  expect(wishes.desk[30607](role, {}, zone)).toMatchObject({ first_red_status: 0, wish_item_bid: 0, left_free_times: 2 });
});

test('every tenth draw brings a whole sword, the others pieces: thirteen on average', () => {
  const role = somebody(55);
  const [sword, piece, draws] = [31, 32, 10_000];
  const counts: Record<number, number> = { [sword]: 0, [piece]: 0 };
  for (let round = 0; round < draws / 10; round++) {
    role.gain([{ base_id: swordToken, num: 10 }]);
    swordDraw.desk[30612](role, { times: 10 }, zone);
    for (const { base_id, quantity } of role.items) counts[rows[base_id].group] += quantity;
    role.items = [];
  }
  expect(Math.abs(counts[sword] / draws - .1)).toBeLessThan(.015);
  expect(Math.abs(counts[piece] / (draws - counts[sword]) - 13)).toBeLessThan(.2);
});

test('silk bags come as often as players read, and each time as soon as they were promised', () => {
  const { seconds } = clock;
  const role = somebody(60);
  const [silk, red, orange, draws] = [5, 5, 4, 20_000];
  const counts: Record<number, number> = { [red]: 0, [orange]: 0 };
  let [redLeft, orangeLeft] = [60, 10];
  for (let count = 0; count < draws; count++) {
    // Every other week is a festival, and a day has its limit.
    if (count % 300 === 0) clock.seconds = new Date(2026, 0, 13 + count / 300 * 14, 10).getTime() / 1000;
    role.gain([{ base_id: treasure, num: 1 }]);
    const { item_list: [{ base_id }], ...after } = treasures.desk[19056](role, { times: 1 }, zone);
    const { group, color } = rows[base_id];
    const quality = group === silk ? color : 0;
    if (quality in counts) counts[quality]++;
    if (redLeft === 1) expect(quality).toBe(red);
    if (orangeLeft === 1) expect(quality).toBe(orange);
    [redLeft, orangeLeft] = [after.left_red_times, after.left_orange_times];
  }
  // More than one and eight of a hundred: they are promised as well.
  const expected = [.01 / (1 - .99 ** 60), .08 / (1 - .92 ** 10)];
  for (const [place, share] of expected.entries()) expect(Math.abs(counts[[red, orange][place]] / draws - share)).toBeLessThan(.012);
  expect(role.secret).toBe(10 * draws);
  clock.seconds = seconds;
});

test('lanterns buy what goes with the treasures of the day, no more than is allowed, and as far as they go', () => {
  const { seconds } = clock;
  clock.seconds = new Date(2026, 0, 13, 10).getTime() / 1000;
  const role = Object.assign(somebody(55), { secret: 359 });
  const before = role.count(1000080);
  const buy = (shop_id: number, num: number) => treasures.desk[19059](role, { shop_id, num }, zone).num;
  expect(buy(201, 1)).toBe(1);
  const [sold, unknown, poor] = ['购买次数已用完', '没有这件商品', '花灯不足'];
  for (const [id, num, words] of [[201, 2, sold], [201, 0, sold], [101, 1, unknown], [212, 1, unknown], [202, 2, poor]] as const) {
    expect(refusal(role, () => buy(id, num)), `${id}`).toEqual([words, true]);
  }
  expect([role.secret, role.count(1000080)]).toEqual([239, before + 1]);
  clock.seconds = seconds;
});

test.each<[what: string, ask: (role: Role) => unknown, words: string]>([
  ['other counts than one and ten', role => restrictions.desk[19308](role, { times: 3 }, zone), '暂未开放'],
  ['stages not reached', role => restrictions.desk[19309](role, { stage: 5 }, zone), '招募次数不足'],
  ['wishes that nobody offers', role => restrictions.desk[19307](role, { wish_show_list: [{ lib_id: 1, base_id: 2510410 }] }, zone), '无法许愿'],
  ['draws without tokens or gold', role => restrictions.desk[19308](role, { times: 10 }, zone), '仙玉不足'],
  ['who is too young', role => wishes.desk[30609](Object.assign(role, { lev: 39 }), { times: 1 }, zone), '40级开启'],
  ['swords for who is too young', role => swordDraw.desk[30612](Object.assign(role, { lev: 54 }), { times: 1 }, zone), '55级开启'],
  ['who has no room for heroes', role => wishes.desk[30609](Object.assign(role, { room_purchases: -20 }), { times: 10 }, zone), '修士纳戒剩余空间不足'],
] satisfies [string, (role: Role) => unknown, string][])('%s are refused, and nothing has moved', (_, ask, words) => {
  const role = Object.assign(somebody(65), { gold: 1499 });
  expect(refusal(role, () => ask(role))).toEqual([words, true]);
});
