/** Fighters fall, and leave the field. */
import { EAttrType } from '../../../land/actors/NFightFloatConst.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { g } from '../../../../core/g.ts';
import { say } from './words.ts';

/** Nobody takes longer to fall, in ms. */
const longestFall = 3000;

/** He falls, fades and is gone, also while the next frames play. */
export function playDeadSpecial(actor: BonesActor): void {
  const { dying } = g.RoundFightAiMgr;
  if (actor.isDestroy() || dying.has(actor)) return;
  dying.add(actor);
  if (actor.wdBanRe) say(actor, EAttrType.wdBanRe);
  actor.playDie(() => fadeAway(actor));
  tween(actor).wait(longestFall).call(removeActor, undefined, actor);
}

export function fadeAway(actor: BonesActor): void {
  tween<BonesActor>(actor).to({ alpha: 0 }, 200).call(() => removeActor(actor));
}

export function removeActor(actor: BonesActor): void {
  g.RoundFightAiMgr.dying.delete(actor);
  removeTweens(actor);
  if (!actor.isDestroy()) g.EntityMgr.removeHero(actor);
}
