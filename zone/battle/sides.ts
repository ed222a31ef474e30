import type { FightRoleListVo } from '../../src/net/schema/battles/fight.ts';
import type { Deed } from './skills.ts';

/** A hero as it goes into a battle, and as it comes out. */
export interface Fighter {
  base_id: number;
  lev: number;
  star: number;
  stage: number;
  wake_lev: number;
  skin_id: number;
  /** 1 if he has his level from the dragon vein: heads show it in another colour. */
  dragon_vein_status?: number;
  /** 1 to 3 in front, 4 to 6 behind them. */
  pos: number;
  /** By their numbers. */
  attributes: Record<number, number>;
  /** All its life, where that is more than its strength tells: a boss that many fight. */
  life?: number;
  /** The life it has left; all of it by default. */
  hp?: number;
}

/** A spirit or god animal that strikes along, and can't be struck. */
export interface Companion {
  /** By this it strikes in the first round, in the second … */
  pos: number;
  base_id: number;
  /** Its skill, where that isn't known by its own id. */
  skill?: number;
  deeds: Deed[];
  attributes: Record<number, number>;
}

/** One of the two who fight: what the report tells of it, and its heroes. */
export interface Side extends Omit<FightRoleListVo, 'group' | 'hero_list'> {
  fighters: Fighter[];
  companions?: Companion[];
}
