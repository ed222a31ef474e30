import type { Answer } from '../../../src/net/schema/index.ts';

export const letters = () => ({
  /** As the mailbox lists them, the newest last; whoever changes the list makes a new one. */
  letters: [] as Answer<16000>['mails'],
  /** The number of the last one: it isn't given again when that is gone. */
  last_letter: 0,
  /** The first letters have come. */
  is_welcomed: false,
});
