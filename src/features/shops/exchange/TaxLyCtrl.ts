/*
 * Keeps what the zone tells about the coin that can be taken, and passes it on to whoever listens.
 * Answers 30701 (all kinds) and 30702 (one kind) both end in one method that stores the record,
 * sets the red mark and raises the event. The countdown is driven from outside, and asks the zone
 * again once it has run out.
 */
import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { COIN_EXCHANGE_EVT, COIN_EXCHANGE_RENEWAL_EVT, ETypes, type Levy, levyFor, type LevyRecord, type LevyRow } from './TaxLyConst.ts';
import { TaxLyModel } from './TaxLyModel.ts';

/** Coin, once a day for nothing, and for 仙玉. */
export class TaxLyCtrl extends CtrlBase<TaxLyModel> {
  override m_curModel = new TaxLyModel();
  /** What is left today, as soon as the zone has told it. */
  tDat?: LevyRecord;
  private isRed = false;

  override regNetLit(): void {
    this.aNetLit(30701, this.recvLevies);
    this.aNetLit(30702, this.recvLevy);
  }

  override reqDataBeforeEnter(): void {
    this.send30701();
  }

  /**
   * Goes through the setter, so that the mark on the main view is renewed too.
   */
  override clearCtrlState(): void {
    this.Red = false;
    this.tDat = undefined;
  }

  /** Answers whether it opens. */
  openTaxLyUi(): boolean {
    const isOpen = g.FunOpenCtrl.check(FunOpenType.WISH);
    if (isOpen) this.showView(ViewConst.taxesLevyUi);
    return isOpen;
  }

  /** The free coin waits. */
  get Red(): boolean {
    return this.isRed;
  }
  set Red(value: boolean) {
    this.isRed = value;
    g.MainCtrl.uptTaxRed();
  }

  send30701(): void {
    this.snMsg(30701);
  }

  send30702(type: number): void {
    this.snMsg(30702, { type });
  }

  private recvLevies({ left_refresh_time, tax_list }: Answer<30701>) {
    this.tell({ time: left_refresh_time, taxList: tax_list.map(one => this.levyOf(one)) });
  }

  /**
   * Without a row for the kind at this level, both bounds are 0.
   */
  private levyOf({ type, left_times }: Answer<30701>['tax_list'][number]): Levy {
    const { level_lower = 0, level_upper = 0, award = [] } = this.getCfg(type) ?? {};
    return { type, times: left_times, lower: level_lower, upper: level_upper, award: g.PropsCtrl.getRewardVo(award[0]) ?? undefined };
  }

  /**
   * Changes one kind in a copy and keeps the renewal time; before the first full record there is
   * nothing to change, and the answer is dropped.
   */
  private recvLevy({ res, msg, type, left_times }: Answer<30702>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const { tDat } = this;
    if (tDat) this.tell({ ...tDat, taxList: tDat.taxList.map(one => one.type === type ? { ...one, times: left_times } : one) });
  }

  /**
   * Stores before it tells, so that a listener who reads tDat finds the new record. Kinds that
   * cost something never set the mark, however many are left.
   */
  private tell(record: LevyRecord) {
    this.tDat = record;
    this.Red = record.taxList.some(({ type, times }) => type === ETypes.free && times > 0);
    this.sendEvent(COIN_EXCHANGE_EVT, record);
  }

  /**
   * Takes the role's level at the time of the call; a stored Levy keeps the bounds that held when
   * its answer came.
   */
  getCfg(type: number): LevyRow | undefined {
    return levyFor(this.m_curModel.getCfg(), type, g.RoleCtrl.getRoleLv());
  }

  /** Tells how long it is until all begins anew; when that is over, the zone is asked. */
  uptTime(end: number): void {
    const left = end - g.NetMgr.getTime();
    if (left > 0) this.sendEvent(COIN_EXCHANGE_RENEWAL_EVT, left);
    else this.send30701();
  }
}
