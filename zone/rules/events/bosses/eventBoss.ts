/** The boss of a festival: a hero who has lost his way. Each percent of life that he loses in a fight is a point for the shop. */
import { sideOfUnit, strengthOf } from '../../../battle/lineups.ts';
import type { Side } from '../../../battle/sides.ts';
import type { Zone } from '../../../zone.ts';
import { weekOf } from '../../calendar.ts';
import { guardsFor } from '../../guards.ts';
import { kinds } from '../../heroes/handbook.ts';
import { type Gain, gainOf, joined } from '../../items.ts';

/** They take turns, from festival to festival. */
const bosses = [105060, 105050, 105020];
export const bossOf = (zone: Zone): number => bosses[Math.floor(weekOf(zone.now()) / 4) % bosses.length];

/** The battle ends with this round. */
export const rounds = 5;
/** So much life for each point of power that guards of a level have: who is as strong as people of his level takes half of it. */
const lifePerPower = (lev: number) => 24 + .21 * lev;

export function bossSide(lev: number, zone: Zone): Side {
  const guards = sideOfUnit(guardsFor(lev));
  const boss = { ...guards.fighters[0], base_id: bossOf(zone), pos: 2, lev, life: Math.round(strengthOf(guards) * lifePerPower(lev)) };
  return { ...guards, name: kinds[boss.base_id].name, fighters: [boss] };
}

/** In percent of his life: what a fight brings that has got so far. */
const stages: { at: number; gains: Gain[] }[] = [
  [1, 'gold,2'], [10, 'energy,3'], [25, 'gold,2'], [40, 'exploit,5'], [55, 'gold,2'], [70, 'prestige,5'], [85, 'gold,4'], [100, 'gold,6'],
].map(([at, gain]) => ({ at: Number(at), gains: [gainOf(`${gain}`)] }));

export const spoilsOf = (percent: number): Gain[] => joined(stages.filter(({ at }) => at <= percent).flatMap(({ gains }) => gains));

/** As clients are told: in hundredths of a percent, each with the picture of its box. */
export const shownStages = stages.map(({ at }, index) => ({ hp_stage: at * 100, box_icon: `boss_box${1 + Math.floor(index / 3)}` }));

/** The currency of his shop. */
export const points = 73;
/** All that a fight may bring. */
export const prizes: Gain[] = [{ base_id: points, num: 100 }, ...spoilsOf(100)];

interface Goods {
  gain: Gain;
  /** In points. */
  price: number;
  /** How often it can be had in a run; 0 for as often as one likes. */
  limit: number;
  lev?: number;
}

/** What the shop sells, by its numbers from 1 on. */
export const goods: Goods[] = [
  { gain: gainOf('1000080,0,1'), price: 700, limit: 1 },
  { gain: gainOf('1000120,0,1'), price: 840, limit: 1 },
  { gain: gainOf('1000240,0,1'), price: 840, limit: 1, lev: 45 },
  { gain: gainOf('1001160,0,1'), price: 840, limit: 1, lev: 48 },
  { gain: gainOf('1002150,0,1'), price: 3200, limit: 1, lev: 50 },
  { gain: gainOf('prestige,50'), price: 70, limit: 5 },
  { gain: gainOf('exploit,60'), price: 70, limit: 5 },
  { gain: gainOf('contribution,80'), price: 70, limit: 5 },
  { gain: gainOf('energy,30'), price: 50, limit: 0 },
];
