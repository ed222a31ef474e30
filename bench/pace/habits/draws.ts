import lanternGoods from '../../../resource/config/game/activity_east_han_data.json' with { type: 'json' };
import { ERecruitType, FAMOUS_ONCE_GOLD, FRIEND_ONCE_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { weekStart } from '../../../zone/rules/calendar.ts';
import { timesOf } from '../../../zone/rules/events/calendar.ts';
import { heroesWhere } from '../../../zone/rules/heroes/handbook.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { byWorth } from '../worth.ts';

const [token, factionToken, feastToken, jadeToken, wishToken, swordToken, ingot, treasure, wine] = [1000080, 1000120, 1000180, 1000380, 1000400, 1000410, 1000270, 1000190, 1000290];
const artifacts = [activityIds.artifacts, activityIds.festivalArtifacts, activityIds.beastArtifacts];
const rarest = heroesWhere(({ quality }) => quality === 4);
const treasures = [activityIds.treasures, activityIds.beastTreasures];
/** He keeps so much gold for other things. */
const kept = 200;

const { friend, famous } = ERecruitType;
const tens = (count: number) => count >= 10 ? 10 : 1;
/** A card turns, and he goes on; at ten he looks longer. In seconds. */
const timeFor = (draws: number) => draws > 1 ? 8 : 5;

/** Recruits heroes with all that he has for that, ten at once where he can. */
export function draws(player: DailyPlayer): void {
  const { role, zone } = player;
  const draw = (type: number, times: number) => player.ask(30402, { type, times }, timeFor(times));
  if (role.free_famous_time <= zone.seconds) draw(famous, 1);
  if ([activityIds.feast, activityIds.beastFeast].some(activity => timesOf(role, activity, zone))) feast(player);
  if (role.lev >= 65) event(player, 'restrictions', jadeToken, times => player.ask(19308, { times }, timeFor(times)), stage => player.ask(19309, { stage }));
  if (role.lev >= 40) wishes(player);
  if (role.lev >= 55) event(player, 'swords', swordToken, times => player.ask(30612, { times }, timeFor(times)), stage => player.ask(30613, { stage }));
  if (artifacts.some(one => timesOf(role, one, zone))) {
    event(player, 'artifacts', ingot, times => player.ask(19072, { times }, timeFor(times)), stage => player.ask(19073, { stage }));
  }
  if (treasures.some(one => timesOf(role, one, zone))) openTreasures(player);
  if (timesOf(role, activityIds.chosenRecruit, zone)) {
    event(player, 'chosen', wine, times => player.ask(19341, { times }, timeFor(times)), stage => player.ask(19343, { stage }));
  }
  while (role.count(token) && draw(famous, tens(role.count(token))));
  while (role.gold >= FAMOUS_ONCE_GOLD + kept && draw(famous, 1));
  const [best] = byWorth(role.heroes);
  const summon = () => player.ask(30301, { realm_id: best.realm, count: role.count(factionToken) >= 5 ? 5 : 1 }, 8);
  while (best && role.count(factionToken) && summon());
  while (role.energy >= FRIEND_ONCE_COUNT && draw(friend, tens(Math.floor(role.energy / FRIEND_ONCE_COUNT))));
}

/** A draw of an event: the free ones, then all tokens; and what so many have earned. */
function event(player: DailyPlayer, kind: string, token: number, draw: (times: number) => unknown, take: (stage: number) => unknown) {
  const { role, zone } = player;
  if ((role.draw_runs[kind]?.next_free ?? 0) <= zone.seconds) draw(1);
  while (role.count(token) && draw(tens(role.count(token))));
  const { draws = 0, taken = [] } = role.draw_runs[kind] ?? {};
  for (const stage of [5, 10, 20, 40, 60]) if (draws >= stage && !taken.includes(stage)) take(stage);
}

const feast = (player: DailyPlayer) =>
  event(player, 'feast', feastToken, times => player.ask(19037, { times }, timeFor(times)), stage => player.ask(19039, { stage }));

/** The lanterns that come with them buy what is worth most. */
function openTreasures(player: DailyPlayer) {
  event(player, 'treasures', treasure, times => player.ask(19056, { times }, 4), () => {});
  for (const { id } of Object.values(lanternGoods[6])) while (player.ask(19059, { shop_id: id, num: 1 }, 2));
}

/** Each week he wishes for a hero whom he doesn't have yet. */
function wishes(player: DailyPlayer) {
  const { role, zone } = player;
  const hasWish = role.hero_wishes.start === weekStart(zone.now()) && role.hero_wishes.hero;
  // One who isn't offered this week is refused.
  if (!hasWish) for (const base_id of rarest) if (!role.heroes.some(one => one.base_id === base_id) && player.ask(30608, { base_id })) break;
  event(player, 'wishes', wishToken, times => player.ask(30609, { times }, timeFor(times)), () => {});
}
