import { expect, test, vi } from 'vitest';
import { RechargeModel } from './RechargeModel.ts';

const rows = (...list: object[]) => Object.fromEntries(list.map((row, id) => [id + 1, { id: id + 1, ...row }]));

test('tables of activities: the days of a theme as they stand there, and the turns of a wheel that yuan have won', () => {
  const model = new RechargeModel();
  const tables: Record<string, object> = {
    1: rows(...[1, 3, 2, 3].map(day => ({ activity_id: 7, day })), { activity_id: 8, day: 9 }),
    voucherWheelBaseData: rows(...[300, 100, 200].map(need_recharge => ({ activity_id: 5, need_recharge }))),
    voucherWheelPoolData: rows({ pool: 2, seat: 3 }, { pool: 2, seat: 1 }, { pool: 1, seat: 2 }),
  };
  vi.spyOn(model, 'gConfData').mockImplementation((_, sheet) => tables[sheet] as any);
  expect(model.getThemeGiftDayListById(7)).toEqual([1, 3, 2]);
  expect(model.getThemeGiftListByIdAndDay(7, 3).map(({ id }) => id)).toEqual([2, 4]);
  expect([99, 100, 299, 300].map(yuan => model.getVoucherWheelCount(5, yuan))).toEqual([0, 1, 2, 3]);
  expect(model.getVoucherWheelPoolList(2).map(({ seat }) => seat)).toEqual([1, 3]);
});
