/** What the zone's people have besides heroes: whoever builds a new way to grow gives it to them too, as much as fits their level. */
import type { Random } from './battle/random.ts';
import { giveDestiny } from './destiny.ts';
import { dressInWeapons } from './divineWeapons.ts';
import { dressInEquipment } from './equipment.ts';
import { learnArts } from './guildSkills.ts';
import { dressInSwords } from './flyingSwords.ts';
import { dressInSkins } from './heroSkins.ts';
import { dressInJade } from './jade.ts';
import { dressInMagicWeapons } from './magicWeapons.ts';
import { raiseRealm } from './realm.ts';
import type { Role } from './role.ts';
import { dressInSeals } from './seals.ts';
import { dressInSilk } from './silkBags.ts';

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
];
