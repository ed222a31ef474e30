/** The tabs of a hero's own screen. */
import { g } from '../../../core/g.ts';
import {
  HERO_ATTRIBUTES_TAB_EVT, HERO_EQUIPMENT_TAB_EVT, HERO_GOD_POWERS_TAB_EVT, HERO_HIGH_STAR_TAB_EVT, HERO_MAGIC_WEAPONS_TAB_EVT,
  HERO_SEALS_TAB_EVT, HERO_STARS_TAB_EVT, OPEN_MAGIC_WEAPON_STAR,
} from '../../../core/lists/HeroConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { getHeroGodPowerRed } from './destiny/godPower.ts';
import type { HeroVo } from './roster/HeroVo.ts';
import { getLevUpRedByHero } from './levels/levels.ts';
import { getHeroIsCanStageUp } from './levels/promotions.ts';
import { getHeroSuperStarRed, gHSOrWRed, isCanSuperStar } from './stars/needs.ts';

/** What a tab is known by. */
export const HeroMainUiNameKey = {
  infoui: 'infoui', starupui: 'starupui', equipui: 'equipui', silkui: 'silkui', herogodui: 'herogodui', ysui: 'ysui',
  MagicWeapon: 'MagicWeapon', Sword: 'Sword', Seal: 'Seal', SuperStar: 'SuperStar', GodPower: 'GodPower',
} as const;
export type HeroTabKey = (typeof HeroMainUiNameKey)[keyof typeof HeroMainUiNameKey];

export interface HeroTab {
  key: HeroTabKey;
  name: string;
  /** Its pictures: icon/tab/NAME_1.png, and while it is chosen NAME_2.png. */
  picture: string;
  /** The class of its page: it comes with the screen of the hero, and gets a function that it may call once its parts stand. */
  page: string;
  /** Which heroes have it; without this all. */
  isOpen?(hero: HeroVo): boolean;
  /** The page is to show this hero: it was chosen, or the hero has changed. */
  select(hero: HeroVo): void;
  /** There is something to do for this hero. */
  isRed(hero: HeroVo): boolean;
  /** Its badge shows in the bottom bar too, for heroes of the main line-up. */
  isUrgent?: true;
}

/** In the order of the bar. Whoever builds a page puts its tab in here. */
export const heroTabs: readonly HeroTab[] = [
  {
    key: HeroMainUiNameKey.Sword, name: '飞剑', picture: 'xsfj_tab_fj', page: 'HrsHero',
    isOpen: () => g.FunOpenCtrl.check(FunOpenType.FEI_JIAN, false),
    select: hero => g.HeroCtrl.opHrsH(hero),
    isRed: hero => g.HeroCtrl.gHrsRed(hero),
  },
  {
    key: HeroMainUiNameKey.ysui, name: '禁制', picture: 'jzxt_tab_jz', page: 'HYsIfUi',
    isOpen: () => g.FunOpenCtrl.check(FunOpenType.JIN_ZHI, false),
    select: hero => g.HeroCtrl.getYsUiDt(hero),
    isRed: hero => g.HeroCtrl.cYsRed(hero),
  },
  {
    key: HeroMainUiNameKey.Seal, name: '秘宝', picture: 'mb_tab_mb', page: 'SealHero',
    isOpen: () => g.FunOpenCtrl.check(FunOpenType.MI_BAO, false),
    select: hero => g.HeroCtrl.sendEvent(HERO_SEALS_TAB_EVT, hero),
    isRed: hero => g.HeroCtrl.getSealRedByHero(hero),
  },
  {
    key: HeroMainUiNameKey.MagicWeapon, name: '法宝', picture: 'wj_tab_fb', page: 'HeroMagicWeaponUi', isUrgent: true,
    isOpen: hero => hero.star >= OPEN_MAGIC_WEAPON_STAR,
    select: hero => g.HeroCtrl.sendEvent(HERO_MAGIC_WEAPONS_TAB_EVT, hero),
    isRed: hero => g.HeroCtrl.checkHeroMagicWeaponWearRed(hero),
  },
  {
    key: HeroMainUiNameKey.equipui, name: '装备', picture: 'wj_tab_zb', page: 'HeroEquipUi', isUrgent: true,
    select: hero => g.HeroCtrl.sendEvent(HERO_EQUIPMENT_TAB_EVT, hero),
    isRed: hero => g.HeroCtrl.getEquipRedByHero(hero) || g.HeroCtrl.getShenBingRed(hero) || g.HeroCtrl.updateSilkRed(hero),
  },
  {
    key: HeroMainUiNameKey.GodPower, name: '神通', picture: 'wj_tab_st', page: 'HeroGodPowerUi', isUrgent: true,
    isOpen: isCanSuperStar,
    select: hero => g.HeroCtrl.sendEvent(HERO_GOD_POWERS_TAB_EVT, hero),
    isRed: getHeroGodPowerRed,
  },
  {
    key: HeroMainUiNameKey.SuperStar, name: '悟道', picture: 'wj_tab_wd', page: 'HeroSuperStarUi', isUrgent: true,
    isOpen: isCanSuperStar,
    select: hero => g.HeroCtrl.sendEvent(HERO_HIGH_STAR_TAB_EVT, hero),
    isRed: getHeroSuperStarRed,
  },
  {
    key: HeroMainUiNameKey.starupui, name: '升星', picture: 'wj_tab_star', page: 'HeroStarUpUi', isUrgent: true,
    isOpen: hero => !isCanSuperStar(hero),
    select: hero => g.HeroCtrl.sendEvent(HERO_STARS_TAB_EVT, hero),
    isRed: hero => gHSOrWRed(hero),
  },
  {
    key: HeroMainUiNameKey.infoui, name: '属性', picture: 'wj_tab_attr', page: 'HeroInfoUi', isUrgent: true,
    select: hero => g.HeroCtrl.sendEvent(HERO_ATTRIBUTES_TAB_EVT, hero),
    isRed: hero => getLevUpRedByHero(hero) || getHeroIsCanStageUp(hero),
  },
];

/** The tabs that a hero has. */
export const tabsOf = (hero: HeroVo): HeroTab[] => heroTabs.filter(({ isOpen }) => isOpen?.(hero) ?? true);

export function getPageRed(key: string, hero: HeroVo | null | undefined): boolean {
  // Silk bags have a window of their own, not a tab.
  if (key === HeroMainUiNameKey.silkui) return g.HeroCtrl.updateSilkRed(hero);
  return !!hero && !!heroTabs.find(tab => tab.key === key)?.isRed(hero);
}

/** Whether the player is to be led to a hero: only to those who fight for him. */
export function checkHeroRed(hero: HeroVo): boolean {
  return g.HeroCtrl.isInMainLineUp(hero) && heroTabs.some(tab => tab.isUrgent && tab.isRed(hero));
}
