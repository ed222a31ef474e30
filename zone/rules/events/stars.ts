/** Stars that heroes reach while an event runs. */
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Role } from '../../role.ts';
import { type EventRun, isDuring } from './runs.ts';

/** A hero was raised to the star that it has now. */
export function reachStar(role: Role, { base_id: hero, star }: HeroInfo): void {
  (role.stars_on[role.day] ??= []).push({ hero, star });
}

/** Which heroes, by their kinds, have reached which stars. */
export const starsDuring = ({ stars_on }: Readonly<Role>, run: Readonly<EventRun>): { hero: number; star: number }[] =>
  Object.entries(stars_on).flatMap(([day, reached = []]) => isDuring(Number(day), run) ? reached : []);
