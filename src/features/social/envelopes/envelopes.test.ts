import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { findPart } from '../../../../test/parts.ts';
import { amount } from '../../../../zone/rules/amount.ts';
import { handOut } from '../../../../zone/rules/social/envelopes/envelopes.ts';
import { partUnder } from '../../../engine/touch.ts';
import { g } from '../../../core/g.ts';
import { isShown, isWithin } from '../../../core/utils/display.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { ENVELOPE_LIST_EVT, envelopeStatus, IHBType } from './ChatHBConst.ts';

const [floating, main] = ['chatHBUi', 'chatHBMain'];
/** One of the zone's people is generous. */
function findOne(player: Player) {
  const person = player.zone.store.inhabitants(1).find(one => one !== player.role)!;
  handOut(person, 2700010, '见者有份', player.zone);
  player.tell();
}

const angle = () => findPart(g.GameWorld.worldStage!, floating, 'envelope')!.rotation;

test('an envelope shakes above the city from level 12 on, but over no window; a tap leads to a share, and then it rests in the city', async () => {
  const player = await play({ lev: 11 });
  findOne(player);
  const asked = vi.spyOn(g.ChatHBCtrl, 'send31701');
  expect(player.sees(floating)).toBe(false);
  for (const lev of [12, 13]) {
    player.role.lev = lev;
    player.tell();
    await player.wait(500);
  }
  expect([asked.mock.calls.length, player.sees(floating)]).toEqual([1, false]);
  g.ViewMgr.closeView('guideRoleLevUi');
  expect(player.sees(floating)).toBe(true);
  await player.until(() => angle());
  await player.tap('cityMainUi', 'friendFunGp');
  await player.until('friendSystemUi');
  expect(player.sees(floating)).toBe(false);
  await player.tap('friendSystemUi', 'closeBtn');
  const { gold } = player.role;
  await player.tap(floating, 'envelopeBtn');
  await player.until(main);
  await player.tap(main, 'page.list.0');
  await player.answer(31702);
  await player.wait(300);
  expect([player.role.gold > gold, player.sees(main, 'page.list.0.stampImg'), angle()]).toEqual([true, true, 0]);
  await player.tap(main, 'page.list.0');
  await player.until('chatHBInfo');
  expect([player.read('chatHBInfo', 'titleLabel'), player.read('chatHBInfo', 'countLabel')]).toEqual([expect.stringMatching(/^来自 .+ 的红包$/), expect.stringMatching(/^已领取 \d\/10 个红包$/)]);
  g.ViewMgr.closeView('chatHBInfo');
  await player.tap(main, 'tab1');
  await player.answer(31705);
  await player.wait(100);
  expect(player.sees(main, 'page.list.0.nameLabel')).toBe(true);
  await player.tap(main, 'closeBtn');
  await player.wait(600);
  expect(g.ViewMgr.getViewByName(ViewConst.cityMainUi)!.children.some(({ name }) => name === floating)).toBe(true);
});

test('on a phone of any size it waits above the lower edge, beside what lists offer first', async () => {
  const player = await play({ lev: 30 });
  player.stage.resize(360, 640);
  findOne(player);
  await player.until(floating);
  expect(findPart(player.stage, floating, 'envelopeBtn')!.localToGlobal(0, 0).y).toBeCloseTo(430, 0);
});

test('it leaves the buttons at the edge free, and soon folds behind that; it is whole where the player drags it', async () => {
  const player = await play({ lev: 68 });
  findOne(player);
  await player.until(floating);
  const button = findPart(player.stage, floating, 'envelopeBtn')!;
  const covers = (x: number) => isWithin(partUnder(player.stage, x, button.localToGlobal(0, 44).y), button);
  expect([580, 658].map(covers)).toEqual([true, false]);
  await player.wait(5000);
  expect([580, 658, 700].map(covers)).toEqual([false, false, true]);
  const offers = ['hbGroup', 'surveyGroup', 'godAnimalGroup', 'dgnGroup'].map(name => findPart(player.stage, 'cityMainUi', name)!);
  const top = button.localToGlobal(0, 8).y;
  expect(offers.filter(one => isShown(one) && one.localToGlobal(0, one.height).y < top)).toEqual(offers);
  await player.drag(floating, 'envelopeBtn', 'area');
  const { x } = button;
  await player.wait(5000);
  expect([button.x, x < 640]).toEqual([x, true]);
});

test('who drags it opens nothing; an envelope from the bag goes to all', async () => {
  const player = await play({ lev: 30 });
  findOne(player);
  await player.until(floating);
  await player.drag(floating, 'envelopeBtn', 'area');
  await player.wait(300);
  expect(player.sees(main)).toBe(false);
  player.role.gain([{ base_id: 2700010, num: 1 }]);
  player.tell();
  const count = () => g.ChatHBCtrl.listData!.datas.length;
  const before = count();
  g.ChatHBCtrl.send31704(player.role.items.find(one => one.base_id === 2700010)!.id, '');
  await player.answer(31704);
  expect([count() - before, player.role.count(2700010)]).toEqual([1, 0]);
});

test('kinds that are used up today say so, and ask the server for nothing', async () => {
  const player = await play({ lev: 30 });
  g.ChatHBCtrl.showMain();
  await player.until(main);
  const envelope = (id: number, item_type: number) =>
    ({ id: amount(id), type: 1, send_id: amount(1), send_name: '甲', mark: '', status: envelopeStatus.open, item_type });
  const leftDts = [IHBType.anniversary, IHBType.back, IHBType.newYear].map(item_type => ({ item_type, remain_num: 0 }));
  g.ChatHBCtrl.sendEvent(ENVELOPE_LIST_EVT, { leftDts, datas: leftDts.map(({ item_type }, place) => envelope(900 + place, item_type)) });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const sent = vi.spyOn(g.ChatHBCtrl, 'send31702');
  for (const row of [0, 1, 2]) await player.tap(main, `page.list.${row}`);
  expect([tips.mock.calls.slice(0, 2).flat(), sent.mock.calls.length])
    .toEqual([['今日周年红包次数已领完，明天再来吧', '今日回归红包次数已领完，明天再来吧'], 1]);
});
