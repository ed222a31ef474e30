import { expect, test } from 'vitest';
import type { FightRoundListVo } from '../../../../net/schema/battles/fight.ts';
import { assembleFrame } from './assembly.ts';
import { type BuffPlay, numberPlays, type SkillPlay } from './numbering.ts';

/** Plays as "sub_order/skill/sub_order_id", of the first hero against hero 7. */
const plays = (...texts: string[]) => texts.map((text): SkillPlay => {
  const [sub_order, skill_id, sub_order_id] = text.split('/').map(Number);
  return {
    order: 1, sub_order, skill_id, sub_order_id, action_type: 1, self_group: 1, self_id: 1, self_type: 1, self_change_effs: [],
    target_group: 2, target_id: 7, target_change_effs: [],
  };
});

const buffs = (...texts: string[]) => texts.map((text): BuffPlay => {
  const [sub_order, sub_order_id] = text.split('/').map(Number);
  return {
    order: 1, sub_order, sub_order_id, auto_id: 1, buff_id: 1, action_type: 1, caster_group: 1, caster_id: 1, target_group: 2, target_id: 7,
    target_change_effs: [],
  };
});

const roundOf = (skill_play_list: SkillPlay[], buff_play_list: BuffPlay[] = []): FightRoundListVo => ({
  round: 1,
  skill_action_list: skill_play_list.length ? [{ order: 1, skill_play_list }] : [],
  buff_action_list: buff_play_list.length ? [{ order: 1, buff_play_list }] : [],
});

test.each([
  { what: 'a skill that returns after another one keeps its number', skills: ['1/101/1', '1/101/1', '1/205/2', '2/101/3', '1/101/4'],
    states: ['1/2', '2/5'], numbers: [1, 1, 2, 3, 1], buffNumbers: [2, 3] },
  { what: 'plays without a skill share a number only while nothing comes between', skills: ['1/0/1', '1/0/1', '1/101/2', '1/0/3'],
    states: [], numbers: [1, 1, 2, 3], buffNumbers: [] },
  { what: 'buffs without a skill to go with follow on each other', skills: [], states: ['1/1', '1/2', '2/3'], numbers: [], buffNumbers: [1, 1, 2] },
])('$what', ({ skills, states, numbers, buffNumbers }) => {
  const [skillPlays, buffPlays] = [plays(...skills), buffs(...states)];
  numberPlays([roundOf(skillPlays, buffPlays)]);
  expect(skillPlays.map(play => play.sub_order_play)).toEqual(numbers);
  expect(buffPlays.map(play => play.sub_order_play)).toEqual(buffNumbers);
});

test('a frame sums what several plays change, in the order from the last play to the first', () => {
  const list = plays('1/101/1', '1/101/1', '1/101/1', '1/101/1');
  const [first, second, third, own] = list;
  first.target_change_effs = [{ key: 2, val: -100 }];
  second.target_change_effs = [{ key: 2, val: -50 }, { key: 4, val: 1 }];
  Object.assign(third, { target_id: 9, self_change_effs: [{ key: 9, val: 2 }] });
  Object.assign(own, { target_group: 1, target_id: 1, target_change_effs: [{ key: 9, val: 1 }] });
  const round = roundOf(list);
  numberPlays([round]);
  const { attack, buffs: none } = assembleFrame(round, 1, 1, () => ({ atkAct: 'attack1' }));
  expect(none).toBeUndefined();
  expect(attack).toMatchObject({
    atkAct: 'attack1', enemies: [{ id: 9, changes: [] }, { id: 7, changes: [{ key: 2, val: -150 }, { key: 4, val: 1 }] }],
    own: [{ key: 9, val: 3 }], friends: [],
  });
  expect(first.target_change_effs).toEqual([{ key: 2, val: -100 }]);
  expect(assembleFrame(round, 1, 2, () => ({}))).toEqual({ isOrderFound: true });
  expect(assembleFrame(round, 2, 1, () => ({}))).toEqual({ isOrderFound: false });
});
