import { g, tell } from '../core/g.ts';
import { embattleHelpType as helps } from '../core/lists/EmbattleConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { joined } from '../core/utils/join.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { EVT13, EVT16, EVT17, type RulesSection } from './ETConst.ts';
import * as lending from './lending.ts';

/** The trial without end; heroes that players lend each other; and the popup in which the whole game explains its rules. */
export class ETCtrl extends joined(CtrlBase<ModelBase>, lending) {
  override m_curModel = new ModelBase();
  /** Lent heroes, by the mode in which they help. */
  readonly assists = new Map<number, lending.AssistLists>();
  /** The faction whose tower the lent heroes are shown for; 0 for the trial. */
  ScType = 0;

  override regNetLit(): void {
    this.aNetLit(14020, this.rv14020);
    this.aNetLit(14021, this.rv14021);
    this.aNetLit(14022, this.rv14022);
    this.aNetLit(14023, this.rv14023);
  }

  override reqDataBeforeEnter(): void {
    for (const kind of Object.values(helps)) this.sd14020(kind);
  }

  override clearCtrlState(): void {
    this.beginAnew(new ETCtrl() as this);
  }

  /** The badges of a mode in which lent heroes help. */
  updateRed(kind: number): void {
    if (kind === helps.expedition) return;
    this.cDisPatchRed(kind);
    if (kind === helps.singCamp) tell('DailyDungeonCtrl', 'sScHelpRed', g.RedCtrl.getRedDotIsShow(EVT17 + kind));
    else tell('EpncCtrl', 'chkEpncRed');
  }

  gLessARed(): boolean {
    return g.RedCtrl.getRedDotIsShow(EVT16);
  }

  /** Shows rules, section by section. */
  opETdescUi(sections: RulesSection[]): void {
    this.showViewThen(ViewConst.eTDescUi, () => this.sendEvent(EVT13, sections));
  }
}
