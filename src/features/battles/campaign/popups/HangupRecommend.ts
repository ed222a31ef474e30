import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { CAMPAIGN_IDLE_TIME_EVT, QUICK_IDLING_LEFT_TODAY_EVT } from '../HangupConst.ts';

/** The player lacks levels for the next boss: this is where he gets them. */
export class HangupRecommend extends Popup {
  /** The level that it takes. */
  declare levText: Label;
  /** How long the party has idled, and the way to its income; */
  declare time: Label;
  declare btn1: Button;
  /** how often it can idle quickly today, and the way to that. */
  declare num: Label;
  declare btn2: Button;

  constructor() {
    super('HangupRecommendSkin', g.HangupCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.btn1, () => g.HangupCtrl.openhgRevenueUi());
    this.button(this.btn2, () => g.HangupCtrl.openQuickView());
    this.aDEvtLit(CAMPAIGN_IDLE_TIME_EVT, event => this.time.text = `已挂机：${event.getData().timeStr}`, this);
    this.aDEvtLit(QUICK_IDLING_LEFT_TODAY_EVT, event => {
      const { isFree, left_free_count, content } = event.getData();
      this.num.text = isFree ? `免费次数：${left_free_count}次` : `剩余次数：${content}`;
    }, this);
    // He has reached it here.
    this.addObjEvtLit(g.RoleCtrl.getCurlModel(), update_role_attribute, () => g.RoleCtrl.getRoleLv() >= this.level && this.onHide(), this);
  }

  private get level(): number {
    return g.HangupCtrl.m_curModel.getStageLimitLv(g.HangupCtrl.m_curStageId);
  }

  override onHide(): void {
    g.HangupCtrl.closeRecommend();
  }

  override onShow(): void {
    super.onShow();
    HtmlUtil.setHtml(this.levText, `${HtmlUtil.color(`${this.level}级`, '#75FD67')}可继续挑战`);
    g.HangupCtrl.send14110();
    g.HangupCtrl.updateHgTimeView();
  }
}
