/** The workshop's tabs, and what its pages tell each other. */
import { eventNamed } from '../../../../core/mvc/event.ts';

/** The numbers are fixed: others open the workshop by them. */
export const tabType = {
  CbEquip: 0, CbSeal: 1, SeRes: 2, HRlve: 3, HeroUpStarBatch: 4, HeroRelife: 5, SpiritAnimalDecompose: 6, FjRes: 7,
  /** Silk bags are combined. */
  CbSilk: 8,
} as const;

/** Heroes of so many stars are raised many at once. */
export const STAR_COND = 4;

/** Another kind of hero was picked to be raised, or none; another hero to go back. The model of `HeroCtrl` raises both. */
export const WORKSHOP_STAR_HERO_EVT = eventNamed('CLK_STAR_HERO_EVT');
export const WORKSHOP_RESET_HERO_EVT = eventNamed('CLK_RELIFE_HERO_EVT');
