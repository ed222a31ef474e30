/*
 * Prepares what popups about gifts have in common: the owned count, the bar for how many to open,
 * and the buttons. A subclass calls showGift once it knows the gift. The taps are wired at
 * creation but ask for baseId and use only when they happen, so the subclass must have stored its
 * gift by then.
 */
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import { EWayType, type WayType } from '../../../../ui/tips/TipsConst.ts';
import { BagTips } from '../tips/ItemTips.ts';
import { mostAtOnce } from './limits.ts';

/** The base of popups about gifts. One that lies in the bag can be opened there, as often as there are any. */
export abstract class GiftTips extends BagTips {
  declare bar: ComHSliderBar;
  declare getWayBtn: Button;
  declare useBtn: Button;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onTap(this.useBtn, () => this.use());
    this.onTap(this.getWayBtn, () => {
      g.GetWayCtrl.showGetWayUi(this.baseId);
      return false;
    });
  }

  protected abstract get baseId(): number;

  /** It stays open if this answers false. */
  protected abstract use(): void | false;

  protected showGift(row: ItemRow, wayType: WayType, quantity: number): void {
    this.showOwned([], row);
    // showOwned has just written this label as plain text, so the coloured number has to be set
    // after it.
    HtmlUtil.setHtml(this.countLabel, `拥有数量：${HtmlUtil.color(g.PropsCtrl.getGoodsNumByBaseId(row.base_id), '#FFE955')}`);
    const isOwn = wayType === EWayType.backpack;
    setVisibleAndLayout(this.bar, isOwn);
    // A stack of 40000 gives min(40000, 32767) = 32767; a smaller one can be opened whole.
    this.bar.setMaxNum(Math.min(quantity, mostAtOnce));
    this.bar.setCurNum(1);
    this.offer(...[row.link && this.getWayBtn, isOwn && this.useBtn].filter(one => !!one));
  }
}
