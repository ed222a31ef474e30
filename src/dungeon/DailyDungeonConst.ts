/** What the daily dungeons tell. */
import { eventNamed } from '../core/mvc/event.ts';

/** A new day has begun on the server: what is given out or counted by day begins anew. */
export const CROSS_SKY = eventNamed('CROSS_SKY');
