import { embattleHelpType } from '../../../src/core/lists/EmbattleConst.ts';
import { answer, type Desk, type Feature, type Message, push, refuse } from '../../desk.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { drop, isLendingKind, listsOf, pick } from '../../people/lending.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

const done = { res: 1, msg: '' };
const kinds = [embattleHelpType.emdless, embattleHelpType.singCamp];

const desk = {
  14020: (role, { type }, zone) => listsOf(role, type, zone),
  14021: (role, { type, hero_id }) => {
    if (!isLendingKind(type)) refuse(14021, '无法派遣');
    role.lending.lent[type] = heroOf(role, hero_id, 14021).id;
    return { ...done, type };
  },
  14022: (role, { type, role_id }, zone) => {
    if (!isLendingKind(type)) refuse(14022, '无法借用');
    pick(role, type, role_id, zone);
    return { ...done, type, role_id };
  },
  14023: (role, { type, role_id }) => {
    drop(role, type, role_id);
    return { ...done, type, role_id };
  },
} satisfies Desk;

/** Heroes lent between players, for the trial and the towers of the factions. */
export const lending = {
  desk,
  newDay(role: Role, zone: Zone) {
    for (const type of kinds) push(role, 14020, listsOf(role, type, zone));
  },
  missed: (role: Role, zone: Zone): Message[] => kinds.map(type => answer(14020, listsOf(role, type, zone))),
} satisfies Feature;
