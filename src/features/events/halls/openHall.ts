import { whenAllThere } from '../../../core/doors.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { TabVo } from '../../../core/view/TabViewBase.ts';

/** A tab of a hall. Its page comes with the screens of another room, by the name of its class. */
export interface HallTab extends Omit<TabVo, 'clz'> {
  page: string;
  /** What else the page needs before it shows: sheets and pictures. */
  files?: readonly string[];
}

/** One that belongs to an activity, whose id its page is given. */
export interface ActivityTab extends HallTab {
  clzCtorParam: number;
}

/** Opens a hall at one of its tabs, as soon as all pages are there. Links also name tabs whose pages are still to come. */
export function openHall(ctrl: CtrlBase, view: string, tabs: readonly HallTab[], files: string[], tab?: number): void {
  if (!tabs.some(({ checkOpenFun }) => checkOpenFun?.())) return g.ViewMgr.showTips('活动已结束');
  const all = new Set([...files, ...tabs.flatMap(one => one.checkOpenFun?.() && one.files || [])]);
  whenAllThere(tabs.map(({ page }) => page), () => ctrl.showView(view, [...all], tab), () => g.ViewMgr.showTips('资源加载失败，请稍后再试'));
}
