/** Operations of the guilds' model: what waits for the player in his guild. A function that is closed to him lights nothing. */
import { g } from '../../../core/g.ts';
import { GUILD_WAR_RED } from '../../../core/lists/GldWrConst.ts';
import { EFuncType } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { GUILD_BADGES_EVT, GUILD_RED } from './GuildConst.ts';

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

/** What lights the guild, by the names under which that hangs below its badge. */
const reasons: Readonly<Record<string, () => boolean>> = {
  ...Object.fromEntries((Object.keys(functions) as GuildFlag[]).map(flag => [flag, () => isGuildFlagLit(flag)])),
  guildWar: isGuildWarLit, guildBoss: isGreatBossLit,
};

/** Reckons all badges, and tells the city: whoever has changed a flag calls it. Who could join a guild, and has none, is led there too. */
export function setGuildRed(): void {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return;
  const model = g.GuildCtrl.m_curModel;
  const isOld = role.lev >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.GUILD);
  const isMember = role.isHasGuild && isOld;
  for (const [name, isLit] of Object.entries(reasons)) g.RedCtrl.setRedDotState(name, GUILD_RED, isMember && isLit());
  g.RedCtrl.setRedDotState('noGuildYet', GUILD_RED, isOld && !isMember);
  g.RedCtrl.setSource('guildWar', GUILD_WAR_RED);
  const isRed = g.RedCtrl.getRedDotIsShow(GUILD_RED);
  model.guild_red_status = isMember && isRed;
  g.CityCtrl.setFuncBtnRed(EFuncType.guild, isRed, GUILD_RED);
  if (!isMember) return g.MainCtrl.setFuncRedPointVisible('guild', false);
  model.sendEvent(GUILD_BADGES_EVT);
}
