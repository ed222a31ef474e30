import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { linesBy } from '../../../../zone/rules/social/talk/channels.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { onLink } from '../../social/chat/links.ts';

const [hall, own, kept, bubble] = ['vdoMainUi', 'vdoRcrdUi', 'vdoClctUi', 'vdoChat'];

/** From 斗法场, as soon as that is open. */
async function enter(): Promise<Player> {
  const player = await play({ lev: 12 });
  g.ArenaCtrl.openArenaMainUi();
  await player.until('douXianTaiMainUi');
  await player.tap('douXianTaiMainUi', 'videoBtn');
  await player.until(hall);
  await player.answer(14040);
  return player;
}

/** Watches a battle to its end. */
async function watch(player: Player) {
  await player.until(() => g.EntityMgr.getIsFighting());
  const names = g.FightCtrl.m_roundFightData!.role_list.map(({ name }) => name);
  while (g.EntityMgr.getIsFighting()) await player.wait(1000);
  return names;
}

test('a battle is liked, kept and watched; then the player stands in the hall again', async () => {
  const player = await enter();
  const count = (name: string) => Number(player.read(hall, `cp5.0.${name}`));
  const [played, liked] = [count('cp6'), count('cp8')];
  await player.tap(hall, 'cp5.0.cp4');
  await player.answer(14046);
  await player.tap(hall, 'cp5.0.cp2');
  await player.answer(14042);
  expect([count('cp8') - liked, player.read(hall, 'cp2'), player.sees(hall, 'cp5.0.cp5'), player.sees(hall, 'cp5.0.cp3')]).toEqual([1, '点赞数:2/3', false, true]);
  const names = [0, 1].map(side => player.read(hall, `cp5.0.group${side}.lbInfo`).replace(/\[S\d\]/, ''));
  await player.tap(hall, 'cp5.0.cp9');
  expect(await watch(player)).toEqual(names);
  await player.until(hall);
  await player.answer(14040);
  expect(count('cp6') - played).toBe(1);
  await player.tap(hall, 'cp1');
  await player.until(kept);
  expect([player.read(kept, 'cp0'), player.read(kept, 'cp3.0.cp8')]).toEqual(['收藏数:1/30', `${liked + 1}`]);
  await player.tap(kept, 'cp3.0.cp3');
  await player.answer(14042);
  expect([player.read(kept, 'cp0'), player.sees(kept, 'emptyLabel')]).toEqual(['收藏数:0/30', true]);
  // What is done on the page names its own list again.
  await player.tap(kept, 'cp1');
  await player.wait(600);
  expect(g.VdoCtrl.getCurlModel().getTypeById(g.VdoCtrl.vTypeId)).toBe(1);
});

test('a list is chosen from the menu of its page', async () => {
  const player = await play({ lev: 30 });
  g.VdoCtrl.showVideoUi(2);
  await player.until(hall);
  await player.answer(14040);
  expect([player.read(hall, 'cp3'), player.read(hall, 'cp5.0.cp10')]).toEqual(['决赛', '异逐鹿-决赛']);
  // Its button at the page's right end.
  await player.touchAt(590, 312);
  await player.tap(hall, 'cp8.2');
  await player.answer(14040);
  expect([player.read(hall, 'cp3'), player.read(hall, 'cp5.0.cp10'), player.sees(hall, 'cp6')]).toEqual(['八强赛', '异逐鹿-八强赛', false]);
});

test("the player's own battle is shared; who taps the line sees the same fight, and one that is forgotten leads nowhere", async () => {
  const player = await play({ lev: 30 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const [person] = player.zone.store.inhabitants(1).filter(one => one !== player.role);
  g.FriendCtrl.send14030Msg(person.rid);
  const names = await watch(player);
  await player.wait(3000);
  g.ViewMgr.closeAllView();
  g.VdoCtrl.showRecordUi();
  await player.until(own);
  await player.answer(14040);
  // Nobody likes his own battles.
  expect([player.read(own, 'cp2.0.cp10'), player.sees(own, 'cp2.0.cp5')]).toEqual(['切磋', false]);
  const share = async (button: string) => {
    await player.tap(own, 'cp2.0.cp1');
    await player.until(bubble);
    await player.tap(bubble, button);
    await player.wait(300);
    return tips.mock.lastCall![0];
  };
  expect([await share('cp1'), await share('cp2'), await share('cp0'), await share('cp0')])
    .toEqual(['您暂时没有加入宗门', '50级开启跨服聊天', '分享成功', '您分享速度过快，请稍后再试']);
  const [line] = linesBy(player.role, player.zone);
  const id = player.zone.store.records.last;
  expect(line.msg).toBe(`{video,,${id},${names.join(',')}}`);
  onLink(`video,${id}`);
  expect(await watch(player)).toEqual(names);
  await player.until('chatMainUi');
  onLink('video,77');
  await player.answer(14044);
  expect([tips.mock.lastCall![0], g.MainCtrl.isCurFunc(funcGroup.city), player.sees('chatMainUi')]).toEqual(['战报已经过期', true, true]);
});
