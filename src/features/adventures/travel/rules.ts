/** What bounties ask for and cost: client and zone reckon with the same rules. */

export interface ConditionRow {
  condition_id: number;
  /** The lowest star that a hero must have; 0 where a faction is asked for. */
  star: number;
  realm: number;
}

/** What it costs to end a bounty at once that has between these minutes left. */
export interface SpeedUpRow {
  min_time: number;
  max_time: number;
  expend: number;
}

interface Traveller {
  star: number;
  realm: number;
}

export const fits = (row: ConditionRow, hero: Traveller): boolean => row.star ? hero.star >= row.star : hero.realm === row.realm;

/** Each condition needs somebody who fits; one hero may do for several. */
export const areMet = (conditions: readonly ConditionRow[], heroes: readonly Traveller[]): boolean =>
  conditions.every(row => heroes.some(hero => fits(row, hero)));

/** The weakest who suffice. Candidates come weakest first; nobody comes back where none will do. */
export function chooseHeroes<Hero extends Traveller>(conditions: readonly ConditionRow[], candidates: readonly Hero[]): Hero[] {
  const star = conditions.findLast(row => row.star)?.star ?? 0;
  const realms = conditions.filter(row => row.realm).map(row => row.realm);
  const strong = candidates.filter(hero => hero.star >= star);
  const leader = realms.map(realm => strong.find(hero => hero.realm === realm)).find(Boolean) ?? strong[0];
  const chosen = leader ? [leader] : [];
  for (const realm of realms) {
    const next = candidates.find(hero => hero.realm === realm);
    if (next && !chosen.some(hero => hero.realm === realm)) chosen.push(next);
  }
  return chosen;
}

/** In 仙玉; nothing where no row holds so many seconds. */
export const speedUpPrice = (rows: readonly SpeedUpRow[], left: number): number | undefined =>
  rows.find(row => left > 60 * row.min_time && left <= 60 * row.max_time)?.expend;
