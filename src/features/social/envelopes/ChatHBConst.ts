/** The vocabulary of red envelopes, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { Envelope, EnvelopeList, Luck } from './ChatHBCtrl.ts';

/** An envelope, with all who have had a share of it. */
export const ENVELOPE_SHARES_EVT = eventNamed<[envelope: Envelope]>('EVT1');
/** All envelopes, and how many may still be opened. */
export const ENVELOPE_LIST_EVT = eventNamed<[list: EnvelopeList]>('EVT2');
/** The floating envelope shows: carries whether it shakes. */
export const ENVELOPE_FLOATING_EVT = eventNamed<[isShaking: boolean]>('EVT3');
export const ENVELOPE_LUCK_EVT = eventNamed<[lucks: Luck[]]>('EVT6');
/** The page of the screen that is to show: the envelopes, or the luck list. */
export const ENVELOPE_PAGE_EVT = eventNamed<[page: number]>('EVT7');

/** New Year, anniversary, and for players who come back. */
export const IHBType = { newYear: 1, anniversary: 2, back: 3 } as const;

/** Of an envelope: there is a share, the player has his, or there is none for him. */
export const envelopeStatus = { open: 0, taken: 1, closed: 2 } as const;

/** How many more of a kind may be opened today; nothing if that isn't told. */
export const leftOf = (left: Answer<31701>['remain_num_list'], kind: number): number | undefined => left.find(one => one.item_type === kind)?.remain_num;
