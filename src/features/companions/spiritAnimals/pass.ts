/** Operations of the animals' controller: the garden's battle pass, which rewards the energy of its enclosures. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { gProgress, together } from '../../goals/passes/steps.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import { isOpen } from './animals.ts';
import { SpiritAnimalTermId } from './SpiritAnimalConst.ts';

/** What is said to whoever may buy the paid side of a term. */
export interface GardenPassOffer {
  /** The term. */
  id: number;
  /** All that it can bring, and what buying it brings at once. */
  gradeGoods: RewardVo[];
  normalGoods: RewardVo[] | undefined;
  desc: string;
  chargeId: number;
  money: number;
  bgName: string;
}

const ctrl = () => g.SpiritAnimalCtrl;
const tables = () => g.SpiritAnimalCtrl.getCurlModel();
const steps = () => Object.values(tables().getSpiritAnimalZlRewardConfig());

export const getTermNetVo = (termId: number): Answer<32024>['list'][number] | undefined => ctrl().SC_32024?.list.find(one => one.term_id === termId);
export const isBuyTermById = (termId: number): boolean => !!getTermNetVo(termId)?.is_buy;

export const isGetNormalIdRewardByTermId = (termId: number, rowId: number): boolean =>
  !!getTermNetVo(termId)?.general_ids.some(({ id }) => id === rowId);
export const isGetAdvancedIdRewardByTermId = (termId: number, rowId: number): boolean =>
  !!getTermNetVo(termId)?.advanced_ids.some(({ id }) => id === rowId);

const isReached = (rowId: number) => (tables().getSAZlRewardConfigById(rowId)?.num ?? Infinity) <= ctrl().reiki_val;

export const isCanNormalIdRewardByTermId = (termId: number, rowId: number): boolean =>
  isReached(rowId) && !isGetNormalIdRewardByTermId(termId, rowId);
export const isCanAdvancedIdRewardByTermId = (termId: number, rowId: number): boolean =>
  isReached(rowId) && isBuyTermById(termId) && !isGetAdvancedIdRewardByTermId(termId, rowId);

export function isShowTermRedByTermId(termId: number): boolean {
  const rows = tables().getSAZlRewardConfigByTermId(termId) ?? [];
  return rows.some(({ id }) => isCanNormalIdRewardByTermId(termId, id) || isCanAdvancedIdRewardByTermId(termId, id));
}

export const isCanGetZlRed = (): boolean => isOpen() && Object.values(SpiritAnimalTermId).some(isShowTermRedByTermId);

/** How far the bar of a step is filled, from 0 to 1. */
export function getReiki_progress(rowId: number): number {
  const row = tables().getSAZlRewardConfigById(rowId);
  return row && ctrl().SC_32024 ? gProgress(steps().map(({ num }) => num), row.num, ctrl().reiki_val) : 0;
}

// ---- the paid side

/** What buying it brings at once; none of a term without steps. */
export const getCurTermNormalRewardListByTermId = (termId: number): RewardVo[] | undefined => {
  const rows = tables().getSAZlRewardConfigByTermId(termId);
  return rows && together(rows.filter(({ num }) => num <= ctrl().reiki_val).flatMap(row => row.advanced_award));
};

/** Offers it. */
export function sActiveUi(termId: number): void {
  const term = tables().getSpiritAnimalZlTermCfg(termId);
  const product = term && g.GlobalCtrl.getCurlModel().getChargeData(term.charge_id);
  if (!product || !ctrl().SC_32024) return;
  ctrl().advUiDt = {
    id: termId, gradeGoods: tables().getTermAllAdvRewardListByTermId(termId), normalGoods: getCurTermNormalRewardListByTermId(termId),
    desc: ctrl().gLang(7722), chargeId: term.charge_id, money: product.price, bgName: 'gradeZL/dj_bg_jinjie.png',
  };
  ctrl().showView(ViewConst.spiritAnimalAdvZlUi, ['zhanling.json'], ctrl().advUiDt);
}

export function buyAdvZl(termId: number): void {
  const term = tables().getSpiritAnimalZlTermCfg(termId);
  if (term && !isBuyTermById(termId)) g.RechargeCtrl.rechargeMoney(term.charge_id);
}
