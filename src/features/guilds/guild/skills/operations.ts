/** Operations of the guilds' controller: the arts that members learn for their heroes. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { GUILD_ART_NOT_LIT_EVT, GUILD_FORGET_ARTS_EVT, guildSheets } from '../GuildConst.ts';
import { enterGuildView } from '../openings.ts';

export function openGuildSkillUi(): void {
  enterGuildView(ViewConst.guildSkillUi, FunOpenType.SECT_SKILL);
}
export function closeGuildSkillUi(): void {
  g.ViewMgr.closeView(ViewConst.guildSkillUi);
}

/** Asks before all arts of a career are forgotten; its level is the sum of theirs. */
export function openGuildSkillResetUi(career: number, level: number): void {
  g.ViewMgr.showViewThen(ViewConst.guildSkillResetUi, () => g.GuildCtrl.sendEvent(GUILD_FORGET_ARTS_EVT, { career, level }), [...guildSheets]);
}

export function send18030Msg(): void {
  g.GuildCtrl.snMsg(18030);
}
/** Lights the next art of a career. */
export function send18031Msg(career: number): void {
  g.GuildCtrl.snMsg(18031, { career });
}
export function send18032Msg(career: number): void {
  g.GuildCtrl.snMsg(18032, { career });
}

// ---- answers

export function scmd18031({ res, msg }: Answer<18031>): void {
  if (res === 1) return send18030Msg();
  g.GuildCtrl.m_curModel.sendEvent(GUILD_ART_NOT_LIT_EVT);
  g.GlobalCtrl.showErrorMsg(msg);
}

export function scmd18032({ res, msg }: Answer<18032>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res === 1) send18030Msg();
}
