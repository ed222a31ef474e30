import { answer, type Desk, type Feature, type Orders, refuse } from '../../desk.ts';
import { hasRoomFor } from '../../rules/heroes/roster.ts';
import { type Gain, gainOf, isItem, purseOf } from '../../rules/items.ts';
import {
  changeLetters, gainsIn, isUntaken, letterKind, listLetters, missedLetters, openLetters, sendLetter, tellLetters,
} from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { joined, reward } from '../items/bag.ts';

/** Numbers in the table of error codes. */
const errors = { gone: 16000001, untaken: 16000002, empty: 16000003, heroesFull: 2160001 };
const done = 1;

const named = ({ letters }: Readonly<Role>, ids: readonly { id: Role['rid'] }[]) => letters.filter(one => ids.some(({ id }) => id.isEqual(one.id)));

const desk = {
  16000: (role, _, zone) => listLetters(role, zone),
  16001: (role, { ids }) => {
    const letters = named(role, ids);
    if (letters.some(isUntaken)) refuse(16099, errors.untaken);
    changeLetters(role, role.letters.filter(one => !letters.includes(one)));
    // Those that were gone already leave the client's list too.
    return answer(16003, { ids });
  },
  16002: (role, { ids }) => {
    const letters = named(role, ids);
    if (!letters.length) refuse(16099, errors.gone);
    changeLetters(role, role.letters.map(one => letters.includes(one) ? { ...one, status: 1 } : one));
    return answer(16006, { ids: letters.map(({ id }) => ({ id })) });
  },
  16004: (role, { id }) => {
    const [letter] = named(role, [{ id }]);
    if (!letter) refuse(16099, errors.gone);
    if (!isUntaken(letter)) refuse(16099, errors.empty);
    const gains = gainsIn(letter);
    if (!hasRoomFor(role, gains)) refuse(16099, errors.heroesFull);
    openLetters(role, [letter]);
    reward(role, gains);
    return answer(16005, { id });
  },
  16007: (role, { type }) => {
    const letters = role.letters.filter(one => one.type === type && isUntaken(one));
    if (!letters.length) return { error_code: errors.empty };
    const fitting = letters.reduce<typeof letters>((all, one) => hasRoomFor(role, [...all, one].flatMap(gainsIn)) ? [...all, one] : all, []);
    if (!fitting.length) return { error_code: errors.heroesFull };
    openLetters(role, fitting);
    reward(role, joined(fitting.flatMap(gainsIn)));
    return { error_code: done };
  },
} satisfies Desk;

const orders = {
  /** A letter comes, with 100 仙玉 in it or with what is named: an item and its number. */
  来信: (role, [id, count = '1'], zone) => {
    const gains: Gain[] = [id ? { base_id: Number(id), num: Number(count) } : gainOf('gold,100')];
    if (!gains.every(({ base_id, num }) => (isItem(base_id) || purseOf(base_id)) && Number.isInteger(num) && num > 0 && num <= 1_000_000)) refuse(12096, '没有这件物品');
    sendLetter(role, { title: '天机阁来信', text: '山中无事，聊寄薄礼，望道友笑纳。', gains }, zone);
  },
} satisfies Orders;

/** A token to recruit with, and an envelope to hand out. */
const welcome = ['1000080,0,1', '2700010,0,1'].map(gainOf);

/** The mailbox. */
export const mail = {
  desk, orders,
  tell: tellLetters,
  missed: missedLetters,
  newDay(role, zone) {
    if (role.is_welcomed) return;
    role.is_welcomed = true;
    sendLetter(role, {
      kind: letterKind.notice, title: '飞书须知', text: '天机阁的告示与来信皆在此处。来信保存十五日，信中所附之物，请及时领取。',
    }, zone);
    sendLetter(role, {
      title: '初入仙山', text: '道友初来，一路辛苦。随信附上寻仙令一枚，凭此可延请一位名士；另有红包一封，待结识众人之后，不妨同乐。', gains: welcome,
    }, zone);
  },
} satisfies Feature;
