import type { Answer } from '../../src/net/schema/index.ts';
import { answer, type Desk, type Feature } from '../desk.ts';
import { isMagicWeapon } from '../items.ts';
import type { Role } from '../role.ts';

const listMagicWeapons = (role: Role): Answer<32000> =>
  ({ lv: 0, val: 0, magic_weapon_list: role.magic_weapons, resonance_list: [] });

const desk = {
  32000: listMagicWeapons,
  32002: (role, { item_id }) => {
    if (!isMagicWeapon(item_id)) return { res: 0, msg: '这不是法宝', item_id, star: 0 };
    const isKnown = role.magic_weapons.some(one => one.item_id === item_id);
    if (isKnown || !role.count(item_id)) return { res: 0, msg: isKnown ? '法宝已激活' : '法宝不足', item_id, star: 0 };
    role.spend(item_id, 1);
    role.magic_weapons.push({ item_id, star: 0 });
    return { res: 1, msg: '', item_id, star: 0 };
  },
} satisfies Desk;

/** Magic weapons: a copy of one activates it. */
export const magicWeapons = { desk, missed: role => [answer(32000, listMagicWeapons(role))] } satisfies Feature;
