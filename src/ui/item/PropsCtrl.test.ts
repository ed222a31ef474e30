import { expect, test } from 'vitest';
import { g, openRooms } from '../../core/g.ts';
import * as ui from '../index.ts';

const assets_data = {
  4: { item_id: 4, label: 'coin' }, 9: { item_id: 9, label: 'contribution' }, 16: { item_id: 16, label: 'artifact_soul' },
};

const open = () => openRooms(ui, { ResMgr: class { getDefaultRes = () => ({ assets_data }); } });

test.each([
  { source: null, reward: null },
  { source: '', reward: null },
  { source: { num: 5 }, reward: null },
  { source: 'coin,500,1', reward: { base_id: 4, bind: 0, quantity: 500 } },
  { source: '1000160,1,2', reward: { base_id: 1000160, bind: 1, quantity: 2 } },
  {
    source: { label: 'item', base_id: 0, icon: 1000290, bind: 1, num: 3 },
    reward: { base_id: 1000290, bind: 1, quantity: 3, label: 'item' },
  },
  { source: { label: 'contribution', num: 100 }, reward: { base_id: 9, bind: 0, quantity: 100, label: 'contribution' } },
  { source: { label: 'artifact_soul', num: 4500 }, reward: { base_id: 16, bind: 1, quantity: 4500, label: 'artifact_soul' } },
  { source: { label: 'nothing known', num: 1 }, reward: { base_id: 0, bind: 1, quantity: 1, label: 'nothing known' } },
])('$source is the reward $reward', ({ source, reward }) => {
  open();
  expect(g.PropsCtrl.getRewardVo(source)).toEqual(reward);
});

test('a text in brackets is a list of rewards', () => {
  open();
  const counts = (text: string) => g.PropsCtrl.getRewardListByReward(text).map(one => [one!.base_id, one!.quantity]);
  expect(counts('[{72,1,50},{coin,7}]')).toEqual([[72, 50], [4, 7]]);
  expect([counts('[]'), counts('')]).toEqual([[], []]);
});
