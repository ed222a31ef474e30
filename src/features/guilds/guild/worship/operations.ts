/** Operations of the guilds' controller: worship in the ancestral hall. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { enterGuildView } from '../openings.ts';

export function openGuildFeteUi(): void {
  enterGuildView(ViewConst.guildFeteUi, FunOpenType.ANCESTRAL_HALL, { pictures: ['guild/guildBg_2.jpg'] });
}
export const openGuildFeteUiWithOut = openGuildFeteUi;
export function closeGuildFeteUi(): void {
  g.ViewMgr.closeView(ViewConst.guildFeteUi);
}

export function send18035Msg(): void {
  g.GuildCtrl.snMsg(18035);
}
export function send18036Msg(type: number): void {
  g.GuildCtrl.snMsg(18036, { type });
}
/** Opens the box that needs so much progress. */
export function send18037Msg(num: number): void {
  g.GuildCtrl.snMsg(18037, { num });
}

// ---- answers

export function scmd18036({ res, msg }: Answer<18036>): void {
  if (res === 1) send18035Msg();
  else g.GlobalCtrl.showErrorMsg(msg);
}

export function scmd18037({ res, msg }: Answer<18037>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res === 1) send18035Msg();
}
