/** The words by which a hero's looks are told: each is a drawing in the files beside this one. */

/** 1 the demonic way, 2 the immortal court, 3 the rebels, 4 the other world. */
export type Faction = 1 | 2 | 3 | 4;

export type Fringe = 'parted' | 'wave' | 'straight' | 'back' | 'loose' | 'long';
export type Tail = 'straight' | 'side' | 'braid' | 'curls' | 'short';
export type Headwear = 'pin' | 'crown' | 'loops' | 'flower' | 'horns' | 'straw' | 'ears' | 'antlers' | 'band' | 'bull' | 'coral'
  | 'crane' | 'dragon' | 'fireflies' | 'flames' | 'helmet' | 'lily' | 'moon' | 'moss' | 'phoenix' | 'scholar' | 'snow' | 'stars'
  | 'storm' | 'veil' | 'wreath' | 'ponytail';
export type Mark = 'brow' | 'eye' | 'mask' | 'scar' | 'stripes' | 'tipsy';
export type Beard = 'goatee' | 'long' | 'full';
export type Shoulders = 'collar' | 'armour' | 'fur' | 'feathers' | 'straw';
export type Skirt = 'panel' | 'slit' | 'apron';
export type Weapon = 'sword' | 'blade' | 'spear' | 'staff' | 'fan' | 'whisk' | 'brush' | 'lantern' | 'glaive' | 'parasol' | 'hammer'
  | 'gourd' | 'scythe' | 'candle' | 'cane' | 'branch' | 'plume' | 'crescent' | 'trident';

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
  fringe: Fringe;
  headwear: Headwear;
  tail: Tail;
  shoulders: Shoulders;
  skirt: Skirt;
  weapon: Weapon;
  /** On the face. */
  mark?: Mark;
  beard?: Beard;
  /** How tall he is, around 1. */
  stature: number;
}
