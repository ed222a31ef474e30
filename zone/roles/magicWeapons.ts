export const magicWeapons = () => ({
  /** Those that are activated. */
  magic_weapons: [] as { item_id: number; star: number }[],
});
