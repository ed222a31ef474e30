/** What the whole client knows of heroes: their limits, their factions and careers, what they wear, and how that is called. */
export * from './heroEvents.ts';

// ---- limits

/** Heroes in a row of their grid. */
export const COLUMN_MAX_COUNT = 4;
/** The highest talent level. */
export const HMTLEV_SGC = 16;
/** Up to this star talents come with the stages of promotion; each further star brings one. */
export const TASTAGEM_SGC = 5;
/** The highest stage of promotion. */
export const HSTAGEM_SGC = 5;
/** So many treasures of god animals can be resolved at once. */
export const SHRESMX_SGC = 8;
/** The highest level of a divine weapon. */
export const HSBMLEV_SGC = 75;
/** Silk bags that a hero can wear, and the star from which it can. */
export const HSLIKM_SGC = 10;
export const HSLIKNS_SGC = 6;
/** The role level from which silk bags can be worn, and the market sells them. */
export const HSLIKOPLV_SGC = 56;
/** Of these silk bags all heroes together wear one each. */
export const HOLIYS_SGC: readonly number[] = [9060060, 9060070];
/** The promotion pill, and the material of divine weapons. */
export const HJJDAN_SGC = 1000050;
export const HSBOM_SGC = 1000150;
/** Prices of more room for heroes: the first purchase, the next ones; the last price stays. */
export const HBUYGMLS_SGC: readonly number[] = [100, 100, 150, 200, 250, 300];

/** The global constant that holds the role level from which seals have spirits. */
export const spiritLevelKey = 101;
/** The one that holds the row of what spirits grant once the camp towers are won. */
export const spiritAttributesKey = 102;

/** The row of the book of magic weapons that tells its attributes. */
export const MAGIC_WEAPON_ATT_ID_1 = 1;
/** Magic weapons that a hero can wear, and their highest star. */
export const MAGIC_WEAPON_MAX_POS_NUM = 8;
export const MAGIC_WEAPON_MAX_STAR = 5;
/** The stars from which a hero wears magic weapons, and from which it rises in stages. */
export const OPEN_MAGIC_WEAPON_STAR = 6;
export const OPEN_SUPER_STAR_STAR = 16;

// ---- pictures, by number

const numbered = (prefix: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `${prefix}${from + index}`);

/** Factions; the first for all of them. */
export const HBARTICLS_SGC: readonly string[] = numbered('sys_icon_zhenying', 0, 5);
/** Careers on the buttons of a filter; the first for all of them. */
export const HERO_TAB_CAREER_SGC: readonly string[] = ['sys_icon_zhenying0', ...numbered('common_career0', 1, 4)];
/** Careers and qualities beside a hero. */
export const HERO_CAREER_SGC: readonly string[] = ['', ...numbered('common3_hero_pos', 1, 4)];
export const HERO_QUALITY_SGC: readonly string[] = ['', ...numbered('wj_pz_pos', 1, 4)];
export const HERO_QUALITY_SGC2: readonly string[] = ['', ...numbered('sys_icon_pz', 1, 4)];

// ---- kinds

/** The lists of what a star costs. */
export const starUpDataType = { list1: 0, list2: 1, list3: 2, all: 3 } as const;
/** The places for gear. */
export const equipTypeList = { wuqi: 1, yifu: 2, maozi: 3, xiezi: 4, shenbing: 5, seal1: 6, seal2: 7 } as const;
/** Whether a promotion or a star has raised the attributes that a popup compares. */
export const attrResultUiType = { tupo: 0, shengxing: 1 } as const;
/** Where materials are chosen and where the answer leads: to the star-up, or to the conversion. */
export const starUpItemType = { heroStarUp: 0, heroFuse: 1 } as const;
export const starUpViewType = starUpItemType;
/** What the choice of equipment offers, which seals share. */
export const itemType = { equip: 0, shenbing: 1, seal1: 2, seal2: 3 } as const;
/** What the player is asked to buy: room for heroes, or a match of the ladder between zones. */
export const purchaseType = { room: 1, match: 2 } as const;
/** The key of the row that tells a divine weapon's level itself, among those of its attributes. */
export const weaponLevelKey = 999;
/** What the choice of gear offers: silk bags, jade, mounts. */
export const ICType = { silk: 1, ys: 2, hrs: 3 } as const;
/** What the overview of gear tells of: silk bags, jade. */
export const IXqType = { silk: 0, ys: 1 } as const;
/** What a row of a training list is. */
export const ETrnT = { seal: 0, hrs: 1 } as const;
/** Raising a mount's level, and its star. */
export const ETrnOp = { op0: 0, op1: 1 } as const;
export const SWORD_BOOK_RED = 'e43';
/** How many places for mounts a hero has. */
export const EHrsOpT = { close: 0, one: 1, two: 2, all: 3 } as const;
/** A mount is resolved, or its training undone. */
export const EReborn = { op0: 0, op1: 1 } as const;
/** How large a hero's figure stands on the screens. */
export const HeroModelScale = {
  normal_ui_scale: 1, ui_scale_big: .65, fight_result_ui_scale: .9, tgl_ui_scale: .53, mz_ui_scale: .85,
} as const;

/** Grades of magic weapons. */
export const MagicWeaponColorId = { color3: 3, color4: 4, color5: 5, color6: 6 } as const;
/** What magic weapons are for: anything, attack, defence, support. */
export const MagicWeaponTypeId = { ALL: 0, GONG: 1, FANG: 2, FU: 3 } as const;
export const MagicWeaponAttTipsTabId = { level: 0, total_att: 1 } as const;
export const MagicWeaponBookIndexId = { magic_weapon_book: 0 } as const;

// ---- names

/** Ten plain stars, then three heights of five each. */
export function getStarTypeStr(star: number): string {
  if (star <= 10) return `${star}星`;
  if (star <= 15) return `无双${star - 10}星`;
  return star <= 20 ? `绝世${star - 15}星` : `耀世${star - 20}星`;
}

export function getCareerLabByCareer1(career: number): string {
  return ['', '输出', '控制', '肉盾', '辅助'][career] || '输出';
}

export function getCareerLabByCareer(career: number): string {
  return `${getCareerLabByCareer1(career)}职业`;
}

/** The factions that heroes belong to. */
export function getRealmArr(): number[] {
  return [1, 2, 3, 4];
}

/** The name of a faction; the last for none in particular. */
export function getRealmName(realm: number): string {
  return ['', '魔道', '仙庭', '逆修', '异界'][realm] || '全体';
}

/** The picture of a faction's mark. */
export function getRealmIconUrl(realm: number): string {
  return `sys_icon_zy${realm >= 0 && realm <= 5 ? realm : 0}`;
}

export function getMagicWeaponTypeId(baseId: number): number {
  const isKind = baseId > 0 && baseId < 300 && baseId % 100 > 0;
  return isKind ? Math.floor(baseId / 100) + 1 : MagicWeaponTypeId.ALL;
}

/** The name of a grade. */
export function getMagicWeaponNameByColor(color: number): string {
  return ['灵品', '玄品', '仙品', '神品'][color - 3] ?? `color${color}`;
}

export function getMagicWeaponStarStr(star: number): string {
  return star ? `${star}星法宝` : '激活法宝';
}

export function getMagicWeaponStarStr1(star: number): string {
  return star ? `${star}星激活` : '初始激活';
}
