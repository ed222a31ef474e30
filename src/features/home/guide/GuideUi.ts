import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { startTick, stopTick } from '../../../engine/ticker.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { GUIDE_TARGET_EVT } from './GuideConst.ts';
import type { GuideStep } from './GuideModel.ts';

/** The light on the part, the sign that a tap has missed it, and what plays on the skip button. */
const effects = { light: 1000098, miss: 1000099, skip: 1000163 };
/** In ms: half a beat of the finger; how long the skip button waits, and takes to show. */
const times = { beat: 350, skipDelay: 2000, skipFade: 2000 };
/** So far around the finger's point a tap always goes through: no part that is pointed at is smaller. */
const reach = 30;
/** The bubble keeps so far from the edges of the screen. */
const margin = 12;
/** Above or below what is pointed at, it begins so far away, where its tail does. */
const distance = { above: 78, below: 120 };
/** From the lower edge of the screen to above the notice of changed power. */
const powerRoom = 190;
/** These parts are pointed at above their middle, by so many pixels. */
const raised: Record<string, number | undefined> = {
  upGroup_guideGroup_travelGroup: 25, contentGroup_upGroup_welfareGroup: 13, contentGroup_upGroup_sevenDays: 13,
};

/** Points a finger at a part, and lets only that be tapped. */
export class GuideUi extends ViewUiBase {
  /** Catches all touches but those on the part; nobody sees it. */
  declare rectGroup: Group;
  declare group: Group;
  declare mouseImg: Image;
  declare effectGroup: Group;
  /** The bubble with its tail. */
  declare txtGroup: Group;
  declare bubble: Group;
  declare descLabel: Label;
  declare nextStepBtn: Group;
  private guideId = 0;
  private readonly centre = { x: -1, y: -1 };
  private light?: DisplayObject;
  private miss?: AnimationNode;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'GuideUiSkin';
    this.vCtrl = g.GuideCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.group.touchEnabled = false;
    const isOutside = (x: number, y: number) => (Math.abs(x - this.centre.x) > reach || Math.abs(y - this.centre.y) > reach)
      && !g.GuideCtrl.isOnPart(this.rectGroup.localToGlobal(x, y));
    this.rectGroup.hitArea = { contains: isOutside };
    this.nextStepBtn.visible = false;
    this.nextStepBtn.y += g.GameWorld.haireHeight;
    this.addVTapLit(this.rectGroup, this.showMiss);
    this.addVTapLit(this.nextStepBtn, () => g.GuideCtrl.skipGuide(this.guideId));
    this.aDEvtLit(GUIDE_TARGET_EVT, this.pointAtPart, this);
  }

  private pointAtPart(event: Notice<typeof GUIDE_TARGET_EVT>) {
    const [target, step] = event.getDataArray();
    this.guideId = step.guideId;
    this.offerSkip(step.skip === 1);
    this.validateNow();
    Object.assign(this.centre, this.centreOf(target, step));
    this.moveFinger();
    this.light ??= loopEffect(this.effectGroup, effects.light);
    Object.assign(this.light, this.centre, { touchEnabled: false, touchChildren: false });
    this.showBubble(step);
  }

  private centreOf(target: DisplayObject, { targetPath }: GuideStep) {
    const { x, y } = g.GameWorld.convertWorldToViewPos(target.localToGlobal(target.width / 2, target.height / 2));
    return { x, y: y - (raised[targetPath] ?? 0) };
  }

  /** It glides from where it pointed last. */
  private moveFinger() {
    const { mouseImg, centre: { x, y } } = this;
    const guide = g.GuideCtrl;
    removeTweens(mouseImg);
    Object.assign(mouseImg, { visible: true, scaleX: 1, scaleY: 1 });
    if (guide.starX === -1 && guide.starY === -1) {
      Object.assign(mouseImg, { x, y });
      this.beat();
    } else {
      Object.assign(mouseImg, { x: guide.starX, y: guide.starY });
      tween(mouseImg).to({ x, y }, Math.hypot(x, y) / 2).call(this.beat, this);
    }
    Object.assign(guide, { starX: x, starY: y });
  }

  private beat() {
    tween(this.mouseImg, { loop: true }).to({ scaleX: 0.8, scaleY: 0.8 }, times.beat).to({ scaleX: 1, scaleY: 1 }, times.beat);
  }

  private showBubble({ txt, arrow_type }: GuideStep) {
    this.txtGroup.visible = !!txt;
    if (!txt) return;
    setHtml(this.descLabel, txt);
    (this as Component).currentState = `arrow_type_${[1, 2, 3, 4].includes(arrow_type) ? arrow_type : 1}`;
    Object.assign(this.txtGroup, this.centre);
    this.placeBubble(arrow_type === 2);
    startTick(this.makeRoom, this);
  }

  /** It lies in the middle of its tail, unless it would leave the screen there. */
  private placeBubble(isBelow: boolean) {
    this.validateNow();
    const { bubble, centre: { x } } = this;
    const most = g.GameWorld.winWidth - bubble.width - margin;
    bubble.x = Math.max(margin, Math.min(x - bubble.width / 2, most)) - x;
    bubble.y = isBelow ? distance.below : -distance.above - bubble.height;
  }

  /** A bubble low on the screen waits until the player has seen by how much his power has changed. */
  private makeRoom() {
    const { bubble, centre: { y } } = this;
    const isLow = y + bubble.y + bubble.height > g.GameWorld.winHeight - powerRoom;
    this.txtGroup.alpha = isLow && g.ViewMgr.isUpViewVisible(ViewConst.changePowerUi) ? 0 : 1;
  }

  private offerSkip(isOffered: boolean) {
    const { nextStepBtn } = this;
    removeTweens(nextStepBtn);
    nextStepBtn.visible = false;
    if (!isOffered) return;
    if (!nextStepBtn.getChildByName('shine')) loopEffect(nextStepBtn, effects.skip).name = 'shine';
    nextStepBtn.alpha = 0;
    tween(nextStepBtn).wait(times.skipDelay).set({ visible: true }).to({ alpha: 1 }, times.skipFade);
  }

  /** A tap beside the part. */
  private showMiss({ stageX: x, stageY: y }: TouchEvent) {
    this.miss ??= this.addChild(g.GlobalCtrl.getAnimation(effects.miss, EResHttpItemType.uiEft));
    Object.assign(this.miss, g.GameWorld.convertWorldToViewPos({ x, y }), { visible: true, touchEnabled: false, touchChildren: false });
    this.miss.playAni(1);
  }

  override onDestroy(): void {
    super.onDestroy();
    stopTick(this.makeRoom, this);
    for (const one of [this.mouseImg, this.nextStepBtn]) removeTweens(one);
  }
}
