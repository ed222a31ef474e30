/*
 * Pays the daily award of running month cards and lets recharges fill the cards. A claim stamps
 * the card's `paid` with the current day, which blocks a second claim and feeds `is_award` in the
 * record. Days left unclaimed are paid by letter when a new day begins.
 */
import type { Answer } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { cardOf, cards, fillCards, missedDays, runningCards } from '../../rules/shops/monthCards.ts';
import { keptByClient } from '../../server/told.ts';
import { reward } from '../items/bag.ts';

const record = keptByClient(30105, (role, zone): Answer<30105> => ({
  card_list: cards.map(({ month_id: card_id }) => {
    const { charge, expire, times: buy_times, paid } = cardOf(role, card_id);
    return { card_id, charge, expire, buy_times, is_award: Number(paid === dayOf(zone.now())) };
  }),
}));

const desk = {
  30105: (role, _, zone) => record.list(role, zone),
  30107: (role, { card_id }, zone) => {
    // This check comes first because the lines below rely on the card being present in both
    // `month_cards` and `cards`.
    if (!runningCards(role, zone).includes(card_id)) refuse(30107, '月卡尚未激活');
    const card = role.month_cards[card_id];
    if (card.paid === dayOf(zone.now())) refuse(30107, '今日已领取');
    card.paid = dayOf(zone.now());
    reward(role, cards.find(({ month_id }) => month_id === card_id)!.days_award.map(gainOf));
    return { res: 1, msg: '', card_id };
  },
} satisfies Desk;

/** Month cards. */
export const monthCards = {
  desk, tell: record.tell,
  /** Each day of a card is paid for: those on which nobody took anything come by letter. */
  newDay(role, zone) {
    // The daily award is repeated once for each missed day: two missed days give it twice, none
    // gives nothing.
    const gains = cards.flatMap(({ month_id, days_award }) => Array.from({ length: missedDays(role, month_id, zone) }, () => days_award.map(gainOf)).flat());
    sendEarned(role, { title: '月卡奖励', text: '月卡尚有每日奖励未领，特此奉上。', gains }, zone);
  },
  charged(role, yuan, zone) {
    // The difference in running cards tells how many this recharge started. A card that was
    // running already doesn't count as a new one.
    const before = runningCards(role, zone).length;
    fillCards(role, yuan, zone);
    const begun = runningCards(role, zone).length - before;
    if (begun) did(role, EType.atvMth, begun);
  },
} satisfies Feature;
