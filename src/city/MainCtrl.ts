import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { type FuncName, funcGroup, type MainFunc, SET_MAIN_UP_BTN_VISIBLE, STR_FLOAT_TIPS_EVT } from './MainConst.ts';

export class MainModel extends ModelBase {}

/** The main screen: which tab is open, and what all features show through its bars. */
export class MainCtrl extends CtrlBase<MainModel> {
  override m_curModel = new MainModel();
  cur_select_func_index: MainFunc = funcGroup.city;

  /** Switches to a tab. */
  selectMainFunc(tab: MainFunc): void {
    this.cur_select_func_index = tab;
  }

  getSelectFuncIndex(): MainFunc {
    return this.cur_select_func_index;
  }

  isCurFunc(tab: MainFunc): boolean {
    return tab === this.cur_select_func_index;
  }

  /** Seats the main bars anew; or hands the bottom menu to the battle. */
  setMainUpVisible(_visible: boolean): void {}

  setFuncRedPointVisible(name: FuncName, shown: boolean): void {
    this.sendEvent(SET_MAIN_UP_BTN_VISIBLE, name, shown);
  }

  showStringTips(text: string): void {
    this.sendEvent(STR_FLOAT_TIPS_EVT, text);
  }
}
