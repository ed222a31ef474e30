import heroes from '../../resource/config/game/hero_data.json' with { type: 'json' };
import { ERoundObjType } from '../../src/features/land/actors/EntityConst.ts';
import type { HeroBaseRow } from '../../src/features/heroes/hero/kinds/rows.ts';
import { int64 } from '../../src/net/int64.ts';
import type { FightHeroListVo } from '../../src/net/schema/battles/fight.ts';
import { type Buff, buffKinds, type BuffName } from './buffs.ts';
import type { Companion, Fighter } from './sides.ts';

const rows: Record<number, HeroBaseRow> = heroes.heroBase;

/** Great skills come in the third round, or in the second for whom a friend encourages. */
const firstAnger = 1;

/** Numbers of attributes. */
const [life, attack, bodilyDefence, spiritualDefence] = [11, 13, 29, 30];

/** A hero while it fights. */
export class Combatant {
  /** No other hero of the battle has it. */
  readonly id: number;
  /** An `ERoundObjType`. */
  readonly kind: number = ERoundObjType.hero;
  readonly row: HeroBaseRow;
  readonly hpMax: number;
  hp: number;
  /** In pips. */
  anger = firstAnger;
  buffs: Buff[] = [];
  /** What it has done so far, and what was done to it. */
  readonly tally = { total_dmg: 0, total_be_hurt: 0, total_heal: 0 };

  constructor(readonly group: number, readonly fighter: Fighter) {
    this.id = group * 10 + fighter.pos;
    this.row = rows[fighter.base_id];
    this.hpMax = Math.max(1, Math.round(fighter.life ?? fighter.attributes[life]));
    this.hp = Math.min(fighter.hp ?? this.hpMax, this.hpMax);
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  get attack(): number {
    return this.fighter.attributes[attack] * Math.max(.1, 1 + (this.amount('strong') - this.amount('weak')) / 100);
  }

  /** The mean of both kinds; a blow may pierce a percentage of the bodily one. */
  defence(pierced = 0): number {
    const { [bodilyDefence]: body, [spiritualDefence]: spirit } = this.fighter.attributes;
    return (body * (1 - pierced / 100) + spirit) / 2 * (1 + this.amount('tough') / 100);
  }

  /** An attribute that counts in ten-thousandths. */
  rate(id: number): number {
    return (this.fighter.attributes[id] ?? 0) / 10_000;
  }

  has(name: BuffName): boolean {
    return this.buffs.some(buff => buff.name === name);
  }

  /** What all its buffs of a kind amount to. */
  amount(name: BuffName): number {
    return this.buffs.reduce((sum, buff) => buff.name === name ? sum + buff.amount : sum, 0);
  }

  is(state: 'stops' | 'mutes'): boolean {
    return this.buffs.some(({ name }) => buffKinds[name][state]);
  }

  /** As the report introduces it. */
  get card(): FightHeroListVo {
    const { base_id, lev, star, stage, wake_lev, skin_id, pos } = this.fighter;
    const [hp, hp_max] = [this.hp, this.hpMax].map(value => new int64(0, value));
    return {
      id: this.id, base_id, star, skin_id, pos, name: this.row.name, wake_lev, lev, stage, anger: this.anger, hp, hp_max,
      realm: this.row.realm, sworn: 0,
    };
  }
}

/** An animal while it strikes. Only its own side knows it by its id. */
export class Beast extends Combatant {
  override readonly id: number;
  override readonly kind = ERoundObjType.artifact;
  hasStruck = false;

  constructor(group: number, readonly companion: Companion) {
    const { base_id, pos, attributes } = companion;
    super(group, { base_id, pos, attributes, lev: 1, star: 0, stage: 0, wake_lev: 0, skin_id: 0 });
    this.id = base_id;
  }
}
