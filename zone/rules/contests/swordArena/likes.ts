/** How many like one of the best three in a week: players, and people of other zones, who become more each day. */
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import { Random } from '../../../battle/random.ts';
import type { Zone } from '../../../zone.ts';
import { weekStart } from '../../calendar.ts';
import { standings } from './standings.ts';

/** So many of the best can be liked. */
export const mostLiked = 3;
const [fewest, most] = [20, 60];

export function crowdOf(number: number, zone: Zone): number {
  const { week } = standings(zone);
  const days = (zone.seconds - weekStart(zone.now())) / daySeconds;
  const players = zone.store.all().filter(({ sword_arena }) => sword_arena.week === week && sword_arena.liked.includes(number)).length;
  return Math.floor(days * new Random(number + week).between(fewest, most)) + players;
}
