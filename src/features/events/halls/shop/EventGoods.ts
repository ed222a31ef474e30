import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { GoodsCell } from '../../../shops/shop/goods/GoodsCell.ts';

/** What the shop of an event sells for a currency of its own. */
export interface EventGoods {
  id: number;
  base_id: number;
  quantity: number;
  price: number;
  /** How often it can be bought, 0 for always; and how often it was. */
  limit: number;
  bought: number;
  /** Who hasn't reached this level can't begin to buy it. */
  level: number;
  /** The picture of the currency. */
  currency: string;
  isBargain: boolean;
  /** Asks how many. */
  choose: () => void;
}

export const isSoldOut = ({ limit, bought }: EventGoods): boolean => limit > 0 && bought >= limit;

/** Goods of such a shop. */
export class EventGoodsCell extends GoodsCell<EventGoods> {
  declare priceGroup1: Group;
  declare red: Image;

  constructor() {
    super('ShopItemSkin');
    this.red.visible = false;
  }

  protected override showGoods(goods: EventGoods): void {
    const { base_id, quantity, price, limit, bought, level, currency, isBargain } = goods;
    const isSold = isSoldOut(goods);
    const isLocked = !bought && level > g.RoleCtrl.getRoleLv();
    this.showItem({ base_id, quantity }, g.PropsCtrl.getItemDataConfigByBaseId(base_id));
    this.priceLabel.text = `${price}`;
    (this.priceGroup2.getChildByName('moneyImg') as Image).source = currency;
    this.yigoumai.visible = isSold;
    this.groupDiscount.visible = isBargain && !isSold;
    this.discountLabel.text = '特惠';
    this.note(isLocked ? `${level}级可购` : limit ? `限购：<font color=#33cc00>${bought}/${limit}</font>` : '');
    setComponentGray(this.priceGroup1, !isSold && !isLocked, true);
    this.group.touchEnabled = !isSold && !isLocked;
  }

  protected override buy(goods: EventGoods): void {
    goods.choose();
  }
}
