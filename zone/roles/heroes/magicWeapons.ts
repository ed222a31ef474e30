export const magicWeapons = () => ({
  /** Those that are activated, and the resonances between them. */
  magic_weapons: [] as { item_id: number; star: number }[],
  weapon_resonances: [] as { group_id: number; star: number }[],
  /** The level of their book. */
  weapon_book_lev: 0,
});
