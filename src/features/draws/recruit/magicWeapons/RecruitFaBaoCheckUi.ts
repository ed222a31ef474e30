/*
 * Lets the player pick which magic weapon is guaranteed, by one of three boxes. The outer two
 * stand for the weapons of the present term, the middle one for the player's own three. A tap only
 * changes the choice held here; the request goes out on confirming. When the pool's data changes,
 * the popup is filled again and returns to the option in force.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_POOL_EVT } from '../../../../core/lists/RecruitConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { showTimeLeft } from '../DrawPage.ts';
import { currentPeriod, setFaBaoOption } from './choice.ts';

const green = '#2d8948';

/** Which weapon is to be certain: one of two, or one of three that the player has chosen himself. */
export class RecruitFaBaoCheckUi extends Popup {
  declare panel: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare nameLb1: Label;
  declare nameLb3: Label;
  declare checkBtn1: CheckBox;
  declare checkBtn2: CheckBox;
  declare checkBtn3: CheckBox;
  declare titleLb: Label;
  declare timeLb: Label;
  declare okBtn: Button;
  private readonly countdown = new Countdown();
  /**
   * Two slots for `item1` and `item3`; `item2` has none, as it opens the popup where the three are
   * chosen.
   */
  private cells: ItemSlot[] = [];
  /** What each box stands for: a weapon, or 0 for the player's own three. */
  private options = [0, 0, 0];
  private chosen = 0;

  constructor() {
    super('RecruitFaBaoCheckUiSkin', g.RecruitCtrl, 'panel');
    this.name = 'RecruitFaBaoCheckUi';
  }

  private get boxes(): CheckBox[] {
    return [this.checkBtn1, this.checkBtn2, this.checkBtn3];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cells = [this.item1, this.item3].map(view => new ItemSlot(view));
    this.button(this.okBtn, this.confirm);
    this.button(this.item2, () => g.ViewMgr.showView(ViewConst.recruitFaBaoSelectUi, ['recruit.json']));
    // The option is read at the tap, not now, because `updateView` replaces the array.
    this.boxes.forEach((box, index) => this.addObjEvtLit(box, 'change', () => this.choose(this.options[index]), this));
    this.aDEvtLit(MAGIC_WEAPON_POOL_EVT, this.updateView, this);
  }

  override onShow(): void {
    super.onShow();
    this.updateView();
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }

  private updateView() {
    const { option, progress, max_progress, update_time } = g.RecruitCtrl.recruitFaBaoNetInfo;
    const [first, second] = g.PropsCtrl.getRewardVoList(currentPeriod()?.optional);
    [first, second].forEach((one, index) => {
      this.cells[index].updateData(one);
      [this.nameLb1, this.nameLb3][index].text = g.PropsCtrl.getItemNameByBaseId(one?.base_id ?? 0);
    });
    this.options = [first?.base_id ?? 0, 0, second?.base_id ?? 0];
    // With 45 of 60 draws made, 15 are left; past the maximum it stays at 0.
    HtmlUtil.setHtml(this.titleLb, `累计寻宝${HtmlUtil.color(Math.max(0, max_progress - progress), green)}次，必定获得指定`);
    showTimeLeft(this.countdown, update_time, time => HtmlUtil.setHtml(this.timeLb, `本期倒计时：${HtmlUtil.color(time, green)}`));
    this.choose(option);
  }

  private choose(option: number) {
    this.chosen = option;
    // Option 0 goes straight to the middle box. A search for it could stop at the first box, which
    // also holds 0 when its weapon is missing.
    const index = option ? this.options.indexOf(option) : 1;
    // Sets all three boxes, so they act as one choice, and a tap on the selected box turns it on
    // again.
    this.boxes.forEach((box, place) => box.selected = place === index);
  }

  private confirm() {
    const { option, ids } = g.RecruitCtrl.recruitFaBaoNetInfo;
    // An unchanged choice closes the popup without a request.
    if (this.chosen === option) return this.onHide();
    g.RecruitCtrl.cur_faBao_opt_type = 0;
    // The three ids in force go along unchanged, whichever option is sent.
    setFaBaoOption(this.chosen, ids);
  }
}
