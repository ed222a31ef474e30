import { eventNamed } from '../../../../core/mvc/event.ts';

/** What is known of the gifts for time online has changed. */
export const SCMD_30110 = eventNamed('SCMD_30110');
