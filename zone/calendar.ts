/** Days since the first of 1970, by the clock of this place. */
export function dayOf(now: number): number {
  return Math.floor((now / 60_000 - new Date(now).getTimezoneOffset()) / 1440);
}

/** Mondays since then, up to such a day. */
export const weekOfDay = (day: number): number => Math.floor((day + 3) / 7);

export const weekOf = (now: number): number => weekOfDay(dayOf(now));

/** When the week of a moment began, in seconds. */
export function weekStart(now: number): number {
  const monday = new Date(now);
  monday.setHours(0, 0, 0, 0);
  monday.setDate(monday.getDate() - (monday.getDay() + 6) % 7);
  return monday.getTime() / 1000;
}
