/**
 * What a player owns, a file a feature: a function that makes the first values, as roles must not share lists. Roles from before a
 * feature start with these. Fields keep their names, or saved roles would lose them.
 */
import { adventure } from './adventures/adventure.ts';
import { dragonVein } from './adventures/dragonVein.ts';
import { dungeons } from './adventures/dungeons.ts';
import { exploration } from './adventures/exploration.ts';
import { maze } from './adventures/maze.ts';
import { mountain } from './adventures/mountain.ts';
import { travel } from './adventures/travel.ts';
import { trial } from './adventures/trial.ts';
import { campaign } from './battles/campaign.ts';
import { godAnimals } from './companions/godAnimals.ts';
import { animals } from './companions/spiritAnimals.ts';
import { arena } from './contests/arena.ts';
import { ladder } from './contests/ladder.ts';
import { rankings } from './contests/rankings.ts';
import { swordArena } from './contests/swordArena.ts';
import { threeTeams } from './contests/threeTeams.ts';
import { tournament } from './contests/tournament.ts';
import { videos } from './contests/videos.ts';
import { draws } from './draws/recruit.ts';
import { treasureHunt } from './draws/treasureHunt.ts';
import { devilSea } from './events/devilSea.ts';
import { dice } from './events/dice.ts';
import { eventBoss } from './events/eventBoss.ts';
import { eventDraws } from './events/eventDraws.ts';
import { events } from './events/events.ts';
import { festival } from './events/festival.ts';
import { newcomers } from './events/newcomers.ts';
import { numberDraw } from './events/numberDraw.ts';
import { returning } from './events/returning.ts';
import { treasureDig } from './events/treasureDig.ts';
import { weeklyOffers } from './events/weeklyOffers.ts';
import { weixin } from './events/weixin.ts';
import { wishes } from './events/wishes.ts';
import { yearBeast } from './events/yearBeast.ts';
import { deeds } from './goals/deeds.ts';
import { passes } from './goals/passes.ts';
import { realm } from './goals/realm.ts';
import { targets } from './goals/targets.ts';
import { tasks } from './goals/tasks.ts';
import { greatBoss } from './guilds/boss.ts';
import { guildDungeon } from './guilds/dungeon.ts';
import { guild } from './guilds/guild.ts';
import { guildLife } from './guilds/life.ts';
import { guildWar } from './guilds/war.ts';
import { destiny } from './heroes/destiny.ts';
import { flyingSwords } from './heroes/flyingSwords.ts';
import { handbook } from './heroes/handbook.ts';
import { heroes } from './heroes/heroes.ts';
import { magicWeapons } from './heroes/magicWeapons.ts';
import { heroSkins } from './heroes/skins.ts';
import { city } from './home/city.ts';
import { guides } from './home/guides.ts';
import { looks } from './home/looks.ts';
import { settings } from './home/settings.ts';
import { survey } from './home/survey.ts';
import { bag } from './items/bag.ts';
import { exchange } from './shops/exchange.ts';
import { giftPacks } from './shops/giftPacks.ts';
import { offers } from './shops/offers.ts';
import { privileges } from './shops/privileges.ts';
import { recharge } from './shops/recharge.ts';
import { shops } from './shops/shops.ts';
import { vipRanks } from './shops/vipRanks.ts';
import { welfare } from './shops/welfare.ts';
import { talks } from './social/chat.ts';
import { envelopes } from './social/envelopes.ts';
import { friends } from './social/friends.ts';
import { lending } from './social/lending.ts';
import { letters } from './social/mail.ts';
import { relations } from './social/relations.ts';
import { teams } from './social/teams.ts';

export const belongings = [
  animals,
  adventure,
  arena,
  bag,
  campaign,
  city,
  destiny,
  deeds,
  devilSea,
  dice,
  dragonVein,
  draws,
  dungeons,
  envelopes,
  eventDraws,
  eventBoss,
  events,
  exchange,
  exploration,
  festival,
  flyingSwords,
  friends,
  giftPacks,
  godAnimals,
  greatBoss,
  guild,
  guildDungeon,
  guildLife,
  guildWar,
  guides,
  handbook,
  heroes,
  heroSkins,
  ladder,
  lending,
  letters,
  looks,
  magicWeapons,
  maze,
  mountain,
  newcomers,
  numberDraw,
  offers,
  passes,
  privileges,
  rankings,
  realm,
  recharge,
  relations,
  returning,
  settings,
  shops,
  survey,
  swordArena,
  talks,
  targets,
  tasks,
  teams,
  threeTeams,
  tournament,
  travel,
  treasureDig,
  treasureHunt,
  trial,
  videos,
  vipRanks,
  weeklyOffers,
  weixin,
  welfare,
  yearBeast,
  wishes,
];
