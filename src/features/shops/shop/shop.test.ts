import { expect, test } from 'vitest';
import table from '../../../../resource/config/game/shop_data.json' with { type: 'json' };
import { play, type Player } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { daySeconds } from '../../../core/utils/serverDay.ts';
import { g } from '../../../core/g.ts';
import { assetIcons } from '../../../core/global/assetIcons.ts';
import { kfTabType, marketTab, refreshShopType, tabType } from '../../../core/lists/ShopConst.ts';
import { getMoneyImgByMoneyBaseId } from '../../../ui/item/pictures.ts';

const [token, pill, silkBag] = [1000080, 1000050, 9060010];

/** A part of the goods in a place of the shelves. */
const goods = (row: number, place: number, part: string) => `currView.shopList.${row}.item${place}.${part}`;

async function enter(player: Player, tab: number = tabType.Normal) {
  g.ShopCtrl.openShopUi(tab);
  await player.until('shopUi');
}

test('from level 5 on a player buys as many as he can pay; what is sold out comes back the next day', async () => {
  const player = await play({ lev: 5, gold: 700, coin: 30_000 });
  await enter(player);
  await player.tap('shopUi', goods(0, 3, 'priceGroup1'));
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'sliderBar.btn4');
  expect([player.read('shopBatchBuyUi', 'priceTotalLab'), player.read('shopBatchBuyUi', 'xiangouLab')]).toEqual(['600', '限购5个']);
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12101);
  expect([player.owns(token), player.role.gold]).toEqual([6, 100]);
  await player.wait(600);
  expect([player.read('shopUi', goods(0, 3, 'butCountLab')), player.read('shopUi', goods(0, 3, 'priceLabel'))]).toEqual(['每日限购：3/5', '250']);

  await player.tap('shopUi', goods(0, 1, 'priceGroup1'));
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'sliderBar.btn4');
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12101);
  await player.wait(600);
  expect([player.owns(pill), player.role.coin, player.read('shopUi', goods(0, 1, 'butCountLab'))]).toEqual([5, 20_000, '明日可购买']);
  await player.tap('shopUi', goods(0, 1, 'priceGroup1'));
  await player.wait(600);
  expect(player.sees('shopBatchBuyUi')).toBe(false);

  player.role.gold = 1000;
  player.tell();
  await player.wait(100);
  await player.tap('shopUi', goods(0, 3, 'priceGroup1'));
  await player.until('shopBatchBuyUi');
  player.zone.setClock(player.zone.now() + daySeconds * 1000);
  g.ShopCtrl.send12110(refreshShopType.Hero);
  await player.answer(12100);
  // The price in it was yesterday's.
  await player.wait(600);
  expect(player.sees('shopBatchBuyUi')).toBe(false);
  expect(player.read('shopUi', goods(0, 1, 'butCountLab'))).toBe('每日限购：0/5');
});

test('goods that wait for a stage are sold as soon as it is beaten', async () => {
  const player = await play({ lev: 45, stage: 60 });
  const stageGoods = 401012;
  const isSold = () => g.ShopCtrl.getGoodsDataById(stageGoods)?.check_cond;
  expect(isSold()).toBe(0);
  player.role.stage = 61;
  player.tell();
  await player.wait(100);
  expect(isSold()).toBe(1);
});

test('who lacks something reads what, and where there is more', async () => {
  const player = await play({ lev: 5, gold: 87 });
  await enter(player);
  await player.tap('shopUi', goods(1, 1, 'priceGroup1'));
  await player.until('backpackNorGetWayTips');
  expect(player.sees('shopBatchBuyUi')).toBe(false);
});

test('who is led from the open shop to another of its pages finds that page', async () => {
  const player = await play({ lev: 60 });
  await enter(player);
  g.GetWayCtrl.showGetWayUi(silkBag);
  await player.until('backpackNorGetWayTips');
  await player.tap('backpackNorGetWayTips', 'wayList.0.goBtn');
  await player.until('shopUi');
  const page = () => player.read('shopUi', 'currBtn.labelDisplay');
  expect(page()).toBe('法宝坊市');
  // Who only opens it finds it as it was.
  g.ShopCtrl.openShopUi();
  expect(page()).toBe('法宝坊市');
});

test('from level 13 on he has the hero shop draw anew; whoever takes the last hero finds others', async () => {
  const player = await play({ lev: 13, gold: 1e5, coin: 1e6, hero_soul: 1e5 });
  await enter(player, tabType.Hero);
  await player.answer(12110);
  const shop = () => g.ShopCtrl.m_curModel.getRefreshShopDataByType(refreshShopType.Hero)!;
  const before = shop().list;
  await player.tap('shopUi', 'currView.refreshBtn');
  await player.answer(12110);
  expect([player.role.gold, shop().refresh_count_left, JSON.stringify(shop().list) === JSON.stringify(before)]).toEqual([1e5 - 20, 19, false]);
  for (const index of shop().list.keys()) {
    await player.tap('shopUi', goods(Math.floor(index / 3), index % 3 + 1, 'priceGroup1'));
    await player.until('shopBatchBuyUi');
    await player.tap('shopBatchBuyUi', 'okBtn');
    await player.answer(12111);
    await player.wait(600);
  }
  await player.wait(300);
  expect(shop().list.map(one => one.is_buy)).toEqual(Array(9).fill(0));
  expect(player.sees('shopUi', goods(0, 1, 'yigoumai'))).toBe(false);
});

test('a shop tells how long it takes to the next free draw, and asks when the time has come', async () => {
  const player = await play({ lev: 45 });
  await enter(player, tabType.Spirit);
  await player.answer(12110);
  expect(player.read('shopUi', 'currView.refreshTimeLab')).toBe('免费刷新: 00:00:00');
  const type = refreshShopType.Spirit;
  const shop = { ...g.ShopCtrl.m_curModel.getRefreshShopDataByType(type)!, free__count_left: 1, free_refresh_time: 5 };
  push(player.role, 12110, shop);
  await player.wait(100);
  expect([player.read('shopUi', 'currView.refreshTimeLab'), player.read('shopUi', 'currView.refreshLab')]).toEqual(['免费刷新: 00:00:06', '免费刷新(1/2)']);
  await player.wait(5000);
  expect(player.read('shopUi', 'currView.refreshTimeLab')).toMatch(/00:00:0[01]$/);
  await player.wait(1500);
  expect(player.read('shopUi', 'currView.refreshTimeLab')).toBe('免费刷新: 00:00:00');
});

test('the exchange shop sorts by factions, and counts nothing that it sells', async () => {
  const player = await play({ lev: 21, jade: 100 });
  await enter(player, tabType.Exchange);
  const rows = () => (g.ViewMgr.getViewByName('shopUi') as any).currView.shopList.count;
  expect(rows()).toBe(7);
  await player.tap('shopUi', 'currView.tabBtnGroup.page2');
  expect([rows(), player.read('shopUi', goods(0, 1, 'nameLab'))]).toEqual([2, '凌霜河碎片']);
  await player.tap('shopUi', goods(0, 1, 'priceGroup1'));
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12100);
  expect([player.role.jade, player.read('shopUi', goods(0, 1, 'butCountLab'))]).toEqual([96, '拥有：10/40']);
});

test('a contest\'s shop opens with its contest, and shows a purchase where it was made', async () => {
  const player = await play({ lev: 60, zl_score: 1000 } as object);
  g.ShopCtrl.openShopKfUi(kfTabType.swd);
  await player.wait(500);
  expect(player.sees('shopKfUi')).toBe(false);
  g.ShopCtrl.openShopKfUi();
  await player.until('shopKfUi');
  const shelf = (place: number, part: string) => `contentGroup.shopList3.0.item${place}.${part}`;
  await player.tap('shopKfUi', shelf(1, 'priceGroup1'));
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'sliderBar.btn4');
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12101);
  await player.wait(600);
  expect([player.read('shopKfUi', shelf(1, 'butCountLab')), player.read('shopKfUi', 'contentGroup.roleAssetLab4')]).toEqual(['每周限购：3/5', '100']);
  await player.tap('shopKfUi', 'tabBtn12');
  expect(player.read('shopKfUi', shelf(3, 'nameLab'))).toBe('雷惊蛰碎片');
});

test('the market asks before it sells, and before it gives a red silk bag away', async () => {
  const player = await play({ lev: 56, strategy: 5000 });
  g.ShopCtrl.openMarketUi(marketTab.Kit);
  await player.until('marketUi');
  const shop = g.ShopCtrl.m_curModel.getRefreshShopDataByType(refreshShopType.Kit)!;
  const [first] = shop.list;
  push(player.role, 12110, { ...shop, list: [{ ...first, base_id: 9060060, lable: 'strategy', price: 12_345, is_buy: 0 }] });
  await player.wait(100);
  expect(player.read('marketUi', 'itemList.0.item1.priceLabel')).toBe('1万');
  await player.tap('marketUi', 'refreshGroup');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'noBtn');
  await player.wait(600);
  player.role.drawn_shops[refreshShopType.Kit]!.list[0] = { ...first, base_id: 9060060, lable: 'strategy', price: 900 };
  await player.tap('marketUi', 'itemList.0.item1.buyGroup');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(12111);
  expect([player.role.strategy, player.owns(9060060), player.sees('marketUi', 'itemList.0.item1.yigoumai')]).toEqual([4100, 1, true]);
  await player.wait(600);
  await player.tap('marketUi', 'refreshGroup');
  await player.answer(12110);
  expect(player.sees('aletNormalUi')).toBe(false);
});

test('a player sees in what each price of the shops is paid', () => {
  const costs = Object.values(table[1]).flatMap(row => Object.values(row.today_buy_loss)).flatMap(({ loss }) => loss);
  const pictureOf = (cost: object) => {
    const { label, base_id } = cost as { label: string; base_id?: number };
    return assetIcons[label] || getMoneyImgByMoneyBaseId(base_id ?? 0);
  };
  expect(costs.filter(cost => !pictureOf(cost))).toEqual([]);
});
