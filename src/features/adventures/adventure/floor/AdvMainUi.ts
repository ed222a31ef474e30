import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { numberToChinese } from '../../../../core/utils/numbers.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { loopEffect } from '../../../../ui/parts/loopEffect.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';
import {
  ADVENTURE_CELL_CHANGED_EVT, ADVENTURE_FIGHTER_EVT, ADVENTURE_FLOOR_EVT, ADVENTURE_KILL_BADGE_EVT, ADVENTURE_SUPPLIES_EVT, bossGrid,
  btnType, guardGrids, KILLS_EVT, NEXT_SGC,
} from '../AdvConst.ts';
import { AdvHeroSlot, selectHero } from '../heroes/AdvHeroSlot.ts';
import type { AdvFloorVo, AdvGridVo } from '../records.ts';
import { AdvBsGridItem, AdvGridItem } from './cells.ts';

const cells = 25;
const heroes = 6;
/** The light where the stairs begin. */
const portal = 1000215;

/** A floor of the adventure: its cells, who walks there, and what they carry. */
export class AdvMainUi extends ViewUiBase {
  declare tabBg: CustomImage;
  declare tabList: List;
  declare cp1: DisplayObject;
  /** Kills, potions for life and souls, merchant's tokens. */
  declare label1: Label;
  declare label2: Label;
  declare label3: Label;
  declare label4: Label;
  declare layerLabel: Label;
  declare remianTimeLabel: Label;
  declare target_red: DisplayObject;
  declare funGroup1: Group;
  declare funGroup2: Group;
  declare funGroup3: Group;
  declare funGroup4: Group;
  declare funBtn1: Group;
  declare funBtn2: Group;
  declare rankBtn: Group;
  declare wenhaoBtn: Group;
  declare gridGroup: Group;
  declare itemGroup: Group;
  /** The altar of the main boss, and the light that takes its place. */
  declare bigBossGrid: DisplayObject;
  declare enterEffectGroup: Group;
  private m_data?: AdvFloorVo;
  private gridList: AdvGridItem[] = [];
  private bossGridList: AdvBsGridItem[] = [];
  private itemList: AdvHeroSlot[] = [];
  private light?: DisplayObject;
  private ticker = 0;
  /** The icons float between two heights. */
  private tweenY = -34;
  private readonly minY = -44;
  private readonly maxY = -34;
  private isAdd = false;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.AdvCtrl;
    this.skinName = 'AdvMainUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'gszd_tab_gszd', '古神之地');
    const { btn1, btn2, btn3, btn4, btn5, btn6, btn7, btn8 } = btnType;
    const buttons = [
      [this.funGroup1, btn1], [this.funGroup2, btn2], [this.funGroup3, btn3], [this.funGroup4, btn4], [this.funBtn1, btn5], [this.funBtn2, btn6],
      [this.rankBtn, btn7], [this.wenhaoBtn, btn8],
    ] as const;
    for (const [part, button] of buttons) this.button(part, () => g.AdvCtrl.clkMainUiBtn(button));
    this.button(this.cp1, () => g.AdvCtrl.closeMainUi(), EBtnSoundType.voice3);
    this.buildCells();
    this.aDEvtLit(ADVENTURE_FLOOR_EVT, event => this.showFloor(event.getData()), this);
    this.aDEvtLit(ADVENTURE_FIGHTER_EVT, event => void selectHero(this.itemList, event.getData()), this);
    this.aDEvtLit(ADVENTURE_CELL_CHANGED_EVT, event => this.showGrid(event.getData()), this);
    this.aDEvtLit(KILLS_EVT, event => this.label1.text = `${event.getData()}`, this);
    this.aDEvtLit(ADVENTURE_SUPPLIES_EVT, event => this.showSupplies(event.getDataArray()), this);
    this.aDEvtLit(ADVENTURE_KILL_BADGE_EVT, event => this.target_red.visible = event.getData().isRed, this);
    this.ticker = g.Schedule.timesCall(30, 0, this.tick, this);
  }

  private buildCells() {
    for (let id = 1; id <= cells; id++) {
      const view = this.gridGroup.getChildByName(`grid${id}`) as Group;
      if (id === bossGrid || guardGrids.includes(id)) this.bossGridList.push(new AdvBsGridItem(view, id));
      else this.gridList.push(new AdvGridItem(view, id));
    }
    for (let place = 0; place < heroes; place++) {
      const slot = new AdvHeroSlot(this.itemGroup.getChildByName(`item${place}`) as Group);
      slot.updateData();
      this.itemList.push(slot);
    }
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    this.light?.destroy();
    for (const one of [...this.gridList, ...this.bossGridList, ...this.itemList]) one.destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }

  // ---- the run

  private showFloor(floor: AdvFloorVo) {
    this.m_data = floor;
    this.label1.text = `${floor.killNum}`;
    this.showSupplies([floor.lfPotion, floor.slPotion, floor.cShop]);
    this.layerLabel.text = StringUtil.format('古神之地  第[0]层', numberToChinese(floor.cLayer));
    for (const grid of floor.gridLs) this.showGrid(grid);
    for (const [place, slot] of this.itemList.entries()) {
      slot.updateData(floor.heroLs[place]);
      slot.select(false);
    }
    this.tick();
  }

  private showSupplies(counts: readonly number[]) {
    for (const [index, label] of [this.label2, this.label3, this.label4].entries()) label.text = `${counts[index]}`;
  }

  private showGrid(grid: AdvGridVo) {
    [...this.gridList, ...this.bossGridList].find(({ gridId }) => gridId === grid.id)?.updateData(grid);
    if (grid.id === bossGrid) this.showPortal(grid.isOpen > 0 && grid.eId === NEXT_SGC);
  }

  /** The stairs have appeared where the main boss stood. */
  private showPortal(isThere: boolean) {
    if (isThere) this.light ??= loopEffect(this.enterEffectGroup, portal);
    this.enterEffectGroup.visible = isThere;
    this.bigBossGrid.visible = !isThere;
  }

  // ---- time

  private tick() {
    if (!this.m_data) return;
    this.tweenY += this.isAdd ? .5 : -.5;
    if (this.tweenY <= this.minY) this.isAdd = true;
    if (this.tweenY >= this.maxY) this.isAdd = false;
    for (const one of this.gridList) one.tweenIconImg(this.tweenY);
    const left = this.m_data.eTime - g.NetMgr.getTime();
    this.remianTimeLabel.visible = left > 0;
    if (left > 0) this.remianTimeLabel.text = `古神重置时间：${convertActivityTime(left)}`;
  }
}
