/** The names of pictures and colours that show a quality, a currency or a career. */
import * as Props from './PropsConst.ts';
import { qualityColor } from './PropsConst.ts';

/** Behind an item. */
export function getQualityByColor(color: number): string {
  if (color === qualityColor.spec888) return 'sys_icon_djbg6';
  return `sys_icon_djbg${color >= 0 && color <= 6 ? color : 1}`;
}

/** The lowest qualities of heroes look alike. */
function heroPicture(prefix: string, color: number): string | undefined {
  if (color === qualityColor.lowest || color >= 1 && color <= 3) return `${prefix}3`;
  return color >= 4 && color <= 8 || color === qualityColor.spec888 ? prefix + color : undefined;
}

/** Around a hero's card. */
export function getHeroQualityByColor(color: number): string | undefined {
  return heroPicture('sys_bg_wujiang', color === qualityColor.noHero ? qualityColor.lowest : color);
}

/** Behind a hero in a cell; an empty place has one of its own. */
export function getHeroItemBgByColor(color: number): string | undefined {
  return color === qualityColor.noHero ? 'sys_bg_wjitem0' : heroPicture('sys_bg_wjitem', color);
}

/** Behind a silk bag. */
export function getHeroSilkQualityByColor(color: number): string {
  return `wj_bg_jntb${color >= 1 && color <= 5 ? color + 1 : 1}`;
}

/** The seal with the word for a hero's quality. */
export function getHeroPzColor(quality: number): string {
  return `sys_icon_pz${quality}`;
}

export function getHeroCareer(career: number): string {
  return `common3_hero_pos${career >= 1 && career <= 4 ? career : 1}`;
}

/** The quality that a grade counts as. */
export function getHeroQuality(grade: number): number {
  if (grade < qualityColor.color6) return grade;
  if (grade <= 10) return qualityColor.color6;
  return grade <= 15 ? qualityColor.color7 : qualityColor.color8;
}

/** For texts over dark ground. */
const textColours = ['#FFFFFF', '#90f7b5', '#8bcaff', '#d792ff', '#ffbb4f', '#ff5656', '#f4ff3e'];

export function getPropsColorStr(colorId: number): string {
  return textColours[colorId] ?? textColours[Props.COLOR_WHITE];
}

/** By base id. */
const moneyPictures: Record<number, string> = {
  [Props.BASE_ID_GOLD]: 'tubiao_2', [Props.BASE_ID_ICON]: 'tubiao_4', [Props.BASE_ID_ENERGY]: 'tubiao_10',
  [Props.BASE_ID_HERO_EXP]: 'tubiao_13', [Props.BASE_ID_JADE]: 'tubiao_18', [Props.BASE_ID_TNSP]: 'tubiao_22',
  [Props.BASE_ID_KNIFE_STONE]: 'tubiao_36', [Props.BASE_ID_ELRS]: 'tubiao_53', [Props.BASE_ID_GJ_RECRUIT_ID]: 'tubiao_20',
  [Props.BASE_ID_REALM_RECRUIT_ID]: 'tubiao_48', [Props.SPIRIT_ANIMAL_RECRUIT_ID]: 'tubiao_1000240',
  [Props.FABAO_RECRUIT_ID]: 'tubiao_1001160', [Props.BASE_ID_FESTIVAL]: 'tubiao_28', [Props.BASE_ID_TZJF]: 'tubiao_73',
  [Props.BASE_ID_HELP]: 'tubiao_81', [Props.BASE_ID_BET]: 'tubiao_1000170',
};

/** The small picture of a currency, for prices; "" without one. */
export function getMoneyImgByMoneyBaseId(baseId: number): string {
  return moneyPictures[baseId] ?? '';
}
