import type { GameEvent } from '../../../engine/events.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { DevilSeaGridAwardVo } from '../../../net/schema/events/devilSea.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import { RedEvent } from '../../../ui/red/RedMgr.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { registerSeaReds } from './badges.ts';
import * as board from './board/board.ts';
import * as boss from './boss/boss.ts';
import { tabType, taskGroup } from './DevilSeaConst.ts';
import { DevilSeaModel } from './DevilSeaModel.ts';
import * as payments from './offers/payments.ts';
import * as tasks from './pass/tasks.ts';

/** An event that opens for a week: a board of seals, a boss, and a pass with its tasks, packs and rewards for payments. */
export class DevilSeaCtrl extends joined(CtrlBase<DevilSeaModel>, board, boss, tasks, payments) {
  override m_curModel = new DevilSeaModel();

  // ---- the board
  /** The seals undone so far, and the boxes opened for them. */
  times = 0;
  get_times = 0;
  /** By this the price of a seal rises. */
  round = 1;
  /** The cells that are open, and what lay in them; and the reward cells around them. All by their ids. */
  readonly unlockGridDic = new Map<number, true>();
  readonly unlockGridItemsDic = new Map<number, board.FoundItem[]>();
  readonly gridAwardDic = new Map<number, DevilSeaGridAwardVo>();
  /** The player has looked into the exchange since he came. */
  isOpenTreasureExchange = false;

  // ---- the boss
  scmd19375Data?: Answer<19375>;
  /** What the last battle has done. */
  hurt?: int64;

  // ---- what is paid, packs, and the tasks by their group
  scmd19378Data?: Answer<19378>;
  /** How often packs were bought, by their ids; none before the server has told. */
  dic19380Data?: Map<number, number>;
  readonly dic30040Data = new Map<number, Answer<30040>['task_list']>();

  override regNetLit(): void {
    this.aNetLit(19370, this.rv19370);
    this.aNetLit(19371, this.rv19371);
    this.aNetLit(19372, this.rv19372);
    this.aNetLit(19373, this.rv19373);
    this.aNetLit(19374, this.rv19374);
    this.aNetLit(19375, this.rv19375);
    this.aNetLit(19376, this.rv19376);
    this.aNetLit(19377, this.rv19377);
    this.aNetLit(19378, this.rv19378);
    this.aNetLit(19379, this.rv19379);
    this.aNetLit(19380, this.rv19380);
    this.aNetLit(30040, this.rv30040);
    this.aNetLit(30041, this.rv30041);
    this.aNetLit(30042, this.rv30042);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.beforeReq, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.DEVILSEA) }];
  }

  /** Who reaches the level while it is open. */
  private beforeReq() {
    if (this.activity) this.toRequestServerData();
  }

  override registerRed(): void {
    registerSeaReds();
  }

  override reqDataBeforeEnter(): void {
    g.RedMgr.addEventListener(RedEvent.StatusChanged, this.badgeChanged, this);
  }

  private badgeChanged({ data: key }: GameEvent<string>) {
    if (key === RedType.DevilSeaHallUi) this.updateDevilSeaHallRed();
  }

  /** On the city's button. */
  updateDevilSeaHallRed(): void {
    g.CityCtrl.setAcivityBtnRed(EActivityId.devilsea, g.RedMgr.getStatus(RedType.DevilSeaHallUi), RedType.DevilSeaHallUi);
  }

  override clearCtrlState(): void {
    this.times = this.round = this.get_times = 0;
    for (const known of [this.unlockGridDic, this.unlockGridItemsDic, this.gridAwardDic, this.dic30040Data]) known.clear();
    this.scmd19375Data = this.scmd19378Data = this.dic19380Data = this.hurt = undefined;
    this.isOpenTreasureExchange = false;
  }

  // ---- the event

  /** Its record in the list of activities; none while it is closed. */
  get activity() {
    return g.DesenoActivityCtrl.m_curModel.getActDat(activityIds.devilSea);
  }

  /** More than the board is open. */
  bInActTime(): boolean {
    return g.DesenoActivityCtrl.m_curModel.getActEndTime(activityIds.devilSea) > g.NetMgr.getTime();
  }

  toRequestServerData(): void {
    this.send19370();
    this.send19375();
    this.send19378();
    this.send19380();
    g.RechargeCtrl.send12321(ZhanLingType.zhanLingType_3);
    this.send30040(taskGroup);
  }

  // ---- screens

  openDevilSeaHall(tab: number = tabType.treasure): void {
    if (!g.FunOpenCtrl.check(FunOpenType.DEVILSEA)) return;
    if (!this.activity) return g.ViewMgr.showTips('活动已结束');
    this.showView(ViewConst.devilSeaHallUi, ['devilsea.json', 'devilsea/mhmb_mhmbBg.jpg'], tab);
  }

  /** The ranking, and what the row of a run says that its ranks bring. */
  openDevilRank(run: number): void {
    this.showView(ViewConst.devilSeaRankUi, [], run);
  }

  openDevilSeaTreasureRewardPreviewUI(rewardVoArr: RewardVo[]): void {
    this.showView(ViewConst.devilSeaTreasureRewardPreviewUi, [], { rewardVoArr });
  }
  closeDevilSeaTreasureRewardPreviewUI(): void {
    this.closeView(ViewConst.devilSeaTreasureRewardPreviewUi);
  }

  openDevilSeaTreasureExchangeUi(tab: number): void {
    this.showView(ViewConst.devilSeaTreasureExchangeUi, ['shop.json'], tab);
  }
  closeDevilSeaTreasureExchangeUi(): void {
    this.closeView(ViewConst.devilSeaTreasureExchangeUi);
  }

  openDevilSeaTrialUi(group: number = taskGroup): void {
    this.showView(ViewConst.devilSeaTrialUi, [], group);
  }
}
