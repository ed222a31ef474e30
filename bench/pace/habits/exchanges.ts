/*
 * Spends two kinds of tokens in turn on heroes who have exactly starsToExchange stars, can rise
 * far, are free and share no base_id with the team. Both loops search again each round, because a
 * granted request can change the roster.
 */
import { ZHCS_SGC, ZHYID_SGC as swapToken } from '../../../src/features/draws/office/GnrlConst.ts';
import { exchangeToken, SGC5, starsToExchange } from '../../../src/features/adventures/maze/MzConst.ts';
import { isFree } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { canRiseFar } from '../worth.ts';
import { teamOf } from './heroes.ts';

/** Makes copies of who fights for him out of rare heroes who don't: by the maze's tokens and by the office's. */
export function exchanges(player: DailyPlayer): void {
  const { role } = player;
  const isWanted = (base_id: number) => teamOf(player).some(one => one.base_id === base_id);
  const spare = () => role.heroes.filter(one => one.star === starsToExchange && canRiseFar(one) && isFree(one) && !isWanted(one.base_id));
  const exchangeable = () => spare().find(one => SGC5.includes(one.base_id));
  while (role.count(exchangeToken) && exchangeable() && player.ask(30310, { id: exchangeable()!.id }));
  while (role.count(swapToken) >= ZHCS_SGC[starsToExchange]) {
    const given = spare().find(({ realm }) => teamOf(player).some(one => one.realm === realm));
    if (!given || !player.ask(30303, { id: given.id })) return;
    // The proposal is read from hero_swap after 30303: 30304 answers one whose base_id the team
    // has, 30305 any other, before the next round begins.
    player.ask(isWanted(role.hero_swap!.base_id) ? 30304 : 30305, { id: given.id });
  }
}
