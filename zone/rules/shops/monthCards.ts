/** Month cards: what a player recharges fills them, and a full one runs for thirty days. */
import table from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { dayOf, endOfDay } from '../calendar.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** A card: it is full at so many yuan, and pays each day. */
export const cards: { month_id: number; price: number; days_award: string[] }[] = Object.values(table[2]);

/** How long they run, in days. */
const days = 30;

/** How a card stands with a player. */
export interface MonthCard {
  /** Yuan recharged since it last ran. */
  charge: number;
  /** Its last second; 0 before it first runs. */
  expire: number;
  /** How often it has begun. */
  times: number;
  /** The last day on which it has paid. */
  paid: number;
}

export const cardOf = ({ month_cards }: Readonly<Role>, id: number): MonthCard =>
  month_cards[id] ?? { charge: 0, expire: 0, times: 0, paid: 0 };

export const runningCards = (role: Readonly<Role>, zone: Zone): number[] =>
  cards.map(({ month_id }) => month_id).filter(id => cardOf(role, id).expire >= zone.seconds);

/** Yuan have come in: they count for each card that doesn't run. */
export function fillCards(role: Role, yuan: number, zone: Zone): void {
  const running = runningCards(role, zone);
  for (const { month_id, price } of cards) {
    if (running.includes(month_id)) continue;
    const card = role.month_cards[month_id] = cardOf(role, month_id);
    card.charge += yuan;
    if (card.charge >= price) Object.assign(card, { charge: 0, expire: endOfDay(zone.seconds, days) - 1, times: card.times + 1 });
  }
}

/** How many days of a card are over and haven't paid; they count as paid by then. */
export function missedDays(role: Role, id: number, zone: Zone): number {
  const card = cardOf(role, id);
  if (!card.expire) return 0;
  const last = dayOf(card.expire * 1000);
  const yesterday = Math.min(last, dayOf(zone.now()) - 1);
  const missed = yesterday - Math.max(card.paid, last - days);
  if (missed > 0) card.paid = yesterday;
  return Math.max(0, missed);
}
