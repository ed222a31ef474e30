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
/** What players can share. Of anything else in braces each letter counts, and so does what is too long to be a name. */
const shares = 'share_running|share_singcamp_(?:wei|shu|wu|qun)|hero_share|qiecuo_share|video';
const token = new RegExp(`\\{(?:${shares}|(?:item|equip|magical|seal|jade)_show|team_id),[^{}\\n]{1,80}\\}`, 'g');
const share = new RegExp(`^\\{(?:${shares}),[^{}\\n]{1,80}\\}$`);

export const countFaces = (text: string): number => text.match(face)?.length ?? 0;

export const countLetters = (text: string): number => [...text.replace(token, '').replace(face, '')].length;

/** Whether a line does nothing but show a hero or a battle. */
export const isShare = (text: string): boolean => share.test(text);
