import { g, tell } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { LADDER_PASS_EVT, LADDER_PASS_REWARDS_TAKEN_EVT, LADDER_PASS_SALE_EVT } from './GzlConst.ts';
import { GzlModel } from './GzlModel.ts';
import { buyPass, saleOf } from './purchase.ts';
import { isDue, type PassStep, stepsOf } from './steps.ts';

/** A term of the pass, as the server tells it. */
export interface GradePass {
  /** 0 between two terms. */
  id: number;
  endTime: number;
  /** 1 while it runs. */
  status: number;
  winTimes: number;
  /** 1 once the paid side is bought. */
  isUpgrade: number;
  hasGetInfos: Answer<19158>['win_num_award'];
}

/** The battle pass of the ranked ladder: it counts wins. */
export class GzlCtrl extends CtrlBase<GzlModel> {
  override m_curModel = new GzlModel();
  /** None until the server has told it. */
  private info?: GradePass;
  /** Something waits, or there is news that the player hasn't seen. */
  isShowRed = false;

  override regNetLit(): void {
    this.aNetLit(19158, this.rv19158);
    this.aNetLit(19159, this.rv19159);
    this.aNetLit(19160, ({ res, msg }) => {
      if (!res) g.GlobalCtrl.showErrorMsg(msg);
    });
    // It says nothing but that there is news.
    g.NetMgr.addNetEventListener(19161, () => this.checkRed(true), this);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.KFLOL), fun: this.sd19158 }];
  }

  override clearCtrlState(): void {
    this.info = undefined;
    this.isShowRed = false;
  }

  getInfo(): GradePass | undefined {
    return this.info;
  }

  // ---- its screens

  showZlView(): void {
    this.showView(ViewConst.gzlUi, ['gradeZL.json']);
  }

  /** The screen has been created: what was new is seen. */
  exeZlUi(): void {
    this.checkRed();
    if (this.info) this.sendEvent(LADDER_PASS_EVT, this.info, this.getRewardList());
  }

  /** Offers the paid side. */
  showActiveUi(): void {
    const sale = this.info && saleOf(this.info.id, this.m_curModel.getPhaseById(this.info.id), this.gLang(7737));
    if (sale) this.showViewThen(ViewConst.gzlActUi, () => this.sendEvent(LADDER_PASS_SALE_EVT, sale), ['zhanling.json']);
  }

  /** Buys it. */
  activeHandler(): void {
    const phase = this.info && this.m_curModel.getPhaseById(this.info.id);
    if (phase && !this.info!.isUpgrade) buyPass(phase.charge_id, this.info!.endTime);
  }

  // ---- the server

  sd19158(): void {
    this.snMsg(19158);
  }

  /** Takes what a number of wins brings. */
  sd19160(win_num: number): void {
    this.snMsg(19160, { win_num });
  }

  private rv19158({ id, end_time: endTime, status, win_num: winTimes, is_adv: isUpgrade, win_num_award: hasGetInfos }: Answer<19158>) {
    const { info: before } = this;
    this.info = { id, endTime, status, winTimes, isUpgrade, hasGetInfos };
    if (before && isUpgrade > before.isUpgrade) tell('KfLolCtrl', 'updateZlType', isUpgrade);
    this.sendEvent(LADDER_PASS_EVT, this.info, this.getRewardList());
    const hasBegun = !!before && !(before.id && before.status) && id > 0 && status > 0;
    this.checkRed(this.isShowRed || hasBegun);
  }

  private rv19159({ lev_award }: Answer<19159>) {
    if (!this.info) return;
    const isOther = ({ win_num }: GradePass['hasGetInfos'][number]) => !lev_award.some(one => one.win_num === win_num);
    this.info.hasGetInfos = [...this.info.hasGetInfos.filter(isOther), ...lev_award];
    this.sendEvent(LADDER_PASS_REWARDS_TAKEN_EVT, this.getRewardList());
    this.checkRed();
  }

  // ---- the thresholds

  /** Those of the term, and how the player stands to each. */
  getRewardList(): PassStep[] {
    if (!this.info) return [];
    const { id, status, winTimes: value, isUpgrade, hasGetInfos } = this.info;
    const rows = this.m_curModel.getAwardById(id).map(({ win_num: num, ...row }) => ({ num, ...row }));
    return stepsOf(rows, { status, value, isUpgrade }, num => hasGetInfos.find(({ win_num }) => win_num === num));
  }

  /** Its badge, which lights the ladder's too: for news, and for what can be taken. One that has ended lights none. */
  private checkRed(hasNews = false) {
    const isRunning = this.info?.status === 1 && this.info.endTime > g.NetMgr.getTime();
    this.isShowRed = hasNews || isRunning && this.getRewardList().some(isDue);
    tell('KfLolCtrl', 'updateZlRed', this.isShowRed);
  }
}
