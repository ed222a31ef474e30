/** Deployed god animals strike in battles: each in the round of its place, after the spirit animal there. */
import { IEquipAttrType } from '../../../../src/core/lists/BackpackConst.ts';
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import type { Companion } from '../../../battle/sides.ts';
import type { Aim, Deed } from '../../../battle/skills.ts';
import type { Role } from '../../../role.ts';
import { levelOf } from '../../heroes/growth.ts';
import type { Item } from '../../items.ts';
import { skillRow } from './tables.ts';

/** Whom each strikes. */
const prey: Record<number, Exclude<Aim, 'struck'>> = {
  13040010: 'front', 13040020: 'one', 13040030: 'back', 13040040: 'weakest', 13040050: 'three', 13040060: 'column', 13040070: 'all',
};

/** Each level makes its blow so much harder. */
const growth = .01;

export function deedsOf(one: Item): Deed[] {
  const { hurt, lightning } = skillRow(one);
  const factor = 1 + growth * (levelOf(one, IEquipAttrType.godStren) - 1);
  const blow: Deed = { hurt: hurt * factor, to: prey[one.base_id] };
  return lightning ? [blow, { lightning: lightning * factor, isCertain: true }] : [blow];
}

/** By place, with the attributes that heroes lend them. What is seen of the skill is the same at each star. */
export const godCompanions = ({ god_places, god_animals }: Pick<Role, 'god_places' | 'god_animals'>, attributes: AttributeMap): Companion[] =>
  god_places.flatMap(({ id, pos }) => {
    const one = god_animals.find(entry => entry.id === id);
    return one ? [{ pos, base_id: one.base_id, skill: one.base_id * 10 + 1, deeds: deedsOf(one), attributes }] : [];
  });
