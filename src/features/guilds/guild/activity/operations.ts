/** Operations of the guilds' controller: the activity that members earn by what they do for their guild. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { enterGuildView } from '../openings.ts';

export function openGuildActiveUi(): void {
  enterGuildView(ViewConst.guildActiveUi, FunOpenType.SECT_ACTIVITY);
}
export function closeGuildActiveUi(): void {
  g.ViewMgr.closeView(ViewConst.guildActiveUi);
}

/** What each level brings. */
export function openGuildActiveAwardUi(): void {
  enterGuildView(ViewConst.guildActiveAwardUi, FunOpenType.SECT_ACTIVITY);
}
export function closeGuildActiveAwardUi(): void {
  g.ViewMgr.closeView(ViewConst.guildActiveAwardUi);
}

export function send18025Msg(): void {
  g.GuildCtrl.snMsg(18025);
}
/** Claims the next level. */
export function send18026Msg(): void {
  g.GuildCtrl.snMsg(18026);
}

// ---- answers

export function scmd18024({ add_exp }: Answer<18024>): void {
  g.ViewMgr.showTips(`宗门活跃度+${add_exp}`);
}

export function scmd18026({ res, msg }: Answer<18026>): void {
  if (res === 1) send18025Msg();
  else g.GlobalCtrl.showErrorMsg(msg);
}
