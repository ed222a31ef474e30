/** What the zone's people have besides heroes: whoever builds a new way to grow gives it to them too, as much as fits their level. */
import type { Random } from '../battle/random.ts';
import { keepAnimals } from '../animals/people.ts';
import { giveDestiny } from '../heroes/destiny.ts';
import { dressInWeapons } from '../heroes/divineWeapons.ts';
import { dressInEquipment } from '../heroes/equipment.ts';
import { learnArts } from '../guilds/guildSkills.ts';
import { dressInSwords } from '../heroes/flyingSwords.ts';
import { dressInSkins } from '../heroes/heroSkins.ts';
import { dressInJade } from '../heroes/jade.ts';
import { dressInMagicWeapons } from '../heroes/magicWeapons.ts';
import { dressUp } from '../looks.ts';
import { raiseRealm } from '../realm.ts';
import type { Role } from '../role.ts';
import { dressInSeals } from '../heroes/seals.ts';
import { dressInSilk } from '../heroes/silkBags.ts';
import { growTogether } from '../teams/levels.ts';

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
];
