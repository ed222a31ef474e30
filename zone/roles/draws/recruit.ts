import type { Answer } from '../../../src/net/schema/index.ts';
import type { DrawCount } from '../../rules/draws.ts';

export const draws = () => ({
  /** Its draws, by the kinds of pools; and from when on a famous one is free, in seconds. */
  draws: {} as Record<number | string, DrawCount>,
  free_famous_time: 0,
  /** The magic weapon that is certain in a week: one, or one of three; and the draws that were made for that. */
  weapon_choice: { term: 0, option: 0, ids: [] as { id: number }[], progress: 0 },
  /** The chosen cell of the wheel of spirit animals, and the luck there. */
  animal_wheel: { grid: 0, luck: 0 },
  /** Who waits at the general office to take the place of a hero. */
  hero_swap: null as { id: number; base_id: number } | null,
  card_draws: {} as Record<number, Answer<30420>['draw_list'][number]>,
  /** The most recruit points that it can gather. */
  call_score_max: 1000,
});
