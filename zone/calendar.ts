/** Days since the first of 1970, by the clock of this place. */
export function dayOf(now: number): number {
  return Math.floor((now / 60_000 - new Date(now).getTimezoneOffset()) / 1440);
}

/** Mondays since then. */
export function weekOf(now: number): number {
  return Math.floor((dayOf(now) + 3) / 7);
}
