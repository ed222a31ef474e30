/** Operations of the guilds' controller: what a guild says of itself, and its letters. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { GUILD_CHANGED_EVT, GUILD_LETTERS_TODAY_EVT } from './GuildConst.ts';
import { send18000Msg, send18001Msg } from './membership.ts';
import { closeGdMailUi, closeGuildChangeNameUi, closeGuildChangeNoticeUi } from './openings.ts';

const model = () => g.GuildCtrl.m_curModel;

export function send18012Msg(content: string): void {
  g.GuildCtrl.snMsg(18012, { content });
}
export function send18019Msg(name: string): void {
  g.GuildCtrl.snMsg(18019, { name });
}
export function sd18048(title: string, content: string): void {
  g.GuildCtrl.snMsg(18048, { title, content });
}

// ---- answers

export function scmd18012({ res, msg, content }: Answer<18012>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  closeGuildChangeNoticeUi();
  const guild = model().guildInfo;
  if (!guild) return;
  guild.board = content;
  model().sendEvent(GUILD_CHANGED_EVT);
}

export function scmd18019({ res, msg }: Answer<18019>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  closeGuildChangeNameUi();
  send18000Msg();
  send18001Msg();
}

export function scmd18023({ count }: Answer<18023>): void {
  const guild = model().guildInfo;
  if (!guild) return;
  guild.mail_count = count;
  model().sendEvent(GUILD_LETTERS_TODAY_EVT);
}

export function scmd18048({ res, msg }: Answer<18048>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res === 1) closeGdMailUi();
}
