/** A run of the adventure, as requests find it: what is over ends here, and what can't be done is refused. */
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { nextWeekday } from '../../calendar.ts';
import { stages } from '../../battles/campaign.ts';
import { did } from '../../deeds.ts';
import { push, refuse } from '../../../desk.ts';
import { type Gain, gainOf } from '../../items.ts';
import { sendEarned } from '../../letters.ts';
import type { Role } from '../../../role.ts';
import type { AdventureCell, AdventureRun } from '../../../roles/adventures/adventure.ts';
import type { Zone } from '../../../zone.ts';
import { killTargets } from './events.ts';
import { cellsOf, fell, finds, rankOfGuard } from './floors.ts';

/** Long adventures begin on days of their own: this one on Wednesdays. */
const wednesday = 3;
/** So many potions may be used in a run. */
const mostUses = { left_life_potion: 20, left_soul_potion: 10 };
const [coin, heroExp, pills] = [4, 13, 1000050];
/** It opens boxes. */
export const key = 1001080;

export function newRun(zone: Zone): AdventureRun {
  const run = {
    seed: Math.floor(Math.random() * 2 ** 31), end_time: nextWeekday(zone.seconds, wednesday), floor: 1, cells: [], heroes: [], fighter: 0, wounds: {}, finds: {},
    quizzes: {}, sold: [], calls: 0, kills: 0, claimed: [], life_potion: 0, soul_potion: 0, call_shop: 0, ...mostUses, buffs: {}, is_skip: 0,
  };
  return { ...run, cells: cellsOf(run) };
}

/** The run as it is now. What was forgotten in one that is over comes by letter. */
export function runOf(role: Role, zone: Zone): AdventureRun | undefined {
  const { run } = role.adventure;
  if (run && run.end_time <= zone.seconds) endRun(role, run, zone);
  else if (run) dismissLost(role, run);
  return role.adventure.run;
}

function endRun(role: Role, run: AdventureRun, zone: Zone) {
  role.adventure.run = undefined;
  const forgotten = killTargets.filter(({ num }) => num <= run.kills && !run.claimed.includes(num)).flatMap(({ award }) => award.map(gainOf));
  const gains = [...Object.values(run.finds).flat(), ...forgotten];
  sendEarned(role, { title: '古神之地', text: '本轮古神之地已经结束，尚未领取的奖励随信送上。', gains }, zone);
  zone.store.touch(role);
}

/** Heroes may have been given up meanwhile. */
function dismissLost({ heroes }: Role, run: AdventureRun) {
  const isThere = ({ id }: { id: number }) => heroes.some(one => one.id === id);
  if (run.heroes.every(isThere)) return;
  run.heroes = run.heroes.filter(isThere);
  if (!run.heroes.some(({ id }) => id === run.fighter)) run.fighter = 0;
}

// ---- what a request needs

export function runFor(role: Role, command: AnswerNumber, zone: Zone): AdventureRun {
  const run = runOf(role, zone);
  return run?.heroes.length ? run : refuse(command, '本轮古神之地已经结束');
}

/** A cell where one of these events waits. */
export function cellFor({ cells }: AdventureRun, id: number, command: AnswerNumber, ...kinds: number[]): AdventureCell {
  const cell = cells.find(one => one.id === id);
  if (!cell?.is_open) refuse(command, '击败附近禁地守卫后可探索该区域');
  return cell.is_fin || cell.auto_open || !kinds.includes(cell.etype) ? refuse(command, '此处已无事可做') : cell;
}

/** One where somebody stands. */
export function guardFor(run: AdventureRun, id: number, command: AnswerNumber): AdventureCell {
  const guard = run.cells.find(one => one.id === id && one.unit_id);
  return cellFor(run, id, command, ...guard ? [guard.etype] : []);
}

/** A hero who can still do something. */
export function fighterFor(run: AdventureRun, id: number, command: AnswerNumber): AdventureRun['heroes'][number] {
  const hero = run.heroes.find(one => one.id === id) ?? refuse(command, '该修士不在本轮阵容中');
  return hero.life ? hero : refuse(command, '死亡修士无法选择');
}

// ---- what it brings

/** Coin and heroes' experience, as much as so many minutes of idling earn. */
export const coinFor = ({ stage }: Role, minutes: number): Gain => ({ base_id: coin, num: stages[stage]!.pm_coin * minutes });
export const practiceFor = ({ stage }: Role, minutes: number): Gain => ({ base_id: heroExp, num: stages[stage]!.pm_hero_exp * minutes });

/** What lies around is worth so much idling. */
const foundMinutes = 45;

/** What a run carries besides its heroes, as players know it. */
const supplyNames = { life_potion: '蛟龙髓液', soul_potion: '绝命禁制', call_shop: '商贩令' };
export type Supply = keyof typeof supplyNames;
const suppliesFound: Record<number, Supply | undefined> = {
  [finds.lifePotion]: 'life_potion', [finds.soulPotion]: 'soul_potion', [finds.token]: 'call_shop',
};

/** What gets into no bag is told in words. */
export const mention = (role: Role, msg: string): void => push(role, 11088, { msg });

export function stockUp(role: Role, run: AdventureRun, supply: Supply): void {
  run[supply]++;
  mention(role, `获得${supplyNames[supply]}×1`);
}

/** Takes what lies on a cell and only has to be asked for: a supply of the run, or what this answers. */
export function gather(role: Role, run: AdventureRun, find: number): Gain[] {
  const supply = suppliesFound[find];
  if (supply) stockUp(role, run, supply);
  if (find === finds.key) return [{ base_id: key, num: 1 }];
  if (find === finds.coin) return [coinFor(role, foundMinutes)];
  if (find === finds.heroExp) return [practiceFor(role, foundMinutes)];
  return find === finds.pills ? [{ base_id: pills, num: 12 }] : [];
}

/** What guards leave, by their ranks. */
function spoilsOf(role: Role, rank: number): Gain[] {
  const minutes = 18 + rank * 9;
  return [coinFor(role, minutes), practiceFor(role, minutes), ...rank === 4 ? [{ base_id: pills, num: 12 }] : []];
}

/** A guard has fallen. */
export function countKill(role: Role, run: AdventureRun, cell: AdventureCell): void {
  fell(run, cell, spoilsOf(role, rankOfGuard(cell.id)));
  did(role, EType.dhhl);
  remember(role, run);
}

export function remember({ adventure }: Role, { floor, kills }: AdventureRun): void {
  const { best } = adventure;
  if (floor > best.floors || floor === best.floors && kills > best.kills) adventure.best = { floors: floor, kills };
}
