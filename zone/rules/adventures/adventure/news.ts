/** What the client knows of a run: all of it once it has asked, and then whatever changes. */
import { type Answer, answers } from '../../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../../src/net/schema/kinds.ts';
import { push } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import type { AdventureRun } from '../../../roles/adventures/adventure.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { killTargets } from './events.ts';
import { showHeroes } from './guards.ts';
import { runOf } from './run.ts';

interface Known {
  /** What only the whole run tells. */
  run: string;
  cells: string[];
  supplies: string;
  buffs: string;
  kills: string;
}

const told = new Told<Known>();

const suppliesOf = ({ life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion }: AdventureRun): Answer<11086> =>
  ({ life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion });

const buffsOf = ({ buffs }: AdventureRun) => Object.entries(buffs).map(([buff_id, num]) => ({ buff_id: Number(buff_id), num }));

export const killsOf = ({ kills: kill_num, claimed }: AdventureRun): Answer<11085> => ({
  kill_num, kill_process_list: killTargets.map(({ num }) => ({ num, status: claimed.includes(num) ? 2 : Number(kill_num >= num) })),
});

const knownOf = (run: AdventureRun | undefined): Known => ({
  run: JSON.stringify(run && [run.seed, run.floor, run.heroes]), cells: run?.cells.map(cell => JSON.stringify(cell)) ?? [],
  supplies: JSON.stringify(run && suppliesOf(run)), buffs: JSON.stringify(run?.buffs), kills: JSON.stringify(run && killsOf(run)),
});

/** All of it. Nobody is listed while the player hasn't chosen. */
export function describeRun(role: Role, sign: number, zone: Zone): Answer<11060> {
  const run = runOf(role, zone);
  told.set(role, knownOf(run));
  if (!run?.heroes.length) return { ...emptyRecord(answers[11060]), sign };
  return {
    sign, end_time: run.end_time, cur_layer: run.floor, grid_list: run.cells, ...killsOf(run), ...suppliesOf(run), buff_list: buffsOf(run),
    hero_list: showHeroes(role, run), select_hero_id: run.fighter, is_skip: run.is_skip, status: 1,
  };
}

/** Rewards for kills are shown anew by the answer to who takes one: they are told before it. */
export function tellKills(role: Role, zone: Zone): void {
  const known = told.get(role);
  const run = known && runOf(role, zone);
  if (!run) return;
  const { kills } = knownOf(run);
  if (kills === known.kills) return;
  told.set(role, { ...known, kills });
  push(role, 11085, killsOf(run));
}

/** All else behind the answer. How much life is left only the whole run tells. */
export function tellRun(role: Role, zone: Zone): void {
  const known = told.get(role);
  if (!known) return;
  const run = runOf(role, zone);
  const now = knownOf(run);
  if (now.run !== known.run) return push(role, 11060, describeRun(role, 2, zone));
  told.set(role, now);
  if (!run) return;
  const grid_list = run.cells.filter((_, index) => now.cells[index] !== known.cells[index]);
  if (grid_list.length) push(role, 11064, { grid_list });
  if (now.supplies !== known.supplies) push(role, 11086, suppliesOf(run));
  if (now.buffs !== known.buffs) push(role, 11087, { buff_list: buffsOf(run) });
}
