import { expect, test, vi } from 'vitest';
import { fetchJson } from '../src/engine/resources/fetch.ts';
import { readers } from '../src/engine/resources/readers.ts';
import { VersionController } from '../src/res/VersionController.ts';
import { publish } from './publish.ts';

const mapPath = '1_01.77_version.json';
const publishTexts = (files: Record<string, string>) =>
  publish(new Map(Object.entries({ ...files, [mapPath]: '{}' }).map(([path, text]) => [path, Buffer.from(text)])));

test('the client finds every published file, also where digests begin alike; what the operator edits keeps its name', () => {
  const files = {
    'default.res.json': 'the table',
    'config/game/item_data.json': 'items',
    'config/global/DynamicConfig.json': 'settings',
    'assets/audio/sound/win.m4a': 'fanfare',
    'assets/audio/ogg/sound/win.ogg': 'fanfare',
    // The first eight digits are the same.
    'assets/icon/1.png': '69235',
    'assets/icon/2.png': '95303',
  };
  const { published, paths } = publishTexts(files);
  const versionCfg = JSON.parse(`${published.get(mapPath)}`);
  const controller = Object.assign(new VersionController(), { versionCfg });
  const addressOf = (path: string) => controller.getResUrlByVersion(`resource/${path}`).replace('resource/', '');
  for (const [path, text] of Object.entries(files)) expect([`${published.get(addressOf(path))}`, paths.get(path)], path).toEqual([text, addressOf(path)]);
  expect(Object.keys(files).filter(path => published.has(path))).toEqual(['config/global/DynamicConfig.json']);
});

test('tables that are loaded together come in one file, and each is found in it; others in another', async () => {
  const forCity = { 'config/game/item_data.json': { 1: '灵石' }, 'config/game/language.json': { hello: '道友' }, 'assets/ui/city.json': { frames: {} } };
  const forFeatures = { 'config/game/shop_data.json': { 1: '丹药' }, 'config/game/travel_data.json': { 1: '云游' } };
  const files = { ...forCity, ...forFeatures };
  const { published } = publish(new Map(Object.entries({ ...files, [mapPath]: {} }).map(([path, table]) => [path, Buffer.from(JSON.stringify(table))])),
    [forCity, forFeatures].map(tables => new Set(Object.keys(tables))));
  const fetched: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    fetched.push(address);
    return new Response(`${published.get(address.replace('resource/', ''))}`);
  });
  const controller = Object.assign(new VersionController(), { versionCfg: JSON.parse(`${published.get(mapPath)}`) });
  const tables = await Promise.all(Object.keys(files).map(path => fetchJson(controller.getResUrlByVersion(`resource/${path}`))));
  expect([tables, fetched.length]).toEqual([Object.values(files), 3]);
  vi.unstubAllGlobals();
});

test('a skeleton comes packed, and is read as it was written', async () => {
  const bones = 'bones '.repeat(99);
  const { published, paths } = publishTexts({ 'assets/model/hero/1_ske.dbbin': bones });
  const sent = published.get(paths.get('assets/model/hero/1_ske.dbbin')!)!;
  expect(sent.length).toBeLessThan(99);
  vi.stubGlobal('fetch', async () => new Response(Buffer.from(sent)));
  const { content } = await readers.binary('1', address => address);
  expect(`${Buffer.from(content as ArrayBuffer)}`).toBe(bones);
  vi.unstubAllGlobals();
});

test('two files that the map cannot tell apart end the build', () => {
  expect(() => publishTexts({ 'assets/map/1.json': 'a', 'config/map/1.json': 'b' })).toThrow('map/1.json');
});
