import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { Answer, AnswerNumber } from '../../../net/schema/index.ts';
import * as events from './encounters/events.ts';
import * as floor from './map/floor.ts';
import * as heroes from './heroes/heroes.ts';
import {
  EEvtOp, MAZE_PASS_CHANGED_EVT, type MzCellVo, type MzEvtVo, type MzFloorVo, type MzHpVo, type MzPubHeroVo, type MzRelicVo,
  type MzZlVo,
} from './MzConst.ts';
import { MzModel } from './MzModel.ts';
import * as pass from './pass/pass.ts';

/** What the zone only agrees to, or refuses: what comes of it is told by itself. */
const agreements = [20202, 20204, 20205, 20207, 20212, 20214, 20215, 20216, 20218, 20232] as const satisfies AnswerNumber[];

/** The maze: three floors of cells, of which the player goes over one in each row, the heroes who come along, and its battle pass. */
export class MzCtrl extends joined(CtrlBase<MzModel>, floor, events, heroes, pass) {
  override m_curModel = new MzModel();
  /** The floor, its events by their cells, and the list of cells; none until the zone has told them. */
  baseDt?: MzFloorVo;
  cEvtDic?: Record<number, MzEvtVo>;
  mapDtLs?: MzCellVo[];
  rmLs?: MzRelicVo[];
  leaseLs?: HeroVo[];
  bloodDtLs?: MzHpVo[];
  /** Who can be hired, by their cells, and the one whom the player has tapped. */
  cPubHDic: Record<number, MzPubHeroVo[]> = {};
  pubIdx = -1;
  /** The cell that was opened last, and whether something could be done there. */
  gridIndex = -1;
  isCanMv = false;
  /** A victory has left relics to choose from. */
  isRm = false;
  /** The next guards are met in the line-up, without being shown first. */
  isFstF = false;
  /** A battle has ended, and the map is to show how: won or lost, or only watched again. */
  isRsl = false;
  isSuc = false;
  isRcd = false;
  /** The last leader is beaten; a chest was asked for. */
  isAll = false;
  isCAwrd = false;
  /** The player has been in this maze. */
  rsRed = false;
  private isRed = false;
  /** The cell whose guards will be fought. */
  _emBattleFightIndex = 0;
  /** The cell whose guards were fought last: while that is watched, others may be opened. */
  foughtIndex = -1;
  /** The hero who is to be exchanged. */
  zhSelHero?: { id?: number };
  zlInfo?: MzZlVo;
  zlRed = false;

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(20201, this.rd20201);
    this.aNetLit(20203, this.rd20203);
    this.aNetLit(20206, this.rd20206);
    this.aNetLit(20208, this.rd20208);
    this.aNetLit(20209, this.rd20209);
    this.aNetLit(20210, this.rd20210);
    this.aNetLit(20211, ({ res, msg, rent_list }) => res ? this.rentHeroes(rent_list) : g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(20213, this.rd20213);
    this.aNetLit(20217, this.rd20217);
    this.aNetLit(20219, this.rd20219);
    this.aNetLit(20220, this.rd20220);
    this.aNetLit(20230, this.rd20230);
    this.aNetLit(20231, this.rd20231);
    this.aNetLit(30310, this.rd30310);
    for (const command of agreements) this.aNetLit(command, this.isGranted);
  }

  /** Who comes far enough while he plays sees that something waits there. */
  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: () => this.baseDt && this.updateRed(), level: this.m_curModel.gOpLv }];
  }

  override reqDataBeforeEnter(): void {
    this.sd20201();
    this.snMsg(20220);
    this.sd20230();
  }

  override finishAutoConnect(): void {
    this.sd20201();
  }

  override clearCtrlState(): void {
    this.beginAnew(new MzCtrl() as this);
  }

  // ---- the map

  /** Opens it; after a battle it shows how that has ended. */
  opMzUi(isRsl = false, isSuc = false, isRcd = false): void {
    if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.MaZe)) return;
    Object.assign(this, { isRsl, isSuc, isRcd });
    const background = this.baseDt?.isDif ? 'maze/vavuBg2.jpg' : 'maze/vavuBg1.jpg';
    if (this.showView(ViewConst.mzUi, ['maze.json', background])) this.showResult();
    this.rsRed = true;
    this.updateRed();
  }

  /** The map has been created. */
  exeMzUi(): void {
    this.sd20201();
    this.snMsg(20217);
    this.sendEvent(MAZE_PASS_CHANGED_EVT, this.baseDt);
    this.showResult();
  }

  private showResult() {
    if (this.isRsl) g.FightCtrl.opMzRsl(this.isSuc, this.isRcd);
    this.isRsl = false;
  }

  clsMz(): void {
    this.isRsl = false;
    this.closeView(ViewConst.mzUi);
  }

  opHelp(): void {
    g.ETCtrl.opETdescUi([{ title: this.gLang(7711), desc: this.gLang(7712) }]);
  }

  // ---- its badge

  updateRed(): void {
    this._isRed = this.zlRed || !this.rsRed;
  }

  get _isRed(): boolean {
    return this.isRed;
  }
  set _isRed(value: boolean) {
    this.isRed = value && g.RoleCtrl.getRoleLv() >= this.m_curModel.gOpLv;
    g.EpncCtrl.chkEpncRed();
  }

  // ---- requests

  /** About the cell that was opened last. */
  private sendAtCell(send: (index: number) => void) {
    if (this.gridIndex >= 0) send(this.gridIndex);
  }

  sd20201(): void {
    this.snMsg(20201);
  }

  /** Chooses the event of the cell. */
  sd20202(op_type: number, heroId?: number): void {
    this.sendAtCell(index => this.snMsg(20202, { index, op_type, arg_list: op_type === EEvtOp.lease && heroId ? [{ arg: heroId }] : [] }));
  }

  /** The next floor, as a difficult one or not. */
  sd20204(is_diff: 0 | 1): void {
    this.snMsg(20204, { is_diff });
  }

  /** Carries out what was chosen. */
  sd20205(): void {
    this.sendAtCell(index => this.snMsg(20205, { index }));
  }

  /** The last fight is to count, though it was lost. */
  sd20207(): void {
    this.snMsg(20207, { index: this.foughtIndex });
  }

  sd20212(relic_index: number): void {
    this.sendAtCell(index => this.snMsg(20212, { index, relic_index }));
  }

  sd20214(shop_id: number, num: number): void {
    this.sendAtCell(index => this.snMsg(20214, { index, shop_id, num }));
  }

  /** One of the two things that herbs can do, or a healer. */
  sd20215(use: 0 | 1): void {
    this.sendAtCell(index => this.snMsg(20215, { index, use }));
  }

  /** Where the hired heroes will stand. */
  sd20216(embattle_rent_list: { pos: number; id: number }[]): void {
    this.snMsg(20216, { embattle_rent_list });
  }

  /** Empties the chest. */
  sd20219(): void {
    this.isCAwrd = true;
    this.snMsg(20219);
  }

  // ---- answers

  private rd20203({ res, msg, index }: Answer<20203>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    if (this.baseDt) this.baseDt.index = index;
  }

  private rd20209({ res, msg, relic_list }: Answer<20209>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.rmLs = relic_list.map(({ id: rmId, num: count }) => ({ index: 0, rmId, count, isSel: false, config: this.m_curModel.gRmCfg(rmId) }));
  }

  private rd20220({ res, msg, is_pass }: Answer<20220>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.rsRed = is_pass === 1;
    this.updateRed();
  }
}
