import { storage } from '../../engine/page.ts';
import type { Answer } from '../../net/schema/index.ts';
import * as StorageUtils from '../utils/StorageUtils.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import { ask, g, tell } from '../g.ts';
import { SPEED_2_HOOK_ID, SPEED_3_HOOK_ID, SPEED_3_VIP_LEVEL } from '../lists/FightConst.ts';
import { BOX_PREVIEW_EVT } from '../lists/GlobalConst.ts';
import { EActivityId } from '../lists/NCityConst.ts';
import { SET_RFSCALE } from '../lists/SettingConst.ts';
import type { Carried, EventWith, Given } from '../mvc/event.ts';
import { get24When, getNowDay } from '../utils/time.ts';
import { ViewConst } from '../view/ViewConst.ts';
import { assetIcons } from './assetIcons.ts';
import { getFighting, getFighting2 } from './fighting.ts';
import { HeroModels } from './HeroModels.ts';

/** What the payment road needs to know of a product. */
export interface ProductInfo {
  id: string;
  name: string;
  describe: string;
  price: number;
  rechargeType: number;
  mapId: string;
}

/** A row of the preview of a box. */
export interface PreviewRow {
  count: number;
  itemId: number;
  /** The item's row of its table. */
  data?: ItemRow;
}

/** Services that belong to no single feature: tips, global events, combat power, battle speed, products, heroes and effects. */
export class GlobalCtrl extends HeroModels {
  /** A lost battle's screen is switching to another tab. */
  isFailChangeCityTabIng = false;
  /** The server's level, and which of its contests are open; none until it has told them. */
  serverStatus?: Answer<12067>;
  getFighting = getFighting;
  getFighting2 = getFighting2;
  /** How fast battles may play. */
  private m_roundFightSpeedGroup: number[] = [];
  /** Which of these is chosen, the first being 1. */
  private m_curSpeedIndex = 1;

  constructor() {
    super();
    this.resetSpeedStatus();
  }

  override clearCtrlState(): void {
    this.resetSpeedStatus();
  }

  // ---- tips and events

  /** Shows a text, or the text of an error code, as a floating tip. */
  showErrorMsg(message: string | number | undefined): void {
    const text = this.getNetErrorMsg(message);
    if (text) g.ViewMgr.showTips(text);
  }

  getNetErrorMsg(message: string | number | undefined): string | undefined {
    return typeof message === 'number' ? this.m_curModel.getNetErrorMsg(message) : message;
  }

  /** Tells everybody who listens here. */
  sendGlobalEvent<Event extends EventWith>(type: Event, ...values: Given<Carried<Event>>): void {
    this.m_curModel.sendEvent(type, ...values);
  }

  /** The picture of a currency, by its label. */
  getAssetsImgByLabel(label: string): string {
    return assetIcons[label] ?? '';
  }

  gConstVByK(key: number): any {
    return this.m_curModel.gConstVByK(key);
  }

  // ---- battle speed

  get curSpeedIndex(): number {
    return this.m_curSpeedIndex;
  }
  set curSpeedIndex(index: number) {
    const speed = this.m_roundFightSpeedGroup[index - 1];
    if (!speed) return;
    g.GameConfig.globalSpeed = speed;
    this.m_curSpeedIndex = index;
  }

  get maxSpeedIndex(): number {
    return this.m_roundFightSpeedGroup.length;
  }

  saveCurSpeedIndex(): void {
    g.SettingCtrl.setSysSetValue(SET_RFSCALE, this.m_curSpeedIndex);
  }

  resetSpeedStatus(): void {
    this.m_roundFightSpeedGroup = [1.2];
    this.curSpeedIndex = 1;
  }

  initSpeedStatus(_vipLevel?: number): void {
    this.updateFightSpeed();
  }

  /** The stage or the VIP level has changed: other speeds may be open. */
  updateFightSpeed(): void {
    const stage = ask('HangupCtrl', 'm_curStageId') ?? 0;
    const vipLevel = g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0;
    const speeds = this.m_roundFightSpeedGroup = [1.2];
    if (stage > SPEED_2_HOOK_ID) speeds.push(1.5);
    if (stage > SPEED_3_HOOK_ID || vipLevel >= SPEED_3_VIP_LEVEL) speeds.push(1.8);
    const chosen = g.SettingCtrl.getSysSetValue(SET_RFSCALE) || this.m_curSpeedIndex;
    this.curSpeedIndex = chosen > speeds.length ? 1 : chosen;
    this.saveCurSpeedIndex();
    tell('EntityMgr', 'setMaxFightSpeed', speeds.length);
  }

  // ---- payment

  getProductInfo(productId: number): ProductInfo | null {
    const row = this.m_curModel.getChargeData(productId);
    if (!row) return null;
    const { name, price, type, ios_id } = row;
    return { id: `${productId}`, name, describe: name, price, rechargeType: Number(type), mapId: `${ios_id}` };
  }

  // ---- the preview of a box

  showBoxPreviewAward(rows?: PreviewRow[]): void {
    // As one value: the list itself.
    this.showViewThen(ViewConst.comAwardPreUi, () => rows && this.sendEvent(BOX_PREVIEW_EVT, rows));
  }

  closeBoxPreviewAward(): void {
    this.closeView(ViewConst.comAwardPreUi);
  }

  // ---- the first charge, offered after a lost battle once a day

  checkShowFailView(_fightType?: string): void {
    if (!g.CityCtrl.isHasShow(EActivityId.newfirstCharge) || g.RechargeCtrl.getCurlModel().fcHasAllBuy()) return;
    const key = `${g.RoleCtrl.getRoleInfo()?.rid?.dataStr}_newFirstCharge`;
    if (Number(StorageUtils.getItem(key)) > g.NetMgr.getTime()) return;
    StorageUtils.setItem(key, get24When(getNowDay()) / 1000);
    tell('RechargeCtrl', 'showFirstChargeView', true);
  }

  /** The tab that a lost battle's screen has switched to is there. */
  failChangeCityTabFun(): void {
    if (!this.isFailChangeCityTabIng) return;
    this.isFailChangeCityTabIng = false;
    this.checkShowFailView();
  }

  // ---- the server's state

  get worldLev(): number | undefined {
    return this.serverStatus?.world_lv;
  }

  /** 1 while the contest of warlords, or the ranked ladder, is open. */
  get crossWarlords(): number | undefined {
    return this.serverStatus?.kfwarlords_status;
  }
  get crossRanks(): number | undefined {
    return this.serverStatus?.kfrank_status;
  }

  // ---- the client itself

  /** The version that the native app came with. */
  get baseClientVer(): string {
    return storage.getItem('parentVer') ?? 'none';
  }

  /** Whether the channel's notices may show: always on our own. */
  get isScsmChannel(): boolean {
    return !g.PlatformMgr.isOutside() || g.UpdateCtrl.isListed('scsm_channelids') === false;
  }

  /** Starts the whole client anew. */
  flushGame(): void {
    location.reload();
  }
}
