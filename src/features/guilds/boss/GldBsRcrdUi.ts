import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { type GldBsLogDayVo, type GldBsLogVo, GREAT_BOSS_SNATCH_LOG_EVT, logKind } from './GldBsConst.ts';

/** The player's snatches, and those that he had to suffer. */
export class GldBsRcrdUi extends Popup {
  declare dayList: List;
  declare emptyGroup: Group;

  constructor() {
    super('GldBsRcrdUiSk', g.GldBsCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GREAT_BOSS_SNATCH_LOG_EVT, event => {
      const days = event.getData();
      this.emptyGroup.visible = !days.length;
      this.dayList.dataProvider = new ArrayCollection(days);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.dayList);
    super.onDestroy();
  }
}

/** A day of them. */
export class GldBsRcrdCtn extends VRdBase<GldBsLogDayVo> {
  declare dayLabel: Label;
  declare recordList: List;

  constructor() {
    super();
    this.skinName = 'GldBsRcrdCtnSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { month, day, logLs } = this.data;
    this.dayLabel.text = `${month}月${day}日`;
    this.recordList.dataProvider = new ArrayCollection(logLs);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.recordList);
  }
}

const texts: Readonly<Record<number, ((name: string, score: string) => string) | undefined>> = {
  [logKind.won]: (name, score) => `您抢夺${name}成功，获得${score}积分`,
  [logKind.failed]: name => `您抢夺${name}失败`,
  [logKind.robbed]: (name, score) => `您被${name}成功抢夺，损失${score}积分`,
  [logKind.defended]: name => `${name}抢夺您失败`,
};

export class GldBsRcrdRndr extends VRdBase<GldBsLogVo> {
  declare timeLabel: Label;
  declare textLabel: Label;

  constructor() {
    super();
    this.skinName = 'GldBsRcrdRndrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { logType, name, score, time } = this.data;
    this.timeLabel.text = timeLayout(time, true, false);
    const text = texts[logType]?.(HtmlUtil.color(HtmlUtil.escape(name), '#D96D0E'), HtmlUtil.color(score, '#2D8948'));
    HtmlUtil.setHtml(this.textLabel, text ?? '');
  }
}
