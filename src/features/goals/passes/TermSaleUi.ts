import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** Offers the paid side of a term: what it brings at once, and all that the term still holds. */
export abstract class TermSaleUi extends Popup {
  declare titleImg: CustomImage;
  /** The ground. */
  declare cp2: CustomImage;
  /** Both lists of rewards, in what scrolls them. */
  declare cp5: Scroller;
  declare cp6: List;
  declare cp7: Scroller;
  declare cp8: List;
  /** Buys it. */
  declare cp9: Button;

  constructor(skin: SkinName, ctrl: CtrlBase<any>) {
    super(skin, ctrl, 'cp1');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp9, () => {
      this.buy();
      this.onHide();
    });
  }

  protected abstract buy(): void;

  protected showSale(money: number, atOnce: RewardVo[], inAll: RewardVo[]): void {
    this.cp9.label = `￥${money}`;
    this.showBagItem(atOnce);
    this.showBagItem2(inAll);
  }

  protected showBagItem(goods: RewardVo[]): void {
    fill(this.cp5, this.cp6, goods);
  }

  protected showBagItem2(goods: RewardVo[]): void {
    fill(this.cp7, this.cp8, goods);
  }

  override onDestroy(): void {
    for (const list of [this.cp6, this.cp8]) disposeDataGroup(list);
    super.onDestroy();
  }
}

function fill(scroller: Scroller, list: List, goods: RewardVo[]) {
  scroller.stopAnimation();
  scroller.scrollH = 0;
  list.dataProvider = new ArrayCollection(goods);
}
