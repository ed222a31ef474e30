/** The settings that the server keeps for a player, and the looks that were chosen. */
import { i32, i8, text } from './kinds.ts';
import { look } from './login.ts';

/** All settings, as JSON. */
const settings = { content: text };

export const requests = {
  11101: {},
  /** Saves them. */
  11102: settings,
};

export const answers = {
  11101: settings,
  11102: { res: i8, code: i32 },
  /** Looks that have changed: the player wears another one, or one has run out. */
  12201: { list: [look] },
  12202: { list: [look] },
};
