/*
 * Loads a saved role and world into a fresh game, then walks one player through several screens by
 * tapping. The steps share that player and the global `g`, so each visit ends at the city, where
 * the next one starts. The guild's boss comes last, since its fight leaves the city behind.
 */
import { expect, test, vi } from 'vitest';
import { g } from '../src/core/g.ts';
import { funcGroup } from '../src/core/lists/MainConst.ts';
import { BonesAni } from '../src/res/BonesAni.ts';
import type { Role } from '../zone/role.ts';
import { role, saved } from './month.ts';
import { findPart, listIn } from './parts.ts';
import { openGame } from './player.ts';

test('a role that an earlier version saved after a month still plays: in the bag, with his heroes, at a festival, against his guild\'s boss', async () => {
  const player = await openGame('', 'loginUi', saved);
  // A week later there is a festival.
  vi.setSystemTime(new Date(2026, 1, 10, 10));
  // Has to be the account in the saved role, or the comparison below would meet another role.
  await player.login('pace');
  await player.wait(3000);
  // News of the morning lie over the city.
  const goHome = async () => {
    g.ViewMgr.closeExceptMainView({ cityMainUi: true });
    g.MainCtrl.selectMainFunc(funcGroup.city);
    await player.until('cityMainUi');
  };
  await goHome();
  // His power follows the tables, which change.
  const owned = ({ lev, stage, gold, heroes, items }: Role) => [lev, stage, gold, heroes.map(one => one.id), items.length];
  // Gold and the number of items count too, so neither logging in nor the three seconds may change
  // them.
  expect(owned(player.role)).toEqual(owned(role));

  await player.tap('cityMainUi', 'bagGp');
  await player.until('backpackSystemUi');
  expect(listIn(findPart(player.stage, 'backpackSystemUi')!)!.count).toBeGreaterThan(30);
  await goHome();

  await player.tap('mainUpUi', 'funcBtn2');
  await player.until('heroSystemUi');
  await player.tap('heroSystemUi', 'goodsList.0.item1');
  await player.until('heroMainUi');
  await goHome();

  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until('midAutumnActivityUi');
  await goHome();

  g.GuildCtrl.openGuildMainFunc();
  await player.until('guildMainUi');
  await player.tap('guildMainUi', 'dungeonGp');
  await player.until('guildDungeonUi');
  // Stubbed before the challenge, so that the fight starts without loading any skeletons.
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await player.tap('guildDungeonUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  // The loop below ends at once when no fight is on, so the answer comes first.
  await player.answer(14002);
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until('fightSuccessUi');
});
