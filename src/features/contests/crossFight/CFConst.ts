/** The words for the list of all contests between servers. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Contest } from './CFModel.ts';

export const CROSS_SERVER_CONTESTS_EVT = eventNamed<[entries: Contest[]]>('e1');
export const CROSS_SERVER_BADGES_EVT = eventNamed('e2');

/** The contests, by the keys of their rows: 乾坤大会, 天道大比, 诸天论道 and 群英会. */
export const IFightType = { zhulu: 1, duanwei: 2, swd: 3, dzr: 4 } as const;
