/** The words for the list of all contests between servers. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Contest } from './CFModel.ts';

/** The entries of the list, from the top. */
export const EVT1 = eventNamed<[entries: Contest[]]>('e1');
/** A badge has changed. */
export const EVT2 = eventNamed('e2');

/** The contests, by the keys of their rows: 乾坤大会, 天道大比, 诸天论道 and 群英会. */
export const IFightType = { zhulu: 1, duanwei: 2, swd: 3, dzr: 4 } as const;
