/** Which heroes have something to do, and who hears of it. All is reckoned anew whenever heroes, the bag or the role have changed. */
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { EItmGp, type BAG_ENTRIES_CHANGED_EVT } from '../../../core/lists/BackpackConst.ts';
import type { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { HERO_BADGES_EVT, HJJDAN_SGC } from '../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { callFun } from '../../../core/utils/display.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from './roster/HeroVo.ts';

export function isInMainLineUp({ field_list }: HeroVo): boolean {
  return field_list.includes(embattleType.base);
}

export function checkHeroSysRed(): void {
  const ctrl = g.HeroCtrl;
  ctrl.updateAllMagicWeaponWearData();
  if (!ctrl.heroScmdDt) return;
  ctrl.szHeroList = ctrl.getHeroDataByRealm(0).filter(isInMainLineUp);
  ctrl.szRedList = ctrl.szHeroList.filter(hero => ctrl.checkHeroRed(hero)).map(({ id }) => id);
  ctrl.heroRed = ctrl.szRedList.length > 0;
  updateHeroTabRed();
}

/** The main screen's tab is lit for heroes, and for what waits in the handbook. */
export function updateHeroTabRed(): void {
  const isRed = g.HeroCtrl.heroRed || g.HeroCtrl.isShowHeroTjzrReds() || g.HeroCtrl.isShowHeroTuJianReds();
  g.MainCtrl.setFuncRedPointVisible('hero', isRed);
  g.HeroCtrl.sendEvent(HERO_BADGES_EVT);
}

/** Whether a hero of the main line-up has something to do. */
export function getSzRed(heroId: number): boolean {
  return g.HeroCtrl.szRedList.includes(heroId);
}

// ---- the bag, and the role

/** Has an open screen look anew at what it shows of the player's means. */
function refresh(view: string, operation: 'updateAsset' | 'updateGoods') {
  const screen = g.ViewMgr.viewIsVisible(view) && g.ViewMgr.getViewByName(view);
  if (screen) callFun(operation, screen);
}

/** What heroes wear. */
const gear: number[] = [EItmGp.gp3, EItmGp.gp5, EItmGp.gp11, EItmGp.gp22, EItmGp.gp25, EItmGp.gp31];

export function updateGoods(event: Notice<typeof BAG_ENTRIES_CHANGED_EVT>): void {
  const { items } = event.getData();
  checkHeroSysRed();
  if (items.some(({ base_id }) => base_id === HJJDAN_SGC)) refresh(ViewConst.heroPromotionUi, 'updateAsset');
  const isForHeroes = ({ base_id }: { base_id: number }) =>
    base_id === HJJDAN_SGC || gear.includes(g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.group ?? 0);
  if (items.some(isForHeroes)) refresh(ViewConst.heroMainUi, 'updateGoods');
}

/** Items are used up, whatever they were. */
export function loseGoods(): void {
  checkHeroSysRed();
  refresh(ViewConst.heroPromotionUi, 'updateAsset');
  refresh(ViewConst.heroMainUi, 'updateGoods');
}

/** The currencies by which heroes grow, their seals, and their flying swords. */
const means: unknown[] = ['coin', 'hero_exp', 'ware_soul', 'destiny', 'horse_exp', 'horse_soul'];

export function updateRoleAttribute(event: Notice<typeof update_role_attribute>): void {
  checkHeroSysRed();
  const attribute = event.getData();
  if (attribute === 'coin') refresh(ViewConst.heroPromotionUi, 'updateAsset');
  if (means.includes(attribute)) refresh(ViewConst.heroMainUi, 'updateAsset');
}
