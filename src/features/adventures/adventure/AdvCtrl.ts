import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../net/schema/index.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import {
  type AdvButton, ADVENTURE_BUFFS_EVT, ADVENTURE_CELL_CHANGED_EVT, ADVENTURE_FIGHTER_EVT, ADVENTURE_FLOOR_EVT, ADVENTURE_KILL_BADGE_EVT,
  ADVENTURE_SUPPLIES_EVT, btnType,
} from './AdvConst.ts';
import { AdvModel } from './AdvModel.ts';
import * as events from './floor/events.ts';
import * as fights from './heroes/fights.ts';
import { buffOf, copyOf, floorOf, takeGrid } from './floor/floor.ts';
import * as games from './games/games.ts';
import * as lineUp from './heroes/lineUp.ts';
import type { AdvFloorVo, AdvGridVo, AdvLotteryVo, AdvMorraVo } from './records.ts';
import * as rewards from './rewards/rewards.ts';
import * as shops from './shops/shops.ts';

/** Comes with a fight, unasked: what it brings waits until the fight has been watched. */
const unasked = 3;

/** The adventure: runs over floors of 25 cells. It knows the run as the zone tells it, and leads each tap to what lies there. */
export class AdvCtrl extends joined(CtrlBase<AdvModel>, lineUp, fights, events, games, shops, rewards) {
  override m_curModel = new AdvModel();
  /** The run; none until it is known, or while nobody was chosen for it. */
  mainUiDt?: AdvFloorVo;
  /** Somebody was chosen. */
  isEmbattle = false;
  /** The six places of the line-up before a run. */
  selFightLs = lineUp.emptySlots();
  /** The last fight, as it was asked for. */
  mstrFightDt?: Ask<11066>;
  /** Cells whose finds are taken once the fight has been watched, and the timer between two of them. */
  mFightGridIdList: number[] = [];
  awardTimer = 0;
  /** The quiz under way, and whether its question may still be answered. */
  ansrGridId = 0;
  canAnsr = false;
  box_grid_id = 0;
  ltryDt?: AdvLotteryVo;
  morraUiDt?: AdvMorraVo;

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(11060, this.recvRun);
    this.aNetLit(11063, this.recvGrid);
    this.aNetLit(11064, this.recvGrids);
    this.aNetLit(11086, this.recvSupplies);
    this.aNetLit(11087, this.recvBuffs);
    this.aNetLit(11088, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
    this.aNetLit(11090, ({ msg }) => this.alertOf(msg));
    this.regLineUp();
    this.regFights();
    this.regEvents();
    this.regGames();
    this.regShops();
    this.regRewards();
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: () => this.send11060(2), level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.GSZD_DUNGEON) }];
  }

  override clearCtrlState(): void {
    this.stopGridAwards();
    this.beginAnew(new AdvCtrl() as this);
  }

  // ---- the way in

  /** Opens the floor, or lets the player choose who goes; `shown` runs above that, as soon as it stands. */
  clkAdv(request = true, shown?: () => void): void {
    const isOpen = g.RoleCtrl.getRoleInfo() && g.FunOpenCtrl.check(FunOpenType.GSZD_DUNGEON);
    if (isOpen && this.mainUiDt) {
      this.openMainUi(shown);
      if (request) this.send11060(2);
    } else {
      if (isOpen) this.send11060(1);
      shown?.();
    }
  }

  openMainUi(shown?: () => void): void {
    this.showViewThen(ViewConst.adventureMainUi, () => {
      this.showRun();
      shown?.();
    }, ['adventure.json', 'adventure/gszd_dycBg.jpg']);
  }

  closeMainUi(): void {
    this.closeView(ViewConst.adventureMainUi);
  }

  /** 1 opens the run, 2 refreshes it. */
  send11060(sign: 1 | 2): void {
    this.snMsg(11060, { sign });
  }

  getMainUiData(): AdvFloorVo | undefined {
    return this.mainUiDt;
  }

  getGridDtById(id: number): AdvGridVo | undefined {
    return this.mainUiDt?.gridLs.find(one => one.id === id);
  }

  // ---- the run

  private recvRun(answer: Answer<11060>) {
    this.isEmbattle = answer.hero_list.length > 0;
    if (!this.isEmbattle) return this.endRun(answer.sign);
    this.mainUiDt = floorOf(answer);
    this.chooseLiving();
    if (answer.sign === 1) this.openMainUi();
    else this.showRun();
    if (answer.sign === unasked) this.stopGridAwards();
    const waiting = this.mainUiDt.gridLs.filter(({ atOpen, isOpen, isFsh }) => atOpen && isOpen && !isFsh);
    for (const { id } of waiting) {
      if (answer.sign === unasked) this.mFightGridIdList.push(id);
      else this.send11063(id);
    }
  }

  /** Nobody is on his way: the player chooses who goes, or hears that it's over. */
  private endRun(sign: number) {
    if (sign === 1) {
      this.openHeroMainUi();
    } else {
      this.mainUiDt = undefined;
      if (g.ViewMgr.viewIsVisible(ViewConst.adventureMainUi)) {
        this.closeMainUi();
        this.alertOf(this.gLang(15001));
      }
    }
    this.checkRed();
  }

  private alertOf(str: string) {
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str, isSingle: true, rightName: '确定' });
  }

  /** Who has fallen can't fight: the first of those who live takes his place. */
  chooseLiving(): void {
    const { heroLs, sHeroId } = this.mainUiDt!;
    const chosen = heroLs.find(({ heroDt }) => heroDt.id === sHeroId);
    if (sHeroId && (!chosen || chosen.hp)) return;
    const living = heroLs.find(({ hp }) => hp > 0);
    if (!living) return;
    this.mainUiDt!.sHeroId = living.heroDt.id;
    this.send11075(living.heroDt.id);
  }

  private showRun() {
    if (!this.mainUiDt) return;
    this.sendEvent(ADVENTURE_FLOOR_EVT, this.mainUiDt);
    this.sendEvent(ADVENTURE_FIGHTER_EVT, this.mainUiDt.sHeroId);
    this.checkRed();
  }

  /** A copy of a hero of the run. */
  heroOfRun(id: number) {
    const hero = this.mainUiDt?.heroLs.find(({ heroDt }) => heroDt.id === id);
    return hero && copyOf(hero);
  }

  private recvGrids({ grid_list }: Answer<11064>) {
    for (const grid of this.mainUiDt?.gridLs ?? []) {
      const news = grid_list.find(({ id }) => id === grid.id);
      if (!news) continue;
      takeGrid(grid, news);
      this.sendEvent(ADVENTURE_CELL_CHANGED_EVT, grid);
    }
  }

  private recvSupplies({ life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion }: Answer<11086>) {
    if (!this.mainUiDt) return;
    Object.assign(this.mainUiDt, {
      lfPotion: life_potion, slPotion: soul_potion, cShop: call_shop, llfPotion: left_life_potion, lsPotion: left_soul_potion,
    });
    this.sendEvent(ADVENTURE_SUPPLIES_EVT, life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion);
  }

  private recvBuffs({ buff_list }: Answer<11087>) {
    if (!this.mainUiDt) return;
    this.mainUiDt.buffLs = buff_list.map(buffOf);
    this.sendEvent(ADVENTURE_BUFFS_EVT, this.mainUiDt.buffLs);
  }

  /** Lets happen what lies on a cell, or takes it. */
  send11063(grid_id: number): void {
    this.snMsg(11063, { grid_id });
  }

  /** What it brings is told by itself; of refusals the player only hears that there is no higher floor. */
  private recvGrid({ res, msg }: Answer<11063>) {
    if (!res && msg === '当前已达最大层数') g.GlobalCtrl.showErrorMsg(msg);
  }

  // ---- badges

  private get isClaimable(): boolean {
    return !!this.mainUiDt?.killLs.some(({ status }) => status === 1);
  }

  /** Of the hubs: a reward for kills waits, or nobody is on his way. */
  getRed(): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.GSZD_DUNGEON, false)) return false;
    this.showBadge();
    return this.isClaimable || !this.isEmbattle;
  }

  checkRed(): void {
    this.showBadge();
    g.EpncCtrl.setEpncRed();
  }

  private showBadge() {
    if (this.mainUiDt) this.sendEvent(ADVENTURE_KILL_BADGE_EVT, { isRed: this.isClaimable });
  }

  // ---- the buttons of the floor

  clkMainUiBtn(button: AdvButton): void {
    const { btn1, btn2, btn3, btn4, btn5, btn6, btn7, btn8 } = btnType;
    const acts = {
      [btn1]: () => this.openAwardUi(), [btn2]: () => this.openUseSpclUi(1), [btn3]: () => this.openUseSpclUi(2),
      [btn4]: () => this.callMerchant(), [btn5]: () => this.send11061(), [btn6]: () => this.openBuffUi(),
      [btn7]: () => this.openRankUi(), [btn8]: () => this.clkWenHao(),
    };
    acts[button]();
  }

  clkWenHao(): void {
    g.TipsCtrl.showTipsByNum(15004);
  }
}
