import { g, tell } from '../core/g.ts';
import { EventName } from '../core/lists/EventName.ts';
import * as MainConst from '../core/lists/MainConst.ts';
import { pringtAll } from '../core/log/Logger.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { defaultMoneyTypeArr } from '../ui/item/PropsConst.ts';

export class MainModel extends ModelBase {}

/** The main screen: which of its tabs is open, and what all features show through its bars. */
export class MainCtrl extends CtrlBase<MainModel> {
  override m_curModel = new MainModel();
  cur_select_func_index: MainConst.MainFunc = MainConst.funcGroup.city;

  /** Switches to a tab. All but the city say that they aren't open yet. */
  selectMainFunc(tab: MainConst.MainFunc): void {
    if (tab !== MainConst.funcGroup.city) return g.ViewMgr.showTips('暂未开放');
    this.cur_select_func_index = tab;
    this.confirmSelectMainFunc(tab);
    tell('HangupCtrl', 'finishHangupFight');
  }

  /** Shows a tab, unless the player has left it by now. */
  confirmSelectMainFunc(tab: MainConst.MainFunc): void {
    if (!this.isCurFunc(tab)) return;
    this.sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, ...defaultMoneyTypeArr);
    this.setMainUpVisible(true);
    g.ViewMgr.closeExceptMainView();
    g.CityCtrl.showCityView();
    this.sendEvent(MainConst.updateFuncSelectEvent, tab);
    // Its file lets those of the screen go first.
    g.SoundMgr.playMusic('city');
  }

  getSelectFuncIndex(): MainConst.MainFunc {
    return this.cur_select_func_index;
  }

  isCurFunc(tab: MainConst.MainFunc): boolean {
    return tab === this.cur_select_func_index;
  }

  /** Seats the main bars anew; or hands the bottom menu to the battle. */
  setMainUpVisible(visible: boolean): void {
    pringtAll(`setMainUpVisible, isVisible:${visible}`);
    if (visible) return g.ViewMgr.updateOpenPopListUpAndDown();
    g.ViewMgr.showDownParent = g.GameWorld.fightUi;
    g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_BOTTOM_MENU_UI_PARENT);
  }

  setFuncRedPointVisible(name: MainConst.FuncName, shown: boolean): void {
    this.sendEvent(MainConst.SET_MAIN_UP_BTN_VISIBLE, name, shown);
  }

  /** Has a text float up as a tip. */
  showStringTips(text: string): void {
    this.sendEvent(MainConst.STR_FLOAT_TIPS_EVT, text);
  }
}
