import { areAllRoomsThere, areFeaturesThere, callByName, g, isThere } from '../g.ts';
import type { CtrlName, MethodName, Taken } from '../names.ts';

/** A controller's method by which the player gets to a feature, and what it is given. Only `way` makes one, which checks them. */
export type Way = readonly [ctrl: CtrlName, method: never, ...values: never[]];

export function way<Ctrl extends CtrlName, Method extends MethodName<Ctrl>>(ctrl: Ctrl, method: Method, ...values: Taken<Ctrl, Method>): Way {
  return [ctrl, method, ...values] as unknown as Way;
}

/** Whether it can be gone already: while its room is still coming, it can't. */
export const hasCome = (target: Way | undefined): boolean => !!target && isThere(target[0]);

/** Takes the player to a feature, as soon as its screens are there. */
export function openFeature<Ctrl extends CtrlName, Method extends MethodName<Ctrl>>(
  ctrl: Ctrl, method: Method, ...values: Taken<Ctrl, Method>
): void {
  if (!areFeaturesThere()) return g.LoadCtrl.whenScreensLoaded(() => openFeature(ctrl, method, ...values));
  if (!isThere(ctrl) && !areAllRoomsThere()) return g.LoadCtrl.whenEventsLoaded(() => openFeature(ctrl, method, ...values));
  g.LoadCtrl.whenScreensLoaded(() => g.ViewMgr.leadTo(() => callByName(ctrl, method, ...values)));
}
