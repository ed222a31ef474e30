import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** The idle campaign. */
export class HangupCtrl extends CtrlBase {
  /** The stage of the main line; 0 until it is known. */
  m_curStageId = 0;
  /** A battle shows: the party on the stage's map rests. */
  pauseHangUp = false;
  /** The party goes on to its next fight. */
  canPrepare = true;

  override clearCtrlState(): void {
    this.m_curStageId = 0;
  }

  openHangupUi(): void {
    this.showView(ViewConst.hangupUi);
  }

  /** Challenges whoever guards the stage. */
  reqChanllgeStage(): void {
    if (g.FightCtrl.gCanFight()) this.snMsg(14102);
  }
}
