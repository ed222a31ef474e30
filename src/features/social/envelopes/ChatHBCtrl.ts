import { g } from '../../../core/g.ts';
import { demoShield, update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  ENVELOPE_FLOATING_EVT, ENVELOPE_LIST_EVT, ENVELOPE_LUCK_EVT, ENVELOPE_PAGE_EVT, ENVELOPE_SHARES_EVT, envelopeStatus, leftOf,
} from './ChatHBConst.ts';
import { ChatHBModel } from './ChatHBModel.ts';
import { ChatHBUi } from './ChatHBUi.ts';

export type EnvelopeSummary = Answer<31701>['list'][number];
export type Envelope = Answer<31700>;
export type Luck = Answer<31705>['luck_list'][number];

export interface EnvelopeList {
  leftDts: Answer<31701>['remain_num_list'];
  datas: EnvelopeSummary[];
}

const resources = ['chatHB.json'];

/** Those that can be opened first, the newest of them at the top. */
const sorted = (envelopes: readonly EnvelopeSummary[]) =>
  envelopes.toSorted((one, other) => one.status - other.status || other.id.highInt - one.id.highInt || other.id.lowInt - one.id.lowInt);

/** Red envelopes: players hand them out to all, and who is quick gets a share. */
export class ChatHBCtrl extends CtrlBase<ChatHBModel> {
  override m_curModel = new ChatHBModel();
  listData?: EnvelopeList;
  hbData?: Envelope;
  /** The page that the screen shows. */
  private tabIndex = 0;
  /** There are envelopes; and one of them can be opened. */
  private showEnter = false;
  private isShake = false;
  /** The floating envelope, as long as there are others. */
  private view?: ChatHBUi;

  override regNetLit(): void {
    this.aNetLit(31700, envelope => {
      this.hbData = envelope;
      this.showInfo();
    });
    this.aNetLit(31701, this.recvList);
    this.aNetLit(31702, this.recvShare);
    this.aNetLit(31704, ({ res, msg }) => res ? g.ViewMgr.showTips('已分享') : g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(31705, ({ luck_list }) => this.sendEvent(ENVELOPE_LUCK_EVT, luck_list));
  }

  /** The list is asked for once: as soon as the player has come far enough. */
  override reqDataBeforeEnter(): void {
    for (const change of [update_role_attribute, update_role_data]) g.RoleCtrl.addEventListener(change, this.reqList, this);
    this.reqList();
  }

  private reqList() {
    const lev = g.RoleCtrl.getRoleInfo()?.lev;
    if (lev === undefined || lev < (this.m_curModel.configData?.unlock_lev.val ?? Infinity)) return;
    this.stopWaiting();
    this.send31701();
  }

  private stopWaiting() {
    for (const change of [update_role_attribute, update_role_data]) g.RoleCtrl.removeEventListener(change, this.reqList, this);
  }

  override clearCtrlState(): void {
    this.stopWaiting();
    this.listData = this.hbData = undefined;
    this.tabIndex = 0;
    this.showEnter = this.isShake = false;
    this.isShowEnter();
  }

  // ---- the list

  private recvList({ remain_num_list: leftDts, list }: Answer<31701>) {
    this.listData = { leftDts, datas: sorted(list) };
    this.checkShow(this.listData);
    if (g.ViewMgr.viewIsVisible(ViewConst.chatHBMain)) this.sendEvent(ENVELOPE_LIST_EVT, this.listData);
  }

  private recvShare({ res, msg, id }: Answer<31702>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    if (!this.listData) return;
    const { datas } = this.listData;
    const envelope = datas.find(one => one.id.isEqual(id));
    if (envelope) envelope.status = envelopeStatus.taken;
    this.listData.datas = sorted(datas);
    this.sendEvent(ENVELOPE_LIST_EVT, this.listData);
  }

  // ---- the floating envelope

  private checkShow({ datas, leftDts }: EnvelopeList) {
    this.showEnter = datas.length > 0;
    this.isShake = datas.some(({ status, item_type }) => status === envelopeStatus.open && (leftOf(leftDts, item_type) ?? 0) > 0);
    if (demoShield) this.isShowEnter(false);
    else this.isShowEnter();
    if (this.showEnter) this.sendEvent(ENVELOPE_FLOATING_EVT, this.isShake);
  }

  /** It shakes above all screens, and rests in the city. */
  isShowEnter(isShown = this.showEnter, isShaking = this.isShake): void {
    this.view?.removeFromParent();
    if (!isShown) {
      this.view?.onDestroy();
      this.view = undefined;
      return;
    }
    this.view ??= new ChatHBUi();
    if (isShaking) g.ViewMgr.addChildToTop(this.view);
    else g.ViewMgr.getViewByName(ViewConst.cityMainUi)?.addChild(this.view);
  }

  // ---- screens

  showMain(page = 0): void {
    this.tabIndex = page;
    if (g.ViewMgr.viewIsVisible(ViewConst.chatHBMain)) this.fillMain();
    else this.showViewThen(ViewConst.chatHBMain, () => this.fillMain(), resources);
  }

  private fillMain() {
    this.sendEvent(ENVELOPE_PAGE_EVT, this.tabIndex);
    if (this.tabIndex) this.send31705();
    else this.send31701();
  }

  private showInfo() {
    this.showViewThen(ViewConst.chatHBInfo, () => this.hbData && this.sendEvent(ENVELOPE_SHARES_EVT, this.hbData), resources);
  }

  // ---- requests

  send31700(id: int64): void {
    this.snMsg(31700, { id });
  }

  send31701(): void {
    this.snMsg(31701);
  }

  send31702(id: int64, type: number): void {
    this.snMsg(31702, { id, type });
  }

  /** Hands out an envelope of the bag, with a greeting. */
  send31704(item_id: number, mark: string): void {
    this.snMsg(31704, { item_id, mark });
  }

  send31705(): void {
    this.snMsg(31705);
  }
}
