import { expect, test } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

test('new heroes are presented one after another, whatever the player taps; the last one leads back', async () => {
  const player = await play();
  const shown = () => ['nameLab', 'realmLab', 'careerLab', 'posDes', 'skillLab'].map(part => player.read('heroPreviewUi', part));
  g.HeroCtrl.sPrevLs([205030, 302020, 104010]);
  await player.until('heroPreviewUi');
  expect(shown()).toEqual(['雷惊蛰', '仙庭', '输出', '雷霆爆发', '一声惊蛰']);
  await player.wait(1500);
  await player.tap('heroPreviewUi', 'skillBtn');
  await player.until('skillTips');
  g.ViewMgr.closeView('skillTips');
  await player.tap('heroPreviewUi', 'closeGp');
  // Who hurries past one doesn't see him appear late.
  await player.wait(100);
  await player.tap('heroPreviewUi', 'bigBgCon');
  await player.wait(400);
  expect(shown()[0]).toBe('夜无咎');
  await player.tap('heroPreviewUi', 'bigBgCon');
  await player.wait(100);
  expect(player.sees('heroPreviewUi')).toBe(false);
});
