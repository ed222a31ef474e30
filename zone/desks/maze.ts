import table from '../../resource/config/game/maze_data.json' with { type: 'json' };
import passTable from '../../resource/config/game/maze_order_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { ERoundFightType } from '../../src/core/lists/FightConst.ts';
import { FunOpenType } from '../../src/core/role/FunOpenConst.ts';
import { EEvtSt, exchangeToken, lastFloor, SGC5, starsToExchange } from '../../src/maze/MzConst.ts';
import { int64 } from '../../src/net/int64.ts';
import type { Answer, AnswerNumber } from '../../src/net/schema/index.ts';
import { EType } from '../../src/tasks/AcvConst.ts';
import { fightOnRecord } from '../battle/battle.ts';
import { endOfDay } from '../calendar.ts';
import { earnedIn } from '../campaign.ts';
import { did } from '../deeds.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../desk.ts';
import { pickLot } from '../draws.ts';
import { isOpenTo } from '../functions.ts';
import { hero, heroIds, heroOf } from '../heroes/heroes.ts';
import { giveUp, isFree } from '../heroes/roster.ts';
import { type Gain, gainOf, nameOf } from '../items.ts';
import { strongestTeam } from '../lineups.ts';
import { type GuardTeam, layFloor, type MazeCell, type Strength } from '../maze/floors.ts';
import {
  buy, cellAt, choose, chosen, cure, drink, hire, isBeaten, isFight, keepWounds, leaveShop, lose, type Maze, obstacleToNext, openChest, type Outcome,
  takeRelic, win,
} from '../maze/rules.ts';
import { aftermathOf, describeHireling, guardsOf, ownSide } from '../maze/sides.ts';
import { placeAmongPeople } from '../people/people.ts';
import type { Role } from '../role.ts';
import { mazePass } from '../roles/maze.ts';
import { charge, costOf, missing } from '../shops/costs.ts';
import { Ladder } from '../shops/ladders.ts';
import type { Sale } from '../shops/pay.ts';
import { keptByClient } from '../told.ts';
import type { Zone } from '../zone.ts';
import { joined, reward } from './bag.ts';

const isOpen = (role: Readonly<Role>, zone: Zone) => isOpenTo(role, FunOpenType.MaZe, zone);
const done = { res: 1, msg: '' };

// ---- laying it out

/** In days. */
const [lasting, term] = [2, 28];
const [teamSize, guardsAtHand] = [6, 20];

/** That of the best six. */
function strengthOf({ heroes }: Readonly<Role>): Strength {
  const best = strongestTeam(heroes);
  const { lev, star, stage } = best[0];
  return { power: best.reduce((sum, { fc }) => sum + fc, 0), lev, star, stage };
}

/** Of the zone's people those who are nearest to the player. */
function teamsFor(role: Readonly<Role>, zone: Zone): GuardTeam[] {
  const people = zone.store.inhabitants(role.zone_id).filter(({ rid }) => placeAmongPeople(rid) !== undefined);
  const far = ({ lev }: Readonly<Role>) => Math.abs(lev - role.lev);
  return people.toSorted((one, other) => far(one) - far(other)).slice(0, guardsAtHand).map(({ rid: id, name, lev, looks, heroes }) =>
    ({ id, name, lev, looks, heroes: heroes.slice(0, teamSize).map(({ base_id, lev: level, star, stage }, place) => ({ base_id, lev: level, star, stage, pos: place + 1 })) }));
}

/** Better ones may be hired only by who has such himself. */
const mostStars = (baseId: number) => Number(`${baseId}`[2]);

function layOut(role: Readonly<Role>, zone: Zone, layer: number, isDifficult: boolean, seed: number): MazeCell[] {
  const strength = strengthOf(role);
  const kinds = heroIds.filter(baseId => mostStars(baseId) <= Math.max(4, strength.star));
  return layFloor({ seed, layer, isDifficult, strength, teams: teamsFor(role, zone), kinds });
}

/** The maze of a role, a new one if the last one's time is over; none before it is open to him. */
function mazeOf(role: Role, zone: Zone): Maze | undefined {
  const { maze } = role;
  if (!isOpen(role, zone)) return undefined;
  if (!maze.floor || maze.reset_time <= zone.seconds) {
    const seed = Math.floor(Math.random() * 2 ** 26);
    const cells = layOut(role, zone, 1, false, seed);
    maze.floor = { layer: 1, is_difficult: false, seed, cells, relics: [], hired: [], places: [], life: {}, is_paid: false };
    Object.assign(maze, { reset_time: endOfDay(zone.seconds, lasting), is_visited: false });
  }
  return maze.floor;
}

const enter = (role: Role, command: AnswerNumber, zone: Zone) => mazeOf(role, zone) ?? refuse(command, '迷阵尚未开放');

// ---- what clients are told

const describeRelics = ({ relics }: Maze) => ({ ...done, relic_list: relics });
const describeHired = ({ hired }: Maze) => ({ ...done, rent_list: hired.map(describeHireling) });

const describeCell = ({ event_id, index, status, fc, relics }: MazeCell): Answer<20208>['event_list'][number] => ({
  event_id, index, status, fc, relic_list: status === EEvtSt.isRm ? relics.map((id, place) => ({ index: place + 1, id, num: 1, selected: 0 })) : [],
});

/** Of the player's own heroes, and of those whom he has hired. */
function describeLife(role: Readonly<Role>, { life, hired }: Maze): Answer<20217> {
  const stranger = new int64(0, 0);
  const hurt = Object.entries(life).map(([id, hp]) => ({ id: Number(id), hp }));
  return { ...done, hp_list: hurt.flatMap(({ id, hp }) => {
    if (hired.some(one => one.id === id)) return [{ role_id: stranger, id, hp }];
    return role.heroes.some(one => one.id === id) ? [{ role_id: role.rid, id, hp }] : [];
  }) };
}

function describe(role: Role, zone: Zone): Answer<20201> {
  const maze = mazeOf(role, zone);
  const { reset_time, is_master } = role.maze;
  return {
    ...done, layer: maze?.layer ?? 1, reset_time: maze ? reset_time : 0, is_activity_open: Number(!!maze), open_diff: Number(is_master),
    is_diff: Number(!!maze?.is_difficult), event_list: maze?.cells.map(describeCell) ?? [], relic_list: maze?.relics ?? [],
    rent_list: maze?.hired.map(describeHireling) ?? [],
    boos_reward: maze ? [{ status: Number(maze.is_paid), item_list: chestOf(role, maze, zone).map(({ base_id: id, num }) => ({ id, num })) }] : [],
  };
}

const isOther = (one: unknown, other: unknown) => JSON.stringify(one) !== JSON.stringify(other);

/** What has changed, each in one message: clients forget relics to choose from with the next one. */
function changes(role: Readonly<Role>, before: Maze, after: Maze): Message[] {
  const event_list = after.cells.map(describeCell).filter((one, place) => isOther(one, describeCell(before.cells[place])));
  return [
    ...isOther(before.relics, after.relics) ? [answer(20209, describeRelics(after))] : [],
    ...before.hired.length !== after.hired.length ? [answer(20211, describeHired(after))] : [],
    ...event_list.length ? [answer(20208, { ...done, event_list })] : [],
    ...isOther(before.life, after.life) ? [answer(20217, describeLife(role, after))] : [],
  ];
}

// ---- the pass

const pointsOfCell = 10;
const ladder = new Ladder(Object.values(passTable.order_award).map(({ value: id, award, award2 }) =>
  ({ id, free: award.map(gainOf), paid: award2.map(gainOf) })), ({ id }) => id);

/** One term follows the other, from the day on that the maze is open to a role. */
function passOf(role: Role, zone: Zone): Role['maze']['pass'] {
  const { maze } = role;
  if (maze.pass.end_time <= zone.seconds && isOpen(role, zone)) maze.pass = { ...mazePass(), id: 1, end_time: endOfDay(zone.seconds, term) };
  return maze.pass;
}

const takenFrom = ({ free, paid }: Role['maze']['pass']): Answer<20231>['exp_award'] => [...new Set([...free, ...paid])].map(exp =>
  ({ exp, is_reward: Number(free.includes(exp)), is_adv_reward: Number(paid.includes(exp)) }));

const pass = keptByClient(20230, (role, zone): Answer<20230> => {
  const own = passOf(role, zone);
  const { id, is_adv, end_time, exp } = own;
  return { id, is_adv, end_time, status: Number(isOpen(role, zone)), exp, count_award: takenFrom(own) };
});

const paidSide: Sale = {
  obstacle(role, zone) {
    if (!isOpen(role, zone)) return '迷阵尚未开放';
    const { is_adv, end_time } = role.maze.pass;
    return is_adv && end_time > zone.seconds ? '已购买战令' : undefined;
  },
  deliver: (role, zone) => void (passOf(role, zone).is_adv = 1),
};

// ---- playing it

const finishedIn = ({ cells }: Maze) => cells.filter(({ status }) => status === EEvtSt.fns).length;

/** The maze becomes what a rule says, or the request is refused with its reason. */
function become(role: Role, outcome: Outcome, command: AnswerNumber, zone: Zone): Message[] {
  const before = role.maze.floor!;
  if (typeof outcome === 'string') refuse(command, outcome);
  role.maze.floor = outcome;
  const finished = finishedIn(outcome) - finishedIn(before);
  if (finished) {
    passOf(role, zone).exp += finished * pointsOfCell;
    did(role, EType.maze, finished);
  }
  if (isBeaten(outcome) && outcome.layer === lastFloor) role.maze.is_master = true;
  return changes(role, before, outcome);
}

const eventRows = table.maze_event_data as Record<number, { show_award: string[] }>;

/** The guards of a cell, for whoever is there. */
function fightAt(role: Role, cell: MazeCell, zone: Zone): Message[] {
  const maze = role.maze.floor!;
  const { side, ids } = ownSide(role, maze);
  if (!side.fighters.length) refuse(20205, '至少上阵一个修士');
  const { isWon, sides, report } = fightOnRecord({ type: ERoundFightType.maze, sides: [side, guardsOf(cell)!] }, zone);
  const aftermath = aftermathOf(sides, ids);
  if (!isWon) {
    role.defeats++;
    return [report, ...become(role, lose(maze, cell.index, aftermath), 20205, zone)];
  }
  const list = eventRows[cell.event_id].show_award.map(gainOf);
  role.gain(list);
  const gained = list.length ? [answer(17021, { notice_type: NOTICE_TYPE.battle, list })] : [];
  return [...gained, report, ...become(role, win(maze, cell.index, aftermath), 20205, zone)];
}

// ---- chests and goods

const chests = table.maze_chest as Record<number, { hours: number; award: string[]; token?: string }>;
const heroExperience = 13;

/** Difficult floors pay half as much again; the last one a token besides. */
function chestOf(role: Readonly<Role>, { layer, is_difficult }: Maze, zone: Zone): Gain[] {
  const { hours, award, token } = chests[layer];
  const experience = earnedIn(role, hours * 60, zone).filter(({ base_id }) => base_id === heroExperience);
  const gains = [...award.map(gainOf), ...experience].map(({ base_id, num }) => ({ base_id, num: is_difficult ? Math.floor(num * 1.5) : num }));
  return joined([...gains, ...token ? [gainOf(token)] : []]);
}

const goods = table.maze_shop as Record<number, { goods: string; cost: string; discount: number }>;

const describeGoods = ({ goods: offered = [], bought = [] }: MazeCell): Answer<20213> => ({
  ...done, goods_list: offered.map(shop_id => {
    const { goods: thing, cost, discount } = goods[shop_id];
    const [item, price] = [gainOf(thing), gainOf(cost)];
    return {
      shop_id, left_num: Number(!bought.includes(shop_id)), item_id: item.base_id, item_num: item.num,
      consume_id: price.base_id, consume_num: price.num, discount,
    };
  }),
});

// ---- the exchange of heroes

/** Whom the token brings, as the limited-time summons has them. */
const exchanges = [{ weight: 40, prizes: [205010] }, { weight: 40, prizes: [305010] }, { weight: 20, prizes: [405020] }];

const potion = table.maze_data.mysterious_item_id.val;

const desk = {
  20201: (role, _, zone) => describe(role, zone),
  20202: (role, { index, op_type, arg_list }, zone) => {
    const maze = enter(role, 20202, zone);
    return [...become(role, choose(maze, index, op_type, arg_list[0]?.arg), 20202, zone), answer(20202, done)];
  },
  20204: (role, { is_diff }, zone) => {
    const maze = enter(role, 20204, zone);
    const obstacle = obstacleToNext(maze) || (is_diff && !role.maze.is_master ? '通关迷阵后方可选择险路' : '');
    if (obstacle) refuse(20204, obstacle);
    const layer = maze.layer + 1;
    role.maze.floor = { ...maze, layer, is_difficult: !!is_diff, cells: layOut(role, zone, layer, !!is_diff, maze.seed), is_paid: false, lost: undefined };
    return [answer(20201, describe(role, zone)), answer(20204, done)];
  },
  20205: (role, { index }, zone) => {
    const maze = enter(role, 20205, zone);
    const cell = chosen(maze, index) ?? refuse(20205, '请先选择此处');
    if (isFight(cell.event_id)) return [...fightAt(role, cell, zone), answer(20205, done)];
    return [...become(role, cell.goods ? leaveShop(maze, index) : hire(maze, index), 20205, zone), answer(20205, done)];
  },
  20206: (role, { index }, zone) => {
    const cell = cellAt(enter(role, 20206, zone), index);
    const guards = cell && guardsOf(cell);
    if (!guards) refuse(20206, '此处没有守卫');
    const enemy_hero_list = guards.fighters.map(({ pos, base_id, lev, star, stage, hp, attributes }) =>
      ({ ...hero(pos, base_id, { lev, star, stage }), hp: hp!, hp_max: attributes[11] }));
    const { id: role_id, name: role_name, looks: role_looks } = guards;
    return { ...done, index, role_name, role_fc: cell!.fc, role_id, role_lev: cell!.team!.lev, role_looks, enemy_hero_list };
  },
  20207: (role, { index }, zone) => [...become(role, keepWounds(enter(role, 20207, zone), index), 20207, zone), answer(20207, done)],
  20210: (role, { index }, zone) => {
    const offers = cellAt(enter(role, 20210, zone), index)?.offers ?? refuse(20210, '此处无人可租赁');
    return { ...done, index, hero_list: offers.map(describeHireling) };
  },
  20212: (role, { index, relic_index }, zone) =>
    [...become(role, takeRelic(enter(role, 20212, zone), index, relic_index), 20212, zone), answer(20212, done)],
  20213: (role, { index }, zone) => {
    const cell = cellAt(enter(role, 20213, zone), index);
    return cell?.goods ? describeGoods(cell) : refuse(20213, '此处没有商人');
  },
  20214: (role, { index, shop_id }, zone) => {
    const outcome = buy(enter(role, 20214, zone), index, shop_id);
    if (typeof outcome === 'string') refuse(20214, outcome);
    const costs = [costOf(goods[shop_id].cost)];
    if (missing(role, costs)) refuse(20214, `${nameOf(costs[0])}不足`);
    charge(role, costs);
    const messages = become(role, outcome, 20214, zone);
    reward(role, [gainOf(goods[shop_id].goods)]);
    return [...messages, answer(20213, describeGoods(cellAt(outcome, index)!)), answer(20214, done)];
  },
  20215: (role, { index, use }, zone) => [...become(role, cure(enter(role, 20215, zone), index, use), 20215, zone), answer(20215, done)],
  20216: (role, { embattle_rent_list: places }, zone) => {
    const maze = enter(role, 20216, zone);
    if (places.some(({ id }) => !maze.hired.some(one => one.id === id))) refuse(20216, '没有租赁这位修士');
    role.maze.floor = { ...maze, places: places.map(({ pos, id }) => ({ pos, id })) };
    return done;
  },
  20217: (role, _, zone) => {
    const maze = mazeOf(role, zone);
    role.maze.is_visited = !!maze;
    return maze ? describeLife(role, maze) : { ...done, hp_list: [] };
  },
  20218: (role, _, zone) => {
    const outcome = drink(enter(role, 20218, zone));
    if (typeof outcome === 'string') refuse(20218, outcome);
    if (!role.count(potion)) refuse(20218, '丹药不足');
    role.spend(potion, 1);
    return [...become(role, outcome, 20218, zone), answer(20218, done)];
  },
  20219: (role, _, zone) => {
    const maze = enter(role, 20219, zone);
    const messages = become(role, openChest(maze), 20219, zone);
    reward(role, chestOf(role, maze, zone), NOTICE_TYPE.popup);
    return [...messages, answer(20219, done)];
  },
  20220: (role, _, zone) => {
    mazeOf(role, zone);
    return { ...done, is_pass: Number(role.maze.is_visited) };
  },
  20230: (role, _, zone) => pass.list(role, zone),
  20232: (role, { exp }, zone) => {
    const own = passOf(role, zone);
    const free = ladder.take(own.exp, own.free, exp);
    const paid = ladder.take(own.is_adv ? own.exp : undefined, own.paid, exp);
    if (!free.length && !paid.length) refuse(20232, '奖励尚不可领取');
    reward(role, joined([...free.flatMap(rung => rung.free), ...paid.flatMap(rung => rung.paid)]));
    // The second answer tells of it.
    pass.list(role, zone);
    return [answer(20232, done), answer(20231, { exp_award: takenFrom(own) })];
  },
  30310: (role, { id }) => {
    const given = heroOf(role, id, 30310);
    if (!SGC5.includes(given.base_id) || given.star !== starsToExchange) refuse(30310, '这位修士不能置换');
    if (!isFree(given)) refuse(30310, '该修士正在使用中');
    if (!role.count(exchangeToken)) refuse(30310, '换将令不足');
    role.spend(exchangeToken, 1);
    const [new_base_id] = pickLot(exchanges).prizes;
    const list = joined(giveUp(role, [given]));
    role.recruit([new_base_id]);
    if (list.length) push(role, 17021, { notice_type: NOTICE_TYPE.floating, list });
    return { ...done, new_base_id };
  },
} satisfies Desk;

/** The maze: three floors of cells, of which the player goes over one in each row. */
export const maze = {
  desk,
  tell: pass.tell,
  missed: (role, zone) => {
    const floor = mazeOf(role, zone);
    return [...floor ? [answer(20217, describeLife(role, floor))] : [], ...pass.missed(role, zone)];
  },
  newDay(role, zone) {
    const { floor, reset_time } = role.maze;
    if (!floor || reset_time > zone.seconds) return;
    push(role, 20201, describe(role, zone));
    push(role, 20217, describeLife(role, mazeOf(role, zone)!));
    push(role, 20220, { ...done, is_pass: 0 });
  },
  beat: pass.tell,
  sales: { [passTable.order_days[1].charge_id]: paidSide },
} satisfies Feature;
