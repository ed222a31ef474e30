import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g, tell } from '../../../../core/g.ts';
import { PURCHASE_OFFER_EVT, purchaseType } from '../../../../core/lists/HeroConst.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** Asks before the player buys room for more heroes, or one more match of the ladder between zones. Stands above all screens. */
export class HBuyGUi extends Popup {
  override forceParent = g.ViewMgr.maxUpNode;
  declare descLabel2: Label;
  declare okBtn: Button;
  declare noBtn: Button;
  /** A `purchaseType`. */
  private kind = 0;

  constructor() {
    super('HBuyGUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, () => {
      if (this.kind === purchaseType.room) g.HeroCtrl.send20007();
      if (this.kind === purchaseType.match) tell('KfLolCtrl', 'send14313');
      this.onHide();
    });
    this.button(this.noBtn, this.onHide);
    this.aDEvtLit(PURCHASE_OFFER_EVT, event => {
      const [kind, price, text] = event.getDataArray();
      this.kind = kind;
      this.descLabel2.text = `${price}${text}`;
    }, this);
  }
}
