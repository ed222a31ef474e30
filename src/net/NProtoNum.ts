/** The numbers of all commands by name: `S10000` is a request, `R10000` an answer or a push. */
import { type AnswerNumber, answers, type RequestNumber, requests } from './schema/index.ts';

/** The server may send these too; nobody here reads them, so they have no schema and are skipped. */
const unread = [
  13064, 14011, 14122, 14203, 15400, 15401, 15402, 15403, 15404, 15405, 15406, 15407, 15408, 15409, 15410, 15411, 15412, 15413,
  15414, 15415, 15417, 15418, 15419, 15420, 15421, 15422, 15423, 15424, 15426, 15427, 15429, 15430, 15431, 15433, 15434, 15435,
  16001, 16002, 16004, 17010, 17011, 17012, 17013, 17014, 17019, 17022, 17035, 17036, 18002, 18016, 18017, 18018, 18028, 18029,
  18101, 18102, 18103, 18104, 18105, 18106, 18107, 18110, 18111, 18112, 18115, 18116, 18118, 18119, 18120, 18121, 19001, 19052,
  19053, 19054, 19356, 20009, 20113, 20233, 30003, 30005, 30007, 30010, 30012, 30014, 30016, 30023, 30025, 30030, 30031, 30032,
  30033, 30099, 31005, 31007,
] as const;

type Named<Letter extends string, N extends number> = { readonly [K in N as `${Letter}${K}`]: K };

const named = (letter: string, numbers: readonly (number | string)[]) =>
  numbers.map(number => [`${letter}${number}`, Number(number)]);

export const NProtoNum = Object.fromEntries([
  ...named('S', Object.keys(requests)), ...named('R', Object.keys(answers)), ...named('R', unread),
]) as Named<'S', RequestNumber> & Named<'R', AnswerNumber | (typeof unread)[number]>;
