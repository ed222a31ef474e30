/** Skins: all heroes of a kind wear the same one, and gain by all that the player has for them. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_skin_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { SkinRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { Random } from '../../battle/random.ts';
import { push } from '../../desk.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';

const rows: SkinRow[] = Object.values(table.skin);
const goods = items.get_data as unknown as Record<number, { attr?: AttributeMap } | undefined>;

/** A hero's own looks. */
const none = { skin_id: 0, expire: 0 };

/** What a kind of hero can wear; its own looks first. */
export const skinsOf = ({ hero_skins }: Readonly<Role>, baseId: number): Answer<20045>['active_skin_list'] =>
  [none, ...hero_skins.filter(one => one.base_id === baseId).map(({ skin_id, expire }) => ({ skin_id, expire }))];

/** What a kind of hero wears. */
export const skinOn = ({ worn_skins }: Readonly<Role>, baseId: number): number => worn_skins[baseId] ?? none.skin_id;

/** Has all heroes of a kind wear a skin. */
export function wearSkin(role: Role, baseId: number, skinId: number): void {
  role.worn_skins[baseId] = skinId;
  for (const hero of role.heroes) if (hero.base_id === baseId) hero.skin_id = skinId;
}

/** The skin that an item holds. */
export const skinIn = (itemId: number): SkinRow | undefined => rows.find(row => row.item_id === itemId && row.skin_id);

/** Takes a skin out of its item, for good or for a time; answers whether that was of any use. */
export function unpackSkin(role: Role, itemId: number, now: number): boolean {
  const skin = skinIn(itemId);
  if (!skin) return false;
  const { hero_id: base_id, skin_id, time } = skin;
  let owned = role.hero_skins.find(one => one.base_id === base_id && one.skin_id === skin_id);
  if (owned && !owned.expire) return false;
  if (!owned) role.hero_skins.push(owned = { base_id, skin_id, expire: now });
  owned.expire = time && Math.max(owned.expire, now) + time;
  push(role, 20049, { op_type: 1, base_id: itemId });
  return true;
}

/** What is over comes off; answers of which kinds. */
export function endSkins(role: Role, now: number): number[] {
  const isOver = ({ expire }: Role['hero_skins'][number]) => expire > 0 && expire <= now;
  const over = role.hero_skins.filter(isOver);
  if (!over.length) return [];
  role.hero_skins = role.hero_skins.filter(one => !isOver(one));
  for (const { base_id, skin_id } of over) if (skinOn(role, base_id) === skin_id) wearSkin(role, base_id, none.skin_id);
  return over.map(({ base_id }) => base_id);
}

/** What the skins of its kind give to a hero, worn or not. */
export function skinGains({ base_id }: HeroInfo, { hero_skins }: Pick<Role, 'hero_skins'>): AttributeMap {
  const owned = hero_skins.filter(one => one.base_id === base_id);
  return together(...owned.map(({ skin_id }) => goods[rows.find(row => row.hero_id === base_id && row.skin_id === skin_id)!.item_id]?.attr));
}

/** Who has come further has more of them. */
export function dressInSkins(role: Role, random: Random): void {
  for (const { hero_id, skin_id } of rows) {
    const isWanted = skin_id && role.heroes.some(one => one.base_id === hero_id) && random.next() < role.lev / 100;
    if (!isWanted || skinOn(role, hero_id)) continue;
    role.hero_skins.push({ base_id: hero_id, skin_id, expire: 0 });
    wearSkin(role, hero_id, skin_id);
  }
}
