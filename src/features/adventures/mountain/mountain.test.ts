import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';

const [rake, pick, crumbs, permit] = [2800010, 2800020, 2600010, 24001];
const [view, choice, passView] = ['ysEctUi', 'ysEctKcUi', 'ysEctZlUi'];

/** The clock of the zone goes on to a time of a day in January. */
async function passTime(player: Player, day: number, hour: number, minute = 0) {
  g.GmCtrl.send10110Msg(`设服务器时间 2026 1 ${day} ${hour} ${minute} 0`);
  await player.wait(3000);
}

/** Puts the tool to work that is proposed. */
async function place(player: Player, slot: number) {
  await player.tap(view, `oreGroup.gp${slot}`);
  await player.until(choice);
  await player.tap(choice, 'guideGp.cp4');
  await player.wait(500);
}

test('the city leads to the mountain; a rake from the bag finds jade there, and the reminder goes out with it', async () => {
  const player = await play({ lev: 52 });
  const reminder = () => player.sees('cityMainUi', 'cp1.0') && player.read('cityMainUi', 'cp1.0.cp2');
  await player.wait(3000);
  expect(reminder()).toBe('禁制山已开启，携工具可往采玉');
  await player.tap('cityMainUi', 'cp1.0.cp3');
  await player.until(view);
  // Without a tool he hears where there are some.
  await player.tap(view, 'oreGroup.gp0');
  await player.until(choice);
  await player.tap(choice, 'guideGp.cp4');
  await player.until('backpackNormalItemTips');
  g.BackpackCtrl.closeNormalTips();
  g.ViewMgr.closeView(choice);
  player.role.gain([{ base_id: rake, num: 1 }]);
  player.tell();
  await player.wait(1100);
  expect([g.YsEctCtrl._isRed, player.sees(view, 'oreGroup.gp0.imgRed')]).toEqual([true, true]);

  await place(player, 0);
  expect([player.owns(rake), g.YsEctCtrl._isRed, player.read(view, 'oreGroup.gp0.lbTime')]).toEqual([0, false, expect.stringMatching(/^02:00:0[01]$/)]);
  Object.assign(player.role.mountain.slots[0], { item_id: crumbs, num: 3 });
  await player.tap(view, 'closeBtn');
  await player.wait(500);
  expect(reminder()).toBe(false);

  await passTime(player, 5, 12, 30);
  expect([reminder(), g.YsEctCtrl._isRed]).toEqual(['禁制山已有所得，可前往领取', true]);
  await player.tap('cityMainUi', 'cp1.0.cp3');
  await player.until(view);
  // The second tap comes too early, and asks for nothing.
  await player.tap(view, 'oreGroup.gp0');
  await player.tap(view, 'oreGroup.gp0');
  await player.wait(1500);
  expect([player.owns(crumbs), player.sees(view, 'oreGroup.gp0.imgRed'), g.YsEctCtrl._isRed, player.role.mountain.pass.count]).toEqual([3, false, false, 1]);
  await player.tap(view, 'closeBtn');
  await player.wait(500);
  expect(reminder()).toBe(false);
});

test('the work ends at once for 仙玉, by each begun hour; the privilege opens two more slots, and ends one a day for nothing', async () => {
  const player = await play({ lev: 52, gold: 1000 });
  player.role.gain([{ base_id: pick, num: 4 }]);
  player.tell();
  g.YsEctCtrl.opYsEct();
  await player.until(view);
  const speedUp = async (slot: number) => {
    await player.tap(view, `oreGroup.gp${slot}`);
    await player.until('aletNormalUi');
    await player.tap('aletNormalUi', 'okBtn');
    await player.wait(1500);
    return player.role.gold;
  };
  await place(player, 0);
  await passTime(player, 5, 11, 30);
  expect(await speedUp(0)).toBe(970);
  expect(player.sees(view, 'oreGroup.gp4.imgLock')).toBe(true);
  await player.tap(view, 'oreGroup.gp4');
  expect(player.sees(choice)).toBe(false);

  g.WelfareCtrl.send31002(permit);
  await player.until('backpackGetAwardTipsUi');
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  expect([player.role.gold, player.sees(view, 'oreGroup.gp4.imgLock'), player.read(view, 'stateLab')]).toEqual([390, false, '已激活']);
  // It brought better tools, which work for eight hours.
  await place(player, 4);
  await place(player, 5);
  expect([await speedUp(4), await speedUp(5)]).toEqual([390, 310]);

  // What works when the privilege ends can still be taken, but no other tool follows.
  player.role.gain([{ base_id: pick, num: 1 }]);
  player.role.privileges[permit] = player.zone.seconds;
  await player.wait(2500);
  await player.tap(view, 'collectBtn');
  await player.wait(1500);
  g.YsEctCtrl.send20102(pick, 5);
  await player.wait(500);
  expect(player.role.mountain.slots.map(slot => slot.shovel_id)).toEqual([0, 0, 0, 0, 0, 0]);
  expect([player.sees(view, 'oreGroup.gp4.imgLock'), player.role.mountain.pass.count]).toEqual([true, 3]);
});

test('the pass brings its rewards once, those of the paid side as soon as that is bought, and begins anew after its term', async () => {
  const player = await play({ lev: 52 });
  await player.wait(2500);
  player.role.mountain.pass.count = 22;
  player.tell();
  g.YsEctCtrl.opYsEct();
  await player.until(view);
  expect(player.sees(view, 'ectGp.zlRed')).toBe(true);
  await player.tap(view, 'ectGp');
  await player.until(passView);
  const buttons = () => [0, 1, 2].map(row => player.read(passView, `itemList.${row}.getBtn`));
  const take = async (row: number) => {
    await player.tap(passView, `itemList.${row}.getBtn`);
    await player.wait(800);
  };
  await take(0);
  await take(1);
  expect([buttons(), g.YsEctCtrl.zlRed]).toEqual([['继续领取', '继续领取', '未达成'], false]);
  g.YsEctCtrl.send20112(10);
  await player.wait(500);
  const { free, paid } = player.role.mountain.pass;
  expect([free, paid]).toEqual([[10, 20], []]);

  await take(0);
  await player.until('ysEctAdvUi');
  await player.tap('ysEctAdvUi', 'buyBtn');
  await player.wait(4000);
  expect([player.role.money, buttons(), g.YsEctCtrl.zlRed]).toEqual([68, ['领 取', '领 取', '未达成'], true]);
  await take(0);
  await take(1);
  expect([buttons(), paid, g.YsEctCtrl.zlRed]).toEqual([['已领取', '已领取', '未达成'], [10, 20], false]);

  g.GmCtrl.send10110Msg('设服务器时间 2026 2 3 0 1 0');
  await player.wait(3000);
  expect(player.role.mountain.pass).toMatchObject({ id: 2, count: 0, is_adv: 0, free: [] });
  expect(player.read(passView, 'countLab')).toBe('解禁领取:0');
});

test('the zone refuses what can\'t be, and takes nothing for it', async () => {
  const player = await play({ lev: 52 });
  player.role.gain([{ base_id: rake, num: 2 }]);
  player.tell();
  const refusals = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const ask = g.YsEctCtrl.snMsg.bind(g.YsEctCtrl);
  const tries: [() => void, string][] = [
    [() => ask(20102, { shovel_id: rake, id: 7 }), '没有这处矿位'],
    [() => ask(20102, { shovel_id: rake, id: 6 }), '需激活禁制山特权'],
    [() => ask(20102, { shovel_id: crumbs, id: 1 }), '没有这种工具'],
    [() => ask(20102, { shovel_id: pick, id: 1 }), '工具不足'],
    [() => ask(20103, { id: 1 }), '无需加速'],
    [() => ask(20104, { id: 1 }), '尚无可领取之物'],
    [() => ask(20106), '尚无可领取之物'],
    [() => ask(20112, { count: 10 }), '奖励尚不可领取'],
  ];
  for (const [send] of tries) {
    send();
    await player.wait(200);
  }
  ask(20102, { shovel_id: rake, id: 1 });
  await player.wait(200);
  ask(20102, { shovel_id: rake, id: 1 });
  ask(20104, { id: 1 });
  await player.wait(500);
  expect(refusals.mock.calls.map(([text]) => text)).toEqual([...tries.map(([, text]) => text), '这处矿位正在使用', '尚无可领取之物']);
  expect(player.owns(rake)).toBe(1);
});
