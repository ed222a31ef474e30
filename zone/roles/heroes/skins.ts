export const heroSkins = () => ({
  /** The skins that it has, by the kinds of heroes that can wear them: when each is over, in seconds; 0 never. */
  hero_skins: [] as { base_id: number; skin_id: number; expire: number }[],
  /** What each kind of hero wears. */
  worn_skins: {} as Record<number, number | undefined>,
});
