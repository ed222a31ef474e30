/** The beast comes in the week that begins on the nineteenth of January. */
import { expect, test, vi } from 'vitest';
import { at, contender } from '../../../../test/evening.ts';
import { play, type Player } from '../../../../test/player.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { YEAR_BEAST_BOXES_EVT } from './ActBsConst.ts';

const [city, screen, buffs] = ['cityMainUi', 'actBsUi', 'actBsBf'];
const button = 'actGroup.actBs';

/** A strong player before the beast, on a Tuesday. */
async function meetBeast(own: Partial<Role['year_beast']> = {}): Promise<Player> {
  const player = await play({ ...contender(), gold: 1000, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });
  await at(player, 20, 10);
  await player.wait(1500);
  Object.assign(player.role.year_beast, own);
  player.tell();
  await player.tap(city, button);
  await player.until(screen);
  await player.wait(600);
  return player;
}

async function fight(player: Player, result: string) {
  await player.tap(screen, 'fightBtn');
  await player.until('embattleUi');
  await player.answer(14015);
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  g.EntityMgr.fightPass(true);
  await player.until(result);
  await player.wait(1000);
}

test('whoever makes the beast stronger and beats it has more score, other buffs and a box', async () => {
  const player = await meetBeast();
  expect([player.sees(screen, 'fightRed'), player.sees(screen, 'boxRed')]).toEqual([true, false]);
  expect([player.read(screen, 'slotList.0.cell.nameLabel'), player.read(screen, 'slotList.1.cell.nameLabel')]).toEqual(['未选择', '难度2解锁']);
  await player.tap(screen, 'slotList.0.cell.tapGroup');
  await player.until(buffs);
  await player.tap(buffs, 'buffList.2.chooseBtn');
  await player.answer(19202);
  await player.wait(600);
  expect([player.read(screen, 'strengthLab'), player.read(screen, 'moreLab'), player.read(screen, 'slotList.0.cell.levLabel')])
    .toEqual(['强化总级：3', '+30', 'Lv.3']);

  await fight(player, 'fightSuccessUi');
  expect(['scoreLb', 'difficultyLb', 'difficultyUpLb'].map(part => player.read('fightSuccessUi', part))).toEqual(['130', '3', '提升3']);
  await player.tap('fightSuccessUi', 'sureBtn');
  await player.wait(600);
  expect([player.read(screen, 'fightsLab'), player.read(screen, 'slotList.1.cell.nameLabel'), player.sees(screen, 'boxRed')])
    .toEqual(['剩余挑战：2/3', '未选择', true]);
  await player.tap(screen, 'boxGroup');
  await player.answer(19205);
  await player.wait(300);
  expect([player.role.gold, player.role.year_beast.box, player.sees(screen, 'boxRed')]).toEqual([1020, 1, false]);
});

test('at its strongest it beats everybody; who has no fight left buys one', async () => {
  const player = await meetBeast({ difficulty: 24, buffs: [1, 2, 3, 4, 5, 6, 7, 8].map(group => group * 100 + 3), fights: { day: 0, fought: 0, bought: 0 } });
  // With luck one in thirty wins.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(.5);
  await fight(player, 'fightFailUi');
  luck.mockRestore();
  for (const one of ['fightFailUi', 'newFirstChargeUi']) g.ViewMgr.closeView(one);
  expect([player.role.year_beast.score, player.read(screen, 'fightsLab')]).toEqual([0, '剩余挑战：2/3']);

  player.role.year_beast.fights.fought = 3;
  player.tell();
  await player.wait(300);
  expect([player.sees(city, `${button}.red`), player.sees(screen, 'fightRed')]).toEqual([false, false]);
  await player.tap(screen, 'fightBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(19208);
  await player.wait(300);
  expect([player.role.gold, player.read(screen, 'fightsLab'), player.read(screen, 'purchasesLab')]).toEqual([950, '剩余挑战：1/3', '今日可购：2次']);
});

test('on Sunday nobody fights, and ranks are paid; on Monday boxes that nobody took come too', async () => {
  const player = await meetBeast({ score: 3000 });
  await at(player, 25, 10);
  await player.wait(8000);
  const letters = () => player.role.letters.map(({ subject }) => subject).filter(subject => subject.startsWith('年兽'));
  expect([player.read(screen, 'timeLab'), player.read(screen, 'fightsLab'), player.read(screen, 'purchasesLab'), letters()])
    .toEqual(['结算中', '剩余挑战：0/3', '今日可购：0次', ['年兽排行奖励']]);
  // The line is down when it leaves.
  player.zone.sessions.forEach(session => session.cutOff());
  vi.setSystemTime(Date.now() + 24 * 3600_000);
  await player.wait(8000);
  expect([player.sees(city, button), letters().length]).toEqual([false, 2]);
});

test.each([[0, 3], [3, 4], [4, 6], [6, 8]])('who has taken %i boxes is shown %i, where three show at least', async (taken, shown) => {
  const { ActBsCtrl: ctrl } = g;
  const rows = Object.fromEntries(Array.from({ length: 10 }, (_, index) => [index + 1, { box_type: index + 1, score_condition: 1, box_award: [] }]));
  vi.spyOn(ctrl.m_curModel, 'gConfData').mockImplementation((_, name) => name === 'scoreBox' ? rows : { box_times: { val: 3 } });
  const heard = vi.fn();
  ctrl.showViewThen = (_, fill) => fill(undefined as never);
  ctrl.addEventListener(YEAR_BEAST_BOXES_EVT, event => heard(event.getData().length));
  ctrl.bsDt = { hAwLv: taken, isGot: false } as typeof ctrl.bsDt;
  ctrl.opAwBox();
  expect(heard).toHaveBeenCalledWith(shown);
});
