import constants from '../../../resource/config/game/const_define_data.json' with { type: 'json' };
import { worshipBoards } from '../../../src/features/contests/rankings/boards.ts';
import { amount } from '../../rules/amount.ts';
import { firstReaches, firstsOf, indexOf, type Place, standings } from '../../rules/contests/boards.ts';
import { dayOf } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** What a leader's blessing is worth. */
const blessing = ['coin,5000'].map(gainOf);
const summaryLength = 3;

/** The boards whose leaders the role has worshipped today. */
function worshipped(role: Role, zone: Zone): number[] {
  const today = dayOf(zone.now());
  if (role.worships.day !== today) role.worships = { day: today, types: [] };
  return role.worships.types;
}

const listWorships = (role: Role, zone: Zone) => ({ type_list: worshipped(role, zone).map(type => ({ type })) });

/** Where the role stands on a board: rank 0 means nowhere. */
function ownPlace(role: Readonly<Role>, type: number, places: ReturnType<typeof standings>) {
  const index = indexOf(role, type, places);
  const { value = 0, beside = 0, desc = '' }: Partial<Place> = places[index] ?? {};
  return { self_rank: index + 1, self_val1: amount(value), self_val2: beside, desc };
}

/** The two next to a place behind the first ones, before and after it if possible; for who is nowhere (-1) the last two. */
function neighboursOf(place: number, count: number): number[] {
  if (place >= 0 && place < summaryLength) return [];
  const self = place < 0 ? count : place;
  const pairs = [[self - 1, self + 1], [self + 1, self + 2], [self - 2, self - 1]];
  return pairs.find(pair => pair.every(one => one >= summaryLength && one < count)) ?? [];
}

const desk = {
  15001: (role, { type, page, num }, zone) => {
    const places = standings(role.zone_id, type, zone);
    const start = Math.max(0, page - 1) * Math.max(0, num);
    const list = places.slice(start, start + Math.max(0, num)).map(({ name, role: { rid, lev, looks, fc, realm_lv: realm_lev }, value, beside = fc, desc }, index) => ({
      rank: start + index + 1, role_id: rid, name, lev, looks, realm_lev, desc, val1: amount(value), val2: beside,
    }));
    return { type, ...ownPlace(role, type, places), is_worship: Number(worshipped(role, zone).includes(type)), list };
  },
  15005: (role, _, zone) => listWorships(role, zone),
  15006: (role, { type }, zone) => {
    const done = worshipped(role, zone);
    const leader = worshipBoards.includes(type) ? standings(role.zone_id, type, zone)[0]?.role : undefined;
    if (!leader) refuse(15006, '虚位以待');
    if (done.includes(type)) refuse(15006, '今日已膜拜');
    if (done.length >= constants[1][8].data) refuse(15006, '今日膜拜次数已用完');
    done.push(type);
    if (leader !== role) push(leader, 15007, { from_name: role.name });
    reward(role, blessing);
    return { res: 1, msg: '', type };
  },
  15008: (role, { type }, zone) => {
    const places = standings(role.zone_id, type, zone);
    const { self_rank, self_val1 } = ownPlace(role, type, places);
    const shown = [...places.keys()].slice(0, summaryLength).concat(neighboursOf(self_rank - 1, places.length));
    const list = shown.map(place => ({ rank: place + 1, name: places[place].name, val1: amount(places[place].value) }));
    return { type, list, self_rank, self_val1 };
  },
  15009: (role, { type }, zone) => ({
    type, progress_list: firstsOf(role.zone_id, type, zone).map(({ id, time, role: { rid, name, lev, looks, realm_lv: realm_lev } }) =>
      ({ id, role_id: rid, name, lev, looks, realm_lev, time })),
  }),
  15010: (role, { type }) => ({
    type, ids: firstReaches.filter(row => row.type === type && role.first_reach_claims.includes(row.id)).map(({ id }) => ({ id })),
  }),
  15011: (role, { type, ids }, zone) => {
    const reached = firstsOf(role.zone_id, type, zone).map(({ id }) => id);
    const due = [...new Set(ids.map(({ id }) => id))].filter(id => reached.includes(id) && !role.first_reach_claims.includes(id));
    if (!due.length) refuse(15011, '没有可领取的奖励');
    role.first_reach_claims.push(...due);
    reward(role, firstReaches.filter(({ id }) => due.includes(id)).flatMap(({ award }) => award.map(gainOf)));
    return { res: 1, msg: '', type, ids: due.map(id => ({ id })) };
  },
} satisfies Desk;

/** The rankings: boards, the worship of their leaders, and rewards for what somebody was the first to reach. */
export const rankings = { desk, missed: (role, zone) => [answer(15005, listWorships(role, zone))] } satisfies Feature;
