import table from '../../../resource/config/game/kfdan_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { amount } from '../../rules/amount.ts';
import { recall } from '../../rules/battles/records.ts';
import { boutsOf } from '../../rules/contests/ladder/matches.ts';
import { nextReward, renew } from '../../rules/contests/ladder/renewal.ts';
import { beginMatch, beginSearch, contestOf, goOnSearching, searchOf, showMatch } from '../../rules/contests/ladder/search.ts';
import {
  areaOf, areas, bestCount, ladderOf, mayJoin, placeOf, seasonAt, type SeasonRecord, seasonRecord,
} from '../../rules/contests/ladder/seasons.ts';
import { tiers } from '../../rules/contests/ladder/tiers.ts';
import { gainOf } from '../../rules/items.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** Matches of a day that cost nothing, and what each further one costs. */
const freeMatches = 3;
const prices = Object.values(table[3]).map(({ gold }) => gold);

/** One that is being sought for counts as begun. */
function matchesLeft(role: Readonly<Role>): { free: number; all: number } {
  const { day, used, bought } = role.ladder;
  const begun = used + Number(searchOf(role)?.day === day);
  return { free: Math.max(0, freeMatches - begun), all: freeMatches + bought - begun };
}

function stateOf(role: Role, zone: Zone): Answer<14301> {
  const { id, start, end } = seasonAt(zone);
  const isOpen = mayJoin(role, zone);
  const { level, max_level } = isOpen ? renew(role, zone) : seasonRecord(1);
  const { exp, series, taken, bought, is_skip } = role.ladder;
  const left = isOpen ? matchesLeft(role) : { free: 0, all: 0 };
  // A series that has just begun has no result yet: the client shows it by any other mark.
  const results = series?.length === 0 ? [2] : series ?? [];
  return {
    // Its last second: the client names the day of it.
    season_id: id, area_id: areaOf(role.zone_id), season_start_time: start, season_end_time: end - 1, level, max_level, level_exp: exp, cache_exp: 0,
    rank: placeOf(role, id, zone).rank, left_count: left.all, free_count: left.free, left_buy_count: prices.length - bought, today_buy_count: bought,
    adv_res_list: results.map(res => ({ res })), level_rewards: taken.map(tier => ({ level: tier })), match_status: Number(!!searchOf(role)),
    is_skip: Number(is_skip),
  };
}

const state = keptByClient(14301, stateOf);

/** Over all seasons; tier and points are those of the last one. */
function careerOf({ ladder }: Readonly<Role>): SeasonRecord {
  const records = Object.values(ladder.records) as SeasonRecord[];
  return records.reduce((all, one) => ({
    level: one.level, point: one.point, streak: one.streak,
    max_level: Math.max(all.max_level, one.max_level), max_point: Math.max(all.max_point, one.max_point),
    regular_win: all.regular_win + one.regular_win, regular_fail: all.regular_fail + one.regular_fail,
    king_win: all.king_win + one.king_win, king_fail: all.king_fail + one.king_fail,
    max_dmg: amount(Math.max(all.max_dmg.dataNum, one.max_dmg.dataNum)), max_win_streak: Math.max(all.max_win_streak, one.max_win_streak),
  }), seasonRecord(0));
}

const recordShown = (record: SeasonRecord): Answer<14314> => ({ ...record, fc_list: [] });

const desk = {
  14301: (role, _, zone) => state.list(role, zone),
  14302: (role, { type, is_skip }, zone) => {
    if (!mayJoin(role, zone)) refuse(14302, '天道大比尚未开启');
    renew(role, zone);
    if (searchOf(role)) refuse(14302, '正在匹配中');
    if (type !== contestOf(role, zone)) refuse(14302, '赛程有变，请重新打开匹配');
    if (matchesLeft(role).all <= 0) refuse(14302, '今日匹配次数不足');
    role.ladder.is_skip = is_skip === 1;
    beginSearch(role, zone);
    return [answer(14302, { res: 1, msg: '' }), answer(14309, { match_status: 1 })];
  },
  14303: (role, _, zone) => mayJoin(role, zone) ? showMatch(role, zone) : refuse(12096, '天道大比尚未开启'),
  14304: (role, { is_skip }) => {
    role.ladder.is_skip = is_skip === 1;
    return { res: 1, msg: '', is_skip };
  },
  14307: ({ ladder }, { type }) => ({ type, list: (ladder.log[type] ?? []).map(({ id, time, role_list }) => ({ id, time, role_list })) }),
  14308: ({ ladder }, { type, id }, zone) => {
    const match = ladder.log[type]?.find(one => one.id.isEqual(id)) ?? refuse(12096, '没有这场比试');
    const his_list = boutsOf(match, zone);
    return his_list.length ? { his_list } : refuse(12096, '战报已经过期');
  },
  14312: (role, { level }, zone) => {
    if (!mayJoin(role, zone) || renew(role, zone).max_level < level || level !== nextReward(role)) refuse(14312, '尚不可领取');
    role.ladder.taken.push(level);
    reward(role, tiers[level]!.frist_award.map(gainOf));
    return { res: 1, msg: '' };
  },
  14313: (role, _, zone) => {
    if (!mayJoin(role, zone)) refuse(14313, '天道大比尚未开启');
    renew(role, zone);
    const price = prices[role.ladder.bought] ?? refuse(14313, '今日购买次数已满');
    if (role.gold < price) refuse(14313, '仙玉不足');
    role.spendGold(price);
    role.ladder.bought++;
    return { res: 1, msg: '' };
  },
  14314: role => recordShown(careerOf(role)),
  14315: ({ ladder }, { season_id }) => ({ season_id, ...recordShown(ladder.records[season_id] ?? seasonRecord(0)) }),
  14316: (_, { season_id }) => ({ season_id, max_area_id: areas.length }),
  14317: (_, { season_id, area_id }, zone) => {
    if (season_id < 1 || season_id > seasonAt(zone).id || !areas.includes(area_id)) refuse(12096, '没有这个赛季');
    return {
      season_id, area_id, rank_list: ladderOf(area_id, season_id, zone).slice(0, bestCount).map(
        ({ one: { name, zone_id, lev, fc, looks }, level }) => ({ name, zone_id, lev, level, fc, looks })),
    };
  },
  14318: (_, { record_id }, zone) => [answer(14318, { res: 1, msg: '', record_id }), answer(14002, recall(record_id, zone, 14318))],
  14319: (role, _, zone) => {
    if (!searchOf(role)?.rival) refuse(14319, '尚未匹配到对手');
    return [answer(14319, { res: 1, msg: '' }), ...beginMatch(role, zone)];
  },
} satisfies Desk;

const orders = {
  /** By its number, from 1. */
  设段位: (role, [word], zone) => {
    const level = Number(word);
    if (!tiers[level]) refuse(12096, `段位须为1至${Object.keys(tiers).length}`);
    const record = renew(role, zone);
    Object.assign(record, { level, max_level: Math.max(level, record.max_level) });
    Object.assign(role.ladder, { exp: 0, series: undefined });
  },
} satisfies Orders;

/** The ladder of seasons, on which players of all states climb by matches. */
export const ladder = {
  desk, orders, tell: state.tell,
  missed: (role, zone) => mayJoin(role, zone) ? [...state.missed(role, zone), answer(14309, { match_status: 0 })] : [],
  newDay: (role, zone) => void (mayJoin(role, zone) && renew(role, zone)),
  beat(role, zone) {
    for (const { command, record } of goOnSearching(role, zone)) push(role, command, record as never);
  },
} satisfies Feature;
