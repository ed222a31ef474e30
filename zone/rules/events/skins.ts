/** Dresses that events sell: one that the player lacks. */
import table from '../../../resource/config/game/hero_skin_data.json' with { type: 'json' };
import type { Role } from '../../role.ts';

interface Skin {
  hero_id: number;
  skin_id: number;
  item_id: number;
}

/** Those that are worn for good. */
export const skins: Skin[] = Object.values(table.skin).filter(({ item_id, time }) => item_id && !time);

/** The dress that an item is. */
export const skinOf = (item: number): Skin | undefined => skins.find(({ item_id }) => item_id === item);

/** The item of the first one that a player neither has nor keeps in his bag, nor can get elsewhere; 0 when there is none. */
export const missingSkin = (role: Readonly<Role>, elsewhere: readonly number[] = []): number => skins.find(({ hero_id, skin_id, item_id }) =>
  !elsewhere.includes(item_id) && !role.count(item_id) && !role.hero_skins.some(one => one.base_id === hero_id && one.skin_id === skin_id))?.item_id ?? 0;
