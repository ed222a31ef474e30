/** What the model of presents and privileges tells. */
import { eventNamed } from '../mvc/event.ts';

/** The gifts for logging in have changed: some were taken, or another day has come. */
export const EVT30122 = eventNamed('EVT30122');
/** The privilege gifts are known; and one was bought. */
export const SCMD_31001 = eventNamed('SCMD_31001');
export const SCMD_31002 = eventNamed('SCMD_31002');

/** What was bought of the gifts beside draws is known anew. Carries their kind, if all of it was told. */
export const EVT_LIMIT_GIFT_UPDATE = eventNamed<[type?: number]>('EVT_LIMIT_GIFT_UPDATE');

/** The gifts beside the draws of magic weapons, and of spirit animals. */
export const LimitGiftType = { type_1: 1, type_2: 2 } as const;

/** Gifts for logging in of this type are for time online; the others are for days. */
export const forTimeOnline = 1;
