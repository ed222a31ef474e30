import { expect, test, vi } from 'vitest';
import { playMember } from '../../../../test/member.ts';
import type { Player } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';
import { convertNumber } from '../../../core/text/StringUtil.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

const [map, city, defenders, boxes, result] = ['gldWrUi', 'gldWrCtInfo', 'gldWrFight', 'gldWrAward', 'fightSuccessUi'];
const team = [305020, 105020, 205030, 304020, 104010, 403010];

/** A tester sets the zone's clock: "2026 1 9 21" is a Friday evening. */
async function setClock(player: Player, time: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 ${time}` });
  await player.answer(10110);
  // The zone looks every few seconds what time has brought.
  await player.wait(6000);
}

/** A member since before the war. */
async function comeToWar(time: string) {
  const player = await playMember({
    lev: 50, stage: 60, heroes: team.map((id, place) => hero(place + 1, id, { lev: 60, star: 6 })),
    lineups: { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) },
  });
  await setClock(player, time);
  return player;
}

const button = (player: Player) => player.sees('cityMainUi', 'actGroup.guideWar');

test('on a war evening a member storms a city and returns to it from the result; afterwards he takes a box, and nothing waits any more', async () => {
  const player = await comeToWar('2026 1 9 21');
  expect(button(player)).toBe(true);
  await player.tap('cityMainUi', 'actGroup.guideWar.group');
  await player.until(map);
  await player.wait(300);
  expect([player.read(map, 'attacksLabel'), player.sees(map, 'acrossBtn')]).toEqual(['挑战剩余次数：3', true]);
  await player.tap(map, 'acrossBtn');
  await player.until('rankRwUi');
  g.ViewMgr.closeView('rankRwUi');
  await player.wait(300);
  await player.tap(map, 'buttonGroup.city0');
  await player.until(city);
  await player.wait(600);
  await player.tap(city, 'fightBtn');
  await player.until(defenders);
  await player.wait(600);
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await player.tap(defenders, 'fightBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  for (let seconds = 0; !player.sees(result) && seconds < 300; seconds++) {
    player.hurry(1000);
    await player.wait(20);
  }
  await player.wait(800);
  const [{ hurt }] = player.zone.store.world.guild_wars[0]!.blows;
  expect([player.read(result, 'wanFaLb'), player.read(result, 'lbGldHurt')]).toEqual(['当前玩法：宗门大比', `造成了总伤害:${hurt}`]);
  await player.tap(result, 'backWanFaBtn');
  await player.until(city);
  await player.wait(600);
  expect([player.read(city, 'attacksLabel'), player.read(city, 'hurtLabel')]).toEqual(['剩余可攻打次数：2', convertNumber(hurt, 1)]);
  await player.tap(city, 'closeBtn');
  await player.wait(600);

  await setClock(player, '2026 1 9 22 30');
  expect([player.sees(map, 'attacksLabel'), player.sees(map, 'rewardRed')]).toEqual([false, true]);
  await player.tap(map, 'rewardBtn');
  await player.until(boxes);
  await player.wait(1200);
  expect(player.read(boxes, 'timeLabel')).toMatch(/^请在21:\d\d:\d\d内领取宝箱$/);
  await player.tap(boxes, 'boxList.2.boxImg');
  await player.answer(18132);
  await player.wait(300);
  expect([player.read(boxes, 'boxList.2.nameLabel'), g.GuildCtrl.m_curModel.isGuildWarLit(), player.sees(map, 'rewardRed')]).toEqual(['云中鹤', false, false]);
});

test('when the attacks end the open map turns once, and asks the zone how it goes on', async () => {
  const player = await comeToWar('2026 1 9 21 59 45');
  g.GldWrCtrl.showMainUi();
  await player.until(map);
  const turns = vi.spyOn(g.GldWrCtrl, 'resetStatus');
  await player.wait(15_000);
  expect([turns.mock.calls.length <= 1, player.read(map, 'phaseLabel')]).toEqual([true, expect.stringMatching(/^每周一、三、五开启：69:/)]);
  expect(button(player)).toBe(false);
});

test('a number of boxes that no guild can have ends nothing', async () => {
  await playMember({ lev: 50 });
  g.GldWrCtrl.recvBoxes({ code: 1, msg: '', all_num: 2 ** 31 - 1, type: 4, award_list: [] });
  expect(g.GldWrCtrl.awardInfo.boxLs.length).toBeGreaterThan(100);
});
