/** All messages between client and zone, grouped as the features are: each room has its own file. */
import * as adventure from './adventures/adventure.ts';
import * as dragonVein from './adventures/dragonVein.ts';
import * as dungeons from './adventures/dungeons.ts';
import * as exploration from './adventures/exploration.ts';
import * as maze from './adventures/maze.ts';
import * as mountain from './adventures/mountain.ts';
import * as travel from './adventures/travel.ts';
import * as trial from './adventures/trial.ts';
import * as campaign from './battles/campaign.ts';
import * as fight from './battles/fight.ts';
import * as lineUp from './battles/lineUp.ts';
import * as godAnimals from './companions/godAnimals.ts';
import * as spiritAnimals from './companions/spiritAnimals.ts';
import * as arena from './contests/arena.ts';
import * as ladder from './contests/ladder.ts';
import * as rankings from './contests/rankings.ts';
import * as swordArena from './contests/swordArena.ts';
import * as threeTeams from './contests/threeTeams.ts';
import * as tournament from './contests/tournament.ts';
import * as videos from './contests/videos.ts';
import * as console from './devtools/console.ts';
import * as office from './draws/office.ts';
import * as recruit from './draws/recruit.ts';
import * as treasureHunt from './draws/treasureHunt.ts';
import * as login from './entrance/login.ts';
import * as activityHall from './events/activityHall.ts';
import * as devilSea from './events/devilSea.ts';
import * as dice from './events/dice.ts';
import * as festival from './events/festival.ts';
import * as luckyBeast from './events/luckyBeast.ts';
import * as newcomers from './events/newcomers.ts';
import * as recruitEvents from './events/recruitEvents.ts';
import * as weixin from './events/weixin.ts';
import * as yearBeast from './events/yearBeast.ts';
import * as passes from './goals/passes.ts';
import * as targets from './goals/targets.ts';
import * as tasks from './goals/tasks.ts';
import * as boss from './guilds/boss.ts';
import * as guild from './guilds/guild.ts';
import * as war from './guilds/war.ts';
import * as fusion from './heroes/fusion.ts';
import * as hero from './heroes/hero.ts';
import * as magicWeapons from './heroes/magicWeapons.ts';
import * as city from './home/city.ts';
import * as guide from './home/guide.ts';
import * as role from './home/role.ts';
import * as settings from './home/settings.ts';
import * as survey from './home/survey.ts';
import * as bag from './items/bag.ts';
import * as forge from './items/forge.ts';
import * as map from './land/map.ts';
import * as exchange from './shops/exchange.ts';
import * as funds from './shops/funds.ts';
import * as offers from './shops/offers.ts';
import * as recharge from './shops/recharge.ts';
import * as shop from './shops/shop.ts';
import * as welfare from './shops/welfare.ts';
import * as chat from './social/chat.ts';
import * as envelopes from './social/envelopes.ts';
import * as friends from './social/friends.ts';
import * as mail from './social/mail.ts';
import * as moments from './social/moments.ts';
import * as teams from './social/teams.ts';
import type { RecordOf } from './kinds.ts';
import * as known from './known.ts';

/**
 * The spreads merge the tables by message number, and where two files declare the same number the
 * later spread silently replaces the earlier one, with no error from the compiler. So a number
 * must stand in one file only: 20048 is in fusion.ts, and hero.ts leaves it out. A new file needs
 * its import and a spread here and in `answers`. Leave the constant without a type such as
 * `Record<number, object>`, which would widen its keys to `number` and lose the exact records. In
 * this module `console` is the imported schema, not the global logger.
 */
export const requests = {
  ...adventure.requests,
  ...dragonVein.requests,
  ...dungeons.requests,
  ...exploration.requests,
  ...maze.requests,
  ...mountain.requests,
  ...travel.requests,
  ...trial.requests,
  ...campaign.requests,
  ...fight.requests,
  ...lineUp.requests,
  ...godAnimals.requests,
  ...spiritAnimals.requests,
  ...arena.requests,
  ...ladder.requests,
  ...rankings.requests,
  ...swordArena.requests,
  ...threeTeams.requests,
  ...tournament.requests,
  ...videos.requests,
  ...console.requests,
  ...office.requests,
  ...recruit.requests,
  ...treasureHunt.requests,
  ...login.requests,
  ...activityHall.requests,
  ...devilSea.requests,
  ...dice.requests,
  ...festival.requests,
  ...luckyBeast.requests,
  ...newcomers.requests,
  ...recruitEvents.requests,
  ...weixin.requests,
  ...yearBeast.requests,
  ...passes.requests,
  ...targets.requests,
  ...tasks.requests,
  ...boss.requests,
  ...guild.requests,
  ...war.requests,
  ...fusion.requests,
  ...hero.requests,
  ...magicWeapons.requests,
  ...city.requests,
  ...guide.requests,
  ...role.requests,
  ...settings.requests,
  ...survey.requests,
  ...bag.requests,
  ...forge.requests,
  ...map.requests,
  ...exchange.requests,
  ...funds.requests,
  ...offers.requests,
  ...recharge.requests,
  ...shop.requests,
  ...welfare.requests,
  ...chat.requests,
  ...envelopes.requests,
  ...friends.requests,
  ...mail.requests,
  ...moments.requests,
  ...teams.requests,
};

/**
 * Kept apart from `requests` because one number can mean a different record in each direction:
 * 20001 asks with an `id` and is answered with a whole hero. Messages that hero.ts declares only
 * as answers, such as 20002 and 20003, enter here without a partner above. As above, the later
 * spread wins when a number occurs twice.
 */
export const answers = {
  ...adventure.answers,
  ...dragonVein.answers,
  ...dungeons.answers,
  ...exploration.answers,
  ...maze.answers,
  ...mountain.answers,
  ...travel.answers,
  ...trial.answers,
  ...campaign.answers,
  ...fight.answers,
  ...lineUp.answers,
  ...godAnimals.answers,
  ...spiritAnimals.answers,
  ...arena.answers,
  ...ladder.answers,
  ...rankings.answers,
  ...swordArena.answers,
  ...threeTeams.answers,
  ...tournament.answers,
  ...videos.answers,
  ...console.answers,
  ...office.answers,
  ...recruit.answers,
  ...treasureHunt.answers,
  ...login.answers,
  ...activityHall.answers,
  ...devilSea.answers,
  ...dice.answers,
  ...festival.answers,
  ...luckyBeast.answers,
  ...newcomers.answers,
  ...recruitEvents.answers,
  ...weixin.answers,
  ...yearBeast.answers,
  ...passes.answers,
  ...targets.answers,
  ...tasks.answers,
  ...boss.answers,
  ...guild.answers,
  ...war.answers,
  ...fusion.answers,
  ...hero.answers,
  ...magicWeapons.answers,
  ...city.answers,
  ...guide.answers,
  ...role.answers,
  ...settings.answers,
  ...survey.answers,
  ...bag.answers,
  ...forge.answers,
  ...map.answers,
  ...exchange.answers,
  ...funds.answers,
  ...offers.answers,
  ...recharge.answers,
  ...shop.answers,
  ...welfare.answers,
  ...chat.answers,
  ...envelopes.answers,
  ...friends.answers,
  ...mail.answers,
  ...moments.answers,
  ...teams.answers,
};

// Fills the object that known.ts exports in place, so whoever already holds a reference to it sees
// the entries too. This happens once, when this module is first evaluated; an import of its types
// alone is erased and doesn't trigger it. An entry already there under the same number is
// overwritten. The copy is shallow: both tables share the same record objects.
Object.assign(known.requests, requests);
// Goes into a table of its own, since numbers such as 14101 exist in both directions and would
// overwrite each other in a single one. Both calls must stay below the two constants, which can't
// be read before they are initialised.
Object.assign(known.answers, answers);

/**
 * A union of the literal numbers in the merged table, so `Ask<20004>` resolves to the record with
 * an `id`, while a number that isn't declared, or a plain `number`, is rejected by the compiler.
 * It follows the table by itself when a file gains or loses a message.
 */
export type RequestNumber = keyof typeof requests;
/**
 * Not the same set as `RequestNumber`, so code that is generic over a request and its reply has to
 * constrain its number to both types before it can use `Ask` and `Answer` together.
 */
export type AnswerNumber = keyof typeof answers;

/** The record that a request carries. */
export type Ask<N extends RequestNumber> = RecordOf<(typeof requests)[N]>;
/** The record that an answer or a push carries. */
export type Answer<N extends AnswerNumber> = RecordOf<(typeof answers)[N]>;
