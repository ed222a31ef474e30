/** What the whole client knows of heroes: their factions, what they wear, and how that is called. */

/** The places for gear. */
export const equipTypeList = { wuqi: 1, yifu: 2, maozi: 3, xiezi: 4, shenbing: 5, seal1: 6, seal2: 7 } as const;

/** What the choice of gear offers: silk bags, jade, mounts. */
export const ICType = { silk: 1, ys: 2, hrs: 3 } as const;

/** The role level from which silk bags can be worn. */
export const HSLIKOPLV_SGC = 56;

/** The highest level of a divine weapon. */
export const HSBMLEV_SGC = 75;

/** What magic weapons are for: anything, attack, defence, support. */
export const MagicWeaponTypeId = { ALL: 0, GONG: 1, FANG: 2, FU: 3 } as const;

export function getMagicWeaponTypeId(baseId: number): number {
  const isKind = baseId > 0 && baseId < 300 && baseId % 100 > 0;
  return isKind ? Math.floor(baseId / 100) + 1 : MagicWeaponTypeId.ALL;
}

/** The name of a faction; the last for none in particular. */
export function getRealmName(realm: number): string {
  return ['', '魔道', '仙庭', '逆修', '异界'][realm] || '全体';
}

/** The picture of a faction's mark. */
export function getRealmIconUrl(realm: number): string {
  return `sys_icon_zy${realm >= 0 && realm <= 5 ? realm : 0}`;
}
