/** Requests of the god animals. */
import { g } from '../../../core/g.ts';

export function send31301(): void {
  g.GACtrl.snMsg(31301);
}
export function send31302(): void {
  g.GACtrl.snMsg(31302);
}
export function send31401(): void {
  g.GACtrl.snMsg(31401);
}

export function send31303(id: number): void {
  g.GACtrl.snMsg(31303, { id });
}
export function send31304(id: number): void {
  g.GACtrl.snMsg(31304, { id });
}

export function send31306(id: number): void {
  if (id) g.GACtrl.snMsg(31306, { id });
  else g.ViewMgr.showTips('请选择重生的神器');
}

/** Sets one on the place for which the list was opened. */
export function send31307(id: number): void {
  const { selPos: pos } = g.GACtrl;
  if (pos) g.GACtrl.snMsg(31307, { id, pos });
  else g.ViewMgr.showTips('请选择上阵的位置');
}
export function send31309(id: number): void {
  g.GACtrl.snMsg(31309, { id });
}

/** Activates a pair of the handbook. */
export function send31308(id: number): void {
  g.GACtrl.snMsg(31308, { id });
}
