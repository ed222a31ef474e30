/** What clients are told of the maze. */
import { EEvtSt } from '../../../../src/features/adventures/maze/MzConst.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { answer, type Message } from '../../../desk.ts';
import { gainOf } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import type { MazeCell } from './floors.ts';
import { chestOf, goods } from './goods.ts';
import { mazeOf } from './laying.ts';
import type { Maze } from './rules.ts';
import { describeHireling } from './sides.ts';

const done = { res: 1, msg: '' };

const describeRelics = ({ relics }: Maze) => ({ ...done, relic_list: relics });
/**
 * The whole list, not only who has just joined.
 */
const describeHired = ({ hired }: Maze) => ({ ...done, rent_list: hired.map(describeHireling) });

/**
 * Relics are shown only while the player has to choose, numbered from 1 as takeRelic expects them.
 * What is left of the guards isn't told, so a change of that alone sends no cell.
 */
const describeCell = ({ event_id, index, status, fc, relics }: MazeCell): Answer<20208>['event_list'][number] => ({
  event_id, index, status, fc, relic_list: status === EEvtSt.isRm ? relics.map((id, place) => ({ index: place + 1, id, num: 1, selected: 0 })) : [],
});

/** Of the player's own heroes, and of those whom he has hired. */
export function describeLife(role: Readonly<Role>, { life, hired }: Maze): Answer<20217> {
  // Hired heroes belong to no player, so they go out under a zero id.
  const stranger = new int64(0, 0);
  const hurt = Object.entries(life).map(([id, hp]) => ({ id: Number(id), hp }));
  return { ...done, hp_list: hurt.flatMap(({ id, hp }) => {
    if (hired.some(one => one.id === id)) return [{ role_id: stranger, id, hp }];
    // Wounds of a hero who is neither hired nor the player's any more are left out.
    return role.heroes.some(one => one.id === id) ? [{ role_id: role.rid, id, hp }] : [];
  }) };
}

export function describe(role: Role, zone: Zone): Answer<20201> {
  const maze = mazeOf(role, zone);
  // Read only after mazeOf, which may have laid out a new maze and set another reset_time.
  const { reset_time, is_master } = role.maze;
  return {
    ...done, layer: maze?.layer ?? 1, reset_time: maze ? reset_time : 0, is_activity_open: Number(!!maze), open_diff: Number(is_master),
    is_diff: Number(!!maze?.is_difficult), event_list: maze?.cells.map(describeCell) ?? [], relic_list: maze?.relics ?? [],
    rent_list: maze?.hired.map(describeHireling) ?? [],
    boos_reward: maze ? [{ status: Number(maze.is_paid), item_list: chestOf(role, maze, zone).map(({ base_id: id, num }) => ({ id, num })) }] : [],
  };
}

/**
 * Compares as text, so the order of entries counts too. Both sides have to come from the same
 * describer, with their keys in the same order.
 */
const isOther = (one: unknown, other: unknown) => JSON.stringify(one) !== JSON.stringify(other);

/** What has changed, each in one message: clients forget relics to choose from with the next one. */
export function changes(role: Readonly<Role>, before: Maze, after: Maze): Message[] {
  // Cells are paired by their place, so both mazes must be the same floor; the rules keep the
  // order of cells. Choosing 11 sends two of them: 11 as chosen and 12 as closed.
  const event_list = after.cells.map(describeCell).filter((one, place) => isOther(one, describeCell(before.cells[place])));
  // For hired heroes the length is enough, as the rules only ever add to that list.
  return [
    ...isOther(before.relics, after.relics) ? [answer(20209, describeRelics(after))] : [],
    ...before.hired.length !== after.hired.length ? [answer(20211, describeHired(after))] : [],
    ...event_list.length ? [answer(20208, { ...done, event_list })] : [],
    ...isOther(before.life, after.life) ? [answer(20217, describeLife(role, after))] : [],
  ];
}

/** What a pedlar still has. */
export const describeGoods = ({ goods: offered = [], bought = [] }: MazeCell): Answer<20213> => ({
  ...done, goods_list: offered.map(shop_id => {
    // Each good is there once: with goods 3 and 5 offered and 3 bought, left_num is 0 for 3 and 1
    // for 5. How many pieces one purchase gives is item_num.
    const { goods: thing, cost, discount } = goods[shop_id];
    const [item, price] = [gainOf(thing), gainOf(cost)];
    return {
      shop_id, left_num: Number(!bought.includes(shop_id)), item_id: item.base_id, item_num: item.num,
      consume_id: price.base_id, consume_num: price.num, discount,
    };
  }),
});
