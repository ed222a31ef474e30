/** How a skeleton's player goes on: by the animation's name, once, once and then away with it, or without end. */
export const WrapMode = { NONE: 0, ONCE: 1, DISPOSE: 2, LOOP: 3 } as const;
export type WrapModeKind = (typeof WrapMode)[keyof typeof WrapMode];

const endless = ['stand', 'move', 'loop'];

/** How a skeleton's animation goes on unless its player is told otherwise. */
export function getWrapMode(aniName: string): WrapModeKind {
  return endless.includes(aniName) ? WrapMode.LOOP : WrapMode.ONCE;
}
