import { ERecruitType, FAMOUS_ONCE_GOLD, FRIEND_ONCE_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { dayOf } from '../../../zone/rules/calendar.ts';
import { timesOf } from '../../../zone/rules/events/calendar.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { byWorth } from '../worth.ts';

const [token, factionToken, feastToken] = [1000080, 1000120, 1000180];
/** He keeps so much gold for other things. */
const kept = 200;

const { friend, famous } = ERecruitType;
const tens = (count: number) => count >= 10 ? 10 : 1;

/** Recruits heroes with all that he has for that, ten at once where he can. */
export function draws(player: DailyPlayer): void {
  const { role, zone } = player;
  const draw = (type: number, times: number) => player.ask(30402, { type, times }, 8);
  if (role.free_famous_time <= zone.seconds) draw(famous, 1);
  if (timesOf(role, activityIds.feast, zone)) feast(player);
  while (role.count(token) && draw(famous, tens(role.count(token))));
  while (role.gold >= FAMOUS_ONCE_GOLD + kept && draw(famous, 1));
  const [best] = byWorth(role.heroes);
  const summon = () => player.ask(30301, { realm_id: best.realm, count: role.count(factionToken) >= 5 ? 5 : 1 }, 8);
  while (best && role.count(factionToken) && summon());
  while (role.energy >= FRIEND_ONCE_COUNT && draw(friend, tens(Math.floor(role.energy / FRIEND_ONCE_COUNT))));
}

/** One draw a day is free there; he takes what his draws have earned. */
function feast(player: DailyPlayer) {
  const { role, zone } = player;
  const draw = (times: number) => player.ask(19037, { times }, 8);
  if (role.feast.free_day !== dayOf(zone.now())) draw(1);
  while (role.count(feastToken) && draw(tens(role.count(feastToken))));
  for (const stage of [5, 10, 20, 40, 60]) if (role.feast.draws >= stage && !role.feast.taken.includes(stage)) player.ask(19039, { stage });
}
