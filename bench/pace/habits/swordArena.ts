import { challengesLeft, rivalsOf } from '../../../zone/rules/contests/swordArena/duels.ts';
import { enter, isOn, mayFight } from '../../../zone/rules/contests/swordArena/standings.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Rivals with more than so much of his power he leaves alone. */
const boldness = 1.02;

/** Takes the best place that he can get, as long as he sees one, and sweeps the other challenges. */
export function swordArena(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!mayFight(role, zone) || !isOn(zone)) return;
  enter(role, zone);
  while (challengesLeft(role)) {
    const rival = rivalsOf(role, zone).find(({ fc }) => fc < role.fc * boldness);
    if (!rival || !player.ask(14212, { index: rival.rid, id: rival.rid })) break;
  }
  if (challengesLeft(role)) player.ask(14222, {}, 3);
}
