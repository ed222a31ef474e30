import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { peopleOf } from '../../../../zone/people/people.ts';
import { answer, type Desk } from '../../../../zone/desk.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { IType } from '../training/EpncConst.ts';

const [main, buffs, overlay, result] = ['eTMainUi', 'eTBfUi', 'eTFightUi', 'fightSuccessUi'];

/** Somebody who has come as far as one of the zone's people. */
function seasoned(place: number, more = {}) {
  const { rid: _, account: __, ...one } = peopleOf(1)[place];
  return { ...one, name: '云中鹤', ...more };
}

async function enter(player: Player) {
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until('epncUi');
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
  await player.wait(500);
}

/** Watches a chain of battles to its end. */
async function watch(player: Player, isOver: () => boolean) {
  for (let frames = 0; !isOver(); frames++) {
    if (frames > 40_000) throw new Error('The chain has no end');
    player.hurry(20);
    if (frames % 50 === 0) await player.wait(20);
  }
}

test('历练 leads into the trial: a buff, stage after stage, the next buff; who gives up sees what he has got, and takes the reward', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play(seasoned(18));
  expect(g.ETCtrl.gLessARed()).toBe(true);
  await enter(player);
  await set(player);
  const { coin } = player.role;
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(overlay);
  await player.until(() => g.EntityMgr.getIsFighting());
  await watch(player, () => player.sees(buffs));
  expect([player.role.trial.best, player.role.trial.merits, player.role.coin - coin]).toEqual([5, 5, 3150]);
  await player.answer(11033);
  await player.wait(500);
  await player.tap(buffs, 'buffList.1.sureBtn');
  await player.until(overlay);
  await player.until(() => g.EntityMgr.getIsFighting());
  await player.tap(overlay, 'quitBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until(result);
  expect([player.role.trial.run, g.FightCtrl.m_isShowEndless]).toEqual([undefined, false]);
  await player.wait(600);
  await player.tap(result, 'replayBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  await watch(player, () => player.sees(result));
  await player.wait(600);
  await player.tap(result, 'sureBtn');
  await player.until(main);
  await player.wait(500);
  expect([player.sees(main, 'againBtn'), player.read(main, 'getBtn')]).toEqual([true, '领取']);
  await player.tap(main, 'getBtn');
  await player.answer(11030);
  expect([player.role.trial.taken, player.sees(main, 'getRedImg')]).toEqual([[10], false]);
  g.ETCtrl.sd14021(player.role.heroes[0].id);
  await player.until(() => !g.EpncCtrl.getRedByType(IType.swjz));

  const rewards = g.ETCtrl.m_curModel.stageRewards.map(({ id }) => id);
  Object.assign(player.role.trial, { best: rewards.at(-1), taken: rewards });
  g.ETCtrl.sd11030(1);
  await player.until(() => player.read(main, 'getBtn') === '已领完');
  expect(player.read(main, 'titleLabel')).toBe('首通奖励(第270关)');
});

test('a hero who was borrowed takes part; skipped, unseen, cut off or lost: each chain of battles leaves the next one clean', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play(seasoned(18));
  const { role } = player;
  role.lineups[7] = role.lineups[1].slice(0, 5);
  const kinds = role.heroes.map(one => one.base_id);
  await enter(player);
  await player.tap(main, 'helpBtn');
  await player.until('eTHelpSys');
  await player.answer(14020);
  await player.wait(500);
  const offers = g.ETCtrl.gOtherAsLs().filter(({ bId }) => !kinds.includes(bId));
  g.ETCtrl.sd14022(offers[0].rId);
  await player.answer(14022);
  await player.tap('eTHelpSys', 'closeBtn');
  await player.tap(main, 'fightBtn');
  await player.until('embattleUi');
  await player.answer(14012);
  await player.wait(500);
  await player.tapRow('embattleUi', 0, 'picker.cp6');
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(buffs);
  await player.answer(11033);
  await player.wait(500);
  const choose = async () => {
    await player.tap(buffs, 'buffList.0.sureBtn');
    await player.until(() => g.EntityMgr.getIsFighting());
  };
  await choose();
  expect(role.trial.run!.helper).toMatchObject({ hero: offers[0].id, pos: 6 });
  const isClean = () => !g.FightCtrl.m_isShowEndless && !g.EntityMgr.getIsFighting() && g.ETCtrl.isStageEmpty();
  g.EntityMgr.fightPass();
  await player.until(buffs);
  expect([role.trial.best, isClean()]).toEqual([5, true]);

  await player.answer(11033);
  await player.wait(500);
  await choose();
  g.MainCtrl.selectMainFunc(funcGroup.city);
  await watch(player, isClean);
  await player.wait(500);
  expect([role.trial.best, player.sees(buffs), player.sees(result)]).toEqual([10, false, false]);

  // The stages are fought, and nobody hears of it.
  g.ETCtrl.opLessUi();
  await player.until(buffs);
  await player.answer(11033);
  await player.wait(500);
  const { 11031: fight } = player.zone.desk;
  vi.spyOn(player.zone.desk as Required<Pick<Desk, 11031>>, 11031).mockImplementationOnce((...asked) => {
    fight!(...asked);
    for (const session of player.zone.sessions) session.cutOff();
  });
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.wait(3000);
  await player.until(buffs);
  expect([role.trial.best, g.ETCtrl.is_send_11031, g.ETCtrl.fightId]).toEqual([15, false, 16]);

  role.trial.run!.next = 200;
  g.ETCtrl.exeEBuffUi();
  await player.answer(11033);
  await choose();
  g.EntityMgr.fightPass();
  await player.until(result);
  expect([role.trial.run, isClean(), player.read(result, 'wanFaLb')]).toEqual([undefined, true, '当前关卡：第200关']);
});

test('who takes a first-clear reward in the middle of a run, and then falls, sees what the run has brought, and nothing of it in the next', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play(seasoned(18));
  await enter(player);
  await set(player);
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  await watch(player, () => player.sees(buffs));
  await player.wait(500);
  player.role.trial.run!.next = 200;
  g.ETCtrl.exeEBuffUi();
  // So the client asks when the reward was taken.
  g.ETCtrl.sd11030(1);
  await player.until(() => g.ETCtrl.endLsData!.sId === 200);
  await player.wait(500);
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  await watch(player, () => player.sees(result) || player.sees('fightFailUi'));
  expect([player.sees(result), g.BackpackCtrl.gEndFightRw()]).toEqual([true, null]);
});

test('stages, or their battles, that the server refuses under another number hold up neither the trial nor the gifts that wait for its end', async () => {
  const player = await play(seasoned(18));
  await enter(player);
  await set(player);
  const refuse = () => answer(12096, { msg: '稍后再试' });
  const desk = player.zone.desk as Required<Pick<Desk, 11031 | 11034>>;
  vi.spyOn(desk, 11031).mockImplementationOnce(refuse);
  const battles = vi.spyOn(desk, 11034).mockImplementation(refuse);
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(() => !g.ETCtrl.is_send_11031);
  await player.tap(buffs, 'buffList.0.sureBtn');
  await player.until(() => battles.mock.calls.length === 5);
  await player.until(() => !g.FightCtrl.isShowOn());
});
