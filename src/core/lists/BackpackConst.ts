/** Where items lie, what kinds of them there are, and what the model of the bag tells. */

export const storageTypeGroup = { equip: 1, backpack: 2, warehouse: 3, godAnimal: 4 } as const;

/** The groups of items, as their table names them. */
export const EItmGp = {
  /** Ordinary items. */
  gp1: 1,
  /** Gifts. */
  gp2: 2,
  /** Equipment. */
  gp3: 3,
  /** Heroes, and pieces of them. */
  gp4: 4,
  /** Silk bags. */
  gp5: 5,
  /** Divine weapons. */
  gp11: 1111,
  /** God animals, and pieces of them. */
  gp13: 1113,
  gp14: 14,
  /** Two kinds that cells show like ordinary items. */
  gp17: 17,
  gp19: 19,
  /** Seals. */
  gp22: 22,
  /** Skins of heroes. */
  gp24: 24,
  /** Jade. */
  gp25: 25,
  gp26: 26,
  /** Red envelopes. */
  gp27: 27,
  /** Tools for ore. */
  gp28: 28,
  /** What lies in the maze. */
  gp29: 29,
  /** Their tips hide how many are owned. */
  gp30: 30,
  /** Mounts, and pieces of them. */
  gp31: 31,
  gp32: 32,
  /** Of a faction, and always with its mark. */
  gp33: 33,
  /** Magic weapons. */
  gp34: 34,
  /** Their tips show the ground of their quality. */
  gp35: 35,
  /** Pieces of spirit animals. */
  gp36: 36,
} as const;

// ---- events

/** The bag has come; entries were added or changed; entries are gone. */
export const BAGUPDATE_EVT = 'BAGUPDATE_EVT';
export const BAGUPDITEM_EVT = 'BAGUPDITEM_EVT';
export const BAGDELITEM_EVT = 'BAGDELITEM_EVT';
/** Carries an item that is to float up. */
export const ITEMFLOATTS_EVT = 'ITEMFLOATTS_EVT';
