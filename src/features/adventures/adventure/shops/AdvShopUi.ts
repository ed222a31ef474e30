import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { parseHtml, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import {
  ADVENTURE_MYSTIC_BOUGHT_EVT, ADVENTURE_MYSTIC_SHOP_EVT, ADVENTURE_PURCHASE_EVT, ADVENTURE_TREASURE_BOUGHT_EVT,
  ADVENTURE_TREASURE_SHOP_EVT,
} from '../AdvConst.ts';
import type { AdvGoods, AdvShopBuyVo } from '../records.ts';

/** Something was bought: its row shows that. */
function markSold(goods: ArrayCollection<AdvGoods>, id: number) {
  const sold = goods.source.find(({ aid }) => aid === id);
  if (!sold) return;
  sold.is_sell = 1;
  goods.itemUpdated(sold);
}

/** The treasure shop: open as long as the run lasts. */
export class AdvShopUi extends Popup {
  declare list: List;
  declare noTipsGp: DisplayObject;
  declare timeLabel: Label;
  private readonly goods = new ArrayCollection<AdvGoods>();
  private endTime = 0;
  private ticker = 0;

  constructor() {
    super('AdvShopUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = AdvShopRndr;
    this.list.dataProvider = this.goods;
    this.aDEvtLit(ADVENTURE_TREASURE_SHOP_EVT, event => {
      const { data: { list }, time } = event.getData();
      this.endTime = time;
      this.goods.source = list.toSorted((one, other) => one.is_sell - other.is_sell);
      this.noTipsGp.visible = !list.length;
      this.tick();
    }, this);
    this.aDEvtLit(ADVENTURE_TREASURE_BOUGHT_EVT, event => markSold(this.goods, event.getData()), this);
    this.ticker = g.Schedule.timesCall(1000, 0, this.tick, this);
  }

  private tick() {
    const left = this.endTime - g.NetMgr.getTime();
    this.timeLabel.visible = left > 0;
    if (left > 0) setHtml(this.timeLabel, `宝库重置：${parseHtml(getTimeFormat(left), '#1FA755')}`);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** Something on sale. */
abstract class GoodsRow extends VRdBase<AdvGoods | undefined> {
  declare item: Group;
  declare nameLabel: Label;
  declare discountLabel: Label;
  declare priceLabel: Label;
  declare moneyImg: Image;
  declare soldImg: DisplayObject;
  declare buyBtn: Button;
  private readonly slot: ItemSlot;

  constructor(skin: 'AdvShopRndrSk' | 'AdvMySIRdrSk', private readonly write: (price: number) => string) {
    super();
    this.skinName = skin;
    this.slot = this.hold(new ItemSlot(this.item, false, true));
    this.button(this.buyBtn, () => this.data && this.buy(this.data));
  }

  protected abstract buy(goods: AdvGoods): void;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_data, gain_item: base_id, gain_num: quantity, discount, loss_num, iconName, is_sell } = this.data;
    this.slot.updateData({ base_id, quantity }, base_data);
    Object.assign(this.nameLabel, { text: base_data?.name ?? '', style: getItemLbStyle(base_data?.color ?? 0) });
    this.discountLabel.text = `${discount}折`;
    this.priceLabel.text = this.write(loss_num);
    this.moneyImg.source = iconName;
    this.soldImg.visible = is_sell === 1;
  }
}

export class AdvShopRndr extends GoodsRow {
  constructor() {
    super('AdvShopRndrSk', price => convertNumber(price, 1));
  }

  protected override buy(data: AdvGoods): void {
    if (data.is_sell) g.ViewMgr.showTips('商品已售罄');
    else g.AdvCtrl.openShopBuyUi({ type: 1, data });
  }
}

export class AdvMySIRdr extends GoodsRow {
  constructor() {
    super('AdvMySIRdrSk', price => convertToChineseUnits(price));
  }

  protected override buy(data: AdvGoods): void {
    g.AdvCtrl.mySHopBuy(data);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    setComponentGray(this.buyBtn, !this.data?.is_sell, true);
  }
}

/** From so many goods on they stand closer together. */
const many = 4;

/** The mystic shop: on a cell, or wherever the merchant is called. */
export class AdvMyShopUi extends Popup {
  declare list: List;
  private readonly goods = new ArrayCollection<AdvGoods>();

  constructor() {
    super('AdvMyShopUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = AdvMySIRdr;
    this.list.dataProvider = this.goods;
    this.aDEvtLit(ADVENTURE_MYSTIC_SHOP_EVT, event => {
      const goods = event.getData();
      Object.assign(this.list.layout!, { gap: goods.length >= many ? 10 : 30 });
      this.goods.source = goods;
    }, this);
    this.aDEvtLit(ADVENTURE_MYSTIC_BOUGHT_EVT, event => markSold(this.goods, event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** Whether the player really wants to buy it. */
export class AdvShopBuyUi extends Popup {
  declare priceLabel: Label;
  declare moneyImg: Image;
  declare nameLabel: Label;
  declare numLabel: Label;
  declare buyBtn: Button;
  declare cancelBtn: Button;
  private purchase?: AdvShopBuyVo;

  constructor() {
    super('AdvShopBuyUiSk', g.AdvCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cancelBtn, this.onCLickMaskImg);
    this.button(this.buyBtn, () => {
      if (this.purchase) g.AdvCtrl.buy(this.purchase);
      g.AdvCtrl.closeShopBuyUi();
    });
    this.aDEvtLit(ADVENTURE_PURCHASE_EVT, event => {
      this.purchase = event.getData();
      const { loss_num, iconName, gain_num, base_data } = this.purchase.data;
      this.priceLabel.text = `${loss_num}购买`;
      this.moneyImg.source = iconName;
      Object.assign(this.nameLabel, { text: base_data?.name ?? '', style: getItemLbStyle(base_data?.color ?? 0) });
      this.numLabel.text = `x${gain_num}`;
    }, this);
  }
}
