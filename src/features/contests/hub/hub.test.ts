import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';

const hub = 'douXianTaiMainUi';

test('a player of level 12 finds his arena behind the house in the city, and five contests for later', async () => {
  const player = await play({ lev: 12 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  await player.tap('cityMainUi', 'gp3');
  await player.until(hub);
  expect([player.read(hub, 'dxtItem.timeLab'), player.sees(hub, 'dxtItem.funLab'), player.read(hub, 'kfLolItem.funLab')]).toEqual([
    '赛季剩余时间：6天13小时', false, '开服第5天且50级开启']);
  await player.tap(hub, 'temp3.group');
  expect(tips.mock.calls).toEqual([['敬请期待']]);
  await player.tap(hub, 'dxtItem.group');
  await player.until('arenaUi');
});
