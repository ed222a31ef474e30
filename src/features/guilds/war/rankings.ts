/** Operations of the war's controller: who has done most, in a city and over all. What was asked for is kept while its screen is open. */
import { g } from '../../../core/g.ts';
import { ERkDt, GUILD_WAR_CITY_RANKING_EVT, GUILD_WAR_RANKING_EVT } from '../../../core/lists/GldWrConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVo } from '../../../ui/item/rewards.ts';
import type { GldWrRank, GldWrRankRow } from './records.ts';

/** The text above the rewards by rank. */
const rankRewards = 1116;

/**
 * Answers from the kept ranking if there is one, otherwise asks the server; either way the window
 * hears the same event. `city_id` serves only the request and is not compared with what is kept,
 * so `clearRankDt` has to run before another city is shown.
 */
export function send18127(city_id: number): void {
  const { cGldInfo } = g.GldWrCtrl;
  if (cGldInfo) g.GldWrCtrl.sendEvent(GUILD_WAR_CITY_RANKING_EVT, cGldInfo);
  else g.GldWrCtrl.snMsg(18127, { city_id });
}
export function send18128(city_id: number): void {
  const { cPsnInfo } = g.GldWrCtrl;
  if (cPsnInfo) g.GldWrCtrl.sendEvent(GUILD_WAR_CITY_RANKING_EVT, cPsnInfo);
  else g.GldWrCtrl.snMsg(18128, { city_id });
}
export function send18129(): void {
  const { aGldInfo, isRw } = g.GldWrCtrl;
  // While `isRw` is set, the kept ranking is passed over and the server is asked, because the
  // rewards open only from `recvGuilds`. An event from the kept data would never reach them.
  if (aGldInfo && !isRw) g.GldWrCtrl.sendEvent(GUILD_WAR_RANKING_EVT, aGldInfo);
  else g.GldWrCtrl.snMsg(18129);
}
export function send18130(): void {
  const { aPsnInfo } = g.GldWrCtrl;
  if (aPsnInfo) g.GldWrCtrl.sendEvent(GUILD_WAR_RANKING_EVT, aPsnInfo);
  else g.GldWrCtrl.snMsg(18130);
}

/**
 * Leaves `isRw` alone, so a pending wish for the rewards outlives the closing of a ranking window.
 */
export function clearRankDt(): void {
  Object.assign(g.GldWrCtrl, { cGldInfo: undefined, cPsnInfo: undefined, aGldInfo: undefined, aPsnInfo: undefined });
}

// ---- answers

type GuildRow = Omit<Answer<18127>['city_guild_rank'][number], 'occupy_cities'> & { occupy_cities?: number };

/**
 * The rows come separately because the two answers name their lists differently. Every row repeats
 * `dtType`, since a renderer sees only its own row and must tell guilds from players by it.
 * `occupy` stays undefined for a city, whose rows have no such number.
 */
function guildRanking(dtType: number, answer: Pick<Answer<18127>, 'my_rank' | 'my_gmb_num' | 'my_gdamage' | 'my_zone_id'>, rows: GuildRow[]): GldWrRank {
  const role = g.RoleCtrl.getRoleInfo();
  return {
    dtType, sName: role?.isHasGuild ? role.guild_name : '暂无宗门', sRank: answer.my_rank, sHurt: answer.my_gdamage, sSerId: answer.my_zone_id,
    sNums: answer.my_gmb_num,
    rankLs: rows.map(({ rank_lev, guild_id, guild_name, damage, zone_id, guild_members_num, occupy_cities }): GldWrRankRow => ({
      rank: rank_lev, id: guild_id, name: guild_name, hurt: damage, serId: zone_id, dtType, nums: guild_members_num, occupy: occupy_cities,
    })),
  };
}

/**
 * Leaves `sNums` unset, as it belongs to guilds, and gives the rows `vip` and `realm_lev`, which
 * colour the name and fill the realm plate.
 */
function playerRanking(dtType: number, answer: Pick<Answer<18130>, 'my_rank' | 'my_damage' | 'my_zone_id'>, rows: Answer<18130>['role_rank']): GldWrRank {
  return {
    dtType, sName: g.RoleCtrl.getRoleInfo()?.name ?? '', sRank: answer.my_rank, sHurt: answer.my_damage, sSerId: answer.my_zone_id,
    rankLs: rows.map(({ rank_lev, role_id, role_name, damage, zone_id, vip, realm_lev }): GldWrRankRow =>
      ({ rank: rank_lev, id: role_id, name: role_name, hurt: damage, serId: zone_id, dtType, vip, realm_lev })),
  };
}

/** The player may look at another city by now. */
const isShown = (cityId: number) => g.GldWrCtrl.getCityDt()?.cityId === cityId;

export function recvCityGuilds(answer: Answer<18127>): void {
  // If city 3 was asked for and the player has moved on to city 5, the answer with `city_id` 3 is
  // dropped before it can be kept as the ranking of city 5.
  if (!g.GldWrCtrl.isDone(answer) || !isShown(answer.city_id)) return;
  const ranking = g.GldWrCtrl.cGldInfo = guildRanking(ERkDt.cGldType0, answer, answer.city_guild_rank);
  g.GldWrCtrl.sendEvent(GUILD_WAR_CITY_RANKING_EVT, ranking);
}

export function recvCityPlayers(answer: Answer<18128>): void {
  if (!g.GldWrCtrl.isDone(answer) || !isShown(answer.city_id)) return;
  // Kept before the event goes out, so whoever hears it finds the same ranking in the controller.
  const ranking = g.GldWrCtrl.cPsnInfo = playerRanking(ERkDt.cPsnType1, answer, answer.city_role_rank);
  g.GldWrCtrl.sendEvent(GUILD_WAR_CITY_RANKING_EVT, ranking);
}

export function recvGuilds(answer: Answer<18129>): void {
  const isForRewards = g.GldWrCtrl.isRw;
  // Taken back before the answer is checked, so a failed answer uses up the wish as well.
  // Otherwise the next ordinary request would open the rewards unasked.
  g.GldWrCtrl.isRw = false;
  if (!g.GldWrCtrl.isDone(answer)) return;
  // The number of cities held comes only with this answer, so it is added here and not in
  // `guildRanking`.
  const ranking = g.GldWrCtrl.aGldInfo = { ...guildRanking(ERkDt.aGldType2, answer, answer.guild_rank), sOccupy: answer.my_city_num };
  g.GldWrCtrl.sendEvent(GUILD_WAR_RANKING_EVT, ranking);
  if (isForRewards) setKfAwrd(ranking.sRank);
}

export function recvPlayers(answer: Answer<18130>): void {
  if (!g.GldWrCtrl.isDone(answer)) return;
  const ranking = g.GldWrCtrl.aPsnInfo = playerRanking(ERkDt.aPsnType3, answer, answer.role_rank);
  g.GldWrCtrl.sendEvent(GUILD_WAR_RANKING_EVT, ranking);
}

// ---- rewards by rank, in a war of several servers

/** They show once the guild's rank is known. */
export function showAwKf(): void {
  // Must be set before the call, which reads it to decide whether the server has to be asked.
  g.GldWrCtrl.isRw = true;
  send18129();
}

/**
 * Turns the configured bands into what the reward window takes, leaving out rewards for which
 * `getRewardVo` gives null.
 */
export function setKfAwrd(rank: number): void {
  const bands = g.GldWrCtrl.m_curModel.getKfAwrds().map(({ rank_min, rank_max, award }) =>
    ({ rank1: rank_min, rank2: rank_max, rwDtLs: award.map(getRewardVo).filter(one => one !== null) }));
  // Both ends belong to the band: with bands 1 to 1 and 2 to 3, rank 3 gets the second. A rank
  // that lies in no band leaves the player's own list empty.
  const own = bands.filter(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
  g.RankRwCtrl.opRankRw({ descTxt: g.GldWrCtrl.gLang(rankRewards), rank, rwLs: bands, myLt: own.flatMap(({ rwDtLs }) => rwDtLs) });
}
