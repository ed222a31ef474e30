/** The voucher wheel: so many yuan win a turn, into which 仙元 are put, and more come back. All hear who wins there. */
import table from '../../../resource/config/game/activity_voucher_wheel_data.json' with { type: 'json' };
import type { VoucherWheelLogVo } from '../../../src/net/schema/events/activityHall.ts';
import { Random } from '../../battle/random.ts';
import { isPerson } from '../../people/people.ts';
import type { Zone } from '../../zone.ts';
import { type Lot, pickLot } from '../draws.ts';

/** What somebody has won, and when, in milliseconds. */
export interface WheelWin extends VoucherWheelLogVo {
  time: number;
}

/** Its turns, in their order. */
export const turns = Object.values(table.voucherWheelBaseData);
export const { activity_id: wheelId } = turns[0];

interface Piece {
  /** Its place on the wheel, from 1. */
  seat: number;
  /** In ten-thousandths of what was put in. */
  multiple: number;
}

const lotsOf = (turn: (typeof turns)[number]): Lot<Piece>[] => Object.values(table.voucherWheelPoolData)
  .filter(({ pool }) => pool === turn.pool).map(({ weight, seat, multiple }) => ({ weight, prizes: [{ seat, multiple }] }));

export const spin = (turn: (typeof turns)[number]): Piece => pickLot(lotsOf(turn)).prizes[0];

export const winOf = (name: string, { invest }: { invest: number }, { multiple }: Piece): VoucherWheelLogVo =>
  ({ name, invest_num: invest, multiple, gain_num: Math.round(invest * multiple / 10_000) });

// ---- who has won

/** Of the zone's people somebody tries it in each such time, if he may already. */
const [pace, firstLevel] = [20 * 60_000, 48];

/** Who of them has won after one moment and up to another: all follows from the clock. */
function peopleSince(zoneId: number, after: number, zone: Zone): WheelWin[] {
  const wins: WheelWin[] = [];
  for (let round = Math.floor(after / pace); round * pace <= zone.now(); round++) {
    const random = new Random(round * 31 + zoneId);
    const time = round * pace + Math.floor(random.next() * pace);
    if (time <= after || time > zone.now()) continue;
    const people = zone.store.inhabitants(zoneId).filter(isPerson);
    const one = people[Math.floor(random.next() * people.length)];
    // Most pay little.
    const turn = turns[Math.floor(random.next() ** 2 * turns.length)];
    const pieces = lotsOf(turn).flatMap(({ prizes }) => prizes);
    if (one.lev >= firstLevel) wins.push({ time, ...winOf(one.name, turn, pieces[Math.floor(random.next() * pieces.length)]) });
  }
  return wins;
}

/** So many wins of players are kept. */
export const mostWins = 30;

/** A player has won. No two have the same time: each is told of once. */
export function record(win: VoucherWheelLogVo, zone: Zone): void {
  const { world } = zone.store;
  const time = Math.max(zone.now(), world.wheel_wins.at(-1)?.time ?? 0) + 1;
  world.wheel_wins = [...world.wheel_wins, { time, ...win }].slice(-mostWins);
}

/** Who has won since a moment, the oldest first. */
export const winsSince = (zoneId: number, after: number, zone: Zone): WheelWin[] =>
  [...peopleSince(zoneId, after, zone), ...zone.store.world.wheel_wins.filter(({ time }) => time > after)].sort((a, b) => a.time - b.time);
