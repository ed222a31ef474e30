/** Treasures of old: they are opened at festivals, of which one began on the twelfth of January, and in the weeks of the lucky beast. */
import { expect, test } from 'vitest';
import { at } from '../../../../../test/evening.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import { g } from '../../../../core/g.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';

const [hall, shop, buying, won, asked] = ['midAutumnActivityUi', 'midAutumnActivityShopMainUi', 'midAutumnActivityShopBatchBuyUi', 'backpackGetAwardTipsUi', 'recruitTipsUi'];
/**
 * Path to a part of the page that its hall shows at the moment; the same part name leads elsewhere
 * after a change of tab.
 */
const page = (part: string) => `currView.${part}`;
const [treasure, token] = [1000190, 1000080];

/**
 * Fields of the role given override the defaults: with gold 2500 the level stays 60. Months count
 * from 0, so 11 is December, and the division turns milliseconds into seconds.
 */
const start = (role: object) => play({ lev: 60, gold: 0, reg_time: new Date(2025, 11, 1, 9).getTime() / 1000, ...role });

/**
 * Leaves the hall open at its tab3, which the page paths of the tests rely on.
 */
async function enter(player: Player) {
  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until(hall);
  await player.wait(600);
  await player.tap(hall, 'tab3');
  await player.wait(600);
}

/** The reward shows when the chest has sprung open. */
async function seeReward(player: Player) {
  await player.until(won);
  g.ViewMgr.closeView(won);
  await player.wait(600);
}

/**
 * Asks the model and not the screen, so it also works before the hall is open.
 */
const isLit = () => g.MidAutumnActivityCtrl.getCurlModel().getRedById(activityIds.treasures);

test('one is free at each festival, gold opens others; lanterns come along, and a shop takes them', async () => {
  const player = await start({ gold: 2500 });
  await at(player, 13, 10);
  await player.until(isLit);
  await enter(player);
  await player.tap(hall, page('draws.freeBtn1'));
  // Tapped while the free draw still runs: it must bring up neither the purchase popup nor a
  // reward, and the chest is hidden for the show.
  await player.tap(hall, page('draws.onceBtn2'));
  expect([player.sees(hall, page('chest')), player.sees(won), player.sees(asked)]).toEqual([false, false, false]);
  await seeReward(player);
  // The free opening is used up, so the light is out; the chest stands again, and one treasure has
  // brought 10 lanterns.
  expect([isLit(), player.sees(hall, page('chest')), player.role.secret]).toEqual([false, true, 10]);

  // The same button as before, but now nothing is under way, so the missing treasures are offered
  // for gold.
  await player.tap(hall, page('draws.onceBtn2'));
  await player.until(asked);
  expect(player.read(asked, 'label1')).toMatch(/购买10个东汉秘宝.*5000\d?修士经验.*附赠10枚东汉秘宝/s);
  await player.tap(asked, 'confirmBtn');
  await seeReward(player);
  // So many earn more, which no screen hands out.
  expect(player.role.letters.filter(({ subject }) => subject === '东汉秘宝奖励').map(({ assets }) => assets[0].val)).toEqual([250]);
  // Ten treasures cost all 2500 gold. Lanterns go from 10 to 110, ten for each treasure, and the
  // day's count from 1 to 11.
  expect([player.role.gold, player.role.secret, player.read(hall, page('draws.ybTimeLab'))]).toEqual([0, 110, '今日次数：11/300']);

  const tokens = player.owns(token);
  // Set by hand so that the purchase can be reckoned: two pieces leave 10 of 250, which makes 120
  // for each.
  player.role.secret = 250;
  await player.tap(hall, page('shopBtn'));
  await player.until(shop);
  await player.wait(600);
  await player.tap(shop, page('shopList.0.priceGroup1'));
  await player.until(buying);
  await player.tap(buying, 'sliderBar.btn4');
  await player.tap(buying, 'okBtn');
  await player.answer(19059);
  await player.wait(600);
  expect([player.owns(token) - tokens, player.read(shop, page('roleAssetLab')), player.read(shop, page('shopList.0.butCountLab'))]).toEqual([2, '10', '限购：2/2']);
});

test('the day allows only so many, a dropped line frees the chest, and on Sunday evening all is over', async () => {
  const player = await start({ items: [] });
  await at(player, 13, 10);
  await enter(player);
  const { _cjInfos: counters } = g.RechargeCtrl;
  const sent: number[] = [];
  const { sendMsg } = g.NetMgr;
  // From here messages are only noted down, so no answer ends a draw, and the chest stays busy as
  // it would on a dropped line.
  g.NetMgr.sendMsg = ((command: number) => void sent.push(command)) as typeof sendMsg;
  // Nine are left today: ten more would make 301 of 300 and are refused, while a single one
  // passes.
  counters.set(ECjType.dhmb, { type: ECjType.dhmb, cur: 291, max: 300 });
  await player.tap(hall, page('draws.onceBtn2'));
  expect(player.sees(asked)).toBe(false);
  g.MidAutumnActivityCtrl.send19056(10);
  // The first is sent; the second finds the chest busy and is not.
  for (let times = 0; times < 2; times++) g.MidAutumnActivityCtrl.send19056(1);
  // Stands for the connection coming back: it frees the chest, so the next single draw is sent,
  // the second of the two expected.
  g.DesenoActivityCtrl.finishAutoConnect();
  g.MidAutumnActivityCtrl.send19056(1);
  g.NetMgr.sendMsg = sendMsg;
  expect(sent.filter(command => command === 19056)).toEqual([19056, 19056]);
  // The last draw was swallowed as well, so it is ended by hand; otherwise the requests below
  // would be refused as busy.
  g.DesenoActivityCtrl.drawing.end();

  await at(player, 18, 20);
  g.MidAutumnActivityCtrl.send19056(1);
  await player.answer(19056);
  g.MidAutumnActivityCtrl.send19059(201, 1);
  await player.answer(19059);
  // Neither the draw nor the purchase was granted after the end: no lanterns have come, and the
  // activity is neither lit nor open.
  expect([player.role.secret, isLit(), g.MidAutumnActivityCtrl.getCurlModel().getStatusById(activityIds.treasures)]).toEqual([0, false, false]);
});

test('who has a treasure finds where it is opened, also in the hall of the lucky beast', async () => {
  const player = await start({});
  player.role.gain([{ base_id: treasure, num: 1 }]);
  g.NetMgr.sendMsg(10110, { cmd: '设服务器时间 2026 2 3 10' });
  await player.wait(4000);
  // Takes the way that the treasure's own data names, so the test fails if that leads to a hall
  // where nothing runs.
  g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(g.PropsCtrl.getItemDataConfigByBaseId(treasure)!.openview!));
  await player.until('propitiousActivityMainUi');
  await player.wait(1000);
  // Shows that the page has received a record in this hall too: the count is written only once
  // record and table row are both known.
  expect(player.read('propitiousActivityMainUi', page('redLab'))).toBe('剩余60次必出红色锦囊');
});
