import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { CHANNEL_NOTICE_EVT } from './ScsmCost.ts';

/** So soon after a notice the city hears whether it may lead there, in ms. */
const cityDelay = 100;

/** Carries the events of the channel's notice. */
export class ScsmModel extends ModelBase {}

/** The notice that a channel has for its players. */
export class ScsmCtrl extends CtrlBase<ScsmModel> {
  override m_curModel = new ScsmModel();
  titleTxt?: string;
  /** Markup. */
  content?: string;

  override clearCtrlState(): void {
    this.titleTxt = this.content = undefined;
  }

  /** There is another notice; without texts there is none any more. */
  backScsmData(title?: string, content?: string): void {
    this.titleTxt = title;
    this.content = content;
    g.Schedule.onceCall(cityDelay, () => g.CityCtrl.showScsmBtn());
  }

  private get isPresent(): boolean {
    return !!this.titleTxt && !!this.content;
  }

  /** Whether the city may lead there. */
  getIsShowScsmEnter(): boolean {
    return this.isPresent && g.GlobalCtrl.isScsmChannel && g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.SCSM);
  }

  clickScsmBtn(): void {
    this.showScsmUi();
    g.LoginCtrl.reqGg();
  }

  showScsmUi(): void {
    this.showViewThen(ViewConst.scsmUi, () => {
      if (this.isPresent) this.sendEvent(CHANNEL_NOTICE_EVT, [{ title: this.titleTxt!, desc: this.content! }]);
    });
  }

  closeScsmUi(): void {
    this.closeView(ViewConst.scsmUi);
  }
}
