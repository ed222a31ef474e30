/** Roles from before god animals could be drawn know them by other ids, and in other colours. */
import { EItmGp } from '../../../../src/core/lists/BackpackConst.ts';
import type { Role } from '../../../role.ts';
import { colorOf, groupOf, isItem } from '../../items.ts';

const formerly = (base_id: number): number => base_id > 1_300_000 && base_id < 1_300_100 ? base_id + 11_740_000 : base_id;

export function renameKinds(role: Role): void {
  for (const one of role.god_animals) one.base_id = formerly(one.base_id);
  const pieces = role.items.filter(({ base_id }) => isItem(base_id) && groupOf(base_id) === EItmGp.gp14);
  for (const one of [...role.god_animals, ...pieces]) one.color = colorOf(one.base_id);
  for (const shop of Object.values(role.drawn_shops)) for (const ware of shop?.list ?? []) ware.base_id = formerly(ware.base_id);
}
