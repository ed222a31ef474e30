/**
 * npm run pace:bosses: makes the bosses of the first hour's end as strong as who has come so far by then, and writes their strengths.
 * For whenever newcomers get more than before, or less.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { sideOf, sideOfUnit } from '../../zone/battle/lineups.ts';
import { fight } from '../../zone/battle/fight.ts';
import type { Side } from '../../zone/battle/sides.ts';
import { play } from './month.ts';

const table = new URL('../../resource/config/game/unit_data.json', import.meta.url);
const [players, fights] = [9, 8];

/** When most players should stand before a boss, in minutes, and how many of them beat it at once. */
const plan: readonly (readonly [stage: number, minutes: number, wins: number])[] = [
  [18, 20, .95], [21, 21, .94], [22, 22, .94], [23, 23, .62], [24, 24, .94], [25, 25, .85], [26, 27, .92], [30, 31, .88], [34, 36, .88],
  [35, 37, .82], [36, 38, .9], [39, 43, .88], [40, 44, .7], [41, 45, .7], [44, 51, .75], [45, 52, .6], [46, 54, .58], [49, 59, .45],
  [50, 60, .38],
];

/**
 * The players here waste nothing. Whoever tries things out has so much of their strength: until about the first defeat that has to do,
 * and from a later stage on he needs all of it.
 */
const usual = .85;
const [lastEasy, firstHard] = [36, 45];

const strengthFor = (stage: number) =>
  usual + (1 - usual) * Math.min(1, Math.max(0, (stage - lastEasy) / (firstHard - lastEasy)));

function planOf(stage: number) {
  const before = plan.findLast(([from]) => from <= stage)!;
  const after = plan.find(([until]) => until >= stage)!;
  const part = (stage - before[0]) / (after[0] - before[0] || 1);
  return { minute: Math.round(before[1] + part * (after[1] - before[1])), wins: before[2] + part * (after[2] - before[2]) };
}

/** By player: who fights for him, minute by minute. */
const teams: Side[][] = [];
for (let seed = 1; seed <= players; seed++) {
  const minutes: Side[] = [];
  await play(0, seed, player => minutes.push(sideOf(player.role)));
  teams.push(minutes);
}

const grown = (side: Side, factor: number): Side => ({ ...side, fighters: side.fighters.map(one => ({
  ...one, attributes: Object.fromEntries(Object.entries(one.attributes).map(([id, value]) => [id, Math.round(value * factor)])),
})) });

/** How many of them beat it with their teams of that minute. */
function winsAgainst(boss: Side, stage: number, minute: number): number {
  const reports = teams.flatMap((minutes, player) => Array.from({ length: fights }, (_, time) =>
    fight({ type: 1, scene: 1, sides: [grown(minutes[minute - 1], strengthFor(stage)), boss], seed: 1000 * stage + 10 * player + time }).report.result));
  return reports.reduce((sum, result) => sum + result, 0) / reports.length;
}

/** By how much its present strength has to change: found by halving. */
function factorFor(stage: number): number {
  const { minute, wins } = planOf(stage);
  const boss = sideOfUnit(stage);
  let [low, high] = [.25, 4];
  for (let step = 0; step < 9; step++) {
    const middle = Math.sqrt(low * high);
    if (winsAgainst(grown(boss, middle), stage, minute) > wins) low = middle;
    else high = middle;
  }
  return Math.sqrt(low * high);
}

const factors = new Map<number, number>();
for (let stage = plan[0][0]; stage <= plan.at(-1)![0]; stage++) factors.set(stage, factorFor(stage));
writeFileSync(table, readFileSync(table, 'utf8').replaceAll(/("id":(\d+),.*"strength":)(\d+)/g, (row, before: string, id: string, strength: string) =>
  factors.has(Number(id)) ? before + Math.round(Number(strength) * factors.get(Number(id))!) : row));
console.log('Strengths changed by:', [...factors].map(([stage, factor]) => `${stage}: ${Math.round(100 * factor - 100)} %`).join(', '));
