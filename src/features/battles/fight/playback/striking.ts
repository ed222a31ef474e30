/** Where an attacker strikes from, and how long he is on his way. */
import { EFightAtkType, EPlayerType } from '../../../land/actors/EntityConst.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { g } from '../../../../core/g.ts';
import { middle } from './effects.ts';
import type { RoundFightAiMgr } from './RoundFightAiMgr.ts';

/** Pixels walked in the time of a frame, at speed 1. */
const ROUND_FRAME_PIXEL = 50;
/**
 * `effects.ts` keeps the same number for itself; change both together, or effects and animals
 * disagree about who is behind.
 */
const firstBehind = 4;

/** In ms. */
export function walkTime(from: Point, to: Point): number {
  // A way of 300 across and 400 down is 500 pixels, or 10 frames; at a `frameTime` of 40 and speed
  // 2 that makes 200 ms.
  const { frameTime, globalSpeed } = g.GameConfig;
  return Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / ROUND_FRAME_PIXEL * frameTime / globalSpeed);
}

/** None, as for a skill that the tables lack: he strikes from where he stands. */
export function strikingPoint(playback: RoundFightAiMgr): Point | undefined {
  const { frame, isConfused } = playback;
  if (!frame?.atkActInfo) return undefined;
  const { atkType, offset } = frame.atkActInfo;
  const point = playback.animal ? besideForAnimal(playback, atkType) : beside(playback, atkType);
  if (!point) return undefined;
  // Attackers stop to the left, defenders to the right, and confusion swaps this unless he strikes
  // from his own place. With a target at x 100 and an offset of 80, an attacker stands at 20, a
  // confused one at 180.
  const isLeft = (frame.playerType === EPlayerType.attack) !== (isConfused && atkType !== EFightAtkType.self);
  return { x: point.x + (isLeft ? -offset : offset), y: point.y };
}

function beside({ attacker, targets }: RoundFightAiMgr, atkType: number): Point | undefined {
  const { self, single, local, vertical, horizontal, random } = EFightAtkType;
  // May be missing if the last target has left the field; the first three kinds below don't need
  // him and are therefore settled before the check.
  const last = targets.at(-1)?.actor;
  if (atkType === self) return { x: attacker!.getFightAttri('x')!, y: attacker!.getFightAttri('y')! };
  if (atkType === EFightAtkType.middle) return { x: 0, y: middle.front };
  if (atkType === random) return placeOf(anyOf(targets.map(one => one.actor)));
  if (!last) return undefined;
  if (atkType === single || atkType === local) return placeOf(last);
  if (atkType === vertical) return { x: last.x, y: middle.front };
  return atkType === horizontal ? { x: 0, y: last.y } : undefined;
}

/** Animals come in beside those whom they strike. */
function besideForAnimal({ enemies, faced }: RoundFightAiMgr, atkType: number): Point | undefined {
  // `self` is not among them: an animal gets no point for it and strikes from where it is.
  const { single, local, vertical, horizontal, random } = EFightAtkType;
  if (atkType === EFightAtkType.middle) return { x: 0, y: middle.front };
  if (atkType === random) return placeOf(anyOf(enemies.map(one => one.actor)));
  if (!faced) return undefined;
  if (atkType === single || atkType === local || atkType === vertical) return placeOf(faced);
  if (atkType !== horizontal) return undefined;
  return { x: faced.x, y: faced.getFightAttri('pos')! < firstBehind ? middle.front : middle.back };
}

/**
 * An empty list gives index 0 and so undefined, which `placeOf` passes on.
 */
const anyOf = <T>(list: T[]): T | undefined => list[Math.floor(Math.random() * list.length)];
const placeOf = (actor: BonesActor | undefined) => actor && { x: actor.x, y: actor.y };
