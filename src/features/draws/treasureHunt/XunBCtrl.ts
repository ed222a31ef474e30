import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { infoOf, type LuckRow, type XunBProVo } from './records.ts';
import {
  TREASURE_HUNT_LAYER_EVT, TREASURE_HUNT_ODDS_EVT, TREASURE_HUNT_OUTCOME_EVT, TREASURE_HUNT_STATE_EVT, TREASURE_HUNTS_TODAY_EVT,
  type TreasureTab, treasureTab,
} from './XunBConst.ts';

/** What holds for some levels of the role, in a layer. */
interface Band {
  type: number;
  level_lower: number;
  level_upper: number;
}

/** What it costs to explore many times at once. */
type CostRow = Band & { multiple: { base_id: number; num: number }[] };
type ChanceRow = Band & { id: number; item_name: string; item_pro: string };

/** What the treasure hunt tells, and its tables. */
export class XunBModel extends ModelBase {
  getCfg(): Record<string, CostRow> | undefined {
    return this.gConfData('treasure_data_json', 1);
  }
  getCfg2(): Record<string, LuckRow> | undefined {
    return this.gConfData('treasure_data_json', 2);
  }
  getCfg5(): Record<string, ChanceRow> | undefined {
    return this.gConfData('treasure_data_json', 5);
  }
}

const shopOfTreasure = 102;

const isFor = (type: number) => (row: Band) => {
  const level = g.RoleCtrl.getRoleLv();
  return row.type === type && row.level_lower <= level && level <= row.level_upper;
};

/** The treasure hunt: a ring of boxes in each of two layers. The server decides what is found; here is what it last told. */
export class XunBCtrl extends CtrlBase<XunBModel> {
  override m_curModel = new XunBModel();
  treDat?: Answer<30601>;
  /** 1: the player explores again from the popup of rewards, where no lamp is seen. */
  sendType = 0;
  /** Whether it explored once (1), or many times (2). */
  private numType = 1;
  private red_sta = false;

  get mod(): XunBModel {
    return this.m_curModel;
  }

  override regNetLit(): void {
    this.aNetLit(30601, answer => {
      this.treDat = answer;
      this.tell();
    });
    this.aNetLit(30602, this.explored);
    this.aNetLit(30603, this.rewarded);
    this.aNetLit(30604, this.refreshed);
  }

  override reqDataBeforeEnter(): void {
    this.send30601();
  }

  override clearCtrlState(): void {
    this.treDat = undefined;
    this.red_sta = false;
  }

  /** An answer may have been lost with the line. */
  override finishAutoConnect(): void {
    this.sendEvent(TREASURE_HUNT_OUTCOME_EVT, 'fail');
    this.send30601();
  }

  // ---- screens

  showTreasureView(layer: TreasureTab = treasureTab.normal): void {
    this.showViewThen(ViewConst.treasureUi, () => this.sendEvent(TREASURE_HUNT_LAYER_EVT, layer), ['treasure.json']);
  }

  /** It stands. */
  exeTsMain(): void {
    this.upDayNums();
  }

  /** What can be found in a layer. */
  showProUi(type: number): void {
    this.showViewThen(ViewConst.treasureProbabilityUi, () => this.sendEvent(TREASURE_HUNT_ODDS_EVT, this.getProList(type)));
  }

  openShopUi(): void {
    g.ShopCtrl.openShopUi(shopOfTreasure);
  }

  upDayNums(): void {
    this.sendEvent(TREASURE_HUNTS_TODAY_EVT, g.RechargeCtrl.getCjInfo(ECjType.xb) ?? undefined);
  }

  /** Pops up what was found. */
  showReward(type: number, num: number): void {
    g.BackpackCtrl.showTreasureEndReward({ type, num });
  }

  // ---- tables

  getTreCfg(type: number): CostRow | null {
    return Object.values(this.mod.getCfg() ?? {}).find(isFor(type)) ?? null;
  }

  getLkCfg(id: number): LuckRow | undefined {
    return Object.values(this.mod.getCfg2() ?? {}).find(row => row.id === id);
  }

  getProList(type: number): XunBProVo[] {
    return Object.values(this.mod.getCfg5() ?? {}).filter(isFor(type)).sort(compareUp('id'))
      .map(({ id, item_name: name, item_pro: pro }) => ({ id, name, pro }));
  }

  /** Whether there is enough to explore a layer many times at once. */
  checkCost(type: number): boolean {
    const cost = this.getTreCfg(type)?.multiple[0];
    return !!cost && g.PropsCtrl.getGoodsNumByBaseId(cost.base_id) >= cost.num;
  }

  /** Once lit, it stays so until the server tells something new. */
  getRedState(): boolean {
    return this.red_sta ||= this.checkCost(1) || this.checkCost(2);
  }

  // ---- the server

  send30601(): void {
    this.snMsg(30601);
  }

  /** Explores once (1), or many times (2). */
  startTreasure(type: number, num_type: number, sendType = 0): void {
    this.sendType = sendType;
    this.numType = num_type;
    this.snMsg(30602, { type, num_type });
  }

  /** Takes a reward for luck. */
  send30603(luck_id: number): void {
    this.snMsg(30603, { luck_id });
  }

  /** Has a ring dealt anew. */
  send30604(type: number): void {
    this.snMsg(30604, { type });
  }

  /** What an answer changes; without it, or before anything is known, nothing does. */
  private amend({ res, msg }: { res: number; msg: string }, change: (state: Answer<30601>) => void): boolean {
    if (!res) g.GlobalCtrl.showErrorMsg(msg);
    else if (!this.treDat) this.send30601();
    else {
      change(this.treDat);
      this.tell();
      return true;
    }
    return false;
  }

  private explored(answer: Answer<30602>) {
    const { res, type, item_list, record_list, luck, stop_base_id } = answer;
    const isKnown = this.amend(answer, state => {
      const won = new Set(item_list.map(one => one.box_index));
      for (const box of ringOf(state, type)?.item_list ?? []) if (won.has(box.box_index)) box.is_reward = 0;
      state.record_list.push(...record_list);
      setLuck(state, type, luck);
    });
    // Who has left, or explores from the popup of rewards, waits for no lamp.
    const sees = !this.sendType && g.ViewMgr.viewIsVisible(ViewConst.treasureUi);
    if (isKnown && !sees) this.showReward(type, this.numType);
    else if (isKnown) this.sendEvent(TREASURE_HUNT_OUTCOME_EVT, stop_base_id);
    else if (!res) this.sendEvent(TREASURE_HUNT_OUTCOME_EVT, 'fail');
  }

  private rewarded(answer: Answer<30603>) {
    this.amend(answer, state => {
      setLuck(state, this.getLkCfg(answer.luck_id)?.type ?? 1, answer.luck);
      state.luck_list = answer.luck_list;
    });
  }

  private refreshed(answer: Answer<30604>) {
    const { type, item_list, next_time } = answer;
    this.amend(answer, state => {
      const ring = ringOf(state, type);
      if (ring) ring.item_list = item_list.map(box => ({ ...box, is_reward: 1 }));
      state[type === 1 ? 'left_luck_time' : 'left_advance_time'] = next_time;
    });
  }

  private tell() {
    const rows = this.mod.getCfg2();
    if (!rows || !this.treDat) return;
    const info = infoOf(this.treDat, Object.values(rows), type => this.checkCost(type));
    this.red_sta = info.red1 || info.red2;
    g.CityCtrl.setAcivityBtnRed(EActivityId.luckyRoulette, this.red_sta, RedType.TanMi_Red);
    this.sendEvent(TREASURE_HUNT_STATE_EVT, info);
  }
}

const ringOf = (state: Answer<30601>, type: number) => state.treasure_list.find(one => one.type === type);

function setLuck(state: Answer<30601>, type: number, luck: number) {
  state[type === 1 ? 'luck_val' : 'advance_luck_val'] = luck;
}
