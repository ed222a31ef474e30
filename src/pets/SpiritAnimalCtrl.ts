import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** Spirit animals. */
export class SpiritAnimalCtrl extends CtrlBase {
  /** Tells of the animal that grows by these pieces. */
  openSpiritAnimalInfoUiBySuiPianId(_piecesId: number): void {
    g.ViewMgr.showView(ViewConst.spiritAnimalInfoUi);
  }
}
