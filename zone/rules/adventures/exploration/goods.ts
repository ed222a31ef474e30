/** What the eight trigrams give: the prizes to choose from, the guards' coins, and what the shop has for them. */
import { EEtype } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import type { Gain } from '../../items.ts';
import { type Run, yieldOf } from './run.ts';

/** Currencies. */
export const trigramMoney = 80;
const [gold, coins, prestige, heroExperience] = [2, 4, 6, 13];

/** What a minute of idling brings of the coins and of what heroes learn by; and so many minutes are in a box of the first floor. */
export interface Income {
  coin: number;
  heroExp: number;
}
const minutesInBox = 15;
const prestigeInBox = 8;

/** What a box of a floor holds, by the kinds of prizes. */
export function prizesOn(run: Run, floor: number, { coin, heroExp }: Income): Gain[] {
  const more = yieldOf(run, floor);
  return [
    { base_id: coins, num: Math.round(coin * minutesInBox * more) }, { base_id: heroExperience, num: Math.round(heroExp * minutesInBox * more) },
    { base_id: prestige, num: Math.round(prestigeInBox * more) },
  ];
}

const coinsOfGuard = 18;

/** For the shop; who stands before the exit has twice as many. */
export const spoilsOf = (run: Run, kind: number): Gain[] =>
  [{ base_id: trigramMoney, num: Math.round(coinsOfGuard * yieldOf(run, run.floor) * (kind === EEtype.eType5 ? 2 : 1)) }];

// ---- the shop

export interface Ware {
  id: number;
  currency: number;
  price: number;
  goods: Gain;
  /** The floor on which one has to stand. */
  floor: number;
  /** So many in a term, or on a day. */
  limit: number;
  isDaily: boolean;
}

type Line = [goods: number, num: number, price: number, limit: number, floor?: number, currency?: number];

const line = (isDaily: boolean, first: number) => ([base_id, num, price, limit, floor = 1, currency = trigramMoney]: Line, index: number): Ware =>
  ({ id: first + index, currency, price, goods: { base_id, num }, floor, limit, isDaily });

export const wares: Ware[] = [
  ...([[1000080, 1, 360, 1, 2], [1000120, 1, 360, 1, 4], [1000290, 1, 300, 2, 2], [1002150, 1, 1300, 1, 8], [1002070, 1, 1600, 1, 10],
    [1000080, 1, 260, 2, 1, gold]] satisfies Line[]).map(line(false, 101)),
  ...([[1002110, 1, 12, 5], [1002100, 1, 12, 5], [1000050, 5, 20, 3, 3]] satisfies Line[]).map(line(true, 201)),
];
