import { g, isBuilt, tell } from '../g.ts';

/** A controller's method by which the player gets to a feature, and what it is given. */
export type Way = readonly [ctrl: string, method: string, ...values: unknown[]];

/** Takes the player to a feature, as soon as its pictures are there; one that isn't built yet says so. */
export function openFeature(...[ctrl, method, ...values]: Way): void {
  if (isBuilt(ctrl, method)) return g.LoadCtrl.whenScreensLoaded(() => tell(ctrl, method, ...values));
  g.ViewMgr.showTips('暂未开放');
  tell(ctrl, method);
}
