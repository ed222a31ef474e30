import { expect, test } from 'vitest';
import { lead, meet } from '../../../../test/meet.ts';
import { amount } from '../../amount.ts';
import { EState } from '../../../../src/features/adventures/trial/ETConst.ts';
import { lastStage } from './tables.ts';

const day = 24 * 3600;
/** So much attack and life that luck has no say. */
const strength = Array<number[]>(5000).fill([31001, 31002]).flat();
const nobody = { assist_role_id: amount(0), assist_pos: 0 };

/** A player before the trial. */
function enter(lev: number) {
  const { roles: [role], ...met } = meet([lev]);
  lead(role);
  const { ask } = met;
  const offer = (helper = nobody) => {
    const reply = ask(role, 11033, helper);
    return Array.isArray(reply) ? reply.map(one => one.record.msg ?? one.record.enter_id) : reply;
  };
  /** Chooses the first buff, and fights on. */
  const fight = (helper = nobody) => ask(role, 11031, { ...helper, buff_id: offer(helper).buff_list[0].id });
  return { ...met, role, offer, fight, state: () => ask(role, 11030, { sign: 1 }) };
}

test('a stage pays once a day; a run goes on over midnight with its wounds, and begins anew four stages below the best', () => {
  const { ask, role, wait, offer, fight, state } = enter(60);
  expect([state().status, ask(role, 11031, { ...nobody, buff_id: 31001 }).msg]).toEqual([EState.ready, '请重新选择加持']);
  const { coin } = role;
  expect(fight()).toMatchObject({ res: 1, is_win: 1, is_quit: 0, ids: [1, 2, 3, 4, 5].map(id => ({ id })) });
  expect([role.coin - coin, role.trial.merits, state().status]).toEqual([3150, 5, EState.fighting]);
  while (state().max_id < 20) fight();
  const wounded = offer().hero_list.map((one: any) => one.hp);
  wait(day);
  expect(state()).toMatchObject({ status: EState.fighting, start_id: 21, today_max_count: 0 });
  expect(offer().hero_list.map((one: any) => one.hp)).toEqual(wounded);
  ask(role, 11035, {});
  expect(state()).toMatchObject({ status: EState.ready, start_id: 16, max_id: 20 });
  fight();
  ask(role, 11035, {});
  expect(state().status).toBe(EState.end);
  const { coin: before, trial: { merits } } = role;
  fight();
  expect([role.coin, role.trial.merits]).toEqual([before, merits]);
});

test('who falls has ended the run, and so has who passes the last stage', () => {
  const { role, fight, state } = enter(45);
  role.trial.best = 200;
  const { ids, is_win } = fight();
  expect([is_win, ids, state().status]).toEqual([0, [{ id: 196 }], EState.end]);
  role.trial.run = { next: lastStage - 1, places: role.lineups[1], life: {}, buffs: [...strength] };
  expect([fight(), state()]).toMatchObject([{ is_win: 1, is_quit: 1, ids: [{ id: lastStage - 1 }, { id: lastStage }] }, { status: EState.end, start_id: lastStage - 4 }]);
});

test('rewards for first clears are taken in their order, once, and not before', () => {
  const { ask, role } = enter(45);
  role.trial.best = 20;
  const take = (id: number) => ask(role, 11032, { id }).msg;
  expect([take(11), take(30), take(20), take(10), take(10), take(20)]).toEqual(['没有这份奖励', '尚未通关', '请先领取前面的奖励', '', '奖励已经领取', '']);
});

test('a borrowed hero stays for the whole run, and helps nobody twice a day', () => {
  const { ask, role, wait, offer, fight } = enter(45);
  const lists = () => ask(role, 14020, { type: 1 });
  const ownKinds = role.heroes.map(one => one.base_id);
  const lent = lists().friend_list.find((one: any) => !ownKinds.includes(one.base_id));
  role.lineups[7] = role.lineups[1].slice(0, 5);
  const helper = { assist_role_id: lent.role_id, assist_pos: 6 };
  expect(offer(helper)).toEqual(['没有借用该修士', 0]);
  expect([ask(role, 14022, { type: 1, role_id: lent.role_id }).res, ask(role, 14022, { type: 1, role_id: lent.role_id }).msg]).toEqual([1, '已经选择了该修士']);
  expect([fight(helper).is_win, fight().is_win]).toEqual([1, 1]);
  expect(offer().hero_list.at(-1)).toMatchObject({ base_id: lent.base_id, fc: lent.fc });
  expect([lists().select_list, lists().use_list.length]).toEqual([[], 1]);
  ask(role, 11035, {});
  expect(offer(helper)).toEqual(['该修士今日已出战', 0]);
  wait(day);
  expect(offer(helper).hero_list).toHaveLength(6);
});
