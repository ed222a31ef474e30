import type { SpiritAnimalInfo } from '../../../src/net/schema/companions/spiritAnimals.ts';
import type { passTerm } from '../goals/passes.ts';

export const animals = () => ({
  spirit_animals: [] as SpiritAnimalInfo[],
  /** Their entries in the handbook, and where they are deployed. */
  animal_book: [] as { base_id: number; star: number }[],
  animal_places: [] as { pos: number; base_id: number }[],
  /** None until its owner first sees it. */
  animal_garden: undefined as AnimalGarden | undefined,
  /** Terms of the garden's pass, by their numbers. */
  animal_pass: {} as Record<number, ReturnType<typeof passTerm> | undefined>,
});

export interface AnimalGarden {
  lv: number;
  /** When the produce was last collected, in seconds. */
  collected: number;
  /** The levels whose reward was claimed. */
  claimed: number[];
  /** By kind: its level, and how long each product had been growing by then, in seconds. */
  enclosures: { type: number; lv: number; grown: number[] }[];
}
