/** The garden in which food for spirit animals grows. */
import type { Answer } from '../../../../src/net/schema/index.ts';
import { gainOf, type Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { AnimalGarden } from '../../../roles/companions/spiritAnimals.ts';
import { enclosureRow, enclosureTypes, gardens } from './tables.ts';

/** Whoever first sees his garden finds it full. */
export const gardenOf = (role: Role, now: number): AnimalGarden => role.animal_garden ??= {
  lv: 1, collected: now - gardens[1]!.time_limit, claimed: [], enclosures: enclosureTypes.map(type => ({ type, lv: 0, grown: [0, 0] })),
};

type Enclosure = AnimalGarden['enclosures'][number];

/** What grows in an enclosure, and how many seconds one takes. */
function products({ type, lv }: Enclosure): { base_id: number; seconds: number }[] {
  const { items_one, time_one, items_two, time_two } = enclosureRow(type, lv)!;
  return [[items_one, time_one] as const, [items_two, time_two] as const]
    .flatMap(([[item], seconds]) => item ? [{ base_id: gainOf(item).base_id, seconds }] : []);
}

/** For how long a product has been growing by now, as far as there is room. */
const timeOf = ({ lv, collected }: AnimalGarden, grown: number, now: number) => Math.min(now - collected + grown, gardens[lv]!.time_limit);

/** What waits in an enclosure: whole units only. */
function produceOf(garden: AnimalGarden, enclosure: Enclosure, now: number): Gain[] {
  return products(enclosure).map(({ base_id, seconds }, index) => ({ base_id, num: Math.floor(timeOf(garden, enclosure.grown[index], now) / seconds) }))
    .filter(({ num }) => num > 0);
}

/** Takes all of it; what hasn't ripened grows on, unless it had run out of room. */
export function collect(garden: AnimalGarden, now: number): Gain[] {
  const gains = garden.enclosures.flatMap(one => produceOf(garden, one, now));
  for (const enclosure of garden.enclosures) {
    products(enclosure).forEach(({ seconds }, index) => {
      const time = timeOf(garden, enclosure.grown[index], now);
      enclosure.grown[index] = time < gardens[garden.lv]!.time_limit ? time % seconds : 0;
    });
  }
  garden.collected = now;
  return gains;
}

/** As clients are told of it. */
export function describeGarden(role: Role, now: number): Answer<32019> {
  const garden = gardenOf(role, now);
  return {
    home_lv: garden.lv, last_time: garden.collected, home_lv_list: garden.claimed.map(home_lv => ({ home_lv })),
    enclosure_list: garden.enclosures.map(one => ({
      type: one.type, lv: one.lv, list: produceOf(garden, one, now).map(gain => ({ ...gain, bind: 0 })),
      type_remain_list: one.grown.map((sec, index) => ({ id: index + 1, sec })),
    })),
  };
}

/** The energy of all enclosures together: the battle pass counts it. */
export const energyOf = ({ animal_garden }: Readonly<Role>): number =>
  (animal_garden?.enclosures ?? []).reduce((sum, { type, lv }) => sum + enclosureRow(type, lv)!.current_reiki, 0);
