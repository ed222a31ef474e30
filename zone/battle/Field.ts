import { EBuffExeType, EFightAttrType } from '../../src/features/land/actors/EntityConst.ts';
import { getFighting } from '../../src/core/global/fighting.ts';
import { type Buff, buffKinds, type BuffName } from './buffs.ts';
import { Beast, Combatant } from './Combatant.ts';
import type { Random } from './random.ts';
import { Recorder } from './Recorder.ts';
import type { Side } from './sides.ts';

/**
 * Who is stronger than the others by more than the first strikes harder: weak enemies are soon felled. Of those with half the
 * power nearly every blow fells one.
 */
const [superior, mastery] = [1.2, 8];

/** Where both sides stand, and what can happen to anybody there. */
export class Field {
  readonly record = new Recorder();
  /** Attackers first, each side by place. */
  readonly teams: Combatant[][];
  /** Those that strike along, of each side by place. */
  readonly beasts: Beast[][];
  /** By how much each side strikes harder than its attack tells. */
  private readonly masteries: number[];
  /** Counts the turns of all heroes. */
  turn = 0;
  private lastBuff = 0;

  constructor(sides: readonly Side[], readonly random: Random) {
    this.teams = sides.map(({ fighters }, index) =>
      fighters.toSorted((one, other) => one.pos - other.pos).map(fighter => new Combatant(index + 1, fighter)));
    this.beasts = sides.map(({ companions = [] }, index) => companions.map(one => new Beast(index + 1, one)));
    const [own, other] = sides.map(({ fighters }) => fighters.reduce((sum, { attributes }) => sum + getFighting(attributes), 0));
    // A boss that many fight is to last, however strong each of them is.
    const isLasting = sides.some(({ fighters }) => fighters.some(({ life }) => life));
    this.masteries = [own / other, other / own].map(ratio => isLasting ? 1 : 1 + mastery * Math.max(0, ratio - superior));
  }

  masteryOf({ group }: Combatant): number {
    return this.masteries[group - 1];
  }

  /** From 1 on. */
  get round(): number {
    return this.record.rounds.length;
  }

  /** Its side, and itself, as far as they live. */
  teamOf({ group }: Combatant): Combatant[] {
    return this.teams[group - 1].filter(one => one.isAlive);
  }

  enemiesOf({ group }: Combatant): Combatant[] {
    return this.teams[2 - group].filter(one => one.isAlive);
  }

  get isOver(): boolean {
    return this.teams.some(team => !team.some(one => one.isAlive));
  }

  /** Takes life, and first what shields it; answers both. What is lost may be more than was left. */
  wound(target: Combatant, damage: number, by: Combatant): { lost: number; absorbed: number } {
    damage = Math.round(damage * Math.max(.2, 1 - target.amount('ward') / 100));
    const absorbed = this.absorb(target, damage);
    const lost = Math.min(damage - absorbed, target.has('stand') ? target.hp - 1 : Infinity);
    target.hp = Math.max(0, target.hp - lost);
    target.tally.total_be_hurt += lost;
    by.tally.total_dmg += lost;
    return { lost, absorbed };
  }

  mend(target: Combatant, life: number, by: Combatant): void {
    target.hp = Math.min(target.hpMax, target.hp + life);
    by.tally.total_heal += life;
  }

  /** A buff that is there already begins anew, and doesn't get smaller. */
  give(name: BuffName, target: Combatant, { caster, amount, turns }: Pick<Buff, 'caster' | 'amount' | 'turns'>): void {
    if (!buffKinds[name].piles) {
      amount = Math.max(amount, target.amount(name));
      this.take(target, one => one.name === name);
    }
    const buff = { id: ++this.lastBuff, name, caster, amount, turns, since: this.turn };
    target.buffs.push(buff);
    this.record.tellBuff(buff, target, EBuffExeType.add);
  }

  /** Takes the buffs away that fit. */
  take(target: Combatant, fits: (buff: Buff) => boolean, isCleansed = false): void {
    const changes = isCleansed ? [{ key: EFightAttrType.clearDeBuf, val: 1 }] : [];
    for (const buff of target.buffs.filter(fits)) this.record.tellBuff(buff, target, EBuffExeType.clear, changes);
    target.buffs = target.buffs.filter(buff => !fits(buff));
  }

  private absorb(target: Combatant, damage: number) {
    const shield = target.buffs.find(({ name }) => name === 'shield');
    if (!shield) return 0;
    const absorbed = Math.min(shield.amount, damage);
    shield.amount -= absorbed;
    if (!shield.amount) this.take(target, buff => buff === shield);
    return absorbed;
  }
}
