import firstCharge from '../../../resource/config/game/charge_first_acc_data.json' with { type: 'json' };
import pubData from '../../../resource/config/game/pub_data.json' with { type: 'json' };
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import {
  FAMOUS_ONCE_GOLD, FRIEND_ONCE_COUNT, ERecruitType, POINT_COUNT, RECRUIT_TEN_COUNT,
} from '../../../src/core/lists/RecruitConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { did } from '../../rules/deeds.ts';
import type { Desk, Feature } from '../../desk.ts';
import { draw, isWithinDay, leftUntilCertain, type Lot, type Pool, tellCounter } from '../../rules/draws.ts';
import { heroesWhere, kinds } from '../../rules/heroes/handbook.ts';
import { Role } from '../../role.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { announceHero } from '../../rules/social/talk/notices.ts';
import type { Zone } from '../../zone.ts';

const { friend, famous, point } = ERecruitType;
const famousToken = 1000080;

/** Heroes by the stars that they come with; the highest grade is that of the rarest. */
const byStar = (...stars: number[]) => heroesWhere(row => stars.includes(row.star));
const rarest = heroesWhere(row => row.quality === 4);
const fiveStars = byStar(5);

/** Who comes with the first charge doesn't come by friendship: most would have him already. */
const sold = Object.values(firstCharge[3]).flatMap(({ imme_award }) => imme_award.map(({ base_id }) => base_id));

const friends: Pool<number> = { kind: ECjType.jg2, lots: [
  { weight: 25, prizes: byStar(4).filter(id => !sold.includes(id)) }, { weight: 75, prizes: byStar(2, 3) },
] };

const famed: Pool<number> = { kind: ECjType.jg3, certain: 30, certainAtFirst: 1, lots: [
  // Of these the rarest come half as often as the others.
  { weight: 35, prizes: [...fiveStars, ...fiveStars.filter(id => !rarest.includes(id))] },
  { weight: 365, prizes: byStar(4) }, { weight: 600, prizes: byStar(3) },
] };

/** In seconds: from one free draw to the next. */
const freeAfter = 86_400;
/** The first friendly heroes are all different, and new to the player: he has a line-up to fill. */
const freshFriends = 6;

const without = (lots: readonly Lot<number>[], known: Set<number>) => lots
  .map(lot => ({ ...lot, prizes: lot.prizes.filter(id => !known.has(id)) })).filter(({ prizes }) => prizes.length);

const knownTo = (role: Role) => new Set([...role.handbook, ...role.heroes].map(({ base_id }) => base_id));

function drawFriends(role: Role, times: number, zone: Zone): number[] {
  const known = knownTo(role);
  return Array.from({ length: times }, () => {
    const isFirst = (role.draws[friends.kind]?.all ?? 0) < freshFriends;
    const fresh = isFirst ? without(friends.lots, known) : [];
    const drawn = draw(role, fresh.length ? { ...friends, lots: fresh } : friends, zone);
    known.add(drawn);
    return drawn;
  });
}

/** The first of all is certain to have five stars, and new to the player. */
function drawFamed(role: Role, zone: Zone): number {
  const fresh = role.draws[famed.kind]?.all ? [] : without([famed.lots[0]], knownTo(role));
  return draw(role, fresh.length ? { ...famed, lots: fresh } : famed, zone);
}

/** Pays for a draw, or says what is missing. */
type Payment = (role: Role, times: number, zone: Zone) => string | undefined;

const payFriendship: Payment = (role, times) => {
  if (role.energy < FRIEND_ONCE_COUNT * times) return '友情点不够';
  role.energy -= FRIEND_ONCE_COUNT * times;
  return undefined;
};

/** Free once a day, else with tokens, else with gold. */
const payFame: Payment = (role, times, zone) => {
  if (times === 1 && role.free_famous_time <= zone.seconds) {
    role.free_famous_time = zone.seconds + freeAfter;
  } else if (role.count(famousToken) >= times) {
    role.spend(famousToken, times);
  } else if (role.gold >= FAMOUS_ONCE_GOLD * times) {
    role.spendGold(FAMOUS_ONCE_GOLD * times);
  } else {
    return '仙玉不足';
  }
  return undefined;
};

const payPoints: Payment = role => {
  const { money } = pubData[1][4];
  if (role.money < money) return `累充达到${money}元后解锁`;
  if (role.call_score < POINT_COUNT) return '招募积分不足！';
  role.call_score -= POINT_COUNT;
  return undefined;
};

interface Counter {
  pay: Payment;
  draw: (role: Role, times: number, zone: Zone) => number[];
  /** What each hero adds to the recruit points. */
  score: number;
  /** Its limit for a day. */
  cjType?: number;
}

/** By an `ERecruitType`; war tokens aren't given out. */
const counters: Record<number, Counter | undefined> = {
  [friend]: { pay: payFriendship, draw: drawFriends, score: 2, cjType: ECjType.jg2 },
  [famous]: {
    pay: payFame, draw: (role, times, zone) => Array.from({ length: times }, () => drawFamed(role, zone)), score: 10, cjType: ECjType.jg3,
  },
  [point]: { pay: payPoints, draw: (role, _, zone) => [draw(role, { kind: 'point', lots: [{ weight: 1, prizes: rarest }] }, zone)], score: 0 },
};

/** When the next draws are free, and how many there are until a hero of five stars is certain. */
const stateOf = (role: Role, zone: Zone) => ({
  next_war_time: 0, next_famous_time: Math.max(0, role.free_famous_time - zone.seconds), flag: 0, init_left_times: leftUntilCertain(role, famed),
});

const desk = {
  30401: (role, _, zone) => {
    const state = stateOf(role, zone);
    return {
      ...state, free_war: 0, free_famous: Number(!state.next_famous_time), war_item_count: 0, famous_item_count: role.count(famousToken),
    };
  },
  30402: (role, { type, times }, zone) => {
    const fail = (msg: string) => ({ ...stateOf(role, zone), type, res: 0, msg, change_list: [] });
    const counter = counters[type];
    if (!counter || times !== 1 && (times !== RECRUIT_TEN_COUNT || type === point)) return fail('暂未开放');
    if (role.heroes.length + times > roomOf(role)) return fail('修士剩余空间不足');
    const { cjType, score } = counter;
    if (cjType && !isWithinDay(role, cjType, times, zone)) return fail('今日次数已用完，请明日再来');
    const fault = counter.pay(role, times, zone);
    if (fault) return fail(fault);
    const drawn = counter.draw(role, times, zone);
    role.recruit(drawn);
    for (const id of new Set(drawn)) if (fiveStars.includes(id)) announceHero(role, kinds[id].name, zone);
    for (const kind of [EType.hStH, EType.hStH1, EType.hStH2]) did(role, kind, times);
    role.call_score = Math.min(role.call_score_max, role.call_score + score * times);
    if (cjType) tellCounter(role, cjType, zone);
    return { ...stateOf(role, zone), type, res: 1, msg: '', change_list: drawn.map(base_id => ({ base_id })) };
  },
} satisfies Desk;

/** The recruiting hall. */
export const recruit = {
  desk,
  /** Before draws gave points, there was no most of them. */
  mend: role => void (role.call_score_max ||= new Role().call_score_max),
} satisfies Feature;
