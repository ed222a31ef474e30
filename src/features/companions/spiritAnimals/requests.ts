/** Operations of the animals' controller: what it asks of the server. */
import { g } from '../../../core/g.ts';

export function send32010(): void {
  g.SpiritAnimalCtrl.snMsg(32010);
}

export function send32011(base_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32011, { base_id });
}

/** Activates an animal, or raises it by a step. */
export function send32012(base_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32012, { base_id });
}

/** Feeds it: a `SpiritAnimalFeedType`. */
export function send32013(base_id: number, feed_type: number, material_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32013, { base_id, feed_type, material_id });
}

/** Awakens it. */
export function send32014(base_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32014, { base_id });
}

export function send32015(): void {
  g.SpiritAnimalCtrl.snMsg(32015);
}

/** Activates its entry in the handbook, or raises that. */
export function send32016(base_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32016, { base_id });
}

export function send32017(): void {
  g.SpiritAnimalCtrl.snMsg(32017);
}

/** Deploys or withdraws it: a `SpiritAnimalDeployType`. */
export function send32018(type: number, base_id: number, pos: number): void {
  g.SpiritAnimalCtrl.snMsg(32018, { type, base_id, pos });
}

export function send32019(): void {
  g.SpiritAnimalCtrl.snMsg(32019);
}

/** Raises the garden's level. */
export function send32020(): void {
  g.SpiritAnimalCtrl.snMsg(32020);
}

/** Claims the reward of one of its levels. */
export function send32021(home_lv: number): void {
  g.SpiritAnimalCtrl.snMsg(32021, { home_lv });
}

/** Collects all that has grown. */
export function send32022(): void {
  g.SpiritAnimalCtrl.snMsg(32022);
}

/** Fights for the next level of an enclosure. */
export function send32023(type: number): void {
  if (g.FightCtrl.gCanFight()) g.SpiritAnimalCtrl.snMsg(32023, { type });
}

export function send32024(): void {
  g.SpiritAnimalCtrl.snMsg(32024);
}

/** Claims all that waits in a term of the pass. */
export function send32025(term_id: number): void {
  g.SpiritAnimalCtrl.snMsg(32025, { term_id });
}
