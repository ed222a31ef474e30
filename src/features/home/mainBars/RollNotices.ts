import { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Ease } from '../../../engine/ease.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { RollNotice } from '../mainScreen/MainCtrl.ts';

/** In ms: how long a notice takes to roll in, and until the next one. */
const [rollTime, pace] = [5000, 6000];

/** One notice on the strip. */
export class MainNoticeUi extends Component {
  declare noticeLabel: Label;

  constructor({ showString }: RollNotice) {
    super();
    this.skinName = 'MainNoticeUiSkin';
    HtmlUtil.setHtml(this.noticeLabel, showString);
  }
}

/** The strip across the top on which notices roll in, one after another. Without any it is hidden. */
export class RollNotices extends Group {
  private readonly waiting: RollNotice[] = [];
  private current?: MainNoticeUi;

  constructor() {
    super();
    Object.assign(this, { visible: false, touchEnabled: false, touchChildren: false });
  }

  add(notice: RollNotice): void {
    this.waiting.push(notice);
    if (!this.current) this.showNext();
  }

  private showNext() {
    if (this.current) {
      removeTweens(this.current);
      this.current.destroy();
    }
    const notice = this.waiting.shift();
    this.visible = !!notice;
    this.current = notice && this.addChild(Object.assign(new MainNoticeUi(notice), { x: this.width }));
    if (!this.current) return;
    tween(this.current).to({ x: 0 }, rollTime, Ease.quadOut);
    g.Schedule.onceCall(pace, this.showNext, this);
  }

  override destroy(): void {
    g.Schedule.removeTimesCallByCallback(this.showNext, this);
    super.destroy();
  }
}
