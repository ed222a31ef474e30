import { eventNamed } from '../../../../core/mvc/event.ts';

export const ONLINE_GIFTS_EVT = eventNamed('SCMD_30110');
