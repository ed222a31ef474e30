import { expect, test, vi } from 'vitest';
import { App } from '../../../../test/app.ts';
import { openGame } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { ESwitchType } from './UpdateConst.ts';

const channel = '?platform=plimo';

test('an app fetches the patches that it lacks, starts the game anew, and leads to the login', async () => {
  const app = new App();
  await openGame(channel);
  expect(app.downloads).toEqual([['1.00.62', '1.00.63']]);
  expect(app.heard.filter(name => name === 'hairSize')).toHaveLength(2);
});

test.each<[string, string, (app: App) => void]>([
  ['a damaged archive', '更新包错误', app => app.damaged = '1.00.63'],
  ['an unreadable answer', '版本信息解析失败!', ({ answers }) => vi.spyOn(answers, 'get_ver').mockReturnValueOnce({})],
])('%s is told, and the player can try again', async (_, reason, spoil) => {
  const app = new App();
  spoil(app);
  const player = await openGame(channel, 'aletNormalUi');
  expect(player.read('aletNormalUi', 'descLabel')).toContain(reason);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('loginUi');
  expect(app.downloads.at(-1)).toEqual(['1.00.62', '1.00.63']);
});

test('who switched off in the middle downloads only the rest; a newer package, all beyond its own version', async () => {
  const app = new App();
  app.archives = { '1.00.62': 'ab', '1.00.63': 'cd', '1.00.64': 'ef', '1.00.65': 'ghij' };
  app.unfinished = '1.00.65';
  const player = await openGame(channel, 'updateUi');
  await player.wait(1000);
  expect(player.read('updateUi', 'progressLabel')).toBe('正在解压更新包资源:进度60%');
  app.unfinished = '1.00.65';
  location.reload();
  await player.wait(3000);
  app.base = '1.00.63';
  location.reload();
  await player.until('loginUi');
  expect(app.downloads).toEqual([['1.00.62', '1.00.63', '1.00.64', '1.00.65'], ['1.00.65'], ['1.00.64', '1.00.65']]);
});

test('a package that is too old for patches ends the game', async () => {
  const app = new App();
  vi.spyOn(app.answers, 'get_ver').mockReturnValue({ version: '1.00.63', package_version: '1.00.62' });
  const player = await openGame(channel, 'aletNormalUi');
  expect(player.read('aletNormalUi', 'descLabel')).toContain('需要重新下载新的安装包');
  await player.tap('aletNormalUi', 'okBtn');
  expect([app.heard.at(-1), app.downloads]).toEqual(['gameQuit', []]);
});

test('zones for pioneers need the build for pioneers as long as it is ahead, and all others the usual one', async () => {
  const { answers } = new App();
  vi.spyOn(answers, 'get_ver').mockReturnValue({ version: '1.00.61', taste_version: '1.00.62', taste_servers: [7] });
  await openGame(channel);
  const needed = () => [7, 8].map(zone => g.UpdateCtrl.getSwitchType('plimo', zone));
  expect(needed()).toEqual([ESwitchType.taste, ESwitchType.none]);
  g.PlatformMgr.isNormalVersion = false;
  expect(needed()).toEqual([ESwitchType.none, ESwitchType.normal]);
});
