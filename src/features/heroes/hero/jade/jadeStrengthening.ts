/** Strengthening a jade that a hero wears: it is fed with materials and with other jade. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import {
  JADE_EXPERIENCE_EVT, JADE_MATERIALS_EVT, JADE_STRENGTHENED_EVT, JADE_STRENGTHENING_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, itemOf, levelOf, type Piece, type WornPiece } from '../gear/pieces.ts';
import type { JadeRow } from '../gear/TrinketTables.ts';

/** The jade that is being strengthened, and what the chosen materials would make of it. */
export interface YsQhUiVo {
  baseId: number;
  pos: number;
  baseDt: ItemRow;
  /** Its level, and the experience inside it. */
  lev: number;
  cExp: number;
  maxLev: number;
  /** By level: the experience that leads to the next one. */
  expLs: number[];
  /** The experience in the chosen materials, and the levels that they bring. */
  addExp: number;
  addLev: number;
  /** The experience inside the level that it would have, and what that one takes. */
  eExp: number;
  tExp: number;
  sxDexc: string;
  /** 1: it grants attributes, which `attLs` compares; otherwise `qhDesc` tells what it does. */
  sType: number;
  attLs: HYsQhAttRenVo[];
  qhDesc: string;
}

/** An attribute now, and then; 0 where no level would be gained. */
export interface HYsQhAttRenVo {
  key: number;
  cValue: number;
  tValue: number;
  isMax: boolean;
}

/** What can be fed: how many there are, and how many are chosen. */
export interface HYsQhItRenVo {
  baseDt: ItemRow;
  baseId: number;
  id: number;
  allNum: number;
  sNum: number;
  lev: number;
}

export const attributeJade = 1;

const starOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysLev);
const experienceOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysExp);
const isMaterial = (piece: Piece) => itemOf(piece)?.group === EItmGp.gp26;

// ---- what the tables say

/** 1 grants attributes, others a skill. */
export function gYsTypeCfg(type: number): number {
  return tables().getJadeTypeCfg()[type]?.jade_type ?? 0;
}

export function gYsQhCfg(kind: number, color: number, level: number): { exp: number; back_exp: number } | undefined {
  return tables().getJadeLevCfg()[1000 * kind + 100 * color + level];
}

export function gFcExp(materialId: number): number {
  return tables().getJadeExpCfg()[materialId]?.exp ?? 0;
}

const levelRow = ({ type, color }: ItemRow, level: number) => gYsQhCfg(gYsTypeCfg(type), color, level);

/** The experience that one piece gives as material. */
export function gYsExp(material: Piece): number {
  const item = itemOf(material);
  if (!item) return 0;
  if (item.group === EItmGp.gp26) return gFcExp(material.base_id);
  const row = levelRow(item, starOf(material));
  return row ? row.back_exp + experienceOf(material) : 0;
}

/** Whether the bag holds enough material to take a worn jade to its next level. */
export function gYsQhRed(_place: number, jade?: Piece | null): boolean {
  const item = jade && itemOf(jade);
  if (!item || starOf(jade) >= g.HeroCtrl.gYsQhMLev(item.type, item.color)) return false;
  const next = levelRow(item, starOf(jade));
  const owned = materialsFor(item.type).reduce((sum, one) => sum + one.quantity * gYsExp(one), 0);
  return !!next && owned >= next.exp - experienceOf(jade);
}

// ---- the screen

/** Opens the strengthening of a jade that a hero wears. */
export function opHYsQhUi(heroId: number, jadeId: number): void {
  const jade = g.HeroCtrl.getHeroDataByHeroId(heroId)?.ysList.find(one => one.id === jadeId);
  const record = jade && recordOf(jade);
  if (!record) return;
  forget();
  g.HeroCtrl.ysQhUiDt = record;
  g.HeroCtrl.showViewThen(ViewConst.hYsQhUi, showRecord);
}

export function cHYsQhUi(): void {
  forget();
  g.HeroCtrl.closeView(ViewConst.hYsQhUi);
}

function forget() {
  Object.assign(g.HeroCtrl, { ysQhUiDt: null, ysQhMsDt: null, isYsQhSent: false });
}

/** None while the tables don't know all of its levels. */
function recordOf(jade: WornPiece): YsQhUiVo | null {
  const baseDt = itemOf(jade);
  const lev = starOf(jade);
  const row = g.HeroCtrl.gYsBCfgBy(jade.base_id, lev);
  if (!baseDt || !row) return null;
  const maxLev = g.HeroCtrl.gYsQhMLev(baseDt.type, baseDt.color);
  const rows = Array.from({ length: maxLev + 1 }, (_, level) => levelRow(baseDt, level));
  if (rows.includes(undefined)) return null;
  const expLs = rows.map(one => one!.exp);
  const cExp = experienceOf(jade);
  return {
    baseId: jade.base_id, pos: jade.pos, baseDt, lev, cExp, maxLev, expLs, addExp: 0, addLev: 0, eExp: cExp, tExp: expLs[lev] ?? 0,
    sxDexc: `(该禁制强化上限 ${maxLev}星)`, sType: gYsTypeCfg(baseDt.type), attLs: attributesOf(row), qhDesc: row.desc2,
  };
}

const attributesOf = ({ attr }: JadeRow, then?: JadeRow): HYsQhAttRenVo[] => GETATTRLISTBYATTR(attr || {}).map(({ key, value }) =>
  ({ key, cValue: value, tValue: (then?.attr || {})[key] ?? 0, isMax: false }));

function showRecord() {
  const record = g.HeroCtrl.ysQhUiDt;
  if (!record) return;
  g.HeroCtrl.sendEvent(JADE_STRENGTHENING_EVT, record);
  g.HeroCtrl.sendEvent(JADE_MATERIALS_EVT, gMaterials(record.baseDt.type));
}

// ---- materials

function materialsFor(type: number): BagItemVo[] {
  const jade = g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp25, type);
  jade.sort((one, other) => one.base_id - other.base_id || starOf(one) - starOf(other));
  return [...g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp26, type), ...jade];
}

/** All that jade of a type can be fed with: first what is made for that, then other jade. */
export function gMaterials(type: number): HYsQhItRenVo[] {
  return materialsFor(type).map(one => ({
    baseDt: itemOf(one)!, baseId: one.base_id, id: one.id, allNum: one.quantity, sNum: gQhYsSNum(one.id), lev: starOf(one),
  }));
}

/** How many are chosen of an entry of the bag. */
export function gQhYsSNum(itemId: number): number {
  return g.HeroCtrl.ysQhMsDt?.get(itemId) ?? 0;
}

function choose(itemId: number, more: number) {
  const chosen = g.HeroCtrl.ysQhMsDt ??= new Map();
  const count = gQhYsSNum(itemId) + more;
  if (count > 0) chosen.set(itemId, count);
  else chosen.delete(itemId);
}

export function addMaterials(itemId: number): void {
  choose(itemId, 1);
  udYsQhUiDt();
}
export function delMaterials(itemId: number): void {
  choose(itemId, -1);
  udYsQhUiDt();
}

/** One piece more, and one less. */
export function cQhIt({ id, allNum }: HYsQhItRenVo): void {
  if (!g.HeroCtrl.ysQhUiDt || isAtLimit(g.HeroCtrl.ysQhUiDt)) return;
  if (gQhYsSNum(id) >= allNum) return g.ViewMgr.showTips('数量不足');
  addMaterials(id);
}
export function cQhItDelBt({ id }: HYsQhItRenVo): void {
  delMaterials(id);
}

function isAtLimit({ lev, addLev, maxLev }: YsQhUiVo): boolean {
  const isReached = lev + addLev >= maxLev;
  if (isReached) g.ViewMgr.showTips('该禁制强化等级已到达上限');
  return isReached;
}

/** Chooses what one more level takes, or all that there is. */
export function atYsQh(): void {
  const record = g.HeroCtrl.ysQhUiDt;
  if (!record || isAtLimit(record)) return;
  let missing = record.tExp - record.eExp;
  for (const material of materialsFor(record.baseDt.type)) {
    const experience = gYsExp(material);
    const left = material.quantity - gQhYsSNum(material.id);
    if (missing <= 0) break;
    if (!experience || !left) continue;
    const count = Math.min(left, Math.ceil(missing / experience));
    choose(material.id, count);
    missing -= count * experience;
  }
  udYsQhUiDt();
}

// ---- the preview

const sumTo = (needs: number[], level: number) => needs.slice(0, level).reduce((sum, need) => sum + need, 0);

/** The materials have changed: reckons what they would make of the jade. */
export function udYsQhUiDt(): void {
  const record = g.HeroCtrl.ysQhUiDt;
  if (!record) return;
  const { baseId, expLs, maxLev, lev } = record;
  const chosen = [...g.HeroCtrl.ysQhMsDt ?? []];
  const added = chosen.reduce((sum, [id, count]) => {
    const material = g.BackpackCtrl.GetItemById(id);
    return sum + (material ? count * gYsExp(material) : 0);
  }, 0);
  const change = added - record.addExp;
  if (change) g.HeroCtrl.sendEvent(JADE_EXPERIENCE_EVT, `强化经验 ${change > 0 ? '+' : '-'} ${Math.abs(change)}`);
  const all = sumTo(expLs, lev) + record.cExp + added;
  const reached = expLs.findIndex((need, level) => need > 0 && sumTo(expLs, level + 1) > all);
  const then = reached < 0 ? maxLev : reached;
  Object.assign(record, { addExp: added, addLev: then - lev, eExp: all - sumTo(expLs, then), tExp: expLs[then] });
  const now = g.HeroCtrl.gYsBCfgBy(baseId, lev);
  if (!now) return;
  const next = g.HeroCtrl.gYsBCfgBy(baseId, then);
  record.qhDesc = (next ?? now).desc2;
  record.attLs = attributesOf(now, record.addLev ? next ?? undefined : undefined).map(one => ({ ...one, isMax: !next }));
  showRecord();
}

// ---- strengthening

/** Feeds the jade with all that is chosen; precious jade is only given up when the player agrees. */
export function send20054(): void {
  const { ysQhUiDt: record, ysQhMsDt: chosen, isYsQhSent } = g.HeroCtrl;
  if (!g.HeroCtrl.gCurHeroDt() || !record || isYsQhSent) return;
  if (!chosen?.size) return g.ViewMgr.showTips('请选择强化材料');
  const isPrecious = [...chosen.keys()].some(id => {
    const material = g.BackpackCtrl.GetItemById(id);
    return !!material && !isMaterial(material) && colorOf(material) >= record.baseDt.color;
  });
  if (!isPrecious) return feed();
  g.AlertCtrl.showAlert({
    type: alertType.normal, str: '本次强化会消耗高品禁制，是否确定消耗？', leftName: '取 消', rightName: '确 定', backFun: feed,
  });
}

/** A second tap before the answer would give the same materials again. */
function feed() {
  const { ysQhUiDt: record, ysQhMsDt: chosen, isYsQhSent } = g.HeroCtrl;
  const hero = g.HeroCtrl.gCurHeroDt();
  if (!hero || !record || !chosen?.size || isYsQhSent) return;
  g.HeroCtrl.isYsQhSent = true;
  const item_list = [...chosen].map(([item_id, num]) => ({ item_id, num }));
  g.NetMgr.sendMsg(20054, { hero_id: hero.id, pos: record.pos, item_list });
}

export function on20054({ res, msg, lev, exp }: Answer<20054>): void {
  g.HeroCtrl.isYsQhSent = false;
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.ysQhMsDt = null;
  const record = g.HeroCtrl.ysQhUiDt;
  if (!record) return;
  g.HeroCtrl.sendEvent(JADE_STRENGTHENED_EVT);
  Object.assign(record, { lev, cExp: exp, addExp: 0, addLev: 0 });
  udYsQhUiDt();
}
