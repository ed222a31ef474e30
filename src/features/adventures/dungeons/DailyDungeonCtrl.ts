import { g } from '../../../core/g.ts';
import { NEW_DAY_EVT } from '../../../core/lists/GlobalConst.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { dayStart } from '../../../core/utils/serverDay.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { callAll } from '../../../core/world/life.ts';
import * as attempts from './attempts.ts';
import * as copies from './copies/copies.ts';
import { dailyDungeonPage, dailyDungeonType, dailyDungeonTypeArr, opens } from './DailyDungeonConst.ts';
import { DailyDungeonModel, type KnownDungeon } from './DailyDungeonModel.ts';
import * as fairyland from './fairyland/fairyland.ts';
import * as fights from './fights.ts';
import * as states from './states.ts';
import * as floors from './towers/floors.ts';
import * as towers from './towers/towers.ts';

/** In seconds, at most. */
const clockLag = 5;
/** What shows counts of the day that has passed. */
const dailyScreens = [ViewConst.faMainUi, ViewConst.faSelectUi, ViewConst.relicsAdvUi, ViewConst.sCampCopyUi, ViewConst.runningManUi];
/** What these ask may cost something else by then, or buy something else. */
const questions = [ViewConst.shopBatchBuyUi, ViewConst.dailyCopySDTips, ViewConst.dailyCopySDAllTips];

/** The dungeons: daily copies, towers and the fairyland; and who tells the others that a new day has begun. */
export class DailyDungeonCtrl extends joined(CtrlBase<DailyDungeonModel>, states, attempts, fights, copies, towers, floors, fairyland) {
  override m_curModel = new DailyDungeonModel();

  // ---- how the dungeons stand

  /** By kind; none before it was told. */
  readonly states = new Map<number, states.DungeonState>();
  /** The dungeons that were passed, of all kinds, by their ids. */
  readonly clears = new Map<number, states.Clear>();
  /** By kind: something can be done there; a reward waits there. */
  readonly reds = new Map<number, { isRed: boolean; isRewardRed: boolean }>();

  // ---- battles

  /** The dungeon whose battle was asked for, until the server takes it. */
  fightId = 0;
  /** The kind of the last battle. */
  fightFungeonType = 0;
  /** A battle of a daily dungeon is under way, or one of a tower. */
  dunFightSta = false;
  rMFightSta = false;
  /** The dungeon that the next line-up is set for; in a faction's tower the floor. */
  chosen = 0;
  campFloor = 0;

  // ---- what the screens show

  /** The faction whose tower is being climbed; 0 for the tower of all. */
  RmType = 0;
  /** A battle in a tower has ended: the entrance leads on to where it was. */
  isBack = false;
  /** The factions whose towers are open today; and a hero could still be lent to who climbs them. */
  openTowers: readonly number[] = [];
  ScRed = false;
  /** The page of the daily dungeons that showed last. */
  dailyDungeonPage: number = dailyDungeonPage.coin;
  /** The dungeon that a paid sweep is for; and the player wants no more questions about such. */
  sweepId = 0;
  isOpenSDTip = false;

  // ---- the fairyland

  /** 1 while its privilege is active. */
  isActive = 0;
  /** The land that was chosen (`IFaCopyType`), and the stage that was tapped last. */
  faCopyType = 0;
  faStage?: KnownDungeon = undefined;
  /** The list of stages is to scroll to the one that comes next. */
  isRoll = false;

  override regNetLit(): void {
    this.aNetLit(11001, this.recvFight);
    for (const command of [11002, 11005] as const) this.aNetLit(command, this.isGranted);
    this.aNetLit(11004, this.recvState);
    this.aNetLit(11006, this.recvFloorReward);
    this.aNetLit(11007, this.recvPurchase);
    this.aNetLit(11008, this.recvPrivilege);
    this.aNetLit(11009, this.recvBox);
    for (const command of [11015, 11022] as const) this.aNetLit(command, this.rv11015);
    this.aNetLit(11021, this.rv11021);
    this.aNetLit(11099, this.recvRefusal);
    // It says nothing but that.
    g.NetMgr.addNetEventListener(12031, this.dayTurned, this);
  }

  override initBeforeData(): void {
    const { fairyland, runningMan } = dailyDungeonType;
    this.reqDataBeforeArr = [...dailyDungeonTypeArr, runningMan, fairyland].map(kind =>
      ({ level: g.FunOpenCtrl.getFunOpenLev(opens(kind)), fun: () => this.send11004(kind) }));
    this.reqDataBeforeArr.push({ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.SING_CAMP), fun: this.sd11021 });
  }

  override clearCtrlState(): void {
    this.beginAnew(new DailyDungeonCtrl() as this);
  }

  /** A battle that hasn't come by now never will. */
  override startAutoConnect(): void {
    if (!g.EntityMgr.getIsFighting()) this.clearDungeonFightId();
  }

  /** The line-up for the land that was chosen, and its battle. */
  get embType(): number {
    return this.faCopyType && embattleType.fairyland_wei + this.faCopyType - 1;
  }

  get embSecType(): number {
    return this.faCopyType && embattleSecType.fairyland_wei + this.faCopyType - 1;
  }

  private dayTurned() {
    // The clock may be a moment behind: nobody should take the new day for the old one.
    const now = g.NetMgr.getTime();
    const midnight = dayStart(now + clockLag);
    if (midnight > now) g.NetMgr.setTime(midnight);
    for (const name of [...dailyScreens, ...questions]) this.closeView(name);
    g.AlertCtrl.withdrawQuestion();
    if (g.ViewMgr.viewIsVisible(ViewConst.elrMain)) {
      g.MainCtrl.selectMainFunc(funcGroup.city);
      g.ViewMgr.showTips('零点已过，已离开八卦阵');
    }
    if (!g.WelfareCtrl.isLogin10AllGet) g.WelfareCtrl.send30122();
    this.sendEvent(NEW_DAY_EVT);
    callAll('newDay');
  }
}
