/** What each feature hands in: its record gets a line here, and the zone asks all of them. */
import type { Feature } from '../desk.ts';
import { activities } from './activities.ts';
import { adventure } from './adventure.ts';
import { animals } from './animals.ts';
import { animalWheel } from './animalWheel.ts';
import { arena } from './arena.ts';
import { bag } from './bag.ts';
import { battles } from './battles.ts';
import { cardDraws } from './cardDraws.ts';
import { chat } from './chat.ts';
import { city } from './city.ts';
import { clock } from './clock.ts';
import { combining } from './combining.ts';
import { conversion } from './conversion.ts';
import { crystalRebate } from './crystalRebate.ts';
import { dailyStars } from './dailyStars.ts';
import { destiny } from './destiny.ts';
import { developer } from './developer.ts';
import { discounts } from './discounts.ts';
import { divineWeapons } from './divineWeapons.ts';
import { doubleGift } from './doubleGift.ts';
import { dragonVein } from './dragonVein.ts';
import { dungeons } from './dungeons.ts';
import { envelopes } from './envelopes.ts';
import { equipment } from './equipment.ts';
import { exchange } from './exchange.ts';
import { exploration } from './exploration.ts';
import { fairyland } from './fairyland.ts';
import { firstCharge } from './firstCharge.ts';
import { firstTasks } from './firstTasks.ts';
import { flyingSwords } from './flyingSwords.ts';
import { friends } from './friends.ts';
import { funds } from './funds.ts';
import { giftOffers } from './giftOffers.ts';
import { giftPacks } from './giftPacks.ts';
import { greatBoss } from './greatBoss.ts';
import { growthFund } from './growthFund.ts';
import { growthGifts } from './growthGifts.ts';
import { guild } from './guild.ts';
import { guildActivity } from './guildActivity.ts';
import { guildAid } from './guildAid.ts';
import { guildSkills } from './guildSkills.ts';
import { guildWar } from './guildWar.ts';
import { guildDungeon } from './guildDungeon.ts';
import { guildWorship } from './guildWorship.ts';
import { guides } from './guides.ts';
import { halfYear } from './halfYear.ts';
import { handbook } from './handbook.ts';
import { hangup } from './hangup.ts';
import { heroes } from './heroes.ts';
import { heroLevels } from './heroLevels.ts';
import { heroSkins } from './heroSkins.ts';
import { jade } from './jade.ts';
import { lending } from './lending.ts';
import { lineups } from './lineups.ts';
import { loginCalendar } from './loginCalendar.ts';
import { looks } from './looks.ts';
import { magicWeapons } from './magicWeapons.ts';
import { mail } from './mail.ts';
import { maze } from './maze.ts';
import { monthCards } from './monthCards.ts';
import { mountain } from './mountain.ts';
import { office } from './office.ts';
import { onlineGifts } from './onlineGifts.ts';
import { passes } from './passes.ts';
import { privileges } from './privileges.ts';
import { rankings } from './rankings.ts';
import { realm } from './realm.ts';
import { recharge } from './recharge.ts';
import { recruit } from './recruit.ts';
import { recruitEvents } from './recruitEvents.ts';
import { reports } from './reports.ts';
import { resolving } from './resolving.ts';
import { returning } from './returning.ts';
import { role } from './role.ts';
import { seals } from './seals.ts';
import { settings } from './settings.ts';
import { shops } from './shops.ts';
import { sharing } from './sharing.ts';
import { signIn } from './signIn.ts';
import { silkBags } from './silkBags.ts';
import { stars } from './stars.ts';
import { survey } from './survey.ts';
import { targets } from './targets.ts';
import { tasks } from './tasks.ts';
import { teams } from './teams.ts';
import { themeGifts } from './themeGifts.ts';
import { towers } from './towers.ts';
import { travel } from './travel.ts';
import { trial } from './trial.ts';
import { treasureHunt } from './treasureHunt.ts';
import { vipRanks } from './vipRanks.ts';
import { weaponPool } from './weaponPool.ts';
import { weixin } from './weixin.ts';
import { welfare } from './welfare.ts';

export { login as gate } from './login.ts';

export const features: readonly Feature[] = [
  activities,
  adventure,
  animals,
  animalWheel,
  arena,
  bag,
  battles,
  cardDraws,
  chat,
  city,
  clock,
  combining,
  conversion,
  crystalRebate,
  dailyStars,
  developer,
  discounts,
  divineWeapons,
  doubleGift,
  dragonVein,
  dungeons,
  towers,
  envelopes,
  equipment,
  exchange,
  exploration,
  fairyland,
  firstCharge,
  firstTasks,
  flyingSwords,
  friends,
  funds,
  giftOffers,
  giftPacks,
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
  lending,
  lineups,
  loginCalendar,
  looks,
  magicWeapons,
  mail,
  maze,
  monthCards,
  mountain,
  office,
  onlineGifts,
  passes,
  privileges,
  rankings,
  realm,
  recharge,
  recruit,
  recruitEvents,
  reports,
  resolving,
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
  targets,
  tasks,
  teams,
  themeGifts,
  travel,
  treasureHunt,
  vipRanks,
  weaponPool,
  weixin,
  welfare,
];
