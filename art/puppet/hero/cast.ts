/** The heroes who are known by name: how each of them looks. */
import type { Look } from './look.ts';

/** Who has a number belongs to the faction with which it begins. */
type Role = Omit<Look, 'faction'> & Partial<Look>;

const heroes: Record<string, Role> = {
  // ---- the demonic way
  103010: { woman: false, robe: '#5d4d55', under: '#c99f68', trim: '#d98c4a', gem: '#ff7a3d', hair: '#5c5662', skin: '#dca584',
    fringe: 'back', headwear: 'bull', tail: 'short', shoulders: 'armour', skirt: 'apron', weapon: 'hammer', beard: 'full',
    stature: 1.12 },
  103020: { woman: true, robe: '#2b2c3d', under: '#9d3346', trim: '#b9a06a', gem: '#ff6a5a', hair: '#2a2a3c', skin: '#ffe6d8',
    fringe: 'loose', headwear: 'loops', tail: 'short', shoulders: 'feathers', skirt: 'slit', weapon: 'crescent', stature: .93 },
  104010: { woman: true, robe: '#2f2844', under: '#b8384c', trim: '#e6b45e', gem: '#ff5468', hair: '#231d2d', skin: '#ffeae2',
    fringe: 'straight', headwear: 'lily', tail: 'straight', shoulders: 'collar', skirt: 'slit', weapon: 'lantern', stature: 1.01 },
  104020: { woman: true, robe: '#e2586c', under: '#ffe6d2', trim: '#f6c860', gem: '#ff9a3d', hair: '#8c3038', skin: '#ffe0cc',
    fringe: 'wave', headwear: 'loops', tail: 'curls', shoulders: 'collar', skirt: 'panel', weapon: 'gourd', mark: 'tipsy', stature: .97 },
  105020: { woman: false, robe: '#b9331f', under: '#ffcf74', trim: '#ffb638', gem: '#ff7a2a', hair: '#cf4326', skin: '#f7cba6',
    fringe: 'loose', headwear: 'flames', tail: 'short', shoulders: 'armour', skirt: 'panel', weapon: 'glaive', mark: 'brow',
    stature: 1.06 },
  105050: { woman: false, robe: '#35151f', under: '#8f2030', trim: '#ccd0da', gem: '#ff3a58', hair: '#f0edf1', skin: '#ffe9dc',
    fringe: 'loose', headwear: 'ponytail', tail: 'short', shoulders: 'collar', skirt: 'slit', weapon: 'scythe', mark: 'mask',
    stature: 1.03 },
  105060: { woman: true, robe: '#701334', under: '#f3d692', trim: '#f0c35a', gem: '#ffcf3d', hair: '#3b1424', skin: '#ffe6d6',
    fringe: 'parted', headwear: 'dragon', tail: 'straight', shoulders: 'feathers', skirt: 'apron', weapon: 'candle', mark: 'eye',
    stature: 1.05 },

  // ---- the immortal court
  203010: { woman: false, robe: '#2f5f94', under: '#f4e3b4', trim: '#e9b84e', gem: '#e2483a', hair: '#2a2631', skin: '#f3c9a4',
    fringe: 'back', headwear: 'helmet', tail: 'short', shoulders: 'armour', skirt: 'apron', weapon: 'spear', beard: 'goatee',
    stature: 1.1 },
  203020: { woman: true, robe: '#f3c79b', under: '#fffaf0', trim: '#e08a4a', gem: '#f07f3c', hair: '#5b382b', skin: '#ffe6d4',
    fringe: 'wave', headwear: 'flower', tail: 'braid', shoulders: 'collar', skirt: 'apron', weapon: 'gourd', stature: .92 },
  204030: { woman: true, robe: '#b9dff3', under: '#ffffff', trim: '#86aede', gem: '#4fbcff', hair: '#9cc4e8', skin: '#fff0ea',
    fringe: 'parted', headwear: 'snow', tail: 'straight', shoulders: 'fur', skirt: 'panel', weapon: 'parasol', stature: 1 },
  204080: { woman: false, robe: '#e5b04e', under: '#fff6df', trim: '#a8642c', gem: '#e5533d', hair: '#f7f4ec', skin: '#fbd6b8',
    fringe: 'back', headwear: 'antlers', tail: 'short', shoulders: 'collar', skirt: 'panel', weapon: 'cane', beard: 'long',
    stature: .98 },
  205010: { woman: false, robe: '#f5f2ea', under: '#2f3d4a', trim: '#c9353a', gem: '#4f9fd0', hair: '#25222c', skin: '#ffe4cf',
    fringe: 'long', headwear: 'crane', tail: 'side', shoulders: 'collar', skirt: 'panel', weapon: 'sword', stature: 1.05 },
  205020: { woman: true, robe: '#cfeadb', under: '#ffffff', trim: '#dfb455', gem: '#3fbf94', hair: '#2b2631', skin: '#ffeadb',
    fringe: 'parted', headwear: 'crown', tail: 'straight', shoulders: 'collar', skirt: 'slit', weapon: 'whisk', mark: 'brow',
    stature: 1.02 },
  205030: { woman: false, robe: '#3549a0', under: '#ffe68a', trim: '#f2c84a', gem: '#ffd940', hair: '#262c50', skin: '#fbd6b8',
    fringe: 'loose', headwear: 'storm', tail: 'short', shoulders: 'armour', skirt: 'slit', weapon: 'glaive', stature: 1.07 },

  // ---- the rebels
  302020: { woman: true, robe: '#a3cc58', under: '#fff7c9', trim: '#f3dc6a', gem: '#e8c23a', hair: '#6a4526', skin: '#ffe0c8',
    fringe: 'straight', headwear: 'fireflies', tail: 'braid', shoulders: 'collar', skirt: 'panel', weapon: 'lantern', stature: .9 },
  303010: { woman: true, robe: '#8a4a30', under: '#ecd2a2', trim: '#c7a250', gem: '#ff9b45', hair: '#3b2520', skin: '#e3ad87',
    fringe: 'back', headwear: 'band', tail: 'braid', shoulders: 'armour', skirt: 'apron', weapon: 'hammer', stature: 1.05 },
  304010: { woman: false, robe: '#5f7d3a', under: '#eadfae', trim: '#d9c27a', gem: '#69c07a', hair: '#2c2430', skin: '#f5cba6',
    fringe: 'long', headwear: 'straw', tail: 'side', shoulders: 'straw', skirt: 'slit', weapon: 'spear', stature: 1.03 },
  304020: { woman: true, robe: '#f2f6e8', under: '#86b96e', trim: '#9dbf6a', gem: '#6fcf8a', hair: '#8a5a33', skin: '#ffe4cf',
    fringe: 'wave', headwear: 'wreath', tail: 'braid', shoulders: 'collar', skirt: 'apron', weapon: 'branch', stature: .97 },
  305010: { woman: false, robe: '#2b5660', under: '#d2bf92', trim: '#c9ac6a', gem: '#59b8b0', hair: '#332a33', skin: '#e8b48e',
    fringe: 'loose', headwear: 'band', tail: 'short', shoulders: 'collar', skirt: 'panel', weapon: 'blade', mark: 'scar', stature: 1.06 },
  305020: { woman: false, robe: '#74877a', under: '#d9dcc2', trim: '#b9c48a', gem: '#8ecf6a', hair: '#b4c0a6', skin: '#dcc7ac',
    fringe: 'back', headwear: 'moss', tail: 'short', shoulders: 'fur', skirt: 'apron', weapon: 'cane', beard: 'full', stature: 1.08 },
  305030: { woman: true, robe: '#ee7d36', under: '#fbe3a6', trim: '#f7c948', gem: '#2fa58a', hair: '#54201c', skin: '#ffe0c8',
    fringe: 'wave', headwear: 'phoenix', tail: 'curls', shoulders: 'feathers', skirt: 'apron', weapon: 'plume', mark: 'brow',
    stature: 1.04 },

  // ---- the other world
  403010: { woman: false, robe: '#2c3040', under: '#e9a24f', trim: '#e9b27a', gem: '#ffc23d', hair: '#e8953f', skin: '#fbd6b8',
    fringe: 'loose', headwear: 'ears', tail: 'short', shoulders: 'fur', skirt: 'apron', weapon: 'glaive', mark: 'stripes',
    stature: 1.11 },
  403020: { woman: false, robe: '#27386a', under: '#fdf3ea', trim: '#d8543c', gem: '#ff8a5a', hair: '#232c4e', skin: '#ffe4cf',
    fringe: 'long', headwear: 'ponytail', tail: 'side', shoulders: 'feathers', skirt: 'slit', weapon: 'plume', stature: 1 },
  404010: { woman: false, robe: '#5b82ab', under: '#e3eef5', trim: '#c9d9ea', gem: '#6fb7e8', hair: '#2c3550', skin: '#ffe9dc',
    fringe: 'long', headwear: 'veil', tail: 'side', shoulders: 'collar', skirt: 'slit', weapon: 'parasol', stature: 1.03 },
  404020: { woman: true, robe: '#eadcf7', under: '#7f6ab9', trim: '#d9b7e8', gem: '#a983e8', hair: '#cbbdec', skin: '#fff0ea',
    fringe: 'straight', headwear: 'moon', tail: 'curls', shoulders: 'collar', skirt: 'panel', weapon: 'crescent', stature: .97 },
  405010: { woman: false, robe: '#29346f', under: '#d9ccff', trim: '#d9c27a', gem: '#7fa8ff', hair: '#2a2440', skin: '#ffe4cf',
    fringe: 'wave', headwear: 'scholar', tail: 'short', shoulders: 'collar', skirt: 'panel', weapon: 'brush', stature: 1.03 },
  405020: { woman: true, robe: '#7a47aa', under: '#f0dcff', trim: '#f0cf7a', gem: '#b070ff', hair: '#3d2560', skin: '#ffe6da',
    fringe: 'parted', headwear: 'stars', tail: 'straight', shoulders: 'collar', skirt: 'slit', weapon: 'fan', mark: 'brow',
    stature: 1.02 },
  405030: { woman: false, robe: '#143f58', under: '#63cfcd', trim: '#8fe0d8', gem: '#3fd0d8', hair: '#2b9c9c', skin: '#e6efe6',
    fringe: 'long', headwear: 'coral', tail: 'side', shoulders: 'fur', skirt: 'apron', weapon: 'trident', mark: 'brow', stature: 1.08 },
};

const { 105060: candle, 204030: frost, 205010: crane, 305010: boatman, 305030: phoenix, 405020: star } = heroes;

/** The same heroes in the skins that they can wear. */
const skins: Record<string, Role> = {
  10506021: { ...candle, robe: '#d32a3c', under: '#ffe9c9', trim: '#ffd36a', hair: '#2a1620', headwear: 'phoenix', skirt: 'panel' },
  20403021: { ...frost, robe: '#ffc4d2', under: '#fff8f2', trim: '#f08fa8', gem: '#ff7d9c', hair: '#6b3a3f', headwear: 'wreath',
    tail: 'braid' },
  20501021: { ...crane, robe: '#31475f', under: '#f5f8fb', trim: '#c7dcec', gem: '#7fc4f0', headwear: 'straw', shoulders: 'fur' },
  30501021: { ...boatman, robe: '#23242e', under: '#7c2f35', trim: '#a7b0bd', gem: '#e0584a', headwear: 'veil', shoulders: 'straw' },
  30503021: { ...phoenix, robe: '#7fd0dc', under: '#ffe3f0', trim: '#ffc9dd', gem: '#ff86b4', hair: '#3a2b52', tail: 'straight' },
  40502021: { ...star, robe: '#eef1fa', under: '#a9b8e6', trim: '#c3cdea', gem: '#7f9bff', hair: '#e9ebf7', headwear: 'moon',
    shoulders: 'fur' },
};

/** She flies ahead of the bar while the game loads. */
const flyer: Role = { faction: 1, woman: true, robe: '#b8392f', under: '#f0cf8e', trim: '#e9a84a', gem: '#ff4f5e', hair: '#2a2029',
  skin: '#ffe0c8', fringe: 'straight', headwear: 'flower', tail: 'straight', shoulders: 'collar', skirt: 'panel', weapon: 'sword',
    stature: 1.03 };

/** She comes out of the red envelope. */
const wellWisher: Role = { faction: 2, woman: true, robe: '#d8322c', under: '#ffe9c4', trim: '#ffcf5a', gem: '#e8703a', hair: '#2a2029',
  skin: '#ffe6d6', fringe: 'straight', headwear: 'loops', tail: 'braid', shoulders: 'fur', skirt: 'panel', weapon: 'fan', stature: .95 };

/** He keeps the shops. */
const shopkeeper: Role = { faction: 2, woman: false, robe: '#2f6e66', under: '#f0e2c0', trim: '#e9b84e', gem: '#e2603a', hair: '#e9e4da', skin: '#f7cba6',
  fringe: 'back', headwear: 'scholar', tail: 'short', shoulders: 'fur', skirt: 'apron', weapon: 'fan', beard: 'long', stature: .98 };

/** She heals who meets her in the maze. */
const healer: Role = { faction: 2, woman: true, robe: '#e9f3ea', under: '#7cbfa0', trim: '#cfa95a', gem: '#f08aa0', hair: '#3a2d33',
  skin: '#ffe6d6', fringe: 'parted', headwear: 'flower', tail: 'braid', shoulders: 'collar', skirt: 'panel', weapon: 'fan', stature: .97 };

/** She leads new players through their first steps. */
const yindao: Role = { faction: 3, woman: true, robe: '#5fae93', under: '#fbf6e2', trim: '#f0cf7e', gem: '#7fe0c0', hair: '#2b2733',
  skin: '#ffe9dc', fringe: 'parted', headwear: 'wreath', tail: 'curls', shoulders: 'collar', skirt: 'slit', weapon: 'lantern', stature: 1 };

export const cast: Record<string, Role | undefined> = { ...heroes, ...skins, flyer, wellWisher, shopkeeper, healer, yindao };
