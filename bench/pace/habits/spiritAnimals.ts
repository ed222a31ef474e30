import wheel from '../../../resource/config/game/spirit_animal_rotate_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import {
  costKeyArr, SpiritAnimalDeployType, SpiritAnimalFeedType,
} from '../../../src/features/companions/spiritAnimals/SpiritAnimalConst.ts';
import { bookStar, isAwakeningDue } from '../../../zone/rules/companions/animals/growth.ts';
import { isPlaceOpen } from '../../../zone/rules/companions/animals/places.ts';
import { animalIds, enclosureRow, places, stageRow, terms } from '../../../zone/rules/companions/animals/tables.ts';
import { levelFor } from '../../../zone/rules/functions.ts';
import { gainOf } from '../../../zone/rules/items.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const bell = gainOf(wheel.spiritAnimalRotateCfgVo[3].val[0]).base_id;

/** Keeps his garden, wakes the animals for which he has the pieces, brings the best of them on, and takes them along. */
export function spiritAnimals(player: DailyPlayer): void {
  const { role } = player;
  if (role.lev < levelFor(FunOpenType.SPIRIT_ANIMAL)) return;
  while (role.count(bell) && player.ask(30407, { type: role.count(bell) < 10 ? 1 : 10 }, 8));
  player.ask(32022, {});
  while (player.ask(32020, {}));
  const garden = role.animal_garden;
  for (let lv = 1; garden && lv <= garden.lv; lv++) if (!garden.claimed.includes(lv)) player.ask(32021, { home_lv: lv });
  for (const { type, lv } of garden?.enclosures ?? []) {
    const next = enclosureRow(type, lv + 1);
    if (next && garden!.lv >= next.home_lv && role.fc >= next.fight_num) player.ask(32023, { type });
  }
  for (const { term_id } of terms) player.ask(32025, { term_id });
  for (const base_id of animalIds) while (player.ask(32012, { base_id }));
  // Food goes to who has come furthest, so that he rises.
  for (const { base_id, stage, ...animal } of role.spirit_animals.toSorted((one, other) => other.stage - one.stage)) {
    if (isAwakeningDue({ base_id, stage, ...animal })) player.ask(32014, { base_id });
    while (bookStar(role, base_id) < animal.star && player.ask(32016, { base_id }));
    for (const key of costKeyArr) {
      const material_id = stageRow(base_id, stage)![`${key}_base`];
      if (role.count(material_id)) player.ask(32013, { base_id, feed_type: SpiritAnimalFeedType.all, material_id });
    }
  }
  const idle = role.spirit_animals.filter(({ base_id }) => !role.animal_places.some(one => one.base_id === base_id));
  for (const pos of Object.keys(places).map(Number)) {
    const isFree = isPlaceOpen(role, pos) && !role.animal_places.some(one => one.pos === pos);
    if (isFree && idle.length) player.ask(32018, { type: SpiritAnimalDeployType.up, base_id: idle.shift()!.base_id, pos });
  }
}
