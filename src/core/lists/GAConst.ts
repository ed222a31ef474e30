import { eventNamed } from '../mvc/event.ts';

/** Something of the bag was sold, or broken down. */
export const BREAKING_DOWN_DONE_EVT = eventNamed('e4');

/** What is broken down on one page: god animals, or flying swords. */
export const EUiT = { ui0: 0, ui1: 1 } as const;
