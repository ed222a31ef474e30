import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { SWORD_TRAINING_RETURNS_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { format } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { GoodsRndr } from '../../../../ui/item/GoodsRndr.ts';

/** The language text that names the price. */
const priceText = 5617;

/** Asks whether the training of a flying sword is to be undone, and shows what comes back. */
export class HrsReUi extends Popup {
  declare rewardList: List;
  declare priceLabel: Label;
  declare cancelBtn: Button;
  declare sureBtn: Button;
  private itemId = 0;

  constructor() {
    super('HrsReSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rewardList.itemRenderer = GoodsRndr;
    this.button(this.cancelBtn, this.onHide);
    this.button(this.sureBtn, () => {
      g.HeroCtrl.sd20062(this.itemId);
      this.onHide();
    });
    this.aDEvtLit(SWORD_TRAINING_RETURNS_EVT, event => {
      const [rewards, itemId, price] = event.getDataArray();
      this.itemId = itemId;
      this.rewardList.dataProvider = new ArrayCollection(rewards);
      setHtml(this.priceLabel, format(this.gLang(priceText), price));
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.rewardList);
    super.onDestroy();
  }
}
