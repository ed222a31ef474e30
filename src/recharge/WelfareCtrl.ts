import { g } from '../core/g.ts';
import { SCMD_31001 } from '../core/lists/WelfareConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { joined } from '../core/utils/join.ts';
import { EVT_UPDATE_OPEN_FUN_OPEN_TYPE } from '../core/role/FunOpenConst.ts';
import type { Answer } from '../net/schema/index.ts';
import * as limitGifts from './limitGifts.ts';
import * as loginGifts from './loginGifts.ts';
import { type LoginGiftRow, type PrivilegeGiftRow, WelfareModel } from './WelfareModel.ts';

/** What the player gets as a present, and the privileges that he has. */
export class WelfareCtrl extends joined(CtrlBase<WelfareModel>, limitGifts, loginGifts) {
  override m_curModel = new WelfareModel();
  /** How long and how often the player has been here, and the gifts taken for that; none until the server has told it. */
  login10Data?: Answer<30122>;
  /** All of them are taken; or else the first one that isn't. */
  isLogin10AllGet = false;
  crtLogin10NoGetCof?: LoginGiftRow;

  /** How often gifts beside draws were bought, by their ids. */
  readonly limitGiftBuyIdDic = new Map<number, { gift_id: number; buy_times: number }>();

  override regNetLit(): void {
    this.aNetLit(30120, this.rv30120);
    this.aNetLit(30121, this.rv30121);
    this.aNetLit(30122, this.rv30122);
    this.aNetLit(30123, this.rv30123);
    this.aNetLit(31001, this.rv31001);
    g.FunOpenCtrl.addEventListener(EVT_UPDATE_OPEN_FUN_OPEN_TYPE, this.limitGiftsOpened, this);
  }

  override registerRed(): void {
    this.registerLoginReds();
  }

  override reqDataBeforeEnter(): void {
    this.send30122();
    this.snMsg(31001);
    this.askLimitGifts();
  }

  /** The time online counts anew from here. */
  override finishAutoConnect(): void {
    this.send30122();
    this.askLimitGifts();
  }

  /** Gifts can be bought again. */
  override newDay(): void {
    this.askLimitGifts();
  }

  override clearCtrlState(): void {
    this.login10Data = this.crtLogin10NoGetCof = this.m_curModel.scmd31001Data = undefined;
    this.isLogin10AllGet = false;
    this.limitGiftBuyIdDic.clear();
  }

  private rv31001(privileges: Answer<31001>) {
    this.m_curModel.scmd31001Data = privileges;
    this.sendEvent(SCMD_31001);
  }

  getPrivilegeShopCfgVoById(id: number): PrivilegeGiftRow | undefined {
    return this.m_curModel.gConfData('privilege_data_json', 1)?.[id];
  }

  /** Whether the channel has advertisements that are rewarded. */
  get isAdShow(): boolean {
    return !g.UpdateCtrl.isListed('ad_channelids');
  }
}
