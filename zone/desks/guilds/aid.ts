import table from '../../../resource/config/game/guild_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { aidSettings } from '../../../src/features/guilds/guild/aid/AidConst.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { Random } from '../../battle/random.ts';
import { dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { payFor } from '../../rules/heroes/growth.ts';
import { guildFor, matesOf } from '../../rules/guilds/guilds.ts';
import { gainOf } from '../../rules/items.ts';
import { isPerson } from '../../people/people.ts';
import { sendEarned } from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { noAid } from '../../roles/guilds/life.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';
import { thank } from './worship.ts';

const settings = table.cfg as Record<number, { val: number | string }>;
const requestsADay = Number(settings[aidSettings.requests].val);
const mostPieces = Number(settings[aidSettings.received].val);
const pieces: number[] = JSON.parse(`${settings[aidSettings.pieces].val}`);
const lastReward = [...`${settings[aidSettings.award].val}`.matchAll(/{(.*?)}/g)].map(([, text]) => gainOf(text));

/** Aids that a player gives a day: for nothing, and for jade; each brings contribution. */
const [freeAids, paidAids, price, thanks] = [5, 5, 10, 20];
/** In seconds: mates send a piece now and then, and much sooner who was called. */
const [usualPause, calledPause] = [1800, 60];
const mostRecords = 30;

/** What a role has asked for and given today. */
function today({ aid }: Readonly<Role>, zone: Zone): Role['aid'] {
  const day = dayOf(zone.now());
  return aid.day === day ? aid : noAid(day);
}

function record(role: Role, other: Readonly<Role>, opera_type: number, base_id: number, time: number) {
  const entry = { time, role_name1: other.name, role_name2: '', vip_lev: other.vip_lev, vip_lev2: 0, opera_type, base_id, num: 1 };
  role.aid.records = [entry, ...role.aid.records].slice(0, mostRecords);
}

const [gave, received] = [1, 2];

/** Mates among the zone's people have sent what was due by a moment. Answers whether anything has come. */
function receive(role: Role, until: number, zone: Zone): boolean {
  const due = role.aid.requests.filter(one => one.received < mostPieces && one.next <= until);
  const mates = due.length ? matesOf(role, zone).filter(isPerson) : [];
  if (!mates.length) return false;
  for (const request of due) {
    while (request.received < mostPieces && request.next <= until) {
      record(role, mates[(request.next + request.pos) % mates.length], received, request.base_id, request.next);
      request.received++;
      request.next += request.pause;
    }
  }
  zone.store.touch(role);
  return true;
}

// ---- what the zone's people ask for

/** Others fill their requests during the day, but leave the last piece to players. */
function requestsOf(mate: Readonly<Role>, mates: readonly Readonly<Role>[], zone: Zone): Answer<18040>['list'] {
  const { rid: id, name } = mate;
  const day = dayOf(zone.now());
  const luck = new Random(id.dataNum + day * 100_000);
  const open = isPerson(mate) ? luck.shuffled(pieces).slice(0, requestsADay).map((base_id, place) => {
    const gone = (zone.seconds - dayStart(zone.seconds)) / daySeconds;
    const fromPeople = Math.floor(luck.between(0, mostPieces) * gone);
    const gifts = mates.flatMap(one => isPerson(one) ? [] : today(one, zone).gifts).filter(gift => id.isEqualNum(gift.id) && gift.pos === place + 1);
    return { pos: place + 1, base_id, be_count: fromPeople + gifts.length };
  }) : today(mate, zone).requests.map(one => ({ pos: one.pos, base_id: one.base_id, be_count: one.received }));
  return open.filter(({ be_count }) => be_count < mostPieces).map(one => ({ ...one, id, name, max_count: mostPieces }));
}

function waitingFor(role: Readonly<Role>, zone: Zone): Answer<18040>['list'] {
  const mates = matesOf(role, zone);
  return mates.filter(one => one !== role && isOpenTo(one, FunOpenType.SECT_AID, zone)).flatMap(one => requestsOf(one, mates, zone));
}

function stateOf(role: Readonly<Role>, zone: Zone): Answer<18040> {
  const { free, paid, isRewarded, requests } = today(role, zone);
  return {
    count: free, max_count: freeAids, vip_count: paid, max_vip_count: paidAids, is_final_reward: Number(isRewarded), list: waitingFor(role, zone),
    my_list: requests.map(({ pos, base_id, received: be_count, claimed }) => ({ pos, base_id, be_count, max_count: mostPieces, reward_count: claimed })),
  };
}

/** What mates have done for each other today, the latest first. */
function othersRecords(role: Readonly<Role>, zone: Zone): Answer<18047>['other_list'] {
  const people = matesOf(role, zone).filter(one => isPerson(one) && isOpenTo(one, FunOpenType.SECT_AID, zone));
  if (people.length < 2) return [];
  const begin = dayStart(zone.seconds);
  return people.flatMap((one, place) => {
    const luck = new Random(one.rid.dataNum + dayOf(zone.now()) * 1000);
    const time = begin + Math.floor(luck.between(0, daySeconds));
    const other = people[(place + 1 + Math.floor(luck.next() * (people.length - 1))) % people.length];
    const base_id = pieces[Math.floor(luck.next() * pieces.length)];
    return time > zone.seconds ? [] : [{
      time, role_name1: one.name, role_name2: other.name, vip_lev: one.vip_lev, vip_lev2: other.vip_lev, opera_type: gave, base_id, num: 1,
    }];
  }).sort((one, other) => other.time - one.time);
}

// ---- what players do

/** Members only; on a new day they begin anew. */
function enter(command: AnswerNumber, role: Role, zone: Zone) {
  guildFor(command, role, zone);
  if (!isOpenTo(role, FunOpenType.SECT_AID, zone)) refuse(command, '宗门援助尚未开启');
  beginDay(role, zone);
  if (receive(role, zone.seconds, zone)) push(role, 18040, stateOf(role, zone));
}

/** What has come and wasn't taken on the day before comes by letter. */
function beginDay(role: Role, zone: Zone) {
  const day = dayOf(zone.now());
  if (role.aid.day === day) return;
  receive(role, dayStart(zone.seconds) - 1, zone);
  const { requests, isRewarded } = role.aid;
  const left = requests.filter(one => one.received > one.claimed).map(({ base_id, received: num, claimed }) => ({ base_id, num: num - claimed }));
  const isComplete = requests.filter(one => one.received === mostPieces).length >= requestsADay;
  const gains = [...left, ...isComplete && !isRewarded ? lastReward : []];
  sendEarned(role, { title: '宗门援助', text: '昨日同门所赠，道友尚未领取，特此送上。', gains }, zone);
  role.aid = noAid(day);
}

/** A player gives a piece to another one, who hears of it. */
function give(role: Role, mate: Role, pos: number, zone: Zone): void {
  const request = mate.aid.requests.find(one => one.pos === pos)!;
  request.received++;
  record(mate, role, received, request.base_id, zone.seconds);
  push(mate, 18040, stateOf(mate, zone));
}

const desk = {
  18040: (role, _, zone) => {
    if (role.aid.day === dayOf(zone.now())) receive(role, zone.seconds, zone);
    return stateOf(role, zone);
  },
  18041: (role, { pos, base_id }, zone) => {
    enter(18041, role, zone);
    const { requests } = role.aid;
    if (!pieces.includes(base_id) || pos < 1 || pos > requestsADay) refuse(18041, '不能求援此物');
    if (requests.some(one => one.pos === pos || one.base_id === base_id)) refuse(18041, '今日已求援过');
    requests.push({ pos, base_id, received: 0, claimed: 0, next: zone.seconds + usualPause, pause: usualPause });
    return { res: 1, msg: '', pos, base_id };
  },
  18042: (role, { id, pos }, zone) => {
    enter(18042, role, zone);
    const request = waitingFor(role, zone).find(one => one.pos === pos && one.id.isEqual(id)) ?? refuse(18042, '对方已不需要援助');
    const { aid } = role;
    if (aid.free < freeAids) {
      aid.free++;
    } else {
      if (aid.paid >= paidAids) refuse(18042, '今日援助次数已用完');
      const lacking = payFor(role, [{ label: 'gold', num: price }]);
      if (lacking) refuse(18042, lacking);
      aid.paid++;
    }
    const mate = matesOf(role, zone).find(one => one.rid.isEqual(id))!;
    if (isPerson(mate)) aid.gifts.push({ id: id.dataNum, pos });
    else give(role, zone.store.find(id)!, pos, zone);
    record(role, mate, gave, request.base_id, zone.seconds);
    thank(role, thanks);
    did(role, EType.gdHelp);
    return { res: 1, msg: '', id, pos, be_count: request.be_count + 1 };
  },
  18043: (role, { pos }, zone) => {
    enter(18043, role, zone);
    const request = role.aid.requests.find(one => one.pos === pos);
    const num = request ? request.received - request.claimed : 0;
    if (!request || !num) refuse(18043, '尚未收到援助');
    request.claimed = request.received;
    reward(role, [{ base_id: request.base_id, num }]);
    return { res: 1, msg: '', pos };
  },
  18044: (role, _, zone) => {
    enter(18044, role, zone);
    const { aid } = role;
    if (aid.isRewarded) refuse(18044, '今日已领取');
    if (aid.requests.filter(one => one.claimed === mostPieces).length < requestsADay) refuse(18044, '尚未完成所有求援');
    aid.isRewarded = true;
    reward(role, lastReward);
    return { res: 1, msg: '' };
  },
  18046: (role, _, zone) => {
    enter(18046, role, zone);
    const open = role.aid.requests.filter(one => one.received < mostPieces);
    if (!open.length) refuse(18046, '没有等待援助的请求');
    if (matesOf(role, zone).length < 2) refuse(18046, '宗门中尚无同门');
    for (const request of open) Object.assign(request, { pause: calledPause, next: Math.min(request.next, zone.seconds + calledPause) });
    for (const { role: mate } of zone.sessions) {
      if (mate && mate !== role && mate.zone_id === role.zone_id && mate.guild_id.isEqual(role.guild_id)) push(mate, 18045, { id: role.rid });
    }
    return { res: 1, msg: '已号召同门前来援助' };
  },
  18047: (role, _, zone) => ({ my_list: today(role, zone).records, other_list: othersRecords(role, zone) }),
} satisfies Desk;

/** Members ask each other for pieces. */
export const guildAid = {
  desk, missed: (role, zone) => [answer(18040, stateOf(role, zone))],
  beat: (role, zone) => {
    if (role.aid.day === dayOf(zone.now()) && receive(role, zone.seconds, zone)) push(role, 18040, stateOf(role, zone));
  },
  newDay: (role, zone) => {
    beginDay(role, zone);
    push(role, 18040, stateOf(role, zone));
  },
} satisfies Feature;
