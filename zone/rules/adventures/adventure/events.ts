/** What happens behind the cells of the adventure: all of it follows from the run, its floor and the cell. */
import table from '../../../../resource/config/game/adventure_data.json' with { type: 'json' };
import heroTables from '../../../../resource/config/game/hero_data.json' with { type: 'json' };
import { getCareerLabByCareer1, getRealmName } from '../../../../src/core/lists/HeroConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { heroIds } from '../../heroes/heroes.ts';
import type { Gain } from '../../items.ts';
import type { AdventureRun, AdventureCell } from '../../../roles/adventures/adventure.ts';
import { chancesOf } from './floors.ts';
import type { Supply } from './run.ts';

type Goods = Answer<11061>['list'][number];

// ---- talks and choices

/** What an answer brings: a buff, some life for all, a supply, goods, or coin for so many minutes of idling. */
export interface Reply {
  talk: string;
  buff?: number;
  heal?: number;
  supply?: Supply;
  award?: string[];
  minutes?: number;
}

interface Talk {
  desc: string;
  answers: Reply[];
}

const [talks, choices] = [table.talk, table.choice].map(sheet => Object.values(sheet) as Talk[]);

export const talkAt = (run: Readonly<AdventureRun>, { id, etype }: AdventureCell): Talk =>
  chancesOf(run, id).some(etype === 14 ? talks : choices, 1)[0];

// ---- the quiz

const heroes: Record<number, { realm: number; career: number; name: string }> = heroTables.heroBase;
export const questions = 3;
/** What each number of right answers brings: 灵石 as of so many minutes of idling, and promotion pills. */
const prizes = [{ minutes: 20, pills: 4 }, { minutes: 50, pills: 8 }, { minutes: 110, pills: 16 }];
const [coin, pills] = [4, 1000050];

export const quizPrize = (right: number, coinPerMinute: number): Gain[] => {
  const prize = prizes[right - 1];
  return prize ? [{ base_id: coin, num: prize.minutes * coinPerMinute }, { base_id: pills, num: prize.pills }] : [];
};

/** The same for the client, which reads "[{1,[{4,1000},{1000050,1}]},{2,…". All steps name the same items: it lists those of the last one. */
export const quizRule = (coinPerMinute: number): string => `[${prizes.map((_, index) =>
  `{${index + 1},[${quizPrize(index + 1, coinPerMinute).map(({ base_id, num }) => `{${base_id},${num}}`).join(',')}]}`).join(',')}]`;

/** A question about heroes: only one of four is of a faction, or of a career. */
export function questionAt(run: Readonly<AdventureRun>, cell: number, index: number): { text: string; options: number[]; right: number } {
  const chances = chancesOf(run, cell, index);
  const kind = chances.percent(50) ? 'realm' : 'career';
  const wanted = 1 + Math.floor(chances.next() * 4);
  const isWanted = (id: number) => heroes[id][kind] === wanted;
  const [hero] = chances.some(heroIds.filter(isWanted), 1);
  const options = chances.shuffled([hero, ...chances.some(heroIds.filter(id => !isWanted(id)), 3)]);
  const text = kind === 'realm' ? `以下哪位修士出身${getRealmName(wanted)}？` : `以下哪位修士的定位是${getCareerLabByCareer1(wanted)}？`;
  return { text, options, right: options.indexOf(hero) + 1 };
}

// ---- rock-paper-scissors

/** 1 stone, 2 scissors, 3 cloth: each beats the next one. */
export const beats = (hand: number, other: number): boolean => hand % 3 + 1 === other;

// ---- the lottery

const lots = Object.entries(table.lottery).map(([pos, lot]) => ({ pos: Number(pos), ...lot }));
export const lotteryPrizes = lots.map(({ pos, base_id: item_bid, num }) => ({ pos, item_bid, num }));

export function drawLot(run: Readonly<AdventureRun>, cell: number): { pos: number; base_id: number; num: number } {
  let rest = chancesOf(run, cell).next() * lots.reduce((sum, { weight }) => sum + weight, 0);
  return lots.find(({ weight }) => (rest -= weight) < 0) ?? lots[0];
}

// ---- shops

/** How many things a cell's shop has, and the called merchant. */
const [ofCell, ofMerchant] = [3, 4];
const rows = Object.entries(table.goods).map(([id, row]) => ({ id: Number(id), ...row }));
const [treasures, wares] = [1, 2].map(shop => rows.filter(row => row.shop === shop));
const highestId = 100;

const onSale = ({ sold }: Readonly<AdventureRun>, first: number, list: typeof rows): Goods[] =>
  list.map(({ id, gain_item, gain_num, loss_item, ori_price, discount }) => ({
    aid: first + id, is_sell: Number(sold.includes(first + id)), loss_item, loss_num: Math.round(ori_price * discount / 10), gain_item, gain_num,
    discount, ori_price,
  }));

/** Everything has a number of its own within the run. */
export const treasuresOf = (run: Readonly<AdventureRun>): Goods[] => onSale(run, 0, treasures);

export const waresAt = (run: Readonly<AdventureRun>, cell: number): Goods[] =>
  onSale(run, (run.floor * 100 + cell) * highestId, chancesOf(run, cell).some(wares, ofCell));

export const waresOfMerchant = (run: Readonly<AdventureRun>): Goods[] =>
  onSale(run, (100_000 + run.calls) * highestId, chancesOf({ ...run, floor: 0 }, run.calls).some(wares, ofMerchant));

// ---- kills

export const killTargets = Object.values(table.target);
