import type { Answer } from '../../../src/net/schema/index.ts';
import type { Gain } from '../../rules/items.ts';

/** A cell of a floor, as the client knows it. */
export type AdventureCell = Answer<11060>['grid_list'][number];

/** One way through the floors: who went, how far they are, and what they carry. */
export interface AdventureRun {
  /** Decides what lies behind the cells. */
  seed: number;
  /** In seconds. */
  end_time: number;
  floor: number;
  cells: AdventureCell[];
  /** Who went in, with the share of life that each has left. */
  heroes: { id: number; life: number }[];
  /** Who fights; 0 for nobody. */
  fighter: number;
  /** The share of life that a wounded guard has left, by its cell. */
  wounds: Record<number, number>;
  /** What lies on a cell and waits to be taken. */
  finds: Record<number, Gain[]>;
  /** How far the quizzes of this floor are. */
  quizzes: Record<number, { asked: number; right: number; is_open: boolean }>;
  /** The goods that were bought, and how often the merchant was called. */
  sold: number[];
  calls: number;
  kills: number;
  /** The kills whose reward was taken. */
  claimed: number[];
  life_potion: number;
  soul_potion: number;
  call_shop: number;
  /** So many potions may still be used. */
  left_life_potion: number;
  left_soul_potion: number;
  buffs: Record<number, number>;
  is_skip: number;
  /** From when on, in ms, the stairs of this floor can be taken. */
  stairs_from?: number;
}

export const adventure = () => ({
  adventure: {
    run: undefined as AdventureRun | undefined,
    /** The farthest floor so far, and the kills on the way there. */
    best: { floors: 0, kills: 0 },
  },
});
