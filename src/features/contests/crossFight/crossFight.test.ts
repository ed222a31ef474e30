import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { IFightType } from './CFConst.ts';

const list = 'crossFightUi';

test('the list shows which contests are open, and their badges, and leads there', async () => {
  const player = await play({ lev: 55 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const says = (row: number) => ['cp2', 'cp3', 'cp4', 'cp0'].map(part => player.sees(list, `cp3.${row}.${part}`));
  Object.assign(g.GlobalCtrl.serverStatus!, { kfdan_status: 1, kf_multiarena_status: 1 });
  g.CFightCtrl.openCFight();
  await player.until(list);
  // That of three teams is open, but not to him.
  expect([says(0), says(1), says(3)]).toEqual([[false, true, false, true], [true, false, false, false], [false, true, false, true]]);
  g.CFightCtrl.updateDwRp(true);
  await player.wait(100);
  expect([says(1), g.CFightCtrl.getRed(IFightType.duanwei)]).toEqual([[true, false, true, false], true]);
  await player.tapRow(list, 0);
  expect(tips.mock.lastCall).toEqual(['暂未开启！']);
  const ladder = vi.spyOn(g.KfLolCtrl, 'openKfLolUi').mockImplementation(() => {});
  await player.tapRow(list, 1);
  await player.until(() => ladder.mock.calls.length);
});
