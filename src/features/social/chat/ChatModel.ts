import { g } from '../../../core/g.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { int64 } from '../../../net/int64.ts';
import type { FriendInfo } from '../../../net/schema/social/friends.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { friendRelationType } from '../friends/FriendConst.ts';
import { ChatData } from './ChatData.ts';
import { OneMethod } from './MessageParser.ts';
import {
  CHAT_PARTNER_GONE_EVT, CHAT_PARTNERS_EVT, CHAT_UNREAD_EVT, ChatChannel, ChatShowType, NoticeType, SHOW_MESSAGE,
} from './MsgEumn.ts';

/** Somebody with whom the player talks in private: a friend, or whose card was open. */
export type PrivateChatPersonVo = Pick<FriendInfo, 'id' | 'platform' | 'zone_id' | 'name' | 'lev' | 'looks'> & { online?: number };

const { World, Guild, Private, MixWorld, System, Danmaku, TeamStatic } = ChatChannel;

/** Public lines that name these aren't kept. */
const silentChannels: number[] = [Private, Danmaku, TeamStatic];

/** A channel keeps so many lines: the newest. */
const mostLines = 20;

/** They say nothing in the chat. */
const silentNotices: number[] = [NoticeType.Float, NoticeType.Confirm, NoticeType.FloatAndSystem, NoticeType.Danmaku];
/** They also roll across the top. */
const rollingNotices: number[] = [NoticeType.RollNotice, NoticeType.ChuanwenII];

const isBlocked = (id: int64) => g.FriendCtrl.getFriendType(id) === friendRelationType.black;
const isPlayer = (id: int64) => !!g.RoleCtrl.getRoleInfo()?.rid.isEqual(id);
const relationOf = (id: int64) => g.FriendCtrl.getFriendDataByRoleId(id);
/** The partner of a private talk. */
const partnerOf = ({ rid, t_id }: ChatData) => isPlayer(rid!) ? t_id! : rid!;
const byTime = (one: { timeInfo: number }, other: { timeInfo: number }) => one.timeInfo - other.timeInfo;
const bySending = (one: { sendtime: number }, other: { sendtime: number }) => one.sendtime - other.sendtime;

/** What was said, and what of it the player hasn't read. */
export class ChatModel extends ModelBase {
  /** Whether the screen is open; and the channel that it shows, or showed last. */
  viewIsOpen = false;
  curChannel: number = 0;
  /** The tab with which it opens. */
  channelSelect = 0;
  /** The tabs in their order. */
  readonly gChannelList: number[] = [MixWorld, World, Guild, Private, System];
  /** Counts what was put into messages. */
  goods_index = 0;
  /** By channel: how many lines are unread, and the last ones. */
  chat_num_dic: Record<number, number | undefined> = {};
  private historyTab: Record<number, ChatData[] | undefined> = {};
  /** Those with whom the player talks in private, in the order in which they came; with whom just now; and who has said something new. */
  privateChatList: PrivateChatPersonVo[] = [];
  curPrivatePerson?: PrivateChatPersonVo;
  readonly privateChatRedDic = new Set<string>();
  /** By partner. */
  private readonly privateChatContentList = new Map<string, ChatData[]>();

  /** Play has ended. */
  clear(): void {
    this.chat_num_dic = {};
    this.historyTab = {};
    this.privateChatList = [];
    this.curPrivatePerson = undefined;
    this.privateChatRedDic.clear();
    this.privateChatContentList.clear();
  }

  // ---- channels

  ShowMsg(line: ChatData): void {
    const { channel, rid } = line;
    if (!g.RoleCtrl.getRoleInfo() || silentChannels.includes(channel)) return;
    if (rid && isBlocked(rid)) return;
    const isNews = rid ? !isPlayer(rid) : channel === Guild;
    if (isNews && !this.isReading(channel)) this.setChatNum(this.unreadOf(channel) + 1, channel);
    this.AppendHistoryMsg(line);
    this.sendEvent(SHOW_MESSAGE, line);
  }

  private isReading(channel: number): boolean {
    return this.viewIsOpen && channel === this.curChannel;
  }

  AppendHistoryMsg(line: ChatData): void {
    const lines = this.historyTab[line.channel] ??= [];
    lines.push(line);
    if (lines.length > mostLines) lines.shift();
  }

  GetHistoryMsg(channel: number): readonly ChatData[] {
    return this.historyTab[channel] ?? [];
  }

  unreadOf(channel: number): number {
    return this.chat_num_dic[channel] ?? 0;
  }

  setChatNum(count: number, channel: number): void {
    if (channel === Guild && !g.RoleCtrl.getRoleInfo()?.guild_id.dataNum) count = 0;
    if (count === this.unreadOf(channel)) return;
    this.chat_num_dic[channel] = count;
    if (channel === Private) g.CityCtrl.setActBtnRed(EActType.chat, count > 0);
    this.sendEvent(CHAT_UNREAD_EVT);
  }

  /** Somebody was silenced: what he and those on the black list have said disappears. */
  scmd10412Handler({ rid: silenced }: Answer<10412>): void {
    const stays = ({ channel, rid }: ChatData) => channel === System || !rid || !rid.isEqual(silenced) && !isBlocked(rid);
    for (const [channel, lines] of Object.entries(this.historyTab)) this.historyTab[Number(channel)] = lines?.filter(stays);
    if (this.getPrivateChatPerson(silenced)) this.deletePrivatePerson(silenced);
  }

  // ---- private talks

  getPrivateChatPerson(id: int64): PrivateChatPersonVo | undefined {
    return this.privateChatList.find(one => one.id.isEqual(id));
  }

  /** Takes somebody in among the partners, or marks that he has said something new. */
  addPrivatePerson(person: PrivateChatPersonVo, isUnread = false): void {
    const { id } = person;
    const isKnown = !!this.getPrivateChatPerson(id);
    if (!isKnown) this.privateChatList.push(person);
    const isCurrent = !!this.curPrivatePerson?.id.isEqual(id);
    this.markPerson(id, isUnread && !isCurrent);
    if (!isKnown || !isCurrent) this.sendEvent(CHAT_PARTNERS_EVT);
  }

  private markPerson(id: int64, isUnread: boolean) {
    if (isUnread) this.privateChatRedDic.add(id.dataStr);
    else this.privateChatRedDic.delete(id.dataStr);
  }

  /** The talk with him goes too. */
  deletePrivatePerson(id: int64): void {
    this.markPerson(id, false);
    this.privateChatList = this.privateChatList.filter(one => !one.id.isEqual(id));
    if (this.curPrivatePerson?.id.isEqual(id)) this.curPrivatePerson = undefined;
    this.privateChatContentList.delete(id.dataStr);
    // Nobody is left who has said something new.
    if (!this.curPrivatePerson && !this.privateChatRedDic.size) this.setChatNum(0, Private);
    this.sendEvent(CHAT_PARTNER_GONE_EVT);
  }

  /** The partners; with the first one the player talks if with nobody else. */
  getPrivateChatList(): PrivateChatPersonVo[] {
    const [first] = this.privateChatList;
    if (first && !this.curPrivatePerson) {
      this.curPrivatePerson = first;
      this.markPerson(first.id, false);
    }
    return [...this.privateChatList];
  }

  /** More is known of friends now. */
  upPriCList(friends: readonly FriendInfo[]): void {
    const newest = (person: PrivateChatPersonVo) => friends.find(one => one.id.isEqual(person.id)) ?? person;
    this.privateChatList = this.privateChatList.map(newest);
    if (this.curPrivatePerson) this.curPrivatePerson = newest(this.curPrivatePerson);
  }

  AppendPrivateMsg(line: ChatData): void {
    const sender = line.rid!;
    if (isBlocked(sender)) return;
    const relation = relationOf(sender);
    if (relation) this.addPrivatePerson(relation, true);
    this.keepPrivate(line);
    if (!isPlayer(sender) && !this.isReading(Private)) this.setChatNum(this.unreadOf(Private) + 1, Private);
    this.sendEvent(SHOW_MESSAGE, line);
  }

  private keepPrivate(line: ChatData) {
    const partner = partnerOf(line).dataStr;
    const lines = this.privateChatContentList.get(partner) ?? [];
    this.privateChatContentList.set(partner, [...lines, line]);
  }

  /** What was said with somebody: the player reads it now. */
  GetPrivateMsgList(id: int64): readonly ChatData[] {
    if (this.getPrivateChatPerson(id)) {
      this.markPerson(id, false);
      this.sendEvent(CHAT_PARTNERS_EVT);
    }
    return this.privateChatContentList.get(id.dataStr) ?? [];
  }

  // ---- what was said before

  scmd10413Handler({ arr1, arr2 }: Answer<10413>): void {
    for (const record of arr1.toSorted(bySending)) this.ShowMsg(Object.assign(new ChatData().Update(record), { timeInfo: record.sendtime }));
    for (const lines of Object.values(this.historyTab)) lines?.sort(byTime);
    for (const record of arr2.toSorted(bySending)) this.recall(record);
    this.setChatNum(arr2.filter(one => one.is_offline).length, Private);
  }

  private recall(record: Answer<10413>['arr2'][number]) {
    const { sendtime: timeInfo, is_offline, rid, t_id } = record;
    const relation = relationOf(rid) ?? relationOf(t_id);
    if (relation) this.addPrivatePerson(relation, !!is_offline);
    this.keepPrivate(Object.assign(new ChatData().Update(record), { channel: Private, timeInfo, isOffline: !!is_offline }));
  }

  // ---- notices

  /** The tables tell on which channel a notice stands; some roll across the top besides. */
  Dispatch({ type, msg }: Answer<10410>): void {
    const isRolling = rollingNotices.includes(type);
    const channel = isRolling ? System : this.channelOf(type);
    if (!channel || silentNotices.includes(type)) return;
    this.ShowMsg(Object.assign(new ChatData(), { channel, msg, showType: ChatShowType.System, timeInfo: g.NetMgr.getTime() }));
    if (isRolling) g.MainCtrl.getCurlModel().showNotice({ showString: OneMethod(msg) });
  }

  private channelOf(type: number): number {
    const style = this.gConfData('notice_data_json', 'get_notice_type_data')?.[type]?.notcie_style_id;
    return parseInt(this.gConfData('notice_data_json', 'get_notice_style_data')?.[style]?.notice?.slice(1)) || 0;
  }
}
