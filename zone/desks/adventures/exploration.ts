/*
 * Runs the eight trigrams for a player: cells are opened, guards beaten and floors left, with a
 * shop, a ranking and a window of attributes beside them. Commands first pass through `passTerm`,
 * in `enter` or directly, so that they work on the run of the present term. The rules take the old
 * run and give a new one, or a string that says why not; the desk stores the new run, and the old
 * one serves to tell which cells have changed. Points are spent here, not in the rules.
 * `tellTurns` tells players when the term or the day has moved on.
 */
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { EActSt, EOtype } from '../../../src/features/adventures/exploration/ElrConst.ts';
import type { AnswerNumber } from '../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { sideOf } from '../../battle/lineups.ts';
import { dayOf } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, type Message, type Orders, push, refuse } from '../../desk.ts';
import { prizesOn, spoilsOf, trigramMoney, wares } from '../../rules/adventures/exploration/goods.ts';
import { blessed, guardsAt } from '../../rules/adventures/exploration/guards.ts';
import { changedCells, counters, countOf, floorOf, incomeOf, prizeOf, shopOf } from '../../rules/adventures/exploration/news.ts';
import { bands, leastLevel, rankOf, standings } from '../../rules/adventures/exploration/ranking.ts';
import {
  beatGuard, chooseDifficulty, choosePrize, climb, guardAt, openCell, reset, type Run, useEye,
} from '../../rules/adventures/exploration/run.ts';
import { leadTo } from '../../rules/adventures/exploration/terms.ts';
import { momentOf, newSeed, passTerm } from '../../rules/adventures/exploration/turns.ts';
import { powerOfBest } from '../../rules/battles/lineups.ts';
import { isPerson } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import { charge, missing } from '../../rules/shops/costs.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const done = { res: 1, msg: '' };
const mostRanked = 50;
/**
 * Guards are shown unhurt: both `hp` and `hp_max` get this number, so only their being equal
 * matters.
 */
const wholeLife = 10_000;

/** What only who takes part can do, on its days. */
function enter(role: Role, command: AnswerNumber, zone: Zone): void {
  // Called for its effect as well as its result: it brings the role's exploration up to the
  // present term before anything is read from it. 20608 calls it for that alone.
  const { status } = passTerm(role, zone);
  if (status !== EActSt.open) refuse(command, status === EActSt.ended ? '八卦阵已经结束' : '八卦阵尚未开启');
  if (role.lev < leastLevel) refuse(command, `主角等级${leastLevel}级开启`);
  if (zone.worldLevel(role.zone_id) < leastLevel) refuse(command, `世界等级${leastLevel}级开启`);
}

/** Keeps what has become of the run, unless that can't be. */
function keep(role: Role, run: Run | string, command: AnswerNumber): Run {
  // A string is the rules' way to say no. It is refused under the caller's command before the
  // assignment, so the stored run stays as it was.
  if (typeof run === 'string') refuse(command, run);
  return role.exploration.run = run;
}

// ---- what is done with a cell

function open(role: Role, place: number, zone: Zone): Message[] {
  const { exploration } = role;
  const before = exploration.run;
  // Tried before the points are looked at, so a cell that can't be opened gives its own reason and
  // costs nothing. The outcome isn't stored until a point has been paid.
  const opened = openCell(before, place);
  if (typeof opened === 'string') refuse(20605, opened);
  if (!exploration.points) refuse(20605, '卦灵不足');
  exploration.points--;
  exploration.run = opened.run;
  // False when the cell held no box, and then no reward is given. The floor is that of the run
  // before the cell was opened.
  const prize = opened.isBox && prizeOf(role, before.floor);
  if (prize) reward(role, [prize]);
  return [changedCells(before, opened.run), counters(role, zone)];
}

const inhabitants = (role: Readonly<Role>, zone: Zone) => zone.store.inhabitants(role.zone_id).filter(isPerson);

/**
 * Serves both the look at a guard and the fight against him, so the two find guards and spoils in
 * the same way. `place` counts from 0.
 */
function guardsOf(role: Readonly<Role>, place: number, command: 20605 | 20608, zone: Zone) {
  const { run } = role.exploration;
  const cell = guardAt(run, place) ?? refuse(command, '此处没有守卫');
  return { ...guardsAt(run, place, powerOfBest(role), inhabitants(role, zone)), spoils: spoilsOf(run, cell.kind) };
}

function fight(role: Role, place: number, zone: Zone): Message[] {
  const { exploration } = role;
  const before = exploration.run;
  const { side, spoils } = guardsOf(role, place, 20605, zone);
  if (!exploration.points) refuse(20605, '卦灵不足');
  const own = blessed(sideOf(role, embattleType.qmbg), before);
  const { isWon, report } = fightOnRecord({ type: ERoundFightType.qmbg, sides: [own, side] }, zone);
  // Only a defeat costs a point: with 3 left, a lost fight leaves 2 and a won one 3. The guard
  // stays where he is, as the run isn't changed. Even so, nobody can start a fight with 0.
  if (!isWon) {
    exploration.points--;
    role.defeats++;
    return [report, counters(role, zone)];
  }
  role.gain(spoils);
  exploration.run = beatGuard(before, place);
  return [answer(17021, { notice_type: NOTICE_TYPE.battle, list: spoils }), report, changedCells(before, exploration.run), counters(role, zone)];
}

function leave(role: Role, place: number, zone: Zone): Message[] {
  const { exploration } = role;
  // Read before `keep` replaces the run, as the floor that counts as cleared is the one being
  // left.
  const { floor } = exploration.run;
  const run = keep(role, climb(exploration.run, place), 20605);
  // The best floor and its time change only when the player gets further than before: with 5
  // cleared, leaving floor 3 after a reset changes nothing, leaving floor 6 sets 6 and the present
  // moment.
  if (floor > exploration.result.cleared) exploration.result = { ...exploration.result, cleared: floor, time: momentOf(zone) };
  // The message of a finished run is added just when this step has finished it; otherwise the new
  // floor goes alone.
  return [answer(20601, floorOf(role, zone)), ...run.is_done ? [answer(20615, done)] : []];
}

// ---- the desk

const trigramAttributes = ['生命', '攻击', '物防', '法防'];
const steps = [10, 20, 30];

const desk = {
  20601: (role, _, zone) => floorOf(role, zone),
  20603: (role, { diff }, zone) => {
    enter(role, 20603, zone);
    keep(role, chooseDifficulty(role.exploration.run, diff), 20603);
    return [answer(20603, { ...done, diff }), answer(20601, floorOf(role, zone))];
  },
  20604: (role, { select_award }, zone) => {
    enter(role, 20604, zone);
    // `choosePrize` is given the number of prizes on offer, counted for this very run and the
    // player's income, not the prizes themselves.
    keep(role, choosePrize(role.exploration.run, select_award, prizesOn(role.exploration.run, 1, incomeOf(role)).length), 20604);
    return [answer(20604, done), answer(20601, floorOf(role, zone))];
  },
  20605: (role, { index, op_type }, zone) => {
    enter(role, 20605, zone);
    const confirmed = answer(20605, { ...done, index, op_type });
    // The client counts cells from 1, the rules from 0: its cell 1 is place 0.
    const place = index - 1;
    // The changed cells go ahead of the confirmation here, while for fights and for leaving the
    // confirmation goes first.
    if (op_type === EOtype.oType1) return [...open(role, place, zone), confirmed];
    // The report follows what leads to its tab.
    if (op_type === EOtype.oType2) return [confirmed, ...fight(role, place, zone)];
    return op_type === EOtype.oType3 ? [confirmed, ...leave(role, place, zone)] : refuse(20605, '无法如此行事');
  },
  20607: (role, _, zone) => {
    enter(role, 20607, zone);
    const before = role.exploration.run;
    const run = keep(role, useEye(before), 20607);
    return [answer(20607, done), changedCells(before, run), counters(role, zone)];
  },
  20608: (role, { index }, zone) => {
    // No check of the status follows, unlike in `enter`: guards can be looked at on days when they
    // can't be fought.
    passTerm(role, zone);
    const { person, heroes, side, spoils } = guardsOf(role, index - 1, 20608, zone);
    return {
      ...done, index, role_name: side.name, role_fc: side.fc, role_id: person.rid, role_lev: person.lev, role_looks: person.looks, award_list: spoils,
      enemy_hero_list: heroes.map(one => ({ ...one, hp: wholeLife, hp_max: wholeLife })),
    };
  },
  20609: (role, { reset_type }, zone) => {
    enter(role, 20609, zone);
    // Each reset hands over a fresh seed, so the new run doesn't depend on the seed of the old.
    keep(role, reset(role.exploration.run, reset_type, newSeed()), 20609);
    return [answer(20609, done), answer(20601, floorOf(role, zone))];
  },
  20610: (role, _, zone) => {
    // The whole list is kept for the player's own rank and cut to 50 for show: someone in place 73
    // learns his rank though he isn't among those listed.
    const list = standings(zone.store.inhabitants(role.zone_id), passTerm(role, zone).start, momentOf(zone));
    return {
      ...done, my_rank: rankOf(list, role), my_layer: role.exploration.result.cleared, my_looks: role.looks,
      rank_list: list.slice(0, mostRanked).map(({ one, cleared }, index) =>
        ({ rank: index + 1, name: one.name, layer: cleared, zone_id: one.zone_id, id: one.rid, lev: one.lev, looks: one.looks })),
    };
  },
  20611: (role, _, zone) => {
    const list = standings(zone.store.inhabitants(role.zone_id), passTerm(role, zone).start, momentOf(zone));
    return { ...done, my_rank: rankOf(list, role), rank_list: bands.map(({ from, to, gains }) => ({ rank_min: from, rank_max: to, award_list: gains })) };
  },
  20612: (role, _, zone) => shopOf(role, zone),
  20613: (role, { shop_id, num }, zone) => {
    // The shop doesn't go through `enter`, because it still sells when the term has ended and
    // refuses only when it is closed.
    const { status } = passTerm(role, zone);
    const ware = wares.find(({ id }) => id === shop_id) ?? refuse(20613, '没有这件商品');
    if (status === EActSt.closed) refuse(20613, '坊市已经关闭');
    if (role.lev < leastLevel) refuse(20613, `主角等级${leastLevel}级开启`);
    // Measured by the floor of the present run, not by the best one cleared.
    if (role.exploration.run.floor < ware.floor) refuse(20613, `到达第${ware.floor}层后可购买`);
    const before = countOf(role, ware, zone);
    // Whole numbers from 1 up are let through, as anything below would lower both the count and
    // the price. With a limit of 5 and 3 bought, 2 more are sold and 3 are refused.
    if (!Number.isInteger(num) || num < 1 || before + num > ware.limit) refuse(20613, '已达购买上限');
    // The price of one piece; `missing` and `charge` are both given `num` to multiply it.
    const cost = [{ label: ware.currency === trigramMoney ? 'trigram_money' : 'gold', num: ware.price }];
    if (missing(role, cost, num)) refuse(20613, '所需货币不足');
    charge(role, cost, num);
    // Stores the new total with its day, not the number of this purchase. The answer names the
    // same total.
    role.exploration.bought[ware.id] = { num: before + num, day: dayOf(zone.now()) };
    reward(role, [{ ...ware.goods, num: ware.goods.num * num }]);
    return [counters(role, zone), answer(20613, { ...done, shop_id, num: before + num })];
  },
  20614: role => {
    // Each trigram is worth one percent: 3 of them give "生命+3%" and the same for the other three
    // attributes, none give an empty list. The steps are listed whatever the number.
    const { trigrams } = role.exploration.run;
    return {
      ...done, trigrams_num: trigrams, base_attr: trigrams ? trigramAttributes.map(name => ({ desc: `${name}+${trigrams}%` })) : [],
      ext_attr: steps.map(key => ({ key, desc: `全属性+${key}%` })),
    };
  },
  /** Any answer would open the window of a finished run. */
  20615: (role, _, zone) => passTerm(role, zone).status === EActSt.open && role.exploration.run.is_done ? done : undefined,
} satisfies Desk;

const orders = {
  /** "八卦阵 1" opens it whatever the day, 2 ends it, 0 closes it; without a number the calendar holds again. */
  八卦阵: (_, [word], zone) => {
    const { world } = zone.store;
    if (word && !['0', '1', '2'].includes(word)) refuse(12096, '状态须为0、1或2');
    // The word "0" isn't empty and therefore goes to `leadTo`; only a missing word sets the lead
    // to 0, with which the calendar holds again.
    world.trigrams_lead = word ? leadTo(Number(word), zone.seconds) : 0;
    zone.store.touch(world);
  },
} satisfies Orders;

// ---- time

const told = new Told<string>();

/** A term has begun or ended, or a day has brought points: told to those in the game. */
function tellTurns(role: Role, zone: Zone) {
  const { start, status } = passTerm(role, zone);
  // Start, status and day of the points make one string, so that a change in any of them shows in
  // a single comparison. It is stored before the return below.
  const [before, now] = [told.get(role), `${start} ${status} ${role.exploration.points_day}`];
  told.set(role, now);
  // The first beat that sees a player only notes how things stand; from then on each difference is
  // pushed once.
  if (before === undefined || before === now) return;
  push(role, 20601, floorOf(role, zone));
  push(role, 20612, shopOf(role, zone));
}

/** The eight trigrams: a player of level 50 opens cell after cell, from Thursday to Sunday. */
export const exploration = {
  desk,
  orders,
  beat: tellTurns,
  missed: (role, zone) => [answer(20601, floorOf(role, zone)), answer(20612, shopOf(role, zone))],
} satisfies Feature;
