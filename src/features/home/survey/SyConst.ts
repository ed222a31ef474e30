/** The words for the questionnaire: its questions, their answers, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** What kind of answer a question asks for. */
export const EType = { single: 1, drop: 2, many: 3, write: 4, matrix: 5, info: 6 } as const;

/** Whether a question offers options, or asks for words. */
export const ETopic = { options: 1, words: 2 } as const;

/** How far the player has come with it. */
export const EStatus = { open: 0, answered: 1, finished: 2 } as const;

export interface Question {
  id: number;
  title: string;
  sort: number;
  /** An `ETopic`. */
  topicT: number;
  /** An `EType`. */
  specificT: number;
  /** 1 when it can't be left out. */
  must: number;
  /** What can be chosen: `{id,text},{id,text}`. */
  option: string;
  jump: number;
  topic: number;
  options: string;
}

export interface Questionnaire {
  id: number;
  title: string;
  memo: string;
  sTime: number;
  eTime: number;
  rewards: Answer<11142>['rewards'];
  ansList: Question[];
}

/** Something that can be chosen. */
export interface Option {
  id: string;
  text: string;
}

export const SURVEY_QUESTIONNAIRE_EVT = eventNamed<[questionnaire: Questionnaire]>('EVT1');
export const SURVEY_ACCEPTED_EVT = eventNamed('EVT2');
/** An option was tapped where one can be chosen, and where several can. */
export const SURVEY_SINGLE_CHOICE_EVT = eventNamed<[id: string]>('EVT3');
export const SURVEY_MULTIPLE_CHOICE_EVT = eventNamed<[id: string]>('EVT4');
