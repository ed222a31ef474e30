/** Operations of the guilds' controller: the guild, its members, and how one comes and goes. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { GUILD_CHANGED_EVT, GUILD_GROWTH_EVT, GUILD_MEMBERS_EVT, GUILDS_TO_JOIN_EVT } from './GuildConst.ts';
import { openGuildListUi, openGuildMainFunc } from './openings.ts';

/** What a message about members says of them. */
const [changed, gone] = [1, 2];

const model = () => g.GuildCtrl.m_curModel;

export function send18000Msg(): void {
  g.GuildCtrl.snMsg(18000);
}
export function send18001Msg(): void {
  g.GuildCtrl.snMsg(18001);
}
export function send18002Msg(name: string): void {
  g.GuildCtrl.snMsg(18002, { name });
}
/** Founds a guild; it takes in players from such a level on. */
export function send18003Msg(name: string, board: string, join_type: number, need_lev: number, flag_id: number, banner: string): void {
  g.GuildCtrl.snMsg(18003, { name, board, join_type, need_lev, flag_id, banner });
}
export function send18004Msg(id: int64): void {
  g.GuildCtrl.snMsg(18004, { id });
}
export function send18005Msg(): void {
  g.GuildCtrl.snMsg(18005);
}
export function send18006Msg(): void {
  g.GuildCtrl.snMsg(18006);
}

// ---- answers

/** The first time, the badge of those who apply isn't known yet. */
export function scmd18000(record: Answer<18000>): void {
  model().guildInfo = record;
  model().sendEvent(GUILD_CHANGED_EVT);
  if (!g.GuildCtrl.init_send) return;
  g.GuildCtrl.init_send = false;
  g.GuildCtrl.send18014Msg();
}

export function scmd18001(record: Answer<18001>): void {
  model().members = record;
  model().sendEvent(GUILD_MEMBERS_EVT, record);
}

/** Success has told the player's new guild already: its home stands open. */
export function scmd18003({ res, msg }: Answer<18003>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) return;
  send18000Msg();
  g.ViewMgr.closeView(ViewConst.guildListUi);
  g.ViewMgr.closeView(ViewConst.guildCreateUi);
  openGuildMainFunc();
}

/** Whoever was refused has not applied: the list shows that again. */
export function scmd18004({ res, msg }: Answer<18004>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res !== 1) send18006Msg();
}

export function scmd18005({ res, msg }: Answer<18005>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  if (res === 1) openGuildListUi();
}

export function scmd18006({ guild_list }: Answer<18006>): void {
  model().sendEvent(GUILDS_TO_JOIN_EVT, guild_list.map((guild, place) => ({ ...guild, rank: place + 1 })));
}

export function scmd18010({ flag, members: told }: Answer<18010>): void {
  const known = model().members;
  if (!known) return;
  for (const member of told) {
    const place = known.members.findIndex(one => one.role_id.isEqual(member.role_id));
    if (flag === changed) known.members.splice(place < 0 ? known.members.length : place, 1, member);
    else if (flag === gone && place >= 0) known.members.splice(place, 1);
  }
  scmd18001(known);
}

export function scmd18027(growth: Answer<18027>): void {
  const guild = model().guildInfo;
  if (!guild) return;
  Object.assign(guild, { lev: growth.lev, exp: growth.exp });
  model().sendEvent(GUILD_GROWTH_EVT, growth);
}
