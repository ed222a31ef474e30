/** What floats up over fighters: the kinds, with the pictures of their words and the fonts of their numbers. */

export const EAttrType = {
  cutHp: 0, addHp: 1, cutCrit: 2, addCrit: 3, benumb: 4, clear: 5, avoid: 6, invincible: 8, dizzy: 9, poison: 10, burn: 11,
  cutAngle: 14, addAngle: 15, poisonCutHp: 16, burnCutHp: 17, addAtk: 18, enchant: 19, beburn: 20, kindness: 21, saving: 22,
  revive: 23, taoCutHp: 24, untreat: 25, unInvincible: 26, silent: 27, hunted: 28, immunity: 29, addHurt: 30, reduceHurt: 31,
  clearPoison: 32, clearCont: 33, unyield: 34, shareHp: 35, suckHurt: 36, fightCtl: 37, wdBanRe: 38, wdHurt: 39, adHit: 40,
  weak: 41, sRedHurt: 42, sAddHurt: 43, exile: 44, link: 45, failIn: 46, linkHt: 47, blhHp: 48, conf: 49, ftkill: 50,
  com_str: 51, immune_all_damage: 52,
} as const;
/**
 * The union of the literal values above, 0 to 52 with gaps: 7, 12 and 13 belong to no kind, so the
 * compiler rejects them here. It rests on `as const`; without that the values would widen to
 * `number`, and the two tables keyed by it would take any number. A kind added to the object joins
 * the union by itself, but since the tables' keys are optional, nothing reports that its word or
 * font has yet to be entered.
 */
export type FloatKind = (typeof EAttrType)[keyof typeof EAttrType];

/** Kinds without a word, or without a number, are missing. */
export const CWordNameGroup: { readonly [Kind in FloatKind]?: string } = {
  [EAttrType.cutCrit]: 'txt_baoji1', [EAttrType.addCrit]: 'txt_baoji2', [EAttrType.benumb]: 'txt_mabi',
  [EAttrType.clear]: 'txt_qingchu', [EAttrType.avoid]: 'txt_shabi', [EAttrType.invincible]: 'txt_wudi',
  [EAttrType.dizzy]: 'txt_xuanyun', [EAttrType.poison]: 'txt_zhongdu', [EAttrType.burn]: 'txt_zhuoshao',
  [EAttrType.cutAngle]: 'nuqilan', [EAttrType.addAngle]: 'nuqi', [EAttrType.poisonCutHp]: 'txt_zhongdu',
  [EAttrType.burnCutHp]: 'txt_zhuoshao', [EAttrType.addAtk]: 'sys_art_zhandou4', [EAttrType.enchant]: 'sys_art_zhandou1',
  [EAttrType.beburn]: 'sys_art_zhandou7', [EAttrType.kindness]: 'sys_art_zhandou3', [EAttrType.saving]: 'sys_art_zhandou2',
  [EAttrType.revive]: 'sys_art_zhandou8', [EAttrType.taoCutHp]: 'sys_art_zhandou18', [EAttrType.untreat]: 'sys_art_zhandou17',
  [EAttrType.unInvincible]: 'sys_art_zhandou15', [EAttrType.silent]: 'sys_art_zhandou19',
  [EAttrType.hunted]: 'sys_art_zhandou10', [EAttrType.immunity]: 'sys_art_zhandou13', [EAttrType.addHurt]: 'sys_art_zhandou16',
  [EAttrType.reduceHurt]: 'sys_art_zhandou21', [EAttrType.clearPoison]: 'sys_art_zhandou22',
  [EAttrType.clearCont]: 'sys_art_zhandou12', [EAttrType.unyield]: 'sys_art_zhandou23', [EAttrType.shareHp]: 'fgunqiely',
  [EAttrType.suckHurt]: 'sys_art_zhandou9', [EAttrType.fightCtl]: 'dikshangh', [EAttrType.wdBanRe]: 'txt_bbr',
  [EAttrType.wdHurt]: 'txt_bb', [EAttrType.adHit]: 'txtaddatk', [EAttrType.weak]: 'txtweak', [EAttrType.sRedHurt]: 'txtredhr',
  [EAttrType.sAddHurt]: 'txtredatk', [EAttrType.exile]: 'txtexile', [EAttrType.link]: 'txtlink', [EAttrType.failIn]: 'txtfin',
  [EAttrType.linkHt]: 'txtlinkh', [EAttrType.blhHp]: 'txt_bx', [EAttrType.conf]: 'txt_conf', [EAttrType.ftkill]: 'txt_tem',
  [EAttrType.immune_all_damage]: 'sys_mianyi_hurt',
};

/**
 * Read beside the word table under the same kind, as the two are filled independently. `cutCrit`
 * (2) has both, 'txt_baoji1' and 'fightNum_baoJiHurt_fnt'; `cutHp` (0) and `addHp` (1) have a font
 * alone; `benumb` (4) has a word alone; `com_str` (51) is in neither. A lookup can therefore give
 * undefined in either table, and callers have to allow for it. Fonts are shared across kinds:
 * losses of anger's kind `cutAngle` use the one of `cutHp`, so a changed font name must be changed
 * in each entry that repeats it.
 */
export const CNumNameGroup: { readonly [Kind in FloatKind]?: string } = {
  [EAttrType.cutHp]: 'fightNum_hurt_fnt', [EAttrType.addHp]: 'fightNum_zhiLiao_fnt',
  [EAttrType.cutCrit]: 'fightNum_baoJiHurt_fnt', [EAttrType.addCrit]: 'fightNum_baoJiZhiLiao_fnt',
  [EAttrType.cutAngle]: 'fightNum_hurt_fnt', [EAttrType.addAngle]: 'fightNum_zhiLiao_fnt',
  [EAttrType.poisonCutHp]: 'fightNum_hurt_fnt', [EAttrType.burnCutHp]: 'fightNum_hurt_fnt',
  [EAttrType.taoCutHp]: 'fightNum_hurt_fnt', [EAttrType.shareHp]: 'fightNum_hurt_fnt',
  [EAttrType.suckHurt]: 'fightNum_huDun_fnt', [EAttrType.wdHurt]: 'fightNum_hurt_fnt', [EAttrType.linkHt]: 'fightNum_hurt_fnt',
  [EAttrType.ftkill]: 'fightNum_hurt_fnt',
};
