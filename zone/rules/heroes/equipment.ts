/** Equipment: where it is worn, and what it and its suits do. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import suitTable from '../../../resource/config/game/hero_eqm_data.json' with { type: 'json' };
import { EItmGp } from '../../../src/core/lists/BackpackConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';

const rows = items.get_data as unknown as Record<number, { group: number; type: number; attr: AttributeMap } | undefined>;
const suits: Record<number, { suit_id: number } | undefined> = suitTable.suitMap;
/** What a number of pieces of a suit gives. */
const suitGains = Object.values(suitTable.suitAttr) as unknown as { suit_id: number; num: number; attr: AttributeMap }[];

/** For weapon, clothes, hat and shoes: the types of the items are those of the places too. */
const places = [1, 2, 3, 4];

/** The place where a piece is worn; none for what is no equipment. */
export function placeOf(baseId: number): number | undefined {
  const row = rows[baseId];
  return row?.group === EItmGp.gp3 ? places.find(place => place === row.type) : undefined;
}

export function equipmentGains({ eqm_list }: HeroInfo): AttributeMap {
  const worn = eqm_list.map(({ base_id }) => suits[base_id]?.suit_id);
  return together(
    ...eqm_list.map(({ base_id }) => rows[base_id]?.attr),
    ...suitGains.filter(({ suit_id, num }) => worn.filter(one => one === suit_id).length >= num).map(({ attr }) => attr),
  );
}

/** The simplest pieces and the finest, as the forge makes one of the other. */
const [simplest, finest] = [1, 17];

/** Who has come further wears finer things; newcomers still lack some. */
export function dressInEquipment(role: Role, random: Random): void {
  const share = .4 + role.lev / 50;
  for (const hero of role.heroes) for (const pos of places) {
    if (random.next() > share) continue;
    const rank = Math.round(random.between(-.8, .8) + 3.4 + (role.lev - 45) * .145);
    const base_id = 5_000_000 + 1000 * Math.max(simplest, Math.min(finest, rank)) + 10 * pos;
    hero.eqm_list.push({ id: 100 * hero.id + 60 + pos, base_id, pos, exattr: [] });
  }
}
