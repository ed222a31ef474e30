import { expect, test } from 'vitest';
import { AttVo } from './AttVo.ts';
import * as AttrNameConst from './AttrNameConst.ts';

test('bonuses grow what they belong to, both defences by the general one too', () => {
  const attributes = { 11: 50, 51: 1400, 29: 1000, 27: 500, 54: 300, 13: 1000, 53: 1550, 77: 9 };
  AttrNameConst.calBaseKeyAttr(attributes, AttrNameConst.COMMON_ALL_ATT_ID_ARR);
  expect(attributes).toEqual({ 11: 56, 51: 1400, 29: 1080, 27: 500, 30: 0, 54: 300, 13: 1155, 53: 1550, 77: 9 });
});

test('attributes are listed in their order, rates as percentages', () => {
  const shown = (all?: boolean) => AttrNameConst.GETATTRLISTBYATTR({ 13: 123456, 11: 7, 77: 1550 }, all).map(vo => vo.commonAttStr());
  expect([shown(), shown(true)]).toEqual([['生命:7', '攻击:12.35万'], ['暴击几率:15.5%', '生命:7', '攻击:12.35万']]);
  const vo = new AttVo();
  vo.updateCommonAtt(80, 1500, false);
  vo.updateNextVo({ 80: 1600 });
  expect([vo.commonAttStr(), vo.addValue]).toEqual(['会心几率:1500', 100]);
  vo.updateCommonAtt(10, 1);
  vo.updateNextVo({});
  expect([vo.attName, vo.addValue]).toEqual(['10', 0]);
  expect(AttrNameConst.getComparePropertyVo({ 11: 1 }, { 11: 4, 13: 2 }, {}, -1, [11, 13])).toEqual({ 11: 5, 13: 2 });
});
