import { g } from '../../../core/g.ts';
import { heroOfOther } from '../../../core/role/playerCard.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { update_role_data } from '../../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { EShenBingWayType } from '../../../ui/tips/TipsConst.ts';
import { friendRelationType, FRIENDS_CHANGED_EVT } from '../friends/FriendConst.ts';
import { ChatData } from './ChatData.ts';
import type { ChatMainUi } from './ChatMainUi.ts';
import { ChatModel, type PrivateChatPersonVo } from './ChatModel.ts';
import { ChatUi } from './ChatUi.ts';
import { CHAT_GEAR_EVT, CHAT_GEAR_KEPT_EVT, ChatChannel } from './MsgEumn.ts';
import { pause, shareToken } from './tokens.ts';
import { follow } from './ways.ts';

const { World, Private, MixWorld, Province, Bubble, Scene } = ChatChannel;

/** Who has spoken on one of these channels waits. */
const slowChannels: number[] = [World, Province, MixWorld];

/** The chat: says and hears, and opens what its links name. */
export class ChatCtrl extends CtrlBase<ChatModel> {
  override m_curModel = new ChatModel();
  /** By channel: when the player last spoke there, in seconds. */
  private readonly spokenAt = new Map<number, number>();
  /** The button that floats over the game for testers. */
  private view?: ChatUi;

  override regNetLit(): void {
    this.aNetLit(10400, this.On10400);
    this.aNetLit(10402, this.On10402);
    this.aNetLit(10410, record => this.m_curModel.Dispatch(record));
    this.aNetLit(10411, this.On10411);
    this.aNetLit(10412, record => this.m_curModel.scmd10412Handler(record));
    this.aNetLit(10413, record => this.m_curModel.scmd10413Handler(record));
    this.aNetLit(10415, ({ eqm_list }) => this.sendEvent(CHAT_GEAR_EVT, eqm_list));
    this.aNetLit(10416, this.On10416);
    this.aNetLit(10417, this.On10417);
    this.aNetLit(10418, record => g.SettingCtrl.showChatRecord(record));
    this.aNetLit(10499, ({ code }) => g.GlobalCtrl.showErrorMsg(code));
    this.aNetLit(12091, this.on12091);
    g.FriendCtrl.addEventListener(FRIENDS_CHANGED_EVT, this.friendsChanged, this);
  }

  override clearCtrlState(): void {
    this.closeChatUi();
    this.spokenAt.clear();
    this.m_curModel.clear();
  }

  private friendsChanged() {
    this.m_curModel.upPriCList(g.FriendCtrl.getFriendListByType(friendRelationType.friend));
  }

  // ---- speaking

  Send10400(channel: number, msg: string): void {
    if (!msg) return;
    if (slowChannels.includes(channel)) this.spokenAt.set(channel, g.NetMgr.getTime());
    this.snMsg(10400, { channel, msg });
    g.StatisticsMgr.reportChat(channel, msg);
  }

  Send10402({ id, platform, zone_id }: PrivateChatPersonVo, msg: string): void {
    if (!msg) return;
    this.snMsg(10402, { id, platform, zone_id, msg });
    g.StatisticsMgr.reportChat(Private, msg, id);
  }

  /** How many seconds the player still has to wait before he speaks on a channel. */
  secondsToWait(channel: number): number {
    return Math.max(0, Math.ceil((this.spokenAt.get(channel) ?? -Infinity) + pause - g.NetMgr.getTime()));
  }

  private On10400(record: Answer<10400>) {
    const channel = record.channel === Bubble ? Scene : record.channel;
    this.m_curModel.ShowMsg(Object.assign(new ChatData().Update(record), { channel, timeInfo: g.NetMgr.getTime() }));
  }

  private On10402(record: Answer<10402>) {
    this.m_curModel.AppendPrivateMsg(Object.assign(new ChatData().Update(record), { channel: Private, timeInfo: g.NetMgr.getTime() }));
  }

  /** Asks what was said before; as soon as it is known who asks. */
  send10413(): void {
    if (g.RoleCtrl.getRoleInfo()) return this.snMsg(10413);
    const ask = () => {
      g.RoleCtrl.removeEventListener(update_role_data, ask, this);
      this.snMsg(10413);
    };
    g.RoleCtrl.addEventListener(update_role_data, ask, this);
  }

  /** The talk with somebody is deleted. */
  send10414(rid: int64, channel: number): void {
    this.snMsg(10414, { rid, channel });
  }

  /** Asks what a player has said, for a report about him. */
  send10418(id: int64): void {
    this.snMsg(10418, { id });
  }

  // ---- what players show each other

  /** Shows one of the player's heroes on a channel, as it is now. */
  send10411(hero_id: number, channel: number): void {
    this.snMsg(10411, { hero_id, sign: channel });
  }

  private On10411({ res, msg, hero_id, id, sign }: Answer<10411>) {
    if (!res) return g.ViewMgr.showTips(msg);
    const hero = g.HeroCtrl.getHeroDataByHeroId(hero_id);
    const role = g.RoleCtrl.getRoleInfo();
    if (!hero || !role) return;
    g.ViewMgr.showTips('分享成功');
    this.Send10400(sign, shareToken('hero_share', id, g.HeroCtrl.getHName(hero.wakeLev, hero.name), role.reg_pf, role.zone_id));
  }

  send10415(): void {
    this.snMsg(10415);
  }

  /** Has the server keep a piece of gear as it is now. */
  send10416(hero_id = 0, group = 0, id = 0): void {
    this.snMsg(10416, { hero_id, group, id });
  }

  private On10416(kept: Answer<10416>) {
    if (kept.res) this.sendEvent(CHAT_GEAR_KEPT_EVT, kept);
    else if (kept.msg) g.ViewMgr.showTips(kept.msg);
  }

  send10417(platform: string, zone_id: number, query_id: number): void {
    this.snMsg(10417, { platform, zone_id, query_id });
  }

  /** A piece of gear that somebody has shown. Its group has no room on the line: the tables know it. */
  private On10417({ res, msg, base_id, id, exattr }: Answer<10417>) {
    if (!res) return void (msg && g.ViewMgr.showTips(msg));
    const { TipsCtrl, PropsCtrl } = g;
    const item = { id, base_id, exattr };
    switch (PropsCtrl.getItemDataConfigByBaseId(base_id)?.group) {
      case EItmGp.gp5: return TipsCtrl.showSilkTips(TipsCtrl.getSilkTipsData(base_id, id));
      case EItmGp.gp3: return TipsCtrl.showEquipTips(TipsCtrl.getEquipTipsDataByData({ base_id }));
      case EItmGp.gp11: return TipsCtrl.showShenBingTips(TipsCtrl.getShenBingTipsData(base_id, 0, EShenBingWayType.normal, item));
      case EItmGp.gp22: return TipsCtrl.showSealTips(TipsCtrl.getSealTipsData({ ...item, notMy: true }));
      case EItmGp.gp25: return TipsCtrl.sYsTips(TipsCtrl.gYsTipsDt(base_id, item));
    }
  }

  send12091(platform: string, zone_id: number, query_id: number): void {
    this.snMsg(12091, { platform, zone_id, query_id });
  }

  private on12091({ res, msg, hero_list: [hero], guild_skill_list }: Answer<12091>) {
    if (!res) g.ViewMgr.showTips(msg);
    else if (hero) g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getTipsNetDt(heroOfOther(hero, guild_skill_list)));
  }

  // ---- links

  /** Offers to watch a battle that somebody has shown. */
  lookRecord(recordId: int64): void {
    g.AlertCtrl.confirm('是否前往查看该录像?', () => g.FightCtrl.send14009(recordId, true));
  }

  openHandler(id: number): void {
    follow(id);
  }

  // ---- screens

  /** Opens on a channel; one that is open already changes to it only if it is asked for by name. */
  openChatMainUi(channel?: number): void {
    const tab = this.m_curModel.gChannelList.indexOf(channel ?? World);
    if (tab >= 0) this.m_curModel.channelSelect = tab;
    const present = this.showView(ViewConst.chatMainUi, ['chat.json']) as ChatMainUi | undefined;
    if (channel !== undefined && tab >= 0) present?.selectTab(tab);
  }

  closeChatMainUi(): void {
    this.closeView(ViewConst.chatMainUi);
  }

  /** Play begins. */
  showChatUi(): void {
    if (!g.GameConfig.showGm || this.view) return;
    this.view = new ChatUi();
    g.ViewMgr.addChildToTop(this.view);
    this.view.onShow();
  }

  /** What must not be disturbed hides the floating button. */
  displayChatView(isShown: boolean): void {
    if (this.view) this.view.visible = isShown;
  }

  private closeChatUi() {
    this.view?.onDestroy();
    this.view?.removeFromParent();
    this.view = undefined;
  }
}
