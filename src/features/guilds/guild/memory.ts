/** What the client remembers of guilds, in two parts: each begins anew by a new one of these, so every field has its first value. */
import type { Answer } from '../../../net/schema/index.ts';
import type { GuildDeed } from './activity/lookups.ts';
import type { GuildRecord } from './GuildConst.ts';

/** What goes with the guild. */
export class GuildMemory {
  /** None until the server has told it. */
  guildInfo: GuildRecord | undefined = undefined;
  members: Answer<18001> | undefined = undefined;
  /** Somebody has applied, and the player may decide on it. */
  guild_info_flag = false;
  /** Each of the following is told by a feature of the guild: there is something to do. */
  guild_active_flag = false;
  guild_fete_flag = false;
  guild_help_flag = false;
  /** The two kinds of it: the player's own requests, and those of others. */
  my_help_flag = false;
  member_help_flag = false;
  /** Who asks for pieces. */
  scmd18040Data: Answer<18040> | undefined = undefined;
  /** The tab that the aid screen shows. */
  guild_help_index = 0;
  guild_dungeon_flag = false;
  /** Any of them, or the war. */
  guild_red_status = false;
  /** The boss of the dungeon that stands; 0 until it is known. And which have fallen. */
  guildDungeonCurId = 0;
  guildDungeonPassDic: Record<number, boolean> = {};
  /** The boss that was asked for last, and the player's attempts. */
  scmd18051Data: Answer<18051> | undefined = undefined;
  scmd18052Data: Answer<18052> | undefined = undefined;
}

/** What stays the player's own when he leaves. */
export class OwnMemory {
  guild_skill_flag = false;
  /** What earns activity; filled when it is first asked for. */
  guild_active_list: GuildDeed[] = [];
  /** The arts that he has learned; none until the server has told them. */
  scmd_18030: Answer<18030> | undefined = undefined;
  /** By career: he has looked at it since he last had more contribution. */
  guild_skill_red_flag1 = false;
  guild_skill_red_flag2 = false;
  guild_skill_red_flag3 = false;
  guild_skill_red_flag4 = false;
}
