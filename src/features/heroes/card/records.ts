/** The card of a hero, as `GnrlCtrl` makes it for whoever shows one. */
import { g } from '../../../core/g.ts';
import { HSTAGEM_SGC } from '../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import type { JadeInSlot } from '../../../ui/heads/YsItemSlot.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import type { HeroVo } from '../hero/roster/HeroVo.ts';
import type { HeroSkill } from '../hero/kinds/kinds.ts';
import type { TalentLevelRow } from '../hero/kinds/rows.ts';

/** Of whom a card tells: of a kind of hero, or of one that somebody has. */
export const cardWay = { kind: 1, owned: 2 } as const;

export interface HeroTip {
  base_id: number;
  star: number;
  /** So many marks of stages are shown, and so many of them are lit. */
  maxStage: number;
  curStage: number;
  lev: number;
  wakeLev: number;
  skin_id: number;
  /** None of a mere kind. */
  hero_data?: HeroVo;
  power: number;
  skillList: HeroSkill[];
  attrList: { key: number; value: number; index: number }[];
  talent_tips_data: { base_id: number; talentLevList: TalentLevelRow[] };
  equipList?: HeroVo['eqm_list'];
  shenBingList?: HeroVo['weapon_list'] | null;
  magic_weapon_list?: HeroVo['magic_weapon_list'];
  /** By place: two seals, eight stones, two flying swords; null where nothing is. Empty of who has none at all. */
  sealList?: (HeroVo['seal_list'][number] | null)[];
  ysList?: (JadeInSlot | null)[];
  hrsLs?: (HeroVo['horse_list'][number] | null)[];
  wayType: (typeof cardWay)[keyof typeof cardWay];
}

/** A kind of hero, and how far it is to have come. */
export interface HeroKind {
  base_id: number;
  star: number;
  stage?: number;
  lev?: number;
  wakeLev?: number;
  skin_id?: number;
}

/** What lies in each of the places, from the first on. */
function byPlace<Piece extends { pos: number }>(pieces: Piece[], places: number): (Piece | null)[] {
  return pieces.length ? Array.from({ length: places }, (_, index) => pieces.find(one => one.pos === index + 1) ?? null) : [];
}

function jadeInSlot(jade: HeroVo['ysList'][number] | null): JadeInSlot | null {
  const baseDt = jade && g.PropsCtrl.getItemDataConfigByBaseId(jade.base_id);
  return baseDt ? { baseId: jade.base_id, baseDt, exa: jade, star: g.BackpackCtrl.getExattrVByK(jade.exattr, IEquipAttrType.ysLev) } : null;
}

/** The card of somebody's hero; null of one that the tables don't know. */
export function getTipsNetDt(hero: HeroVo | null | undefined): HeroTip | null {
  if (!hero || !g.HeroCtrl.getHeroBaseByBaseId(hero.base_id)) return null;
  const { base_id, star, stage, lev, wakeLev = 0, skin_id = 0, fc } = hero;
  return {
    base_id, star, maxStage: star, curStage: stage, lev, wakeLev, skin_id,
    hero_data: hero,
    power: fc,
    skillList: g.HeroCtrl.gHSkill(base_id),
    attrList: ATTR_POS_INDEX.flatMap((key, index) => hero.attr_list.filter(one => one.key === key).map(({ value }) => ({ key, value, index }))),
    talent_tips_data: { base_id, talentLevList: g.HeroCtrl.gHTalentLevLs(star, stage) },
    equipList: hero.eqm_list,
    shenBingList: hero.weapon_list,
    magic_weapon_list: hero.magic_weapon_list,
    sealList: byPlace(hero.seal_list, 2),
    ysList: byPlace(hero.ysList, 8).map(jadeInSlot),
    hrsLs: byPlace(hero.horse_list, 2),
    wayType: cardWay.owned,
  };
}

/** The card of a kind of hero; for a preview as far as the star lets it come. Null of one that the tables don't know. */
export function getIHeroTipsDt(kind: HeroKind | null | undefined, isPreview = true): HeroTip | null | undefined {
  if (!kind) return undefined;
  const { base_id, star, wakeLev = 0, skin_id = 0 } = kind;
  const row = g.HeroCtrl.getHeroBaseByBaseId(base_id);
  if (!row) return null;
  const curStage = isPreview ? Math.min(star, HSTAGEM_SGC) : kind.stage ?? 0;
  const lev = isPreview ? g.HeroCtrl.gHLevLimit(star, curStage) : kind.lev ?? 1;
  const attrList = g.HeroCtrl.gHAttrSum(star, curStage, lev, row.career, base_id);
  return {
    base_id, star, maxStage: star, curStage, lev, wakeLev, skin_id, attrList,
    power: Math.floor(g.GlobalCtrl.getFighting2(attrList)),
    skillList: g.HeroCtrl.gHSkill(base_id),
    talent_tips_data: { base_id, talentLevList: g.HeroCtrl.gHTalentLevLs(star, curStage) },
    shenBingList: null,
    wayType: cardWay.kind,
  };
}
