import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

test('the hub leads where the role\'s level allows it, and says what is missing elsewhere', async () => {
  const player = await play({ lev: 53 });
  g.RelicsAdvCtrl.openRelAdvUi();
  await player.until('relicsAdvUi');
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const row = (index: number, part: string) => player.sees('relicsAdvUi', `itemList.${index}.${part}`);
  expect([row(0, 'lockLab'), row(2, 'lockLab'), row(2, 'redImg')]).toEqual([true, false, false]);
  await player.tap('relicsAdvUi', 'itemList.0.itemGroup');
  expect(tips.mock.lastCall).toEqual(['角色62级开启']);
  // A tool comes into the bag: a slot of the mountain waits for it.
  player.role.gain([{ base_id: 2800010, num: 1 }]);
  player.tell();
  await player.wait(1100);
  expect(row(2, 'redImg')).toBe(true);
  await player.tap('relicsAdvUi', 'itemList.2.itemGroup');
  await player.until('ysEctUi');
});
