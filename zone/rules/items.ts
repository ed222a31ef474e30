import assets from '../../resource/config/game/assets_data.json' with { type: 'json' };
import table from '../../resource/config/game/item_data.json' with { type: 'json' };
import { EItmGp, IEquipAttrType } from '../../src/core/lists/BackpackConst.ts';
import { sentName } from '../../src/core/role/roleFields.ts';
import { answers, type Answer } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import type { ItemRow } from '../../src/ui/item/PropsCtrl.ts';

/** An entry of a storage: a stack, or a piece of its own. */
export type Item = Answer<17000>['items'][number];

/** Something that a player gains. */
export interface Gain {
  base_id: number;
  num: number;
}

type Row = Pick<ItemRow, 'name' | 'group' | 'type' | 'color' | 'select_items' | 'sell_prize'>;

const rows = table.get_data as Record<number, Row>;
const currencies: Record<number, { label: string; desc: string }> = assets.assets_data;

/** Each piece of these grows by itself; all other items lie in stacks. */
const single: number[] = [EItmGp.gp3, EItmGp.gp5, EItmGp.gp11, EItmGp.gp13, EItmGp.gp22, EItmGp.gp25, EItmGp.gp31];

export const groupOf = (baseId: number): number => rows[baseId].group;
export const colorOf = (baseId: number): number => rows[baseId].color;
export const isSingle = (baseId: number): boolean => single.includes(rows[baseId].group);
export const isGodAnimal = (baseId: number): boolean => rows[baseId].group === EItmGp.gp13;
export const isMagicWeapon = (baseId: number): boolean => rows[baseId]?.group === EItmGp.gp34;
export const isOfKind = (baseId: number, { group, type }: { group: number; type: number }): boolean =>
  rows[baseId].group === group && rows[baseId].type === type;
const { weaponStren, sealStren, sealRefine, mgLev, hrsLv, hrsStar } = IEquipAttrType;
/** The extra attributes that tell of a piece's growth: levels of weapons, of seals and their spirit, levels and stars of swords. */
const growth: number[] = [weaponStren, sealStren, sealRefine, mgLev, hrsLv, hrsStar];
export const isNew = ({ exattr }: Item): boolean => !exattr.some(({ type, value }) => value && growth.includes(type));
export const magicWeapons = Object.keys(rows).map(Number).filter(isMagicWeapon);
export const isItem = (baseId: number): boolean => baseId in rows;

/** The field of a role that counts a currency; none for what is no currency. */
export const purseOf = (baseId: number): string | undefined => currencies[baseId] && sentName(currencies[baseId].label);

const idsByLabel = new Map(Object.entries(currencies).map(([id, { label }]) => [label, Number(id)]));

/** What tables write as "coin,500", or as "1000160,0,2": an item, whether it is bound, and how many. */
export function gainOf(text: string): Gain {
  const [name, ...numbers] = text.split(',');
  return { base_id: idsByLabel.get(name) ?? Number(name), num: Number(numbers.at(-1)) };
}

/** The same kind of item is told once, with all of it. */
export function joined(gains: readonly Gain[]): Gain[] {
  const sums = new Map<number, number>();
  for (const { base_id, num } of gains) sums.set(base_id, (sums.get(base_id) ?? 0) + num);
  return [...sums].map(([base_id, num]) => ({ base_id, num }));
}

/** What the player calls a currency, by its label, or an item. */
export const nameOf = ({ label = 'item', base_id = 0 }: { label?: string; base_id?: number }): string =>
  label === 'item' ? rows[base_id].name : currencies[idsByLabel.get(label)!].desc;

/** What a merchant gives for so many of an item. */
export const priceOf = (baseId: number, count: number): Gain[] =>
  (rows[baseId].sell_prize || []).map(({ label, num }) => gainOf(`${label},${num! * count}`));

/** What a gift lets one choose from. */
export const choicesIn = (baseId: number): NonNullable<Row['select_items']> => rows[baseId].select_items ?? [];

/** God animals begin on their first level. */
const firstLevel = { type: 5, target: 0, value: 1, desc: '' };

/** An item of the tables, as it comes to a player; `more` tells what is different. */
export function item(id: number, base_id: number, more: Partial<Item> = {}): Item {
  const { color } = rows[base_id];
  const exattr = isGodAnimal(base_id) ? [firstLevel] : [];
  return { ...emptyRecord(answers[17000].items[0]), id, base_id, color, quantity: 1, exattr, ...more };
}
