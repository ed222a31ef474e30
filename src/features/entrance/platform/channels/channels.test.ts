import { createHash } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import { openChannel } from '../../../../../test/channel.ts';
import type { ActivityRow } from '../../../home/city/activities/CityModel.ts';
import { g } from '../../../../core/g.ts';
import { base64encode } from '../../../../core/text/Base64.ts';
import { ESubmitType } from '../../../../core/lists/PlatformConst.ts';
import { RoleInfo } from '../../../../core/role/RoleInfo.ts';
import { int64 } from '../../../../net/int64.ts';

// ---- the login of a web channel

const page = { options: 'appid=12&userid=7&sign=s1&time=99&openid=o1' };

test.each([
  [undefined, '请求登陆接口失败'],
  ['', '登陆验证失败 data=null'],
  ['<html>', '登陆验证失败'],
  [{ code: 0 }, '登陆验证失败'],
  [{ code: '0' }, '登陆验证失败'],
])('a web login that the operator answers with %j is refused, and may be tried again at once', (answer, reason) => {
  const web = openChannel('release', page);
  g.PlatformMgr.login();
  web.answer('web_login_check', answer);
  web.wait(50);
  expect([web.done(), g.PlatformMgr.getPlatformLoginData()]).toEqual([[['showTips', reason]], null]);
  g.PlatformMgr.login();
  expect(web.asked('web_login_check')).toBeDefined();
});

test('a web login that the operator has checked goes the way of all others', () => {
  const web = openChannel('release', page);
  g.PlatformMgr.login();
  const { login_data, platform, sign } = web.asked('web_login_check')!;
  expect([login_data, platform, sign]).toEqual(['{"appid":12,"time":"99","userid":"7","openid":"o1","sign":"s1"}', 'release', expect.stringMatching(/ $/)]);
  web.answer('web_login_check', { code: 1 });
  web.wait(50);
  expect(web.done()).toEqual([['showSelectUi']]);
  expect(g.PlatformMgr.getPlatformLoginData()).toMatchObject({ uid: '7', channelId: 'web', timestamp: '99', sign: 's1', token: '' });
});

// ---- the administrator's page

const written = (address: string) => base64encode([...address].map(character => character.charCodeAt(0)).join());

test.each([
  [`login=${written('10.0.0.5:9001')}&zone_id=12&platform=plimo`, { ip: '10.0.0.5', port2: '9001', zone_id: 12, platform: 'plimo' }],
  [`login=${written('10.0.0.5:9001')}`, { ip: '10.0.0.5', zone_id: 0, platform: '' }],
  [`login=${written('10.0.0.6:9001')}`, undefined],
  [`login=${btoa('10.0.0.5:9001')}`, undefined],
  ['', undefined],
])('the administrator\'s page with "%s" leads to the zone %j', (options, zone) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const web = openChannel('admin', { options, settings: { adminHosts: ['10.0.0.5'] } });
  g.PlatformMgr.requestServerList();
  expect(g.LoginCtrl.m_curSelectServerData).toEqual(zone && expect.objectContaining(zone));
  expect([web.done().some(([deed]) => deed === 'openLine'), error.mock.calls.length]).toEqual([!!zone, zone ? 0 : 1]);
});

// ---- payment

const product = { id: '8', name: '仙玉', describe: '仙玉', price: 6, rechargeType: 2, mapId: 'gift8' };
const payer = { serverId: '3', serverName: '听雨', roleId: '55', roleName: '云&鹤', roleLv: 40, roleVip: '2' };

function openShop(id: string, surroundings: Parameters<typeof openChannel>[1]) {
  const channel = openChannel(id, surroundings);
  vi.spyOn(g.GlobalCtrl, 'getProductInfo').mockImplementation(one => one === 8 ? product : null);
  vi.spyOn(g.LoginCtrl, 'getPayRoleInfo').mockReturnValue(payer);
  return channel;
}
const order = { charge_type: '2', player_id: '55', rmb: '6', server_id: '3', sub_type: '8' };
const failure = ['showTips', '获取充值订单失败!'];

test.each<[string, Parameters<typeof openChannel>[1], object, object, object]>([
  ['an app', { host: 'sendToNative' }, order, { order_id: 'A1' }, {
    evtName: 'pay', productId: '8', mapId: 'gift8', productName: '仙玉', productDesc: '仙玉', price: 6, serverID: '3', serverName: '听雨',
    roleID: '55', roleName: '云&鹤', roleLevel: 40, vip: '2', orderid: 'A1',
  }],
  ['the web', page, { ...order, h5: '1', rolename: '云&鹤', username: '7' }, { order_expand: { pay: 'A1' } }, { pay: 'A1' }],
])('in %s the channel gets an order once the operator has made it, and no second one for 3 s', (_, surroundings, asked, data, told) => {
  const shop = openShop('plimo', surroundings);
  g.PlatformMgr.pay(9);
  expect(shop.asked('/order/Plimo')).toBeUndefined();
  g.PlatformMgr.pay(8);
  expect(shop.asked('/order/Plimo')).toMatchObject(asked);
  shop.answer('/order/Plimo', { code: '1000', data });
  expect(shop.told).toEqual([told]);
  shop.wait(2900);
  g.PlatformMgr.pay(8);
  expect(shop.asked('/order/Plimo')).toBeUndefined();
  shop.wait(200);
  g.PlatformMgr.pay(8);
  expect(shop.asked('/order/Plimo')).toBeDefined();
});

test('an app that has dealt with a payment takes the next one at once', () => {
  const app = openShop('plimo', { host: 'sendToNative' });
  g.PlatformMgr.pay(8);
  app.answer('/order/Plimo', { code: 1000, data: {} });
  app.tell({ evtName: 'pay' });
  g.PlatformMgr.pay(8);
  expect(app.asked('/order/Plimo')).toBeDefined();
});

test.each([
  [undefined, [failure], [failure]],
  ['', [failure], [failure]],
  [{ code: 999, data: {} }, [failure], [failure]],
  [{ code: 1000 }, [], [failure]],
  ['<html>', [], []],
])('the answer %j is no order', (answer, inApp, onWeb) => {
  for (const [surroundings, done] of [[{ host: 'sendToNative' }, inApp], [page, onWeb]] as const) {
    const shop = openShop('plimo', surroundings);
    g.PlatformMgr.pay(8);
    shop.answer('/order/Plimo', answer);
    expect([shop.done(), shop.told]).toEqual([done, []]);
  }
});

// ---- reports

const report = { serverId: '3', serverName: '听雨', roleId: '55', roleName: '云鹤', roleLv: '40', roleVip: '2', roleCreateTime: 77 };
const roleInPlay = Object.assign(new RoleInfo(), { lev: 41, name: '云鹤', rid: new int64(0, 55), fc: 900, zone_id: 3 });

test('an app hears of every occasion of the role; on the web the operator is told of three, and the page of his answer', () => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  g.PlatformMgr.submitRoleInfo(ESubmitType.service, report);
  expect(app.told).toEqual([{
    evtName: 'submitRoleInfo', dataType: 6, serverID: '3', serverName: '听雨', roleID: '55', roleName: '云鹤', roleLevel: '40', vipLevel: '2',
    roleCTime: 77,
  }]);
  for (const [type, action, rolepower] of [[6], [2, 'vq_createrole', '0'], [3, 'vq_begingame', '0'], [4, 'vq_upgrade', '900']] as const) {
    const web = openChannel('plimo', page);
    vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue(roleInPlay);
    g.PlatformMgr.submitRoleInfo(type, report);
    const form = { userid: '7', roleid: '55', rolelevel: '40', serverid: '3', time: `${Math.floor(Date.now() / 1000)}` };
    expect(web.asked('/uploadrole/Plimo')).toEqual(action && expect.objectContaining({ ...form, action, rolepower }));
    if (!action) continue;
    web.answer('/uploadrole/Plimo', { report: 1 });
    expect(web.told).toEqual([{ report: 1 }]);
  }
});

test('the operator hears of a new role, and of the one in play', () => {
  const web = openChannel('release', page);
  g.PlatformMgr.uploadPlayerInfo();
  expect(web.asked('update_player')).toBeUndefined();
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue(roleInPlay);
  const tells = (form: object) => {
    expect(web.asked('update_player')).toMatchObject({ platform: 'release', username: '7', ...form });
    web.answer('update_player');
  };
  g.PlatformMgr.uploadPlayerInfo({ id: new int64(1, 0), name: '新人', level: 1, time: 0, zone_id: 4 });
  tells({ level: '1', name: '新人', player_id: '4294967296', power: '0', server_id: '4' });
  g.PlatformMgr.uploadPlayerInfo();
  tells({ level: '41', name: '云鹤', player_id: '55', power: '900', server_id: '3' });
  g.PlatformMgr.uploadNewPlayerGuide(5);
  expect(web.asked('load_loss')).toMatchObject({ browser: 'nobrowser', os: 'web', platform: 'release', type: '5', username: '7' });
});

// ---- what else a channel does

test.each([
  ['https://files.example/plimo/index.html', undefined],
  ['index.html', undefined],
  ['', undefined],
  ['http://old.example/game/index.html?v=1', '自动刷新游戏'],
])('an app that loaded the game from "%s" asks the player to change: %s', (address, way) => {
  const app = openChannel('plimo', { host: 'sendToNative', settings: { gameUrl: { default: 'https://files.example/plimo' } } });
  expect(g.PlatformMgr.checkSwitchGameURL(address)).toBe(!!way);
  const [[, question] = []] = app.done() as [string, { str: string; backFun(): void }][];
  expect(question?.str).toBe(way && `需要切换资源服务器，确定${way}`);
  question?.backFun();
  expect(app.told).toEqual(way ? [{ evtName: 'switchGameUrl', url: 'https://files.example/plimo/index.html?v=1' }] : []);
});

test('texts are copied and pages opened by the app, but only pages of the web', () => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  g.PlatformMgr.copyText('');
  g.PlatformMgr.copyText('云鹤');
  for (const address of ['', 'javascript:alert(1)', 'https://a.example']) g.PlatformMgr.openUrl(address);
  expect(app.told).toEqual([
    { evtName: 'otherInfo', itemName: 'clipText', content: '云鹤' }, { evtName: 'otherInfo', itemName: 'openUrl', content: 'https://a.example' },
  ]);
  const web = openChannel('release');
  g.PlatformMgr.openUrl('https://a.example');
  g.PlatformMgr.addDeskTop();
  g.PlatformMgr.quit();
  expect(web.told).toEqual([{ action: 'open_url', url: 'https://a.example' }, { action: 'wx_addShortcut' }]);
});

test.each([[1, 10], [0, undefined]])('a video platform that says %i to shortcuts gets a button for one at level %s', (showdeskicon, level) => {
  openChannel('zirerara5', { options: `showdeskicon=${showdeskicon}` });
  vi.spyOn(g.CityCtrl.getCurlModel(), 'getAcitivtyBtnDataById').mockReturnValue({ id: 55, lev: 10 } as ActivityRow);
  g.PlatformCtrl.initBeforeData();
  expect(g.PlatformCtrl.reqDataBeforeArr?.[0]?.level).toBe(level);
});

test('a channel\'s login knows the game again by its signature', () => {
  const app = openChannel('plimo', { host: 'sendToNative', settings: { gameKey: 'key' } });
  const platform = g.PlatformMgr['m_curPlatform']!;
  expect(platform.getLoginParams()).toBe('');
  app.tell({ evtName: 'switchAccount', uid: '7', channelId: '12' });
  const [, time, sign] = /^account=7_pwsdk&channelId=12&date_time=(\d+)&sign=(\w+)$/.exec(platform.getLoginParams())!;
  expect(sign).toBe(createHash('md5').update(`12${time}7_pwsdkkey`).digest('hex'));
});
