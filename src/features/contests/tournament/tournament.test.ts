import { expect, test, vi } from 'vitest';
import { at, contender, eveOf } from '../../../../test/evening.ts';
import { openGame } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import type { Answer } from '../../../net/schema/index.ts';

const [tuesday, saturday] = [13, 17] as const;

test('a player is called at nine, bets, hears what that has brought and who has won, and how he did himself', async () => {
  const player = await eveOf(tuesday);
  expect(player.read('cityMainUi', 'actGroup.warlords.timeTxt')).toMatch(/^00:0.*\n后开启$/);
  g.MainCtrl.selectMainFunc(funcGroup.hero);
  await at(player, tuesday, 21);
  await player.until('warlordsStartTipsUi');
  await player.tap('warlordsStartTipsUi', 'goBtn');
  await player.until('warlordsMainUi');
  expect([g.MainCtrl.isCurFunc(funcGroup.city), g.WarlordsCtrl.m_curModel.select_tab_index]).toEqual([true, 1]);
  g.ViewMgr.closeView('warlordslatelyInfoUi');

  g.WarlordsCtrl.askBetMatch();
  await player.answer(14243);
  expect(g.WarlordsCtrl.m_curModel.guessRedStatus).toBe(true);
  g.WarlordsCtrl.oWarCtSelUi(1);
  await player.until('warlordsContestSelectUi');
  await player.tap('warlordsContestSelectUi', 'numberBar.btn3');
  await player.tap('warlordsContestSelectUi', 'numberBar.btn3');
  expect(player.read('warlordsContestSelectUi', 'returnLabel')).toBe('×5');
  await player.tap('warlordsContestSelectUi', 'betBtn');
  await player.answer(14245);
  await player.wait(600);
  expect([player.sees('warlordsContestSelectUi'), g.WarlordsCtrl.m_curModel.guessRedStatus]).toEqual([false, false]);

  await at(player, tuesday, 21, 5);
  const [{ winner, on }] = player.role.tournament.local.bets;
  expect(player.sees('backpackGetAwardTipsUi')).toBe(winner === on);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');

  await at(player, tuesday, 21, 35);
  await player.until('warlordsEndTipsUi');
  await player.tap('warlordsEndTipsUi', 'scroll');
  await player.wait(600);
  g.ViewMgr.closeView('warlordsMainUi');
  await player.wait(600);
  g.WarlordsCtrl.openWarMainUi();
  await player.until('warlordslatelyInfoUi');
  await player.wait(500);
  expect(player.read('warlordslatelyInfoUi', 'rankLabel')).toBe(`${player.role.tournament.local.rank}`);
  g.ViewMgr.closeView('warlordslatelyInfoUi');
  g.WarlordsCtrl.askHonours();
  await player.answer(14246);
  await player.wait(600);
  expect(player.sees('warlordslatelyInfoUi')).toBe(false);
});

test('nobody is called away from a battle, and who has no coins is told so', async () => {
  const player = await eveOf(tuesday);
  const fighting = vi.spyOn(g.EntityMgr, 'getIsFighting').mockReturnValue(true);
  await at(player, tuesday, 21);
  expect(player.sees('warlordsStartTipsUi')).toBe(false);
  fighting.mockRestore();
  // Between two bouts of a match nothing is fought either.
  g.FightCtrl.chain = g.DzrCtrl.bouts;
  await player.wait(2000);
  expect(player.sees('warlordsStartTipsUi')).toBe(false);
  g.FightCtrl.chain = undefined;
  await player.until('warlordsStartTipsUi');
  player.role.spend(1000170, player.role.count(1000170));
  g.WarlordsCtrl.askBetMatch();
  await player.answer(14243);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.WarlordsCtrl.oWarCtSelUi(0);
  expect([tips.mock.calls.flat(), g.WarlordsCtrl.m_curModel.guessRedStatus]).toEqual([['竞猜筹码不足'], false]);
});

test('who comes when the contest has begun is called too', async () => {
  const player = await openGame();
  player.zone.store.world.open_time = new Date(2026, 0, 1).getTime() / 1000;
  player.zone.setClock(new Date(2026, 0, tuesday, 21, 10).getTime());
  player.zone.store.add(Object.assign(new Role(), { account: '迟来客', zone_id: 1, name: '迟来客', ...contender() }));
  await player.login('迟来客');
  await player.until('warlordsStartTipsUi');
});

test('between servers: the city counts down from Friday on, and the window tells when it is known who takes part', async () => {
  const player = await eveOf(saturday, contender(50));
  expect(player.read('cityMainUi', 'actGroup.crossWarlords.timeTxt')).toMatch(/^00:0/);
  await at(player, 14, 12);
  expect(player.sees('cityMainUi', 'actGroup.crossWarlords')).toBe(false);
  g.WarlordsKfCtrl.openWarMainUi(3);
  await player.until('aletNormalUi');
  g.ViewMgr.closeView('aletNormalUi');
  await player.tap('warlordsKfMainUi', 'rankBtn');
  await player.until('rankListPopUi2');
});

test('who takes no part, but looks on when it begins, is led from his empty page to the bets', async () => {
  const player = await eveOf(saturday, contender(50));
  g.WarlordsKfCtrl.openWarMainUi(1);
  await player.until('warlordsKfMainUi');
  await at(player, saturday, 21);
  await player.until('warlordsKfStartTipsUi');
  await player.tap('warlordsKfStartTipsUi', 'laterBtn');
  await player.tap('warlordsKfMainUi', 'currView.betBtn');
  await player.answer(14273);
  expect([g.WarlordsKfCtrl.m_curModel.select_tab_index, player.sees('warlordsKfMainUi', 'currView.btn1')]).toEqual([2, true]);

  // On other servers somebody may have no rival.
  const match = g.WarlordsKfCtrl.m_curModel.betMatch!;
  push(player.role, 14273, { ...match, list: match.list.slice(0, 1) } as Answer<14273>);
  await player.wait(500);
  expect(['side1', 'btn1', 'side2', 'btn2'].map(part => player.sees('warlordsKfMainUi', `currView.${part}`))).toEqual([true, true, false, false]);
});

test('the player moves his heroes until the fight begins, watches it, and finds his page again; what is refused is taken back', async () => {
  const player = await eveOf(tuesday);
  await at(player, tuesday, 21);
  await player.until('warlordsStartTipsUi');
  await player.tap('warlordsStartTipsUi', 'goBtn');
  await player.until('warlordsMainUi');
  g.ViewMgr.closeView('warlordslatelyInfoUi');
  const page = (part: string) => `currView.${part}`;
  const nameAt = (place: number) => player.read('warlordsMainUi', page(`ownTeam.item${place}.nameTxt`));
  await player.wait(1000);
  const [first, fifth] = [nameAt(1), nameAt(5)];
  await player.drag('warlordsMainUi', page('ownTeam.item1'), page('ownTeam.item5'));
  await player.answer(14253);
  expect([nameAt(1), nameAt(5)]).toEqual([fifth, first]);
  const { moves } = player.zone.store.world.tournaments[1]!.evening!;
  expect(moves.map(({ id, bout }) => [id, bout])).toEqual([[player.role.rid.dataNum, 0]]);

  // Somebody else's heroes: the zone refuses, and the client asks anew.
  const errors = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  g.WarlordsCtrl.rearrange([{ pos: 1, id: 99 }]);
  const own = g.WarlordsCtrl.m_curModel.ownMatch;
  await player.wait(500);
  expect([errors.mock.calls, g.WarlordsCtrl.m_curModel.ownMatch === own]).toEqual([[['只能调整上阵修士的位置']], false]);

  // He still holds one when the fight begins.
  player.stage.touches.begin(258, 660);
  await player.wait(100);
  expect(player.sees('warlordsMainUi', page('ownTeam.item2.nameGp'))).toBe(false);
  await at(player, tuesday, 21, 1);
  while (!g.EntityMgr.getIsFighting()) await player.wait(100);
  player.stage.touches.end(258, 660);
  expect(player.zone.store.world.tournaments[1]!.evening!.moves).toHaveLength(1);
  // He leaves it, and is taken back to where it still plays.
  g.MainCtrl.selectMainFunc(funcGroup.city);
  g.WarlordsCtrl.openWarMainUi();
  await player.until('warlordsMainUi');
  await player.answer(14242);
  await player.tap('warlordsMainUi', page('vedioBtn'));
  expect(g.MainCtrl.isCurFunc(funcGroup.fight)).toBe(true);
  while (g.EntityMgr.getIsFighting()) await player.wait(1000);
  await player.until('warlordsMainUi');
  await player.wait(500);
  expect([player.sees('warlordsMainUi', page('vedioBtn')), g.WarlordsCtrl.m_curModel.select_tab_index]).toEqual([true, 1]);
});

test('the bracket shows each quarter, and the matches of those who have met', async () => {
  const player = await eveOf(tuesday);
  g.WarlordsCtrl.openWarMainUi(3);
  await player.until('warlordslatelyInfoUi');
  g.ViewMgr.closeView('warlordslatelyInfoUi');
  await player.wait(500);
  const champion = () => player.read('warlordsMainUi', 'currView.itemFirst.nameLabel');
  const quarter = champion();
  await player.tap('warlordsMainUi', 'currView.tab1');
  expect(champion()).not.toBe(quarter);
  await player.tap('warlordsMainUi', 'currView.video6');
  await player.until('warlordsContestVedioUi');
  expect(player.read('warlordsContestVedioUi', 'scoreLabel')).toMatch(/^(2 : [01]|[01] : 2)$/);
});

test('who looks on while the final is fought sees the champion crowned', async () => {
  const player = await eveOf(tuesday);
  await at(player, tuesday, 21, 34, 50);
  g.ViewMgr.closeView('warlordsStartTipsUi');
  g.WarlordsCtrl.openWarMainUi(4);
  await player.until('warlordsMainUi');
  const champion = () => player.read('warlordsMainUi', 'currView.itemFirst.nameLabel');
  await player.answer(14244);
  expect(champion()).toBe('');
  await at(player, tuesday, 21, 35);
  expect(champion()).not.toBe('');
});

test('who looks at the best four while the evening ends sees the new ones', async () => {
  const player = await eveOf(tuesday);
  await at(player, tuesday, 21, 34, 50);
  g.ViewMgr.closeView('warlordsStartTipsUi');
  g.WarlordsCtrl.openWarMainUi();
  await player.until('warlordslatelyInfoUi');
  g.ViewMgr.closeView('warlordslatelyInfoUi');
  await player.tap('warlordsMainUi', 'tabBtnGroup.tab0');
  await player.wait(600);
  const worships = () => player.read('warlordsMainUi', 'currView.item0.numLab');
  expect(worships()).toMatch(/^膜拜 [1-9]/);
  await at(player, tuesday, 21, 35);
  expect(worships()).toBe('膜拜 0');
});
