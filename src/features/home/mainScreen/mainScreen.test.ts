/*
 * Plays one attack on the great boss from start to finish, once for each place the player may come
 * from. The way there matters: the place must be open before the boss's screen, because closing
 * that screen after the battle has to reveal it again.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { enterGuild, guildsIn } from '../../../../zone/rules/guilds/guilds.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';

// The guild is a hall that MainCtrl reopens over the city, the training a tab of its own, so the
// rows cover both kinds of return.
test.each([
  ['his guild', () => g.GuildCtrl.openGuildMainFunc(), 'guildMainUi'],
  ['the training', () => g.MainCtrl.selectMainFunc(funcGroup.lilian), 'epncUi'],
])('who has come to the great boss from %s is back there after his attack', async (_, come, place) => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({ lev: 40, stage: 30, heroes: [hero(1, 305020, { lev: 100 })], lineups: { 1: [{ pos: 1, id: 1 }] } });
  g.NetMgr.sendMsg(10110, { cmd: '设置开服天数 2' });
  enterGuild(player.role, guildsIn(1, player.zone)[0], player.zone);
  player.tell();
  come();
  await player.until(place);
  g.GldBsCtrl.openGldBsUi();
  await player.until('gldBsUi');
  await player.tap('gldBsUi', 'attackBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  // Hurries the battle on until it ends.
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until('fightSuccessUi');
  await player.wait(1500);
  await player.tap('fightSuccessUi', 'sureBtn');
  await player.until(() => player.sees('gldBsUi'));
  await player.tap('gldBsUi', 'closeBtn');
  await player.until(place);
  expect(player.sees('gldBsUi')).toBe(false);
});
