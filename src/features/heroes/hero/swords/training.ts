/** A flying sword that a hero wears grows by levels, and by stars, which take copies of it. */
import { g } from '../../../../core/g.ts';
import { IEquipAttrType, toRewardList } from '../../../../core/global/ComCt.ts';
import {
  ETrnOp, ETrnT, SWORD_LEVEL_EVT, SWORD_STAR_EVT, SWORD_STAR_GAINED_EVT, SWORD_TRAINING_BADGES_EVT, WORN_SWORDS_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR, SGC0 } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { MountSkillRow } from '../gear/TrinketTables.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, itemOf, levelOf, type Piece, type WornPiece } from '../gear/pieces.ts';
import type { HrsCostVo, HrsStarVo, HrsTrnLvVo, HrsUpLevelItemVo, SwordEntry } from './records.ts';
import { swordAttributes, swordLevelKey, swordSkillKey, swordStarKey } from './rules.ts';

const trainingOf = (sword: Piece) => levelOf(sword, IEquipAttrType.hrsLv);
const starOf = (sword: Piece) => levelOf(sword, IEquipAttrType.hrsStar);
const starRow = (baseId: number, star: number) => tables().gHrsCsStar(swordStarKey(colorOf({ base_id: baseId }), star));

// ---- what a sword gives

/** The attributes of a kind of sword at a level, with a star; none where there is no such level. */
function attributesAt(baseId: number, level: number, star: number) {
  const row = tables().gHrsLvCfg(swordLevelKey(colorOf({ base_id: baseId }), level));
  return row ? GETATTRLISTBYATTR(swordAttributes(row, starRow(baseId, star)), true, SGC0) : [];
}

export function gHrsAttr({ baseId, hrsDt }: { baseId: number; hrsDt: Piece }): { key: number; curValue: number }[] {
  return attributesAt(baseId, trainingOf(hrsDt), starOf(hrsDt)).map(({ key, value }) => ({ key, curValue: value }));
}

export function gHrsMaxStar(): number {
  return tables().gHrsMaxStar();
}

/** The skill of a sword with so many stars. */
export function gHrsTlCfg(baseId: number, star = 0): MountSkillRow | undefined {
  return tables().gHrsTlCfg(swordSkillKey(baseId, star));
}

// ---- what growing costs

const costOf = (cost: { base_id: number; quantity: number } | null): HrsCostVo[] =>
  cost ? [{ base_id: cost.base_id, needNum: cost.quantity, curNum: g.PropsCtrl.getGoodsNumByBaseId(cost.base_id) }] : [];

/** The cost of the next level; none at the last. */
function levelCosts(baseId: number, level: number): HrsCostVo[] {
  return (toRewardList(tables().gHrsCsLvCfg(swordLevelKey(colorOf({ base_id: baseId }), level)), 'item_loss') ?? []).flatMap(costOf);
}

/** What the next star of a kind of sword costs: copies that were never trained come first. */
export function gHrsStarCs(key: number, baseId: number): HrsCostVo[] {
  const row = tables().gHrsCsStar(key);
  if (!row) return [];
  const { self } = row.loss_other;
  const copies = self ? [{ base_id: baseId, needNum: self, curNum: g.PropsCtrl.findHrsNum(baseId) }] : [];
  return [...copies, ...(toRewardList(row, 'item_loss') ?? []).flatMap(costOf)];
}

const isCovered = (costs: HrsCostVo[]) => costs.every(({ curNum, needNum }) => curNum >= needNum);

/** Whether the player can pay for the next level, and for the next star. */
export function chkHrsLv(baseId: number, level: number): boolean {
  const costs = levelCosts(baseId, level);
  return level < (tables().gHrsBsCfg(baseId)?.max_lev ?? 0) && costs.length > 0 && isCovered(costs);
}

export function chkHrsStar(baseId: number, star: number): boolean {
  return star < gHrsMaxStar() && !!starRow(baseId, star) && isCovered(gHrsStarCs(swordStarKey(colorOf({ base_id: baseId }), star), baseId));
}

export function gHrsLvRed(sword: Piece): boolean {
  return chkHrsLv(sword.base_id, trainingOf(sword));
}

/** A sword can grow. */
export function gHrsTrnRed(sword: Piece): boolean {
  return gHrsLvRed(sword) || chkHrsStar(sword.base_id, starOf(sword));
}

// ---- the screen

export function opHrsTrn(sword: WornPiece): void {
  g.HeroCtrl.hrsDt = sword;
  g.HeroCtrl.showViewThen(ViewConst.hrsTrn, () => upHrsLs());
}

/** A tab was chosen: an `ETrnOp`. */
export function sTrnIdx(tab: number): void {
  g.HeroCtrl.cHrsIdx = tab;
  if (g.HeroCtrl.hrsDt) upHrsTrnDt(g.HeroCtrl.hrsDt, tab);
}

/** Another sword was chosen. */
export function selHrsItem({ seal }: SwordEntry): void {
  g.HeroCtrl.hrsDt = seal;
  upHrsLs();
}

/** Tells all swords that heroes wear, and what shows of the chosen one; `showEff`: it has just grown. */
export function upHrsLs(showEff = false): void {
  const { HeroCtrl } = g;
  const chosen = HeroCtrl.hrsDt;
  if (!chosen) return;
  HeroCtrl.hrsTrnLs = Object.values(HeroCtrl.getAllHeroDic() ?? {}).flatMap(({ id, name, wakeLev, horse_list }) => horse_list.map((seal): SwordEntry => ({
    hId: id, hName: HeroCtrl.getHName(wakeLev, name), seal, trnType: ETrnT.hrs,
    select: chosen.hero_id === id && chosen.id === seal.id, red: gHrsTrnRed(seal),
  })));
  // As it is now: the hero may have been told anew.
  const sword = HeroCtrl.hrsDt = HeroCtrl.hrsTrnLs.find(({ select }) => select)?.seal ?? chosen;
  HeroCtrl.sendEvent(WORN_SWORDS_EVT, HeroCtrl.hrsTrnLs);
  upHrsTrnDt(sword, HeroCtrl.cHrsIdx, showEff);
  HeroCtrl.sendEvent(SWORD_TRAINING_BADGES_EVT, gHrsLvRed(sword), chkHrsStar(sword.base_id, starOf(sword)));
}

export function upHrsTrnDt(sword: WornPiece, tab: number, showEff = false): void {
  if (tab === ETrnOp.op0) showLevel(sword, showEff);
  else showStar(sword);
}

function showLevel(sword: WornPiece, showEff: boolean) {
  const { base_id, hero_id, id } = sword;
  const max_lev = tables().gHrsBsCfg(base_id)?.max_lev;
  if (max_lev === undefined) return;
  const lev = trainingOf(sword);
  const record: HrsTrnLvVo = {
    base_id, hero_id, id, type: ETrnOp.op0, sealData: sword, showEff, lev, max_lev,
    attr_list: changes(sword, showEff), cost_list: levelCosts(base_id, lev),
  };
  g.HeroCtrl.sendEvent(SWORD_LEVEL_EVT, record, gHrsLvRed(sword));
}

/** Without a next value the attribute has reached its end. */
function changes(sword: WornPiece, showEff: boolean): HrsUpLevelItemVo[] {
  const [now, next] = [0, 1].map(more => attributesAt(sword.base_id, trainingOf(sword) + more, starOf(sword)));
  return now.map(({ key, value: curValue }, place) => {
    const nextValue = next.find(one => one.key === key)?.value;
    return {
      key, curValue, nextValue: nextValue ?? 0, addValue: nextValue === undefined ? 0 : nextValue - curValue, isMax: nextValue === undefined,
      index: place + 1, max_index: now.length, showEff,
    };
  });
}

/** The two rates of a star, in percent. */
function ratesOf(baseId: number, star: number): [number, number] {
  const row = starRow(baseId, star);
  return [Number(row?.attr_per_1 || 0) / 100, Number(row?.attr_per_2 || 0) / 100];
}
const ratesText = (baseId: number, star: number) => ratesOf(baseId, star).map(rate => `${rate}%`);

function showStar(sword: WornPiece) {
  const { base_id } = sword;
  const star = starOf(sword);
  const most = gHrsMaxStar();
  const isLast = star >= most;
  const [addStr1, addStr3] = ratesText(base_id, star);
  const [addStr2, addStr4] = isLast ? ['已达上限', '已达上限'] : ratesText(base_id, star + 1);
  const record: HrsStarVo = {
    id: base_id, star, nextStar: isLast ? most : star + 1, addStr1, addStr2, addStr3, addStr4,
    skillDesc: isLast ? '' : `提升预览：【${star + 1}星激活】${gHrsTlCfg(base_id, star + 1)?.skill_desc ?? ''}`,
    costList: isLast ? [] : gHrsStarCs(swordStarKey(colorOf(sword), star), base_id),
  };
  g.HeroCtrl.sendEvent(SWORD_STAR_EVT, record, most, chkHrsStar(base_id, star));
}

// ---- requests

export function sd20059(): void {
  const { hrsDt } = g.HeroCtrl;
  if (hrsDt) g.HeroCtrl.snMsg(20059, { hero_id: hrsDt.hero_id, pos: hrsDt.pos });
}
export function sd20060(): void {
  const { hrsDt } = g.HeroCtrl;
  if (hrsDt) g.HeroCtrl.snMsg(20060, { hero_id: hrsDt.hero_id, pos: hrsDt.pos });
}

/** Whether the chosen sword is one of that hero: the player may have turned to another one since he asked. */
const isChosen = (hero_id: number) => g.HeroCtrl.hrsDt?.hero_id === hero_id;

export function on20059({ res, msg, hero_id }: Answer<20059>): void {
  if (res) upHrsLs(isChosen(hero_id));
  else g.GlobalCtrl.showErrorMsg(msg);
}

export function on20060({ res, msg, hero_id }: Answer<20060>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  upHrsLs();
  if (isChosen(hero_id)) opStarSuc(g.HeroCtrl.hrsDt!);
}

/** Celebrates the star that a sword has just gained. */
export function opStarSuc(sword: Piece): void {
  const { base_id: id } = sword;
  const nextStar = starOf(sword);
  const star = nextStar - 1;
  const [before, after] = [ratesOf(id, star), ratesOf(id, nextStar)];
  const [addStr1, addStr3] = ratesText(id, star);
  const [addStr2, addStr4] = ratesText(id, nextStar);
  const skillDesc = `<font color=#ffba00>【${nextStar}星激活】：</font>${gHrsTlCfg(id, nextStar)?.skill_desc ?? ''}`;
  const record: HrsStarVo = { id, star, nextStar, addStr1, addStr2, addStr3, addStr4, skillDesc, costList: [] };
  const gains = after.map((rate, index) => `${Math.round((rate - before[index]) * 100) / 100}%`);
  g.HeroCtrl.showViewThen(ViewConst.hrsStarSuc, () => g.HeroCtrl.sendEvent(SWORD_STAR_GAINED_EVT, record, itemOf(sword)!, gains));
}
