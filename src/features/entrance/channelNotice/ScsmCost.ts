import { eventNamed } from '../../../core/mvc/event.ts';

/** A piece of the notice; its description is markup. */
export interface NoticePiece {
  title: string;
  desc: string;
}

/** Carries what the popup shows. */
export const SET_SCSM_DESC_UI_DATA = eventNamed<[pieces: NoticePiece[]]>('SET_SCSM_DESC_UI_DATA');
