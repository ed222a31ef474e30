import { EVT4 } from '../../../core/lists/GAConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** God animals. */
export class GACtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** Those that are deployed, by their ids in the storage; none until the server has told. */
  posLs?: Answer<31301>['list'];

  override regNetLit(): void {
    this.aNetLit(31301, ({ list }) => this.posLs = list);
  }

  override clearCtrlState(): void {
    this.posLs = undefined;
  }

  /** Pages that list what can be sold look anew. */
  upRsvView(): void {
    this.sendEvent(EVT4);
  }

  /** Whether it is deployed. */
  isFight(id: number): boolean {
    return !!this.posLs?.some(one => one.id === id);
  }

  /** Opens a page of one that the player has. */
  showMain(id: number, page = 0, isKept = false): void {
    this.showView(ViewConst.gAMain, [], { id, page, isKept });
  }

  /** The same for a kind that he may not have. */
  showMainByBId(baseId: number): void {
    this.showView(ViewConst.gAMain, [], { baseId });
  }
}
