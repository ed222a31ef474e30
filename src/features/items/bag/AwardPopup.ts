import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { growFromMiddle } from '../../../engine/display/press.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { ask, g, tell } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { getAwardTipsType as types, REWARD_POPUP_DRAW_EVT, REWARD_POPUP_EVT } from '../../../core/lists/BackpackConst.ts';
import { SOUND_GAINSOUND1 } from '../../../core/lists/LoadConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { EffTitleView } from '../../../ui/parts/EffTitleView.ts';
import { BagGAwItem } from './BagGAwItem.ts';
import type { AwardContent, Draw } from './rewards.ts';

/** Cells in a row, and the place of each. */
const columns = 4;
const [cellWidth, cellHeight, cellScale] = [137, 158, 1.2];
/** What the title and the buttons take of the window. */
const others = 480;
/** In ms: how fast the panel opens, how long the first cell waits, how soon each next one follows, and the rows to them. */
const times = { open: 100, first: 400, next: 200, scrollDelay: 50, scroll: 100 };

/** As many as there is room for; when there are more, a half one tells it. */
function rowsShown(rows: number): number {
  const most = Math.floor((g.GameWorld.winHeight - others) / cellHeight);
  return rows > most ? most - .5 : rows;
}

/** What was gained, cell by cell. What has come of a draw can be drawn again. */
export class BagGAwTips extends ViewUiBase {
  /** The panel. */
  declare group: Group;
  declare itemScroll: Scroller;
  declare goodsGroup: Group;
  declare effGroup: EffTitleView;
  /** Says that a tap closes it. */
  declare tipsImg: DisplayObject;
  declare btnGroup: Group;
  declare leftGp: Group;
  declare leftBtn: Button;
  declare rightBtn: Button;
  /** About rolling again: what has ended, and what it takes. */
  declare tipsLab2: Label;
  declare rightTipsLab: Label;
  /** The guide points at it. */
  declare guideClose: Group;
  private type: AwardContent['type'] = types.normal;
  private cells: BagGAwItem[] = [];
  /** The cell that appears next. */
  private next = 0;
  private draw: Draw = { type: 1, num: 1 };
  /** A guide goes on from here: taps beside its pointer don't close the popup before. */
  private isHeld = g.GuideCtrl.isGuideIng && !!ask('GuideCtrl', 'isGetRewardGuide');
  /** The cells wait for their turn on this. */
  private readonly turns = {};

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'BagGAwTipsSkin';
    this.vCtrl = g.BackpackCtrl;
    this.showMask();
    this.setMaskTouchEnable(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemScroll.visible = false;
    for (const part of [this.tipsImg, this.tipsLab2, this.rightTipsLab, this.btnGroup]) setVisibleAndLayout(part, false);
    for (const part of [this.group, this.itemScroll, this.m_maskImage]) this.addVTapLit(part, this.closeByTap);
    this.button(this.leftBtn, this.onHide);
    this.button(this.rightBtn, this.goOn);
    this.aDEvtLit(REWARD_POPUP_EVT, event => this.showContent(event.getData()), this);
    this.aDEvtLit(REWARD_POPUP_DRAW_EVT, event => this.offerDraw(event.getData()), this);
  }

  // ---- opening and closing

  override onShow(): void {
    super.onShow();
    disposeDataGroup(this.effGroup.effGroup);
    this.effGroup.playEff(EffID.EFF_1000084, EffID.EFF_1000083, false);
    growFromMiddle(this.group);
    this.group.scaleY = 0;
    tween(this.group).to({ scaleY: 1 }, times.open).call(this.opened, this);
  }

  private opened() {
    this.itemScroll.visible = true;
    this.tipsImg.visible = this.tipsImg.includeInLayout;
    this.reveal();
    g.SoundMgr.playSound(SOUND_GAINSOUND1);
    if (this.isHeld) tell('GuideCtrl', 'guideGetAwardUiHandler');
  }

  /** A guide that has ended otherwise holds nothing. */
  private closeByTap() {
    if (this.isHeld && g.GuideCtrl.isGuideIng) return;
    this.maskClickFuncCall();
    this.onHide();
  }

  override onDestroy(): void {
    super.onDestroy();
    g.BackpackCtrl.closeGetAwardUi();
    for (const one of [this.turns, this.group, this.itemScroll]) removeTweens(one);
    disposeDataGroup(this.goodsGroup);
    this.effGroup.destroy();
  }

  // ---- the rewards

  private showContent({ type, heroList, goodsList, is_again }: AwardContent) {
    disposeDataGroup(this.goodsGroup);
    this.type = type;
    this.next = 0;
    this.cells = [...heroList.map(hero => new BagGAwItem(hero, true)), ...goodsList.map(item => new BagGAwItem(item))];
    for (const [index, cell] of this.cells.entries()) {
      cell.setPos(5 + (index % columns + .5) * cellWidth, (Math.floor(index / columns) + .5) * cellHeight);
      this.goodsGroup.addChild(Object.assign(cell, { scaleX: cellScale, scaleY: cellScale, visible: false }));
      // It opens a tip, and the popup stays.
      cell.addEventListener('tap', event => event.stopPropagation());
    }
    const rows = Math.ceil(this.cells.length / columns);
    this.goodsGroup.width = 5 + Math.min(this.cells.length, columns) * cellWidth;
    this.goodsGroup.height = rows * cellHeight;
    this.itemScroll.height = rowsShown(rows) * cellHeight;
    this.itemScroll.scrollV = 0;
    this.showWays();
    if (is_again) this.reveal();
  }

  /** One after the other. */
  private reveal() {
    removeTweens(this.turns);
    if (this.cells.length) tween(this.turns).wait(times.first).call(this.showNext, this);
  }

  private showNext() {
    const cell = this.cells[this.next];
    if (!cell) return this.showButtons(this.isDraw || this.type === types.dice);
    const row = this.next++ / columns;
    if (row && Number.isInteger(row)) this.scrollTo(row);
    cell.startTween();
    tween(this.turns).wait(times.next).call(this.showNext, this);
  }

  /** Brings a row into view. */
  private scrollTo(row: number) {
    const { itemScroll, goodsGroup } = this;
    const whole = (row + 1) * cellHeight - itemScroll.height;
    const scrollV = Math.min(Math.max(0, row * 140 - 30, whole), goodsGroup.height - itemScroll.height);
    tween(itemScroll).wait(times.scrollDelay).to({ scrollV }, times.scroll);
  }

  // ---- where to go from here

  private get isDraw(): boolean {
    return this.type === types.general || this.type === types.treasure;
  }

  private showWays() {
    const isDice = this.type === types.dice;
    this.showButtons(isDice);
    this.tipsImg.includeInLayout = !isDice && !this.isDraw;
    this.tipsImg.visible = this.tipsImg.includeInLayout && this.itemScroll.visible;
    setVisibleAndLayout(this.leftGp, !isDice);
    setVisibleAndLayout(this.tipsLab2, isDice);
    setVisibleAndLayout(this.rightTipsLab, isDice && !g.RoleCtrl.getRoleInfo()?.every_day_charge);
    if (this.type === types.general) this.rightBtn.label = `再招${ask('GnrlCtrl', 'sRlmNum') || 1}次`;
    if (isDice) this.offerRoll();
  }

  private showButtons(isShown: boolean) {
    setVisibleAndLayout(this.btnGroup, isShown);
  }

  private offerRoll() {
    const { round, max_round } = ask('DiceCtrl', 'infoDt') ?? {};
    const isLast = round === max_round;
    this.setLangByKey(this.tipsLab2, 8209);
    HtmlUtil.setHtml(this.rightTipsLab, isLast ? '' : this.gLang(8206));
    this.rightBtn.label = isLast ? '结束行动' : '重置地图';
  }

  private offerDraw({ type, num }: Draw) {
    this.draw = { type: type || 1, num: num || 1 };
    const many = this.draw.type === 1 ? 15 : 10;
    this.rightBtn.label = `再探秘${this.draw.num === 2 ? many : 1}次`;
  }

  private goOn() {
    if (this.type === types.general) tell('GnrlCtrl', 'clickAgain');
    else if (this.type === types.dice) this.leaveMap();
    else tell('XunBCtrl', 'startTreasure', this.draw.type, this.draw.num, 1);
  }

  /** On to the next map; after the day's last one there is none. */
  private leaveMap() {
    this.onHide();
    tell('DiceCtrl', 'onResetBtn');
  }

  // ---- the guide

  override guideProgress(step: GuideStep) {
    this.isHeld = false;
    this.guideClose.visible = true;
    return super.guideProgress(step);
  }

  override onNextStep(step: GuideStep): void {
    this.guideClose.visible = false;
    super.onNextStep(step);
    this.onHide();
  }
}
