import type { GameEvent } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { PLIMO_WEIXIN } from '../../../core/lists/PlatformConst.ts';
import { printf } from '../../../core/log/Logger.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { RedEvent } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import {
  EWxGameHubID, EWxShareType, EWxType, UPDATE_WEIXIN_GAME_HUB_COUNT, UPDATE_WEIXIN_INFO, UPDATE_WEIXIN_SHARE_COUNT, type WxType,
} from './WeixinConst.ts';
import { WeixinModel, type WxTaskRow } from './WeixinModel.ts';

/** The rewards for sharing the game, and for taking part in its hub, inside a social platform; idle elsewhere. */
export class WeixinCtrl extends CtrlBase<WeixinModel> {
  override m_curModel = new WeixinModel();
  /** How often the game was shared this week. */
  shareCount = 0;
  /** In seconds since the player joined the hub; 0: never. */
  gameHubJoinTimeSec = 0;
  gameHubLikeCount = 0;
  gameHubPostCount = 0;
  /** The tasks whose rewards are taken, by their kind. */
  private readonly statusDict = new Map<number, Set<number>>();

  override regNetLit(): void {
    this.aNetLit(30130, this.recvInfo);
    this.aNetLit(30131, this.recvAward);
    this.aNetLit(30132, this.recvShareCount);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [];
    if (!g.PlatformMgr.isPlatform(PLIMO_WEIXIN)) return;
    this.reqDataBeforeArr.push({
      level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.WEIXIN),
      fun: () => {
        g.CityCtrl.addAcivityBtn(EActivityId.wxGameHub);
        this.sendInfo();
      },
    });
  }

  override registerRed(): void {
    const after = (...names: EventWith[]) => names.map(name => ({ name, target: this.m_curModel }));
    g.RedMgr.register(RedType.WX_GAME_HUB_MAIN, { childs: [RedType.WX_GAME_HUB, RedType.WX_SHARE] });
    g.RedMgr.register(RedType.WX_GAME_HUB, {
      redFunc: () => this.getRed(EWxType.gameHub), events: after(UPDATE_WEIXIN_INFO, UPDATE_WEIXIN_GAME_HUB_COUNT),
    });
    g.RedMgr.register(RedType.WX_SHARE, {
      redFunc: () => this.getRed(EWxType.share), events: after(UPDATE_WEIXIN_INFO, UPDATE_WEIXIN_SHARE_COUNT),
    });
    g.RedMgr.addEventListener(RedEvent.StatusChanged, this.badgeChanged, this);
  }

  private badgeChanged({ data: key }: GameEvent<string>) {
    if (key === RedType.WX_GAME_HUB_MAIN) g.CityCtrl.setAcivityBtnRed(EActivityId.wxGameHub, g.RedMgr.getStatus(key), key);
  }

  /** On Mondays shares begin anew. */
  override newDay(): void {
    if (this.shareCount || this.statusDict.size) this.sendInfo();
  }

  override clearCtrlState(): void {
    this.statusDict.clear();
  }

  openWeixinShareUi(): void {
    this.showView(ViewConst.WXGAMEHUB);
  }

  // ---- the server

  sendInfo(): void {
    this.snMsg(30130);
  }

  sendGetAward(type: WxType, id: number): void {
    this.snMsg(30131, { type, id });
  }

  /** The game was shared. */
  sendShareCount(type: number = EWxShareType.week): void {
    this.snMsg(30132, { type });
  }

  private recvInfo(answer: Answer<30130>) {
    printf('微信分享信息返回', answer);
    this.statusDict.clear();
    for (const { type, id_list } of answer.list) for (const { id } of id_list) this.noteTaken(type, id);
    this.shareCount = answer.weekly_share_times;
    this.sendEvent(UPDATE_WEIXIN_INFO);
  }

  private recvAward(answer: Answer<30131>) {
    printf('微信分享领取返回', answer);
    if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
    this.noteTaken(answer.type, answer.id);
    this.sendEvent(UPDATE_WEIXIN_INFO);
  }

  private recvShareCount(answer: Answer<30132>) {
    printf('微信分享次数返回', answer);
    if (!answer.res) return g.GlobalCtrl.showErrorMsg(answer.msg);
    this.shareCount = answer.times;
    this.sendEvent(UPDATE_WEIXIN_SHARE_COUNT);
  }

  private noteTaken(type: number, id: number) {
    this.statusDict.set(type, (this.statusDict.get(type) ?? new Set()).add(id));
  }

  // ---- how far the player has come

  /** The host has told what the player did in the hub; only he knows. */
  updateGameHubCount(joinTimeSec: number, likeCount: number, postCount: number): void {
    this.gameHubJoinTimeSec = joinTimeSec;
    this.gameHubLikeCount = likeCount;
    this.gameHubPostCount = postCount;
    this.sendEvent(UPDATE_WEIXIN_GAME_HUB_COUNT);
  }

  getGameHubCount(id: number): number {
    const { join, like, post } = EWxGameHubID;
    return { [join]: this.gameHubJoinTimeSec, [like]: this.gameHubLikeCount, [post]: this.gameHubPostCount }[id] ?? 0;
  }

  isGotAward(type: WxType, id: number): boolean {
    return !!this.statusDict.get(type)?.has(id);
  }

  canGet(type: WxType, { id, value }: WxTaskRow): boolean {
    const count = type === EWxType.gameHub ? this.getGameHubCount(id) : this.shareCount;
    return !this.isGotAward(type, id) && count >= value;
  }

  /** Whether a reward of a kind can be taken. */
  getRed(type: WxType): boolean {
    return this.m_curModel.getTasks(type).some(row => this.canGet(type, row));
  }
}
