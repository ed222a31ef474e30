import { expect, test, vi } from 'vitest';
import { openChannel } from '../../../../test/channel.ts';
import { g, openRooms } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';

const android = { userAgent: 'Mozilla/5.0 (Linux; Android 14; Pixel) Mobile' };

test.each([
  ['none', 'postMessageToSDK', undefined, 0],
  ['inside', 'postMessageToSDK', 'InsidePlatform', 4],
  ['inside', 'sendMsgToWeixin', 'InsidePlatform', 4],
  ['inside', 'sendToNative', 'InsidePlatformApp', 3],
  ['admin', 'postMessageToSDK', 'AdminPlatformWeb', 3],
  ['admin', 'sendToNative', 'PlimoPlatform', 3],
  ['release', 'postMessageToSDK', 'H5Platform', 3],
  ['vqwx', 'postMessageToSDK', 'H5Platform', 3],
  ['vqwx', 'sendMsgToWeixin', 'WxPlatform', 3],
  ['vqtiktok', 'sendMsgToTiktok', 'TiktokPlatform', 3],
  ['radevi', 'sendToNative', 'BasePlatform', 3],
  ['plimo', 'sendToNative', 'PlimoPlatform', 3],
  ['plimo2', 'sendToNative', 'PlimoPlatform', 4],
  ['vqios', 'sendToNative', 'PlimoPlatform', 4],
] as const)('the edition "%s" in a host with %s gets the adapter %s and %i licence notices', (id, host, adapter, notices) => {
  vi.stubGlobal('navigator', android);
  openChannel(id, { host });
  vi.spyOn(g.GameConfig, 'getPlatConfigValue').mockImplementation(key => key === 'warningInfos' ? ['一', '二', '三'] : undefined);
  expect([g.PlatformMgr['m_curPlatform']?.constructor.name, g.PlatformMgr.getWarningInfo().length]).toEqual([adapter, notices]);
  expect(typeof (globalThis as any).sendToGame).toBe(host === 'sendToNative' ? 'function' : 'undefined');
});

// ---- the login

const busy = ['showTips', '正在登录中，请稍后...'];

test('the login of an app leads to the zones; until it has answered nobody logs in a second time', () => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  g.PlatformMgr.login();
  g.PlatformMgr.login();
  expect([app.told, app.done(), app.asked('load_loss')]).toEqual([[{ evtName: 'login' }], [busy], expect.objectContaining({ type: '1' })]);
  app.answer('load_loss');
  app.tell({ evtName: 'login', uid: 7, token: 'proof' });
  expect([app.done(), g.PlatformMgr.getPlatformLoginData()]).toEqual([[['showSelectUi']], { evtName: 'login', uid: '7', token: 'proof' }]);
  expect([app.asked('server_list'), app.asked('load_loss')]).toMatchObject([{ account: '7', platform: 'plimo' }, { type: '2', username: '7' }]);
  app.wait(10_000);
  g.PlatformMgr.login();
  app.wait(14_900);
  g.PlatformMgr.login();
  expect(app.done()).toEqual([busy]);
  app.wait(200);
  g.PlatformMgr.login();
  expect(app.told.length).toBe(3);
});

// ---- what an app tells

test.each<[object, unknown[]]>([
  [{ evtName: 'SHOW_TIPS', content: '维护' }, ['showTips', '维护']],
  [{ evtName: 'SHOW_HELP_TIPS', title: '须知', content: '一' }, ['showStringTips', { title: '须知', str: '一' }]],
  [{ evtName: 'SHOW_HELP_TIPS_LIST', title: '须知', content: ['一', '二'] }, ['showStringTipsList', { title: '须知', strList: ['一', '二'] }]],
  [{ evtName: 'quit' }, ['showAlert', expect.objectContaining({ str: '确认退出当前游戏！' })]],
  [{ evtName: 'switchClient' }, ['flushGame']],
  [{ evtName: 'switchAccount', uid: '8' }, ['switchHCloseConnect']],
  [{ evtName: 'updateZip', code: 3, params: 512 }, ['exeUpdateEvent', 3, '512']],
  [{ evtName: 'clearDir', isSuccess: 1 }, ['recvClearResult', true, false]],
  [{ evtName: 'hairSize', height: 0.03 }, ['finishLoadGameRes', 0.03]],
  [{ evtName: 'hairSize', height: null }, ['finishLoadGameRes', 0]],
])('the app tells %j', (message, deed) => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  app.tell(message);
  expect(app.done()).toEqual([deed]);
});

test('what the app tells of itself, its device and its player stays known; who leaves his account is forgotten', () => {
  const app = openChannel('vqios', { host: 'sendToNative' });
  app.tell({ evtName: 'deviceInfo', channelId: 12, deviceNum: 'd1', channelType: 'IOS' });
  app.tell({ evtName: 'hairSize', isNormal: false, url: 'https://play.example/a', packVer: '1.2', isMicro: true, appid: '9' });
  const { channelId, deviceId, channelType, isNormalVersion, gameURL, packVer, isMicro } = g.PlatformMgr;
  expect([channelId, deviceId, channelType, isNormalVersion, gameURL, packVer, isMicro, g.GameConfig.iosVersion])
    .toEqual(['12', 'd1', 'IOS', false, 'https://play.example/a', '1.2', true, '1.2']);
  for (const evtName of ['outSwitch', 'logout']) {
    app.tell({ evtName: 'switchAccount', uid: '8' });
    expect(g.PlatformMgr.getAccount()).toBe('8');
    app.tell({ evtName });
    expect(g.PlatformMgr.getPlatformLoginData()).toBeNull();
  }
  app.tell({ evtName: 'homeBack' });
  expect(app.told).toEqual([{ evtName: 'quit' }]);
});

test.each([
  '', 'null', '[]', '7', '{"evtName":', '{}', '{"evtName":"toString"}', '{"evtName":"gameQuit"}', '{"evtName":["quit"]}',
  '{"evtName":"login","uid":{"id":7}}', '{"evtName":"switchAccount","token":["a"]}', '{"evtName":"hairSize","height":"high"}',
  '{"evtName":"SHOW_HELP_TIPS_LIST","content":"text"}', '{"evtName":"clearDir","isSuccess":"yes"}', '{"evtName":"updateZip","params":"512"}',
])('%s is no message, and changes nothing', text => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  app.tell(text);
  expect([app.done(), app.told, g.PlatformMgr.getPlatformLoginData()]).toEqual([[], [], null]);
});

// ---- addresses that open the app

const link = (end: string) => `https://links.example/sdk/9/${end}`;

test.each([
  ['1', 'dailyUpStar', ['openDailyUpStar']],
  ['1', undefined, []],
  ['4', 'themeGift_2', ['openThemeGiftUi', EActivityId.themeGift_2]],
  ['5', undefined, ['showMainUi']],
  ['6', 'LimitedTimeActivities', ['openDesenoActivityUi', 4]],
  // Its tab is closed.
  ['7', 'LimitedTimeActivities', []],
  ['11', undefined, []],
  ['', undefined, []],
] as const)('an address that ends with "%s" opens, while the city shows %s, %j', (end, shown, opened) => {
  const app = openChannel('vqios', { host: 'sendToNative', settings: { deepLinkBaseURL: 'https://links.example' } });
  const seen: unknown[] = [];
  const open = (name: string) => (...values: unknown[]) => void seen.push(name, ...values);
  openRooms({
    DesenoActivityCtrl: class {
      openDailyUpStar = open('openDailyUpStar');
      openDesenoActivityUi = open('openDesenoActivityUi');
      checkDesenoActivityOpen = (tab: number) => tab === 4;
    },
    RechargeCtrl: class { openThemeGiftUi = open('openThemeGiftUi'); },
    GldWrCtrl: class { showMainUi = open('showMainUi'); },
  });
  vi.spyOn(g.CityCtrl, 'isHasShow').mockImplementation(id => !!shown && id === EActivityId[shown]);
  app.tell({ evtName: 'hairSize', appid: 9 });
  app.tell({ evtName: 'DEEP_LINK', deepLinkURL: `https://elsewhere.example/sdk/9/${end}` });
  expect(seen).toEqual([]);
  app.tell({ evtName: 'DEEP_LINK', deepLinkURL: link(end) });
  expect(seen).toEqual(opened);
});
