import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { joined } from '../../../core/utils/join.ts';
import { getTimeFormat2, getTimeFormat3 } from '../../../core/utils/time.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as pass from './pass.ts';
import {
  MOUNTAIN_FIND_TAKEN_EVT, MOUNTAIN_SLOTS_EVT, MOUNTAIN_TOOL_PREVIEW_EVT, MOUNTAIN_TOOLS_EVT, type MountainInfo, type OreSlot,
} from './YsEctConst.ts';
import { YsEctModel } from './YsEctModel.ts';

/** The city's reminder of what was found. */
const reminder = 2;
/** In ms: what was found flies up before it is asked for. */
const takingOff = 500;

/** The restriction mountain: tools are left there, and find jade; and its battle pass. */
export class YsEctCtrl extends joined(CtrlBase<YsEctModel>, pass) {
  override m_curModel = new YsEctModel();
  /** The slots; none until the zone has told them. */
  ectBsDt?: MountainInfo;
  zlInfo?: pass.MountainPass;
  /** Something can be done in a slot; a reward of the pass waits. */
  isEctR = false;
  zlRed = false;
  private isRed = false;
  /** What was found can be taken: the next tap waits until the one before is answered. */
  isGet = true;
  private taking = 0;

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(20101, this.rv20101);
    this.aNetLit(20110, this.rv20110);
    this.aNetLit(20111, this.rv20111);
    for (const command of [20102, 20103, 20106, 20112] as const) this.aNetLit(command, this.isGranted);
    for (const command of [20104, 20105] as const) this.aNetLit(command, this.taken);
  }

  override reqDataBeforeEnter(): void {
    this.send20101();
    this.send20110();
  }

  override startAutoConnect(): void {
    this.isGet = true;
  }

  override clearCtrlState(): void {
    g.Schedule.removeTimesCall(this.taking);
    this.isGet = true;
    this.ectBsDt = this.zlInfo = undefined;
    this.isEctR = this.zlRed = this._isRed = false;
  }

  /** Something on the mountain waits for the player. */
  get _isRed(): boolean {
    return this.isRed;
  }
  set _isRed(value: boolean) {
    this.isRed = value;
    g.EpncCtrl.setEpncRed();
    g.RelicsAdvCtrl.checkRed();
  }

  // ---- its screens

  opYsEct(): void {
    if (g.FunOpenCtrl.check(FunOpenType.JZS_DUNGEON)) this.showView(ViewConst.ysEctUi, ['ysEct.json']);
  }

  /** The screen has been created. */
  exeYsEct(): void {
    this.send20101();
    this.forgetReminder();
  }

  clsEct(): void {
    this.closeView(ViewConst.ysEctUi);
    this.isGet = true;
    this.forgetReminder();
  }

  /** Who was here needs none. */
  private forgetReminder() {
    if (g.CityCtrl.gHasTsDt(reminder)) g.CityCtrl.sd11204(reminder);
  }

  opHelp(): void {
    g.TipsCtrl.showStringTips({ str: this.gLang(7302) });
  }

  /** To where the privilege is sold. */
  jumpPrge(): void {
    openFeature('RechargeCtrl', 'showRechargeView', tabType.privilegeShop);
  }

  // ---- the slots

  send20101(): void {
    this.snMsg(20101);
  }

  private rv20101({ res, msg, is_active_privilege, is_free, privilege_expire_time: prgeTime, list }: Answer<20101>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const isPrge = is_active_privilege === 1;
    const isTools = this.hasTools();
    const oreLs = list.map(({ id: field, item_id: id, shovel_id: toolId, end_time: eTime }): OreSlot => {
      const isForPrivileged = this.m_curModel.gPrgeByIdx(field) === 1;
      const isOpen = isPrge || !isForPrivileged;
      return { field, isPrge: isForPrivileged, isOpen, id, toolId, isTools, eTime, mTime: this.m_curModel.gTlTimeById(toolId) };
    });
    this.ectBsDt = { isPrge, prgeTime, isFree: is_free === 1, ...this.passFlags(), isZLR: this.zlRed, oreLs };
    this.sendEvent(MOUNTAIN_SLOTS_EVT, this.ectBsDt);
    const now = g.NetMgr.getTime();
    this.isEctR = oreLs.some(slot => slot.isOpen && (slot.toolId ? slot.eTime <= now : isTools));
    this.updateRed();
  }

  updateRed(): void {
    this._isRed = this.isEctR || this.zlRed;
  }

  private hasTools(): boolean {
    return this.m_curModel.gToolsCfgs().some(({ shovel_id }) => g.PropsCtrl.findGoodsNum(shovel_id) > 0);
  }

  /** A tool has come into the bag, or left it. */
  upItems({ quantity }: { quantity: number }): void {
    const slots = this.ectBsDt?.oreLs ?? [];
    const isTools = this.hasTools();
    for (const slot of slots) slot.isTools = isTools;
    if (quantity <= 0 || !slots.some(slot => slot.isOpen && !slot.toolId)) return;
    this.isEctR = true;
    this.updateRed();
  }

  /** A slot was tapped: takes what was found there, ends the work at once, or chooses a tool. */
  opKcUi(position: number): void {
    const slot = this.ectBsDt?.oreLs[position];
    if (!slot) return;
    const left = slot.eTime - g.NetMgr.getTime();
    if (slot.isOpen && left > 0) return this.offerSpeedUp(slot, left);
    if (slot.id && left <= 0) return this.take(slot);
    if (!slot.isOpen) return this.shLang(7310);
    this.showViewThen(ViewConst.ysEctKcUi, () => this.sendEvent(MOUNTAIN_TOOLS_EVT, this.m_curModel.gToolsCfgs(), position));
  }

  private offerSpeedUp({ field }: OreSlot, left: number) {
    const str = this.ectBsDt!.isFree ? this.gLang(7312)
      : StringUtil.format(this.gLang(7304), getTimeFormat2(left), this.m_curModel.gFastCost(left));
    g.AlertCtrl.confirm(str, () => this.send20103(field));
  }

  private take(slot: OreSlot) {
    if (!this.isGet) return;
    this.isGet = false;
    this.sendEvent(MOUNTAIN_FIND_TAKEN_EVT, slot);
    this.taking = g.Schedule.onceCall(takingOff, () => this.send20104(slot.field));
  }

  send20103(id: number): void {
    this.snMsg(20103, { id });
  }

  send20104(id: number): void {
    this.snMsg(20104, { id });
  }

  private taken(answer: Answer<20104>) {
    this.isGet = true;
    this.isGranted(answer);
  }

  /** Takes all that was found. */
  send20106(isAnyReady: boolean): void {
    if (isAnyReady) this.snMsg(20106);
    else this.shLang(7313);
  }

  // ---- the choice of tools

  /** A tool was chosen, not yet put to work. */
  selOre(toolId: number): void {
    const { m_curModel: model } = this;
    const nTime = getTimeFormat3(model.gTlTimeById(toolId));
    this.sendEvent(MOUNTAIN_TOOL_PREVIEW_EVT, { nTime, ids: model.gPresById(toolId), nums: g.PropsCtrl.findGoodsNum(toolId) });
  }

  /** Puts a tool to work; who has none is told where to get it. */
  send20102(shovel_id: number, id: number): void {
    if (g.PropsCtrl.findGoodsNum(shovel_id)) {
      this.snMsg(20102, { shovel_id, id });
      return this.closeView(ViewConst.ysEctKcUi);
    }
    this.shLang(7303);
    g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(shovel_id), true);
  }
}
