import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { ReturnedVo } from './records.ts';
import { GoodsRndr } from '../../../../ui/item/GoodsRndr.ts';

/** A question before something goes, with all that comes back for it. */
export abstract class ReturnsPopup extends Popup {
  declare descLabel: Label;
  declare goodsList: List;
  declare cancelBtn: Button;
  declare sureBtn: Button;

  protected abstract agree(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = GoodsRndr;
    this.button(this.cancelBtn, this.onHide);
    this.button(this.sureBtn, this.agree);
  }

  /** `text`: markup. */
  protected ask(text: string, returned: ReturnedVo[]): void {
    setHtml(this.descLabel, text);
    this.goodsList.dataProvider = new ArrayCollection(returned);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
