/** What a daily player does, a file a feature: whoever builds one adds what it brings there each day. */
import type { Habits } from '../DailyPlayer.ts';
import { adventure } from './adventure.ts';
import { arena } from './arena.ts';
import { bag } from './bag.ts';
import { campaign } from './campaign.ts';
import { cards } from './cards.ts';
import { destiny } from './destiny.ts';
import { devilSea } from './devilSea.ts';
import { dice } from './dice.ts';
import { divineWeapons } from './divineWeapons.ts';
import { draws } from './draws.ts';
import { dungeons } from './dungeons.ts';
import { envelopes } from './envelopes.ts';
import { archery, numberDraw, treasureDig } from './eventGames.ts';
import { equipment } from './equipment.ts';
import { eventBosses } from './eventBosses.ts';
import { exchange } from './exchange.ts';
import { exchanges } from './exchanges.ts';
import { exploration } from './exploration.ts';
import { fairyland } from './fairyland.ts';
import { festival } from './festival.ts';
import { flyingSwords } from './flyingSwords.ts';
import { godAnimals } from './godAnimals.ts';
import { greatBoss } from './greatBoss.ts';
import { friends } from './friends.ts';
import { guild } from './guild.ts';
import { guildDungeon } from './guildDungeon.ts';
import { guildLife } from './guildLife.ts';
import { guildWar } from './guildWar.ts';
import { handbook } from './handbook.ts';
import { heroes } from './heroes.ts';
import { heroSkins } from './heroSkins.ts';
import { idling } from './idling.ts';
import { jade } from './jade.ts';
import { ladder } from './ladder.ts';
import { letters } from './letters.ts';
import { luckyBeast } from './luckyBeast.ts';
import { magicWeapons } from './magicWeapons.ts';
import { maze } from './maze.ts';
import { mountain } from './mountain.ts';
import { newcomers } from './newcomers.ts';
import { pawnshop } from './pawnshop.ts';
import { presents } from './presents.ts';
import { realm } from './realm.ts';
import { resolving } from './resolving.ts';
import { seals } from './seals.ts';
import { shops } from './shops.ts';
import { silkBags } from './silkBags.ts';
import { spiritAnimals } from './spiritAnimals.ts';
import { stars } from './stars.ts';
import { swordArena } from './swordArena.ts';
import { targets } from './targets.ts';
import { tasks } from './tasks.ts';
import { teams } from './teams.ts';
import { tournament } from './tournament.ts';
import { threeTeams } from './threeTeams.ts';
import { towers } from './towers.ts';
import { weeklyOffers } from './weeklyOffers.ts';
import { travel } from './travel.ts';
import { trial } from './trial.ts';

/** In the order in which he looks after them. */
export const habits: Habits = {
  journey: [
    campaign,
    letters,
    presents,
    newcomers,
    targets,
    realm,
    guild,
    tasks,
    idling,
    exchange,
    bag,
    draws,
    cards,
    handbook,
    shops,
    exchanges,
    stars,
    weeklyOffers,
    festival,
    pawnshop,
    heroes,
    resolving,
    destiny,
    heroSkins,
    equipment,
    divineWeapons,
  ],
  training: [
    arena,
    swordArena,
    ladder,
    guildDungeon,
    guildLife,
    greatBoss,
    guildWar,
    threeTeams,
    travel,
    friends,
    teams,
    dungeons,
    towers,
    tournament,
    trial,
    devilSea,
    luckyBeast,
    archery,
    treasureDig,
    numberDraw,
    eventBosses,
    fairyland,
    maze,
    exploration,
    adventure,
    mountain,
    dice,
    seals,
    silkBags,
    jade,
    flyingSwords,
    magicWeapons,
    godAnimals,
    spiritAnimals,
    envelopes,
  ],
};
