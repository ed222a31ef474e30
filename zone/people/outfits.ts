/** What the zone's people have besides heroes: whoever builds a new way to grow gives it to them too, as much as fits their level. */
import type { Random } from '../battle/random.ts';
import { keepAnimals } from '../rules/companions/animals/people.ts';
import { keepArtefacts } from '../rules/companions/godAnimals/people.ts';
import { giveDestiny } from '../rules/heroes/destiny.ts';
import { dressInWeapons } from '../rules/heroes/divineWeapons.ts';
import { dressInEquipment } from '../rules/heroes/equipment.ts';
import { learnArts } from '../rules/guilds/guildSkills.ts';
import { dressInSwords } from '../rules/heroes/flyingSwords.ts';
import { dressInSkins } from '../rules/heroes/heroSkins.ts';
import { dressInJade } from '../rules/heroes/jade.ts';
import { dressInMagicWeapons } from '../rules/heroes/magicWeapons.ts';
import { dressUp } from '../rules/home/looks.ts';
import { raiseRealm } from '../rules/goals/realm.ts';
import type { Role } from '../role.ts';
import { dressInSeals } from '../rules/heroes/seals.ts';
import { dressInSilk } from '../rules/heroes/silkBags.ts';
import { growTogether } from '../rules/social/teams/levels.ts';

/** Each gets its own luck, so that a new one changes nobody's other things. */
export const outfits: readonly ((role: Role, random: Random) => void)[] = [
  dressInEquipment,
  dressInWeapons,
  dressInSilk,
  dressInJade,
  dressInSwords,
  dressInSeals,
  dressInSkins,
  giveDestiny,
  dressInMagicWeapons,
  raiseRealm,
  learnArts,
  dressUp,
  keepAnimals,
  growTogether,
  keepArtefacts,
];
