import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/RechargeConst.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { showTimeLeft } from './timeLeft.ts';

/** Tells that packs of 仙元 bring more for some days. */
export class XianYuanReturnUi extends Popup {
  declare timeLab: Label;
  declare goBtn: Button;
  private readonly countdown = new Countdown();

  constructor() {
    super('XianYuanReturnUiSkin', g.RechargeCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.goBtn, () => g.RechargeCtrl.showRechargeView(tabType.yuanJing));
  }

  override onShow(): void {
    super.onShow();
    this.countdown.start(g.RechargeCtrl.rebateEnd(), left => {
      if (left) showTimeLeft(this.timeLab, '剩余时间：', left);
      else this.timeLab.text = '';
    });
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
  }
}
