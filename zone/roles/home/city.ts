import type { Answer } from '../../../src/net/schema/index.ts';

export const city = () => ({
  /** The day on which the last red envelope was taken. */
  red_envelope_day: 0,
  /** What the city reminds it of. */
  reminders: [] as Answer<11203>['type_list'],
});
