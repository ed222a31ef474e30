/*
 * Checks the shared controllers against faked tables, clock and settings: battle speeds, error
 * tips, the offer after a defeat, model and effect lookups, reward lists and channel settings.
 * Before each test the game is ended, storage is emptied and the rooms are opened again. Tests
 * that need rows put them into `tables`, call through `g`, and compare the results or what the
 * spies heard.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { endGame } from '../../engine/end.ts';
import { storage } from '../../engine/page.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import { rooms } from '../../rooms.ts';
import { EResHttpItemType } from '../lists/NResMgrConst.ts';
import { WrapMode } from '../lists/WrapMode.ts';
import { g, openRooms } from '../g.ts';
import { EFightShowType, toRewardList } from './ComCt.ts';

/** Content of the tables, by key. */
let tables: Record<string, any>;

beforeEach(() => {
  endGame();
  storage.clear();
  openRooms(...rooms);
  tables = {};
  // Reads `tables` at the moment of the call, so a test can fill it later; a table that wasn't set
  // comes back undefined.
  vi.spyOn(g.ResMgr, 'getDefaultRes').mockImplementation(name => tables[name]);
});

// A saved speed above the maximum falls back to 1, not to the maximum: at stage 12 two speeds are
// open, so a saved 3 gives index 1 and speed 1.2. Stage 11 is the last with a single speed for VIP
// 0.
test.each([
  { stage: 11, vip: 0, saved: undefined, speeds: 1, chosen: [1, 1.2] },
  { stage: 12, vip: 0, saved: 2, speeds: 2, chosen: [2, 1.5] },
  { stage: 5, vip: 4, saved: 2, speeds: 2, chosen: [2, 1.8] },
  { stage: 30, vip: 0, saved: 3, speeds: 3, chosen: [3, 1.8] },
  { stage: 12, vip: 0, saved: 3, speeds: 2, chosen: [1, 1.2] },
])('battle speeds at stage $stage with VIP $vip', ({ stage, vip, saved, speeds, chosen }) => {
  g.HangupCtrl.m_curStageId = stage;
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue({ vip_lev: vip } as any);
  vi.spyOn(g.SettingCtrl, 'getSysSetValue').mockReturnValue(saved);
  vi.spyOn(g.EntityMgr, 'stage', 'get').mockReturnValue({} as any);
  const save = vi.spyOn(g.SettingCtrl, 'setSysSetValue');
  g.GlobalCtrl.updateFightSpeed();
  // No row opens more than three speeds, so 4 is out of range and must leave the chosen index as
  // it was.
  g.GlobalCtrl.curSpeedIndex = 4;
  expect([g.GlobalCtrl.maxSpeedIndex, g.EntityMgr.maxFightSpeed, g.GlobalCtrl.curSpeedIndex, g.GameConfig.globalSpeed])
    .toEqual([speeds, speeds, ...chosen]);
  expect(save).toHaveBeenLastCalledWith('rfScale', chosen[0]);
});

test('failures are told by text or by number; what has no text is not told', () => {
  tables.error_code_data_json = { 7: '灵石不足' };
  const tips: unknown[] = [];
  vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(tip => void tips.push(tip));
  // 7 has a row in the error table and 8 has none, so of five messages only two become tips.
  for (const message of ['名字已被使用', 7, 8, '', undefined]) g.GlobalCtrl.showErrorMsg(message);
  expect(tips).toEqual(['名字已被使用', '灵石不足']);
});

test('after a lost battle the first charge is offered once a day', () => {
  const offer = vi.fn();
  Object.assign(g.RechargeCtrl, { showFirstChargeView: offer });
  vi.spyOn(g.CityCtrl, 'isHasShow').mockReturnValue(true);
  vi.spyOn(g.RechargeCtrl.getCurlModel(), 'fcHasAllBuy').mockReturnValue(false);
  // In seconds, as the controller expects from getTime. Months count from 0, so this is 5 January,
  // 01:00 UTC; the last check is at 17:00, still the same UTC day, so a day counted in UTC would
  // give one offer only.
  const morning = Date.UTC(2026, 0, 5, 1) / 1000;
  for (const hour of [0, 1, 14, 15, 16]) {
    vi.spyOn(g.NetMgr, 'getTime').mockReturnValue(morning + hour * 3600);
    g.GlobalCtrl.checkShowFailView();
  }
  // The second one comes after the server's midnight.
  expect(offer).toHaveBeenCalledTimes(2);
});

test('heroes and effects are found by their ids, through the tables', () => {
  tables.hero_data_json = {
    heroQuality: { 20408001: { modelId: 5, fly_params: '60;200', die_params: '' }, 20408023: { modelId: 9 } },
    model: { 5: { filePath: 'hero/204080', rect: '-1;2;30;40', free_effects: '7;8' } },
  };
  // Effect 3 reaches its picture in two steps: ani_id 1 leads to the aniData row with 'ui/1'. The
  // isDb flag of row 2 sends it to the bones loader instead.
  tables.effect_data_json = { aniData: { 1: { res_path: 'ui/1' }, 2: { res_path: 'boss/2', isDb: true } }, skillEffectData: { 3: { ani_id: 1, floor_type: 2, delay: 0 } } };
  const { GlobalCtrl, McMgr, BonesMgr } = g;
  const asked: string[] = [];
  vi.spyOn(McMgr, 'createMcByUrl').mockImplementation(address => void asked.push(address));
  vi.spyOn(BonesMgr, 'createBonesByUrl').mockImplementation((address, _sheet, _picture, name) => void asked.push(`${address} ${name}`));
  expect([GlobalCtrl.getHeroModelRes(204080, 5, 0, true)?.bonesDataUrl, GlobalCtrl.getHeroRect(204080).height, GlobalCtrl.getHeroModelId(204080, 5, 3)])
    .toEqual(['assets/model/show/hero/204080_ske.dbbin', 40, 9]);
  // '60;200' splits into pixel and time. A missing column (air) and an empty one (die) both give
  // null.
  expect([EFightShowType.fly, EFightShowType.air, EFightShowType.die].map(type => GlobalCtrl.getModelFightShowInfo(204080, 5, type)))
    .toEqual([{ pixel: 60, time: 200 }, null, null]);
  // The expected scale is 1.17 times the 0.9 passed in; toBeCloseTo allows for floating point.
  expect(GlobalCtrl.getHBonesAni(null, 204080, 5, 0, 0, undefined, 0.9)!.scaleX).toBeCloseTo(1.053);
  expect(GlobalCtrl.getHBonesAni(null, 1)).toBeUndefined();
  expect(GlobalCtrl.getHeroFreeEffect(3)!.isUpChild).toBe(false);
  const player = GlobalCtrl.getComAni(2, EResHttpItemType.roundFightEft);
  expect((player as BonesAni).forceWrapMode).toBe(WrapMode.DISPOSE);
  GlobalCtrl.getComAni(99);
  // Three loads in order of the calls. The show model was only looked up, and hero 1 and effect 99
  // have no rows, so they ask for nothing.
  expect(asked).toEqual(['assets/model/hero/204080_ske.dbbin 204080', 'assets/effect/ui/1.json', 'assets/model/boss/2_ske.dbbin 2']);
});

test('a row makes its list of rewards once, and each caller may change his own', () => {
  const row = { award: ['101,0,5', '102,0,6'], empty: '' };
  const make = vi.spyOn(g.PropsCtrl, 'getRewardVo');
  // Shortens the caller's list; the next call must still find both rewards.
  toRewardList(row, 'award')!.pop();
  expect([toRewardList(row, 'award')!.map(one => one?.quantity), toRewardList(row, 'empty'), toRewardList(undefined, 'award')]).toEqual([[5, 6], null, null]);
  // Two strings, two objects: the second call for 'award' makes none.
  expect(make).toHaveBeenCalledTimes(2);
});

test('a channel has settings of its own, or the common ones; a version under review hides what is paid', () => {
  tables.DynamicConfig_json = { platformEx: 'own' };
  tables.platform_data_json = { plat: { own: { guide: 1 }, default: { showGm: 1, resPath: 'resource/' } } };
  const { GameConfig } = g;
  // The channel's own entry replaces the common one as a whole: 'own' lacks showGm, so it is false
  // although the default has 1.
  expect([GameConfig.getPlatConfigValue('guide'), GameConfig.showGm, GameConfig.getLang(1)]).toEqual([1, false, '']);
  GameConfig.forcePlatform = 'other';
  tables.language_json = { chinese: { 1: { des: '暂未开放' } } };
  // 'other' has no entry and gets the default. Text 1 is found now, so the earlier miss without a
  // language table wasn't kept.
  expect([GameConfig.showGm, GameConfig.getResRoot(), GameConfig.getLang(1), GameConfig.getLang(2)]).toEqual([true, 'resource/', '暂未开放', '']);
  expect(GameConfig.isShieldCharge).toBe(false);
  GameConfig.iosVersion = GameConfig.auditVer = '1.2';
  expect(GameConfig.isShieldCharge).toBe(true);
});
