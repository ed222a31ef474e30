/** The zone opened on the fifth of January, a Monday; the week of the nineteenth lies between two festivals. */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { storage } from '../../../engine/page.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g } from '../../../core/g.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import type { VoucherWheelUi } from './VoucherWheelUi.ts';

const view = 'voucherWheelUi';
const gained = 'backpackGetAwardTipsUi';
const { voucherWheel: activity } = activityIds;
const packOf30 = 402;

async function goTo(player: Player, day: number, month = 1) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 ${month} ${day} 10` });
  await player.answer(10110);
  await player.wait(1500);
}

const start = (lev = 48) => play({ lev, reg_time: new Date(2026, 0, 5, 10).getTime() / 1000 });

const isOffered = (player: Player) => player.sees('cityMainUi', 'actGroup.voucherwheel');
const isLit = (player: Player) => player.sees('cityMainUi', 'actGroup.voucherwheel.red');

/** From the city to the wheel, with 30 仙元 just bought if he wants them. */
async function visit({ isPaying = true } = {}): Promise<Player> {
  const player = await start();
  await goTo(player, 19);
  if (isPaying) {
    g.RechargeCtrl.rechargeMoney(packOf30);
    await player.until(gained);
    await player.wait(2500);
    await player.touchAt(360, 40);
    await player.wait(600);
    expect(isLit(player)).toBe(true);
  }
  await player.tap('cityMainUi', 'actGroup.voucherwheel');
  await player.until(view);
  return player;
}

const wheel = () => g.ViewMgr.getViewByName(view) as VoucherWheelUi;
/** The piece to which the arrow points, from 1. */
const pointed = ({ rotation }: DisplayObject) => Math.round((rotation + 360) % 360 / 45) % 8 + 1;
const shown = (player: Player) => ['countLb', 'costLb', 'moneyLb1', 'moneyLb2'].map(part => player.read(view, part));
const lastWin = () => g.DesenoActivityCtrl.getVoucherWheelData(activity)!.invest_log.at(-1)!;

test('it stands in the city between festivals, from Monday to Thursday and from level 48 on', async () => {
  const player = await start();
  const days: [day: number, month: number, isThere: boolean][] = [[13, 1, false], [19, 1, true], [22, 1, true], [23, 1, false], [26, 1, false], [2, 2, true], [5, 2, true], [6, 2, false]];
  for (const [day, month, isThere] of days) {
    await goTo(player, day, month);
    expect(isOffered(player), `${month}/${day}`).toBe(isThere);
  }
  player.role.lev = 47;
  await goTo(player, 16, 2);
  expect(isOffered(player)).toBe(false);
});

test('the arrow turns to the piece that has won, which flashes; then the win pops up and stands in the list', async () => {
  const player = await visit();
  expect(shown(player)).toEqual(['2', 'x6', '再充值', '68']);
  const sent = vi.spyOn(g.DesenoActivityCtrl, 'snMsg');
  await player.tap(view, 'drawGp');
  g.DesenoActivityCtrl.sd19365(activity);
  await player.until(() => wheel().arrowsImg.rotation > 0);
  const wins = () => wheel().logList.count;
  const before = wins();
  expect([sent.mock.calls.length, lastWin().name, shown(player)[1]]).toEqual([1, '云中鹤', 'x6']);
  await player.wait(3000);
  const { multiple, gain_num } = lastWin();
  const { grids, arrowsImg, sectorImg } = wheel();
  const piece = grids.getChildByName(`grid${pointed(arrowsImg)}`)!;
  expect([player.read(view, `grids.${piece.name}.comGp.multipleLb`), pointed(sectorImg), sectorImg.visible, player.sees(gained)])
    .toEqual([`x${multiple / 10_000}`, pointed(arrowsImg), true, false]);
  await player.wait(1200);
  expect([player.sees(gained), wins() - before, gain_num, player.owns(88)]).toEqual([true, 1, 6 * multiple / 10_000, 30 - 6 + gain_num]);
  expect(shown(player).slice(0, 2)).toEqual(['1', 'x20']);
});

test('who leaves while it turns sees his win at once, and so does who skips the turn', async () => {
  const player = await visit();
  await player.tap(view, 'drawGp');
  await player.until(() => wheel().arrowsImg.rotation > 0);
  await player.tap(view, 'closeBtn');
  await player.until(gained);
  expect(player.sees(view)).toBe(false);
  await player.wait(2500);
  await player.touchAt(360, 40);
  await player.wait(600);

  await player.tap('cityMainUi', 'actGroup.voucherwheel');
  await player.until(view);
  await player.tap(view, 'skipBtn');
  await player.tap(view, 'drawGp');
  await player.until(gained);
  expect([wheel().arrowsImg.rotation, storage.getItem(`${player.role.rid.dataStr}_CHECK_SKIP_VOUCHERWHEEL`)]).toEqual([0, 'true']);
});

test('a turn has to be won by recharging, and paid; after the last one there is none', async () => {
  const player = await visit({ isPaying: false });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const tap = async () => {
    await player.tap(view, 'drawGp');
    await player.wait(300);
    return tips.mock.lastCall?.[0];
  };
  expect([shown(player), await tap()]).toEqual([['0', 'x6', '再充值', '6'], '没有抽取次数']);
  // Jade for 648 yuan unlocks all, but nothing can be put in.
  player.role.charged_on[player.role.day] = 648;
  player.tell();
  await player.wait(300);
  expect([shown(player).slice(0, 3), player.sees(view, 'moneyLb2'), player.sees(view, 'drawRed'), await tap()]).toEqual([['6', 'x6', '已达到最大次数'], false, false, '仙元不足']);
  player.role.crystal = 1000;
  player.tell();
  await player.wait(300);
  expect(player.sees(view, 'drawRed')).toBe(true);
  await player.tap(view, 'skipBtn');
  for (let turn = 1; turn <= 6; turn++) {
    g.DesenoActivityCtrl.sd19365(activity);
    await player.wait(400);
  }
  expect([player.role.crystal > 1000 + 66, shown(player)[0], player.sees(view, 'costGp'), player.sees(view, 'drawRed')]).toEqual([true, '0', false, false]);
  await player.wait(2500);
  await player.touchAt(360, 40);
  await player.wait(600);
  expect(await tap()).toBe('已达到最大次数');
  // The zone says so too.
  g.DesenoActivityCtrl.sd19365(activity);
  await player.wait(400);
  expect(tips.mock.lastCall?.[0]).toBe('已达到最大次数');
});

test('wins of others come into the list as they are written, but not under a finger', async () => {
  const player = await visit({ isPaying: false });
  const count = () => wheel().logList.count;
  const before = count();
  const win = (name: string) => push(player.role, 19364, { activity_id: activity, name, invest_num: 20, multiple: 15_000, gain_num: 30 });
  win('<b>甲</b>');
  await player.wait(300);
  expect(count()).toBe(before + 1);
  expect((wheel().logList.getRow(before) as unknown as { logLb: { text: string } }).logLb.text)
    .toBe('恭喜<b>甲</b>投入20仙元向招财猫祈福，获得1.5倍赐福,\n获得30仙元');
  const { x, y } = wheel().logScroll.localToGlobal(100, 50);
  player.stage.touches.begin(x, y);
  win('乙');
  await player.wait(300);
  expect(count()).toBe(before + 1);
  player.stage.touches.end(x, y);
  await player.wait(100);
  expect(count()).toBe(before + 2);
});
