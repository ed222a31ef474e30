import table from '../../../../resource/config/game/travel_world_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { did } from '../../../rules/deeds.ts';
import { isOpenTo } from '../../../rules/functions.ts';
import { type Gain, gainOf, joined } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';

type Journey = Role['dice'];

const { 1: { free_times: { val: freeThrows }, max_round: { val: maps } }, 2: mapRows, 3: cellRows, 7: costs } = table;
const faces = 6;

/** What each cell of a map holds, by its number on the track. */
const treasures = new Map(Object.keys(mapRows).map(map => [
  Number(map), new Map(Object.values(cellRows).filter(({ maze_id }) => maze_id === Number(map)).map(({ ground, award }) => [ground, award.map(gainOf)])),
]));
const cellsOf = ({ map }: Journey) => treasures.get(map)!;
const lastCell = (journey: Journey) => cellsOf(journey).size;
const isOver = (journey: Journey) => journey.cell === lastCell(journey);
/** The first cell is where he starts. */
const percentOf = (journey: Journey) => Math.floor((journey.cell - 1) / (lastCell(journey) - 1) * 100);

/** The seasons follow each other. */
function travelOn(journey: Journey): void {
  Object.assign(journey, { map: journey.map % treasures.size + 1, cell: 1, gains: [] });
}

function priceOf(journey: Journey): Gain {
  const count = journey.paid + 1;
  return gainOf(Object.values(costs).find(({ low, up }) => Number(low) <= count && count <= Number(up))!.loss[0]);
}

const standing = (journey: Journey) => ({
  index: journey.cell, percent: percentOf(journey), left_free_times: journey.free, buy_times: journey.paid, is_show: Number(isOver(journey)),
});

/** After a throw or a reset the client goes on by itself. */
const board = keptByClient(20501, ({ dice: journey }) => ({
  ...standing(journey), maze_id: journey.map, round: journey.round, max_round: maps,
  treasure_list: [...cellsOf(journey).keys()].map(index => ({ index, status: Number(index <= journey.cell) })),
}));

const desk = {
  20501: (role, _, zone) => board.list(role, zone),
  20502: (role, _, zone) => {
    const journey = role.dice;
    if (!isOpenTo(role, FunOpenType.JXTX_DUNGEON, zone)) refuse(20502, '剑行天下尚未开启');
    if (isOver(journey)) refuse(20502, '此图已探尽，换上新图后可再掷');
    if (journey.free) {
      journey.free--;
    } else {
      const { base_id, num } = priceOf(journey);
      if (role.count(base_id) < num) refuse(20502, '骰子数量不足');
      role.spend(base_id, num);
      journey.paid++;
    }
    const point = 1 + Math.floor(Math.random() * faces);
    const steps = Array.from({ length: Math.min(point, lastCell(journey) - journey.cell) }, (_step, index) => journey.cell + index + 1);
    const found = steps.map(index => ({ index, gains: cellsOf(journey).get(index)! }));
    const gains = joined(found.flatMap(one => one.gains));
    journey.cell = steps.at(-1)!;
    journey.gains = joined([...journey.gains, ...gains]);
    did(role, EType.yytx);
    reward(role, gains, NOTICE_TYPE.dice);
    board.list(role, zone);
    return {
      ...standing(journey), res: 1, msg: '', point, acc_list: journey.gains,
      reward_list: found.map(one => ({ index: one.index, item_list: one.gains.map(({ base_id: item_id, num }) => ({ item_id, num })) })),
    };
  },
  20503: role => {
    const journey = role.dice;
    if (!isOver(journey)) refuse(20503, '此图尚未探尽');
    if (journey.round >= maps) refuse(20503, '今日轮次已用完');
    if (!role.every_day_charge) refuse(20503, '今日尚未充值');
    travelOn(journey);
    journey.round++;
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** The board of dice: five throws a day over a map of treasures. Who hasn't come to its end goes on there tomorrow. */
export const dice = {
  desk, tell: board.tell, missed: board.missed,
  newDay(role, zone) {
    const journey = role.dice;
    if (isOver(journey)) travelOn(journey);
    Object.assign(journey, { round: 1, free: freeThrows, paid: 0 });
    board.tell(role, zone);
  },
} satisfies Feature;
