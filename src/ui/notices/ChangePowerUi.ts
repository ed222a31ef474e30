import type { Group } from '../../engine/display/Group.ts';
import { Ease } from '../../engine/ease.ts';
import type { BitmapLabel } from '../../engine/text/BitmapLabel.ts';
import { startTick, stopTick } from '../../engine/ticker.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { EffID } from '../../core/global/ComCt.ts';
import { g } from '../../core/g.ts';
import type { Notice } from '../../core/mvc/event.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import { type PowerChangeVo, SHOW_CHANGE_POWER_VIEW } from './ChangePowerConst.ts';

/** However large a change is, it is counted in about so many steps. */
const steps = 50;
/** In ms: how fast it comes, and goes. */
const popTime = 240;
const fadeTime = 600;

/** The combat power runs from its old value to the new one, and is gone. Touches go through it. */
export class ChangePowerUi extends ViewUiBase {
  declare powerLabel: BitmapLabel;
  declare changePowerLabel: BitmapLabel;
  declare effGroup: Group;
  /** All of it. */
  declare boardGroup: Group;
  private change?: PowerChangeVo;
  /** What is being counted, and its step: below 0 for a loss. */
  private temp_power = 0;
  private gap = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'ChangePowerUiSkin';
    this.vCtrl = g.ChangePowerCtrl;
    this.touchChildren = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(SHOW_CHANGE_POWER_VIEW, this.show, this);
  }

  private show(event: Notice<typeof SHOW_CHANGE_POWER_VIEW>) {
    const { cur_power, last_power } = this.change = event.getData();
    const difference = cur_power - last_power;
    this.currentState = difference > 0 ? undefined : 'fall';
    this.changePowerLabel.text = `${Math.abs(difference)}`;
    // It keeps the room of the larger number, so that nothing trembles while it runs.
    this.powerLabel.text = `${Math.max(cur_power, last_power)}`;
    this.powerLabel.width = this.powerLabel.textWidth;
    this.powerLabel.text = `${last_power}`;
    this.temp_power = last_power;
    this.gap = Math.sign(difference) * Math.ceil(Math.abs(difference) / steps);
    loopEffect(this.effGroup, EffID.EFF_1000086);
    Object.assign(this.boardGroup, { scaleX: 0.6, scaleY: 0.6 });
    tween(this.boardGroup).to({ scaleX: 1, scaleY: 1 }, popTime, Ease.backOut);
    startTick(this.count, this);
  }

  private count() {
    const { change, temp_power, gap } = this;
    const { cur_power } = change!;
    const isDone = gap > 0 ? temp_power > cur_power : temp_power <= cur_power;
    this.powerLabel.text = `${isDone ? cur_power : temp_power}`;
    this.temp_power += gap;
    if (!isDone) return;
    stopTick(this.count, this);
    tween(this as ViewUiBase).to({ alpha: 0 }, fadeTime, Ease.linear).call(() => {
      g.ChangePowerCtrl.closeView();
      g.GuideCtrl.powerShown();
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    stopTick(this.count, this);
    removeTweens(this);
    removeTweens(this.boardGroup);
  }
}
