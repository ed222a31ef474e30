/** What makes a hero himself: drawn by lot from his id, so that he always looks the same. */
import { lots } from '../lots.ts';

/** 1 the demonic way, 2 the immortal court, 3 the rebels, 4 the other world. */
export type Faction = 1 | 2 | 3 | 4;

export interface Look {
  faction: Faction;
  woman: boolean;
  robe: string;
  /** What shows below the robe. */
  under: string;
  /** Seams, belts and metal. */
  trim: string;
  /** Stones, eyes and light. */
  gem: string;
  hair: string;
  skin: string;
  /** Cuts and kinds, as numbers to choose by. */
  fringe: number;
  crown: number;
  tail: number;
  coat: number;
  weapon: number;
  beard: boolean;
  /** How tall he is, around 1. */
  stature: number;
}

/** Robe and what shows below it, in pairs that go together; seams; stones; hair. */
const palettes: Record<Faction, { robes: [string, string][]; trims: string[]; gems: string[]; hair: string[] }> = {
  1: {
    robes: [['#b8392f', '#f0cf8e'], ['#4a2438', '#d9634a'], ['#8f2440', '#f3c9a0'], ['#33303f', '#c8403a'],
      ['#c4562c', '#3b2433']],
    trims: ['#f0bd5c', '#e9a84a', '#f3d08a'], gems: ['#ff6a3d', '#ff4f5e', '#ffb03d'],
      hair: ['#2a2029', '#3a1d24', '#54222a', '#2a2029', '#d9d2cf'],
  },
  2: {
    robes: [['#f2e8d2', '#5d97bd'], ['#4d8fbe', '#fbf3dc'], ['#e9c46f', '#fffaf0'], ['#dfe9ee', '#d98f5c'],
      ['#3a6ea5', '#f6e3ae']],
    trims: ['#eebf58', '#f2cf78', '#d9a441'], gems: ['#5fd0ff', '#7fe0c0', '#ffd65c'],
      hair: ['#2b2733', '#2b2733', '#efe9e2', '#4a3526'],
  },
  3: {
    robes: [['#3f8f7f', '#eaf3dc'], ['#5f8440', '#f0eccb'], ['#2f6e66', '#f0c98a'], ['#8a6a3d', '#dfeecb'],
      ['#7fa86a', '#fdf4da']],
    trims: ['#e9efcf', '#f0cf7e', '#d7e6b4'], gems: ['#8ff0a8', '#7fe0c0', '#ffc861'],
      hair: ['#2c2430', '#4b3222', '#6a4526', '#2c2430'],
  },
  4: {
    robes: [['#6f5bb3', '#e8dcff'], ['#41478f', '#bfe0ff'], ['#9b55a8', '#ffe1f2'], ['#2f4f78', '#d9c4ff'],
      ['#b9a6e6', '#4b3f8a']],
    trims: ['#dfe4ff', '#f0cf8e', '#c9b8ff'], gems: ['#c58cff', '#7fd8ff', '#ff9ad8'],
      hair: ['#2a2440', '#ece8f2', '#4d3f86', '#7a3f6e', '#2a2440'],
  },
};

const skins = ['#ffe4cf', '#ffe0c8', '#fbd6b8', '#ffeadb'];

/** A hero's number begins with his faction; all others are drawn by lot. */
function factionOf(id: string, lot: number): Faction {
  const named = Number(/^([1-4])\d{5}/.exec(id)?.[1]);
  return (named || 1 + Math.floor(lot * 4)) as Faction;
}

export function lookOf(id: string): Look {
  const lot = lots(id);
  const pick = <T>(list: T[]): T => list[Math.floor(lot() * list.length)];
  const faction = factionOf(id, lot());
  const { robes, trims, gems, hair } = palettes[faction];
  const woman = lot() < .5;
  const [robe, under] = pick(robes);
  const number = () => Math.floor(lot() * 5040);
  return {
    faction, woman, robe, under, trim: pick(trims), gem: pick(gems), hair: pick(hair), skin: pick(skins),
    fringe: number(), crown: number(), tail: number(), coat: number(), weapon: number(),
    beard: !woman && lot() < .22, stature: (woman ? .96 : 1) + lot() * .07,
  };
}
