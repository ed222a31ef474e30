/** The developer's console. */
import { i64, text } from '../kinds.ts';

export const requests = {
  10100: { match_str: text },
  10101: { cmd: text },
  10102: { mod: text, fun: text, args: text },
  /** A command typed into the console, for the server to carry out; nobody reads the answer. */
  10110: { cmd: text },
  10120: { id: i64, cmd: text },
};

export const answers = {
  10098: { number: i64 },
  10099: { msq: text },
  10100: { cmds: [{ type: text, cmd: text, desc: text, example: text }] },
  10101: { result: text },
  10102: { result: text },
  10110: { msg: text },
  10120: { msg: text },
  10121: { cmd: text },
};
