import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { shareState, SHARING_REWARDED_EVT, SIGN_IN_CHANGED_EVT, tabType } from '../../../core/lists/WelfareConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { joined } from '../../../core/utils/join.ts';
import { FUNCTION_LEVEL_REACHED_EVT } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { GameEvent } from '../../../engine/events.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { RedEvent } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import * as cardsAndFund from './presents/cardsAndFund.ts';
import * as giftPacks from './presents/giftPacks.ts';
import * as growthGifts from './presents/growthGifts.ts';
import * as limitGifts from './presents/limitGifts.ts';
import * as loginGifts from './presents/loginGifts.ts';
import * as privileges from './presents/privileges.ts';
import * as sharing from './presents/sharing.ts';
import * as signIn from './presents/signIn.ts';
import { type LoginGiftRow, WelfareModel } from './WelfareModel.ts';

const parts = [cardsAndFund, giftPacks, growthGifts, limitGifts, loginGifts, privileges, sharing, signIn] as const;

/** Servers that opened before have growth gifts for money, later ones those for gold; in seconds, by the clock of this place. */
const growthGiftsChanged = new Date(2019, 8, 3).getTime() / 1000;

/** What the player gets as a present, and the privileges that he has. */
export class WelfareCtrl extends joined(CtrlBase<WelfareModel>, ...parts) {
  override m_curModel = new WelfareModel();
  /** How long and how often the player has been here, and the gifts taken for that; none until the server has told it. */
  login10Data?: Answer<30122>;
  /** All of them are taken; or else the first one that isn't. */
  isLogin10AllGet = false;
  crtLogin10NoGetCof?: LoginGiftRow;

  /** How often gifts beside draws were bought, by their ids. */
  readonly limitGiftBuyIdDic = new Map<number, { gift_id: number; buy_times: number }>();

  /** How far the player is with sharing the game. */
  shareState: number = shareState.notShared;
  /** Where a shared game leads, and its code to scan; none while no channel has told it. */
  shareLink?: { address: string; code: string };
  /** The player leaves the game to share it, or is thought to after a while. */
  isAwayToShare = false;
  shareTimer?: number;

  override regNetLit(): void {
    this.aNetLit(30101, this.rv30101);
    this.aNetLit(30102, this.rv30102);
    this.aNetLit(30103, this.rv30103);
    this.aNetLit(30104, this.rv30104);
    this.aNetLit(30105, this.rv30105);
    this.aNetLit(30106, this.rv30106);
    this.aNetLit(30107, this.rv30107);
    this.aNetLit(30108, this.rv30108);
    this.aNetLit(30109, this.rv30109);
    this.aNetLit(30112, this.rv30112);
    this.aNetLit(30113, this.rv30113);
    this.aNetLit(30114, this.rv30114);
    this.aNetLit(30115, this.rv30115);
    this.aNetLit(30116, this.rv30116);
    this.aNetLit(30117, this.rv30117);
    this.aNetLit(30118, this.rv30118);
    this.aNetLit(30119, this.rv30119);
    this.aNetLit(30120, this.rv30120);
    this.aNetLit(30121, this.rv30121);
    this.aNetLit(30122, this.rv30122);
    this.aNetLit(30123, this.rv30123);
    this.aNetLit(31001, this.rv31001);
    this.aNetLit(31002, this.rv31002);
    this.aNetLit(31003, this.rv31003);
    this.aNetLit(31004, this.rv31004);
    this.aNetLit(31006, this.rv31006);
    g.FunOpenCtrl.addEventListener(FUNCTION_LEVEL_REACHED_EVT, this.limitGiftsOpened, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.attributeChanged, this);
  }

  /** Whoever recharges can take today's reward of the sign-in once more. */
  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() === 'every_day_charge') this.sendEvent(SIGN_IN_CHANGED_EVT);
  }

  override registerRed(): void {
    this.registerLoginReds();
    g.RedMgr.addEventListener(RedEvent.StatusChanged, this.badgeChanged, this);
  }

  /** The city's buttons follow the badges of the two halls. */
  private badgeChanged({ data: key }: GameEvent<string>) {
    if (key === RedType.RechargeHall) this.m_curModel.updateRechargeRed();
    else if (key === RedType.WelfareHall) this.m_curModel.updateWelfareRed();
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: 0, fun: this.initSend }];
  }

  private initSend() {
    this.send30101();
    this.send30105();
    this.send30108();
    this.send30112();
    this.askLimitGifts();
    this.send30122();
    if (g.NetMgr.getOpenServerTime() >= growthGiftsChanged) this.send30118();
    else this.send30116();
    this.send31001();
    this.askShareState();
  }

  /** The time online counts anew from here, and what the server told meanwhile was lost. */
  override finishAutoConnect(): void {
    this.initSend();
  }

  /** Gifts can be bought again, and month cards may have run out. */
  override newDay(): void {
    this.send30105();
    this.askLimitGifts();
  }

  override clearCtrlState(): void {
    this.login10Data = this.crtLogin10NoGetCof = undefined;
    this.m_curModel.clear();
    this.clsAdShare();
    this.isLogin10AllGet = false;
    this.limitGiftBuyIdDic.clear();
  }

  openWelfareUi(tab: number = tabType.signIn): void {
    this.m_curModel.m_cur_index = tab;
    this.showView(ViewConst.welfareUi, ['welfare.json', 'welfare3.json'], tab);
  }

  /** The hall stands. */
  exeWelfareUi(): void {
    this.sendEvent(SHARING_REWARDED_EVT, this.isAdShow);
  }

  /** Whether the channel has advertisements that are rewarded. */
  get isAdShow(): boolean {
    return !g.UpdateCtrl.isListed('ad_channelids');
  }
}
