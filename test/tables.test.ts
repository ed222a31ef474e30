/** Tables speak of each other by ids: what one names, the other must have. */
import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { pictureOf } from '../art/pictures.ts';
import { icon, isCast } from '../art/recipes/icons.ts';
import { readResources } from '../art/serve.ts';
import { assetIcons } from '../src/core/global/assetIcons.ts';
import { EItmGp } from '../src/core/lists/BackpackConst.ts';
import { getMoneyImgByMoneyBaseId } from '../src/ui/item/pictures.ts';

const folder = resolve(import.meta.dirname, '../resource/config/game');
const tables = Object.fromEntries(readdirSync(folder).map(file =>
  [file.replace('.json', ''), JSON.parse(readFileSync(`${folder}/${file}`, 'utf8'))]));

/** Of the heroes those who can join a player: demons are no items. */
tables.hero_data.recruits = Object.fromEntries(Object.entries<any>(tables.hero_data.heroBase).filter(([, row]) => !row.like));

/** What stands at a path; `*` is every row, `#` every key. Of a list it's all elements. */
function find(path: string): any[] {
  return path.split('.').reduce<any[]>((found, step) => found.flatMap(one => {
    if (step === '#') return Object.keys(one);
    return step === '*' ? Object.values(one) : one[step] ?? [];
  }), [tables]);
}

const items = 'item_data.get_data';
const heroes = 'hero_data.heroBase';
const looks = 'hero_data.heroQuality';
const effects = 'effect_data.aniData';
const blows = 'effect_data.skillEffectData';
const road = 'main_guard_data';

/** Where ids stand, and the rows that they mean. Keys that say more than the id are divided first. */
const uses: [ids: string, rows: string, divisor?: number][] = [
  ['assets_data.assets_data.*.item_id', items],
  [`${items}.*.treasure_effect`, effects],
  [`${items}.*.extra`, looks],
  [`${items}.*.select_items.item_id`, items],
  [`${items}.*.link`, 'client_data.1'],
  [`${items}.*.openview`, 'client_data.1'],
  ['client_data.1.*.function_open_id', 'function_open_data.funOpenBase'],
  ['item_gift_data.@1.#', items],
  ['shop_data.1.*.base_id', items],
  ['item_gift_data.@1.*.rule.*.base_id', items],
  ['system_data.system_icon.*.effect', effects],
  ...[2, 5, 6, 7].map((kind): [string, string] => [`comb_data.${kind}.#`, items]),
  ...['loss', 'gain'].map((column): [string, string] => [`comb_data.1.*.${column}.base_id`, items]),
  ['comb_data.2.*.hero_id', heroes],
  ['comb_data.6.*.god_animal_id', items],
  ['comb_data.7.*.horse_id', items],
  ...['1.*.multiple', '5.*'].map((column): [string, string] => [`treasure_data.${column}.base_id`, items]),
  ['hero_data.recruits.#', items],
  [`${heroes}.*.normal_skill`, 'skill_data.skillData'],
  [`${heroes}.*.anger_skill`, 'skill_data.skillData'],
  [`${looks}.#`, heroes, 100],
  [`${looks}.*.modelId`, 'hero_data.model'],
  ['hero_talent_data.talent.#', heroes, 100],
  ['hero_data.heroResonance.*.group_hero', heroes],
  ['hero_data.13.*.array', heroes],
  ['army_data.1.*.function_open_id', 'function_open_data.funOpenBase'],
  ['army_data.2.*.array', heroes],
  ['hero_data.heroStrategy.#', heroes],
  [`${heroes}.*.group`, 'hero_data.heroResonance'],
  [`${heroes}.*.like`, heroes],
  ['hero_skin_data.skin.*.hero_id', heroes],
  ['hero_skin_data.skin.*.item_id', items],
  ['hero_eqm_data.suitMap.#', items],
  ['hero_eqm_data.suitMap.*.suit_id', 'hero_eqm_data.suitBase'],
  ['hero_eqm_data.suitAttr.*.suit_id', 'hero_eqm_data.suitBase'],
  ['hero_weapon_data.base_info.#', heroes],
  ['hero_weapon_data.base_info.*.weapon_id', items],
  ['hero_weapon_data.strengthen_talent.#', items],
  ['hero_jinnang_data.infoBase.#', items],
  ['hero_jinnang_data.infoBase.*.limit', heroes],
  ['hero_jinnang_data.desc.*.item_id', items],
  ['hero_jinnang_data.desc.*.hero', heroes],
  ['maze_data.maze_event_data.*.type', 'maze_data.maze_event_type'],
  ['hero_seal_data.1.#', items],
  ['hero_seal_data.6.#', items, 10],
  ['hero_seal_data.6.*.to_bid', items],
  ['hero_jade_data.hero_jade_data.#', items, 100],
  ['hero_jade_data.hero_jade_exp.#', items],
  ['dungeon_data.baseConfig.*.unit_id', 'unit_data.unit'],
  ['lilian_data.*.*.function_open_id', 'function_open_data.funOpenBase'],
  ['lilian_data.lilian.*.show.base_id', items],
  ['jade_mine_data.3.#', items],
  ['jade_mine_data.4.*.item_id', items],
  ['jade_mine_data.4.*.shovel_id', 'jade_mine_data.3'],
  ['hero_horse_data.hero_horse_data.#', items],
  ['hero_horse_data.hero_horse_wear.#', items],
  ['hero_horse_data.hero_horse_wear.*.suit_hero', heroes],
  ['hero_horse_data.hero_horse_skill.#', items, 100],
  ['hero_horse_data.hero_horse_piece.#', items],
  ['hero_horse_data.hero_horse_handbook.*.horse_id1', items],
  ['hero_horse_data.hero_horse_handbook.*.horse_id2', items],
  ['image_data.1.*.icon', heroes],
  ['image_frame_data.1.*.id', effects],
  ['image_frame_data.1.*.item_id', items],
  ['figure_data.1.*.id', looks],
  ['figure_data.1.*.base_id', heroes],
  ['bubble_data.1.*.item_id', items],
  ['unit_data.*.*.hero_base_id', heroes],
  ['unit_data.hero.*.id', 'unit_data.unit'],
  ...['atk', 'hit', 'treat'].map((when): [string, string] => [`skill_data.skillData.*.${when}_eft_group`, blows]),
  [`${road}.stageData.*.chapter`, `${road}.chapterData`],
  [`${road}.stageData.*.unit_id`, 'unit_data.unit'],
  [`${road}.stageData.*.mon_warehouse`, heroes],
  [`${road}.stageData.*.show_reward.*.base_id`, items],
  [`${road}.chapterData.*.list`, `${road}.stageData`],
  [`${road}.bossAwardData.*.stage_id`, `${road}.stageData`],
  ...['reward', 'reward_2'].map((column): [string, string] => [`${road}.bossAwardData.*.${column}.*.base_id`, items]),
  ['skill_buff_data.buffData.*.eft_group', blows],
  ['fight_scene_data.fight_scene.*.effect', blows],
  [`${blows}.*.ani_id`, effects],
  ['achieve_data.achieve.*.function_open_id', 'function_open_data.funOpenBase'],
  ['daily_task_data.daily_task.*.function_open_id', 'function_open_data.funOpenBase'],
  ['war_order_data.2.*.exp_item_id', items],
  ['vip_data.1.*.task_list', 'vip_data.3'],
  ['seven_day_goal_data.1.*.task_list', 'seven_day_goal_data.2'],
  ['seven_day_goal_data.1.*.gift_list', 'seven_day_goal_data.3'],
  ['seven_day_goal_data.3.*.charge_id', 'charge_data.product'],
  ['common_war_order_data.1.*.charge_id', 'charge_data.product'],
  ['vip_data.4.*.show_item', items],
  ['activity_theme_gift_data.1.*.charge_id', 'charge_data.product'],
  ['spirit_animal_data.spiritAnimalAwakeData.#', items],
  ['spirit_animal_data.spiritAnimalAwakeData.#', 'skill_data.skillData'],
  ['spirit_animal_data.spiritAnimalZlTermData.*.charge_id', 'charge_data.product'],
  ['horse_draw_data.5.*.item_id', items],
  ['activity_artifact_data.5.*.item_id', items],
  ['activity_east_han_data.5.*.item_id', items],
  ['activity_east_han_data.1.*.show_item', items],
  ['activity_artifact_data.1.*.show_item', items],
  ['activity_jade_draw_data.6.*.item_id', items],
  ...['inferior', 'medium', 'advanced'].map((key): [string, string] => [`spirit_animal_data.spiritAnimalUpStageData.*.${key}_base`, items]),
];

test.each(uses)('%s are in %s', (path, rows, divisor = 1) => {
  const [known] = find(rows);
  const ids = find(path).flatMap(value => `${value}`.split(/[,;]/)).map(id => Math.floor(Number(id) / divisor)).filter(id => id);
  expect(ids.length).toBeGreaterThan(0);
  expect(ids.filter(id => !(id in known))).toEqual([]);
});

/** Columns of costs and rewards, in all tables: "coin,500", "1000160,1,2", or records. */
const goods = new Set([
  'loss', 'back', 'return', 'award', 'award2', 'show_award', 'preview', 'buy_preview', 'reward', 'rebate', 'gain', 'currency_loss', 'item_loss', 'sell_prize', 'decompose_return', 'reborn_return',
]);

test('costs and rewards name currencies and items that there are', () => {
  const labels = new Set(find('assets_data.assets_data.*.label'));
  const isKnown = (one: any) => {
    const [name, id] = typeof one === 'string' ? one.split(',') : [one.label, one.base_id];
    return name === 'item' ? id in tables.item_data.get_data : labels.has(name) || name in tables.item_data.get_data;
  };
  const unknown: unknown[] = [];
  JSON.stringify(tables, (column, value) => {
    // Heroes that are given up are one text.
    if (goods.has(column) && Array.isArray(value)) unknown.push(...value.filter((one: any) => !isKnown(one)));
    return value;
  });
  expect(unknown).toEqual([]);
});

test.each([
  ['activity_famous_call_data', 1, 2, 5], ['activity_new_hero_call_data', 1, 2, 5], ['point_hero_data', 1, 2, 5], ['horse_draw_data', 1, 2, 5], ['activity_artifact_data', 1, 2, 5],
  ['activity_east_han_data', 1, 2, 5], ['activity_new_hero_choose_data', 6, 2, 5],
] as const)('the odds in %s add up as its groups say', (name, runs, library, chances) => {
  const table: Record<number, Record<string, any>> = tables[name];
  const idOf = (one: any) => one.unique_id ?? one.term_id;
  const wrong = Object.values(table[runs]).flatMap(run => Object.values(table[library]).filter(({ group }) => group === run.normal_group).filter(({ type, weight }) => {
    // What is favoured has a chance of its own.
    const rows = Object.values(table[chances]).filter(one => idOf(one) === idOf(run) && one.uphero_id === run.uphero_id && one.type === type && !one.is_up);
    return Math.abs(rows.reduce((sum, { prob }) => sum + parseFloat(prob) * 100, 0) - weight) > 2;
  }));
  expect(wrong).toEqual([]);
});

test('items have pictures of their own: a symbol in a material, or the number of whom they show', () => {
  expect(find(`${items}.*.icon`).filter(icon => typeof icon === 'string' && !isCast(icon))).toEqual([]);
});

test('currencies look the same beside a price as on their cells', () => {
  const rows = tables.item_data.get_data;
  const small = [
    ...find('assets_data.assets_data.*').map(({ item_id, label }) => [item_id, assetIcons[label]]),
    ...find(`${items}.#`).map(id => [id, getMoneyImgByMoneyBaseId(Number(id))]),
  ].filter(([, name]) => name);
  expect(small.length).toBeGreaterThan(30);
  expect(small.filter(([id, name]) => pictureOf(name).body !== icon(rows[id].icon, 48).body)).toEqual([]);
});

test('buffs have their signs and words among the pictures of battles', async () => {
  const { resources } = await readResources();
  const names = ['icon', 'res'].flatMap(column => find(`skill_buff_data.buffData.*.${column}`)).filter(name => name);
  expect(names.filter(name => !resources.fightui_json.frames!.includes(name))).toEqual([]);
});

test('a title has the name of its item, and a figure says how many stars it takes', () => {
  const titles = Object.entries<any>(tables.item_data.get_data).filter(([, { group }]) => group === EItmGp.gp19);
  expect(titles.filter(([id, { name }]) => tables.designation_data[1][id]?.name !== name)).toEqual([]);
  expect(find('figure_data.1.*').filter(({ cond2_txt, star }) => !cond2_txt.endsWith(`${star}星`))).toEqual([]);
});

test('the text of an item promises what the other tables give, and no two have one name', () => {
  const promises = [
    ...[2, 6, 7].flatMap(kind => Object.entries<any>(tables.comb_data[kind])).map(([id, { num }]) => [id, `集齐${num}片`]),
    ...Object.entries<any>(tables.hero_jade_data.hero_jade_exp).map(([id, { exp }]) => [id, `经验${exp}。`]),
    ...Object.entries<any>(tables.hero_jinnang_data.infoBase).map(([id, { desc2 }]) => [id, desc2]),
  ];
  expect(promises.filter(([id, text]) => !tables.item_data.get_data[id].desc.includes(text))).toEqual([]);
  const names = find(`${items}.*.name`);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});

test('what is combined becomes better: each thing is made in one way, of the same kind one step below', () => {
  const rows = tables.item_data.get_data;
  const recipes = find('comb_data.1.*');
  expect(new Set(recipes.map(({ gain }) => gain[0].base_id)).size).toBe(recipes.length);
  const worth = (id: number) => Object.values<number>(rows[id].attr).reduce((sum, value) => sum + value, 0);
  const wrong = recipes.filter(({ type1, type2, loss: [{ base_id }], gain: [target] }) => {
    const [from, to] = [rows[base_id], rows[target.base_id]];
    const page = type2 === 1 ? 'type' : 'realm';
    return from.group !== to.group || from.type !== to.type || from[page] !== type1 || to[page] !== type1 || worth(base_id) >= worth(target.base_id);
  });
  expect(wrong).toEqual([]);
});

test('the chances of the treasure hunt name what is found, and are those of a whole', () => {
  const rows = find('treasure_data.5.*');
  expect(rows.filter(({ base_id, num, item_name }) => item_name !== `${tables.item_data.get_data[base_id].name}×${num}`)).toEqual([]);
  expect([1, 2].map(layer => rows.filter(({ type }) => type === layer).reduce((sum, { item_pro }) => sum + parseFloat(item_pro), 0)))
    .toEqual([expect.closeTo(100), expect.closeTo(100)]);
});
