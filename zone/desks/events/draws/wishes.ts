/*
 * Calls heroes on a stage where a player can wish for one of those offered in the week's term. The
 * role's hero_wishes holds the wish and how often each offered hero has come, and lasts for one
 * week. A draw builds its lots from that record and then updates it, so every draw of a batch sees
 * the result of the one before. EventDraws deals with payment and free draws, and there are no
 * stages here.
 */
import table from '../../../../resource/config/game/point_hero_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { PETJSETS_ONCE_GOLD, RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { endOfDay, weekOf, weekStart } from '../../../rules/calendar.ts';
import { did } from '../../../rules/deeds.ts';
import { draw, leftUntilCertain, type Lot } from '../../../rules/draws.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { kinds } from '../../../rules/heroes/handbook.ts';
import { isHero } from '../../../rules/heroes/heroes.ts';
import { roomOf } from '../../../rules/heroes/roster.ts';
import { type Gain, gainOf, joined } from '../../../rules/items.ts';
import { announceHero, heroLinks } from '../../../rules/social/talk/notices.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { point_hero_role_lev: { val: level }, point_hero_daily_num: { val: goldDaily } } = table[6];
/** Each week of a term a wished hero comes so often. */
const limit = 2;
/**
 * Has no lots of its own, since these depend on the player; drawOne adds them. Kind and certain
 * are enough for the countdown.
 */
const pool = { kind: 'wishes', certain: 40 };

/** Each offers other heroes. They change with the weeks. */
const terms = Object.values(table[1]);
/**
 * Terms follow each other by the week's number: with four terms, week 13 takes index 1 and week 16
 * starts over at 0.
 */
const termOf = (zone: Zone) => terms[weekOf(zone.now()) % terms.length].term_id;
const endOfTerm = (zone: Zone) => endOfDay(weekStart(zone.now()), 7);

const prizesOf = (term: number, type: number): Gain[] =>
  Object.values(table[5]).filter(row => row.term_id === term && row.type === type).map(({ item_id, item_num }) => ({ base_id: item_id, num: item_num }));
/**
 * Type 1 rows of the term are the heroes on offer, the only ones that can be wished for.
 */
const offered = (zone: Zone) => prizesOf(termOf(zone), 1).map(({ base_id }) => base_id);

const draws = new EventDraws({
  kind: 'wishes', name: '点将台', token: 1000400, gold: PETJSETS_ONCE_GOLD, goldDaily, bonus: gainOf('hero_exp,5000'), stages: [],
  startOf: ({ lev }, zone) => lev < level ? 0 : weekStart(zone.now()),
  nextFree: (_, zone) => endOfTerm(zone),
});

/** Each week forgets them. */
function wishesOf({ hero_wishes }: Readonly<Role>, zone: Zone): Role['hero_wishes'] {
  // Doesn't change the role: in a new week the answer is a new record that the caller has to store
  // if it's to last.
  const start = weekStart(zone.now());
  return hero_wishes.start === start ? hero_wishes : { start, is_seen: false, hero: 0, had: {} };
}

/** The first lot is the hero he wishes for; without a wish any of those who may still come. */
function lotsFor(role: Role, zone: Zone): Lot<Gain>[] {
  // Reads the role's record directly, so the caller has to have stored this week's one first;
  // otherwise last week's wish would still count.
  const { hero, had } = role.hero_wishes;
  // With a wish he is the only candidate. Without one, a hero who has come twice is left out.
  const heroes = hero ? [hero] : offered(zone).filter(id => (had[id] ?? 0) < limit);
  // If no candidate is left, the first lot falls back to the term's own prizes of type 1. Other
  // types come from the table in any case.
  return Object.values(table[2]).map(({ type, weight }) =>
    ({ weight, prizes: type === 1 && heroes.length ? heroes.map(base_id => ({ base_id, num: 1 })) : prizesOf(termOf(zone), type) }));
}

function drawOne(role: Role, zone: Zone): Gain {
  const prize = draw(role, { ...pool, lots: lotsFor(role, zone) }, zone);
  const wishes = role.hero_wishes;
  // Only offered heroes are counted; other prizes leave the record alone.
  if (!offered(zone).includes(prize.base_id)) return prize;
  wishes.had[prize.base_id] = (wishes.had[prize.base_id] ?? 0) + 1;
  // The second time fulfils the wish, and it's cleared at once. In a batch of ten the remaining
  // draws then go on without a wish, among the heroes who may still come.
  if (wishes.had[prize.base_id] >= limit && wishes.hero === prize.base_id) wishes.hero = 0;
  return prize;
}

/** Clients take a draw for free that has more free ones than it costs. */
function describe(role: Role, zone: Zone) {
  // Doubled below, so one free draw is told as 2, which is more than the 1 that a single draw
  // costs.
  const { left_free_times, next_free_time, remain_draw_num } = draws.describe(role, zone);
  return {
    left_free_times: 2 * left_free_times, next_free_time, remain_gold_draw_num: remain_draw_num, remain_draw_num, remain_stage: leftUntilCertain(role, pool),
    wish_item_bid: wishesOf(role, zone).hero,
  };
}

const state = keptByClient(30607, (role, zone) => {
  const { is_seen, had } = wishesOf(role, zone);
  return {
    term_id: termOf(zone), end_time: endOfTerm(zone), first_red_status: Number(is_seen), ...describe(role, zone),
    wish_show_list: offered(zone).map(base_id => ({ base_id, num: 1, had_times: had[base_id] ?? 0, limit_times: limit })),
  };
});

const desk = {
  30607: (role, _, zone) => state.list(role, zone),
  30608: (role, { base_id }, zone) => {
    const wishes = wishesOf(role, zone);
    if (role.lev < level || !offered(zone).includes(base_id)) refuse(30608, '无法许愿');
    if ((wishes.had[base_id] ?? 0) >= limit) refuse(30608, '此修士已领取完');
    // Replaces an earlier wish but keeps the counts, so changing the wish doesn't reset how often
    // a hero has come.
    role.hero_wishes = { ...wishes, hero: base_id };
    return { res: 1, msg: '', base_id };
  },
  30609: (role, { times }, zone) => {
    if (role.lev < level) refuse(30609, `${level}级开启`);
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(30609, '暂未开放');
    if (role.heroes.length + times > roomOf(role)) refuse(30609, '修士纳戒剩余空间不足');
    const paid = draws.pay(role, times, zone);
    if (typeof paid === 'string') refuse(30609, paid);
    // Stores this week's record before drawOne works on it. The wished hero is remembered here,
    // because the draws may clear the wish and the answer still has to tell how often he came.
    const wish = (role.hero_wishes = wishesOf(role, zone)).hero;
    // Each draw may change the lots of the next, so they can't be prepared once for the whole
    // batch.
    const drawn = joined(Array.from({ length: times }, () => drawOne(role, zone)));
    reward(role, [...drawn, ...paid], NOTICE_TYPE.draw);
    const heroes = drawn.filter(({ base_id }) => isHero(base_id));
    for (const { base_id } of heroes) if (kinds[base_id].star === 5) announceHero(role, kinds[base_id].name, zone, heroLinks.wishes);
    // Joined prizes hold one entry per hero, so their numbers are added up: one hero twice and
    // another once count as 3, not 2. Prizes that aren't heroes don't count.
    for (const kind of [EType.hStH, EType.hStH1, EType.hStH2]) did(role, kind, heroes.reduce((sum, { num }) => sum + num, 0));
    return { res: 1, msg: '', had_times: role.hero_wishes.had[wish] ?? 0, ...describe(role, zone) };
  },
  30610: (role, _, zone) => {
    // Marks the week's heroes as seen and stores the record, while wish and counts stay.
    role.hero_wishes = { ...wishesOf(role, zone), is_seen: true };
    state.list(role, zone);
    return { first_red_status: 1 };
  },
} satisfies Desk;

/** The stage where wished heroes are called: others each week. */
export const wishes = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
