import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

const pass = 2;
const row = (id: number, term_id: number, val: number) => ({
  id, type: pass, term_id, val, general_award: [`gold,${id}`], advanced_award: ['gold,100', '1000080,0,1'],
});
const steps = [row(1, 1, 10), row(2, 1, 20), row(3, 1, 30), row(4, 2, 40)];

test('a battle pass tells what can be taken, how far its bars are filled, and what buying it brings', async () => {
  await play();
  const { RechargeCtrl } = g;
  const terms = [1, 2].map(term_id => ({ id: term_id, type: pass, term_id, charge_id: 1 }));
  vi.spyOn(RechargeCtrl.m_curModel, 'gConfData').mockImplementation((_, sheet) => ({ 1: terms, 2: steps })[sheet as 1 | 2]);
  const know = (val: number, is_buy: number, taken: number[], paid: number[] = []) => RechargeCtrl.rv12321({ type: pass, val, list: [{
    term_id: 1, is_buy, general_ids: taken.map(id => ({ id })), advanced_ids: paid.map(id => ({ id })), expire_time: 0,
  }] });
  const bars = () => steps.map(({ id }) => Math.round(RechargeCtrl.getReiki_progress(id, pass) * 10) / 10);

  expect([RechargeCtrl.isCanGetZlRed(pass), RechargeCtrl.getCurShowRewardVo(pass, 1), bars()]).toEqual([false, undefined, [0, 0, 0, 0]]);
  for (const [val, filled] of [[0, [0, 0, 0, 0]], [12, [.7, 0, 0, 0]], [18, [1, .3, 0, 0]], [20, [1, .5, 0, 0]], [25, [1, 1, 0, 0]], [45, [1, 1, 1, 1]]] as const) {
    know(val, 0, []);
    expect(bars(), `${val}`).toEqual(filled);
  }
  know(0, 0, []);
  expect([RechargeCtrl.getCruTermId(pass), RechargeCtrl.isCanGetZlRed(pass), RechargeCtrl.countCanGetAward(pass, 1)]).toEqual([1, false, 0]);
  know(20, 0, [1]);
  expect([RechargeCtrl.countCanGetAward(pass, 1), RechargeCtrl.isCanAdvancedIdRewardByTermId(pass, 1, 1)]).toEqual([1, false]);
  // All that he could take is taken: the next step is shown.
  know(20, 0, [1, 2]);
  expect([RechargeCtrl.getCurShowRewardVo(pass, 1)!.id, RechargeCtrl.isCanGetZlRed(pass)]).toEqual([3, false]);
  const sums = (goods: { base_id: number; quantity: number }[]) => goods.map(({ base_id, quantity }) => [base_id, quantity]);
  expect(sums(RechargeCtrl.getCurTermNormalRewardListByTermId(pass, 1))).toEqual([[2, 200], [1000080, 2]]);
  expect(sums(RechargeCtrl.getTermAllAdvRewardListByTermId(pass, 1))).toEqual([[2, 303], [1000080, 3]]);
  know(20, 1, [1, 2], [1]);
  expect([RechargeCtrl.getCurShowRewardVo(pass, 1)!.id, RechargeCtrl.isCanGetZlRed(pass)]).toEqual([2, true]);
  RechargeCtrl.rv12324({ type: pass, val: 31 });
  expect([RechargeCtrl.getCruTermId(pass), RechargeCtrl.isCanNormalIdRewardByTermId(pass, 1, 3)]).toEqual([2, true]);
  // Another pass isn't known yet: news of it alone are none.
  RechargeCtrl.rv12324({ type: 3, val: 31 });
  expect(RechargeCtrl.getZlVal(3)).toBe(0);
});
