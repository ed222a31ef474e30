/*
 * Fills one dialog from the question that arrives as an event, and turns the player's taps into
 * that question's callbacks. `AlertCtrl` opens the view and then sends the event; `ask` writes the
 * parts and keeps the question, which the buttons and the tap beside the dialog read later. Texts
 * that a question leaves out stay as they are, so each question counts on a newly opened dialog.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { CheckBox } from '../../engine/ui/ToggleButton.ts';
import { g } from '../../core/g.ts';
import { tabType } from '../../core/lists/RechargeConst.ts';
import type { Notice } from '../../core/mvc/event.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../core/utils/display.ts';
import { openFeature } from '../../core/view/openFeature.ts';
import { Popup } from '../../core/view/Popup.ts';
import { alertType, type AlertVo, SET_NORMAL_ALERT_DATA } from './AlertConst.ts';

/** The dialog of every question, and of every notice that has to be answered. */
export class ComNormalAlertUi extends Popup {
  declare okBtn: Button;
  declare noBtn: Button;
  declare closeBtn: Button;
  declare descLabel: Label;
  declare noTipsCon: Group;
  declare noTipsCheckBox: CheckBox;
  declare fairylandCon: Group;
  /** Whether the fairyland's privilege is active, or a link to where it is. */
  declare fairylandLab1: Label;
  /**
   * Undefined until the event arrives, so whatever reads it has to allow for that.
   */
  private question?: AlertVo;

  constructor() {
    super('ComNormalAlertUiSkin', g.AlertCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, this.agree);
    this.button(this.noBtn, this.refuse);
    this.addObjEvtLit(this.fairylandLab1, 'link', this.goToShop, this);
    this.aDEvtLit(SET_NORMAL_ALERT_DATA, this.ask, this);
  }

  private ask(event: Notice<typeof SET_NORMAL_ALERT_DATA>) {
    const question = this.question = event.getData();
    const isFairyland = question.type === alertType.fairyland;
    this.title = question.title || '提示';
    HtmlUtil.setHtml(this.descLabel, question.str ?? '');
    if (question.isDesCenter) this.descLabel.textAlign = 'center';
    // A missing or empty name leaves the skin's label in place.
    if (question.leftName) this.noBtn.label = question.leftName;
    if (question.rightName) this.okBtn.label = question.rightName;
    this.closeBtn.visible = !!question.showClose;
    // `AlertCtrl.withdrawQuestion` reads this state too: a dialog in 'single' is left open.
    this.currentState = question.isSingle ? 'single' : undefined;
    setVisibleAndLayout(this.noTipsCon, !!question.isShowNoTips);
    setVisibleAndLayout(this.fairylandCon, isFairyland);
    if (isFairyland) HtmlUtil.setHtml(this.fairylandLab1, g.DailyDungeonCtrl.isActive ? '（已激活）' : HtmlUtil.link('前往激活'));
  }

  /** Some questions have to be answered. */
  override onCLickMaskImg(): void {
    if (!this.question?.isEmptyClose) super.onCLickMaskImg();
  }

  /**
   * Closes before it calls back: `backFun` may ask the next question under the same view name, and
   * closing afterwards would take that one away.
   */
  private agree() {
    const { question, noTipsCheckBox } = this;
    g.AlertCtrl.closeNormalAlertUi();
    question?.backFun?.(question.backFunArg, noTipsCheckBox.selected);
  }

  /**
   * Calls back first, unlike `agree`. If `backFun2` asks again, `showAlert` has closed this dialog
   * already.
   */
  private refuse() {
    const { question, noTipsCheckBox } = this;
    question?.backFun2?.(question.backFunArg2, noTipsCheckBox.selected);
    // The answer may have led to the next question, which stays.
    if (this.stage) this.onHide();
  }

  /**
   * Neither `backFun` nor `backFun2` is called here.
   */
  private goToShop() {
    openFeature('RechargeCtrl', 'showRechargeView', tabType.privilegeShop);
    this.onHide();
  }
}
