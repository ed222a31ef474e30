/** The windows of a run: who guards a cell, what trigrams give, and how it begins anew. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { HIBarSlot } from '../../../ui/heads/HIBarSlot.ts';
import { EItemType, EWayType } from '../../../ui/tips/TipsConst.ts';
import { ERtype, EXPLORATION_GUARD_EVT, EXPLORATION_TRIGRAMS_EVT } from './ElrConst.ts';

/** The guards of a cell, and what they leave behind. */
export class ElrFight extends Popup {
  declare titleLab: Label;
  declare powerLab: Label;
  declare heroGroup: Group;
  declare awardList: List;
  declare fightBtn: DisplayObject;
  private readonly heroes: HIBarSlot[];

  constructor() {
    super('ElrFightSk', g.ElrCtrl, 'panel');
    this.heroes = (this.heroGroup.children as Group[]).map(place => {
      const slot = new HIBarSlot(place);
      slot.setItemType(EItemType.itemType);
      slot.setWayType(EWayType.mzTips);
      slot.resetView();
      return slot;
    });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.fightBtn, () => {
      g.ElrCtrl.opBtle();
      this.onHide();
    });
    this.aDEvtLit(EXPLORATION_GUARD_EVT, this.showGuard, this);
  }

  private showGuard(event: Notice<typeof EXPLORATION_GUARD_EVT>) {
    const { heroLs, itemLs, fight } = event.getData();
    this.heroes.forEach((slot, place) => slot.updateData(heroLs[place]));
    this.powerLab.text = `战力：${StringUtil.convertNumber(fight)}`;
    if (!itemLs.length) return;
    this.titleLab.text = '怪物信息';
    this.awardList.dataProvider = new ArrayCollection(itemLs);
  }

  override onDestroy(): void {
    for (const slot of this.heroes) slot.destroy();
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}

/** Of the lines of attributes: how high one is, and how far apart they stand. */
const [lineHeight, gap, indent] = [24, 15, 34];
/** So many lines begin at the top; the window shows the highlighted one among those further down. */
const topLines = 5;
/** Below the list the window ends. */
const foot = 70;
const styles = { usual: 'newfontStyle36', reached: 'newfontStyle34' };

const lineOf = (text: string, style: string, x: number, y: number) => Object.assign(new Label(), { style, text, x, y });

/** What the trigrams that were found give to the player's heroes. */
export class ElrAttr extends Popup {
  declare panel: Group;
  declare ruleLab: Label;
  declare countLab: Label;
  declare baseGroup: Group;
  declare stepLab: Label;
  declare stepScroller: Scroller;
  declare stepGroup: Group;

  constructor() {
    super('ElrAttrSk', g.ElrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    HtmlUtil.setHtml(this.ruleLab, this.gLang(8905));
    this.aDEvtLit(EXPLORATION_TRIGRAMS_EVT, event => this.showAttributes(...event.getDataArray()), this);
  }

  private showAttributes(base: string[], steps: { num: number; desc: string }[], trigrams: number) {
    HtmlUtil.setHtml(this.countLab, StringUtil.format(this.gLang(8934), trigrams));
    const { baseGroup, stepGroup, stepScroller, stepLab } = this;
    baseGroup.removeChildren();
    for (const [index, text] of base.entries()) {
      baseGroup.addChild(lineOf(text, styles.usual, indent + baseGroup.width / 2 * (index % 2), gap + (gap + lineHeight) * Math.floor(index / 2)));
    }
    baseGroup.height = (gap + lineHeight) * Math.ceil(base.length / 2);
    stepLab.y = baseGroup.y + baseGroup.height + gap;
    stepScroller.y = stepLab.y + lineHeight + gap;
    stepScroller.height = this.panel.height - stepScroller.y - foot;
    stepGroup.removeChildren();
    const last = steps.at(-1)?.num ?? 0;
    let scroll = 0;
    for (const [index, { num, desc }] of steps.entries()) {
      const y = gap + (gap + lineHeight) * index;
      const isReached = trigrams >= num && trigrams - num < 10 || trigrams >= last && num === last;
      const style = isReached ? styles.reached : styles.usual;
      stepGroup.addChild(lineOf(`拥有${num}个`, style, indent, y));
      stepGroup.addChild(lineOf(desc, style, indent + stepGroup.width / 3, y));
      const isNearEnd = index >= steps.length - topLines;
      if (isReached) scroll = index > topLines ? y + lineHeight - stepScroller.height / (isNearEnd ? 1 : 2) : 0;
    }
    stepScroller.validateNow();
    stepScroller.scrollV = Math.max(0, scroll);
  }
}

/** All floors are cleared. It leads on only by beginning the last one anew. */
export class ElrFns extends ViewUiBase {
  declare sureBtn: DisplayObject;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ElrCtrl;
    this.skinName = 'ElrFnsSk';
    this.showMask();
    this.setMaskTouchEnable(true);
    this.setTweenObject(this.getChildByName('panel')!);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.sureBtn, () => g.ElrCtrl.sd20609(ERtype.rType3));
  }
}

/** The choice of what begins anew. */
export class ElrReset extends Popup {
  declare allLab: Label;
  declare floorLab: Label;
  declare floorBtn: DisplayObject;
  declare allBtn: DisplayObject;

  constructor() {
    super('ElrResetSk', g.ElrCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    HtmlUtil.setHtml(this.allLab, this.gLang(8903));
    HtmlUtil.setHtml(this.floorLab, this.gLang(8904));
    this.button(this.floorBtn, () => this.choose(() => g.ElrCtrl.altRs()));
    this.button(this.allBtn, () => this.choose(() => g.ElrCtrl.altDif()));
  }

  /** It closes at once; the question stays. */
  private choose(ask: () => void) {
    ask();
    this.onHide();
  }
}
