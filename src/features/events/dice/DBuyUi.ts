import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { DICE_MISSING_EVT } from './DiceConst.ts';

/** Offers the dice that a throw lacks. */
export class DBuyUi extends Popup {
  declare lackLabel: Label;
  declare priceLabel: Label;
  declare countLabel: Label;
  declare buyBtn: Button;
  declare cancelBtn: Button;
  private count = 0;

  constructor() {
    super('DBuyUiSk', g.DiceCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.buyBtn, () => g.DiceCtrl.buyDice(this.count));
    this.button(this.cancelBtn, this.onHide);
    this.aDEvtLit(DICE_MISSING_EVT, event => this.show(...event.getDataArray()), this);
  }

  private show(message: string, _cost: number, _owned: number, count: number, total: number) {
    this.count = count;
    HtmlUtil.setHtml(this.lackLabel, message);
    HtmlUtil.setHtml(this.priceLabel, `是否花费<font color='#448822'>${total}</font>`);
    HtmlUtil.setHtml(this.countLabel, `购买 <font color='#da720d'>骰子</font>x${count}`);
  }
}
