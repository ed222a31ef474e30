import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { classes } from '../../../core/registry.ts';
import { EGgType, GGT_SGC, OPERATOR_NOTICES_EVT } from './LoginConst.ts';
import { LoginModel } from './LoginModel.ts';

/** What the operator has to say to all players, at the login and in play. */
export class Notices extends CtrlBase<LoginModel> {
  override m_curModel = new LoginModel();
  /** The notices by type, as markup: one that has come stays until another of its type does. */
  private readonly _ggObj: Record<number, string> = {};

  /** Asks for the notices, which then come one by one. */
  reqGg(): void {
    g.PlatformMgr.reqNoticeContent();
  }

  setGg(type: number, content: string): void {
    this._ggObj[type] = content;
  }

  /** At the login its window may have to load first. */
  showGgUi(): void {
    g.LoadCtrl.whenScreensLoaded(() => this.showViewThen(ViewConst.ggSysUi, () => this.reqGg()));
  }

  /** All notices have come: tells those that are for now. */
  sdGgEvt(): void {
    const { t1, t2, t3, t5 } = EGgType;
    const types = (g.StateMgr.isCurState(EStateGroup.login) ? [t1, t2, t3] : [t5]).filter(type => this._ggObj[type]);
    this.sendEvent(OPERATOR_NOTICES_EVT, types.map(type => GGT_SGC[type]), types.map(() => classes.GgUi), types.map(() => 0), types.map(type => this._ggObj[type]));
  }
}
