/**
 * What a player owns, a file a feature: a function that makes the first values, as roles must not share lists. Roles from before a
 * feature start with these. Fields keep their names, or saved roles would lose them.
 */
import { adventure } from './adventure.ts';
import { animals } from './animals.ts';
import { arena } from './arena.ts';
import { bag } from './bag.ts';
import { campaign } from './campaign.ts';
import { city } from './city.ts';
import { destiny } from './destiny.ts';
import { deeds } from './deeds.ts';
import { devilSea } from './devilSea.ts';
import { dragonVein } from './dragonVein.ts';
import { dice } from './dice.ts';
import { draws } from './draws.ts';
import { dungeons } from './dungeons.ts';
import { envelopes } from './envelopes.ts';
import { eventDraws } from './eventDraws.ts';
import { eventBoss } from './eventBoss.ts';
import { events } from './events.ts';
import { exchange } from './exchange.ts';
import { exploration } from './exploration.ts';
import { festival } from './festival.ts';
import { flyingSwords } from './flyingSwords.ts';
import { friends } from './friends.ts';
import { giftPacks } from './giftPacks.ts';
import { godAnimals } from './godAnimals.ts';
import { greatBoss } from './greatBoss.ts';
import { guild } from './guild.ts';
import { guildDungeon } from './guildDungeon.ts';
import { guildLife } from './guildLife.ts';
import { guildWar } from './guildWar.ts';
import { guides } from './guides.ts';
import { handbook } from './handbook.ts';
import { heroes } from './heroes.ts';
import { heroSkins } from './heroSkins.ts';
import { ladder } from './ladder.ts';
import { lending } from './lending.ts';
import { letters } from './letters.ts';
import { looks } from './looks.ts';
import { magicWeapons } from './magicWeapons.ts';
import { maze } from './maze.ts';
import { mountain } from './mountain.ts';
import { newcomers } from './newcomers.ts';
import { numberDraw } from './numberDraw.ts';
import { offers } from './offers.ts';
import { passes } from './passes.ts';
import { privileges } from './privileges.ts';
import { rankings } from './rankings.ts';
import { realm } from './realm.ts';
import { recharge } from './recharge.ts';
import { relations } from './relations.ts';
import { returning } from './returning.ts';
import { settings } from './settings.ts';
import { shops } from './shops.ts';
import { survey } from './survey.ts';
import { swordArena } from './swordArena.ts';
import { talks } from './talks.ts';
import { targets } from './targets.ts';
import { tasks } from './tasks.ts';
import { teams } from './teams.ts';
import { threeTeams } from './threeTeams.ts';
import { tournament } from './tournament.ts';
import { travel } from './travel.ts';
import { treasureDig } from './treasureDig.ts';
import { treasureHunt } from './treasureHunt.ts';
import { trial } from './trial.ts';
import { videos } from './videos.ts';
import { vipRanks } from './vipRanks.ts';
import { weeklyOffers } from './weeklyOffers.ts';
import { weixin } from './weixin.ts';
import { welfare } from './welfare.ts';
import { yearBeast } from './yearBeast.ts';
import { wishes } from './wishes.ts';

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
