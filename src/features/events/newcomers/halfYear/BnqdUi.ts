import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { timeLeft } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HALF_YEAR_GIFT_EVT, HALF_YEAR_GIFT_TAKEN_EVT } from './BnqdConst.ts';

/** The gift for half a year. */
export class BnqdUi extends Popup {
  declare getBtn: Button;
  declare red: DisplayObject;
  declare giftLab: Label;
  declare timeLab: Label;

  constructor() {
    super('BnqdUiSkin', g.BnqdCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.getBtn, () => g.BnqdCtrl.send19361());
    this.aDEvtLit(HALF_YEAR_GIFT_EVT, this.showGift, this);
    this.aDEvtLit(HALF_YEAR_GIFT_TAKEN_EVT, this.showTaken, this);
  }

  override onShow(): void {
    super.onShow();
    g.BnqdCtrl.send19360();
  }

  private showGift(event: Notice<typeof HALF_YEAR_GIFT_EVT>) {
    const [{ eTime, giftList: [gift] }, isRed] = event.getDataArray();
    this.red.visible = isRed;
    this.giftLab.text = `${gift.name}  x${gift.num}`;
    const left = eTime - g.NetMgr.getTime();
    this.timeLab.text = timeLeft(left);
  }

  private showTaken() {
    this.getBtn.label = '已领取';
    this.getBtn.enabled = this.red.visible = false;
  }
}
