/*
 * Draws the goods of the market, row by row, and lets them flash when they have just been drawn.
 * The flag for that travels with the goods, so a cell decides by its data alone. Instead of the
 * popup with the slider, a tap on the buy part asks for a plain yes before the purchase is sent.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import { BASE_ID_COMMON_MAGICAL } from '../../../../ui/item/PropsConst.ts';
import { GoodsCell } from '../goods/GoodsCell.ts';
import { costOf } from '../goods/payment.ts';
import { Shelf } from '../goods/rows.ts';
import type { RefreshGoodsVo } from '../ShopModel.ts';

/** Goods, and whether they have just been drawn. */
export type FlashingGoods = RefreshGoodsVo & { init_flag: boolean };

/** How new goods flash, and where in their cell. */
const [flashEffect, middle] = [1000010, { x: 111, y: 108 }];

/** Goods of the market. */
export class MarketGoods extends GoodsCell<FlashingGoods> {
  /**
   * Read by the base constructor through the getter below, before this class sets up its own
   * fields; it must therefore come from the skin.
   */
  declare buyGroup: Group;
  /** Marks the weapon of a hero whom the player has. */
  declare szzImg: DisplayObject;
  /**
   * Made at the first flash, since many cells may never need one.
   */
  private flash?: AnimationNode;

  constructor() {
    super('MarketCellSkin');
  }

  /**
   * The base class reads this while it is being constructed. A getter works at that moment,
   * whereas a field of this class would not be set yet.
   */
  protected override get buyPart(): Group {
    return this.buyGroup;
  }

  protected override showGoods(goods: FlashingGoods): void {
    const { base_id, num, price, discount, is_buy, init_flag } = goods;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    const isOwnWeapon = row?.group === EItmGp.gp11 && row.type === 1;
    this.showItem({ id: g.PropsCtrl.findGoodsId(base_id), base_id, quantity: num, is_show_one: false }, row);
    this.slot.setCommonFlag(base_id === BASE_ID_COMMON_MAGICAL);
    // The name of the item gives way to that of its hero, set after showItem because that writes
    // the name too.
    if (isOwnWeapon) this.nameLab.text = `${ownerOf(base_id)}专属`;
    this.szzImg.visible = isOwnWeapon && g.HeroCtrl.getWeaponeHeroStatusById(base_id);
    this.showPrice(costOf(goods));
    // Has to follow showPrice, which writes the full number into the same label.
    this.priceLabel.text = inWords(price);
    this.yigoumai.visible = !!is_buy;
    this.showDiscount(discount);
    if (init_flag) this.playFlash();
  }

  private playFlash() {
    // The animation becomes a child of the cell and is played again for later goods.
    this.flash ??= this.addChild(Object.assign(g.GlobalCtrl.getAnimation(flashEffect, EResHttpItemType.uiEft), middle));
    this.flash.playAni();
  }

  /**
   * The base class calls this with the goods the cell holds at the tap, so the question and the
   * request concern the same goods even if the cell shows others by the time of the answer.
   */
  protected override buy({ base_id, type, pos }: FlashingGoods): void {
    const green = (text: string | number) => `<font color='#448822'>${text}</font>`;
    const str = `是否购买${green(g.PropsCtrl.getItemNameByBaseId(base_id))}(拥有:${green(g.PropsCtrl.getGoodsNumByBaseId(base_id))})?`;
    g.AlertCtrl.confirm(str, () => g.ShopCtrl.send12111(type, pos));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.flash?.destroy();
  }
}

/**
 * The row that the market's list repeats, with cells and a skin of its own.
 */
export class MarketItemUi extends Shelf<FlashingGoods> {
  constructor() {
    super(MarketGoods, 'MarketItemSkin');
  }
}

function ownerOf(weapon: number): string {
  // The result is an empty string when no hero belongs to the weapon or the hero has no record.
  const hero = g.HeroCtrl.getHeroBaseIdByShenBingBaseId(weapon);
  return hero && g.HeroCtrl.getHeroBaseByBaseId(hero)?.name || '';
}

/** Large prices in whole 万 or 亿. */
function inWords(price: number): string {
  // Fractions are cut off: 9999 stays as it is, 12345 becomes 1万, 99999999 becomes 9999万 and
  // 250000000 becomes 2亿.
  if (price < 1e4) return `${price}`;
  return price < 1e8 ? `${Math.floor(price / 1e4)}万` : `${Math.floor(price / 1e8)}亿`;
}
