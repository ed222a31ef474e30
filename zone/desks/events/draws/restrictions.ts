/*
 * Lets players draw stones from a weighted pool and wish for one stone in each of four libraries.
 * A draw first picks a stone by weight, then wished may swap it for another of the same library.
 * Wishes belong to a week: wishesOf gives a fresh record once the week's start has changed, and
 * whoever changes that record has to store it on the role. Payment and stage rewards go through
 * one EventDraws, which also supplies the counts in the kept state.
 */
import table from '../../../../resource/config/game/activity_jade_draw_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { endOfDay, weekStart } from '../../../rules/calendar.ts';
import { draw, isWithinDay, oneOf, type Pool, tellCounter } from '../../../rules/draws.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { step } from '../../../rules/events/ladders.ts';
import { joined } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { val: level } = table[1][1];
const [{ unique_id, single_gold_loss: [price], single_award: [{ base_id, num }] }] = Object.values(table[2]);
const [red, orange] = [1, 2];

/**
 * The table's order counts, as the libraries split this list after its fourth stone.
 */
const stonesOf = (type: number) => Object.values(table[6]).filter(row => row.type === type).map(row => row.item_id);

/** Players read that the rarest ones come five times as often as their weight says: so they do. */
const pool: Pool<number> = {
  kind: ECjType.tgys, lots: Object.values(table[3]).map(({ type, weight }) => ({ weight: weight * (type === red ? 5 : 1), prizes: stonesOf(type) })),
};

/** One stone of each can be wished for. */
const libraries = [[red, '红色禁制'], [orange, '橙色禁制']].flatMap(([type, name]) => {
  // The pairs mix numbers and strings, so type has to be made a number again for the compiler.
  const stones = stonesOf(Number(type));
  // The first four stones make one library and the rest another. Numbered in this order, red gets
  // lib_id 1 and 2, orange 3 and 4. Wishes are stored under these numbers, so another order would
  // move them to other libraries.
  return [['四象', stones.slice(0, 4)], ['四玄', stones.slice(4)]].map(([half, items]) => ({ lib_name: `${name}·${half}`, stones: items as number[] }));
}).map((library, index) => ({ lib_id: index + 1, ...library }));

/**
 * The price and the bonus come from the first row of the table, whatever week it is.
 */
const draws = new EventDraws({
  kind: 'restrictions', name: '禁制招募', token: 1000380, gold: price.num, goldDaily: 20, bonus: { base_id, num },
  // A tenth of what these draws cost.
  stages: [step(5, 'gold,75'), step(10, 'gold,75'), step(20, '1000380,0,1'), step(40, '1000380,0,2'), step(60, '1000380,0,2')],
  startOf: ({ lev }, zone) => lev < level ? 0 : weekStart(zone.now()),
  nextFree: (_, zone) => endOfDay(zone.seconds, 2),
});

/** Each week forgets them. */
function wishesOf({ jade_wishes }: Readonly<Role>, zone: Zone): Role['jade_wishes'] {
  // An outdated record isn't cleared but answered with a new one, which is lost unless the caller
  // assigns it to the role.
  const start = weekStart(zone.now());
  return jade_wishes.start === start ? jade_wishes : { start, is_seen: false, stones: {} };
}

/** Of a library with a wish, every second stone is the one wished for. */
function wished(role: Role, stone: number, zone: Zone): number {
  const library = libraries.find(({ stones }) => stones.includes(stone));
  const wish = library && wishesOf(role, zone).stones[library.lib_id];
  if (!wish) return stone;
  // The swap stays within the library, so the library as a whole comes no more often than its
  // weight says. With four stones the wished one has a chance of 1/2 and each other one 1/6.
  return Math.random() < .5 ? wish : oneOf(library.stones.filter(one => one !== wish));
}

const state = keptByClient(19305, (role, zone) => ({
  unique_id, status: Number(role.lev >= level), first_red_status: Number(wishesOf(role, zone).is_seen), max_show_stage: 60, ...draws.describe(role, zone),
}));

const desk = {
  19305: (role, _, zone) => state.list(role, zone),
  19306: (role, _, zone) => {
    const wishes = wishesOf(role, zone);
    return { wish_show_list: libraries.map(({ stones, ...library }) => ({
      ...library, items: stones.map(base_id => ({ base_id, is_wish: Number(wishes.stones[library.lib_id] === base_id) })),
    })) };
  },
  19307: (role, { wish_show_list: list }, zone) => {
    // The whole list is checked before anything is stored, so one wrong entry refuses them all. An
    // unknown library gives undefined here, which counts as not offered.
    const isOffered = list.every(({ lib_id, base_id }) => libraries.find(one => one.lib_id === lib_id)?.stones.includes(base_id));
    if (role.lev < level || !isOffered) refuse(19307, '无法许愿');
    // Stored first: in a new week the wishes below would otherwise go into last week's record.
    role.jade_wishes = wishesOf(role, zone);
    for (const { lib_id, base_id } of list) role.jade_wishes.stones[lib_id] = base_id;
    return { res: 1, msg: '许愿成功' };
  },
  19308: (role, { times }, zone) => {
    if (role.lev < level) refuse(19308, `${level}级开启`);
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(19308, '暂未开放');
    if (!isWithinDay(role, ECjType.tgys, times, zone)) refuse(19308, '今日次数已用完，请明日再来');
    // Payment follows the checks for level, number and day, so those refusals cost nothing. It
    // answers a string if it fails, otherwise the gains that come on top of the stones.
    const paid = draws.pay(role, times, zone);
    if (typeof paid === 'string') refuse(19308, paid);
    const drawn = joined(Array.from({ length: times }, () => ({ base_id: wished(role, draw(role, pool, zone), zone), num: 1 })));
    reward(role, [...drawn, ...paid], NOTICE_TYPE.draw);
    tellCounter(role, ECjType.tgys, zone);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '', item_list: drawn, ...draws.describe(role, zone) };
  },
  19309: (role, { stage }, zone) => {
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') refuse(19309, gains);
    reward(role, gains);
    state.list(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
  19310: (role, _, zone) => {
    // The wishes made so far are kept and only the mark is set; in a new week both start afresh.
    role.jade_wishes = { ...wishesOf(role, zone), is_seen: true };
    state.list(role, zone);
    return { first_red_status: 1 };
  },
} satisfies Desk;

/** The draw of restrictions, which has a new term each week. */
export const restrictions = {
  desk, tell: state.tell, beat: draws.beat,
  // Whoever is below the level has missed nothing, as the draws weren't open to him.
  missed: (role, zone) => role.lev < level ? [] : state.missed(role, zone),
} satisfies Feature;
