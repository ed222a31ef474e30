import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { build } from '../../../../test/rooms.ts';
import { fight } from '../../../../zone/battle/fight.ts';
import { sideOf, sideOfUnit } from '../../../../zone/battle/lineups.ts';
import { g } from '../../../core/g.ts';
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { BattleChain } from './BattleChain.ts';

test('however a chain of battles ends, its result comes once, and the next battle is no continuation of it', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({ lev: 30 });
  const { report } = fight({ type: ERoundFightType.endlessTrial, scene: 1, sides: [sideOf(player.role), sideOfUnit(1)], seed: 1 });
  const refused = new Set<number>();
  let [seen, results, isLineUp]: [number[], number, boolean] = [[], 0, true];
  const chain = new BattleChain<number>(id => {
    // The zone takes a moment.
    if (isLineUp) g.Schedule.onceCall(50, () => reply(id));
  }, () => results++);
  const reply = (id: number) => {
    chain.answered(!refused.has(id));
    if (refused.has(id)) return;
    seen.push(id);
    g.FightCtrl.recvFightFrame(structuredClone(report));
  };
  build('ETCtrl', { opETFightUi: undefined, isStageEmpty: undefined, exeStageShow: undefined, finishEtFight: undefined });
  Object.assign(g.ETCtrl, { isStageEmpty: () => chain.isEmpty, exeStageShow: () => chain.goOn(), finishEtFight: () => chain.stop() });

  /** Watches three battles; `cut` happens during the second. */
  const watch = async (cut: () => void = () => {}) => {
    [seen, results] = [[], 0];
    chain.begin([1, 2, 3]);
    for (let frames = 0, isCut = false; !results && frames < 20_000; frames++) {
      player.hurry(20);
      if (seen.length === 2 && !isCut && g.EntityMgr.getIsFighting()) {
        isCut = true;
        cut();
      }
      if (frames % 50 === 0) await player.wait(20);
    }
    await player.wait(500);
    return { seen, results, isClean: !g.FightCtrl.m_isShowEndless && !g.GameWorld.isFighting };
  };

  expect(await watch()).toEqual({ seen: [1, 2, 3], results: 1, isClean: true });
  refused.add(2).add(3);
  expect(await watch()).toEqual({ seen: [1], results: 1, isClean: true });
  refused.clear();
  expect(await watch(() => g.EntityMgr.fightPass(true))).toEqual({ seen: [1, 2], results: 1, isClean: true });
  const dropped = watch(() => isLineUp = false);
  for (let waited = 0; waited < 400 && (isLineUp || g.EntityMgr.getIsFighting()); waited++) await player.wait(20);
  await player.wait(200);
  chain.lineStands();
  expect(await dropped).toEqual({ seen: [1, 2], results: 1, isClean: true });
});
