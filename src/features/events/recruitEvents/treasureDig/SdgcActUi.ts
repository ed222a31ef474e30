import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { numberToChinese } from '../../../../core/utils/numbers.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { BASE_ID_SDGC } from '../../../../ui/item/PropsConst.ts';
import { EventPage } from '../../halls/EventPage.ts';
import {
  DIG_BOARD_EVT, DIG_CELL_DUG_EVT, DIG_FINAL_TREASURE_CHOSEN_EVT, DIG_LAYER_ENTERED_EVT, DIG_SPADES_CHANGED_EVT, TREASURE_DIG_EVT,
} from '../SwingGiftConst.ts';
import { showDug } from './requests.ts';

type Cell = Answer<19221>['treasure_list'][number];

/** A spade at work; light that runs down a column. */
const [digEffect, sweepEffect] = [1000246, 1000247];
const digSound = 'ui/digging';
const columns = 7;
/** Middle of the first cell, and from one to the next. */
const [firstPlace, step] = [46, 102];
/** This one shows the final treasure, once it is chosen. */
const middle = 18;
/** Of the spade, in ms: when the cell opens, and when what was in it is the player's. */
const [opened, gained] = [1166, 1500];
const [untilSweep, perColumn] = [100, 200];

/** Layers of cells to dig in: the player chooses a final treasure, and looks for it. */
export class SdgcActUi extends EventPage {
  declare layerLab: Label;
  declare spadeLab: Label;
  /** The final treasure. */
  declare bestItem: Group;
  declare grid: Group;
  declare showGroup: Group;
  /** On to the next layer; prizes; rules; another treasure, or the first one; spades. */
  declare cpB1: DisplayObject;
  declare cpB2: DisplayObject;
  declare cpB3: DisplayObject;
  declare cpB4: DisplayObject;
  declare cpB5: DisplayObject;
  declare cpB6: DisplayObject;
  private readonly best: ItemSlot;
  private readonly cells: SdgcActItem[] = [];
  private readonly light = this.effect(sweepEffect);
  private readonly spade = Object.assign(this.effect(digEffect), { scaleX: 2, scaleY: 2 });
  /** The cell under the spade; what comes next with it, and whether that is still to be seen; the light on its way. */
  private digging?: Cell;
  private readonly digTimers: number[] = [];
  private isDigging = false;
  private sweepTimer = 0;

  constructor(activity: number) {
    super('SdgcActSkin', g.SwingGiftCtrl, activity);
    this.best = new ItemSlot(this.bestItem);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { SwingGiftCtrl: ctrl } = g;
    const ifKnown = (act: (record: Answer<19221>) => void) => () => this.record && act(this.record);
    const choose = ifKnown(({ option_list, final_id }) => ctrl.openSdgcSeUi(option_list, final_id));
    this.button(this.cpB1, () => g.AlertCtrl.confirm('若本轮存在未获取宝物，前往下一层将清空\n是否前往？', () => ctrl.send19225()));
    this.button(this.cpB2, ifKnown(({ layer }) => ctrl.openSdgcRewUi(layer)));
    this.button(this.cpB3, ifKnown(({ layer_lower, layer_upper, unique_id }) => ctrl.openSdgcTipUi(layer_lower, layer_upper, unique_id)));
    this.button(this.cpB4, choose);
    this.button(this.cpB5, choose);
    this.button(this.cpB6, () => ctrl.openSdgcBuyUi());
    this.aDEvtLit(TREASURE_DIG_EVT, this.refresh, this);
    this.aDEvtLit(DIG_BOARD_EVT, this.showBoard, this);
    this.aDEvtLit(DIG_FINAL_TREASURE_CHOSEN_EVT, this.choose, this);
    this.aDEvtLit(DIG_CELL_DUG_EVT, event => this.dig(event.getData()), this);
    this.aDEvtLit(DIG_LAYER_ENTERED_EVT, event => this.showLayer(event.getData()), this);
    this.aDEvtLit(DIG_SPADES_CHANGED_EVT, this.countSpades, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19221(this.activity);
  }

  private get record(): Answer<19221> | undefined {
    return g.SwingGiftCtrl.getCurlModel().scmd19221Data;
  }

  // ---- what is known

  private refresh() {
    const { record } = this;
    if (!record) return;
    this.showLayer(record.layer);
    this.countTo(record.end_time);
    this.countSpades();
    this.showBoard();
  }

  private showLayer(layer: number) {
    this.layerLab.text = StringUtil.format('仙道古藏[0]层', numberToChinese(layer));
  }

  private countSpades() {
    this.spadeLab.text = `${g.PropsCtrl.findGoodsNum(BASE_ID_SDGC)}`;
  }

  private showBoard() {
    const { record } = this;
    if (!record) return;
    this.showBest(record);
    for (const [place, cell] of record.treasure_list.entries()) {
      // The spade hasn't reached it yet.
      if (cell.index !== this.digging?.index) this.cellAt(place).updateData(cell);
    }
  }

  private cellAt(place: number): SdgcActItem {
    return this.cells[place] ??= this.grid.addChild(Object.assign(new SdgcActItem(), {
      name: `cell${place}`, anchorOffsetX: firstPlace, anchorOffsetY: firstPlace, x: firstPlace + step * (place % columns), y: firstPlace + step * Math.floor(place / columns),
    }));
  }

  /** The final treasure, and what can be done about it. */
  private showBest({ option_list, can_enter_next }: Answer<19221>) {
    const chosen = option_list.find(({ selected }) => selected);
    this.best.updateData(chosen && { base_id: chosen.item_id, quantity: chosen.num });
    this.cpB5.visible = !chosen;
    this.cpB1.visible = !!chosen && can_enter_next === 1;
    this.cpB4.visible = !!chosen && !can_enter_next;
  }

  // ---- the final treasure is chosen

  /** On a fresh layer it shows in the middle; then light runs over all cells, and hides what lies in them. */
  private choose() {
    const { record } = this;
    if (!record) return g.SwingGiftCtrl.send19221(this.activity);
    this.showBest(record);
    const chosen = record.option_list.find(({ selected }) => selected);
    if (record.cur_layer_times || !chosen) return;
    this.cells[middle - 1]?.show(chosen);
    g.Schedule.removeTimesCall(this.sweepTimer);
    this.sweepTimer = g.Schedule.onceCall(untilSweep, () => this.sweep(0));
  }

  private sweep(column: number) {
    if (column === columns) return g.SwingGiftCtrl.send19222();
    const { x, y } = this.cornerOf(column);
    Object.assign(this.light, { x: x + 7, y: y + 7 }).playAni();
    this.sweepTimer = g.Schedule.onceCall(perColumn, () => {
      for (const [place, cell] of this.cells.entries()) if (place % columns === column) cell.updateData();
      this.sweep(column + 1);
    });
  }

  // ---- a cell is dug

  private dig({ index }: Answer<19224>) {
    const { record } = this;
    if (!record) return g.SwingGiftCtrl.send19221(this.activity);
    this.showBest(record);
    this.open();
    this.digging = record.treasure_list.find(one => one.index === index);
    Object.assign(this.spade, this.cornerOf(index - 1)).playAni();
    g.SoundMgr.playSound(digSound);
    for (const timer of this.digTimers.splice(0)) g.Schedule.removeTimesCall(timer);
    this.digTimers.push(g.Schedule.onceCall(opened, this.open, this), g.Schedule.onceCall(gained, this.gain, this));
    this.isDigging = true;
    this.countSpades();
  }

  /** What the spade has brought up shows. */
  private open() {
    const { digging } = this;
    this.digging = undefined;
    if (digging) this.cells[digging.index - 1]?.updateData(digging);
  }

  private gain() {
    this.isDigging = false;
    showDug();
  }

  private cornerOf(place: number) {
    const { x, y } = this.cellAt(place);
    return { x: x - firstPlace, y: y - firstPlace };
  }

  private effect(id: number): AnimationNode {
    return this.showGroup.addChild(g.GlobalCtrl.getAnimation(id, EResHttpItemType.uiEft));
  }

  override onDestroy(): void {
    for (const timer of [...this.digTimers, this.sweepTimer]) g.Schedule.removeTimesCall(timer);
    // Who leaves while the spade moves sees at once what it brings up; who leaves play sees nothing.
    if (this.isDigging && this.record) showDug();
    this.best.destroy();
    for (const one of this.cells) one.vRDestroy();
    super.onDestroy();
  }
}

/** A cell: its lid, or what lies open. */
export class SdgcActItem extends VRdBase<Cell | undefined> {
  declare item: Group;
  declare lidImg: DisplayObject;
  /** On the lid under which the final treasure will lie, before one is chosen. */
  declare markImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SdgcActItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, true));
    this.button(this, this.dig);
  }

  /** Nothing closes it, and leaves it as it was otherwise. */
  updateData(cell?: Cell): void {
    if (cell) this.data = cell;
    this.show(cell);
    this.markImg.visible = !!cell && !cell.item_id && cell.index === middle && !this.isChosen;
  }

  /** Shows an item, whatever lies here. */
  show(prize?: Pick<Cell, 'item_id' | 'num'>): void {
    this.slot.updateData(prize?.item_id ? { base_id: prize.item_id, quantity: prize.num } : undefined);
    this.lidImg.visible = !prize?.item_id;
    this.markImg.visible = false;
  }

  /** The final treasure is known. */
  private get isChosen(): boolean {
    return !!g.SwingGiftCtrl.getCurlModel().scmd19221Data?.final_id;
  }

  /** While light runs over the cells nobody digs yet. */
  private dig() {
    const { index, status = 1 } = this.data ?? {};
    if (status < 0) return this.isChosen || g.ViewMgr.showTips('请先选择终极宝物');
    if (index && status !== 1) g.SwingGiftCtrl.send19224(index);
  }
}
