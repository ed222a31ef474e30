/** The lucky beast: the week of the twelfth of January is a festival at which guilds feed it, that of the second of February is its own. */
import { expect, test } from 'vitest';
import { playMember } from '../../../../test/member.ts';
import { findPart } from '../../../../test/parts.ts';
import { play, type Player } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { tabType } from '../festival/MidAutumnActivityConst.ts';

const [copper, gold] = [1000340, 1000360];
const [levels, bag, shop] = ['propitiousActivityLevelAwardUi', 'propitiousActivityLuckyBagUi', 'propitiousActivityShopMain'];
const hall = 'midAutumnActivityUi';
const page = (part: string) => `currView.${part}`;
const someone = (more: Partial<Role> = {}): Partial<Role> => ({ lev: 50, gold: 0, reg_time: new Date(2026, 0, 1, 9).getTime() / 1000, ...more });

async function goTo(player: Player, words: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 ${words}` });
  await player.answer(10110);
  await player.wait(4000);
}

async function visit(player: Player) {
  await goTo(player, '1 13 12 30');
  g.MidAutumnActivityCtrl.selectTab(tabType.luckyBeast);
  await player.until(hall);
  await player.wait(1000);
}

/** Where the finger lies on a coin. */
function placeOf(player: Player, slot: number) {
  const { x, y } = findPart(player.stage, hall, page(`itemGroup${slot}.coin`))!.localToGlobal(60, 60);
  return [x, y] as const;
}

const isLit = () => g.MidAutumnActivityCtrl.getCurlModel().getRedById(activityIds.luckyBeast);

test('a coin that is held goes on giving as long as more is taken, and no longer than the finger lies on it', async () => {
  const player = await playMember(someone({ items: [item(1, copper, { quantity: 103 })] }));
  await visit(player);
  const before = Number(player.read(hall, page('myScoreLab')));
  const { touches } = player.stage;
  const place = placeOf(player, 0);

  touches.begin(...place);
  await player.wait(1100);
  touches.cancel();
  await player.wait(1000);
  expect([player.role.count(copper), player.role.devote_score, player.read(hall, page('myScoreLab'))]).toEqual([98, 50, `${before + 50}`]);

  touches.begin(...place);
  await player.wait(500);
  g.MidAutumnActivityCtrl.selectTab(tabType.signIn);
  await player.wait(1500);
  touches.end(...place);
  expect(player.role.count(copper)).toBe(96);

  g.MidAutumnActivityCtrl.selectTab(tabType.luckyBeast);
  await player.wait(600);
  touches.begin(...place);
  await player.wait(20_000);
  touches.end(...place);
  await player.wait(300);
  // The bag has been open all the while.
  expect([player.role.count(copper), player.role.devote_score, isLit()]).toEqual([3, 1000, true]);
});

test('treasures are for who has fed it, bags for all members; the shop takes what feeding earned, and letters bring the rest', async () => {
  const player = await playMember(someone({ items: [item(1, gold, { quantity: 5 })] }));
  await visit(player);
  await player.tap(hall, page('boxGroup'));
  await player.until(levels);
  const before = player.sees(levels, 'itemList.0.redImg');
  await player.tap(levels, 'itemList.0.getBtn');
  await player.answer(19065);
  expect([before, player.role.gold]).toEqual([false, 0]);
  await player.tap(levels, 'closeBtn');
  await player.wait(600);

  for (let coin = 0; coin < 5; coin++) await player.tap(hall, page('itemGroup2.coin'));
  await player.wait(1000);
  expect([player.role.count(gold), player.role.devote_score, player.sees(hall, page('itemGroup2.addBtn')), player.sees(hall, page('redImg'))]).toEqual([0, 500, true, true]);
  await player.tap(hall, page('boxGroup'));
  await player.until(levels);
  await player.tap(levels, 'itemList.0.getBtn');
  await player.answer(19065);
  await player.wait(300);
  expect([player.role.gold, player.sees(levels, 'itemList.0.getImg')]).toEqual([10, true]);
  await player.tap(levels, 'closeBtn');
  await player.wait(600);

  await player.tap(hall, page('activityBtn'));
  await player.until(bag);
  await player.tap(bag, 'lootBtn');
  await player.answer(19064);
  await player.wait(600);
  expect([player.sees(bag), player.sees(hall, page('redImg2'))]).toEqual([false, false]);

  await player.tap(hall, page('shopBtn'));
  await player.until(shop);
  await player.wait(600);
  await player.tap(shop, page('shopList.1.priceGroup1'));
  await player.until('propitiousActivityShopBatchBuyUi');
  await player.tap('propitiousActivityShopBatchBuyUi', 'okBtn');
  await player.answer(19067);
  await player.wait(600);
  expect([player.role.devote_score, player.read(shop, page('roleAssetLab')), player.read(shop, page('shopList.1.butCountLab'))]).toEqual([300, '300', '限购：1/5']);

  // On Sunday evening only the shop stays open, until midnight.
  await goTo(player, '1 18 21');
  expect(player.read(shop, page('timeLab'))).toBe('剩余时间：2小时59分钟');
  await goTo(player, '1 19 10');
  expect(player.role.letters.map(({ subject }) => subject)).toEqual(expect.arrayContaining(['瑞兽宝匣', '良缘排名奖励']));
  expect(isLit()).toBe(false);
});

test('who has no guild begins the festival with what he can do alone', async () => {
  const player = await play(someone());
  await goTo(player, '1 13 12 30');
  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until(hall);
  await player.wait(600);
  expect([player.sees(hall, `tab${tabType.luckyBeast}`), player.sees(hall, page('goalList'))]).toEqual([false, true]);
});

test('who has left his guild spends what he has earned, and is shown the way to another', async () => {
  const player = await play(someone({ devote_score: 10 }));
  await visit(player);
  expect([player.sees(hall, page('joinGroup')), player.sees(hall, page('giftGroup')), isLit()]).toEqual([true, false, false]);
});

test('in its own weeks the beast has a hall, where the feast is held too', async () => {
  const player = await play(someone());
  await goTo(player, '2 3 10');
  expect(player.sees('cityMainUi', 'actGroup.singDrinking')).toBe(false);
  await player.tap('cityMainUi', 'actGroup.propitiousActivity');
  await player.until('propitiousActivityMainUi');
  await player.wait(600);
  await player.tap('propitiousActivityMainUi', 'tab2');
  await player.wait(600);
  await player.tap('propitiousActivityMainUi', page('draws.freeBtn1'));
  await player.answer(19037);
  expect(player.role.heroes.length).toBeGreaterThan(0);

  // Days of payments go on in the festival's hall: whoever slept through the weekend finds them there alone.
  await goTo(player, '2 10 10');
  expect([g.PropitiousActivityCtrl, g.MidAutumnActivityCtrl].map(ctrl => ctrl.getCurlModel().getStatusById(activityIds.rechargeDays))).toEqual([false, true]);
});

test('there are tasks, a sign-in and days of payments in these weeks too', async () => {
  const player = await play(someone());
  await goTo(player, '2 3 10');
  player.role.deeds[10] = (player.role.deeds[10] ?? 0) + 10;
  player.role.charged_on[player.role.day] = 88;
  player.tell();
  for (const [tab, part, command] of [[1, 'goalList.0.buyBtn', 19156], [9, 'day1', 19146], [11, 'goalList.0.buyBtn', 19151]] as const) {
    g.PropitiousActivityCtrl.selectTab(tab);
    await player.until('propitiousActivityMainUi');
    await player.wait(1000);
    await player.tap('propitiousActivityMainUi', page(part));
    await player.answer(command);
  }
  expect([player.owns(1000190), player.role.secret]).toEqual([1, 20]);
});
