import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../../test/player.ts';
import { g } from '../../core/g.ts';
import type { Stage } from '../../engine/Stage.ts';
import type { HgModelTest } from './HgModelTest.ts';
import { MemoryStatManager } from './monitors/MemoryStatManager.ts';
import { directions, listTextures, sortTypes } from './monitors/textureList.ts';

test('with ?showLog=1 the console shows on the device: a tap on its button opens it, a drag only moves that', async () => {
  const player = await openGame('?showLog=1');
  const [layer, corner, panel] = ['VconsoleLayer', 'Vconsole', 'ListRoot'];
  await player.until(() => player.sees(layer));
  const copied = vi.spyOn(g.PlatformMgr, 'copyText').mockImplementation(() => {});
  const copy = async (button = '复制') => {
    await player.tap(layer, `${panel}.${button}`);
    return copied.mock.lastCall![0];
  };
  console.error('甲', 2, { toString: () => '乙' });
  expect(player.complaints.splice(0)).toHaveLength(1);
  await player.tap(layer, corner);
  expect(await copy()).toMatch(/01-05 10:00:\d\d <Error> 甲,2,乙$/);
  expect((await copy('加载日志')).split('\n')).toHaveLength(2);
  // What comes while it is open shows when it is opened again.
  for (let line = 0; line < 900; line++) console.log(line);
  for (let taps = 0; taps < 2; taps++) await player.tap(layer, corner);
  const lines = (await copy()).trim().split('\n');
  expect([lines.length, lines.at(-1)!.endsWith('<Log> 899')]).toEqual([801, true]);
  await player.tap(layer, `${panel}.清除界面数据`);
  expect(await copy()).toBe('');
  await player.drag(layer, corner, `${panel}.复制`);
  expect(player.sees(layer, panel)).toBe(true);
});

test('what textures take is told by kinds and formats', () => {
  const texture = (uid: number, label: string, pixelWidth: number, format = 'rgba8unorm') => ({ uid, label, pixelWidth, pixelHeight: pixelWidth, format, resource: label ? {} : undefined });
  const items = [texture(1, 'http://a/b/c.png?v=3', 256), texture(2, 'http://a/x.ktx', 256, 'astc-4x4-unorm'), texture(3, 'http://a/d.ktx', 256, 'astc-8x8-unorm'), texture(4, 'e.ktx', 64, 'bc7-rgba-unorm'), texture(5, '', 16)];
  const manager = new MemoryStatManager();
  manager.setup({ renderer: { texture: { _managedTextures: { items } } } } as unknown as Stage);
  const { bitmap_dict: records } = manager;
  expect(Object.values(records).map(({ name, size }) => [name, size])).toEqual([['c.png', 262_144], ['x.ktx', 65_536], ['d.ktx', 16_384], ['e.ktx', 0]]);
  expect([manager.gpu_image_memory, manager.gpu_text_memory, manager.gpu_graphics_memory]).toEqual([344_064, 0, 1024]);
  const names = (text: string, type: 0 | 1 | 2, direction: 0 | 1 | 2) => listTextures(records, text, { type, direction }).map(({ name }) => name);
  expect([names(' ', 0, 0), names('http', sortTypes.size, directions.up), names('.ktx', sortTypes.name, directions.down)])
    .toEqual([['c.png', 'x.ktx', 'd.ktx', 'e.ktx'], ['d.ktx', 'x.ktx', 'c.png'], ['x.ktx', 'e.ktx', 'd.ktx']]);
});

test('the effects of an idle skill fly from its hero where testers send them', async () => {
  const player = await play();
  const view = 'hgModelTest';
  g.GmCtrl.send10110Msg('mt 105020;1;2;3001001');
  await player.until(view);
  const screen = g.ViewMgr.getViewByName(view) as HgModelTest;
  const effects = () => screen.children.filter(one => one instanceof (g.GlobalCtrl.getAnimation(0, 3).constructor as new () => object));
  // The first time they are only fetched.
  await player.until(() => g.GlobalCtrl.isAniExist(2001001));
  await player.tap(view, 'origBtn');
  const [effect] = effects();
  const from = { x: effect.x, y: effect.y };
  await player.wait(300);
  expect([effects().length, effect.x]).toEqual([1, from.x]);
  await player.tap(view, 'skillBtn');
  await player.until(() => effects().some(one => one.x > from.x + 100));
  expect(effects().length).toBe(1);
  expect(effects()[0].y - from.y).toBeCloseTo(effects()[0].x - from.x);
  await player.wait(1000);
  expect(effects()).toEqual([]);
  // What it can't use changes nothing.
  const before = screen.children.length;
  for (const text of ['105020;1;2', '1;1;1;1', '105020;1;2;3001001;5']) screen.setData(text);
  expect(screen.children.length).toBe(before);
  await player.tap(view, 'skillBtn');
  await player.tap(view, 'closeBtn');
  await player.wait(1500);
  expect(player.sees(view)).toBe(false);
  // The log says which hero there isn't.
  expect(player.complaints.splice(0)).toHaveLength(1);
});
