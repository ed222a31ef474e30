/*
 * Plays the endless trial from its entrance to the reward, through the same windows that a player
 * taps. The helpers hand over to each other: `enter` ends on the main screen, where `set` begins,
 * and `set` ends on the choice of a buff. The test then picks a buff, watches the battles until
 * the next choice, picks again and gives up. After the windows it checks the zone's role too, so
 * both sides have to agree.
 */
import { expect, test, vi } from 'vitest';
import { photograph } from '../../test/camera.ts';
import { play, type Player } from '../../test/player.ts';
import { peopleOf } from '../../zone/people/people.ts';
import { g } from '../core/g.ts';
import { BonesAni } from '../res/BonesAni.ts';
import { IType } from '../training/EpncConst.ts';

const [main, buffs, overlay, result] = ['eTMainUi', 'eTBfUi', 'eTFightUi', 'fightSuccessUi'];

/** Somebody who has come as far as one of the zone's people. */
function seasoned(place: number, more = {}) {
  // `rid` and `account` are left out of the copy, so that the player doesn't come in as the very
  // person copied.
  const { rid: _, account: __, ...one } = peopleOf(1)[place];
  // What comes later wins: `more` can replace even the name.
  return { ...one, name: '云中鹤', ...more };
}

async function enter(player: Player) {
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until('epncUi');
  // The row is looked up by its type, since its place depends on which entries the list has.
  await player.tapRow('epncUi', g.EpncCtrl.getLLDtls().findIndex(one => one.type === IType.swjz), 'goodsList');
  await player.until(main);
}

/** From the main screen to the choice of a buff. */
async function set(player: Player) {
  await player.tap(main, 'fightBtn');
  await player.until('embattleUi');
  await player.answer(14012);
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(buffs);
  await player.answer(11033);
}

/** Watches a chain of battles to its end. */
async function watch(player: Player, isOver: () => boolean) {
  // The end is looked for before each frame, so a chain that is over already takes none. Every
  // fiftieth frame, from the first on, also waits. A chain that never ends fails after 40,001
  // frames instead of hanging.
  for (let frames = 0; !isOver(); frames++) {
    if (frames > 40_000) throw new Error('The chain has no end');
    player.hurry(20);
    if (frames % 50 === 0) await player.wait(20);
  }
}

test('历练 leads into the trial: a buff, stage after stage, the next buff; who gives up sees what he has got, and takes the reward', async () => {
  // Bones are never loaded here: the call does nothing.
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play(seasoned(18));
  expect(g.ETCtrl.gLessARed()).toBe(true);
  await enter(player);
  await photograph(player, 'et-main');
  await set(player);
  await photograph(player, 'et-buffs');
  // Taken before the first battle, since below only the gain is compared, whatever the role owned
  // at the start.
  const { coin } = player.role;
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(overlay);
  await player.until(() => g.EntityMgr.getIsFighting());
  await player.wait(3000);
  await photograph(player, 'et-fight');
  // The choice of a buff comes back by itself after the fifth stage, and that ends the watching.
  await watch(player, () => player.sees(buffs));
  expect([player.role.trial.best, player.role.trial.merits, player.role.coin - coin]).toEqual([5, 5, 10_000]);
  await player.answer(11033);
  await player.wait(500);
  await player.tap(buffs, 'buffList.1.sureBtn');
  await player.until(overlay);
  await player.until(() => g.EntityMgr.getIsFighting());
  await player.tap(overlay, 'quitBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until(result);
  await photograph(player, 'et-result');
  // Giving up has to clear both sides: the zone's run and the client's mark.
  expect([player.role.trial.run, g.FightCtrl.m_isShowEndless]).toEqual([undefined, false]);
  await player.tap(result, 'sureBtn');
  await player.until(main);
  await player.wait(500);
  await photograph(player, 'et-again');
  expect([player.sees(main, 'againBtn'), player.read(main, 'getBtn')]).toEqual([true, '领取']);
  await player.tap(main, 'getBtn');
  await player.answer(11030);
  expect([player.role.trial.taken, player.sees(main, 'getRedImg')]).toEqual([[10], false]);
});
