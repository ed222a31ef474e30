import { JoinType } from '../../../src/guild/GuildConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { amount } from '../../../zone/amount.ts';
import { isOpenTo } from '../../../zone/functions.ts';
import { guildsIn } from '../../../zone/guilds/guilds.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Joins the first guild that is open to all. */
export function guild(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.guild_job || !isOpenTo(role, FunOpenType.GUILD, zone)) return;
  const open = guildsIn(role.zone_id, zone).find(one => one.join_type === JoinType.open);
  if (open) player.ask(18004, { id: amount(open.id) }, 10);
}
