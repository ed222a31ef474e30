/** What the model of the general office tells. */
import { eventNamed } from '../../../core/mvc/event.ts';

/** Heroes of a faction were summoned. */
export const RECRUIT_SUCCESS_EVT = eventNamed('RECRUIT_SUCCESS_EVT');
