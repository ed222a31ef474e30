/** What each feature hands in: its record gets a line here, and the zone asks all of them. */
import type { Feature } from '../desk.ts';
import { activities } from './events/activities.ts';
import { adventure } from './adventures/adventure.ts';
import { animals } from './companions/spiritAnimals.ts';
import { animalWheel } from './draws/animalWheel.ts';
import { archery } from './events/games/archery.ts';
import { arena } from './contests/arena.ts';
import { bag } from './items/bag.ts';
import { battles } from './battles/battles.ts';
import { cardDraws } from './draws/cardDraws.ts';
import { chat } from './social/chat.ts';
import { city } from './home/city.ts';
import { clock } from './home/clock.ts';
import { combining } from './items/forge.ts';
import { conversion } from './heroes/conversion.ts';
import { crystalRebate } from './shops/crystalRebate.ts';
import { dailyStars } from './events/rewards/dailyStars.ts';
import { destiny } from './heroes/destiny.ts';
import { developer } from './home/developer.ts';
import { devilSea } from './events/bosses/devilSea.ts';
import { dice } from './events/games/dice.ts';
import { discounts } from './events/sales/discounts.ts';
import { divineWeapons } from './heroes/divineWeapons.ts';
import { doubleGift } from './shops/doubleGift.ts';
import { dragonVein } from './adventures/dragonVein.ts';
import { dungeons } from './adventures/dungeons.ts';
import { envelopes } from './social/envelopes.ts';
import { equipment } from './heroes/equipment.ts';
import { eventLadders } from './events/rewards/ladders.ts';
import { exchangeShops } from './events/sales/exchanges.ts';
import { eventSales } from './events/sales/sales.ts';
import { eventBoss } from './events/bosses/eventBoss.ts';
import { eventTasks } from './events/rewards/eventTasks.ts';
import { chargeDays } from './events/rewards/chargeDays.ts';
import { chosenRecruit } from './events/draws/chosenRecruit.ts';
import { firstDays } from './events/newcomers/firstDays.ts';
import { weekly } from './events/sales/weekly.ts';
import { exchange } from './shops/exchange.ts';
import { exploration } from './adventures/exploration.ts';
import { fairyland } from './adventures/fairyland.ts';
import { artifactDraw } from './events/draws/artifactDraw.ts';
import { feast } from './events/draws/feast.ts';
import { festivalPresents } from './events/rewards/festivalPresents.ts';
import { firstCharge } from './shops/firstCharge.ts';
import { firstTasks } from './events/newcomers/firstTasks.ts';
import { flyingSwords } from './heroes/flyingSwords.ts';
import { friends } from './social/friends.ts';
import { funds } from './shops/funds.ts';
import { giftOffers } from './shops/giftOffers.ts';
import { giftPacks } from './shops/giftPacks.ts';
import { godAnimals } from './companions/godAnimals.ts';
import { greatBoss } from './guilds/boss.ts';
import { growthFund } from './shops/growthFund.ts';
import { growthGifts } from './shops/growthGifts.ts';
import { guild } from './guilds/guild.ts';
import { guildActivity } from './guilds/activity.ts';
import { guildAid } from './guilds/aid.ts';
import { guildSkills } from './guilds/skills.ts';
import { guildWar } from './guilds/war.ts';
import { guildDungeon } from './guilds/dungeon.ts';
import { guildWorship } from './guilds/worship.ts';
import { guides } from './home/guides.ts';
import { halfYear } from './events/newcomers/halfYear.ts';
import { handbook } from './heroes/handbook.ts';
import { hangup } from './battles/campaign.ts';
import { heroes } from './heroes/heroes.ts';
import { heroLevels } from './heroes/levels.ts';
import { heroSkins } from './heroes/skins.ts';
import { jade } from './heroes/jade.ts';
import { ladder } from './contests/ladder.ts';
import { ladderPass } from './contests/ladderPass.ts';
import { lending } from './social/lending.ts';
import { lineups } from './battles/lineups.ts';
import { loginCalendar } from './events/newcomers/loginCalendar.ts';
import { looks } from './home/looks.ts';
import { luckyBeast } from './events/bosses/luckyBeast.ts';
import { magicWeapons } from './heroes/magicWeapons.ts';
import { mail } from './social/mail.ts';
import { maze } from './adventures/maze.ts';
import { monthCards } from './shops/monthCards.ts';
import { mountain } from './adventures/mountain.ts';
import { newServer } from './events/sales/newServer.ts';
import { numberDraw } from './events/games/numberDraw.ts';
import { office } from './draws/office.ts';
import { onlineGifts } from './events/newcomers/onlineGifts.ts';
import { passes } from './goals/passes.ts';
import { privileges } from './shops/privileges.ts';
import { rankings } from './contests/rankings.ts';
import { realm } from './goals/realm.ts';
import { recharge } from './shops/recharge.ts';
import { rechargeRank } from './events/rewards/rechargeRank.ts';
import { recruit } from './draws/recruit.ts';
import { swordDraw } from './events/draws/swordDraw.ts';
import { firstPurchases } from './events/sales/firstPurchases.ts';
import { pawnshop } from './events/sales/pawnshop.ts';
import { reports } from './home/reports.ts';
import { resolving } from './heroes/resolving.ts';
import { restrictions } from './events/draws/restrictions.ts';
import { returning } from './events/newcomers/returning.ts';
import { role } from './home/role.ts';
import { seals } from './heroes/seals.ts';
import { settings } from './home/settings.ts';
import { shops } from './shops/shops.ts';
import { sharing } from './shops/sharing.ts';
import { signIn } from './shops/signIn.ts';
import { silkBags } from './heroes/silkBags.ts';
import { stars } from './heroes/stars.ts';
import { survey } from './home/survey.ts';
import { swordArena } from './contests/swordArena.ts';
import { targets } from './goals/targets.ts';
import { tasks } from './goals/tasks.ts';
import { teams } from './social/teams.ts';
import { themeGifts } from './events/sales/themeGifts.ts';
import { threeTeams } from './contests/threeTeams.ts';
import { tournament } from './contests/tournament.ts';
import { towers } from './adventures/towers.ts';
import { travel } from './adventures/travel.ts';
import { treasureDig } from './events/games/treasureDig.ts';
import { treasures } from './events/draws/treasures.ts';
import { trial } from './adventures/trial.ts';
import { treasureHunt } from './draws/treasureHunt.ts';
import { videos } from './contests/videos.ts';
import { vipRanks } from './shops/vipRanks.ts';
import { voucherWheel } from './events/games/voucherWheel.ts';
import { weaponPool } from './draws/weaponPool.ts';
import { weixin } from './events/weixin.ts';
import { wishes } from './events/draws/wishes.ts';
import { welfare } from './shops/welfare.ts';
import { yearBeast } from './events/bosses/yearBeast.ts';

export { login as gate } from './home/login.ts';

export const features: readonly Feature[] = [
  activities,
  adventure,
  animals,
  animalWheel,
  arena,
  tournament,
  bag,
  battles,
  cardDraws,
  chargeDays,
  chat,
  chosenRecruit,
  city,
  clock,
  combining,
  conversion,
  crystalRebate,
  dailyStars,
  developer,
  devilSea,
  dice,
  discounts,
  divineWeapons,
  doubleGift,
  dragonVein,
  dungeons,
  towers,
  envelopes,
  eventBoss,
  eventLadders,
  eventSales,
  eventTasks,
  equipment,
  exchange,
  exchangeShops,
  exploration,
  fairyland,
  artifactDraw,
  feast,
  festivalPresents,
  archery,
  numberDraw,
  treasureDig,
  firstCharge,
  firstDays,
  firstTasks,
  flyingSwords,
  friends,
  funds,
  giftOffers,
  giftPacks,
  godAnimals,
  greatBoss,
  growthFund,
  growthGifts,
  guild,
  guildDungeon,
  guildActivity,
  guildAid,
  guildSkills,
  guildWar,
  guildWorship,
  guides,
  halfYear,
  handbook,
  hangup,
  heroes,
  heroLevels,
  heroSkins,
  // It names heroes: these are told before.
  destiny,
  jade,
  // Told before the heroes who can help there.
  trial,
  ladder,
  ladderPass,
  lending,
  lineups,
  loginCalendar,
  looks,
  luckyBeast,
  magicWeapons,
  mail,
  maze,
  monthCards,
  mountain,
  newServer,
  office,
  onlineGifts,
  passes,
  privileges,
  rankings,
  realm,
  recharge,
  rechargeRank,
  recruit,
  firstPurchases, pawnshop,
  swordDraw,
  reports,
  resolving,
  restrictions,
  returning,
  role,
  seals,
  settings,
  shops,
  sharing,
  signIn,
  silkBags,
  stars,
  survey,
  swordArena,
  targets,
  tasks,
  teams,
  themeGifts,
  threeTeams,
  travel,
  treasureHunt,
  treasures,
  videos,
  vipRanks,
  weaponPool,
  voucherWheel,
  weekly,
  weixin,
  wishes,
  welfare,
  yearBeast,
];
