/** Operations of the god animals: where something can be done for them. */
import { g, tell } from '../../../core/g.ts';
import { EItmGp } from '../../../core/lists/BackpackConst.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { BagItemVo } from '../../items/bag/BackpackCtrl.ts';
import { GOD_ANIMAL_BADGES_EVT, GOD_ANIMAL_GOODS_EVT, MPOS_SGC, MSTLV_SGC } from './GAConst.ts';
import { getLvCost, getStUpCost, itemRowOf } from './growth.ts';
import { getIdByPos, getPosCfg, isFight, isFightBId, levelOf, starOf } from './lookups.ts';
import type { StarCost } from './records.ts';

/** What the overview marks, and by place where something can be done. */
export interface GodAnimalReds {
  /** Pieces make a whole; a pair can be activated; a draw is free. */
  my_red: boolean;
  tj_red: boolean;
  sx_red: boolean;
  pos_red: Record<number, boolean>;
}

export const noReds = (): GodAnimalReds => ({
  my_red: false, tj_red: false, sx_red: false, pos_red: Object.fromEntries(Array.from({ length: MPOS_SGC }, (_, index) => [index + 1, false])),
});

const stored = (id: number | undefined): BagItemVo | null => id ? g.BackpackCtrl.GetGodAnimalById(id) : null;
const isOwned = ({ base_id, quantity }: StarCost) => g.PropsCtrl.getGoodsNumByBaseId(base_id) >= quantity;

// ---- one of them

export function chkLvUpRed(id: number): boolean {
  const one = stored(id);
  const costs = one && getLvCost(one.base_id, levelOf(one));
  return !!costs?.length && costs.every(isOwned);
}

export function chkStUpRed(id: number): boolean {
  const one = stored(id);
  if (!one || starOf(one) >= MSTLV_SGC) return false;
  const costs = getStUpCost(one.base_id, one.color, starOf(one));
  return !!costs && costs.every(cost => itemRowOf(cost.base_id)?.group === EItmGp.gp13
    ? g.PropsCtrl.findGodAnimalNum(cost.base_id, id) >= cost.quantity : isOwned(cost));
}

/** Whether one is worth taking the other's place: kinds stand there only once. */
function isBetter(one: BagItemVo, than: BagItemVo): boolean {
  const isMoreStarred = starOf(one) > starOf(than);
  if (one.base_id === than.base_id) return isMoreStarred;
  return (one.color > than.color || one.color === than.color && isMoreStarred) && !isFightBId(one.base_id);
}

/** Whether a better one waits; for nobody, whether somebody can take a free place. */
export function chkBtrRed(id?: number): boolean {
  const present = stored(id);
  const waiting = g.BackpackCtrl.gGodData().filter(one => !isFight(one.id));
  if (present) return waiting.some(one => isBetter(one, present));
  const open = getPosCfg(g.RoleCtrl.getRoleLv()) ?? 0;
  return open > (g.GACtrl.posLs?.length ?? 0) && waiting.some(one => !isFightBId(one.base_id));
}

/** Whether one is better for a place than who stands there. */
export function chkPosRedCmp(pos: number, id: number): boolean {
  const one = stored(id);
  if (!one) return false;
  const presentId = getIdByPos(pos);
  if (!presentId) return !isFightBId(one.base_id);
  const present = stored(presentId);
  return !!present && isBetter(one, present);
}

// ---- places

export function getRedData(): GodAnimalReds {
  return g.GACtrl.redDt;
}

export function getPosRed(pos: number): boolean {
  return !!g.GACtrl.redDt.pos_red[pos];
}
export function setPosRed(pos: number, isRed: boolean): void {
  g.GACtrl.redDt.pos_red[pos] = isRed;
}

export function checkPosRed(pos: number): void {
  const id = getIdByPos(pos);
  if (chkBtrRed(id) || id && (chkStUpRed(id) || chkLvUpRed(id))) setPosRed(pos, true);
}

export function chkAposRed(): void {
  const role = g.RoleCtrl.getRoleInfo();
  if (!g.GACtrl.posLs || !role) return;
  g.GACtrl.redDt.pos_red = noReds().pos_red;
  for (let pos = 1; pos <= (getPosCfg(role.lev) ?? 0); pos++) checkPosRed(pos);
  checkRed();
}

// ---- all of them

/** Whether pieces make a whole. */
export function chkComRed(): boolean {
  return g.GACtrl.redDt.my_red = g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp14)
    .some(({ base_id, quantity }) => quantity >= (g.BackpackCtrl.gHeroComb(base_id)?.num ?? Infinity));
}

export function setSxRed(isRed: boolean): void {
  g.GACtrl.redDt.sx_red = isRed;
  checkRed();
}

export function setLottoRedStatus(isRed: boolean): void {
  g.GACtrl.ltRedState = isRed;
  setSxRed(isRed);
}

/** Tells the screens, and the city. */
export function checkRed(): void {
  g.GACtrl.sendEvent(GOD_ANIMAL_BADGES_EVT);
  const { my_red, tj_red, sx_red, pos_red } = g.GACtrl.redDt;
  const isOpen = g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.GOD_ANIMAL);
  tell('CityCtrl', 'setActBtnRed', EActType.godAnimal, isOpen && (my_red || tj_red || sx_red || Object.values(pos_red).includes(true)));
}

/** The storage has changed, or what the bag holds for them. */
export function updateGoods(): void {
  chkComRed();
  chkAposRed();
  g.GACtrl.sendEvent(GOD_ANIMAL_GOODS_EVT);
}
