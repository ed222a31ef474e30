/** Why a mark of the city is lit, and what puts it out. */
import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { BAGREDMAIN_SGC } from '../../../core/lists/BackpackConst.ts';
import { serverStatusEvent } from '../../../core/lists/GlobalConst.ts';
import {
  CITY_SYSTEM_RED_ACT_BTN_, CITY_SYSTEM_RED_ACTIVITY_BTN_, CITY_SYSTEM_RED_FUNC_BTN_, CITY_SYSTEM_RED_MAIN, EActivityId, EActType, EFuncType,
} from '../../../core/lists/NCityConst.ts';

const arena = CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.arena;

/** What is printed of a mark, without the lines around it. */
function printed(name: string): string[] {
  g.RedMgr.printStatus(name);
  return (vi.mocked(console.log).mock.lastCall![0] as string).split('\n').slice(1, -1);
}

test("the house of contests goes out with the last contest that lit it, as the city's tab does, and nobody has to tell it", async () => {
  const player = await play({ lev: 70 });
  g.NetMgr.sendMsg(10110, { cmd: '设置开服天数 22' });
  await player.until(() => g.SwdCtrl.isF);
  await player.wait(1000);
  const told = vi.spyOn(g.ArenaCtrl, 'setCityRed');
  const lit = async () => {
    await player.wait(300);
    expect(player.sees('cityMainUi', 'red3')).toBe(g.RedCtrl.getRedDotIsShow(arena));
    return printed(arena).map(line => line.split(' ')[0].split('-')[1]);
  };
  const contests = ['CityArena', 'CityArena_arena', 'Kflol_Match', 'CityArena_swordArena', 'CityArena_threeTeams'];
  g.DzrCtrl.tellRecords(true);
  expect(await lit()).toEqual(contests);

  // Nothing is left anywhere but a record of the arena, which he reads.
  Object.assign(g.ArenaCtrl.arenaSelfInfo!, { free_count: 0, target_awards: [], log_read_st: 0 });
  Object.assign(g.GzlCtrl, { isShowRed: false });
  g.KfLolCtrl.rv14301({ ...g.KfLolCtrl.scmd14301!, free_count: 0, max_level: 0 });
  Object.assign(g.DzrCtrl, { dzrMbRed: false });
  g.DzrCtrl.mainDt!.awardLs = [];
  g.DzrCtrl.tellRecords(false);
  Object.assign(g.GlobalCtrl.serverStatus!, { kfarena_status: 0 });
  g.TipsCtrl.getCurlModel().sendEvent(serverStatusEvent, g.GlobalCtrl.serverStatus!);
  expect(await lit()).toEqual(['CityArena', 'CityArena_arena']);
  g.ArenaCtrl.showRecordUi();
  await player.until('arenaRecordUi');
  g.ViewMgr.closeView('arenaRecordUi');
  expect([await lit(), told.mock.calls]).toEqual([[], []]);
  expect(printed(CITY_SYSTEM_RED_MAIN).filter(line => line.includes(arena))).toEqual([]);
});

test('it is printed why the bag, the guild, the welfare hall and the tab of the city are lit, through both trees', async () => {
  const player = await play({ lev: 30 });
  await player.wait(1500);
  const bag = CITY_SYSTEM_RED_ACT_BTN_ + EActType.bag;
  const guild = CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.guild;
  const welfare = CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.welfareGroup;
  g.RedCtrl.setRedDotState('item7', 'items', true);
  g.RedCtrl.setRedDotState('items', BAGREDMAIN_SGC);
  g.BackpackCtrl.upBagRed();
  const ofBag = [`${bag}-${BAGREDMAIN_SGC} : true`, `${BAGREDMAIN_SGC}-items : true`, 'items-item7 : true'];
  const ofGuild = [`${guild}-GUILD_RED : true`, 'GUILD_RED-noGuildYet : true'];
  const ofWelfare = [`${welfare}-WelfareHall : true`, 'WelfareHall-WelfareHall_SignIn : true'];
  expect(printed(BAGREDMAIN_SGC)).toEqual(expect.arrayContaining(ofBag.slice(1)));
  expect(printed(guild)).toEqual(ofGuild);
  expect(printed(CITY_SYSTEM_RED_MAIN)).toEqual(expect.arrayContaining([...ofBag, ...ofGuild, ...ofWelfare]));
});
