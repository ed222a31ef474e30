import type { FightBuffPlayListVo, FightRoundListVo, FightSkillPlayListVo } from '../../src/net/schema/battles/fight.ts';
import { type Buff, buffKinds } from './buffs.ts';
import type { Combatant } from './Combatant.ts';

type Change = FightSkillPlayListVo['target_change_effs'][number];

/** One use of a skill, or something else that happens at once. */
export interface Step {
  actor: Combatant;
  /** 0 for none. */
  skill_id: number;
  /** An `ERoundAtkType`. */
  action_type: number;
}

/**
 * Writes down what happens, in the order in which the client plays it: rounds, the actions in them, and their steps. The
 * client takes a gap in the count of the actions for the round's end.
 */
export class Recorder {
  readonly rounds: FightRoundListVo[] = [];
  private order = 0;
  private subOrder = 0;
  /** Counts the steps of the whole battle. */
  private stepId = 0;
  private step?: Step;
  /** What the step changes about its actor. */
  private ownChanges: Change[] = [];
  private skillPlays: FightSkillPlayListVo[] = [];
  private buffPlays: FightBuffPlayListVo[] = [];

  startRound(): void {
    this.rounds.push({ round: this.rounds.length + 1, skill_action_list: [], buff_action_list: [] });
    this.order = 1;
  }

  /** Ends an action. One in which nothing happened doesn't count. */
  endAction(): void {
    this.endStep();
    const { order, skillPlays, buffPlays } = this;
    const round = this.rounds.at(-1)!;
    if (skillPlays.length) round.skill_action_list.push({ order, skill_play_list: skillPlays });
    if (buffPlays.length) round.buff_action_list.push({ order, buff_play_list: buffPlays });
    if (skillPlays.length || buffPlays.length) this.order++;
    this.skillPlays = [];
    this.buffPlays = [];
    this.subOrder = 0;
  }

  /** Without a skill's use only buffs have their effects in it. */
  startStep(step?: Step): void {
    this.endStep();
    this.step = step;
    this.subOrder++;
    this.stepId++;
  }

  /** The step aims at a hero, and may change something about it. The first one is whom the actor runs to. */
  tell(target: Combatant, key?: number, val = 0): void {
    const play = this.playOf(target);
    if (key !== undefined) add(play.target_change_effs, key, val);
  }

  tellActor(key: number, val: number): void {
    add(this.ownChanges, key, val);
  }

  /** Something happens to a buff, by its `EBuffExeType`. */
  tellBuff({ id: auto_id, name, caster }: Buff, target: Combatant, action_type: number, target_change_effs: Change[] = []): void {
    const { order, subOrder: sub_order, stepId: sub_order_id } = this;
    this.buffPlays.push({
      order, sub_order, sub_order_id, auto_id, buff_id: buffKinds[name].id, action_type, caster_group: caster.group, caster_id: caster.id,
      target_group: target.group, target_id: target.id, target_change_effs,
    });
  }

  /** The client sums what the plays of a step change about the actor: one of them tells it all. */
  private endStep() {
    if (!this.ownChanges.length) return;
    const first = this.skillPlays.find(play => play.sub_order === this.subOrder) ?? this.playOf(this.step!.actor);
    first.self_change_effs = this.ownChanges;
    this.ownChanges = [];
  }

  private playOf(target: Combatant) {
    const { order, subOrder: sub_order, stepId: sub_order_id } = this;
    const known = this.skillPlays.find(play => play.sub_order === sub_order && play.target_id === target.id);
    if (known) return known;
    const { actor, skill_id, action_type } = this.step!;
    const play: FightSkillPlayListVo = {
      order, sub_order, sub_order_id, skill_id, action_type, self_group: actor.group, self_id: actor.id, self_type: actor.kind,
      self_change_effs: [], target_group: target.group, target_id: target.id, target_change_effs: [],
    };
    this.skillPlays.push(play);
    return play;
  }
}

/** The client wants each kind of change once. */
function add(changes: Change[], key: number, val: number) {
  const same = changes.find(one => one.key === key);
  if (same) same.val += val;
  else changes.push({ key, val });
}
