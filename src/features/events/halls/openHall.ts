import { whenAllThere } from '../../../core/doors.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { TabVo } from '../../../core/view/TabViewBase.ts';

/** A tab of a hall. Its page comes with the screens of another room, by the name of its class. */
export interface HallTab extends Omit<TabVo, 'clz'> {
  page: string;
}

/** Opens a hall at one of its tabs, as soon as all pages are there. */
export function openHall(ctrl: CtrlBase, view: string, tabs: readonly HallTab[], files: string[], tab?: number): void {
  whenAllThere(tabs.map(({ page }) => page), () => ctrl.showView(view, files, tab), () => g.ViewMgr.showTips('资源加载失败，请稍后再试'));
}
