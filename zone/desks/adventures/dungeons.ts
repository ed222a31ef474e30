/*
 * Answers fights, sweeps, purchases and rewards for the kinds of dungeons that share one way of
 * counting. Each handler checks the dungeon, what the player has passed and his attempts, and
 * leaves the battle and the counting to the rules. What changes in a day's progress goes through
 * `change`, and the new state of the kind is told with 11004 after fights and sweeps. Purchases
 * are checked by the callers of `buy`, for one attempt or for all daily copies at once.
 */
import { buyType, dailyDungeonTypeArr, towers } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { answer, type Desk, type Feature, type Message, type Orders, push, refuse } from '../../desk.ts';
import { enter, fightIn, paySweeps, sweep } from '../../rules/adventures/dungeons/battles.ts';
import { modes } from '../../rules/adventures/dungeons/modes.ts';
import { attemptsLeft, attemptsOf, kindsOpenTo, pass, stateOf } from '../../rules/adventures/dungeons/progress.ts';
import { change, isPassed, passedIn, progressIn } from '../../rules/adventures/dungeons/standing.ts';
import { boxRows, dungeonRows, dungeonsOf, priceOfNth } from '../../rules/adventures/dungeons/tables.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const done = { res: 1, msg: '' };

const told = (role: Role, kind: number, zone: Zone) => answer(11004, stateOf(role, kind, zone));

/** All open kinds, as they stand. */
const toldAll = (role: Role, zone: Zone) => kindsOpenTo(role, zone).map(kind => told(role, kind, zone));

// ---- purchases

/** What so many more attempts of a kind cost today. */
function priceOf(role: Role, kind: number, number: number, zone: Zone): number {
  const { bought } = progressIn(role, kind, zone);
  // Prices go on from what has been bought already: after one purchase, two more cost the second
  // and the third price. An attempt without a price counts as 0, and a `number` of 0 costs
  // nothing.
  return Array.from({ length: number }, (_, place) => priceOfNth(kind, bought + place + 1) ?? 0).reduce((sum, price) => sum + price, 0);
}

const stillSold = (role: Role, kind: number, zone: Zone) => attemptsOf(role, kind, zone).sold - progressIn(role, kind, zone).bought;

/**
 * Checks neither limit nor jade in its own words: callers have compared both before, so that the
 * refusal carries their command.
 */
function buy(role: Role, kind: number, number: number, zone: Zone) {
  role.spendGold(priceOf(role, kind, number, zone));
  change(role, kind, zone, progress => progress.bought += number);
}

// ---- sweeps of all daily copies

/** Those in which something can be swept: the hardest dungeon that was passed. */
const sweepable = (role: Role, zone: Zone) => kindsOpenTo(role, zone).filter(kind => dailyDungeonTypeArr.includes(kind))
  .flatMap(kind => dungeonRows[passedIn(role, kind).at(-1) ?? 0] ?? []);

function sweepAll(role: Role, isPaid: boolean, zone: Zone): Message[] {
  // A kind is due if an attempt is left, or would be once the rest for sale is bought. Free sweeps
  // set that rest to 0, so used-up kinds drop out.
  const due = sweepable(role, zone).map(dungeon => ({ dungeon, more: isPaid ? stillSold(role, dungeon.type, zone) : 0 }))
    .filter(({ dungeon, more }) => attemptsLeft(role, dungeon.type, zone) + more > 0);
  if (!due.length) refuse(11002, '暂无可扫荡的副本');
  // The price of all kinds together is compared with the jade before the first purchase, or a
  // player could end with some kinds bought and others not.
  const price = due.reduce((sum, { dungeon, more }) => sum + priceOf(role, dungeon.type, more, zone), 0);
  if (role.gold < price) refuse(11002, '仙玉不足');
  paySweeps(role, due.flatMap(({ dungeon, more }) => {
    // Has to come before `attemptsLeft` is asked, which then counts the new attempts: two free and
    // two bought make four sweeps.
    buy(role, dungeon.type, more, zone);
    return sweep(role, dungeon, attemptsLeft(role, dungeon.type, zone), zone);
  }));
  return due.map(({ dungeon }) => told(role, dungeon.type, zone));
}

/** Marks a reward as taken; refused if it isn't due. */
function take(command: 11006 | 11009, role: Role, id: number, award: string[] | '' | undefined, zone: Zone) {
  const dungeon = dungeonRows[id];
  // An empty string in the table means that there is no reward, just as a missing row does.
  if (!dungeon || !award) refuse(command, '没有这份奖励');
  if (!isPassed(role, dungeon)) refuse(command, '尚未通关');
  if (progressIn(role, dungeon.type, zone).taken.includes(id)) refuse(command, '奖励已经领取');
  change(role, dungeon.type, zone, progress => progress.taken.push(id));
  reward(role, award.map(gainOf));
  return { ...done, dungeon_id: id };
}

const desk = {
  // The answer opens the battles' tab: it goes before the report.
  11001: (role, { dungeon_id }, zone) => {
    const [state, ...messages] = fightIn(11001, role, dungeon_id, zone);
    return [answer(11001, done), state, ...messages];
  },
  11002: (role, { type }, zone) => [answer(11002, done), ...sweepAll(role, type === 1, zone)],
  // An unknown kind yields undefined instead of a refusal.
  11004: (role, { type }, zone) => modes[type] ? stateOf(role, type, zone) : undefined,
  11005: (role, { dungeon_id }, zone) => {
    const dungeon = enter(11005, role, dungeon_id, zone);
    if (!isPassed(role, dungeon)) refuse(11005, '尚未通关，不能扫荡');
    if (attemptsLeft(role, dungeon.type, zone) <= 0) refuse(11005, '本日扫荡次数已达上限');
    // Payment is apart from sweeping, so that `sweepAll` can gather the sweeps of several kinds
    // and pay for them together; here it is a single one.
    paySweeps(role, sweep(role, dungeon, 1, zone));
    return [answer(11005, done), told(role, dungeon.type, zone)];
  },
  11006: (role, { dungeon_id }, zone) => take(11006, role, dungeon_id, dungeonRows[dungeon_id]?.pass_award, zone),
  11007: (role, { dungeon_id, dungeon_type, type }, zone) => {
    const { type: kind } = enter(11007, role, dungeon_id, zone);
    // The kind is taken from the dungeon's own row; what the client names has to agree with it.
    if (kind !== dungeon_type) refuse(11007, '没有这个副本');
    // One that was paid for and never used is there still; in towers players may buy some in store.
    if (attemptsLeft(role, kind, zone) <= 0 || type === buyType.nothing && towers.includes(kind)) {
      if (stillSold(role, kind, zone) <= 0) refuse(11007, '今日购买次数已达上限');
      if (role.gold < priceOf(role, kind, 1, zone)) refuse(11007, '仙玉不足');
      buy(role, kind, 1, zone);
    } else if (type === buyType.nothing) {
      refuse(11007, '当前仍有次数，无需购买');
    }
    // Reached without a purchase too: with an attempt left and a `type` other than `nothing`,
    // neither branch applies, and the answer is the same though no jade is taken.
    return { ...done, dungeon_id, dungeon_type, type };
  },
  11009: (role, { dungeon_id }, zone) => take(11009, role, dungeon_id, boxRows[dungeon_id]?.reward, zone),
} satisfies Desk;

const orders = {
  通关副本: (role, words, zone) => {
    // A word that isn't a number becomes NaN and a missing one stays undefined; the next line
    // refuses both.
    const [kind, count] = words.map(Number);
    if (!modes[kind] || !Number.isInteger(count) || count < 1) refuse(12096, '请输入副本种类与关数');
    // Goes from the first dungeon on and skips those already passed, so that they aren't passed
    // twice. A count beyond the end of the list takes all.
    for (const dungeon of dungeonsOf(kind).slice(0, count)) if (!isPassed(role, dungeon)) pass(role, dungeon, zone);
    return told(role, kind, zone);
  },
} satisfies Orders;

/** Daily copies, towers and the fairyland: what they share. What each decides for itself lies in `zone/rules/adventures/dungeons/`. */
export const dungeons = {
  desk,
  orders,
  newDay(role, zone) {
    // Sweeps and purchases start again from 0 with the day, so the client needs each open kind
    // anew.
    for (const kind of kindsOpenTo(role, zone)) push(role, 11004, stateOf(role, kind, zone));
  },
  missed: toldAll,
} satisfies Feature;
