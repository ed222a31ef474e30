/** How many of a stack to use, to sell, or to make of its pieces. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp, ITEM_BATCH_USE_EVT, ITEM_SALE_EVT, PIECES_COMBINING_EVT, sellGoodsType } from '../../../../core/lists/BackpackConst.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import type { ComNumberBarUi } from '../../../../ui/parts/ComNumberBarUi.ts';
import { EntryPopup } from './EntryPopup.ts';
import { mostAtOnce } from './limits.ts';

/** All of a stack to begin with, and at least one. */
function offerAll(bar: ComHSliderBar, { quantity = 0 }: ItemRecord) {
  bar.setMinNum(1);
  bar.setMaxNum(quantity);
  bar.setCurNum(quantity);
}

/** Uses many of a stack at once. */
export class BagBUseUi extends EntryPopup {
  declare mainCon: Group;
  declare numberBar: ComHSliderBar;

  constructor() {
    super('BagBUseUiSkin', 'mainCon');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.takeItem(ITEM_BATCH_USE_EVT, true);
  }

  protected override showItem(item: ItemRecord, row: ItemRow): void {
    super.showItem(item, row);
    offerAll(this.numberBar, item);
  }

  protected confirm(): void {
    const { base_id = 0, id = 0 } = this.item;
    g.BackpackCtrl.useGoods(base_id, id, this.numberBar.getCurNumber());
    this.onHide();
  }
}

/** Sells some of a stack. */
export class BagSGUi extends EntryPopup {
  declare bar: ComHSliderBar;
  declare priceLabel: Label;
  declare countLabel: Label;
  declare totalLabel: Label;
  /** The currency, beside the price of one and beside that of all. */
  declare priceImg: Image;
  declare totalImg: Image;

  constructor() {
    super('BagSGUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.takeItem(ITEM_SALE_EVT);
  }

  protected override showItem(item: ItemRecord, row: ItemRow): void {
    super.showItem(item, row);
    const [price] = row.sell_prize || [];
    const each = price?.num ?? 0;
    this.priceImg.source = this.totalImg.source = price?.label && g.GlobalCtrl.getAssetsImgByLabel(price.label);
    this.priceLabel.text = `${each}`;
    this.bar.setBackFun(count => {
      this.countLabel.text = `${count}`;
      this.totalLabel.text = `${count * each}`;
    });
    offerAll(this.bar, item);
  }

  protected confirm(): void {
    g.BackpackCtrl.sendSellGoods(sellGoodsType.backpack, [{ id: this.item.id!, quantity: this.bar.getCurNumber() }]);
    this.onHide();
  }
}

/** Makes wholes of pieces. */
export class BagDbComUi extends EntryPopup {
  declare progress: ProgressBar;
  declare bar: ComNumberBarUi;

  constructor() {
    super('BagDbComUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.takeItem(PIECES_COMBINING_EVT);
  }

  protected override showItem(item: ItemRecord, row: ItemRow): void {
    super.showItem(item, row);
    const { quantity = 0 } = item;
    const maximum = g.BackpackCtrl.gHeroComb(row.base_id)?.num;
    if (!maximum) return;
    Object.assign(this.progress, { maximum, value: quantity, labelFunction: () => `${quantity}/${maximum}` });
    const most = Math.min(mostAtOnce, Math.floor(quantity / maximum));
    this.bar.setMaxNum(most);
    this.bar.setCurNum(most);
  }

  protected confirm(): void {
    const { base_id = 0 } = this.item;
    const num = this.bar.getCurNumber();
    if (!num) return g.GlobalCtrl.showErrorMsg('请选择数量');
    const group = g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.group;
    if (group === EItmGp.gp4) g.BackpackCtrl.send17051([{ id: base_id, num }]);
    else if (group === EItmGp.gp14) g.BackpackCtrl.send17055(base_id, num);
    else if (group === EItmGp.gp32) g.BackpackCtrl.sd17056(base_id, num);
    this.onHide();
  }
}
