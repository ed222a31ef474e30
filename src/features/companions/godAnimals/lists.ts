/** Operations of the god animals: the records that their screens show. */
import { g } from '../../../core/g.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { shopType } from '../../../core/lists/ShopConst.ts';
import { ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import { compareMore } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ShopGoods } from '../../draws/office/GnrlConst.ts';
import { chkBtrRed, chkLvUpRed, chkPosRedCmp, chkStUpRed } from './badges.ts';
import { EGodAnimalListUiType, EUiT, MPOS_SGC, MSTLV_SGC } from './GAConst.ts';
import { getLvAttrLs, getLvCost, getStUpCost, itemRowOf } from './growth.ts';
import {
  getBaseInfo, getHbookInfo, getIdByPos, getPosById, getPosCfg, getPosLv, getSkillDt, getStUpCfg, isFight, levelOf, starOf,
} from './lookups.ts';
import type { AttVo, GodAnimalVo, LevelVo, ListVo, MainVo, PairVo, PieceVo, PlacesVo, PlaceVo, SkillVo, StarResultVo, StarVo } from './records.ts';

/** What stands for the combat power in a list of attributes, and how many heroes it is reckoned for. */
const power = { key: 999, heroes: 6 };

// ---- the overview

/** The places that are open, and the next one. */
export function getGAUiDt(): PlacesVo | undefined {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return undefined;
  const open = getPosCfg(role.lev) ?? 0;
  const itemList = Array.from({ length: open }, (_, index) => placeOf(index + 1)).filter(one => one !== undefined);
  if (open < MPOS_SGC) itemList.push({ pos: open + 1, id: 0, isOpen: false, red: false, openLv: getPosLv(open + 1) });
  return { itemList };
}

function placeOf(pos: number): PlaceVo | undefined {
  const id = getIdByPos(pos);
  const place = { pos, id, isOpen: true, red: g.GACtrl.getPosRed(pos) };
  if (!id) return place;
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  const row = one && itemRowOf(one.base_id);
  return row ? { ...place, bId: one.base_id, color: one.color, lev: levelOf(one), star: starOf(one), name: row.name } : undefined;
}

// ---- the main screen

export function mainOf(id: number): MainVo | undefined {
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  const row = one && itemRowOf(one.base_id);
  if (!row) return undefined;
  const isSz = isFight(id);
  const star = starOf(one);
  return {
    id, bId: one.base_id, isSz, lev: levelOf(one), star, name: row.name, color: row.color, pos: getPosById(id),
    showLeft: g.GACtrl.checkLeft(), showRight: g.GACtrl.checkRight(), showXxBtn: isSz, showGhBtn: isSz, showCsBtn: true,
    gh_red: chkBtrRed(id), showStar: true, showSxTab: star < MSTLV_SGC, sxRed: chkStUpRed(id), sjRed: chkLvUpRed(id),
  };
}

/** The same of a kind that the player doesn't have. */
export function mainOfKind(bId: number): MainVo | undefined {
  const row = itemRowOf(bId);
  return row && {
    id: 0, bId, isSz: false, lev: 1, star: 0, name: row.name, color: row.color, pos: 0, showLeft: false, showRight: false,
    showXxBtn: false, showGhBtn: false, showCsBtn: false, gh_red: false, showStar: false, showSxTab: false, sxRed: false, sjRed: false,
  };
}

function levelRecord(id: number, base_id: number, lev: number, star: number): LevelVo | undefined {
  const maxLev = getBaseInfo(base_id)?.max_lev;
  const skill = getSkillDt(base_id, star);
  return maxLev === undefined ? undefined : {
    id, base_id, lev, star, maxLev, attrList: getLvAttrLs(base_id, lev, star), costList: getLvCost(base_id, lev),
    skillList: skill ? [skill] : [], skillDesc: skill?.skill_desc,
  };
}

export function levelsOf(id: number): LevelVo | undefined {
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  return one ? levelRecord(id, one.base_id, levelOf(one), starOf(one)) : undefined;
}
export const levelsOfKind = (baseId: number): LevelVo | undefined => levelRecord(0, baseId, 1, 0);

/** What the next star brings: nothing at the last one. */
export function starsOf(id: number): StarVo | undefined {
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  const star = one ? starOf(one) : MSTLV_SGC;
  if (!one || star >= MSTLV_SGC) return undefined;
  const nextStar = star + 1;
  const [now, next] = [star, nextStar].map(count => getSkillDt(one.base_id, count));
  if (!now || !next) return undefined;
  const [addStr1, addStr2] = [star, nextStar].map(count => {
    const row = getStUpCfg(one.color, count);
    return row && `${row.attr_per / 100}%`;
  });
  return {
    id, star, nextStar, addStr1, addStr2, skillList: [now, next], skillDesc: `提升预览：${next.skill_desc}`,
    costList: getStUpCost(one.base_id, one.color, star),
  };
}

const battleSkill = (id: number) => g.FightCtrl.getCurlModel().getSkillData(id);

/** What it can do, star by star. */
export function getSkillData(baseId: number): SkillVo[] | undefined {
  if (!getBaseInfo(baseId)) return undefined;
  return Array.from({ length: MSTLV_SGC + 1 }, (_, star) => getSkillDt(baseId, star)).flatMap(row => {
    const skill = row && battleSkill(row.skill_id);
    return skill ? { name: skill.name, desc: skill.desc, lv: row.star } : [];
  });
}

export function starResultOf(id: number, cur_star: number): StarResultVo | undefined {
  const one = g.BackpackCtrl.GetGodAnimalById(id);
  if (!one) return undefined;
  const last_star = cur_star - 1;
  const [last_add, cur_add] = [last_star, cur_star].map(star => getStUpCfg(one.color, star)?.attr_per ?? 0);
  const skill = getSkillDt(one.base_id, cur_star);
  return {
    bId: one.base_id, last_star, cur_star, last_add, cur_add, up_add: cur_add - last_add,
    name: skill && battleSkill(skill.skill_id)?.name || '', tx_desc: skill?.skill_desc ?? '',
  };
}

// ---- lists

/** The player's own, or those that can take a place. */
export function getLsByUiType(type: number = EGodAnimalListUiType.myAnimal, pos?: number): ListVo {
  const isForPlace = type === EGodAnimalListUiType.animalList;
  const all = g.BackpackCtrl.gGodData().flatMap((itemDt): GodAnimalVo | never[] => {
    const { id, base_id } = itemDt;
    const row = itemRowOf(base_id);
    const isDeployed = isFight(id);
    if (row?.group !== EItmGp.gp13 || isForPlace && isDeployed) return [];
    return {
      id, base_id, type, name: row.name, color: row.color, strengLev: levelOf(itemDt), starLev: starOf(itemDt), itemDt: { ...itemDt },
      uiType: EUiT.ui0, red: isForPlace && !!pos && chkPosRedCmp(pos, id), isFight: !isForPlace && isDeployed,
    };
  });
  const byStar = compareMore<GodAnimalVo>('starLev', compareMore('base_id'));
  return { type, dtLs: all.sort(compareMore('isFight', compareMore('red', byStar))) };
}

/** Pieces of them in the bag; those that make a whole come first. */
export function piecesOwned(): PieceVo[] {
  const pieces = g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp14).flatMap((itemData): PieceVo | never[] => {
    const needNum = g.BackpackCtrl.gHeroComb(itemData.base_id)?.num;
    return needNum ? { base_id: itemData.base_id, num: itemData.quantity, needNum, itemData } : [];
  }).sort(compareMore('base_id', compareMore('num')));
  const isReady = (one: PieceVo) => one.num >= one.needNum;
  return [...pieces.filter(isReady), ...pieces.filter(one => !isReady(one))];
}

/** What the shop of the draw sells. */
export function getShopData(): ShopGoods[] {
  return g.GnrlCtrl.goodsOf(shopType.GodAnimalLotto);
}

// ---- the handbook

export function pairsOf({ handbook_list }: Answer<31302>): PairVo[] {
  const rank = ({ status }: PairVo) => [1, 0].includes(status) ? 1 - status : 2;
  return handbook_list.map(pairOf).sort((one, other) => rank(one) - rank(other) || one.id - other.id);
}

function pairOf({ handbood_id: id, status, god_animal_1, god_animal_2 }: Answer<31302>['handbook_list'][number]): PairVo {
  const row = getHbookInfo(id);
  if (!row) return { id, status };
  const { god_animal_id1: bId1, god_animal_id2: bId2, title: titleName, attr } = row;
  const attributes = Object.entries(attr).map(([key, value]): AttVo => ({ key: Number(key), value, index: ATTR_POS_INDEX.indexOf(Number(key)) }));
  return {
    id, status, bId1, bId2, isJh1: god_animal_1 === bId1, isJh2: god_animal_2 === bId2, name1: itemRowOf(bId1)?.name, name2: itemRowOf(bId2)?.name,
    titleName, attrList: [...attributes.sort((one, other) => one.index - other.index), { key: power.key, index: power.key, value: power.heroes * row.power }],
  };
}
