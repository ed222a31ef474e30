import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';
import { NEW_DAY_EVT } from '../../../core/lists/GlobalConst.ts';
import { dayStart, daySeconds } from '../../../core/utils/serverDay.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { TRAINING_RED } from '../training/EpncConst.ts';
import { filling } from './copies/DailyCopyUi.ts';
import { dailyDungeonType as kinds } from './DailyDungeonConst.ts';

const [hub, copies, won] = ['epncUi', 'dailyDungeonSysUi', 'fightSuccessUi'];
const team = [305020, 105020, 205030, 304020, 104010, 403010];

/** A player of level 15 before his daily copies: only those of experience are open. */
async function enter(): Promise<Player> {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({
    lev: 15, stage: 18, heroes: team.map((id, place) => hero(place + 1, id, { lev: 60, star: 5 })), lineups: { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) },
  });
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  await player.tapRow(hub, g.EpncCtrl.getLLDtls().findIndex(one => one.bgImg === 'll_copies'), 'goodsList');
  await player.until(copies);
  await player.wait(300);
  return player;
}

/** Whether the tab of the training hub is. */
const isLit = () => g.RedCtrl.getRedDotIsShow(TRAINING_RED);

/** The rows that show a part, counted from the highest dungeon down. */
const rowsWith = (player: Player, part: string) => [0, 1, 2, 3, 4].filter(row => player.sees(copies, `copyList.${row}.${part}`));

async function watch(player: Player) {
  await player.answer(14002);
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until(won);
}

test('a copy is won, the next one follows from the victory, and the player is back on its page; he sweeps, and opens a box', async () => {
  const player = await enter();
  expect(isLit()).toBe(true);
  expect([rowsWith(player, 'btn_tz1'), rowsWith(player, 'btn_sd1'), player.read(copies, 'sdNum')]).toEqual([[4], [], '2']);
  await player.tap(copies, 'copyList.4.btn_tz1');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await watch(player);
  expect(player.read(won, 'wanFaLb')).toContain('经验副本·1');
  await player.tap(won, 'nextLayerBtn');
  await watch(player);
  await player.tap(won, 'sureBtn');
  await player.until(copies);
  await player.wait(300);
  expect([rowsWith(player, 'btn_tz1'), rowsWith(player, 'btn_sd1')]).toEqual([[2], [3]]);

  const { hero_exp } = player.role;
  await player.tap(copies, 'btn_saodang');
  await player.until('backpackGetAwardTipsUi');
  expect([player.role.hero_exp > hero_exp, player.read(copies, 'lab1')]).toEqual([true, '仙玉扫荡次数：']);
  await player.touchAt(360, 1200);
  await player.wait(600);
  await player.tap(copies, 'copyList.3.btn_sd1');
  await player.until('dailyCopySDTips');
  expect([player.read('dailyCopySDTips', 'lb1'), player.read('dailyCopySDTips', 'lb2')]).toEqual(['50仙玉', '2']);
  const { gold } = player.role;
  await player.tap('dailyCopySDTips', 'btn_ok');
  await player.answer(11005);
  expect(gold - player.role.gold).toBe(50);
  for (const box of [0, 1]) {
    await player.wait(1500);
    expect(isLit()).toBe(true);
    if (player.sees('backpackGetAwardTipsUi')) await player.touchAt(360, 1200);
    await player.wait(600);
    await player.tapRow(copies, box, 'barList');
    await player.answer(11009);
    await player.answer(11004);
  }
  expect([g.DailyDungeonCtrl.gRedSta(kinds.exp), isLit()]).toEqual([false, false]);
});

test('after a refused fight, or a line that dropped before it came, the copies open again', async () => {
  const player = await enter();
  const { DailyDungeonCtrl: dungeons } = g;
  dungeons.send11001(dungeons.gCurDgnId(kinds.exp) + 1);
  expect(dungeons.dunFightSta).toBe(true);
  await player.answer(11001);
  expect(dungeons.dunFightSta).toBe(false);
  dungeons.markFight(dungeons.gCurDgnId(kinds.exp));
  dungeons.startAutoConnect();
  expect([dungeons.dunFightSta, dungeons.fightFungeonType]).toEqual([false, 0]);
});

test('the bar is full only beyond its last box', () => {
  const boxes = [1, 2, 3, 4].map(id => ({ id }));
  expect([0, 1, 4, 5].map(highest => filling(boxes, highest))).toEqual([0, .125, .875, 1]);
});

test('who hears of a new day a moment before his clock says so counts with the new one', async () => {
  const player = await play();
  const midnight = dayStart(g.NetMgr.getTime()) + daySeconds;
  const counted: number[] = [];
  g.DailyDungeonCtrl.addEventListener(NEW_DAY_EVT, () => counted.push(dayStart(g.NetMgr.getTime())));
  g.NetMgr.setTime(midnight - 2);
  for (const session of player.zone.sessions) session.send(12031, {});
  await player.answer(12031);
  expect(counted).toEqual([midnight]);
});
