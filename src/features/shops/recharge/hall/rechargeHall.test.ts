import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { push } from '../../../../../zone/desk.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/RechargeConst.ts';

const hall = 'rechargeHallUi';
const gained = 'backpackGetAwardTipsUi';
const [jade, crystals] = [2, 88];

/** Buys something, and puts the popup away that shows what it has brought. */
async function buy(player: Player, part: string) {
  await player.tap(hall, part);
  await player.until(gained);
  await player.touchAt(360, 40);
  await player.wait(600);
}

test('the + at the jade leads to packs of it, of which the first brings more; nobody pays twice by mistake', async () => {
  const player = await play({ gold: 300 });
  await player.tap('mainUpUi', 'currency2');
  await player.until(hall);
  const pack = (part: string) => player.read(hall, `packList.0.${part}`);
  expect([pack('nameLab'), pack('giftLab'), pack('priceLab'), player.sees(hall, 'packList.0.firstImg')]).toEqual(['仙玉60', '赠60仙玉', '6元', true]);
  await buy(player, 'packList.0');
  expect([player.owns(jade), pack('giftLab'), player.sees(hall, 'packList.0.firstImg')]).toEqual([420, '赠6仙玉', false]);
  await player.tap(hall, 'packList.0');
  await player.wait(2000);
  expect(player.owns(jade)).toBe(420);
  await buy(player, 'packList.0');
  expect(player.owns(jade)).toBe(486);
});

test('仙元 pay for the gifts of a day; on the next one all are there again', async () => {
  const player = await play({ lev: 10, gold: 0 });
  g.RechargeCtrl.showRechargeView(tabType.yuanJing);
  await player.until(hall);
  await buy(player, 'packList.1');
  expect(player.owns(crystals)).toBe(30);
  await player.tap(hall, `tabBtnGroup.tab${tabType.dayGift}`);
  await player.wait(300);
  expect(player.read(hall, 'allBtn')).toBe('一键购买 15元');
  await player.tap(hall, 'cardList.0.buyBtn');
  await player.answer(30115);
  const { gold } = player.role;
  await player.tap(hall, 'cardList.2.buyBtn');
  await player.until('specialGiftBuyUi');
  await player.tap('specialGiftBuyUi', 'okBtn');
  await player.until(gained);
  await player.touchAt(360, 40);
  // Its 60 are marked as double.
  expect(player.role.gold - gold).toBe(120);
  const sold = () => [0, 1, 2, 3].filter(card => player.sees(hall, `cardList.${card}.soldImg`));
  expect([player.owns(crystals), sold(), player.sees(hall, 'allSoldImg'), g.RedMgr.getStatus('RechargeHall_DailyGift')]).toEqual([24, [0, 2], true, false]);
  player.zone.setClock(new Date(2026, 0, 6, 0, 0, 1).getTime());
  await player.wait(5000);
  expect([sold(), player.sees(hall, 'allSoldImg'), g.RedMgr.getStatus('RechargeHall_DailyGift')]).toEqual([[], false, true]);
});

test('the way to recharge is marked only while something free waits there', async () => {
  const player = await play({ lev: 27 });
  const isMarked = () => player.sees('cityMainUi', 'actGroup.rechargeGroup.red');
  expect(isMarked()).toBe(true);
  g.WelfareCtrl.send30115();
  g.VipCtrl.send12404(0);
  await player.wait(1000);
  // The gift has brought him the rank that signs in each day.
  g.VipCtrl.send12408();
  await player.wait(1000);
  expect(isMarked()).toBe(false);
});

test('one privilege adds to what idling earns, another one to how often that can be quick, until they run out', async () => {
  const player = await play({ gold: 300 });
  g.RechargeCtrl.showRechargeView(tabType.privilegeShop);
  await player.until(hall);
  await buy(player, 'privilegeList.0.moneyBtn');
  await buy(player, 'privilegeList.1.goldBtn');
  const shown = () => [0, 1].map(row => player.read(hall, `privilegeList.${row}.timeLab`));
  const grants = () => [g.HangupCtrl.m_curModel.giftBonus, g.HangupCtrl.m_stageBaseInfo?.left_free_count];
  expect([shown().map(text => text.slice(0, 2)), grants()]).toEqual([['还有', '还有'], [1500, 2]]);
  player.zone.setClock(new Date(2026, 1, 5, 10).getTime());
  await player.wait(5000);
  g.RechargeCtrl.showRechargeView(tabType.privilegeShop);
  await player.wait(600);
  expect([shown(), grants(), player.sees(hall, 'privilegeList.0.moneyBtn')]).toEqual([['', ''], [0, 1], true]);
});

test('a tab that is not open gives way to the first; editions under review sell jade only', async () => {
  const player = await play({ lev: 9 });
  const shown = () => Object.values(tabType).filter(tab => player.sees(hall, `tabBtnGroup.tab${tab}`));
  g.RechargeCtrl.showRechargeView(tabType.yuanJing);
  await player.until(hall);
  expect([player.sees(hall, 'packList'), shown()]).toEqual([true, expect.not.arrayContaining([tabType.yuanJing])]);
  g.ViewMgr.closeView(hall);
  g.GameConfig._isShieldCharge = true;
  g.RechargeCtrl.showRechargeView(tabType.dayGift);
  await player.until(hall);
  expect(shown()).toEqual([tabType.charge]);
});

test('gifts of a new server: what is sold out stands last, and when they end the hall closes', async () => {
  const player = await play();
  const tell = async (stutas: number, end_time = player.zone.seconds + 60) => {
    const gift = (gift_id: number, buy_num: number) => ({ gift_id, gift_name: '', buy_num, limit_num: 3, worth: 60, cost: 6, items: [] });
    push(player.role, 19328, { res: 1, msg: '', stutas, end_time, show_list: [gift(1, 3), gift(2, 0), gift(3, 4), gift(4, 2)] });
    await player.wait(100);
  };
  g.RechargeCtrl.sRecharge();
  await player.until(hall);
  await tell(0);
  expect(player.sees(hall)).toBe(true);
  await tell(1);
  expect([g.RechargeCtrl.xfzgBsDt!.gifts.map(({ id }) => id), g.RechargeCtrl.getXfzgIsOpen()]).toEqual([[2, 4, 1, 3], true]);
  await tell(0);
  expect(player.sees(hall)).toBe(false);
  // Without an end they last until the server says otherwise.
  await tell(1, 0);
  expect(g.RechargeCtrl.getXfzgIsOpen()).toBe(true);
});
