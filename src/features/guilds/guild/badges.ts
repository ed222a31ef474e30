/** Operations of the guilds' model: what waits for the player in his guild. A function that is closed to him lights nothing. */
import { g } from '../../../core/g.ts';
import { GUILD_WAR_RED } from '../../../core/lists/GldWrConst.ts';
import { EFuncType } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { GUILD_BADGES_EVT } from './GuildConst.ts';

const functions = {
  guild_info_flag: FunOpenType.GUILD, guild_active_flag: FunOpenType.SECT_ACTIVITY, guild_skill_flag: FunOpenType.SECT_SKILL,
  guild_fete_flag: FunOpenType.ANCESTRAL_HALL, guild_help_flag: FunOpenType.SECT_AID, guild_dungeon_flag: FunOpenType.SECT_SECRET_ZONE,
} as const;
export type GuildFlag = keyof typeof functions;

const isOpen = (id: number) => g.FunOpenCtrl.check(id, false);

/** Whether the badge of a flag shows. */
export function isGuildFlagLit(flag: GuildFlag): boolean {
  return g.GuildCtrl.m_curModel[flag] && isOpen(functions[flag]);
}

export function isGuildWarLit(): boolean {
  return g.RedCtrl.getRedDotIsShow(GUILD_WAR_RED) && isOpen(FunOpenType.SECT_CONTEST);
}

export function isGreatBossLit(): boolean {
  return !!g.GldBsCtrl.getRed() && isOpen(FunOpenType.BZFN_DUNGEON);
}

/** Reckons all badges, and tells the city: whoever has changed a flag calls it. Who could join a guild, and has none, is led there too. */
export function setGuildRed(): void {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return;
  const model = g.GuildCtrl.m_curModel;
  const isOld = role.lev >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.GUILD);
  const isMember = role.isHasGuild && isOld;
  model.guild_red_status = isMember && (isGuildWarLit() || isGreatBossLit() || (Object.keys(functions) as GuildFlag[]).some(isGuildFlagLit));
  g.CityCtrl.setFuncBtnRed(EFuncType.guild, model.guild_red_status || isOld && !isMember);
  if (!isMember) return g.MainCtrl.setFuncRedPointVisible('guild', false);
  model.sendEvent(GUILD_BADGES_EVT);
}
