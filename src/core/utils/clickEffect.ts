/** What a button does while a finger presses it: it shrinks about its middle, and clicks. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { letGo, press } from '../../engine/display/press.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { g } from '../g.ts';
import { SOUND_BTNCLICK, SOUND_PAGECLOSE, SOUND_VIEWCLICK } from '../lists/LoadConst.ts';

/** The usual factor of a press. */
export const scaleValue = 0.95;
/** The same for what grows. */
export const scaleBig = 1.05;

/** What a press sounds like. */
export const EBtnSoundType = { voice0: 0, voice1: 1, voice2: 2, voice3: 3 } as const;
export type ButtonSound = (typeof EBtnSoundType)[keyof typeof EBtnSoundType];

/** By `EBtnSoundType`. */
const sounds = ['', SOUND_BTNCLICK, SOUND_VIEWCLICK, SOUND_PAGECLOSE];

interface Effect {
  /** How large the object is when nobody presses it: as it was when it got the effect. */
  scaleX: number;
  scaleY: number;
  scale: number;
  sound: ButtonSound;
  stopPropagation: boolean;
}

const effects = new WeakMap<DisplayObject, Effect>();

/** Gives an object the effect; given again, the new one takes the place of the one before. */
export function rUiClkEft(
  target: DisplayObject | undefined, scale = scaleValue, sound: ButtonSound = EBtnSoundType.voice1, stopPropagation = false,
): void {
  if (!target) return;
  uRUiClkEft(target);
  const { scaleX, scaleY } = target;
  effects.set(target, { scaleX, scaleY, scale, sound, stopPropagation });
  target.addEventListener('touchBegin', pressed);
  for (const type of releases) target.addEventListener(type, released);
}

/** Takes it off; a finger that still presses lets go. */
export function uRUiClkEft(target: DisplayObject): void {
  if (!effects.delete(target)) return;
  letGo(target);
  target.removeEventListener('touchBegin', pressed);
  for (const type of releases) target.removeEventListener(type, released);
}

const releases = ['touchEnd', 'touchCancel', 'releaseOutside'];

function pressed(event: TouchEvent) {
  const { scaleX, scaleY, scale, sound, stopPropagation } = effects.get(event.currentTarget)!;
  letGo(event.currentTarget);
  Object.assign(event.currentTarget, { scaleX, scaleY });
  press(event.currentTarget, scale);
  if (sounds[sound]) g.SoundMgr.playSound(sounds[sound]);
  if (stopPropagation) event.stopImmediatePropagation();
}

function released({ currentTarget }: TouchEvent) {
  letGo(currentTarget);
}
