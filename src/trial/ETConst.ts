/** What the trial without end tells. */
import { eventNamed } from '../core/mvc/event.ts';

/** A section of some rules. */
export interface RulesSection {
  title: string;
  /** Markup. */
  desc: string;
}

/** The rules that the popup is to show. */
export const EVT13 = eventNamed<[sections: RulesSection[]]>('EVT13');
