/** The floors of the maze as they are laid out: who guards which cell, who can be hired, what a pedlar has. The same seed gives the same floor. */
import table from '../../../../resource/config/game/maze_data.json' with { type: 'json' };
import { EEvtSt, EEvtTp, SGC4 } from '../../../../src/features/adventures/maze/MzConst.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import { Random } from '../../../battle/random.ts';

/** A team as one of the zone's people has it. */
export interface GuardTeam {
  id: int64;
  name: string;
  lev: number;
  looks: { key: number; val: number; str: string }[];
  heroes: { base_id: number; lev: number; star: number; stage: number; pos: number }[];
}

/** A hero who can be hired, or was; no hero of the player's own has such an id. */
export interface Hireling {
  id: number;
  base_id: number;
  lev: number;
  star: number;
  stage: number;
  fc: number;
}

export interface MazeCell {
  index: number;
  event_id: number;
  status: number;
  /** What its guards are worth, and who they are. */
  fc: number;
  team?: GuardTeam;
  /** What is left of them after a fight that was kept, by their places, out of 10,000. */
  life?: Record<number, number>;
  /** Relics to choose from once they are beaten. */
  relics: number[];
  offers?: Hireling[];
  /** The one whom the player has chosen. */
  hired?: number;
  /** Goods of a pedlar, and those that were bought. */
  goods?: number[];
  bought?: number[];
}

/** What the player brings: the power of his best six together, and what such heroes are like. */
export interface Strength {
  power: number;
  lev: number;
  star: number;
  stage: number;
}

export interface FloorPlan {
  seed: number;
  layer: number;
  isDifficult: boolean;
  strength: Strength;
  /** The zone's people who may guard it. */
  teams: readonly GuardTeam[];
  /** Heroes who may be hired. */
  kinds: readonly number[];
}

const { type1: guard, type2: senior, type3: hire, type4: duel, type5: herbs, type6: healer, type7: pedlar, type8: leader, type10: treasure } = EEvtTp;

/** What lies in each row, in any order; the rows have two cells and three by turns. */
const plan = [[guard, guard], [herbs, hire, pedlar], [guard, senior], [herbs, hire, healer], [senior, duel], [herbs, hire, pedlar], [guard, senior],
  [guard, senior, treasure], [herbs, healer]];

export const typeOf = (eventId: number): number => (table.maze_event_data as Record<number, { type: number }>)[eventId].type;
const eventOf = (type: number) => Number(Object.entries(table.maze_event_data).find(([, row]) => row.type === type)![0]);

/** Shares of the player's power, in percent: those of the first row, and what is added by each row, or by rank. */
const [first, perRow, moreOf] = [40, 2, { [senior]: 10, [treasure]: 15, [duel]: 5 } as Record<number, number>];
const ofLeader = 80;
/** Each floor asks for a third more than the one before, a difficult one for another quarter. */
const [growth, difficult] = [4 / 3, 5 / 4];

function shareOf(type: number, row: number, { layer, isDifficult }: FloorPlan): number {
  const percent = type === leader ? ofLeader : first + perRow * row + (moreOf[type] ?? 0);
  return percent / 100 * growth ** (layer - 1) * (isDifficult ? difficult : 1);
}

/** So many relics lie there, by quality: better guards have better ones. */
const choices = 3;
const relicsOf: Record<number, number[] | undefined> = { [guard]: [1, 1, 2], [senior]: [2, 2, 3] };
const relicRows = Object.entries(table.maze_drop_data).map(([id, { color }]) => ({ id: Number(id), color }));

function drawRelics(type: number, random: Random): number[] {
  const drawn: number[] = [];
  for (const quality of relicsOf[type] ?? []) {
    drawn.push(...random.some(relicRows.filter(({ id, color }) => color === quality && !drawn.includes(id)), 1).map(({ id }) => id));
  }
  return drawn.slice(0, choices);
}

const goodIds = Object.keys(table.maze_shop).map(Number);
const [goodsAtOnce, mostHelpers, firstHelper] = [4, 3, 1_000_000];
/** Who asks for a fight first is worth more than the player's own heroes are on average. */
const [usualHelper, strongHelper] = [1, 1.25];

function drawHelpers(type: number, index: number, { strength, layer, kinds }: FloorPlan, random: Random): Hireling[] | undefined {
  if (type !== hire && type !== duel) return undefined;
  const { power, ...growth } = strength;
  const fc = Math.round(power / 6 * (type === duel ? strongHelper : usualHelper));
  return random.shuffled(random.some(kinds, type === duel ? 1 : mostHelpers))
    .map((base_id, place) => ({ id: firstHelper + layer * 10_000 + index * 10 + place, base_id, ...growth, fc }));
}

function layCell(index: number, type: number, row: number, floor: FloorPlan, random: Random): MazeCell {
  const isGuarded = [guard, senior, duel, leader, treasure].includes(type as 1);
  const offers = drawHelpers(type, index, floor, random);
  const team = isGuarded && random.some(floor.teams, 1)[0];
  return {
    index, event_id: eventOf(type), status: EEvtSt.nSel, fc: isGuarded ? Math.round(floor.strength.power * shareOf(type, row, floor)) : 0,
    ...team && { team: type === duel ? alone(team, offers![0]) : team }, relics: drawRelics(type, random), ...offers && { offers },
    ...type === pedlar && { goods: random.some(goodIds, goodsAtOnce), bought: [] },
  };
}

/** The one who wants to be beaten fights by himself. */
const alone = (team: GuardTeam, { base_id, lev, star, stage }: Hireling): GuardTeam => ({ ...team, heroes: [{ base_id, lev, star, stage, pos: 2 }] });

/** All cells on which something happens, the lowest row first. */
export function layFloor(floor: FloorPlan): MazeCell[] {
  const random = new Random(floor.seed * 10 + floor.layer);
  const rows = plan.flatMap((types, row) => random.shuffled(types).map((type, place) => layCell((row + 1) * 10 + place + 1, type, row, floor, random)));
  return [...rows, layCell(SGC4, leader, plan.length, floor, random)];
}
