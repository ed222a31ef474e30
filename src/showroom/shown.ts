/** What the showroom shows, as long as no tables name heroes and items: the build paints just these. */

/** By their models. */
export const heroes = ['110101', '210101', '310101'];

