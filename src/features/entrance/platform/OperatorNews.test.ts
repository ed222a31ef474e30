import { expect, test } from 'vitest';
import { openChannel } from '../../../../test/channel.ts';
import { g } from '../../../core/g.ts';

const message = { server_list: [] };

test.each<[object | string | undefined, unknown[][], string]>([
  [undefined, [], ''],
  ['', [['showTips', '获取服务器列表失败']], ''],
  ['<html>', [['showTips', '获取服务器列表失败']], ''],
  [{ success: 0 }, [['showTips', '服务器列解析失败']], ''],
  [{ success: '0', error_msg: '维护中' }, [['showTips', '维护中']], '维护中'],
  [{ message }, [['updateServerListData', message]], ''],
  [{ success: 1, message, popup_notice: 1 }, [['updateServerListData', message], ['showGgUi']], ''],
])('the operator answers %j when he is asked for the zones', (answer, done, reason) => {
  const page = openChannel('release', { options: 'userid=7' });
  g.PlatformMgr.requestServerList();
  g.PlatformMgr.requestServerList();
  expect(page.asked('server_list')).toMatchObject({ account: '7', platform: 'release', ver: '' });
  page.answer('server_list', answer);
  expect([page.done(), g.PlatformMgr.serverListErrorMsg, page.asked('server_list')]).toEqual([done, reason, undefined]);
  g.PlatformMgr.requestServerList();
  page.answer('server_list', { message, popup_notice: 1 });
  // The notices open by themselves once.
  expect(page.done().length).toBe(done.length > 1 ? 1 : 2);
});

test('zones that come after another account has logged in are not for it: it gets its own', () => {
  const app = openChannel('plimo', { host: 'sendToNative' });
  app.tell({ evtName: 'login', uid: '7' });
  app.tell({ evtName: 'logout' });
  app.tell({ evtName: 'login', uid: '8' });
  app.done();
  app.answer('server_list', { message: { server_list: [], sign: 'of 7' } });
  expect([app.done(), app.asked('server_list')]).toEqual([[], expect.objectContaining({ account: '8' })]);
  app.answer('server_list', { message });
  expect(app.done()).toEqual([['updateServerListData', message]]);
});

test('our own edition has its zones and notices in files', () => {
  const page = openChannel('inside');
  g.PlatformMgr.requestServerList();
  page.answer('config/global/InsideListConfig.json', { message });
  g.PlatformMgr.reqNoticeContent();
  page.answer('config/global/notice.json', { message: 'success', data: [{ type: 2, content: '新服' }, { type: 1, content: '更新' }] });
  expect(page.done()).toEqual([['updateServerListData', message], ['setGg', 2, '新服'], ['setGg', 1, '更新'], ['sdGgEvt']]);
});

test.each([undefined, '', '<html>', { message: 'fail', data: [{ type: 1, content: '旧' }] }, { message: 'success', data: [] }])(
  'the answer %j leaves the notices as they were', answer => {
    const page = openChannel('release');
    g.PlatformMgr.reqNoticeContent();
    expect(page.asked('notice')).toMatchObject({ platform: 'release', server_id: '0', ver: '' });
    page.answer('notice', answer);
    expect(page.done()).toEqual([['sdGgEvt']]);
  });
