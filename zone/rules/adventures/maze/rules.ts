/**
 * What players can do in the maze. Each rule takes the maze as it is and answers what becomes of it, or why that can't be: a text. None of
 * them changes anything, or knows more than it is given.
 */
import table from '../../../../resource/config/game/maze_data.json' with { type: 'json' };
import { cellsOf } from '../../../../src/features/adventures/maze/cells.ts';
import { EEvtOp, EEvtSt, EEvtTp, EMapT, lastFloor, SGC4 } from '../../../../src/features/adventures/maze/MzConst.ts';
import { type Hireling, type MazeCell, typeOf } from './floors.ts';

export const wholeLife = 10_000;

export interface Maze {
  layer: number;
  is_difficult: boolean;
  /** Decides what lies on its floors. */
  seed: number;
  cells: MazeCell[];
  relics: { id: number; num: number }[];
  hired: Hireling[];
  /** Where they stand. */
  places: { pos: number; id: number }[];
  /** What is left of heroes who aren't whole, out of 10,000. */
  life: Record<number, number>;
  /** The chest of this floor was emptied. */
  is_paid: boolean;
  /** A lost fight, which hasn't happened unless the player wants it so. */
  lost?: Aftermath & { index: number };
}

/** What a fight has left of both sides: of the player's heroes by their ids, of the others by their places. */
export interface Aftermath {
  own: Record<number, number>;
  guards: Record<number, number>;
}

export type Outcome = Maze | string;

const rowOf = (index: number) => Math.floor(index / 10);

export const cellAt = ({ cells }: Maze, index: number): MazeCell | undefined => cells.find(one => one.index === index);
const withCell = (maze: Maze, index: number, more: Partial<MazeCell>): Maze =>
  ({ ...maze, cells: maze.cells.map(one => one.index === index ? { ...one, ...more } : one) });

export const isFight = (eventId: number): boolean =>
  ([EEvtTp.type1, EEvtTp.type2, EEvtTp.type4, EEvtTp.type8, EEvtTp.type10] as number[]).includes(typeOf(eventId));
export const isBeaten = (maze: Maze): boolean => cellAt(maze, SGC4)?.status === EEvtSt.fns;

/** The player can go there now. */
export function isInReach(maze: Maze, index: number): boolean {
  const on = (idx: number) => {
    const cell = cellAt(maze, idx);
    return cell && { evtId: cell.event_id, evtSt: cell.status };
  };
  return cellsOf(table.maze_map, on).cells.some(one => one.idx === index && one.isOpr && one.mapT === EMapT.evt);
}

const usualOps: Record<number, number> = {
  [EEvtTp.type3]: EEvtOp.lease, [EEvtTp.type4]: EEvtOp.lease, [EEvtTp.type5]: EEvtOp.use, [EEvtTp.type6]: EEvtOp.use, [EEvtTp.type7]: EEvtOp.shop,
};

/** Chooses what happens next: all other cells of the row close, also those that the player couldn't reach. */
export function choose(maze: Maze, index: number, operation: number, heroId?: number): Outcome {
  const cell = cellAt(maze, index);
  if (!cell || cell.status !== EEvtSt.nSel || !isInReach(maze, index)) return '此处无法前往';
  if (operation !== (usualOps[typeOf(cell.event_id)] ?? EEvtOp.fight)) return '此处无法这样做';
  if (cell.offers && !cell.offers.some(({ id }) => id === heroId)) return '未选择租赁的修士';
  const closes = (one: MazeCell) => index !== SGC4 && one.index !== index && rowOf(one.index) === rowOf(index);
  return {
    ...maze, lost: undefined, cells: maze.cells.map(one => {
      if (one.index === index) return { ...one, status: EEvtSt.seled, ...cell.offers && { hired: heroId } };
      return closes(one) ? { ...one, status: EEvtSt.dsty } : one;
    }),
  };
}

/** The event that the player has chosen, if it stands there. */
export function chosen(maze: Maze, index: number): MazeCell | undefined {
  const cell = cellAt(maze, index);
  return cell?.status === EEvtSt.seled ? cell : undefined;
}

const finish = (maze: Maze, index: number): Maze => withCell(maze, index, { status: EEvtSt.fns });

/** Whom he has chosen comes along. */
export function hire(maze: Maze, index: number): Outcome {
  const cell = chosen(maze, index);
  const helper = cell?.offers?.find(({ id }) => id === cell.hired);
  return helper ? { ...finish(maze, index), hired: [...maze.hired, helper] } : '此处无人可租赁';
}

/** The player has beaten the guards of a cell: relics wait there, or the way is free. */
export function win(maze: Maze, index: number, { own }: Aftermath): Outcome {
  const cell = chosen(maze, index);
  if (!cell || !isFight(cell.event_id)) return '此处没有守卫';
  const after = { ...maze, life: { ...maze.life, ...own }, lost: undefined };
  if (cell.offers) return hire(after, index);
  return cell.relics.length ? withCell(after, index, { status: EEvtSt.isRm }) : finish(after, index);
}

/** He has lost: nothing of it stays, unless he wants that. Who guards a treasure doesn't offer it. */
export function lose(maze: Maze, index: number, aftermath: Aftermath): Outcome {
  const cell = chosen(maze, index);
  if (!cell) return '此处没有守卫';
  return { ...maze, lost: typeOf(cell.event_id) === EEvtTp.type10 ? undefined : { index, ...aftermath } };
}

export function keepWounds(maze: Maze, index: number): Outcome {
  const { lost } = maze;
  if (lost?.index !== index || !chosen(maze, index)) return '没有可保留的战况';
  return { ...withCell(maze, index, { life: lost.guards }), life: { ...maze.life, ...lost.own }, lost: undefined };
}

export function takeRelic(maze: Maze, index: number, choice: number): Outcome {
  const cell = cellAt(maze, index);
  const relic = cell?.status === EEvtSt.isRm ? cell.relics[choice - 1] : undefined;
  if (!relic) return '没有这件遗物';
  const before = maze.relics.find(({ id }) => id === relic)?.num ?? 0;
  return { ...finish(maze, index), relics: [...maze.relics.filter(({ id }) => id !== relic), { id: relic, num: before + 1 }] };
}

// ---- healing

type Life = Maze['life'];

const healed = (life: Life, heal: (left: number) => number): Life =>
  Object.fromEntries(Object.entries(life).map(([id, left]) => [id, Math.min(wholeLife, heal(left))]));

const aThird = 3000;
const [half, none] = [wholeLife / 2, 0];
const living = (heal: (left: number) => number) => (left: number) => left > none ? heal(left) : left;

/** Who is hurt worst, and lives, is whole again. */
function healWorst(life: Life): Life {
  const [worst] = Object.entries(life).filter(([, left]) => left > none).sort(([, one], [, other]) => one - other);
  return worst ? { ...life, [worst[0]]: wholeLife } : life;
}

/** The two things that herbs can do, and those that a healer can. */
const cures: Record<number, ((life: Life) => Life)[] | undefined> = {
  [EEvtTp.type5]: [life => healed(life, living(left => left + aThird)), healWorst],
  [EEvtTp.type6]: [life => healed(life, living(() => wholeLife)), life => healed(life, left => left > none ? left : half)],
};

export function cure(maze: Maze, index: number, choice: number): Outcome {
  const cell = chosen(maze, index);
  const heal = cell && cures[typeOf(cell.event_id)]?.[choice];
  return heal ? { ...finish(maze, index), life: heal(maze.life) } : '此处无法疗伤';
}

/** A potion helps everybody, the fallen too. */
export function drink(maze: Maze): Outcome {
  const isHurt = Object.values(maze.life).some(left => left < wholeLife);
  return isHurt ? { ...maze, life: healed(maze.life, left => left + aThird) } : '修士们都安然无恙';
}

// ---- the pedlar

/** One of each good: it's gone once it was bought. */
export function buy(maze: Maze, index: number, good: number): Outcome {
  const cell = chosen(maze, index);
  if (!cell?.goods?.includes(good)) return '没有这件商品';
  return cell.bought!.includes(good) ? '该商品已售罄' : withCell(maze, index, { bought: [...cell.bought!, good] });
}

export const leaveShop = (maze: Maze, index: number): Outcome => chosen(maze, index)?.goods ? finish(maze, index) : '此处没有商人';

// ---- the way on

export function openChest(maze: Maze): Outcome {
  if (!isBeaten(maze)) return '击败首领后方可领取';
  return maze.is_paid ? '奖励已领取' : { ...maze, is_paid: true };
}

/** Why he can't go on to the next floor; "" if he can. */
export function obstacleToNext(maze: Maze): string {
  if (maze.layer >= lastFloor) return '已是最后一层';
  return maze.is_paid ? '' : '请先领取本层奖励';
}
