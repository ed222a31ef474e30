import { expect, test, vi } from 'vitest';
import { openChannel } from '../../../../test/channel.ts';
import { g } from '../../../core/g.ts';
import { startTick } from '../../../engine/ticker.ts';
import { int64 } from '../../../net/int64.ts';
import { taskReport } from './StatisticsMgr.ts';

test('errors are reported from the very start, but not twice in a row', () => {
  const page = openChannel('release', { settings: { adminUrl: { plimo: 'https://main.example', default: 'https://any.example' } } });
  g.LoadCtrl.isInitPlatform = false;
  g.StatisticsMgr.reportErrorLog('torn');
  expect(page.asked('https://any.example/client/report_bug')).toMatchObject({
    content: 'torn', name: 'unknown', platform: 'unknown', player_id: 'unknown', server_id: 'unknown', username: 'unknown',
  });
  page.answer('report_bug');
  g.LoadCtrl.isInitPlatform = true;
  const reported = ['', 'torn', 'worn', 'torn', 'torn'].filter(text => {
    g.StatisticsMgr.reportErrorLog(text);
    const form = page.asked('report_bug');
    if (form) page.answer('report_bug');
    return form;
  });
  expect(reported).toEqual(['worn', 'torn']);
});

test('so are those that end nothing: of promises, and of what runs frame by frame', () => {
  const page = openChannel('release');
  const window = new EventTarget();
  vi.stubGlobal('window', window);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  void g.StatisticsMgr;
  const reported = (fail: () => void) => {
    fail();
    const content = page.asked('report_bug')?.content;
    if (content) page.answer('report_bug');
    return content;
  };
  const reason = new Error('no line');
  expect(reported(() => window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason })))).toBe(reason.stack);
  const fail = () => {
    throw new Error('torn sleeve');
  };
  startTick(fail, undefined);
  expect([1, 2].map(() => reported(() => page.wait(20)))).toEqual([expect.stringMatching(/frame ticker.*torn sleeve/), undefined]);
});

test('tasks and chat are reported of who is in play; private words with who hears them', () => {
  const page = openChannel('release', { options: 'userid=7' });
  const report = () => {
    g.StatisticsMgr.reportTask(31, taskReport.vip);
    g.StatisticsMgr.reportChat(1, '你好 & 再见');
    return [page.asked('player_task'), page.asked('/client/chat')];
  };
  expect(report()).toEqual([undefined, undefined]);
  vi.spyOn(g.LoginCtrl, 'getPayRoleInfo').mockReturnValue({ serverId: '3', serverName: '听雨', roleId: '55', roleName: '云鹤' });
  expect(report()).toMatchObject([
    { platform: 'release', player_id: '55', server_id: '3', task_id: '31', task_type: '2' },
    { content: '你好 & 再见', name: '云鹤', platform: 'Release', to_player_id: '', type: '1', username: '7' },
  ]);
  page.answer('/client/chat');
  g.StatisticsMgr.reportChat(6, '');
  expect(page.asked('/client/chat')).toBeUndefined();
  g.StatisticsMgr.reportChat(6, '密语', new int64(0, 66));
  expect(page.asked('/client/chat')).toMatchObject({ to_player_id: '66', type: '6' });
});
