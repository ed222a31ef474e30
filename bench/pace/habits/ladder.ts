import table from '../../../resource/config/game/duan_war_order_data.json' with { type: 'json' };
import { fightRival } from '../../../zone/rules/contests/ladder/matches.ts';
import { winsOf } from '../../../zone/rules/contests/ladder/pass.ts';
import { renew } from '../../../zone/rules/contests/ladder/renewal.ts';
import { contestOf } from '../../../zone/rules/contests/ladder/search.ts';
import { mayJoin } from '../../../zone/rules/contests/ladder/seasons.ts';
import { drawRival } from '../../../zone/rules/contests/ladder/teams.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const freeMatches = 3;
/** A rival is sought, in seconds. */
const search = 8;
const steps = [...new Set(Object.values(table.award).map(({ win_num }) => win_num))];

/** Has the free matches of the day, and takes what tiers and wins have brought. */
export function ladder(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!mayJoin(role, zone)) return;
  const record = renew(role, zone);
  for (; role.ladder.used < freeMatches && player.isHere; role.ladder.used++) {
    const { record_ids } = fightRival(role, drawRival(role, record.level, zone), contestOf(role, zone), zone);
    player.pass(search);
    for (const { id } of record_ids) player.ask(14318, { record_id: id }, 1);
  }
  for (let level = 2; level <= record.max_level; level++) if (!role.ladder.taken.includes(level)) player.ask(14312, { level });
  for (const win_num of steps) if (win_num <= winsOf(role) && !role.ladder.pass.free.includes(win_num)) player.ask(19160, { win_num });
}
