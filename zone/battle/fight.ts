/** Round battles, from the first blow to the last: one simulator for all modes. The same seed gives the same battle. */
import { EFightAttrType, ERoundAtkType } from '../../src/core/lists/EntityConst.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { Combatant } from './Combatant.ts';
import { Recorder } from './Recorder.ts';
import { Random } from './random.ts';
import type { Side } from './sides.ts';
import { type Deed, skills } from './skills.ts';
import { aim } from './targets.ts';

export interface Fight {
  /** The mode. */
  type: number;
  scene: number;
  /** Attackers first; they lose when the rounds run out. */
  sides: [Side, Side];
  rounds?: number;
  seed: number;
}

/** Anger, in pips. */
const [angerOfAttack, angerOfSkill] = [2, 4];

export function fight(setup: Fight): { report: Answer<14002>; sides: [Side, Side] } {
  const battle = new Battle(setup);
  return { report: battle.play(), sides: battle.sides };
}

class Battle {
  private readonly random: Random;
  private readonly record = new Recorder();
  private readonly teams: Combatant[][];

  constructor(private readonly setup: Fight) {
    this.random = new Random(setup.seed);
    this.teams = setup.sides.map(({ fighters }, index) =>
      fighters.toSorted((one, other) => one.pos - other.pos).map(fighter => new Combatant(index + 1, fighter)));
  }

  /** Both sides as they stand now. */
  get sides(): [Side, Side] {
    const [attackers, defenders] = this.setup.sides.map((side, index) =>
      ({ ...side, fighters: this.teams[index].map(one => ({ ...one.fighter, hp: one.hp })) }));
    return [attackers, defenders];
  }

  play(): Answer<14002> {
    const { type, scene, sides, rounds = 15 } = this.setup;
    const role_list = sides.map(({ id, name, zone_id, sex, halo_id, fc, ga_list, looks }, index) => {
      const hero_list = this.teams[index].filter(one => one.isAlive).map(one => one.card);
      return { id, name, zone_id, sex, halo_id, fc, ga_list, looks, group: index + 1, hero_list };
    });
    for (let round = 0; round < rounds && !this.isOver; round++) this.playRound();
    const hero_stat = this.teams.flat().map(({ group, fighter: { base_id, star, lev, wake_lev }, row, tally, isAlive }) =>
      ({ base_id, group, star, lev, wake_lev, name: row.name, ...tally, is_die: isAlive ? 0 : 1 }));
    const result = this.alive(2).length ? 0 : 1;
    return {
      type, scene_id: scene, max_round: rounds, record_type: 0, result, is_skip: 0, role_list, round_list: this.record.rounds, hero_stat,
      ga_stat: [],
    };
  }

  private alive(group: number) {
    return this.teams[group - 1].filter(one => one.isAlive);
  }

  private get isOver() {
    return this.teams.some(team => !team.some(one => one.isAlive));
  }

  /** By place, attackers first. */
  private playRound() {
    this.record.startRound();
    const turns = this.teams.flat().toSorted((one, other) => one.fighter.pos - other.fighter.pos || one.group - other.group);
    for (const actor of turns) {
      if (!actor.isAlive || this.isOver) continue;
      this.act(actor);
      this.record.endAction();
    }
  }

  private act(actor: Combatant) {
    const isGreat = actor.anger >= angerOfSkill;
    const skill_id = isGreat ? actor.row.anger_skill : actor.row.normal_skill;
    this.record.startStep({ actor, skill_id, action_type: ERoundAtkType.attack });
    for (const deed of skills[skill_id]) this.carryOut(deed, actor);
    const anger = isGreat ? -angerOfSkill : angerOfAttack;
    actor.anger += anger;
    this.record.tellActor(EFightAttrType.hideAnger, anger);
  }

  private carryOut(deed: Deed, actor: Combatant) {
    const targets = aim(deed.to, actor, this.alive(actor.group), this.alive(3 - actor.group), this.random);
    if ('heal' in deed) return targets.forEach(one => this.heal(actor, one, deed.heal));
    const { hurt, times } = deed;
    if (!times) return targets.forEach(one => this.strike(actor, one, hurt));
    for (let blow = 0; blow < times; blow++) this.strike(actor, this.random.some(targets, 1)[0], hurt);
  }

  private strike(actor: Combatant, target: Combatant, share: number) {
    const isCritical = this.random.percent(10);
    const { attack } = actor;
    const damage = Math.round(share / 100 * attack ** 2 / (attack + 2 * target.defence) * this.random.between(.95, 1.05) * (isCritical ? 1.5 : 1));
    target.hp = Math.max(0, target.hp - damage);
    actor.tally.total_dmg += damage;
    target.tally.total_be_hurt += damage;
    this.record.tell(target, isCritical ? EFightAttrType.crit : EFightAttrType.hp, -damage);
  }

  private heal(actor: Combatant, target: Combatant, share: number) {
    const life = Math.round(.6 * share / 100 * actor.attack);
    target.hp = Math.min(target.hpMax, target.hp + life);
    actor.tally.total_heal += life;
    this.record.tell(target, EFightAttrType.hp, life);
  }
}
