/** Where a hero's head is shown: it decides how an empty cell looks, and what a tap does. */
export const itemType = { normal: 0, adventureHero: 1, heroTran: 2, dzrHero: 3 } as const;
export type HeroHeadType = (typeof itemType)[keyof typeof itemType];
