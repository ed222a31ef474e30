/*
 * Does nothing for a role who has a guild_job or to whom guilds aren't open yet. Otherwise it asks
 * to join the first guild of his zone whose join_type is open; if there is none, no request goes
 * out.
 */
import { JoinType } from '../../../src/features/guilds/guild/GuildConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { amount } from '../../../zone/rules/amount.ts';
import { isOpenTo } from '../../../zone/rules/functions.ts';
import { guildsIn } from '../../../zone/rules/guilds/guilds.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Joins the first guild that is open to all. */
export function guild(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.guild_job || !isOpenTo(role, FunOpenType.GUILD, zone)) return;
  const open = guildsIn(role.zone_id, zone).find(one => one.join_type === JoinType.open);
  if (open) player.ask(18004, { id: amount(open.id) }, 10);
}
