import { g } from '../../../core/g.ts';
import { getAwardTipsType } from '../../../core/lists/BackpackConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { PosData } from '../../../core/utils/geometry.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getTimer } from '../../../engine/ticker.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVo, type RewardVo } from '../../../ui/item/rewards.ts';
import { rewardsOf } from '../../goals/passes/steps.ts';
import {
  type BoardInfo, DICE_BOARD_EVT, DICE_FIGURE_WALKS_EVT, DICE_ITEM_FOUND_EVT, DICE_MISSING_EVT, DICE_PAID_TODAY_EVT,
  DICE_POSSIBLE_REWARDS_EVT, DICE_PROGRESS_EVT, DICE_ROLL_EVT, type PathStep,
} from './DiceConst.ts';
import { type CellRow, DiceModel } from './DiceModel.ts';

/** In ms: two throws never follow each other sooner. */
const pause = 3000;
const complete = 100;
/** A die, in its shop. */
const dieGoods = 1_501_001;
const texts = { nothingLeft: 8208 };

const landscapes = ['chun', 'dong', 'qiu'].flatMap(season => ['', '1', '2'].map(part => `dice/yt_bg_${season}${part}.jpg`));

/** A daily journey over a map: a die tells how far the player comes, and each cell on his way holds a treasure. */
export class DiceCtrl extends CtrlBase<DiceModel> {
  override m_curModel = new DiceModel();
  infoDt?: BoardInfo;
  private lastRound = 0;
  /** When a throw was asked for last. */
  private thrownAt = -Infinity;
  /** A throw has been asked for, and the figure doesn't stand again yet. */
  isThrown = false;
  /** The server has told what it brings. */
  private isTold = false;
  /** Where the die sends the figure as soon as it lies still. */
  private pathLs: PathStep[] = [];
  /** What the cells of the last throw hold, and all that the map has brought. */
  private rewardLs: Answer<20502>['reward_list'] = [];
  private ljReward: Answer<20502>['acc_list'] = [];

  // ---- its life

  override regNetLit(): void {
    this.aNetLit(20501, this.rd20501);
    this.aNetLit(20502, this.rd20502);
    this.aNetLit(20503, this.rd20503);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: () => this.sd20501(), level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.JXTX_DUNGEON) }];
  }

  override clearCtrlState(): void {
    this.infoDt = undefined;
    this.lastRound = 0;
    this.isThrown = false;
    this.thrownAt = -Infinity;
    this.pathLs = this.rewardLs = this.ljReward = [];
  }

  // ---- the server

  sd20501(): void {
    this.snMsg(20501);
  }
  sd20502(): void {
    this.isThrown = true;
    this.isTold = false;
    this.snMsg(20502);
  }
  sd20503(): void {
    this.snMsg(20503);
  }

  /** The whole board. A throw that is under way ends with it: its answer may have been lost with the line. */
  private rd20501(answer: Answer<20501>) {
    const { maze_id, round, index, max_round, percent, treasure_list } = answer;
    const isNewRound = !!this.infoDt && round > this.lastRound;
    this.lastRound = round;
    this.infoDt = { maze_id, round, max_round, index, percent, ...this.throwsOf(answer), isRecharge: !!g.RoleCtrl.getRoleInfo()?.every_day_charge };
    this.pathLs = [];
    this.sendEvent(DICE_PROGRESS_EVT, this.infoDt);
    this.setGirdLs(maze_id, index, treasure_list, isNewRound);
    if (this.isThrown) g.BackpackCtrl.showDiceRw();
    this.isThrown = false;
    this.checkRed();
  }

  private throwsOf({ left_free_times: freeTimes, buy_times: buyTimes, is_show }: Answer<20501> | Answer<20502>) {
    const cost = freeTimes ? undefined : this.getCostCfg(buyTimes + 1);
    return { freeTimes, buyTimes, costBaseId: cost?.base_id ?? 0, costNum: cost?.quantity ?? 0, isShow: is_show === 1 };
  }

  private rd20502(answer: Answer<20502>) {
    const { infoDt: info } = this;
    if (!this.isGranted(answer)) this.isThrown = false;
    if (!answer.res || !info) return;
    const { index, percent, point, reward_list, acc_list } = answer;
    this.pathLs = this.cellsOf(info.maze_id).filter(({ ground }) => ground > info.index && ground <= index)
      .sort((one, other) => one.ground - other.ground).map(row => ({ ground: row.ground, pos: placeOf(row) }));
    this.isThrown = this.isTold = true;
    this.rewardLs = reward_list;
    this.ljReward = acc_list;
    this.sendEvent(DICE_ROLL_EVT, point);
    Object.assign(info, { index, percent, ...this.throwsOf(answer) });
    this.sendEvent(DICE_PROGRESS_EVT, info);
    this.checkRed();
    if (!g.ViewMgr.viewIsVisible(ViewConst.diceUi)) this.showThrow();
  }

  /** The next map comes by itself. */
  private rd20503(answer: Answer<20503>) {
    if (this.isGranted(answer)) this.checkRed();
  }

  // ---- the table

  getInfoByKey<Value>(key: string): Value | undefined {
    return this.m_curModel.getInfoCfg()?.[key]?.val as Value | undefined;
  }

  getMapInfo(id: number) {
    return this.m_curModel.getMapCfg()?.[id];
  }

  /** The cost of the n-th throw that is paid for. */
  getCostCfg(count: number): RewardVo | undefined {
    const row = Object.values(this.m_curModel.getCostCfg() ?? {}).findLast(({ low, up }) => Number(low) <= count && count <= Number(up));
    return getRewardVo(row?.loss[0]) ?? undefined;
  }

  private cellsOf(map: number): CellRow[] {
    return Object.values(this.m_curModel.getGirdCfg() ?? {}).filter(({ maze_id }) => maze_id === map);
  }

  // ---- the board

  /** The screen has been created. */
  exeDiceUi(): void {
    this.sd20501();
  }

  opDiceUi(): void {
    if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.JXTX_DUNGEON)) return;
    this.showView(ViewConst.diceUi, ['dice.json', ...landscapes]);
  }

  private setGirdLs(map: number, index: number, treasures: Answer<20501>['treasure_list'], isNewRound: boolean) {
    const taken = new Set(treasures.filter(({ status }) => status === 1).map(one => one.index));
    const rows = this.cellsOf(map);
    if (!rows.length) return;
    const cells = rows.map(row => ({
      id: row.ground, pos: placeOf(row), pre: row.pre, rear: row.rear, res: row.expend, bRes: row.award_pic, bType: row.type, hasGet: taken.has(row.ground),
    }));
    const bubbles = rows.filter(({ ground, exhibition_item }) => exhibition_item && !taken.has(ground)).map(row => ({
      id: row.ground, bType: row.type, pos: placeOf(row), award: rewardsOf(row.exhibition_item || []),
    }));
    const here = rows.find(({ ground }) => ground === index);
    this.sendEvent(DICE_BOARD_EVT, cells, bubbles, this.getMapInfo(map)?.bg ?? '', here && placeOf(here), facing(rows, here), isNewRound);
  }

  // ---- a throw

  /** Only while the figure stands, or treasures would stay behind. */
  clickDice(): void {
    const { infoDt: info } = this;
    const now = getTimer();
    if (this.isThrown || now - this.thrownAt < pause) return;
    this.thrownAt = now;
    if (!info) return;
    if (info.freeTimes) return this.sd20502();
    const owned = g.PropsCtrl.findGoodsNum(this.getInfoByKey<number>('dice_id') ?? 0);
    const cost = this.getCostCfg(info.buyTimes + 1);
    info.costBaseId = cost?.base_id ?? 0;
    info.costNum = cost?.quantity ?? 0;
    if (owned >= info.costNum) return this.sd20502();
    if (info.percent === complete) return this.shLang(texts.nothingLeft);
    this.thrownAt = -Infinity;
    this.opBuyUi(owned, info.costNum);
  }

  /** The die lies still. */
  roleMove(): void {
    const path = this.pathLs;
    this.pathLs = [];
    if (path.length) this.sendEvent(DICE_FIGURE_WALKS_EVT, path);
    else this.showThrow();
  }

  /** The figure has reached a cell, and finds what the last throw has left for it there. */
  showReward(cell: number): void {
    const place = this.rewardLs.findLastIndex(({ index }) => index === cell);
    if (place < 0) return;
    const [{ item_list }] = this.rewardLs.splice(place, 1);
    const found = item_list.map(({ item_id, num }) => ({ base_id: item_id, count: num, propsVo: g.PropsCtrl.getItemDataConfigByBaseId(item_id) }));
    for (const { base_id, count, propsVo } of found) if (propsVo) g.ViewMgr.showTips({ base_id, count, propsVo });
    for (const { propsVo } of found) if (propsVo) this.sendEvent(DICE_ITEM_FOUND_EVT, `${propsVo.icon}`);
  }

  /** The figure stands again, or nobody looks any more: the player reads what the throw has brought, or at its end the whole map. */
  showThrow(): void {
    this.isThrown = false;
    if (!this.infoDt) return;
    const { percent, isShow } = this.infoDt;
    if (percent < complete || !isShow) return g.BackpackCtrl.showDiceRw();
    g.BackpackCtrl.keptRewards.delete('dice');
    this.opDGOverUi();
  }

  /** The board has been closed: what the die had told already is shown at once. */
  isLeft(): void {
    if (this.isThrown && this.isTold) this.showThrow();
  }

  opDGOverUi(): void {
    if (this.infoDt && g.RoleCtrl.getRoleInfo()) g.BackpackCtrl.showAwGUi(this.ljReward, getAwardTipsType.dice);
  }

  // ---- dice

  opBuyUi(owned: number, cost: number): void {
    const count = cost - owned;
    const message = `当前<font color='#da720d'>骰子</font>数量不足（<font color='#ff3a3a'>${owned}</font>/${cost}）`;
    const total = count * (this.getInfoByKey<number>('dice_price') ?? 0);
    this.showViewThen(ViewConst.dBuyUi, () => this.sendEvent(DICE_MISSING_EVT, message, cost, owned, count, total));
  }
  cBuyUi(): void {
    this.closeView(ViewConst.dBuyUi);
  }

  buyDice(count: number): void {
    g.ShopCtrl.quickBuy(dieGoods, count);
  }

  /** They are bought for a throw: it follows at once, if the player still looks at the board. */
  buyBack(): void {
    this.cBuyUi();
    if (g.ViewMgr.viewIsVisible(ViewConst.diceUi)) this.clickDice();
  }

  // ---- the next map

  /** Who has paid something today goes on; others are led to where they can. */
  onResetBtn(): void {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role || !this.infoDt || this.infoDt.round === this.infoDt.max_round) return;
    if (role.every_day_charge > 0) this.sd20503();
    else g.RechargeCtrl.sRecharge();
  }

  rechargeChange(amount: number): void {
    if (!this.infoDt) return;
    this.infoDt.isRecharge = amount > 0;
    this.sendEvent(DICE_PAID_TODAY_EVT, this.infoDt.isRecharge);
    this.checkRed();
  }

  // ---- what else it shows

  opDiceRwardUi(): void {
    const rewards = rewardsOf(this.getInfoByKey<string[]>('show_award') ?? []).map(one => ({ ...one, showName: false }));
    this.showViewThen(ViewConst.diceRwardUi, () => this.sendEvent(DICE_POSSIBLE_REWARDS_EVT, rewards));
  }

  /** A free throw can be made, or the next map begun. */
  getRed(): boolean {
    if (!g.RoleCtrl.getRoleInfo() || !this.infoDt || !g.FunOpenCtrl.check(FunOpenType.JXTX_DUNGEON, false)) return false;
    const { freeTimes, percent, isRecharge, round, max_round } = this.infoDt;
    return percent < complete ? freeTimes > 0 : isRecharge && round < max_round;
  }

  /** In the hubs that lead here. */
  checkRed(): void {
    g.EpncCtrl.setEpncRed();
    g.RelicsAdvCtrl.checkRed();
  }
}

function placeOf({ coordinate }: CellRow): PosData {
  const [x, y] = coordinate.split(',').map(Number);
  return new PosData(x, y);
}

/** Towards the next cell, or at the end of the track away from the one before. */
function facing(rows: CellRow[], here: CellRow | undefined): number {
  const other = here && rows.find(({ ground }) => ground === (here.rear || here.pre));
  if (!other) return 1;
  const isToTheRight = placeOf(other).x > placeOf(here).x;
  return isToTheRight === !!here.rear ? 1 : -1;
}
