import { EVT100_SGC, NEXT_SGC, support } from '../../../src/features/adventures/adventure/AdvConst.ts';
import { killTargets } from '../../../zone/rules/adventures/adventure/events.ts';
import { strongestTeam } from '../../../zone/rules/battles/lineups.ts';
import type { AdventureRun } from '../../../zone/roles/adventures/adventure.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Events that take no more than a request; and talks, where he takes the first answer. */
const [simple, talks] = [[17, 23, NEXT_SGC], [14, 15]];

/** Sends his best heroes floor by floor, as far as they come, and takes what lies on the way. */
export function adventure(player: DailyPlayer): void {
  const { role } = player;
  if (!role.adventure.run) {
    const best = strongestTeam(role.heroes.filter(({ career }) => career !== support));
    player.ask(11065, { list: best.map(({ id }) => ({ id })) }, 20);
  }
  while (role.adventure.run && explore(player, role.adventure.run));
  for (const { num } of killTargets) if ((role.adventure.run?.kills ?? 0) >= num) player.ask(11084, { num }, 2);
}

/** Answers whether anything was left to do. */
function explore(player: DailyPlayer, run: AdventureRun): boolean {
  const open = run.cells.filter(({ is_open, is_fin }) => is_open && !is_fin);
  const found = open.find(({ auto_open, etype }) => auto_open || simple.includes(etype) && etype !== NEXT_SGC);
  if (found && player.ask(11063, { grid_id: found.id }, 2)) return true;
  const talk = open.find(({ etype }) => talks.includes(etype));
  if (talk) return !!player.ask(11073, { grid_id: talk.id, index: 1 }, 10);
  const living = run.heroes.filter(({ life }) => life).toSorted((one, other) => other.life - one.life);
  if (living.length && living.at(-1)!.life < .5 && player.ask(11078, { hero_id: living.at(-1)!.id }, 5)) return true;
  const guard = open.find(({ unit_id }) => unit_id);
  if (guard?.etype === EVT100_SGC && player.ask(11079, { grid_id: guard.id }, 5)) return true;
  if (guard) return !!living.length && !!player.ask(11066, { grid_id: guard.id, hero_id: living[0].id, is_skip: 0 });
  const stairs = open.find(({ etype }) => etype === NEXT_SGC);
  return !!stairs && !!player.ask(11063, { grid_id: stairs.id }, 5);
}
