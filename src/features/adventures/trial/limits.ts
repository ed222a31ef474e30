/** In the trial, how strong a borrowed hero may be, measured by the player's strongest one. */
export const strongestShare = 1.2;
