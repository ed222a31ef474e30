/** What floats up over fighters while a battle plays. */
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EAttrType, type FloatKind } from '../../../land/actors/NFightFloatConst.ts';
import { g } from '../../../../core/g.ts';

const above = 10;

/** A word or a number over a fighter's head. */
export function say(actor: BonesActor, kind: FloatKind, value?: number, picture?: string): void {
  g.FightFloatMgr.showFloatByFrame(g.EntityMgr.stage.sceneBelowUpNode, actor.getClientIndex(), headOf(actor), kind, value, picture);
}

const headOf = (actor: BonesActor) => ({ x: actor.x, y: actor.y + actor.getBodyBounds().top + above });

/** Anger that goes floats down. */
export function sayAngerLost(actor: BonesActor, value: number): void {
  const layer = g.EntityMgr.stage.sceneBelowUpNode;
  g.FightFloatMgr.showFloatByFrameDown(layer, actor.getClientIndex(), headOf(actor), EAttrType.cutAngle, value);
}

/** Who doesn't yield says so when he has nothing left. */
export function sayUnyielding(actor: BonesActor): void {
  if (!actor.getHpIsOut() || !actor.isDyFloatSt(EAttrType.unyield)) return;
  say(actor, EAttrType.unyield);
  actor.remDyFloatSt(EAttrType.unyield);
}
