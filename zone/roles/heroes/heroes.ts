import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { hero } from '../../rules/heroes/heroes.ts';

/** Three go along from the start, in the main line-up. */
const first = [205010, 103010, 302020];

export const heroes = () => ({
  heroes: first.map((baseId, index) => hero(index + 1, baseId, { field_list: [{ type: embattleType.base }] })),
  /** The highest id that a hero ever had. None is given out again: a late request would reach another hero. */
  last_hero_id: first.length,
  /** How often it has bought room for more heroes. */
  room_purchases: 0,
  /** New ones of 3 stars are to be resolved at once. */
  resolves_by_itself: false,
  /** Who stands where, by the kinds of line-ups: places count from 1. */
  lineups: { [embattleType.base]: first.map((_, index) => ({ pos: index + 1, id: index + 1 })) } as Record<number, { pos: number; id: number }[]>,
});
