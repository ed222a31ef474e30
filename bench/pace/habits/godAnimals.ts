/*
 * Takes the free draws and combines pieces before it ranks the animals, so that new ones can
 * compete for places in the same visit. Deployed animals are then strengthened, and after them the
 * places themselves.
 */
import combining from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import { MPOS_SGC } from '../../../src/features/companions/godAnimals/rules.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { freeDraws, today } from '../../../zone/rules/companions/godAnimals/draws.ts';
import { isDeployed } from '../../../zone/rules/companions/godAnimals/growth.ts';
import { isPlaceOpen, isReady, pairIds } from '../../../zone/rules/companions/godAnimals/tables.ts';
import { levelFor } from '../../../zone/rules/functions.ts';
import { levelOf } from '../../../zone/rules/heroes/growth.ts';
import type { Item } from '../../../zone/rules/items.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const pieces = Object.keys(combining[6]).map(Number);
/**
 * Colour decides before stars: colour 5 without stars goes before colour 4 with nine. Star levels
 * only settle ties.
 */
const byWorth = (one: Item, other: Item) =>
  other.color - one.color || levelOf(other, IEquipAttrType.godStar) - levelOf(one, IEquipAttrType.godStar);

/** Searches for nothing, makes wholes of pieces, fills his places with the best of each kind, and brings these on alike. */
export function godAnimals(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.lev < levelFor(FunOpenType.GOD_ANIMAL)) return;
  while (today(role, zone).free < freeDraws && player.ask(31402, { type: 1, times: 1 }, 8));
  for (const pieces_bid of pieces) while (player.ask(17055, { pieces_bid, num: 1 }));
  for (const id of pairIds) if (isReady(role, id)) player.ask(31308, { id });
  // The list is already sorted, so the first of each base_id is the best one, and no kind takes
  // two places.
  const kinds = role.god_animals.toSorted(byWorth).filter((one, index, all) => all.findIndex(({ base_id }) => base_id === one.base_id) === index);
  for (const [index, { id }] of kinds.slice(0, MPOS_SGC).entries()) {
    // Places count from 1 where the index counts from 0. An animal that is already deployed isn't
    // moved, even if its rank has changed.
    if (isPlaceOpen(index + 1, role.lev) && !isDeployed(role, id)) player.ask(31307, { id, pos: index + 1 });
  }
  // Looked up anew for each request: with levels 3, 5 and 5, the first is raised until it catches
  // up.
  const lowest = () => role.god_animals.filter(({ id }) => isDeployed(role, id))
    .toSorted((one, other) => levelOf(one, IEquipAttrType.godStren) - levelOf(other, IEquipAttrType.godStren))[0];
  // Ends at the first refusal for the lowest, or at once if none is deployed.
  while (lowest() && player.ask(31303, { id: lowest().id }));
  for (const { id } of role.god_places) while (player.ask(31304, { id }));
}
