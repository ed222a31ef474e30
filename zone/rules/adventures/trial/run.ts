/** How a run through the trial goes: who fights in it, as he is by then, and how far he comes. */
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { type Fight, fight } from '../../../battle/fight.ts';
import { sideAt, sideOfUnit } from '../../../battle/lineups.ts';
import type { Fighter, Side } from '../../../battle/sides.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { helperIn, joinedBy } from '../../../people/lending.ts';
import type { Role } from '../../../role.ts';
import type { TrialRun } from '../../../roles/adventures/trial.ts';
import type { Zone } from '../../../zone.ts';
import { buffRows, lastStage, stageRows, type TrialBuff } from './tables.ts';

/** Life is told out of so much. */
const whole = 10_000;
const lifeId = 11;
/** So many stages are fought before the next buff. */
export const chainLength = 5;
/** A run begins so many stages below the best one. */
const run_up = 4;

export const firstStageOf = ({ trial }: Readonly<Role>): number => Math.max(1, trial.best - run_up);

const buffsOf = (run: TrialRun): TrialBuff[] => run.buffs.flatMap(id => buffRows[id] ?? []);

/** Attributes with all that buffs do to them. */
function changed(attributes: Fighter['attributes'], shares: (TrialBuff['own'])[], rates: (TrialBuff['rates'])[] = []): Fighter['attributes'] {
  const result = { ...attributes };
  for (const [id, percent] of shares.flatMap(map => Object.entries(map ?? {}))) result[Number(id)] += (attributes[Number(id)] ?? 0) * percent / 100;
  for (const [id, more] of rates.flatMap(map => Object.entries(map ?? {}))) result[Number(id)] = (result[Number(id)] ?? 0) + more;
  for (const id in result) result[id] = Math.round(result[id]);
  return result;
}

/** The heroes of a run as they stand now; the fallen have no life. Refused under the command's number if its helper can't stand there. */
export function sideOfRun(command: AnswerNumber, role: Readonly<Role>, run: TrialRun, zone: Zone): Side {
  const own = sideAt(role, run.places.filter(({ id }) => role.heroes.some(one => one.id === id)));
  const helper = run.helper && helperIn(run.helper, role, zone);
  const side = helper ? joinedBy(command, own, helper, run.helper!.pos) : own;
  const buffs = buffsOf(run);
  const fighters = side.fighters.map(one => {
    const attributes = changed(one.attributes, buffs.map(buff => buff.own), buffs.map(buff => buff.rates));
    const life = run.life[one.pos] ?? whole;
    return { ...one, attributes, hp: life && Math.max(1, Math.round(attributes[lifeId] * life / whole)) };
  });
  return { ...side, fighters };
}

/** Somebody can still fight. */
export const isAlive = (side: Side): boolean => side.fighters.some(({ hp }) => hp);

/** The guards of a stage: their side is named like it. */
function guardsOf(stage: number, run: TrialRun): Side {
  const { name, unit_id } = stageRows[stage]!;
  const side = sideOfUnit(unit_id);
  const foes = buffsOf(run).map(buff => buff.foes);
  return { ...side, name, fighters: side.fighters.map(one => ({ ...one, attributes: changed(one.attributes, foes) })) };
}

function keepLife(run: TrialRun, side: Side) {
  const heal = buffsOf(run).reduce((sum, buff) => sum + (buff.heal ?? 0), 0) * whole / 100;
  for (const { pos, hp = 0, attributes } of side.fighters) {
    run.life[pos] = hp && Math.min(whole, Math.max(1, Math.round(hp / attributes[lifeId] * whole)) + heal);
  }
}

/** Who has fallen may rise again. */
function raiseFallen(run: TrialRun) {
  const life = Math.min(whole, buffsOf(run).reduce((sum, buff) => sum + (buff.rise ?? 0), 0) * whole / 100);
  for (const pos in run.life) run.life[pos] ||= life;
}

export interface Chain {
  /** What was fought, in its order; only the last one can be lost. */
  fights: { stage: number; fight: Fight }[];
  isWon: boolean;
}

/** Fights on, until a chain of stages is passed, or one is lost. The wounds stay with the run. */
export function fightOn(role: Readonly<Role>, run: TrialRun, zone: Zone): Chain {
  const chain: Chain = { fights: [], isWon: true };
  // The scene stays while they walk on.
  const scene = Math.ceil(run.next / chainLength) % 7 + 1;
  raiseFallen(run);
  while (chain.isWon && chain.fights.length < chainLength && run.next <= lastStage) {
    const sides: Fight['sides'] = [sideOfRun(11031, role, run, zone), guardsOf(run.next, run)];
    const setup: Fight = { type: ERoundFightType.endlessTrial, scene, sides, seed: Math.floor(Math.random() * 2 ** 31) };
    const { report, sides: [own] } = fight(setup);
    chain.fights.push({ stage: run.next, fight: setup });
    chain.isWon = report.result === 1;
    keepLife(run, own);
    if (chain.isWon) run.next++;
  }
  return chain;
}
