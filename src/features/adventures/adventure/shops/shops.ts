/** Operations of the adventure's controller: the treasure shop, the mystic one, potions, and what buffs there are. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { BASE_ID_GOLD } from '../../../../ui/item/PropsConst.ts';
import {
  ADVENTURE_MYSTIC_BOUGHT_EVT, ADVENTURE_MYSTIC_SHOP_EVT, ADVENTURE_POTION_EVT, ADVENTURE_POTION_GUARD_EVT, ADVENTURE_POTION_HERO_EVT,
  ADVENTURE_POTION_SALE_EVT, ADVENTURE_PURCHASE_EVT, ADVENTURE_TREASURE_BOUGHT_EVT, ADVENTURE_TREASURE_SHOP_EVT, BOSS_SGC, resources,
} from '../AdvConst.ts';
import { copyOf } from '../floor/floor.ts';
import type { AdvGoods, AdvGridVo, AdvHeroVo, AdvShopBuyVo, AdvUseTarget } from '../records.ts';

/** The mystic shop is that of a cell, or the called merchant's. */
const [ofGrid, ofMerchant] = [0, 1];

type Sent = Omit<AdvGoods, 'iconName'>;

/** With what the screens show of it. */
const goodsOf = (list: Sent[], more: Partial<AdvGoods> = {}): AdvGoods[] => list.map(one => ({
  ...one, ...more, base_data: g.PropsCtrl.getItemDataConfigByBaseId(one.gain_item), iconName: g.PropsCtrl.getMoneyImgByMoneyBaseId(one.loss_item),
}));

export function regShops(): void {
  const { AdvCtrl } = g;
  AdvCtrl.aNetLit(11061, ({ list }) => openShopUi(list));
  AdvCtrl.aNetLit(11062, answer => AdvCtrl.isGranted(answer) && AdvCtrl.sendEvent(ADVENTURE_TREASURE_BOUGHT_EVT, answer.aid));
  AdvCtrl.aNetLit(11067, ({ list, grid_id }) => openMyShopUi(ofGrid, list, grid_id));
  for (const command of [11068, 11083] as const)
    AdvCtrl.aNetLit(command, answer => AdvCtrl.isGranted(answer) && AdvCtrl.sendEvent(ADVENTURE_MYSTIC_BOUGHT_EVT, answer.id));
  AdvCtrl.aNetLit(11082, answer => {
    if (answer.res) openMyShopUi(ofMerchant, answer.list);
    g.GlobalCtrl.showErrorMsg(answer.msg);
  });
  AdvCtrl.aNetLit(11080, answer => void AdvCtrl.isGranted(answer));
  for (const command of [11078, 11079] as const) {
    AdvCtrl.aNetLit(command, ({ msg }) => {
      closeUseSpclUi();
      g.GlobalCtrl.showErrorMsg(msg);
    });
  }
}

// ---- the treasure shop

export function send11061(): void {
  g.AdvCtrl.snMsg(11061);
}

function openShopUi(list: Sent[]) {
  g.AdvCtrl.showViewThen(ViewConst.adventureShopUi, () => {
    const { mainUiDt } = g.AdvCtrl;
    if (mainUiDt) g.AdvCtrl.sendEvent(ADVENTURE_TREASURE_SHOP_EVT, { data: { list: goodsOf(list) }, time: mainUiDt.eTime });
  });
}

// ---- the mystic shop

export function send11067(grid_id: number): void {
  g.AdvCtrl.snMsg(11067, { grid_id });
}

export function callMerchant(): void {
  if ((g.AdvCtrl.mainUiDt?.cShop ?? 0) > 0) g.AdvCtrl.snMsg(11082);
  else g.ViewMgr.showTips('商贩令不足');
}

function openMyShopUi(sType: number, list: Sent[], gridId?: number) {
  g.AdvCtrl.showViewThen(ViewConst.adventureMyShopUi, () => g.AdvCtrl.sendEvent(ADVENTURE_MYSTIC_SHOP_EVT, goodsOf(list, { sType, gridId })), resources);
}

export function mySHopBuy(data: AdvGoods): void {
  if (data.is_sell) g.ViewMgr.showTips('商品已出售');
  else openShopBuyUi({ type: data.sType === ofMerchant ? 3 : 2, data });
}

// ---- buying

export function openShopBuyUi(purchase: AdvShopBuyVo): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureShopBuyUi, () => g.AdvCtrl.sendEvent(ADVENTURE_PURCHASE_EVT, purchase), resources);
}

export function closeShopBuyUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureShopBuyUi);
}

export function buy({ type, data: { aid, gridId = 0 } }: AdvShopBuyVo): void {
  if (type === 1) g.AdvCtrl.snMsg(11062, { aid });
  else if (type === 2) g.AdvCtrl.snMsg(11068, { id: aid, grid_id: gridId });
  else g.AdvCtrl.snMsg(11083, { id: aid });
}

// ---- potions: 1 heals a hero, 2 kills a guard

export function openUseSpclUi(kind: 1 | 2): void {
  g.AdvCtrl.showViewThen(ViewConst.adventureUseSpecialUi, () => {
    const { mainUiDt } = g.AdvCtrl;
    if (!mainUiDt) return;
    const { lfPotion, slPotion, llfPotion, lsPotion, sHeroId } = mainUiDt;
    const [targets, held, left]: [AdvUseTarget[], number, number] = kind === 1
      ? [mainUiDt.heroLs.map(copyOf), lfPotion, llfPotion] : [guards(mainUiDt.gridLs), slPotion, lsPotion];
    g.AdvCtrl.sendEvent(ADVENTURE_POTION_EVT, kind, targets, held, left, sHeroId);
  });
}

/** Who can be killed, the weakest first, and the main boss last. */
const guards = (grids: AdvGridVo[]) => grids.filter(({ isOpen, isFsh, bossBsId }) => isOpen && !isFsh && bossBsId)
  .sort((a, b) => (a.bossLv || Infinity) - (b.bossLv || Infinity));

function closeUseSpclUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureUseSpecialUi);
}

export function clkUseItem({ hp, heroDt }: AdvHeroVo): void {
  if (hp) g.AdvCtrl.sendEvent(ADVENTURE_POTION_HERO_EVT, heroDt.id);
  else g.ViewMgr.showTips('死亡修士无法选择');
}

export function clkUseSpclBs({ id }: AdvGridVo): void {
  g.AdvCtrl.sendEvent(ADVENTURE_POTION_GUARD_EVT, id);
}

export function send11078(hero_id: number): void {
  g.AdvCtrl.snMsg(11078, { hero_id });
}

export function send11079(grid_id: number): void {
  g.AdvCtrl.snMsg(11079, { grid_id });
}

export function openBchBuyUi(): void {
  const offer = { name: '绝命禁制', color: 4, price: BOSS_SGC, pType: BASE_ID_GOLD, maxNum: 5 };
  g.AdvCtrl.showViewThen(ViewConst.adventureBatchBuyUi, () => g.AdvCtrl.sendEvent(ADVENTURE_POTION_SALE_EVT, offer));
}

export function closeBchBuyUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureBatchBuyUi);
}

export function send11080(num: number): void {
  g.AdvCtrl.snMsg(11080, { num });
}

// ---- buffs

export function openBuffUi(): void {
  g.AdvCtrl.showView(ViewConst.adventureBuffUi);
}

export function closeBuffUi(): void {
  g.AdvCtrl.closeView(ViewConst.adventureBuffUi);
}
