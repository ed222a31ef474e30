import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Ease } from '../../../engine/ease.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { getTimer } from '../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import { FIGURE_WORN_EVT } from '../../../core/lists/SettingConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { destroyAnimations, disposeDataGroup } from '../../../core/utils/display.ts';
import type { PosData } from '../../../core/utils/geometry.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import type { SmallIcon } from '../../../ui/item/SmallIcon.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import { playOnce } from '../../../ui/parts/playOnce.ts';
import { showFigure } from '../../contests/arena/figures.ts';
import { DAwardIt } from './DAwardIt.ts';
import {
  type BoardBubble, type BoardCell, type BoardInfo, DICE_BOARD_EVT, DICE_FIGURE_WALKS_EVT, DICE_ITEM_FOUND_EVT, DICE_PAID_TODAY_EVT,
  DICE_PROGRESS_EVT, DICE_ROLL_EVT, footing, type PathStep,
} from './DiceConst.ts';
import { DLumpIt } from './DLumpIt.ts';

const texts = { rules: 8202, recharge: 8207 };
const rolling = 1_000_305;
const complete = 100;
/** Pixels that the figure covers in a frame, and how large it is. */
const pace = 1.5;
const figureSize = .62;
/** Clouds hide the board while another map is laid out: where they wait, where they meet, and in ms how they come and go. */
const clouds = { away: 720, met: 140, come: 500, go: 800 };
/** In ms, and pixels: icons of what was found rise one after the other. */
const icons = { pace: 200, rise: 500, size: 50, from: -140, to: -210 };

/** The board: a track over a map, on which the player's figure goes as far as the die says. */
export class DiceUi extends ViewUiBase {
  declare landscape: Landscape;
  declare tileGroup: Group;
  declare bubbleGroup: Group;
  /** The figure, and above it the icons of what it finds. */
  declare walker: Group;
  declare figureGroup: Group;
  declare iconGroup: Group;
  /** What the season lets fall. */
  declare fallGroup: Group;
  declare rollGroup: Group;
  declare faceImg: Image;
  declare cloudLeft: DisplayObject;
  declare cloudRight: DisplayObject;
  declare roundLabel: Label;
  declare expBar: ProgressBar;
  declare expLab: Label;
  declare freeGroup: DisplayObject;
  declare freeLabel: Label;
  /** On the button: the next throw is free, or takes dice. */
  declare freeMark: DisplayObject;
  declare paidMark: DisplayObject;
  declare diceGroup: Group;
  declare diceIcon: SmallIcon;
  declare diceLabel: Label;
  declare chargeBg: DisplayObject;
  declare chargeLabel: Label;
  declare resetGroup: DisplayObject;
  declare resetLight: DisplayObject;
  declare resetBtn: Button;
  declare helpBtn: DisplayObject;
  declare rewardBtn: DisplayObject;
  declare throwBtn: DisplayObject;
  private info?: BoardInfo;
  private figure?: BonesAni;
  /** Icons that wait for their turn, and when the last one rose. */
  private readonly waitLs: string[] = [];
  private risenAt = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'DiceUiSk';
    this.vCtrl = g.DiceCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(texts.rules));
    this.button(this.rewardBtn, () => g.DiceCtrl.opDiceRwardUi());
    this.button(this.resetBtn, () => g.DiceCtrl.onResetBtn());
    this.button(this.throwBtn, () => g.DiceCtrl.clickDice());
    this.diceIcon.data = g.DiceCtrl.getInfoByKey<number>('dice_id');
    this.setLangByKey(this.chargeLabel, texts.recharge);
    // They cover the tabs too.
    for (const cloud of [this.cloudLeft, this.cloudRight]) this.parent?.parent?.addChild(cloud);
    this.aDEvtLit(DICE_BOARD_EVT, event => this.showBoard(...event.getDataArray()), this);
    this.aDEvtLit(DICE_FIGURE_WALKS_EVT, event => this.walk(event.getDataArray()[0]), this);
    this.aDEvtLit(DICE_PROGRESS_EVT, event => this.showInfo(event.getData()), this);
    this.aDEvtLit(DICE_ROLL_EVT, event => this.roll(event.getData()), this);
    this.aDEvtLit(DICE_PAID_TODAY_EVT, this.showReset, this);
    this.aDEvtLit(DICE_ITEM_FOUND_EVT, event => this.waitLs.push(event.getData()), this);
    this.addObjEvtLit(g.SettingCtrl.getCurlModel(), FIGURE_WORN_EVT, this.showFigure, this);
    this.addObjEvtLit(g.BackpackCtrl.getCurlModel(), bagChanged, this.showDice, this);
    g.Schedule.addFrameCall(this.raiseIcon, this);
    // The first throw doesn't wait for it.
    g.GlobalCtrl.preLoadAniRes(rolling, EResHttpItemType.uiEft);
  }

  override onDestroy(): void {
    g.Schedule.removeFrameCall(this.raiseIcon, this);
    for (const cloud of [this.cloudLeft, this.cloudRight]) {
      removeTweens(cloud);
      cloud.removeFromParent();
    }
    this.stop();
    this.clearBoard();
    destroyAnimations(this.figureGroup);
    disposeDataGroup(this.iconGroup);
    super.onDestroy();
    g.DiceCtrl.isLeft();
  }

  // ---- the board

  private showBoard(
    cells: BoardCell[], bubbles: BoardBubble[], background: string, place: PosData | undefined, facing: number, isNewRound: boolean,
  ) {
    this.stop();
    const build = () => this.build(cells, bubbles, background, place, facing);
    if (isNewRound) this.drawClouds(build);
    else build();
  }

  private build(cells: BoardCell[], bubbles: BoardBubble[], background: string, place: PosData | undefined, facing: number) {
    this.clearBoard();
    for (const cell of cells) this.tileGroup.addChild(new DLumpIt(cell));
    for (const bubble of bubbles) this.bubbleGroup.addChild(new DAwardIt(bubble));
    const path = `assets/ui/dice/${background}`;
    Object.assign(this.landscape, { picture: `${path}.jpg`, above: `${path}1.jpg`, below: `${path}2.jpg` });
    for (const one of this.fallGroup.children as Image[]) one.source = `fall_${background}`;
    if (!this.figure) this.showFigure();
    if (!place) return;
    this.figureGroup.scaleX = facing;
    Object.assign(this.walker, footed(place));
  }

  private clearBoard() {
    for (const group of [this.tileGroup, this.bubbleGroup]) disposeDataGroup(group);
  }

  private drawClouds(build: () => void) {
    const { cloudLeft, cloudRight } = this;
    const { away, met, come, go } = clouds;
    for (const [cloud, side] of [[cloudLeft, -1], [cloudRight, 1]] as const) {
      removeTweens(cloud);
      Object.assign(cloud, { x: side * away, visible: true });
      const coming = tween(cloud).to({ x: side * met }, come, Ease.quintOut);
      if (cloud === cloudRight) coming.call(build);
      coming.to({ x: -side * away }, go, Ease.quintIn).call(() => cloud.visible = false);
    }
  }

  private showFigure() {
    const looks = g.RoleCtrl.getRoleInfo()?.looks ?? [];
    const isNew = !this.figure;
    this.figure = showFigure(this.figure, looks, figureSize);
    if (isNew && this.figure) this.figureGroup.addChild(this.figure);
  }

  // ---- what is written around it

  private showInfo(info: BoardInfo) {
    this.info = info;
    const { round, max_round, freeTimes, percent, costBaseId } = info;
    this.roundLabel.text = `今日轮次：${round}/${max_round} `;
    this.freeLabel.text = freeTimes > 0 ? `免费次数：${freeTimes}` : '';
    this.freeMark.visible = freeTimes > 0;
    this.freeGroup.visible = freeTimes > 0;
    this.paidMark.visible = !this.freeMark.visible;
    Object.assign(this.expBar, { maximum: complete, value: percent });
    this.expLab.text = `${percent}%`;
    this.diceGroup.visible = costBaseId !== 0;
    this.showDice();
    this.showReset();
  }

  private showDice() {
    if (!this.info) return;
    const owned = g.PropsCtrl.findGoodsNum(g.DiceCtrl.getInfoByKey<number>('dice_id') ?? 0);
    const { costNum } = this.info;
    HtmlUtil.setHtml(this.diceLabel, `<font color='${owned >= costNum ? '#85F983' : '#FF6F57'}'>${owned}</font>/${costNum}`);
  }

  /** At a map's end the way leads on to the next one, if today has another. */
  private showReset() {
    if (!this.info) return;
    const { percent, round, max_round, isRecharge } = this.info;
    this.resetGroup.visible = percent === complete && round !== max_round;
    this.resetLight.visible = this.resetGroup.visible && isRecharge;
    this.chargeBg.visible = this.chargeLabel.visible = this.resetGroup.visible && !isRecharge;
  }

  // ---- a throw

  private roll(point: number) {
    this.faceImg.visible = false;
    this.clearRoll();
    playOnce(this.rollGroup, rolling, () => {
      this.clearRoll();
      Object.assign(this.faceImg, { source: `yt_icon_s${point}`, visible: true });
      g.DiceCtrl.roleMove();
    });
  }

  private clearRoll() {
    destroyAnimations(this.rollGroup);
    this.rollGroup.removeChildren();
  }

  /** From cell to cell; at the end the player sees what it was worth. */
  private walk([step, ...others]: PathStep[]) {
    if (!step) {
      this.stop();
      this.showReset();
      return g.DiceCtrl.showThrow();
    }
    const { walker, figureGroup } = this;
    const target = footed(step.pos);
    const { frameTime, globalSpeed } = g.GameConfig;
    figureGroup.scaleX = target.x < walker.x ? -1 : 1;
    this.figure?.playAni('move');
    const time = Math.floor(Math.hypot(target.x - walker.x, target.y - walker.y) / pace * frameTime / globalSpeed);
    tween(walker).to(target, time).call(() => {
      this.collect(step.ground);
      this.walk(others);
    });
  }

  private collect(cell: number) {
    const bubble = (this.bubbleGroup.children as DAwardIt[]).find(({ id }) => id === cell);
    bubble?.removeFromParent();
    bubble?.destroy();
    (this.tileGroup.children as DLumpIt[]).find(({ id }) => id === cell)?.hideImg();
    g.DiceCtrl.showReward(cell);
  }

  /** The figure stands, and the die is gone. */
  private stop() {
    removeTweens(this.walker);
    this.clearRoll();
    this.faceImg.visible = false;
    this.figure?.playAni('stand');
  }

  /** The latest first. */
  private raiseIcon() {
    const now = getTimer();
    if (!this.waitLs.length || now - this.risenAt < icons.pace) return;
    this.risenAt = now;
    const { size, from: y, to, rise } = icons;
    const icon = this.iconGroup.addChild(Object.assign(new CustomImage(), { width: size, height: size, x: -size / 2, y }));
    icon.loadCb = () => tween(icon).to({ y: to, alpha: 0 }, rise).call(() => icon.removeFromParent());
    icon.loadRemoteIcon(`item/${this.waitLs.pop()}.png`);
  }
}

const footed = ({ x, y }: PosData) => ({ x: x + footing.x, y: y + footing.y });
