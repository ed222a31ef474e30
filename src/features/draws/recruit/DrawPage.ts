import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../core/lists/RecruitConst.ts';
import { EVT_LIMIT_GIFT_UPDATE } from '../../../core/lists/WelfareConst.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { getTime6 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { BASE_ID_GOLD } from '../../../ui/item/PropsConst.ts';

/** What the pages of magic weapons and of spirit animals share: draws for an item, gifts beside them, a term that ends. */
export abstract class DrawPage extends ViewUiBase {
  declare describeBtn: Group;
  declare oneBtnGp: Group;
  declare multiBtnGp: Group;
  declare shopFunGp: Group;
  declare giftFunGp: Group;
  declare checkBtn: CheckBox;
  declare timeTxt: Label;
  private readonly countdown = new Countdown();

  /** The text that explains the page, and the kind of its gifts. */
  protected abstract readonly ruleText: number;
  protected abstract readonly giftType: number;
  protected abstract readonly costId: number;
  protected abstract draw(count: number): void;
  protected abstract updateView(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.describeBtn, () => g.TipsCtrl.showTipsByNum(this.ruleText));
    this.button(this.giftFunGp, () => g.WelfareCtrl.openLimitGift(this.giftType));
    this.button(this.oneBtnGp, () => this.draw(1));
    this.button(this.multiBtnGp, () => this.draw(RECRUIT_TEN_COUNT));
    this.giftFunGp.visible = !g.GameConfig.isShieldCharge;
  }

  override onShow(): void {
    super.onShow();
    g.BackpackCtrl.addEventListener(bagChanged, this.refresh, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.refresh, this);
    g.WelfareCtrl.addEventListener(EVT_LIMIT_GIFT_UPDATE, this.refresh, this);
    this.refresh();
  }

  /** Another tab shows. */
  override onHide(): void {
    this.stopListening();
  }

  private stopListening() {
    g.BackpackCtrl.removeEventListener(bagChanged, this.refresh, this);
    g.RoleCtrl.removeEventListener(update_role_attribute, this.refresh, this);
    g.WelfareCtrl.removeEventListener(EVT_LIMIT_GIFT_UPDATE, this.refresh, this);
  }

  override onDestroy(): void {
    this.stopListening();
    this.countdown.stop();
    super.onDestroy();
  }

  protected refresh(): void {
    if (!this.visible) return;
    g.RecruitCtrl.showPurses(this.costId, BASE_ID_GOLD);
    this.updateView();
  }

  /** Tells how long the term still is; once it's over, the last words stay. */
  protected countTo(end: number, words: string): void {
    showTimeLeft(this.countdown, end, left => HtmlUtil.setHtml(this.timeTxt, `${words}：${color(left, '#85f983')}`));
  }

  /** Nobody draws while the last draw is being shown. */
  protected lock(isLocked: boolean): void {
    for (const button of [this.oneBtnGp, this.multiBtnGp]) setComponentGray(button, !isLocked, true);
  }
}

/** Counts down to a moment that lies ahead. */
export function showTimeLeft(countdown: Countdown, end: number, tell: (left: string) => void): void {
  countdown.stop();
  if (end > g.NetMgr.getTime()) countdown.start(end, left => left && tell(getTime6(left)));
}
