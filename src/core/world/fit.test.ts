import { expect, test } from 'vitest';
import { Stage } from '../../engine/Stage.ts';
import { rooms } from '../../rooms.ts';
import { EGameFixType } from '../config/GameConfig.ts';
import { g, openRooms } from '../g.ts';
import { fitStage } from './fit.ts';

const { auto, fixHeight, fixAll } = EGameFixType;

test.each([
  // mode, stage; the area's corner and size; scale, window, how much backgrounds and the open scene grow
  [fixHeight, 720, 1280, 0, 0, 720, 1280, 1, 720, 1280, 1, 1],
  [fixHeight, 1080, 2340, 0, 0, 1080, 2340, 1.5, 720, 1560, 1.21875, 1.828125],
  [fixHeight, 1536, 2048, 192, 0, 1152, 2048, 1.6, 720, 1280, 1, 1.6],
  [fixHeight, 1920, 1080, 656.25, 0, 607.5, 1080, 0.84375, 720, 1280, 1, 0.84375],
  [fixHeight, 743, 1500, 0, 0, 743, 1500, 743 / 720, 719, 1453, 1453 / 1280, 1500 / 1280],
  [fixAll, 1080, 2340, 0, 210, 1080, 1920, 1.5, 720, 1280, 1, 1.5],
  [auto, 1920, 1080, 0, 0, 1920, 1080, 0.84375, 1920 / 0.84375, 1280, 1920 / 0.84375 / 720, 1920 / 720],
])('mode %i on a stage of %i by %i', (mode, width, height, ...expected) => {
  const { stageOrigX, stageOrigY, fixStageWidth, fixStageHeight, uiScale, winWidth, winHeight, reverseUiScale, openSceneScale } = fitStage(mode, width, height);
  expect([stageOrigX, stageOrigY, fixStageWidth, fixStageHeight, uiScale, winWidth, winHeight, reverseUiScale, openSceneScale]).toEqual(expected);
});

test('a window that changes while the first files come is fitted as it is by then', () => {
  openRooms(...rooms);
  const stage = new Stage(720, 1280);
  g.GameWorld.initWorld(stage, stage.width, stage.height);
  stage.resize(500, 1000);
  g.GameWorld.startEnterWorld();
  expect([g.GameWorld.winWidth, g.GameWorld.winHeight]).toEqual([720, 1440]);
});
