import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { FriendInfo } from '../../../net/schema/social/friends.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ChatChannel } from '../chat/MsgEumn.ts';
import {
  FRIEND_APPLICANTS_EVT, FRIEND_APPLICATION_SENT_EVT, FRIEND_FOUND_EVT, friendRelationType, FRIENDS_CHANGED_EVT, FRIENDS_SUGGESTED_EVT,
  friendType, GET_VIGOR_MAX_NUM, tabType,
} from './FriendConst.ts';
import * as requests from './requests.ts';

class FriendModel extends ModelBase {}

export type Applicant = Answer<11811>['friend_request'][number];

/** How requests name another player. */
export interface Player {
  id: int64;
  platform: string;
  zone_id: number;
}

/** A friend's present can wait, or be taken already. */
export const presents = { taken: 1, waits: 2 };

const resources = ['friend.json'];

/** Friends, who wants to be one, and the black list. */
export class FriendCtrl extends joined(CtrlBase<FriendModel>, requests) {
  override m_curModel = new FriendModel();
  /** Friends and black-listed players: who is there first, then who was there last. */
  friend_list: FriendInfo[] = [];
  /** The newest first. */
  apply_friend_list: Applicant[] = [];
  /** Presents given and taken today. */
  m_energy_give_count = 0;
  m_energy_accept_count = 0;
  /** The last whole list. */
  m_friend_data?: Answer<11801>;
  /** By players that the popup lists: 1 once the server has taken an application to them. */
  private tuiJianFriAppStateDic = new Map<string, number>();
  /** Whether the page of friends offers to end friendships. */
  scStatus = false;
  /** Private talks were asked for. */
  private m_first_request = false;
  /** Answered applications of which the server hasn't said yet that it knows. */
  private unconfirmed = 0;
  /** The record of the last duel that began. */
  qieCuoRecordId?: int64;

  override regNetLit(): void {
    this.aNetLit(11801, this.recvRelations);
    this.aNetLit(11802, this.recvChange);
    this.aNetLit(11804, this.recvApplied);
    // It has no fields.
    g.NetMgr.addNetEventListener(11805, this.applicationAnswered, this);
    this.aNetLit(11806, ({ flag }) => flag && this.send11801Msg());
    this.aNetLit(11807, ({ flag, msg }) => flag ? this.send11801Msg() : g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(11808, found => this.sendEvent(FRIEND_FOUND_EVT, found));
    this.aNetLit(11809, applicant => this.addApplyFriendData({ ...applicant, realm_lev: 0 }));
    this.aNetLit(11810, ({ attrs }) => this.sendEvent(FRIENDS_SUGGESTED_EVT, attrs));
    this.aNetLit(11811, ({ friend_request }) => this.setApplicants(friend_request));
    this.aNetLit(11812, this.recvGiven);
    this.aNetLit(11813, this.recvTaken);
    this.aNetLit(11814, this.recvPresent);
    this.aNetLit(11899, ({ code }) => g.GlobalCtrl.showErrorMsg(code));
    this.aNetLit(14030, this.recvDuel);
  }

  override registerRed(): void {
    const after = (name: EventWith) => [{ name, target: this.m_curModel }];
    g.RedMgr.register(RedType.friendIconRed, { childs: [RedType.XY_Sys_Red, RedType.friendSQLBRed, RedType.friendHYRed] });
    g.RedMgr.register(RedType.friendSQLBRed, { redFunc: () => this.checkSQLBRed(), events: after(FRIEND_APPLICANTS_EVT) });
    g.RedMgr.register(RedType.friendHYRed, { redFunc: () => this.checkHYRed(), events: after(FRIENDS_CHANGED_EVT) });
  }

  override reqDataBeforeEnter(): void {
    this.askLists();
  }

  override finishAutoConnect(): void {
    this.unconfirmed = 0;
  }

  override clearCtrlState(): void {
    this.friend_list = [];
    this.apply_friend_list = [];
    this.m_energy_give_count = this.m_energy_accept_count = this.unconfirmed = 0;
    this.m_friend_data = this.qieCuoRecordId = undefined;
    this.tuiJianFriAppStateDic.clear();
    this.m_first_request = false;
  }

  // ---- screens

  /** On one of its tabs, by `tabType`. */
  openFriendFunc(tab: number = tabType.hy): void {
    this.showView(ViewConst.friendSystemUi, resources, tab);
  }

  closeFriendSystem(): void {
    this.closeView(ViewConst.friendSystemUi);
  }

  openFriendAdd(): void {
    this.showView(ViewConst.frAddFriUi, resources);
  }

  closeFriendAdd(): void {
    this.closeView(ViewConst.frAddFriUi);
  }

  closeRoleInfoUi(): void {
    this.closeView(ViewConst.roleInfoUi);
  }

  /** Opens the private talk with somebody. */
  talkTo(person: Player & Pick<FriendInfo, 'name' | 'lev' | 'looks'>): void {
    const chat = g.ChatCtrl.getCurlModel();
    chat.curPrivatePerson = person;
    chat.addPrivatePerson(person);
    g.ChatCtrl.openChatMainUi(ChatChannel.Private);
  }

  /** A hero of somebody else was tapped. */
  clickHeroItem(hero?: HeroCell | HeroVo): void {
    g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getTipsNetDt(hero as HeroVo | undefined));
  }

  // ---- the lists

  getFriendDataByRoleId(id: int64): FriendInfo | undefined {
    return this.friend_list.find(one => one.id.isEqual(id));
  }

  getFriendType(id: int64): number {
    return this.getFriendDataByRoleId(id)?.type ?? friendRelationType.none;
  }

  getFriendListByType(type: number): FriendInfo[] {
    return this.friend_list.filter(one => one.type === type);
  }

  private askLists() {
    this.send11801Msg();
    this.send11811Msg();
  }

  private recvRelations(answer: Answer<11801>) {
    const isThere = ({ online }: FriendInfo) => online === 1;
    const away = answer.list.filter(one => !isThere(one)).sort((one, other) => other.online_time - one.online_time);
    this.friend_list = [...answer.list.filter(isThere), ...away];
    this.m_friend_data = answer;
    this.m_energy_give_count = answer.energy_give_count;
    this.m_energy_accept_count = answer.energy_accept_count;
    this.relationsChanged();
    if (this.m_first_request) return;
    this.m_first_request = true;
    g.ChatCtrl.send10413();
  }

  private relationsChanged() {
    this.sendEvent(FRIENDS_CHANGED_EVT, this.m_friend_data);
  }

  /** The conversation with whoever comes or goes ends with that. */
  private recvChange({ type, attrs }: Answer<11802>) {
    if (type === friendType.update) {
      this.friend_list = this.friend_list.map(one => attrs.find(({ id }) => id.isEqual(one.id)) ?? one);
      return this.relationsChanged();
    }
    if (type === friendType.add) {
      g.ViewMgr.showTips('添加成功');
      this.friend_list.push(...attrs);
    }
    for (const { id } of attrs) {
      const place = type === friendType.add ? -1 : this.friend_list.findLastIndex(one => one.id.isEqual(id));
      if (place >= 0) this.friend_list.splice(place, 1);
      g.ChatCtrl.getCurlModel().deletePrivatePerson(id);
      g.ChatCtrl.send10414(id, ChatChannel.Private);
    }
    this.relationsChanged();
  }

  // ---- applications

  private setApplicants(list: Applicant[]) {
    this.apply_friend_list = list;
    this.sendEvent(FRIEND_APPLICANTS_EVT, list);
  }

  addApplyFriendData(applicant: Applicant): void {
    this.setApplicants([applicant, ...this.apply_friend_list]);
  }

  private applicationAnswered() {
    this.unconfirmed = Math.max(0, this.unconfirmed - 1);
    if (!this.unconfirmed) this.askLists();
  }

  /** 1 accepts, 0 refuses. */
  send11805Msg(flag: number, name: string, id: int64, platform: string, zone_id: number): void {
    this.unconfirmed++;
    this.snMsg(11805, { flag, name, id, platform, zone_id });
    const isAnswered = (one: Applicant) => one.id.isEqual(id) && one.platform === platform && one.zone_id === zone_id;
    this.setApplicants(this.apply_friend_list.filter(one => !isAnswered(one)));
  }

  /** Accepts all of them, or refuses them, the last one first. */
  answerAll(flag: number): void {
    for (const { name, id, platform, zone_id } of this.apply_friend_list.toReversed()) this.send11805Msg(flag, name, id, platform, zone_id);
  }

  // ---- applications of the player's own

  private recvApplied({ res, code, id }: Answer<11804>) {
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(code);
    g.ViewMgr.showTips('请求已发送，请耐心等待');
    this.tuiJianFriAppStateDic.set(id.dataStr, 1);
    this.sendEvent(FRIEND_APPLICATION_SENT_EVT);
  }

  initTJFriAppState(players: readonly { id: int64 }[]): void {
    this.tuiJianFriAppStateDic = new Map(players.map(({ id }) => [id.dataStr, -1]));
  }

  getTjFriAppState(id: int64): boolean {
    return this.tuiJianFriAppStateDic.get(id.dataStr) === 1;
  }

  // ---- presents

  /** Gives to all friends, and takes what they gave, as far as the day allows. */
  getAndSendLove(): void {
    const friends = this.getFriendListByType(friendRelationType.friend);
    this.send11812Msg(friends.filter(one => !one.energy_give_status));
    const room = Math.max(0, GET_VIGOR_MAX_NUM - this.m_energy_accept_count);
    this.send11813Msg(friends.filter(one => one.energy_accept_status === presents.waits).slice(0, room));
  }

  private recvGiven({ res, code, ids, energy_give_count }: Answer<11812>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(code);
    g.ViewMgr.showTips('赠送成功');
    for (const { id } of ids) Object.assign(this.getFriendDataByRoleId(id) ?? {}, { energy_give_status: 1 });
    this.m_energy_give_count = energy_give_count;
    if (this.m_friend_data) this.m_friend_data.energy_give_count = energy_give_count;
    this.relationsChanged();
  }

  private recvTaken({ res, code, ids, energy_accept_count }: Answer<11813>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(code);
    for (const { id } of ids) Object.assign(this.getFriendDataByRoleId(id) ?? {}, { energy_accept_status: presents.taken });
    this.m_energy_accept_count = energy_accept_count;
    if (this.m_friend_data) this.m_friend_data.energy_accept_count = energy_accept_count;
    this.relationsChanged();
  }

  private recvPresent({ id }: Answer<11814>) {
    Object.assign(this.getFriendDataByRoleId(id) ?? {}, { energy_accept_status: presents.waits });
    if (this.m_energy_accept_count >= GET_VIGOR_MAX_NUM) return;
    this.relationsChanged();
  }

  /** A friend's present can be taken today. */
  checkHYRed(): boolean {
    return this.m_energy_accept_count < GET_VIGOR_MAX_NUM
      && this.getFriendListByType(friendRelationType.friend).some(one => one.energy_accept_status === presents.waits);
  }

  checkSQLBRed(): boolean {
    return this.apply_friend_list.length > 0;
  }

  // ---- duels

  private recvDuel({ res, msg, record_id }: Answer<14030>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.qieCuoRecordId = record_id;
    g.MainCtrl.selectMainFunc(funcGroup.fight);
  }

  // ---- words

  /** How long somebody has been away, by the server's clock. */
  getFriendLeaveTime(time: number): string {
    const away = Math.max(0, g.NetMgr.getTime() - time);
    const hours = away / 3600;
    const days = Math.floor(hours / 24);
    if (days) return days >= 3 ? '离线3天以上' : `离线${days}天`;
    return hours > 1 ? `离线${Math.floor(hours)}小时` : `离线${Math.max(1, Math.ceil(away / 60))}分钟`;
  }
}
