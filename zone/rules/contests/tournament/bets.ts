/** Bets on matches of a tournament. */
import type { TournamentKind } from '../../../../src/features/contests/tournament/evenings.ts';
import { present, push } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { sendEarned } from '../../letters.ts';

/** With which players bet. */
export const betCoin = 1000170;
/** So much of a stake a right bet brings back. */
const returned = 1.5;
/** How many of a player's bets are kept. */
export const mostBets = 20;

export interface Bet {
  /** The evening, by its beginning, the round, and when the bet was made; in seconds. */
  start: number;
  round: number;
  time: number;
  /** Who fought, by the numbers of their roles, and whom the player has bet on. */
  pair: [number, number];
  on: number;
  coins: number;
  /** What was left behind the stake, and that with what the bet has brought. */
  before: number;
  after: number;
  /** None until the match is over. */
  winner?: number;
}

/** Who is away gets his by letter. */
function pay(role: Role, coins: number, kind: TournamentKind, zone: Zone) {
  const gains = [{ base_id: betCoin, num: coins }];
  if (!present.has(role)) {
    const title = kind === 'cross' ? '乾坤大会竞猜奖励' : '群仙夺魁竞猜奖励';
    return sendEarned(role, { title, text: `道友慧眼识英雄，所竞猜的修士已经获胜，共得竞猜筹码${coins}枚。`, gains }, zone);
  }
  role.gain(gains);
  push(role, kind === 'cross' ? 14282 : 14252, { coin: coins });
}

/** A round is over: who has bet on it learns how that went. Other zones have matches of their own at the same time. */
export function payBets(kind: TournamentKind, start: number, round: number, winners: readonly number[], zone: Zone): void {
  const isOn = (bet: Bet) => bet.winner === undefined && bet.start === start && bet.round === round && bet.pair.some(id => winners.includes(id));
  for (const { rid, tournament } of zone.store.all()) {
    if (!tournament[kind].bets.some(isOn)) continue;
    const role = zone.store.find(rid)!;
    const bet = role.tournament[kind].bets.find(isOn)!;
    bet.winner = bet.pair.find(id => winners.includes(id));
    const coins = bet.winner === bet.on ? Math.ceil(bet.coins * returned) : 0;
    bet.after = bet.before + coins;
    if (coins) pay(role, coins, kind, zone);
  }
}
