/** Those whom an act changes, as they stand on the field. */
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EFightAttrType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import { EAttrType } from '../../../land/actors/NFightFloatConst.ts';
import { g } from '../../../../core/g.ts';
import type { AttrChange, TargetChanges } from './frames.ts';

export interface Target extends TargetChanges {
  group: PlayerType;
  /** None once he has left the field. */
  actor?: BonesActor;
}

/** Finds a target, and marks what will keep him on his feet. */
export function meet(target: TargetChanges, group: PlayerType): Target {
  const actor = g.EntityMgr.getHeroById(target.id, group);
  if (actor) markFlags(actor, target.changes);
  return { ...target, group, actor };
}

export function markFlags(actor: BonesActor, changes: readonly AttrChange[]): void {
  const { deadUseSkill, wdBanRe, blhDie, unyield } = EFightAttrType;
  if (valueOf(changes, deadUseSkill) !== undefined) actor.isDeadUseSkill = true;
  if (valueOf(changes, wdBanRe) !== undefined) actor.wdBanRe = true;
  if (valueOf(changes, blhDie) !== undefined) actor.isBlh = true;
  if (valueOf(changes, unyield) === 1) markUnyielding(actor);
}

/** He says so when he has nothing left. */
export function markUnyielding(actor: BonesActor): void {
  actor.isUnyield = true;
  actor.dyFloatSt = EAttrType.unyield;
}

/** The value of a key, if it is changed at all. */
export function valueOf(changes: readonly AttrChange[], key: number): number | undefined {
  return changes.find(one => one.key === key)?.val;
}
