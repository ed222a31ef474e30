/** The floors of the adventure: what lies behind their cells, and what a fallen guard opens. */
import units from '../../../../resource/config/game/unit_data.json' with { type: 'json' };
import * as AdvConst from '../../../../src/features/adventures/adventure/AdvConst.ts';
import { Random } from '../../../battle/random.ts';
import type { Gain } from '../../items.ts';
import type { AdventureCell, AdventureRun } from '../../../roles/adventures/adventure.ts';

const { bossGrid, guardGrids, NEXT_SGC: stairs, NULL_SGC: nothing } = AdvConst;

export const lastFloor = 10;
const side = 5;
const cellCount = side * side;

/** The guards as they have to be beaten, the great one last; the events by which the client knows them. */
const guards = [...guardGrids, bossGrid];
const fights = [AdvConst.EVT1_SGC, AdvConst.EVT2_SGC, AdvConst.EVT3_SGC, AdvConst.EVT4_SGC, AdvConst.EVT100_SGC];

/** Something to take from a cell, by the number of its event; each has the same picture. */
export const finds = { coin: 5, heroExp: 7, key: 8, lifePotion: 15, soulPotion: 16, token: 19, pills: 20 } as const;

const take = (find: number) => ({ etype: AdvConst.EVT23_SGC, eid: find, icon: find });
const event = (etype: number, icon = etype) => ({ etype, eid: etype, icon });

/** Behind the twenty cells that nobody guards, in any order. */
const contents = [
  take(finds.lifePotion), take(finds.lifePotion), take(finds.soulPotion), take(finds.key), take(finds.token),
  take(finds.coin), take(finds.heroExp), take(finds.pills),
  event(AdvConst.EVT9_SGC), event(AdvConst.EVT14_SGC), event(AdvConst.EVT14_SGC), event(AdvConst.EVT15_SGC, 18), event(AdvConst.EVT17_SGC),
  event(AdvConst.EVT22_SGC), event(AdvConst.EVT24_SGC), event(AdvConst.EVT25_SGC),
  ...Array.from({ length: 4 }, () => event(nothing, 0)),
];

/** The tables have a unit for each guard of each floor. */
const unitOf = (floor: number, guard: number) => 19_000 + floor * 10 + guard + 1;
export const guardHeroOf = (unit: number): number => (units.unit as Record<number, { hero_base_id: number }>)[unit].hero_base_id;

/** How strong a guard is among those of its floor: 0 to 3, and 4 for the great one. */
export const rankOfGuard = (cell: number): number => guards.indexOf(cell);

/** The chances of something that happens on a floor: always the same ones. */
export const chancesOf = ({ seed, floor }: Readonly<AdventureRun>, ...more: number[]): Random =>
  new Random([floor, ...more].reduce((sum, number) => Math.imul(sum ^ number, 0x01000193), seed));

/** All cells of a floor as nobody has seen them yet: only the first guard can be reached. */
export function cellsOf(run: Readonly<AdventureRun>): AdventureCell[] {
  const behind = chancesOf(run).shuffled(contents);
  return Array.from({ length: cellCount }, (_, index): AdventureCell => {
    const id = index + 1;
    const rank = rankOfGuard(id);
    const guard = { etype: fights[rank], eid: fights[rank], icon: 0, unit_id: unitOf(run.floor, rank) };
    return { id, is_open: Number(rank === 0), is_fin: 0, auto_open: 0, ...rank < 0 ? { ...behind.pop()!, unit_id: 0 } : guard };
  });
}

const isBeside = (one: number, other: number) => {
  const [row, column] = [Math.floor((one - 1) / side) - Math.floor((other - 1) / side), (one - 1) % side - (other - 1) % side];
  return Math.abs(row) <= 1 && Math.abs(column) <= 1;
};

/** A guard has fallen: what it leaves lies on its cell, and what it hid can be reached. */
export function fell(run: AdventureRun, cell: AdventureCell, spoils: Gain[]): void {
  const next = guards[rankOfGuard(cell.id) + 1];
  for (const one of run.cells.filter(({ id }) => id === next || id !== bossGrid && isBeside(id, cell.id))) {
    // Where nothing is, nothing is left to do either.
    Object.assign(one, { is_open: 1 }, one.etype === nothing && { is_fin: 1 });
  }
  delete run.wounds[cell.id];
  run.kills++;
  leave(run, cell, spoils);
}

/** Something lies on a cell from now on, and waits to be taken. */
export function leave(run: AdventureRun, cell: AdventureCell, gains: Gain[]): void {
  run.finds[cell.id] = gains;
  Object.assign(cell, { auto_open: 1, unit_id: 0 });
}

/** Nothing is left to do there; where the great guard stood, the stairs appear, as long as there is a floor behind them. */
export function finish(run: AdventureRun, cell: AdventureCell): void {
  delete run.finds[cell.id];
  Object.assign(cell, cell.id === bossGrid && run.floor < lastFloor ? { auto_open: 0, etype: stairs, eid: stairs, icon: stairs } : { auto_open: 0, is_fin: 1 });
}

/** On to the next floor: what was left behind is lost. */
export function climb(run: AdventureRun): void {
  run.floor++;
  Object.assign(run, { wounds: {}, finds: {}, quizzes: {} });
  run.cells = cellsOf(run);
}
