/**
 * The rules of the eight trigrams: ten floors of cells, one of which leads up. Each rule takes a run as it is and answers what becomes of
 * it, or why that can't be: a text. None of them changes anything, or knows more than it is given.
 */
import { EEtype, EGtype, EMtype, ERtype, isGuarded } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import { Random } from '../../../battle/random.ts';

const { eType1: guard, eType2: trigram, eType3: eye, eType4: box, eType5: lastGuard, eType6: exit } = EEtype;
const { gType0: far, gType1: near, gType2: seen, gType3: open, gType4: cleared } = EGtype;

export const floors = 10;
export const trigramsAFloor = 3;
const [perLine, lines] = [4, 5];
/** Besides the guard before the exit, who stands in the uppermost line. */
const others = [guard, ...Array<number>(trigramsAFloor).fill(trigram), eye, eye, eye, ...Array<number>(12).fill(box)];

export interface Cell {
  kind: number;
  status: number;
}

export interface Run {
  /** Decides what lies under its cells. */
  seed: number;
  /** An `EMtype`; -1 until it is chosen. */
  difficulty: number;
  /** What its boxes hold, by its number; 0 until it is chosen. */
  prize: number;
  floor: number;
  cells: Cell[];
  trigrams: number;
  /** Those of this floor. */
  found: number;
  eyes: number;
  /** All floors are cleared. */
  is_done: boolean;
}

/** What lies under the cells of a floor. At first those of the lowest line can be opened. */
export function layFloor(seed: number, floor: number): Cell[] {
  const random = new Random(seed * 100 + floor);
  const kinds = random.shuffled(others);
  kinds.splice(Math.floor(random.next() * perLine), 0, lastGuard);
  return kinds.map((kind, place) => ({ kind, status: place >= perLine * (lines - 1) ? near : far }));
}

export const newRun = (seed: number): Run =>
  ({ seed, difficulty: -1, prize: 0, floor: 1, cells: layFloor(seed, 1), trigrams: 0, found: 0, eyes: 0, is_done: false });

const isBesides = (one: number, other: number) =>
  Math.abs(one - other) === perLine || Math.abs(one - other) === 1 && Math.floor(one / perLine) === Math.floor(other / perLine);

/** Puts another cell in its place, and frees those beside it. */
function clear(cells: readonly Cell[], place: number, now: Cell): Cell[] {
  return cells.map((cell, index) => {
    if (index === place) return now;
    return cell.status === far && isBesides(index, place) ? { ...cell, status: near } : cell;
  });
}

const canBeOpened = (cell: Cell | undefined) => cell?.status === near || cell?.status === seen;
const isUnderWay = ({ difficulty, prize, is_done }: Run) => difficulty >= 0 && prize > 0 && !is_done;

export interface Opened {
  run: Run;
  /** There is a box to be paid. */
  isBox: boolean;
}

/** Opens the cell at a place, from 0. Behind a guard nothing is free before he has fallen. */
export function openCell(run: Run, place: number): Opened | string {
  const cell = run.cells[place];
  if (!isUnderWay(run)) return '请先选定难度与奖励';
  if (!cell || !canBeOpened(cell)) return '此处尚不能翻开';
  const { kind } = cell;
  if (isGuarded(kind)) return { run: { ...run, cells: run.cells.with(place, { kind, status: open }) }, isBox: false };
  const isTrigram = Number(kind === trigram);
  return {
    run: {
      ...run, cells: clear(run.cells, place, { kind, status: cleared }), trigrams: run.trigrams + isTrigram, found: run.found + isTrigram,
      eyes: run.eyes + Number(kind === eye),
    },
    isBox: kind === box,
  };
}

export const guardAt = ({ cells }: Run, place: number): Cell | undefined =>
  cells[place] && isGuarded(cells[place].kind) && cells[place].status === open ? cells[place] : undefined;

/** The guard has fallen: the last one leaves the exit. */
export const beatGuard = (run: Run, place: number): Run => ({
  ...run, cells: clear(run.cells, place, run.cells[place].kind === lastGuard ? { kind: exit, status: open } : { kind: guard, status: cleared }),
});

/** Shows what lies under the cells that can be opened now. */
export function useEye(run: Run): Run | string {
  if (!isUnderWay(run)) return '请先选定难度与奖励';
  if (!run.eyes) return '没有阵眼';
  if (!run.cells.some(({ status }) => status === near)) return '当前没有可窥探之处';
  return { ...run, eyes: run.eyes - 1, cells: run.cells.map(cell => cell.status === near ? { ...cell, status: seen } : cell) };
}

/** Through the exit at a place; the last one ends the run. */
export function climb(run: Run, place: number): Run | string {
  if (!isUnderWay(run) || run.cells[place]?.kind !== exit) return '须先击败出口的守卫';
  if (run.floor === floors) return { ...run, is_done: true };
  const floor = run.floor + 1;
  return { ...run, floor, cells: layFloor(run.seed, floor), found: 0 };
}

export function chooseDifficulty(run: Run, difficulty: number): Run | string {
  if (run.difficulty >= 0) return '难度已经选定';
  return difficulty === EMtype.easy || difficulty === EMtype.dif ? { ...run, difficulty } : '没有这种难度';
}

/** The numbers of the prizes count from 1. */
export function choosePrize(run: Run, prize: number, prizes: number): Run | string {
  if (run.difficulty < 0) return '请先选定难度';
  if (run.prize) return '奖励已经选定';
  return Number.isInteger(prize) && prize >= 1 && prize <= prizes ? { ...run, prize } : '没有这种奖励';
}

/** All of it, or only a floor: its trigrams are lost then. */
export function reset(run: Run, kind: number, seed: number): Run | string {
  if (kind === ERtype.rType1) return newRun(seed);
  if (kind !== ERtype.rType2 && kind !== ERtype.rType3) return '无法如此重置';
  if (kind === ERtype.rType3 ? !run.is_done : !isUnderWay(run)) return '当前无需重置';
  return { ...run, seed, cells: layFloor(seed, run.floor), trigrams: run.trigrams - run.found, found: 0, is_done: false };
}

// ---- how strong the guards are

/** Shares of the player's power in percent: on the first floor, and what each further one adds. Hard ones have a quarter more. */
const [first, perFloor, hard] = [50, 7, 1.25];

export const shareOfGuards = ({ floor, difficulty }: Run): number => (first + perFloor * (floor - 1)) / 100 * (difficulty === EMtype.dif ? hard : 1);
/** What the player's heroes have more, for each trigram in percent. */
export const blessing = ({ trigrams }: Run): number => 1 + trigrams / 100;

/** What a floor's boxes and guards bring, compared with the first one's. */
export const yieldOf = ({ difficulty }: Run, floor: number): number => (1 + (floor - 1) / 10) * (difficulty === EMtype.dif ? 1.5 : 1);
