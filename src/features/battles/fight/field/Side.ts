import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import type { FightHeroListVo, FightRoleListVo } from '../../../../net/schema/battles/fight.ts';

/** So long an animal waits for another battle, in ms. */
const parkedTime = 10_000;

/** What the screens of a battle show of a side. */
export interface SideInfo {
  name: string;
  fc: number;
  /** The halo that its line-up gives. */
  matrixType: number;
}

/** One side of a battle: its fighters on the field, those that are still to come, and the animals that it keeps for later. */
export class Side {
  info?: SideInfo;
  /** By their places in the line-up, from 1. */
  readonly heroes = new Map<number, BonesActor>();
  /** Built one a frame. */
  waiting: FightHeroListVo[] = [];
  readonly animals = new Set<BonesActor>();
  /** They may be needed again soon. */
  private parked: BonesActor[] = [];

  begin({ name, fc, halo_id, hero_list }: FightRoleListVo): void {
    this.info = { name, fc, matrixType: halo_id };
    this.waiting = [...hero_list];
  }

  findHero(id: number): BonesActor | undefined {
    return [...this.heroes.values()].find(actor => actor.getHandler() === id);
  }

  findAnimal(id: number): BonesActor | undefined {
    return [...this.animals].find(actor => actor.getHandler() === id);
  }

  removeHero(actor: BonesActor): void {
    for (const [place, one] of this.heroes) if (one === actor) this.heroes.delete(place);
    removeTweens(actor);
    actor.destroy();
    actor.removeFromParent();
  }

  /** The battle is over for them, also for those who haven't come. */
  clearHeroes(): void {
    this.waiting = [];
    for (const actor of [...this.heroes.values()]) this.removeHero(actor);
  }

  // ---- animals

  parkAnimals(): void {
    for (const actor of this.animals) {
      removeTweens(actor);
      actor.removeFromParent();
      actor.resetAllCallBack();
      tween(actor).wait(parkedTime).call(this.giveUp, this, actor);
    }
    this.parked.push(...this.animals);
    this.animals.clear();
  }

  /** Nobody has called for it. */
  private giveUp(animal: BonesActor) {
    this.parked = this.parked.filter(one => one !== animal);
    animal.destroy();
  }

  /** One that waits, best of the same kind. */
  takeParked(baseId: number): BonesActor | undefined {
    const known = this.parked.find(one => one.getFightAttri('baseId') === baseId) ?? this.parked.at(-1);
    this.parked = this.parked.filter(one => one !== known);
    if (known) removeTweens(known);
    return known;
  }
}
