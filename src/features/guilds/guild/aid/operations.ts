/** Operations of the guilds' controller: members ask each other for pieces of heroes. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { type AidEvent, GUILD_AID_CALL_EVT, GUILD_AID_PLACE_EVT, GUILD_AID_RECORDS_EVT, guildSheets } from '../GuildConst.ts';
import { enterGuildView } from '../openings.ts';
import { aidSettings, aidTab } from './AidConst.ts';

const model = () => g.GuildCtrl.m_curModel;

export function openGuildHelpUi(tab: number = aidTab.own): void {
  if (g.RoleCtrl.getRoleInfo()?.isHasGuild) model().guild_help_index = tab;
  enterGuildView(ViewConst.guildHelpUi, FunOpenType.SECT_AID, { pictures: ['guild/zmyj_0001_1.jpg'] });
}
export function closeGuildHelpUi(): void {
  g.ViewMgr.closeView(ViewConst.guildHelpUi);
}

/** Lets the player choose what to ask for. */
export function openGuildHelpSelectUi(pos: number): void {
  g.ViewMgr.showViewThen(ViewConst.guildHelpSelect, () => g.GuildCtrl.sendEvent(GUILD_AID_PLACE_EVT, pos), [...guildSheets]);
}
export function closeGuildHelpSelectUi(): void {
  g.ViewMgr.closeView(ViewConst.guildHelpSelect);
}

/** What waits when all requests of the day are filled. */
export function openGuildHelpAwardUi(): void {
  g.ViewMgr.showView(ViewConst.guildHelpAwardUi, [...guildSheets]);
}

export function send18040Msg(): void {
  g.GuildCtrl.snMsg(18040);
}
export function send18041Msg(pos: number, base_id: number): void {
  g.GuildCtrl.snMsg(18041, { pos, base_id });
}
export function send18042Msg(id: int64, pos: number): void {
  g.GuildCtrl.snMsg(18042, { id, pos });
}
export function send18043Msg(pos: number): void {
  g.GuildCtrl.snMsg(18043, { pos });
}
export function send18044Msg(): void {
  g.GuildCtrl.snMsg(18044);
}
export function send18046(): void {
  g.GuildCtrl.snMsg(18046);
}
export function send18047(): void {
  g.GuildCtrl.snMsg(18047);
}

// ---- answers: what the client knows changes at once

export function scmd18041({ res, msg, pos, base_id }: Answer<18041>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  closeGuildHelpSelectUi();
  const record = model().scmd18040Data;
  if (!record) return;
  // The server may have told the request already.
  if (!model().getMyHelpData(pos)) {
    record.my_list.push({ pos, base_id, be_count: 0, max_count: Number(model().getGuildCfgVal(aidSettings.received)), reward_count: 0 });
  }
  model().scmd18040Handler(record);
}

export function scmd18042({ res, msg, id, pos, be_count }: Answer<18042>): void {
  if (res !== 1) {
    g.GlobalCtrl.showErrorMsg(msg);
    return send18040Msg();
  }
  const record = model().scmd18040Data;
  if (!record) return;
  const request = record.list.find(one => one.pos === pos && one.id.isEqual(id));
  if (request) request.be_count = be_count;
  record.list = record.list.filter(one => one !== request || be_count !== one.max_count);
  if (record.count < record.max_count) record.count++;
  else if (record.vip_count < record.max_vip_count) record.vip_count++;
  model().scmd18040Handler(record);
}

export function scmd18043({ res, msg, pos }: Answer<18043>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  const [record, request] = [model().scmd18040Data, model().getMyHelpData(pos)];
  if (res !== 1 || !record || !request) return;
  request.reward_count = request.be_count;
  model().scmd18040Handler(record);
}

export function scmd18044({ res, msg }: Answer<18044>): void {
  g.GlobalCtrl.showErrorMsg(msg);
  const record = model().scmd18040Data;
  if (res === 1 && record) model().scmd18040Handler(Object.assign(record, { is_final_reward: 1 }));
}

/** A member calls for aid. */
export function scmd18045(): void {
  const record = model().scmd18040Data;
  if (record && record.count < record.max_count) model().guild_help_flag = true;
  model().sendEvent(GUILD_AID_CALL_EVT);
  model().setGuildRed();
}

export function scmd18047({ my_list, other_list }: Answer<18047>): void {
  const read = (isOwn: boolean) => ({ time, role_name1: name, role_name2, vip_lev: vip, vip_lev2, opera_type: type, base_id: baseId, num }: Answer<18047>['my_list'][number]): AidEvent =>
    ({ time, name, vip, type, baseId, num, name2: isOwn ? '' : role_name2, vip2: isOwn ? 0 : vip_lev2 });
  model().sendEvent(GUILD_AID_RECORDS_EVT, { myList: my_list.map(read(true)), otherList: other_list.map(read(false)) });
}
