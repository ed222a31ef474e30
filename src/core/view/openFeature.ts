import { areAllRoomsThere, areFeaturesThere, callByName, g, isBuilt } from '../g.ts';
import type { CtrlName, MethodName, Taken } from '../names.ts';

/** A controller's method by which the player gets to a feature, and what it is given. Only `way` makes one, which checks them. */
export type Way = readonly [ctrl: CtrlName, method: never, ...values: never[]];

export function way<Ctrl extends CtrlName, Method extends MethodName<Ctrl>>(ctrl: Ctrl, method: Method, ...values: Taken<Ctrl, Method>): Way {
  return [ctrl, method, ...values] as unknown as Way;
}

/** Whether a way leads somewhere. While the features are still coming, none does. */
export function isThere(way: Way | undefined): boolean {
  return !!way && isBuilt(way[0], way[1]);
}

/** Whether it leads nowhere for certain: then its button looks locked. */
export function isClosed(way: Way | undefined): boolean {
  return areAllRoomsThere() && !isThere(way);
}

/** Takes the player to a feature, as soon as its pictures are there; one that isn't built yet says so. */
export function openFeature<Ctrl extends CtrlName, Method extends MethodName<Ctrl>>(
  ctrl: Ctrl, method: Method, ...values: Taken<Ctrl, Method>
): void {
  if (!areFeaturesThere()) return g.LoadCtrl.whenScreensLoaded(() => openFeature(ctrl, method, ...values));
  if (isBuilt(ctrl, method)) return g.LoadCtrl.whenScreensLoaded(() => g.ViewMgr.leadTo(() => callByName(ctrl, method, ...values)));
  if (!areAllRoomsThere()) return g.LoadCtrl.whenEventsLoaded(() => openFeature(ctrl, method, ...values));
  g.ViewMgr.showTips('暂未开放');
  callByName(ctrl, method);
}
