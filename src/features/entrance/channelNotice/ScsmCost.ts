import { eventNamed } from '../../../core/mvc/event.ts';

/** A piece of the notice; its description is markup. */
export interface NoticePiece {
  title: string;
  desc: string;
}

export const CHANNEL_NOTICE_EVT = eventNamed<[pieces: NoticePiece[]]>('SET_SCSM_DESC_UI_DATA');
