import table from '../../../resource/config/game/spirit_animal_rotate_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { weekStart } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { draw, type Lot } from '../../rules/draws.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

interface Cell {
  grid: number;
  pool: number;
  show: string[];
}

const cells: Record<number, Cell | undefined> = table.spiritAnimalRotateGridVo;
const cost = gainOf(table.spiritAnimalRotateCfgVo[3].val[0]).base_id;

/** Each draw adds to the player's luck; when it's full, the next one brings what he has chosen. It waits for who has chosen nothing yet. */
const luckOfDraw = 10;
const fullLuck = 1000;

/** The chosen cell comes as often as three of its kind. */
function lotsFor(chosen: number): Lot<number>[] {
  const grids = (isRare: boolean) => Object.values(cells).filter(one => (one!.pool === 1) === isRare).map(one => one!.grid);
  const rare = grids(true);
  return [{ weight: 8, prizes: chosen ? [...rare, chosen, chosen] : rare }, { weight: 92, prizes: grids(false) }];
}

function spin(role: Role, zone: Zone): number {
  const { animal_wheel: wheel } = role;
  const drawn = draw(role, { kind: 'animals', lots: lotsFor(wheel.grid) }, zone);
  const isLucky = wheel.luck >= fullLuck && wheel.grid > 0;
  wheel.luck = isLucky ? 0 : Math.min(fullLuck, wheel.luck + luckOfDraw);
  return isLucky ? wheel.grid : drawn;
}

const desk = {
  30406: (role, _, zone) => ({ update_time: weekStart(zone.now()) + 7 * 86_400, grid: role.animal_wheel.grid, lucky_val: role.animal_wheel.luck }),
  30407: (role, { type: times }, zone) => {
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(30407, '暂未开放');
    if (role.count(cost) < times) refuse(30407, '道具不足');
    role.spend(cost, times);
    const won = Array.from({ length: times }, () => spin(role, zone));
    reward(role, joined(won.flatMap(grid => cells[grid]!.show.map(gainOf))), NOTICE_TYPE.notice_type_19);
    return { res: 1, msg: '', grid_list: won.map(grid => ({ grid })), lucky_val: role.animal_wheel.luck };
  },
  30408: (role, { grid }) => {
    if (cells[grid]?.pool !== 1) refuse(30408, '请选择1个灵兽');
    role.animal_wheel.grid = grid;
    return { res: 1, msg: '', grid };
  },
} satisfies Desk;

/** Spirit animals answer to a bell, on a wheel. */
export const animalWheel = { desk } satisfies Feature;
