import type { BitmapLabel } from '../../../engine/text/BitmapLabel.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { NEW_PLAYER_OFFER_EVT } from './SwingGiftConst.ts';

/** New players get more for their purchases of jade, as long as there is any. */
export class XrscActUi extends Popup {
  declare percentLab: BitmapLabel;
  declare leftLab: Label;
  declare timeLab: Label;
  declare buyBtn: Button;
  private readonly countdown = new Countdown();
  private offer?: Answer<19088>;

  constructor() {
    super('XrscActSk', g.SwingGiftCtrl, 'panel');
    this.button(this.buyBtn, () => this.offer && g.SwingGiftCtrl.btnBuy(this.offer));
    this.aDEvtLit(NEW_PLAYER_OFFER_EVT, event => this.show(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.sd19088(activityIds.newPlayers);
  }

  private show(offer: Answer<19088>) {
    this.offer = offer;
    const { percent, left_gold, end_time } = offer;
    // The font has a percent sign for the letter.
    this.percentLab.text = `${percent}0p`;
    this.leftLab.text = `剩余仙玉：${left_gold}`;
    this.buyBtn.label = left_gold > 0 ? '前往充值' : '已领完';
    this.buyBtn.touchEnabled = left_gold > 0;
    setComponentGray(this.buyBtn, left_gold > 0);
    this.countdown.start(end_time, left => this.timeLab.text = `活动倒计时：${left ? convertActivityTime(left) : '活动已结束'}`);
  }

  /** While the guide speaks, it stays. */
  override onHide(): void {
    if (!g.GuideCtrl.isGuideIng) super.onHide();
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
  }
}
