import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { push } from '../../../../../zone/desk.ts';
import { g } from '../../../../core/g.ts';
import { FLOATING_TEXT_EVT, funcGroup } from '../../../../core/lists/MainConst.ts';
import { answers } from '../../../../net/schema/index.ts';
import { emptyRecord } from '../../../../net/schema/kinds.ts';
import { BASE_ID_GOLD, BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import type { SFGiftUi } from './SFGiftUi.ts';

const purse = (player: Player) => [BASE_ID_GOLD, BASE_ID_ICON].map(id => player.owns(id));

test('the red envelope is paid out once a day, when its show is over, however often it is asked for', async () => {
  const player = await play({ lev: 6, gold: 100, coin: 1000 });
  const asked = vi.spyOn(g.CityCtrl, 'send19230');
  const tips: string[] = [];
  g.MainCtrl.addEventListener(FLOATING_TEXT_EVT, event => tips.push(event.getData()));

  expect(player.sees('cityMainUi', 'hbRed')).toBe(true);
  // Whoever comes back to the city finds it too.
  g.MainCtrl.selectMainFunc(funcGroup.city);
  expect(player.sees('cityMainUi', 'hbRed')).toBe(true);
  await player.wait(50);
  await player.tap('cityMainUi', 'hbGroup');
  await player.tap('hbUi', 'cp2');
  expect(tips).toEqual(['主公莫要心急，奖励马上就到']);
  await player.wait(3500);
  for (let i = 0; i < 2; i++) await player.tap('hbUi', 'cp2');
  await player.answer(19230);
  expect(asked).toHaveBeenCalledTimes(1);
  expect(purse(player)).toEqual([188, 9888]);
  expect([player.sees('hbUi'), player.sees('cityMainUi', 'hbGroup')]).toEqual([false, false]);

  g.CityCtrl.send19230();
  await player.answer(19230);
  expect(purse(player)).toEqual([188, 9888]);

  vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
  g.CityCtrl.clearCtrlState();
  g.CityCtrl.initHBData();
  await player.answer(19229);
  expect(player.sees('cityMainUi', 'hbRed')).toBe(true);
});

test('the red envelope can be reached below a long column of activities', async () => {
  const player = await play({ lev: 60 });
  for (const row of g.CityCtrl.getActivityBtnList().slice(1, 5)) {
    row.icon_type = 3;
    g.CityCtrl.addAcivityBtn(row.id);
    g.CityCtrl.setAcivityBtnTime(row.id, g.NetMgr.getTime() + 3600);
  }
  await player.tap('cityMainUi', 'hbGroup');
  expect(player.sees('hbUi')).toBe(true);
});

test('the greeting comes letter by letter; news of the envelope begin it anew', async () => {
  const player = await play({ lev: 6 });
  await player.tap('cityMainUi', 'hbGroup');
  const hear = async (greetings: string, time: number) => {
    push(player.role, 19229, { ...emptyRecord(answers[19229]), res: 1, status: 1, is_show: 1, module_id: 3701, greetings });
    await player.wait(time);
    return player.read('hbUi', 'cp4');
  };
  expect(await hear('子丑寅卯辰巳午未申酉', 700)).toBe('子丑寅卯');
  expect(await hear('甲乙丙丁戊己庚辛壬癸', 1620)).toBe('甲乙丙丁戊己庚辛壬癸');
});

test("a channel's gifts show where the operator has opened them and the table has some, and lead to the channel's page", async () => {
  const player = await play();
  const button = 'actGroup.sfGift';
  const offers = (xcopen: string, channel: string) => {
    g.UpdateCtrl.m_remoteInfo = { version: '1.00.61', xcopen };
    vi.spyOn(g.PlatformMgr, 'channelId', 'get').mockReturnValue(channel);
    g.CityCtrl.clearCtrlState();
    g.CityCtrl.initShowBtnList();
    return player.sees('cityMainUi', button);
  };
  expect([offers('0', '2001'), offers('1', '7'), offers('1', '2001')]).toEqual([false, false, true]);

  const opened = vi.spyOn(g.PlatformMgr, 'openUrl').mockReturnValue();
  await player.tap('cityMainUi', button);
  await player.wait(600);
  const { cp4, cp5 } = g.ViewMgr.getViewByName('sfGift') as SFGiftUi;
  expect([cp5.count, cp4.x]).toEqual([4, 103]);
  await player.tap('sfGift', 'cp6');
  expect(opened).toHaveBeenCalledWith('https://gifts.example/spring');
  await player.tap('sfGift', 'cp7');
  await player.wait(600);
  expect(g.ViewMgr.viewIsVisible('sfGift')).toBe(false);

  vi.spyOn(g.PlatformMgr, 'channelId', 'get').mockReturnValue('7');
  const said = vi.spyOn(g.ViewMgr, 'showTips');
  g.CityCtrl.openSfGift();
  await player.wait(1000);
  expect([said.mock.lastCall?.[0], g.ViewMgr.viewIsVisible('sfGift')]).toEqual(['暂无渠道好礼', false]);
});
