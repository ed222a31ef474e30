import type { DisplayObject } from '../../engine/display/DisplayObject.ts';

/** What effects call whose rows ask for additive blending: this build shows them as they are painted. */
export function setAddBlendModel(_target: DisplayObject): void {}
