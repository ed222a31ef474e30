/*
 * Rolls a strip of four pictures through a 720 by 1280 view, down and up, and checks which picture
 * stands at which height. A spy in place of the loader notes the path asked for by each owner, so
 * every child of the layer can be read as picture and y.
 */
import { expect, test, vi } from 'vitest';
import { GameConfig } from '../../../core/config/GameConfig.ts';
import { g, openRooms } from '../../../core/g.ts';
import { Schedule } from '../../../core/world/Schedule.ts';
import { clock, tick } from '../../../engine/ticker.ts';
import { SizeData } from '../../../core/utils/geometry.ts';
import { ResMgr } from '../../../res/ResMgr.ts';
import { ERollDir, RollMapLayer } from './RollMapLayer.ts';

// Rolling down after 600 pixels: picture 0 has left, and picture 1 stands at 1280 - 512 + (600 -
// 512) = 856.
test.each([
  { direction: ERollDir.verticalDown, begin: ['0 768', '1 256', '2 -256', '3 -768'], later: ['1 856', '2 344', '3 -168', '0 -680'] },
  { direction: ERollDir.verticalUp, begin: ['0 0', '1 512', '2 1024', '3 1536'], later: ['1 -88', '2 424', '3 936', '0 1448'] },
])('ground rolls on without end, and fills the view', ({ direction, begin, later }) => {
  clock.now = () => 0;
  openRooms({ ResMgr, Schedule, GameConfig });
  const sources = new Map<unknown, string>();
  vi.spyOn(g.ResMgr, 'loadGameRemoteRes').mockImplementation((path, _channel, _kind, owner) => void sources.set(owner, path[0]));
  const layer = new RollMapLayer(new SizeData(720, 1280), direction);
  const shown = () => layer.children.map(one => `${sources.get(one)} ${one.y}`);
  layer.initMapInfo('', 4, new SizeData(720, 512));
  expect(shown()).toEqual(begin);
  layer.startRoll(100);
  for (let frame = 0; frame < 6; frame++) tick();
  expect(shown()).toEqual(later);
  // A tick after the stop must move nothing.
  layer.stopRoll();
  tick();
  expect(shown()).toEqual(later);
  // Once around: 2048 pixels.
  layer.startRoll(4);
  // 600 + 362 * 4 = 2048 = 4 * 512, which wraps to 0; sorting leaves the order of the children out
  // of it.
  for (let frame = 0; frame < 362; frame++) tick();
  layer.stopRoll();
  expect(shown().sort()).toEqual([...begin].sort());
});
