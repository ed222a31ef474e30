import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import { isReached, type Limit, limitsOf, priceOf } from '../prices.ts';
import type { ShopCfgVo, ShopLossTierVo } from '../ShopModel.ts';
import { GoodsCell } from './GoodsCell.ts';
import { isPayable } from './payment.ts';

type Period = Limit['period'];

const counts: Record<Period, string> = { total: '限购次数', today: '每日限购', week: '每周限购' };
/** When what is sold out comes back. */
const returns: Partial<Record<Period, string>> = { today: '明日可购买', week: '下周一可购买' };
/** Why a tap leads nowhere, in the order in which that is told. */
const refusals: [period: Period, text: string][] = [
  ['today', '今日已达购买上限，明日可购买'], ['total', '已达购买上限'], ['week', '本周已达购买上限'],
];

/** Goods of a shop whose goods are always the same. */
export class ShopListItem extends GoodsCell<ShopCfgVo> {
  /** The price, on its tag. */
  declare priceGroup1: Group;
  declare red: DisplayObject;
  private tier?: ShopLossTierVo;

  constructor(skin: SkinName = 'ShopSubItemSkin') {
    super(skin);
  }

  protected override showGoods(goods: ShopCfgVo): void {
    const { id, base_id, item_id, num, shop_desc, check_cond, player_own, today_buy_loss } = goods;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id) ?? g.PropsCtrl.getItemDataConfigByBaseId(item_id);
    this.showItem({ id, base_id, quantity: num, is_show_one: false }, row);
    this.note(player_own === 1 ? ownedText(base_id) : '');
    this.yigoumai.visible = false;
    this.setSold(false);
    const limits = limitsOf(goods);
    for (const limit of limits) this.showLimit(limit);
    this.tier = priceOf(today_buy_loss, goods);
    this.priceGroup1.visible = !!this.tier;
    this.showDiscount(this.tier?.discount ?? 0);
    const cost = this.tier?.loss[0];
    if (cost) this.showPrice(cost);
    // What ordinary money buys for a while is worth a look.
    this.red.visible = cost?.base_id === BASE_ID_ICON && limits.some(limit => limit.period !== 'week' && !isReached(limit));
    if (check_cond === 0) this.note(shop_desc);
  }

  private showLimit(limit: Limit) {
    this.note(`${counts[limit.period]}：<font color=#33cc00>${limit.bought}/${limit.most}</font>`);
    if (!isReached(limit)) return;
    this.yigoumai.visible = true;
    this.setSold(true, returns[limit.period]);
  }

  /** Greys what is sold out, and tells when it can be had again. */
  protected setSold(isSold: boolean, returning?: string): void {
    this.slot.setGray(!isSold);
    if (returning) this.note(returning);
  }

  protected override buy(goods: ShopCfgVo): void {
    const reached = limitsOf(goods).filter(isReached).map(limit => limit.period);
    const refusal = refusals.find(([period]) => reached.includes(period));
    if (refusal) return this.refuse(refusal[1]);
    if ((g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0) < goods.vip_limit) {
      return g.ViewMgr.showTips(StringUtil.format('VIP[0]以上可购买', goods.vip_limit));
    }
    if (!this.tier) return this.refuse('坊市异常');
    if (isPayable(this.tier.loss)) g.ShopCtrl.openBchBuyUi(goods);
  }

  protected refuse(text: string): void {
    g.GlobalCtrl.showErrorMsg(text);
  }
}

/** The same as a row of its own. What is sold out takes no taps. */
export class ShopExchangeItem extends ShopListItem {
  constructor() {
    super('ShopItemSkin');
  }

  protected override setSold(isSold: boolean): void {
    setComponentGray(this.priceGroup1, !isSold, true);
  }

  protected override refuse(): void {}
}

/** How many pieces the player has, and how many make a whole. */
function ownedText(baseId: number): string {
  const owned = g.PropsCtrl.findGoodsNum(baseId);
  const needed = g.BackpackCtrl.gHeroComb(baseId)?.num;
  if (!needed) return `拥有：${owned}`;
  return owned >= needed ? `拥有：${owned}/${needed}` : `拥有：<font color='#ce4848'>${owned}</font>/${needed}`;
}
