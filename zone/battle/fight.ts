/** Round battles, from the first blow to the last: one simulator for all modes. The same seed gives the same battle. */
import { EBuffExeType, EFightAttrType } from '../../src/features/land/actors/EntityConst.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { Act } from './Act.ts';
import { buffKinds } from './buffs.ts';
import type { Combatant } from './Combatant.ts';
import { Field } from './Field.ts';
import { Random } from './random.ts';
import type { Side } from './sides.ts';

export interface Fight {
  /** The mode. */
  type: number;
  scene: number;
  /** Attackers first; they lose when the rounds run out. */
  sides: [Side, Side];
  rounds?: number;
  seed: number;
}

/** Pips of anger: what an attack gives, and what a great skill takes. */
const [angerOfAttack, angerOfSkill] = [2, 4];

/** After so many rounds it's the first animal's turn again. */
const companionPlaces = 8;

/** Fights it out: what the client plays, and both sides as they stand afterwards. */
export function fight({ type, scene, sides, rounds = 15, seed }: Fight): { report: Answer<14002>; sides: [Side, Side] } {
  const field = new Field(sides, new Random(seed));
  const heroes = field.teams.flat().filter(one => one.isAlive);
  const hero_lists = field.teams.map(team => team.filter(one => one.isAlive).map(one => one.card));
  while (field.round < rounds && !field.isOver) playRound(field);
  // The client builds each before the first round: only those that have struck are worth it.
  const beasts = field.beasts.map(list => list.filter(one => one.hasStruck));
  const role_list = sides.map(({ id, name, zone_id, sex, halo_id, fc, looks }, index) => ({
    id, name, zone_id, sex, halo_id, fc, looks, group: index + 1, hero_list: hero_lists[index],
    ga_list: beasts[index].map(one => ({ id: one.id, base_id: one.id })),
  }));
  const hero_stat = heroes.map(({ group, fighter: { base_id, star, lev, wake_lev }, row: { name }, tally, isAlive }) =>
    ({ base_id, group, star, lev, wake_lev, name, ...tally, is_die: isAlive ? 0 : 1 }));
  const [attackers, defenders] = sides.map((side, index) =>
    ({ ...side, fighters: field.teams[index].map(({ fighter, hp }) => ({ ...fighter, hp })) }));
  const result = defenders.fighters.some(({ hp }) => hp) ? 0 : 1;
  const report = {
    type, scene_id: scene, max_round: rounds, record_type: 0, result, is_skip: 0, role_list, round_list: field.record.rounds, hero_stat,
    ga_stat: beasts.flat().map(({ id: base_id, group, tally }) => ({ base_id, group, ...tally })),
  };
  return { report, sides: [attackers, defenders] };
}

/** Each round begins with the animals in its place: spirit animals of both sides, then god animals. */
function playBeasts(field: Field) {
  const place = (field.round - 1) % companionPlaces + 1;
  for (const beast of field.beasts.flat().filter(({ companion }) => companion.pos === place)) {
    if (field.isOver) return;
    field.turn++;
    beast.hasStruck = true;
    new Act(field, beast, beast.companion.skill ?? beast.id, beast.companion.deeds).use(0);
    field.record.endAction();
  }
}

/** All by place, attackers first; who is slowed comes last. */
function playRound(field: Field) {
  field.record.startRound();
  playBeasts(field);
  const turns = field.teams.flat().toSorted((one, other) => one.fighter.pos - other.fighter.pos || one.group - other.group);
  const late: Combatant[] = [];
  const play = (actor: Combatant) => {
    if (actor.isAlive && !field.isOver) takeTurn(field, actor);
  };
  for (const actor of turns) {
    if (actor.has('slow')) late.push(actor);
    else play(actor);
  }
  late.forEach(play);
}

function takeTurn(field: Field, actor: Combatant) {
  const { record } = field;
  field.turn++;
  record.startStep();
  suffer(field, actor);
  if (actor.isAlive && canAct(field, actor)) {
    record.endAction();
    act(field, actor);
  }
  if (actor.isAlive) wearOff(field, actor);
  record.endAction();
}

/** Burns and heals over time. */
function suffer(field: Field, hero: Combatant) {
  for (const buff of hero.buffs) {
    if (!buffKinds[buff.name].share || !hero.isAlive) continue;
    const { name, amount, caster } = buff;
    if (name === 'spring') field.mend(hero, amount, caster);
    const val = name === 'spring' ? amount : 0 - field.wound(hero, amount, caster).lost;
    field.record.tellBuff(buff, hero, EBuffExeType.timeEffect, [{ key: EFightAttrType.otherHp, val }]);
  }
}

/** Who is confused strikes friends, and so needs some. */
const canAct = (field: Field, actor: Combatant) => !actor.is('stops') && (!actor.has('confuse') || field.teamOf(actor).length > 1);

function act(field: Field, actor: Combatant) {
  const { normal_skill, anger_skill } = actor.row;
  if (actor.has('confuse')) return new Act(field, actor, normal_skill, [{ hurt: 100, to: 'friend' }]).use(angerOfAttack);
  const isGreat = actor.anger >= angerOfSkill && !actor.is('mutes');
  new Act(field, actor, isGreat ? anger_skill : normal_skill).use(isGreat ? -angerOfSkill : angerOfAttack);
}

/** A turn is over for its buffs. */
function wearOff(field: Field, hero: Combatant) {
  for (const buff of hero.buffs) if (buff.since !== field.turn) buff.turns--;
  field.take(hero, buff => buff.turns <= 0);
}
