/** Numbers the plays of a battle's report: within an action, those of one number are shown at once, one number after the other. */
import type { FightBuffPlayListVo, FightRoundListVo, FightSkillPlayListVo } from '../../../../net/schema/battles/fight.ts';

/** What the client adds to a play. */
interface Numbered {
  sub_order_play?: number;
}
export type SkillPlay = FightSkillPlayListVo & Numbered;
export type BuffPlay = FightBuffPlayListVo & Numbered;

/** When a number first came up in a step of an action. */
interface FirstPlay {
  order: number;
  sub_order: number;
  group: number;
  sub_order_id: number;
}

/** Writes the numbers into the plays themselves, so that a battle that is watched again has them already. */
export function numberPlays(rounds: readonly FightRoundListVo[]): void {
  for (const { skill_action_list, buff_action_list } of rounds) {
    const groups = new Map<string, number>();
    const firsts = new Map<string, FirstPlay>();
    for (const { skill_play_list } of skill_action_list) numberSkills(skill_play_list, groups, firsts);
    for (const { buff_play_list } of buff_action_list) numberBuffs(buff_play_list, [...firsts.values()]);
  }
}

/** A step's skill keeps its number, also when others came between; plays without a skill open a new one after any other. */
function numberSkills(plays: SkillPlay[], groups: Map<string, number>, firsts: Map<string, FirstPlay>) {
  let counter = 1;
  let [last] = plays;
  for (const play of plays) {
    const { order, sub_order, skill_id, sub_order_id } = play;
    const key = `${order}_${sub_order}_${skill_id}`;
    const known = groups.get(key);
    if (!known && (sub_order !== last.sub_order || skill_id !== last.skill_id)) counter++;
    const group = known ?? counter;
    play.sub_order_play = group;
    if (!known) firsts.set(`${order}_${sub_order}_${group}`, { order, sub_order, group, sub_order_id });
    if (skill_id > 0) groups.set(key, group);
    last = play;
  }
}

/** A buff shows with the first skill of its step that begins when it does or later, else after what came before. */
function numberBuffs(plays: BuffPlay[], firsts: readonly FirstPlay[]) {
  let counter = 1;
  let [last] = plays;
  for (const play of plays) {
    const group = groupOfBuff(play, firsts);
    if (group) counter = group;
    else if (play.sub_order !== last.sub_order) counter++;
    play.sub_order_play = counter;
    last = play;
  }
}

function groupOfBuff({ order, sub_order, sub_order_id }: BuffPlay, firsts: readonly FirstPlay[]): number | undefined {
  let next: FirstPlay | undefined;
  for (const first of firsts) {
    if (first.order !== order || first.sub_order !== sub_order || first.sub_order_id < sub_order_id) continue;
    if (!next || first.sub_order_id < next.sub_order_id) next = first;
  }
  return next?.group;
}
