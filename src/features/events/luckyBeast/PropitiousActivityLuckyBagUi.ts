/*
 * Shows whether the lucky bag can be grabbed now, and counts down to its end or to the next one.
 * Showing the window asks for the bag's state; each bag event then runs refresh, which sets
 * button, picture, effect and time anew from the model. The button only sends the request, and the
 * display changes with the next event.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { bagStatus } from './beast.ts';
import { LUCKY_BAG_EVT } from './PropitiousActivityConst.ts';

const openBag = 1000219;

/** The bag that the beast scatters at noon and in the evening. */
export class PropitiousActivityLuckyBagUi extends Popup {
  declare lootBtn: Button;
  declare bagImg: DisplayObject;
  declare modelGroup: Group;
  declare timeLab: Label;
  private effect?: AnimationNode | BonesAni;
  private readonly countdown = new Countdown();

  constructor() {
    super('PropitiousActivityLuckyBagSkin', g.PropitiousActivityCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.lootBtn, () => g.PropitiousActivityCtrl.send19064());
    this.aDEvtLit(LUCKY_BAG_EVT, this.refresh, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.PropitiousActivityCtrl.send19063();
  }

  private refresh() {
    // Before the first answer everything counts as 0.
    const { gift_status = 0, gift_next_time = 0, gift_end_time = 0 } = g.PropitiousActivityCtrl.getCurlModel().scmd19063Data ?? {};
    const isOpen = gift_status === bagStatus.open;
    this.lootBtn.touchEnabled = isOpen;
    setComponentGray(this.lootBtn, isOpen);
    this.bagImg.visible = !isOpen;
    // An effect already running is kept, so repeated refreshes don't pile up several.
    if (isOpen) this.effect ??= Object.assign(loopEffect(this.modelGroup, openBag), { scaleX: 2, scaleY: 2 });
    else this.dropEffect();
    // Stopped first, because neither branch below may start a new count, and the old one would go
    // on overwriting the text.
    this.countdown.stop();
    this.timeLab.text = g.RoleCtrl.getRoleInfo()?.isHasGuild ? '福袋已派发完毕' : '请先加入宗门';
    // An open bag without an end time falls through to the next time; with neither, the sentence
    // set above stays.
    if (isOpen && gift_end_time) this.count(gift_end_time, '剩余时间  ');
    else if (gift_next_time) this.count(gift_next_time, '抢福袋倒计时  ');
  }

  private count(end: number, words: string) {
    // With nothing left the label is emptied, until another refresh fills it.
    this.countdown.start(end, left => this.timeLab.text = left ? words + getTimeFormat(left) : '');
  }

  private dropEffect() {
    this.effect?.destroy();
    this.effect?.removeFromParent();
    // Forgetting it lets refresh build a new effect when a bag opens again.
    this.effect = undefined;
  }

  override onDestroy(): void {
    // A count still running would go on writing to the label of a destroyed window.
    this.countdown.stop();
    this.dropEffect();
    super.onDestroy();
  }
}
