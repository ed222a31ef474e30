/** Tokens as players' lines carry them, and the rules for lines, which the server holds too. */

/** In a token these part the fields from each other, and from what follows. */
const lookalikes: Readonly<Record<string, string>> = { ',': '，', '{': '｛', '}': '｝' };

export const shareToken = (tag: string, ...fields: (string | number)[]): string =>
  `{${[tag, ...fields.map(field => `${field}`.replace(/[,{}]/g, sign => lookalikes[sign]))].join(',')}}`;

/** A line has at most so many faces, and so many letters besides them and what is shared. */
export const mostFaces = 5;
export const mostLetters = 60;

/** From this level on a player speaks to the whole world. */
export const speakingLevel = 20;
/** Who has spoken to many waits so many seconds. */
export const pause = 10;

const face = /\[#.+?\]/g;
const token = /\{[^{}\n]+\}/g;

export const countFaces = (text: string): number => text.match(face)?.length ?? 0;

export const countLetters = (text: string): number => [...text.replace(token, '').replace(face, '')].length;

/** Whether a line does nothing but show a hero or a battle. */
export const isShare = (text: string): boolean => /^\{(?:\w+_share|share_\w+|video),[^{}\n]*\}$/.test(text);
