/*
 * Plays one and the same seeded battle six times in a row and notes after each what is still on
 * the stage and running. The first battle sets the measure, and the five after it must end with
 * equal counts, so whatever piles up from battle to battle shows.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { fight } from '../../../../../zone/battle/fight.ts';
import { sideOfUnit } from '../../../../../zone/battle/lineups.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { runningSkeletons } from '../../../../engine/skeleton/running.ts';
import { runningTweens } from '../../../../engine/tween.ts';

/**
 * Counts the node itself too: a leaf gives 1, a parent of two leaves 3.
 */
const count = (one: DisplayObject): number => one.children.reduce((sum, child) => sum + count(child), 1);

test('five more battles leave nothing behind', async () => {
  const player = await play();
  vi.spyOn(g.FightCtrl, 'executeFinishFight').mockImplementation(() => {});
  onTestFinished(() => void vi.restoreAllMocks());
  const left = [];
  for (let battle = 0; battle < 6; battle++) {
    const sides: Parameters<typeof fight>[0]['sides'] = [sideOfUnit(900011), sideOfUnit(900012)];
    g.FightCtrl.recvFightFrame(fight({ type: ERoundFightType.hangup, scene: 1, sides, seed: 1 }).report);
    while (g.EntityMgr.getIsFighting()) {
      player.hurry(500, 50);
      await player.wait(20);
    }
    // The last words fade; the party of the land is back.
    player.hurry(5000, 50);
    left.push({ objects: count(g.EntityMgr.stage), skeletons: runningSkeletons(), hasManyTweens: runningTweens() > 10 });
  }
  // Objects and skeletons must match exactly; for tweens 10 or fewer will do, since words may
  // differ in their fading.
  expect(left.slice(1)).toEqual(left.slice(1).fill({ ...left[0], hasManyTweens: false }));
});
