/**
 * Operations of the recharges' controller: battle passes. A value that grows in play brings a reward at each step, and a second one to
 * those who have paid for the term.
 */
import { g } from '../../../../core/g.ts';
import { BATTLE_PASS_CHANGED_EVT, BATTLE_PASS_VALUE_EVT } from '../../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { gProgress, together } from '../../../goals/passes/steps.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import {
  getZlConfigByTypeAndTermId, getZlRewardCofVo, getZlRewardTermList, getZlRewardTypeList, getZlTypeList, type PassRewardRow,
} from './battlePassRows.ts';

type Pass = Answer<12321>;

/** What is said to whoever may buy the paid side of a term. */
export interface PassOffer {
  type: number;
  /** The term. */
  id: number;
  /** What buying brings at once, and all that the term still holds. */
  normalGoods: RewardVo[];
  gradeGoods: RewardVo[];
  desc: string;
  chargeId: number;
  money: number;
  bgName: string;
  advDes2?: string;
  advDes3?: string;
}

// ---- what the server tells

/** Asks for a battle pass, by its `ZhanLingType`. */
export function send12321(type: number): void {
  g.RechargeCtrl.snMsg(12321, { type });
}

/** Takes all rewards of a term that wait. */
export function send12322(type: number, term_id: number): void {
  g.RechargeCtrl.snMsg(12322, { type, term_id });
}

export function rv12321(pass: Pass): void {
  g.RechargeCtrl.zlDic.set(pass.type, pass);
  g.RechargeCtrl.sendEvent(BATTLE_PASS_CHANGED_EVT, pass.type);
}

export function rv12322({ res, msg }: Answer<12322>): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}

export function rv12324({ type, val }: Answer<12324>): void {
  const pass = getZlNetVoByType(type);
  if (!pass) return;
  pass.val = val;
  g.RechargeCtrl.sendEvent(BATTLE_PASS_VALUE_EVT, type);
}

export const getZlNetVoByType = (type: number): Pass | undefined => g.RechargeCtrl.zlDic.get(type);

export const getZlVal = (type: number): number => getZlNetVoByType(type)?.val ?? 0;

export const getTermNetVo = (type: number, term: number): Pass['list'][number] | undefined =>
  getZlNetVoByType(type)?.list.find(one => one.term_id === term);

// ---- what was bought and taken, and what can be

export const isBuyTermById = (type: number, term: number): boolean => !!getTermNetVo(type, term)?.is_buy;

export const isGetNormalIdRewardByTermId = (type: number, term: number, rowId: number): boolean =>
  !!getTermNetVo(type, term)?.general_ids.some(({ id }) => id === rowId);

export const isGetAdvancedIdRewardByTermId = (type: number, term: number, rowId: number): boolean =>
  !!getTermNetVo(type, term)?.advanced_ids.some(({ id }) => id === rowId);

/** Whether the value of a row's pass has come up to it; never before the server has told of that. */
function isReached(type: number, rowId: number) {
  const row = getZlRewardCofVo(rowId);
  return !!row && !!getZlNetVoByType(type) && row.val <= getZlVal(type);
}

export const isCanNormalIdRewardByTermId = (type: number, term: number, rowId: number): boolean =>
  isReached(type, rowId) && !isGetNormalIdRewardByTermId(type, term, rowId);

export const isCanAdvancedIdRewardByTermId = (type: number, term: number, rowId: number): boolean =>
  isReached(type, rowId) && isBuyTermById(type, term) && !isGetAdvancedIdRewardByTermId(type, term, rowId);

const isClaimable = ({ type, term_id, id }: PassRewardRow) =>
  isCanNormalIdRewardByTermId(type, term_id, id) || isCanAdvancedIdRewardByTermId(type, term_id, id);

export const isShowTermRedByTermId = (type: number, term: number): boolean => getZlRewardTermList(type, term).some(isClaimable);

/** Until the server has told of a pass, nothing waits there; nor have the tables come, which the city doesn't wait for. */
export const isCanGetZlRed = (type: number): boolean =>
  !!getZlNetVoByType(type) && getZlTypeList(type).some(row => isShowTermRedByTermId(type, row.term_id));

// ---- where the player stands

/** The term of the next step, or the last one. */
export function getCruTermId(type: number): number {
  const steps = getZlRewardTypeList(type);
  return (steps.find(row => row.val > getZlVal(type)) ?? steps.at(-1))?.term_id ?? 1;
}

/** The place of the first step with a reward that waits, or else of the next one. */
export function countCanGetAward(type: number, term: number): number {
  if (!getZlNetVoByType(type)) return 0;
  const steps = getZlRewardTermList(type, term);
  const waiting = steps.findIndex(isClaimable);
  return Math.max(0, waiting >= 0 ? waiting : steps.findIndex(row => row.val >= getZlVal(type)));
}

/** The step to show alone: the first with a reward that waits, or else the next one, unless all that it holds for him is taken. */
export function getCurShowRewardVo(type: number, term: number): PassRewardRow | undefined {
  if (!getZlNetVoByType(type)) return undefined;
  const steps = getZlRewardTermList(type, term);
  const isDone = ({ id }: PassRewardRow) => isGetNormalIdRewardByTermId(type, term, id)
    && (!isBuyTermById(type, term) || isGetAdvancedIdRewardByTermId(type, term, id));
  return steps.find(isClaimable) ?? steps.find((row, index) => row.val >= getZlVal(type) && (index === steps.length - 1 || !isDone(row)));
}

/** How far the bar of a step is filled, from 0 to 1. */
export function getReiki_progress(rowId: number, type: number): number {
  const row = getZlRewardCofVo(rowId);
  if (!row || !getZlNetVoByType(type)) return 0;
  return gProgress(getZlRewardTypeList(type).map(({ val }) => val), row.val, getZlVal(type));
}

// ---- buying the paid side

/** What buying a term brings at once. */
export const getCurTermNormalRewardListByTermId = (type: number, term: number): RewardVo[] =>
  together(getZlRewardTermList(type, term).filter(row => row.val <= getZlVal(type)).flatMap(row => row.advanced_award ?? []));

/** All that a term still holds. */
export const getTermAllAdvRewardListByTermId = (type: number, term: number): RewardVo[] =>
  together(getZlRewardTermList(type, term).flatMap(row => [
    ...isGetNormalIdRewardByTermId(type, term, row.id) ? [] : row.general_award,
    ...isGetAdvancedIdRewardByTermId(type, term, row.id) ? [] : row.advanced_award ?? [],
  ]));

/** Opens a battle pass at a term. */
export function openZhanLingUi(type: number, term_id: number): void {
  g.RechargeCtrl.showView(ViewConst.zhanLingUi, ['zhanling.json', `zhanling/zhanLing_${type}.jpg`], { type, term_id });
}

/** Offers the paid side of a term. */
export function sActiveUi(type: number, term: number): void {
  const row = getZlConfigByTypeAndTermId(type, term);
  const product = row && g.GlobalCtrl.getCurlModel().getChargeData(row.charge_id);
  if (!product || !getZlNetVoByType(type)) return;
  const { charge_id: chargeId, tips_num, bgRes: bgName, viewName, advDes2, advDes3 } = row;
  g.RechargeCtrl.advUiDt = {
    type, id: term, normalGoods: getCurTermNormalRewardListByTermId(type, term), gradeGoods: getTermAllAdvRewardListByTermId(type, term),
    desc: g.RechargeCtrl.gLang(tips_num), chargeId, money: product.price, bgName, advDes2, advDes3,
  };
  g.RechargeCtrl.showView(viewName, [bgName], g.RechargeCtrl.advUiDt);
}

export function buyAdvZl(type: number, term: number): void {
  const row = getZlConfigByTypeAndTermId(type, term);
  if (row && !isBuyTermById(type, term)) g.RechargeCtrl.rechargeMoney(row.charge_id);
}
