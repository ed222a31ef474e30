/** How somebody looks: as the cast tells, or drawn by lot from his id, so that he always looks the same. */
import { lots } from '../lots.ts';
import { cast } from './cast.ts';
import type { Faction, Fringe, Headwear, Look, Shoulders, Skirt, Tail, Weapon } from './look.ts';

/** Robe and what shows below it, in pairs that go together; seams; stones; hair. */
const palettes: Record<Faction, { robes: [string, string][]; trims: string[]; gems: string[]; hair: string[]; headwear: Headwear }> = {
  1: {
    robes: [['#b8392f', '#f0cf8e'], ['#4a2438', '#d9634a'], ['#8f2440', '#f3c9a0'], ['#33303f', '#c8403a'], ['#c4562c', '#3b2433']],
    trims: ['#f0bd5c', '#e9a84a', '#f3d08a'], gems: ['#ff6a3d', '#ff4f5e', '#ffb03d'],
    hair: ['#2a2029', '#3a1d24', '#54222a', '#2a2029', '#d9d2cf'], headwear: 'horns',
  },
  2: {
    robes: [['#f2e8d2', '#5d97bd'], ['#4d8fbe', '#fbf3dc'], ['#e9c46f', '#fffaf0'], ['#dfe9ee', '#d98f5c'], ['#3a6ea5', '#f6e3ae']],
    trims: ['#eebf58', '#f2cf78', '#d9a441'], gems: ['#5fd0ff', '#7fe0c0', '#ffd65c'],
    hair: ['#2b2733', '#2b2733', '#efe9e2', '#4a3526'], headwear: 'crown',
  },
  3: {
    robes: [['#3f8f7f', '#eaf3dc'], ['#5f8440', '#f0eccb'], ['#2f6e66', '#f0c98a'], ['#8a6a3d', '#dfeecb'], ['#7fa86a', '#fdf4da']],
    trims: ['#e9efcf', '#f0cf7e', '#d7e6b4'], gems: ['#8ff0a8', '#7fe0c0', '#ffc861'],
    hair: ['#2c2430', '#4b3222', '#6a4526', '#2c2430'], headwear: 'straw',
  },
  4: {
    robes: [['#6f5bb3', '#e8dcff'], ['#41478f', '#bfe0ff'], ['#9b55a8', '#ffe1f2'], ['#2f4f78', '#d9c4ff'], ['#b9a6e6', '#4b3f8a']],
    trims: ['#dfe4ff', '#f0cf8e', '#c9b8ff'], gems: ['#c58cff', '#7fd8ff', '#ff9ad8'],
    hair: ['#2a2440', '#ece8f2', '#4d3f86', '#7a3f6e', '#2a2440'], headwear: 'ears',
  },
};

const skins = ['#ffe4cf', '#ffe0c8', '#fbd6b8', '#ffeadb'];
const weapons: Weapon[] = ['sword', 'blade', 'spear', 'staff', 'fan', 'whisk', 'brush', 'lantern', 'glaive', 'parasol'];
const shoulders: Shoulders[] = ['collar', 'fur', 'collar', 'armour'];
const skirts: Skirt[] = ['panel', 'slit', 'apron'];
const women: { fringes: Fringe[]; tails: Tail[]; headwear: Headwear[] } = {
  fringes: ['parted', 'wave', 'straight', 'long'], tails: ['straight', 'side', 'braid', 'curls'], headwear: ['loops', 'flower', 'loops'],
};
const men: typeof women = {
  fringes: ['parted', 'wave', 'back', 'loose', 'long'], tails: ['straight', 'side', 'short', 'short'], headwear: ['pin', 'crown', 'pin'],
};

export function lookOf(id: string): Look {
  const lot = lots(id);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(lot() * list.length)];
  // A hero's number begins with his faction.
  const faction = Number(/^([1-4])\d{5}/.exec(id)?.[1] ?? pick([1, 2, 3, 4])) as Faction;
  const { robes, trims, gems, hair, headwear } = palettes[faction];
  const known = cast[id];
  if (known) return { faction, ...known };
  const woman = lot() < .5;
  const [robe, under] = pick(robes);
  const { fringes, tails, headwear: usual } = woman ? women : men;
  return {
    faction, woman, robe, under, trim: pick(trims), gem: pick(gems), hair: pick(hair), skin: pick(skins), fringe: pick(fringes),
    headwear: pick([headwear, ...usual]), tail: pick(tails), shoulders: pick(shoulders), skirt: pick(skirts), weapon: pick(weapons),
    ...woman ? { mark: 'brow' } : lot() < .2 && { beard: 'goatee' },
    stature: (woman ? .96 : 1) + lot() * .07,
  };
}
