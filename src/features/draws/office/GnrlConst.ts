/** What the model of the general office tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroTip } from '../../heroes/card/records.ts';

/** Heroes of a faction were summoned. */
export const RECRUIT_SUCCESS_EVT = eventNamed('RECRUIT_SUCCESS_EVT');
/** For the card of a hero: carries what it shows. */
export const STIPS_EVT = eventNamed<[card: HeroTip]>('STIPS_EVT');
