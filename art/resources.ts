/**
 * `default.res.json`: everything that the game loads by key. Pictures and numbers are listed as the recipes hand them in, tables
 * as they lie in the folder.
 */
import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import type { ResourceFile, ResourceRow, ResourceType } from '../src/engine/formats.ts';
import { root } from './folders.ts';
import { numberFaces } from './recipes/numbers.ts';
import './recipes/index.ts';
import { allFiles, allSheets } from './register.ts';

/** What loads together, apart from most tables and all numbers. A sheet that no group names comes with the first screen that shows it. */
const groups = {
  /** The login waits for these, */
  preload: ['DynamicConfig_json', 'platform_data_json', 'common_json', 'login_json', 'loginbg_jpg', 'loginfixbg_jpg'],
  font: [],
  /** the city for these, */
  base: ['city_json', 'zc_bg_4_jpg', 'zc_bg_2_jpg', 'zc_bg_3_jpg'],
  /** the first other screen for these, */
  screen: ['common2_json'],
  /** and battles for these, but for what many screens show, and comes before. */
  ui: ['marks_json', 'common3_json', 'fightNum_hurt_fnt', 'hangup_json'],
  fight: ['fightui_json'],
};

/**
 * The tables that the city shows itself by. All others come with the features, and whoever reads one of them sooner hears of it: only
 * then does it belong here, for everybody waits for these.
 */
const cityTables = [
  'assets_data', 'base_data', 'const_define_data', 'effect_data', 'error_code_data', 'function_open_data', 'image_data',
  'image_frame_data', 'item_data', 'language', 'rand_name_data', 'service_tips_data', 'system_data', 'vip_data',
].map(name => `${name}_json`);

const rowsOf = (names: string[], type: ResourceType, url: (name: string) => string, key: (name: string) => string) =>
  names.map((name): [string, ResourceRow] => [key(name), { url: url(name), type }]);

const configFolder = resolve(root, 'resource/config');

/** The tables' paths below config/. */
export const tables = (): string[] => ['game', 'global'].flatMap(folder =>
  readdirSync(resolve(configFolder, folder)).filter(name => name.endsWith('.json')).sort().map(name => `${folder}/${name}`));

export function resourceTable(): ResourceFile {
  const keyOf = (path: string) => path.split('/').at(-1)!.replace('.', '_');
  const numbers = rowsOf(Object.keys(numberFaces), 'font', name => `assets/fonts/${name}.fnt`, name => `${name}_fnt`);
  const configs = rowsOf(tables(), 'json', path => `config/${path}`, keyOf);
  const pictures = rowsOf(Object.keys(allFiles()), 'image', path => `assets/${path}`, keyOf);
  const sheets = [...allSheets()].map(([name, frames]): [string, ResourceRow] =>
    [`${name}_json`, { url: `assets/ui/${name}.json`, type: 'sheet', frames: Object.keys(frames) }]);
  const features = configs.map(([key]) => key).filter(key => !groups.preload.includes(key) && !cityTables.includes(key));
  return {
    groups: { ...groups, num: numbers.map(([key]) => key), config: cityTables, features },
    resources: once([...configs, ...sheets, ...pictures, ...numbers]),
  };
}

/** Two files can't have one key. */
function once(rows: [string, ResourceRow][]): Record<string, ResourceRow> {
  const resources = Object.fromEntries(rows);
  const lost = rows.find(([key, row]) => resources[key] !== row);
  if (lost) throw new Error(`${lost[1].url} and ${resources[lost[0]].url} have the same key, ${lost[0]}`);
  return resources;
}
