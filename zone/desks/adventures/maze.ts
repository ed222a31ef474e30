/*
 * Answers what a player asks of the maze. A request looks up the role's maze and hands it to a
 * rule that returns either a new maze or a text saying why not; become then keeps the new one in
 * role.maze.floor, credits finished cells to the pass and to the role's deeds, and returns the
 * messages that tell the client of the difference. The confirming answer goes after those changes.
 * Requests that also cost something check the rule and the price before they take anything, and
 * give rewards last.
 */
import table from '../../../resource/config/game/maze_data.json' with { type: 'json' };
import passTable from '../../../resource/config/game/maze_order_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { EEvtSt, exchangeToken, lastFloor, SGC5, starsToExchange } from '../../../src/features/adventures/maze/MzConst.ts';
import type { AnswerNumber } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { fightOnRecord } from '../../battle/battle.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import { pickLot } from '../../rules/draws.ts';
import { hero, heroOf } from '../../rules/heroes/heroes.ts';
import { giveUp, isFree } from '../../rules/heroes/roster.ts';
import { gainOf, nameOf } from '../../rules/items.ts';
import { faultOf } from '../../rules/battles/lineups.ts';
import type { MazeCell } from '../../rules/adventures/maze/floors.ts';
import { chestOf, goods } from '../../rules/adventures/maze/goods.ts';
import { layOut, mazeOf } from '../../rules/adventures/maze/laying.ts';
import { changes, describe, describeGoods, describeLife } from '../../rules/adventures/maze/news.ts';
import { paidSide, pass, passOf, takeDue, takenFrom } from '../../rules/adventures/maze/pass.ts';
import {
  buy, cellAt, choose, chosen, cure, drink, hire, isBeaten, isFight, keepWounds, leaveShop, lose, type Maze, obstacleToNext, openChest, type Outcome,
  takeRelic, win,
} from '../../rules/adventures/maze/rules.ts';
import { aftermathOf, describeHireling, guardsOf, ownSide } from '../../rules/adventures/maze/sides.ts';
import type { Role } from '../../role.ts';
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

const done = { res: 1, msg: '' };

/**
 * Refusing doesn't return, so whoever calls this goes on with a maze that is there.
 */
const enter = (role: Role, command: AnswerNumber, zone: Zone) => mazeOf(role, zone) ?? refuse(command, '迷阵尚未开放');

// ---- playing it

/** For the pass. */
const pointsOfCell = 35;

/**
 * Only differences of this number are used, between two states of the same floor.
 */
const finishedIn = ({ cells }: Maze) => cells.filter(({ status }) => status === EEvtSt.fns).length;

/** The maze becomes what a rule says, or the request is refused with its reason. */
function become(role: Role, outcome: Outcome, command: AnswerNumber, zone: Zone): Message[] {
  // Read before the new maze takes its place, as both points and messages come from comparing the
  // two. The floor must exist by now, so callers go through enter first.
  const before = role.maze.floor!;
  if (typeof outcome === 'string') refuse(command, outcome);
  role.maze.floor = outcome;
  // If 3 cells were finished and now 4 are, the pass gains 35 points and the deed counts once; two
  // more cells at once would give 70 and count twice. Choosing a cell without finishing one gives
  // 0 and skips both.
  const finished = finishedIn(outcome) - finishedIn(before);
  if (finished) {
    passOf(role, zone).exp += finished * pointsOfCell;
    did(role, EType.maze, finished);
  }
  // Nothing here takes the mark away again. It is what request 20204 asks for before it lets a
  // player take the difficult way.
  if (isBeaten(outcome) && outcome.layer === lastFloor) role.maze.is_master = true;
  return changes(role, before, outcome);
}

/**
 * By the event of a cell. Each text in show_award is turned into a gain when its guards are
 * beaten.
 */
const eventRows = table.maze_event_data as Record<number, { show_award: string[] }>;

/** The guards of a cell, for whoever is there. */
function fightAt(role: Role, cell: MazeCell, zone: Zone): Message[] {
  // The maze as it was before the battle; both lose and win work out the next one from it and from
  // the aftermath.
  const maze = role.maze.floor!;
  const { side, ids } = ownSide(role, maze);
  if (!side.fighters.length) refuse(20205, '至少上阵一个修士');
  const { isWon, sides, report } = fightOnRecord({ type: ERoundFightType.maze, sides: [side, guardsOf(cell)!] }, zone);
  const aftermath = aftermathOf(sides, ids);
  // A defeat isn't a refusal: it is counted, and the maze moves on by its own rule, with the
  // wounds of the battle but without an award.
  if (!isWon) {
    role.defeats++;
    return [report, ...become(role, lose(maze, cell.index, aftermath), 20205, zone)];
  }
  // An event without awards gives an empty list, for which no notice is sent. Otherwise the notice
  // goes ahead of the battle report, and the changed maze follows both.
  const list = eventRows[cell.event_id].show_award.map(gainOf);
  role.gain(list);
  const gained = list.length ? [answer(17021, { notice_type: NOTICE_TYPE.battle, list })] : [];
  return [...gained, report, ...become(role, win(maze, cell.index, aftermath), 20205, zone)];
}

// ---- the exchange of heroes

/** Whom the token brings, as the limited-time summons has them. */
const exchanges = [{ weight: 40, prizes: [205010] }, { weight: 40, prizes: [305010] }, { weight: 20, prizes: [405020] }];

/**
 * The item of which request 20218 takes one for each drink.
 */
const potion = table.maze_data.mysterious_item_id.val;

const desk = {
  20201: (role, _, zone) => describe(role, zone),
  // The list of arguments may be empty; the rule then gets undefined and has to decide by index
  // and op_type alone.
  20202: (role, { index, op_type, arg_list }, zone) => {
    const maze = enter(role, 20202, zone);
    return [...become(role, choose(maze, index, op_type, arg_list[0]?.arg), 20202, zone), answer(20202, done)];
  },
  // What keeps a player from the next floor is told first; only when nothing does is the difficult
  // way looked at, which needs is_master.
  20204: (role, { is_diff }, zone) => {
    const maze = enter(role, 20204, zone);
    const obstacle = obstacleToNext(maze) || (is_diff && !role.maze.is_master ? '通关迷阵后方可选择险路' : '');
    if (obstacle) refuse(20204, obstacle);
    const layer = maze.layer + 1;
    // Set here and not through become, which would compare the cells of two different floors:
    // fewer finished ones on the new floor would make the difference negative and take points off
    // the pass. The seed is handed on along with the layer, hired heroes and places stay as they
    // are, while is_paid and lost start afresh.
    role.maze.floor = { ...maze, layer, is_difficult: !!is_diff, cells: layOut(role, zone, layer, !!is_diff, maze.seed), is_paid: false, lost: undefined };
    return [answer(20201, describe(role, zone)), answer(20204, done)];
  },
  // One request finishes three kinds of cells. A fight is decided by its event, a shop by its
  // goods, and what remains is taken for a place to hire somebody. The cell must have been chosen
  // before.
  20205: (role, { index }, zone) => {
    const maze = enter(role, 20205, zone);
    const cell = chosen(maze, index) ?? refuse(20205, '请先选择此处');
    if (isFight(cell.event_id)) return [...fightAt(role, cell, zone), answer(20205, done)];
    return [...become(role, cell.goods ? leaveShop(maze, index) : hire(maze, index), 20205, zone), answer(20205, done)];
  },
  20206: (role, { index }, zone) => {
    const cell = cellAt(enter(role, 20206, zone), index);
    // Empty for a wrong index as well as for a cell without guards, so one check covers both and
    // the cell can be relied on below.
    const guards = cell && guardsOf(cell);
    if (!guards) refuse(20206, '此处没有守卫');
    // Health is sent twice, as it stands and as its maximum, which is read from attribute 11.
    const enemy_hero_list = guards.fighters.map(({ pos, base_id, lev, star, stage, hp, attributes }) =>
      ({ ...hero(pos, base_id, { lev, star, stage }), hp: hp!, hp_max: attributes[11] }));
    const { id: role_id, name: role_name, looks: role_looks } = guards;
    return { ...done, index, role_name, role_fc: cell!.fc, role_id, role_lev: cell!.team!.lev, role_looks, enemy_hero_list };
  },
  20207: (role, { index }, zone) => [...become(role, keepWounds(enter(role, 20207, zone), index), 20207, zone), answer(20207, done)],
  20210: (role, { index }, zone) => {
    // A wrong index and a cell without offers end in the same refusal.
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
    // Become would refuse this too, but only after the cost had been charged. Checking first also
    // means that shop_id is looked up in goods only once the rule has accepted it.
    if (typeof outcome === 'string') refuse(20214, outcome);
    const costs = [costOf(goods[shop_id].cost)];
    // The outcome isn't kept yet, so a player who can't pay finds the shop unchanged.
    if (missing(role, costs)) refuse(20214, `${nameOf(costs[0])}不足`);
    charge(role, costs);
    const messages = become(role, outcome, 20214, zone);
    reward(role, [gainOf(goods[shop_id].goods)]);
    return [...messages, answer(20213, describeGoods(cellAt(outcome, index)!)), answer(20214, done)];
  },
  20215: (role, { index, use }, zone) => [...become(role, cure(enter(role, 20215, zone), index, use), 20215, zone), answer(20215, done)],
  20216: (role, { embattle_rent_list: places }, zone) => {
    const maze = enter(role, 20216, zone);
    // Places are checked against hired heroes alone, and of each place only pos and id are kept
    // from the request.
    const fault = faultOf({ heroes: maze.hired }, places);
    if (fault) refuse(20216, fault);
    role.maze.floor = { ...maze, places: places.map(({ pos, id }) => ({ pos, id })) };
    return done;
  },
  20217: (role, _, zone) => {
    // A missing maze isn't refused here but answered with an empty list. Asking also settles
    // is_visited, which request 20220 reports.
    const maze = mazeOf(role, zone);
    role.maze.is_visited = !!maze;
    return maze ? describeLife(role, maze) : { ...done, hp_list: [] };
  },
  20218: (role, _, zone) => {
    const outcome = drink(enter(role, 20218, zone));
    if (typeof outcome === 'string') refuse(20218, outcome);
    // Same order as in a shop: first the rule, then the potion, and only then is one spent and the
    // new maze kept.
    if (!role.count(potion)) refuse(20218, '丹药不足');
    role.spend(potion, 1);
    return [...become(role, outcome, 20218, zone), answer(20218, done)];
  },
  20219: (role, _, zone) => {
    const maze = enter(role, 20219, zone);
    // Goes before the reward, since this is where a chest that can't be opened is refused. Its
    // contents are worked out from the maze as it was before opening.
    const messages = become(role, openChest(maze), 20219, zone);
    reward(role, chestOf(role, maze, zone), NOTICE_TYPE.popup);
    return [...messages, answer(20219, done)];
  },
  20220: (role, _, zone) => {
    // Its result isn't needed, but whatever looking up the maze changes has to be in place before
    // the flag is read.
    mazeOf(role, zone);
    return { ...done, is_pass: Number(role.maze.is_visited) };
  },
  20230: (role, _, zone) => pass.list(role, zone),
  20232: (role, { exp }, zone) => {
    const own = passOf(role, zone);
    // Without gains there is nothing to confirm, so an empty list is refused; this also covers a
    // step that was taken before.
    const gains = takeDue(own, exp);
    if (!gains.length) refuse(20232, '奖励尚不可领取');
    reward(role, gains);
    // The second answer tells of it.
    pass.list(role, zone);
    return [answer(20232, done), answer(20231, { exp_award: takenFrom(own) })];
  },
  30310: (role, { id }) => {
    const given = heroOf(role, id, 30310);
    // Refusals come before the token is spent: a wrong hero or star, then a hero in use, then a
    // missing token.
    if (!SGC5.includes(given.base_id) || given.star !== starsToExchange) refuse(30310, '这位修士不能置换');
    if (!isFree(given)) refuse(30310, '该修士正在使用中');
    if (!role.count(exchangeToken)) refuse(30310, '换将令不足');
    role.spend(exchangeToken, 1);
    // The weights 40, 40 and 20 add up to 100, so 405020 comes up in about one of five exchanges.
    const [new_base_id] = pickLot(exchanges).prizes;
    // The old hero goes before the new one is recruited. The list serves only the notice below,
    // and an empty one sends none.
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
    // Without a maze only the pass has something to tell.
    const floor = mazeOf(role, zone);
    return [...floor ? [answer(20217, describeLife(role, floor))] : [], ...pass.missed(role, zone)];
  },
  /** Each day tells of it, whoever has laid it out anew by then. */
  newDay(role, zone) {
    // Looked up before anything is described, so that all three messages speak of the same maze;
    // without one the day passes silently.
    const floor = mazeOf(role, zone);
    if (!floor) return;
    push(role, 20201, describe(role, zone));
    push(role, 20217, describeLife(role, floor));
    push(role, 20220, { ...done, is_pass: Number(role.maze.is_visited) });
  },
  beat: pass.tell,
  sales: { [passTable.order_days[1].charge_id]: paidSide },
} satisfies Feature;
