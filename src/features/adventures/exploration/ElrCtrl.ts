import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as Elr from './ElrConst.ts';
import * as questions from './questions.ts';
import * as records from './records.ts';
import * as shop from './shop.ts';

/** From this level on, of the player and of the world. */
const leastLevel = 50;
/** In ms: a guard's cell turns over before he shows himself. */
const turningOver = 833;

/** The eight trigrams: floor after floor the player opens cells, and fights those who guard them. */
export class ElrCtrl extends joined(CtrlBase<ModelBase>, questions, records, shop) {
  override m_curModel = new ModelBase();
  /** None until the server has told it. */
  baseDt?: Elr.ElrState;
  /** With the next state all cells come in one after the other. */
  allAct = false;
  /** The cell that was tapped last. */
  gridDt?: Elr.ElrCell;
  /** The screen has been open since play began. */
  isMain = false;
  /** A battle's result waits for the screen: whether it was won, and watched once more. */
  isRsl = false;
  isSuc = false;
  isRcd = false;
  _shopDt?: Elr.ElrShopInfo;
  _buyDt?: Elr.ElrGoods;
  _sShopRed = false;

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(20601, this.rv20601);
    this.aNetLit(20602, this.rv20602);
    this.aNetLit(20603, this.rv20603);
    for (const command of [20604, 20609] as const) this.aNetLit(command, this.begunAnew);
    this.aNetLit(20605, this.rv20605);
    this.aNetLit(20606, this.rv20606);
    this.aNetLit(20607, this.rv20607);
    this.aNetLit(20608, this.rv20608);
    this.aNetLit(20610, this.rv20610);
    this.aNetLit(20611, this.rv20611);
    this.aNetLit(20612, this.rv20612);
    this.aNetLit(20613, this.rv20613);
    this.aNetLit(20614, this.rv20614);
    this.aNetLit(20615, this.rv20615);
  }

  override reqDataBeforeEnter(): void {
    this.sd20601();
    this.sd20612();
  }

  override clearCtrlState(): void {
    this.baseDt = this.gridDt = this._shopDt = this._buyDt = undefined;
    this.allAct = this.isMain = this.isRsl = this.isSuc = this.isRcd = this._sShopRed = false;
  }

  // ---- requests

  sd20601(): void {
    this.snMsg(20601);
  }

  /** What begins anew is decided: the windows that offer it close at once. */
  sd20609(reset_type: Elr.ResetKind): void {
    this.snMsg(20609, { reset_type });
    this.closeView(ViewConst.elrReset);
    this.closeView(ViewConst.elrFns);
  }

  sd20611(): void {
    this.snMsg(20611);
  }

  // ---- the screen

  /** Opens it; after a battle with its result, which shows once the screen stands. */
  opMain(isRsl = false, isSuc = false, isRcd = false): void {
    if (g.RoleCtrl.getRoleLv() < leastLevel) return g.ViewMgr.showTips(`主角等级${leastLevel}级开启`);
    if ((g.GlobalCtrl.worldLev ?? 0) < leastLevel) return g.ViewMgr.showTips(`世界等级${leastLevel}级开启`);
    Object.assign(this, { isRsl, isSuc, isRcd });
    if (this.showView(ViewConst.elrMain, ['explore.json'])) this.showResult();
  }

  /** It has been created. */
  exeMain(): void {
    this.isMain = true;
    this.allAct = false;
    this.sd20601();
    this.snMsg(20615);
    this.showResult();
  }

  private showResult() {
    if (this.isRsl) g.FightCtrl.opQmRsl(this.isSuc, this.isRcd);
    this.isRsl = false;
  }

  // ---- the state

  private rv20601(answer: Answer<20601>) {
    this.sendEvent(Elr.EXPLORATION_BUSY_EVT, false);
    if (!this.isGranted(answer)) return;
    const state = this.baseDt = this.stateOf(answer);
    for (const item of this._shopDt?.items ?? []) item.cLyr = state.cLyr;
    this.sendEvent(Elr.EXPLORATION_STATE_EVT, state);
    this.sendEvent(Elr.EXPLORATION_CELLS_SHOWN_EVT, this.allAct);
    this.showInCity(state);
  }

  private showInCity({ opSt, eTime }: Elr.ElrState) {
    if (opSt === Elr.EActSt.closed) return g.CityCtrl.delAcivityBtn(EActivityId.qmbg);
    g.CityCtrl.addAcivityBtn(EActivityId.qmbg);
    g.CityCtrl.setAcivityBtnTime(EActivityId.qmbg, eTime, 'qmbg');
    this.updateRed();
  }

  /** Its button in the city is lit while something can be done there. */
  updateRed(): void {
    const canBuy = this.cShopRed();
    g.CityCtrl.setAcivityBtnRed(EActivityId.qmbg, canBuy || this.chkBglRed());
  }

  /** Points wait, and the player hasn't looked. */
  chkBglRed(): boolean {
    return !this.isMain && !!this.baseDt?.nums2;
  }

  private rv20602(answer: Answer<20602>) {
    const { baseDt } = this;
    if (!this.isGranted(answer) || !baseDt) return;
    const { trigrams_num, eyes_num, gualing_num, trigrams_money, had_trigrams_num } = answer;
    const told = { nums0: trigrams_num, nums1: eyes_num, nums2: gualing_num, nums4: trigrams_money, nums9: had_trigrams_num };
    for (const [field, value] of Object.entries(told)) if (value !== undefined) baseDt[field as keyof typeof told] = value;
    this.sendEvent(Elr.EXPLORATION_COUNTERS_EVT, baseDt);
    this.updateRed();
  }

  private rv20606(answer: Answer<20606>) {
    if (!this.isGranted(answer)) return;
    this.allAct = false;
    const { baseDt } = this;
    if (!baseDt) return;
    for (const { index, event_type: eType, status } of answer.event_list) {
      const cell = baseDt.gridLs[index - 1];
      if (cell) Object.assign(cell, { eType, status, isEft: cell.isEft || status === Elr.EGtype.gType3 || status === Elr.EGtype.gType4 });
    }
    this.sendEvent(Elr.EXPLORATION_STATE_EVT, baseDt);
  }

  /** A row has shown how its cell was revealed. */
  resetAct(cell: Elr.ElrCell): void {
    if (this.baseDt) cell.isEft = false;
  }

  // ---- cells

  isRunning(): boolean {
    const isOpen = this.baseDt?.opSt === Elr.EActSt.open;
    if (this.baseDt && !isOpen) this.shLang(8933);
    return isOpen;
  }

  /** A cell was tapped. */
  opGrid(cell: Elr.ElrCell): void {
    if (!this.isRunning()) return;
    this.gridDt = cell;
    const { index, eType, status } = cell;
    const hasGuard = Elr.isGuarded(eType);
    if (hasGuard && status === Elr.EGtype.gType3) return this.showGuard(index);
    if (eType === Elr.EEtype.eType6) return this.altNext(cell);
    if (status !== Elr.EGtype.gType1 && status !== Elr.EGtype.gType2) return;
    this.snMsg(20605, { index, op_type: Elr.EOtype.oType1 });
    if (hasGuard) this.sendEvent(Elr.EXPLORATION_BUSY_EVT, true);
  }

  private showGuard(index: number) {
    this.showView(ViewConst.elrFight, ['explore.json']);
    this.snMsg(20608, { index });
  }

  private rv20605(answer: Answer<20605>) {
    if (!this.isGranted(answer)) return this.sendEvent(Elr.EXPLORATION_BUSY_EVT, false);
    const { index, op_type } = answer;
    if (op_type === Elr.EOtype.oType2) return g.MainCtrl.selectMainFunc(funcGroup.fight);
    if (op_type !== Elr.EOtype.oType1 || !Elr.isGuarded(this.baseDt?.gridLs[index - 1]?.eType ?? 0)) return;
    g.Schedule.onceCall(turningOver, () => {
      if (!g.ViewMgr.viewIsVisible(ViewConst.elrMain)) return;
      this.showGuard(index);
      this.sendEvent(Elr.EXPLORATION_BUSY_EVT, false);
    });
  }

  private rv20608(answer: Answer<20608>) {
    if (this.isGranted(answer)) this.sendEvent(Elr.EXPLORATION_GUARD_EVT, this.guardOf(answer));
  }

  /** The team for the battle is chosen; without points there would be none. */
  opBtle(): void {
    if (!this.baseDt?.nums2) return g.ViewMgr.showTips('卦灵不足');
    g.EmbattleCtrl.openEmbattle(embattleType.qmbg, embattleSecType.qmbg);
  }

  /** The line-up is saved. */
  chanllenge(): void {
    if (this.gridDt && g.FightCtrl.gCanFight()) this.snMsg(20605, { index: this.gridDt.index, op_type: Elr.EOtype.oType2 });
  }

  // ---- what was decided

  private rv20603(answer: Answer<20603>) {
    if (!this.isGranted(answer) || !this.baseDt) return;
    this.baseDt.cDif = answer.diff;
    this.sendEvent(Elr.EXPLORATION_STATE_EVT, this.baseDt);
  }

  private rv20607(answer: Answer<20607>) {
    if (!this.isGranted(answer)) return;
    this.allAct = false;
    this.sendEvent(Elr.EXPLORATION_EYE_USED_EVT);
  }

  private begunAnew(answer: Answer<20604>) {
    if (this.isGranted(answer)) this.allAct = true;
  }

  private rv20615(answer: Answer<20615>) {
    if (this.isGranted(answer)) this.showView(ViewConst.elrFns);
  }

  // ---- what else it shows

  opAttr(): void {
    this.showViewThen(ViewConst.elrAttr, () => this.snMsg(20614));
  }

  private rv20614(answer: Answer<20614>) {
    if (!this.isGranted(answer)) return;
    const { base_attr, ext_attr, trigrams_num } = answer;
    const base = base_attr.length ? base_attr.map(({ desc }) => desc) : [this.gLang(8935)];
    this.sendEvent(Elr.EXPLORATION_TRIGRAMS_EVT, base, ext_attr.map(({ key: num, desc }) => ({ num, desc })), trigrams_num);
  }

  opRank(): void {
    this.showViewThen(ViewConst.elrRank, () => this.snMsg(20610));
  }

  private rv20610(answer: Answer<20610>) {
    if (this.isGranted(answer)) this.sendEvent(Elr.EXPLORATION_RANKING_EVT, this.rankingOf(answer));
  }

  private rv20611(answer: Answer<20611>) {
    if (this.isGranted(answer)) g.RankRwCtrl.opRankRw(this.rankRewardsOf(answer));
  }

  /** A point is gone. */
  sLessTips(): void {
    const propsVo = g.PropsCtrl.getItemDataConfigByBaseId(Elr.pointsItem);
    if (propsVo) g.ViewMgr.showTips({ base_id: Elr.pointsItem, count: -1, propsVo });
  }
}
