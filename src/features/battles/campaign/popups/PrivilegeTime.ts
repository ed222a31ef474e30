import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { getTimeFormat2 } from '../../../../core/utils/time.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { idlingGift } from '../HangupModel.ts';

const forGood = -1;

/** How long the player still has the privilege that adds to his idle income; or else the way to it. */
export class PrivilegeTime {
  private readonly countdown = new Countdown();

  constructor(private readonly label: Label, private readonly way: DisplayObject, private readonly before = '剩余') {}

  show(): void {
    const end = g.WelfareCtrl.getCurlModel().getPrivilegeGiftEndTime(idlingGift);
    const isRunning = end > g.NetMgr.getTime();
    this.label.visible = isRunning || end === forGood;
    this.way.visible = !this.label.visible && !g.GameConfig.isShieldCharge;
    this.countdown.stop();
    if (!isRunning) this.label.text = end === forGood ? '已购买' : '';
    else this.countdown.start(end, left => left ? this.label.text = this.before + getTimeFormat2(left) : this.show());
  }

  destroy(): void {
    this.countdown.stop();
  }
}
