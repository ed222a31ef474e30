import { pringtAll } from '../core/log/Logger.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { isClosed, openFeature } from '../core/view/openFeature.ts';
import { taskWays } from './ways.ts';

/** What there is to do, and how one gets there. */
export class AcvCtrl extends CtrlBase {
  /** Leads to where one does what a task counts, by its `EType`. */
  jumpToFunc(type: number): void {
    const ways = taskWays[type];
    if (!ways) return pringtAll(`AcvCtrl.jumpToFunc, ${type}`);
    // Nobody is led away from his place for nothing.
    const target = ways.slice(-1);
    for (const way of target.some(isClosed) ? target : ways) openFeature(...way);
  }
}
