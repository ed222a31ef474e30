import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { ERecruitType } from '../../../core/lists/RecruitConst.ts';

const hall = 'recruitMainUi';
const result = 'recruitEffectUi';
const { friend, famous } = ERecruitType;

async function open(player: Player, pool: number = famous) {
  g.RecruitCtrl.showRecruitView(0, pool);
  await player.until(hall);
}

/** The show ends with what the player can do next. */
async function seeCards(player: Player) {
  await player.until(result);
  for (let second = 0; second < 20 && !player.sees(result, 'confirmBtn'); second++) {
    await player.wait(1000);
    // Rare heroes are presented one by one.
    while (player.sees('heroPreviewUi')) {
      await player.tap('heroPreviewUi', 'bigBgCon');
      await player.wait(200);
    }
  }
}

test('a new player draws for free and meets a hero of five stars; from the result he goes on with his tokens', async () => {
  const player = await play();
  await open(player);
  expect([player.read(hall, 'currView.oneBtn'), player.read(hall, 'currView.targetNum3')]).toEqual(['本次免费', '1']);
  await player.tap(hall, 'currView.oneBtn');
  await player.answer(30402);
  const { base_id, star } = player.role.heroes.at(-1)!;
  expect([star, player.owns(1000080)]).toEqual([5, 3]);
  await seeCards(player);
  expect(player.read(result, 'itemGroup.nameLabel')).toBe(g.HeroCtrl.getHeroBaseByBaseId(base_id)!.name);
  expect([player.read(result, 'againBtn'), player.read(result, 'countLabel'), player.read(result, 'pointLab')]).toEqual(['再招募1次', '3/1', 'x10']);
  // With all the points that he can have he gains no more.
  player.role.call_score = player.role.call_score_max;
  player.tell();
  await player.tap(result, 'againBtn');
  await player.answer(30402);
  await seeCards(player);
  expect([player.role.heroes.length, player.read(result, 'countLabel'), player.sees(result, 'pointGp')]).toEqual([5, '2/1', false]);
  await player.tap(result, 'confirmBtn');
  expect([player.read(hall, 'currView.oneBtn'), player.read(hall, 'currView.freeTime2')]).toEqual(['招募1次', expect.stringMatching(/^23:59:\d\d后免费$/)]);
});

test('the top bar counts what a draw takes; a shop over the hall, and the city after it, have purses of their own', async () => {
  const player = await play({ lev: 30, coin: 55, gold: 66, jade: 77 });
  const purses = () => ['currency1.lab', 'currency2.lab'].map(part => player.read('mainUpUi', part));
  await open(player, ERecruitType.point);
  expect(purses()).toEqual(['0', '77']);
  await player.tap(hall, 'currView.exchangeGp');
  await player.until('shopUi');
  player.role.jade = 78;
  player.tell();
  await player.wait(100);
  expect(purses()).toEqual(['55', '66']);
  await player.tap('shopUi', 'closeBtn');
  await player.wait(100);
  expect(purses()).toEqual(['0', '78']);
  g.RecruitCtrl.closeRecruitView();
  expect(purses()).toEqual(['55', '66']);
});

test.each([
  ['one draw below the limit', 1, 299, true], ['one draw at the limit', 1, 300, false],
  ['ten draws with ten left', 10, 290, true], ['ten draws with nine left', 10, 291, false],
])('%s', async (_, count, today, isAllowed) => {
  const day = Math.floor(Date.UTC(2026, 0, 5) / 86_400_000);
  const player = await play({ energy: 5000, draws: { 2: { all: today, day, today, since: 0 } } });
  await open(player, friend);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hall, count > 1 ? 'currView.multiBtn' : 'currView.oneBtn');
  await player.wait(300);
  expect([player.role.heroes.length - 3, tips.mock.calls]).toEqual(isAllowed ? [count, []] : [0, [['今日次数已用完，请明日再来']]]);
});

test('whoever leaves before his heroes have come sees them all the same', async () => {
  const player = await play();
  await open(player, friend);
  await player.tap(hall, 'currView.multiBtn');
  await player.tap(hall, 'closeBtn');
  await seeCards(player);
  expect([player.sees(hall), player.role.heroes.length, player.read(result, 'againBtn')]).toEqual([false, 13, '再招募10次']);
  await player.tap(result, 'confirmBtn');
  expect([player.sees('cityMainUi'), g.RecruitCtrl.m_isRecruiting]).toEqual([true, false]);
});

test('a draw whose answer is lost with the line can be followed by another', async () => {
  const player = await play({ energy: 5000 });
  await open(player, friend);
  await player.tap(hall, 'currView.oneBtn');
  g.RecruitCtrl.m_recruitStatus.add(friend);
  for (const session of [...player.zone.sessions]) session.cutOff();
  await player.answer(30401);
  const before = player.role.heroes.length;
  await player.wait(8000);
  if (player.sees(result)) {
    await seeCards(player);
    await player.tap(result, 'confirmBtn');
  }
  await player.tap(hall, 'currView.oneBtn');
  await player.answer(30402);
  expect(player.role.heroes.length).toBe(before + 1);
});

test('without tokens gold pays, once the player agrees; without room he is told where to make some', async () => {
  const { heroes } = new Role();
  const player = await play({ gold: 2600, free_famous_time: 2 ** 31, heroes: [...heroes, ...Array.from({ length: 87 }, (_, i) => ({ ...heroes[0], id: i + 10, field_list: [] }))] });
  await open(player);
  await player.tap(hall, 'currView.multiBtn');
  await player.until('recruitTipsUi');
  expect(player.read('recruitTipsUi', 'label1')).toBe('是否使用2500仙玉购买10个寻仙令\n并进行10次招募？');
  await player.tap('recruitTipsUi', 'confirmBtn');
  await player.answer(30402);
  expect([player.role.heroes.length, player.role.gold]).toEqual([100, 100]);
  await seeCards(player);
  await player.tap(result, 'confirmBtn');
  await player.tap(hall, 'currView.oneBtn');
  await player.until('aletNormalUi');
  expect(player.read('aletNormalUi', 'descLabel')).toContain('当前修士空间剩余不足');
});

test('who has recharged gets a hero of the highest grade for his recruit points, once', async () => {
  const player = await play({ call_score: 1000, money: 100 });
  await open(player, friend);
  await player.tap(hall, 'currView.pointGp');
  await player.until('recruitPointUi');
  await player.tap('recruitPointUi', 'recruitBtn');
  await player.answer(30402);
  await seeCards(player);
  const { base_id } = player.role.heroes.at(-1)!;
  expect([g.HeroCtrl.getHeroBaseByBaseId(base_id)!.quality, player.role.call_score]).toEqual([4, 0]);
  expect(['againBtn', 'pointGp'].map(part => player.sees(result, part))).toEqual([false, false]);
});

test('heroes of a faction come for its tokens, and can be summoned again from the reward', async () => {
  const player = await play({ items: [...new Role().items, item(90, 1000120, { quantity: 11 })] });
  await open(player, ERecruitType.point);
  await player.tapRow(hall, 3, 'currView.realmList');
  await player.tap(hall, 'currView.multiBtn');
  await player.answer(30301);
  await player.until('backpackGetAwardTipsUi');
  await player.wait(4000);
  expect([player.owns(1000120), player.owns(18), player.read('backpackGetAwardTipsUi', 'rightBtn')]).toEqual([6, 5, '再招5次']);
  expect(player.role.heroes.slice(3).every(one => one.realm === 4)).toBe(true);
  await player.tap('backpackGetAwardTipsUi', 'rightBtn');
  await player.answer(30301);
  expect(player.owns(1000120)).toBe(1);
});
