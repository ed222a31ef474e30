import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { EVT13, type RulesSection } from './ETConst.ts';

/** The trial without end; and the popup in which the whole game explains its rules. */
export class ETCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  /** Shows rules, section by section. */
  opETdescUi(sections: RulesSection[]): void {
    this.showViewThen(ViewConst.eTDescUi, () => this.sendEvent(EVT13, sections));
  }
}
