import { EFightAttrType, ERoundAtkType, ERoundObjType } from '../../src/features/land/actors/EntityConst.ts';
import { damageOf, isCritical, isDodged, lifeOf } from './blows.ts';
import { buffKinds } from './buffs.ts';
import type { Combatant } from './Combatant.ts';
import type { Field } from './Field.ts';
import { type Aim, type Deed, skills } from './skills.ts';
import { aim } from './targets.ts';

/** The deeds of a kind, by the word that they begin with. */
type DeedOf<Word extends string> = Extract<Deed, Record<Word, unknown>>;

/** One use of a skill, with all that follows from it. */
export class Act {
  /** Whom its blows have reached. */
  private readonly struck = new Set<Combatant>();
  private wasCritical = false;
  /** What comes after it, each as a step of its own. */
  private readonly sequel: (() => void)[] = [];

  constructor(
    private readonly field: Field, private readonly actor: Combatant, private readonly skill: number,
    private readonly deeds: readonly Deed[] = skills[skill],
  ) {}

  /** What it costs or gives is the actor's anger; `action` is an `ERoundAtkType`. */
  use(anger: number, action: number = ERoundAtkType.attack): void {
    const { field, actor, skill, deeds } = this;
    field.record.startStep({ actor, skill_id: skill, action_type: action });
    this.changeAnger(actor, anger);
    for (const deed of deeds) this.carryOut(deed);
    for (const step of this.sequel) if (actor.isAlive && !field.isOver) step();
  }

  private carryOut(deed: Deed) {
    if ('hurt' in deed) this.hurt(deed);
    else if ('heal' in deed) this.heal(deed);
    else if ('give' in deed) this.give(deed);
    else if ('anger' in deed) this.rouse(deed);
    else if ('cleanse' in deed) this.cleanse(deed);
    else if ('steal' in deed) this.steal(deed);
    else if ('lose' in deed) this.lose(deed);
    else if ('again' in deed) this.repeat(deed);
    else if (deed.isCertain || this.wasCritical) this.sequel.push(() => this.lightning(deed));
  }

  private aim(to: Aim = 'struck') {
    return to === 'struck' ? [...this.struck].filter(one => one.isAlive) : aim(to, this.actor, this.field);
  }

  // ---- damage

  private hurt(deed: DeedOf<'hurt'>) {
    const targets = this.aim(deed.to);
    if (!deed.times) return targets.forEach(one => this.strike(one, deed));
    for (let blow = 0; blow < deed.times; blow++) {
      const [target] = this.field.random.some(targets.filter(one => one.isAlive), 1);
      if (target) this.strike(target, deed);
    }
  }

  private strike(target: Combatant, { hurt, moreIfWounded = 0, pierces, perMark = 0 }: DeedOf<'hurt'>) {
    const { actor, field: { record, random } } = this;
    if (isDodged(actor, target, random)) return record.tell(target, EFightAttrType.avoid, 1);
    const marks = perMark ? target.buffs.filter(({ name }) => name === 'mark') : [];
    const share = (hurt + perMark * marks.length) * (1 + moreIfWounded / 100 * (1 - target.hp / target.hpMax));
    const critical = isCritical(actor, target, random);
    const damage = damageOf(actor, target, share, critical, this.field, pierces);
    const guard = this.field.teamOf(target).find(one => one !== target && one !== actor && one.has('guard'));
    const guarded = guard ? damage * guard.amount('guard') / 100 : 0;
    this.land(target, damage - guarded, critical);
    if (guard) this.land(guard, guarded, false);
    this.struck.add(target);
    this.wasCritical ||= critical;
    if (marks.length) this.field.take(target, buff => marks.includes(buff));
  }

  private land(target: Combatant, damage: number, critical: boolean) {
    const { actor, field } = this;
    const { lost, absorbed } = field.wound(target, damage, actor);
    field.record.tell(target, critical ? EFightAttrType.crit : EFightAttrType.hp, 0 - lost);
    if (absorbed) field.record.tell(target, EFightAttrType.suckHp, absorbed);
    const returned = Math.round(lost * target.amount('thorns') / 100);
    if (returned && actor.kind === ERoundObjType.hero) this.sequel.push(() => this.strikeBack(target, returned));
  }

  private strikeBack(bearer: Combatant, damage: number) {
    if (bearer.isAlive) this.wound(bearer, this.actor, damage, EFightAttrType.otherHp);
  }

  private lightning({ lightning }: DeedOf<'lightning'>) {
    const { actor, field: { random } } = this;
    const [target] = random.some(this.field.enemiesOf(actor), 1);
    this.wound(actor, target, damageOf(actor, target, lightning, false, this.field), EFightAttrType.lgnHurt);
  }

  /** Damage without a skill. */
  private wound(by: Combatant, target: Combatant, damage: number, key: number) {
    const { record } = this.field;
    record.startStep({ actor: by, skill_id: 0, action_type: ERoundAtkType.none });
    const { lost } = this.field.wound(target, damage, by);
    if (lost) record.tell(target, key, -lost);
  }

  /** Who gives its own life doesn't die of it. */
  private lose({ lose }: DeedOf<'lose'>) {
    const { actor, field: { record } } = this;
    const life = Math.min(actor.hp - 1, Math.round(actor.hpMax * lose / 100));
    actor.hp -= life;
    record.tellActor(EFightAttrType.otherHp, 0 - life);
  }

  // ---- what helps

  /** Skills that are there to heal do so while they are shown; what rides on a blow comes after it. */
  private heal({ heal, to }: DeedOf<'heal'>) {
    const { actor, field } = this;
    const isMain = 'heal' in this.deeds[0];
    for (const one of this.aim(to)) {
      const life = lifeOf(actor, one, heal);
      field.mend(one, life, actor);
      if (isMain) field.record.tell(one, EFightAttrType.hp, life);
      else if (one === actor) field.record.tellActor(EFightAttrType.otherHp, life);
      else field.record.tell(one, EFightAttrType.otherHp, life);
    }
  }

  private give(deed: DeedOf<'give'>) {
    const { actor, field } = this;
    const { give, to, turns = Infinity, chance = 100 } = deed;
    for (const one of this.aim(to)) {
      if (deed === this.deeds[0]) field.record.tell(one);
      if (field.random.percent(chance)) field.give(give, one, { caster: actor, amount: this.amountOf(deed, one), turns });
    }
  }

  private amountOf({ give, percent, ofLife, ofAttack = buffKinds[give].share }: DeedOf<'give'>, target: Combatant) {
    if (ofLife) return Math.round(this.actor.hpMax * ofLife / 100);
    return percent ?? (ofAttack ? lifeOf(this.actor, target, ofAttack) : 0);
  }

  private rouse({ anger, to, chance = 100 }: DeedOf<'anger'>) {
    for (const one of this.aim(to)) if (this.field.random.percent(chance)) this.changeAnger(one, anger);
  }

  private changeAnger(hero: Combatant, by: number) {
    const change = Math.max(by, -hero.anger);
    if (!change) return;
    hero.anger += change;
    const { record } = this.field;
    if (hero === this.actor) record.tellActor(EFightAttrType.hideAnger, change);
    else record.tell(hero, EFightAttrType.anger, change);
  }

  private cleanse({ cleanse, to }: DeedOf<'cleanse'>) {
    for (const one of this.aim(to)) {
      const burdens = one.buffs.filter(({ name }) => Array.isArray(cleanse) ? cleanse.includes(name) : buffKinds[name].isBad);
      const taken = typeof cleanse === 'number' ? burdens.slice(0, cleanse) : burdens;
      this.field.take(one, buff => taken.includes(buff), true);
    }
  }

  private steal({ steal, strengthens }: DeedOf<'steal'>) {
    const { actor, field } = this;
    const stolen = this.aim().flatMap(one => {
      const taken = one.buffs.filter(({ name }) => !buffKinds[name].isBad).slice(0, steal);
      field.take(one, buff => taken.includes(buff));
      return taken;
    });
    for (const { name, amount, turns } of stolen) field.give(name, actor, { caster: actor, amount, turns });
    if (strengthens && stolen.length) field.give('strong', actor, { caster: actor, amount: strengthens * stolen.length, turns: Infinity });
  }

  // ---- once more

  private repeat(deed: DeedOf<'again'>) {
    const { actor, field, skill, deeds } = this;
    if (deed.ifFelled && [...this.struck].every(one => one.isAlive) || !field.random.percent(deed.again)) return;
    this.sequel.push(() => new Act(field, actor, skill, deeds.filter(one => one !== deed)).use(0, ERoundAtkType.addAtk));
  }
}
