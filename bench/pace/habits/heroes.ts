import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { appraiseAll } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { byWorth, canRiseFar, worthOf } from '../worth.ts';

const teamSize = 6;
/** Tanks and healers, by their careers. */
const most: Record<number, number | undefined> = { 3: 2, 4: 2 };
/** These stand in front: tanks, then who deals blows. */
const order = [3, 1, 2, 4];
/** Somebody else takes a place only if he is better by so much: levels are dear. */
const better = 1.1;
/** From this level on he looks ahead: */
export const farSighted = 40;
/** Kinds that can rise beyond the sixth star are worth so much more to him then. */
const promise = 1.3;

/** Who fights for the player. */
export const teamOf = ({ role }: DailyPlayer): HeroInfo[] =>
  role.heroes.filter(one => one.field_list.some(({ type }) => type === embattleType.base));

/** Lets the six best fight, and raises their levels and stages side by side. */
export function heroes(player: DailyPlayer): void {
  chooseTeam(player);
  while (raiseOne(player));
  appraiseAll(player.role);
}

function chooseTeam(player: DailyPlayer) {
  const before = teamOf(player);
  const highest = Math.max(...before.map(one => one.lev));
  const isFarSighted = player.role.lev >= farSighted;
  const worth = (one: HeroInfo) =>
    worthOf(one, highest + 10) * (before.includes(one) ? better : 1) * (isFarSighted && canRiseFar(one) ? promise : 1);
  const team: HeroInfo[] = [];
  for (const one of player.role.heroes.toSorted((first, second) => worth(second) - worth(first))) if (isWanted(one, team)) team.push(one);
  if (team.every(one => before.includes(one))) return;
  const list = team.toSorted((one, other) => order.indexOf(one.career) - order.indexOf(other.career))
    .map(({ id }, index) => ({ pos: index + 1, id }));
  player.ask(14010, { type: embattleType.base, sign: 0, list }, 15);
  // Levels cost nothing when they are given back.
  if (isFarSighted) for (const { id, lev } of before.filter(one => !team.includes(one))) if (lev > 1) player.ask(20016, { id });
}

/** One of each kind, and not too many who don't strike. */
function isWanted({ base_id, career }: HeroInfo, team: readonly HeroInfo[]): boolean {
  const isFull = team.length >= teamSize || team.filter(one => one.career === career).length >= (most[career] ?? teamSize);
  return !isFull && !team.some(one => one.base_id === base_id);
}

/** The lowest first; who can't rise any more is promoted. */
function raiseOne(player: DailyPlayer): boolean {
  return byWorth(teamOf(player)).toSorted((one, other) => one.lev - other.lev)
    .some(({ id }) => player.ask(20004, { id }, 1) ?? player.ask(20005, { id }));
}
