/** Skins as items: what one is like, using it, selling one that nobody needs, and going to wear it. */
import { g } from '../../../../core/g.ts';
import type { BonesFiles } from '../../../../core/global/GlobalModel.ts';
import { EItmGp, sellGoodsType } from '../../../../core/lists/BackpackConst.ts';
import { HERO_SKIN_ITEM_EVT } from '../../../../core/lists/HeroConst.ts';
import { tabType } from '../../../../core/lists/ShopConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { KnownItem } from '../../../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import type { SkinRow } from '../kinds/rows.ts';
import { tables } from '../kinds/tables.ts';

/** A skin as its popup shows it. */
export type SkinItemVo = KnownItem & {
  base_data?: ItemRow;
  /** The files of its figure. */
  info?: BonesFiles;
};

/** The skin that an item holds. */
export function gskCfg(baseId: number): SkinRow | null {
  return tables().gSkinCfg2(baseId);
}

/** Shows the skin that an item holds: one of the bag, or a kind of item. */
export function openSkinShowUi(item: KnownItem): void {
  const base_data = g.PropsCtrl.getItemDataConfigByBaseId(item.base_id);
  const info = base_data?.extra ? g.GlobalCtrl.getSkinModelRes(Number(base_data.extra)) : undefined;
  g.ViewMgr.showViewThen(ViewConst.heroSkinShowUi, () => g.HeroCtrl.sendEvent(HERO_SKIN_ITEM_EVT, { ...item, base_data, info }), ['hero1.json']);
}

export function closeSkinShowUi(): void {
  g.ViewMgr.closeView(ViewConst.heroSkinShowUi);
}

/** Uses an item of the bag; a skin that the player has for good he may sell. */
export function clickUseBtn({ id = 0, base_id }: KnownItem): void {
  const skin = gskCfg(base_id);
  if (skin && !skin.time && g.HeroCtrl.getHasSkin(skin.hero_id, skin.skin_id)) openSellView(id);
  else useSkItem(base_id, id);
}

export function useSkItem(baseId: number, id: number): void {
  g.BackpackCtrl.useGoods(baseId, id, 1);
}

function openSellView(id: number) {
  g.AlertCtrl.showAlert({
    type: alertType.normal, title: '提示', str: g.HeroCtrl.gLang(3423), rightName: '确认',
    backFun: () => g.BackpackCtrl.sendSellGoods(sellGoodsType.backpack, [{ id, quantity: 1 }]),
  });
}

/** To where skins are sold. */
export function onOpenShop(): void {
  openFeature('ShopCtrl', 'openShopUi', tabType.Fashion);
}

// ---- going to wear it

/** A skin was used, or has come with an award that still shows. */
export function on20049({ op_type, base_id }: Answer<20049>): void {
  if (op_type === 1) alertSk(base_id);
  else if (op_type === 3) sSkHeroId(base_id);
}

/** Keeps the item of a skin until the award has been read. */
export function sSkHeroId(baseId = 0): void {
  g.HeroCtrl.skHId = baseId;
}

/** The award has been read. */
export function alertGoSk(): void {
  const { skHId } = g.HeroCtrl;
  sSkHeroId();
  if (skHId) alertSk(skHId);
}

/** Asks whether the player wants to wear a skin now, by its item. */
export function alertSk(baseId: number): void {
  const { group, extra } = g.PropsCtrl.getItemDataConfigByBaseId(baseId) ?? {};
  if (group !== EItmGp.gp24) return;
  g.AlertCtrl.showAlert({
    type: alertType.normal, title: '提示', str: '时装使用成功，是否前往穿戴时装？', rightName: '前往',
    backFun: () => linktoSkin(Math.round(Number(extra) / 100)),
  });
}

/** Opens the screen of the strongest hero of a kind. */
export function linktoSkin(baseId: number): void {
  const [strongest] = g.HeroCtrl.getHeroDatasByBaseId(baseId).sort((a, b) => b.fc - a.fc);
  if (strongest) g.HeroCtrl.send20001(strongest.id);
}
