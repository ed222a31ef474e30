/** Operations of the guilds' controller: the ways to their screens. */
import { g } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { GUILD_MEMBER_MANAGED_EVT, type GuildMember, guildSheets } from './GuildConst.ts';

interface Opening {
  /** Pictures besides the guild's sheets. */
  pictures?: readonly string[];
  /** Hands the screen its data. */
  fill?: (view: ViewUiBase) => void;
}

/**
 * Opens one of the guild's screens, if its function is open; who has no guild finds the list of guilds instead. Answers whether
 * something opens.
 */
export function enterGuildView(view: string, needed: number, { pictures = [], fill = () => {} }: Opening = {}): boolean {
  if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(needed)) return false;
  if (g.RoleCtrl.getRoleInfo()!.isHasGuild) g.ViewMgr.showViewThen(view, fill, [...guildSheets, ...pictures]);
  else openGuildListUi();
  return true;
}

export function openGuildListUi(): void {
  g.ViewMgr.showView(ViewConst.guildListUi, [...guildSheets]);
}

/** The guild's home. */
export function openGuildMainFunc(): boolean {
  return enterGuildView(ViewConst.guildMainUi, FunOpenType.GUILD);
}

/** The hall of its members. */
export function openGuildInfoUi(): void {
  enterGuildView(ViewConst.guildInfoUi, FunOpenType.GUILD);
}

export function openGuildCreateUi(): void {
  g.ViewMgr.showView(ViewConst.guildCreateUi, [...guildSheets]);
}

export function openGuildJoinSettingUi(): void {
  enterGuildView(ViewConst.guildJoinSettingUi, FunOpenType.GUILD);
}
export function closeGuildJoinSettingUi(): void {
  g.ViewMgr.closeView(ViewConst.guildJoinSettingUi);
}

/** What an officer may do about a member. */
export function openGuildManagerSettingUi(member: GuildMember): void {
  enterGuildView(ViewConst.guildManagerSettingUi, FunOpenType.GUILD, { fill: () => g.GuildCtrl.sendEvent(GUILD_MEMBER_MANAGED_EVT, member) });
}
export function closeGuildManagerSettingUi(): void {
  g.ViewMgr.closeView(ViewConst.guildManagerSettingUi);
}

export function openGuildApproveListUi(): void {
  enterGuildView(ViewConst.guildApproveListUi, FunOpenType.GUILD);
}

export function openGuildChangeNoticeUi(): void {
  g.ViewMgr.showView(ViewConst.guildChangeNoticeUi, [...guildSheets]);
}
export function closeGuildChangeNoticeUi(): void {
  g.ViewMgr.closeView(ViewConst.guildChangeNoticeUi);
}

export function openGuildChangeNameUi(): void {
  g.ViewMgr.showView(ViewConst.guildChangeNameUi, [...guildSheets]);
}
export function closeGuildChangeNameUi(): void {
  g.ViewMgr.closeView(ViewConst.guildChangeNameUi);
}

export function openGdMailUi(): void {
  g.ViewMgr.showView(ViewConst.guildMailUi, [...guildSheets]);
}
export function closeGdMailUi(): void {
  g.ViewMgr.closeView(ViewConst.guildMailUi);
}
