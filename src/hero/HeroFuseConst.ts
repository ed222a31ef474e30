/** What the conversion of heroes tells. */
import { eventNamed } from '../core/mvc/event.ts';

/** A hero has a new star. */
export const EVT7 = eventNamed('e7');
