/** Base ids, qualities, and what they are called and drawn with. */
import { g } from '../../core/g.ts';
import { getMagicWeaponTypeId, MagicWeaponTypeId } from '../../core/lists/HeroConst.ts';

// ---- currencies

export const BASE_ID_EXP = 1;
export const BASE_ID_GOLD = 2;
export const BASE_ID_ICON = 4;
export const BASE_ID_HERO_SOUL = 5;
export const BASE_ID_PRESTIGE = 6;
export const BASE_ID_EXPLOIT = 7;
export const BASE_ID_EXPLORE = 8;
export const BASE_ID_CONTRIBUTION = 9;
export const BASE_ID_ENERGY = 10;
export const BASE_ID_VIP_EXP = 12;
export const BASE_ID_HERO_EXP = 13;
export const BASE_ID_TRAVEL = 14;
export const BASE_ID_GUILD_EXP = 15;
export const BASE_ID_ARTIFACT_SOUL = 16;
export const BASE_ID_STRATEGY = 17;
export const BASE_ID_JADE = 18;
export const BASE_ID_WARE_SOUL = 20;
/** Points of the contest of warlords. */
export const BASE_ID_ZL_SCORE = 21;
export const BASE_ID_TNSP = 53;
/** Lanterns, the currency of festivals. */
export const BASE_ID_FESTIVAL = 54;
export const BASE_ID_ANCIENT_ICRON = 62;
export const BASE_ID_KNIFE_STONE = 63;
export const BASE_ID_HONOUR = 65;
export const BASE_ID_FASHION = 67;
/** Points of the sword arena. */
export const BASE_ID_SWD = 69;
/** Reputation. */
export const BASE_ID_DZR = 72;
/** Points of the recruit event. */
export const BASE_ID_TZJF = 73;
/** Souls and experience of mounts. */
export const BASE_ID_HRS = 74;
export const BASE_ID_HRS_EXP = 75;
export const BASE_ID_DESTINY = 76;
export const BASE_ID_ELRS = 80;
export const BASE_ID_HELP = 81;
/** Points of the search for magic weapons. */
export const BASE_ID_FBJH = 82;
/** The crystal that pays in place of money. */
export const YUAN_JING_BASE_ID = 88;
export const BASE_ID_DEVILCRYSTAL = 89;

// ---- well-known items

export const BASE_ID_DEVILFLOGSTONE = 1000020;
export const BASE_ID_DEVILSEA_TREASURE = 1000040;
/** Recruits a famous hero. */
export const BASE_ID_GJ_RECRUIT_ID = 1000080;
/** Recruits a hero of a faction. */
export const BASE_ID_REALM_RECRUIT_ID = 1000120;
/** Stands for any divine weapon as material. */
export const BASE_ID_COMMON_MAGICAL = 1000150;
export const BASE_ID_REFRESH_GOODS = 1000160;
/** Players bet with it on tournaments. */
export const BASE_ID_BET = 1000170;
export const BASE_ID_HERO_RECRUIT_ID = 1000180;
export const BASE_ID_KIT_RECRUIT_ID = 1000190;
/** The same bell calls god animals and spirit animals. */
export const BASE_ID_GODANIMAL_LOTTO_ID = 1000240;
export const SPIRIT_ANIMAL_RECRUIT_ID = 1000240;
export const BASE_ID_GODANIMAL_NUGGET = 1000270;
export const BASE_ID_RAIN_WINE = 1000290;
export const BASE_ID_ARROW = 1000310;
/** Digs for treasure. */
export const BASE_ID_SDGC = 1000320;
export const BASE_ID_JADE_ID = 1000380;
export const BASE_ID_PJSETS_ID = 1000400;
export const BASE_ID_CHARGER_ID = 1000410;
/** Turns a hero into another of its faction. */
export const BASE_ID_HEROTRAN = 1001120;
/** Recruits a magic weapon. */
export const FABAO_RECRUIT_ID = 1001160;

export const RECRUIT_BASE_ID_ARR = [BASE_ID_REALM_RECRUIT_ID, BASE_ID_GJ_RECRUIT_ID, BASE_ID_ENERGY] as const;
/** What the main screen's top bar shows unless a screen wants other currencies. */
export const defaultMoneyTypeArr = [BASE_ID_ICON, BASE_ID_GOLD] as const;

// ---- qualities and kinds

export const qualityColor = {
  noHero: -1, color0: 0, color1: 1, color2: 2, color3: 3, color4: 4, color5: 5, color6: 6, color7: 7, color8: 8,
  spec888: 888, lowest: 999,
} as const;

export const COLOR_WHITE = 0;
export const COLOR_GREEN = 1;
export const COLOR_BLUE = 2;
export const COLOR_PUPLE = 3;
export const COLOR_ORANGE = 4;
export const COLOR_RED = 5;
export const COLOR_GOLDEN = 6;

export const equipStar = { star1: 1, star2: 2, star3: 3, star4: 4, star5: 5, star6: 6 } as const;
/** The kinds of jade. */
export const EysType = { yst1: 1, yst2: 2, yst3: 3, yst4: 4, yst5: 5, yst6: 6, yst7: 7, yst8: 8 } as const;

/** What equipment and jade are called, by the type in their rows. */
export const EQUIP_POS_TYPE_LIST = ['', '武器', '衣服', '帽子', '靴子'];
export const YSTYPE_SGC = ['', '荒木禁', '锐金禁', '神火禁', '柔水禁', '破灭禁', '岁月禁', '生死禁', '古魂禁'];

const styleOf = (prefix: string, quality: number) => `${prefix}${quality >= 1 && quality <= 6 ? quality : 1}`;

/** The text style of a quality: on paper, and for what floats over the game. */
export const getItemLbStyle = (quality: number): string => styleOf('itemColor', quality);
export const getDropOutItemLbStyle = (quality: number): string => styleOf('itemDropOutColor', quality);

// ---- what the table of currencies says

/** The base id of a currency's label ("coin"); 0 if there is none. */
export function TO_ID(label: string): number {
  return g.PropsCtrl.getAssetDataVoByKey(label)?.item_id ?? 0;
}

/** The same of a currency's own number; -1 for what is no currency. */
export function getMoneyType(baseId: number): number {
  return g.PropsCtrl.getAssetDataVo(baseId)?.item_id || -1;
}

export function getMoneyTypeLabel(baseId: number): string {
  return g.PropsCtrl.getAssetDataVo(baseId)?.label ?? '';
}

export function getMoneyTypeName(baseId: number): string {
  return g.PropsCtrl.getAssetDataVo(baseId)?.desc ?? `货币:${baseId}`;
}

const magicWeaponTypes: Record<number, string> = {
  [MagicWeaponTypeId.GONG]: '攻击', [MagicWeaponTypeId.FANG]: '防御', [MagicWeaponTypeId.FU]: '辅助',
};

/** What a magic weapon is for. */
export function getMagicWeaponTypeStr(itemId: number): string {
  return magicWeaponTypes[getMagicWeaponTypeId(itemId)] ?? '';
}
