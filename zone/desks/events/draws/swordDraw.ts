/*
 * Sells draws of flying swords from a pool that changes with the week. The week's number picks the
 * term, and the term picks both the pool and the swords shown as favoured, so these have to come
 * from the same turn. EventDraws takes payment, counts draws and hands out stage rewards; the desk
 * adds the level check, the goods and the deed. A draw or a taken stage ends with the kept state
 * being listed again.
 */
import table from '../../../../resource/config/game/horse_draw_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { endOfDay, weekOf, weekStart } from '../../../rules/calendar.ts';
import { did } from '../../../rules/deeds.ts';
import { draw, type Pool } from '../../../rules/draws.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { step } from '../../../rules/events/ladders.ts';
import { type Gain, joined } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { horse_draw_role_lev: { val: firstLevel }, horse_draw_daily_num: { val: goldDaily } } = table[6];
const terms = Object.values(table[1]);
const chances = Object.values(table[5]);

/** Each week favours two other swords. */
const turnOf = (zone: Zone) => weekOf(zone.now()) % terms.length;
/**
 * The end of the seventh day counted from the week's start, which is when the next term begins. It
 * also serves as the time of the next free draw, so that one comes with each term.
 */
const nextTerm = (zone: Zone) => endOfDay(weekStart(zone.now()), 7);

/** As players read them. */
const pools: Pool<Gain>[] = terms.map(term => ({
  kind: 'swords',
  lots: chances.filter(({ term_id }) => term_id === term.term_id)
    .map(({ item_id: base_id, item_num: num, prob }) => ({ weight: parseFloat(prob), prizes: [{ base_id, num }] })),
}));

/** What so many draws bring besides: a tenth of what they cost. */
const stages = [step(5, 'gold,150'), step(10, 'gold,150'), step(20, '1000410,0,1'), step(40, '1000410,0,2'), step(60, '1000410,0,2')];

/**
 * Price and bonus are read from the first term and hold for the others too.
 */
const draws = new EventDraws({
  kind: 'swords', name: '飞剑招募', token: 1000410, gold: terms[0].single_gold_loss[0].num, goldDaily,
  bonus: terms[0].single_award[0], stages,
  // A start of 0 stands for draws that aren't open yet to this player.
  startOf: (role, zone) => role.lev < firstLevel ? 0 : weekStart(zone.now()),
  nextFree: (_, zone) => nextTerm(zone),
});

const state = keptByClient(30611, (role, zone) => {
  const { term_id } = terms[turnOf(zone)];
  // The last step is the highest one, 60 here, so steps have to stay in rising order.
  return {
    term_id, status: Number(role.lev >= firstLevel), end_time: nextTerm(zone), max_show_stage: stages.at(-1)!.at,
    up_list: chances.filter(one => one.term_id === term_id && one.type === 1).map(({ item_id: up_item_bid }) => ({ up_item_bid })),
    ...draws.describe(role, zone),
  };
});

const desk = {
  30611: (role, _, zone) => state.list(role, zone),
  30612: (role, { times }, zone) => {
    if (role.lev < firstLevel) refuse(30612, `${firstLevel}级开启`);
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(30612, '暂未开放');
    const extras = draws.pay(role, times, zone);
    if (typeof extras === 'string') return refuse(30612, extras);
    // Uses the same turn as the kept state, so what is drawn fits the favoured swords that players
    // see.
    const drawn = Array.from({ length: times }, () => draw(role, pools[turnOf(zone)], zone));
    // Swords and extras are joined into one list, so goods that come several times are handed out
    // as one entry with their sum.
    reward(role, joined([...drawn, ...extras]), NOTICE_TYPE.draw);
    did(role, EType.hdzm, times);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '', ...draws.describe(role, zone) };
  },
  30613: (role, { stage }, zone) => {
    // A string is the reason why the stage can't be taken; then nothing is handed out and the
    // state stays as it was.
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') return refuse(30613, gains);
    reward(role, gains);
    state.list(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
} satisfies Desk;

/** Flying swords are drawn: it never ends, and each Monday favours two others. */
export const swordDraw = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
