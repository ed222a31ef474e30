import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { PassRow } from './PassRow.ts';
import { scrollToRow } from './scrolling.ts';
import { countCanGetAward, type PassStep } from './steps.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';

/** What one pass shows that others don't. */
interface PassLook {
  /** The state of the skin. */
  state: 'gzlState' | 'ysEctState' | 'mazeState';
  /** Its tab: the picture, and the name. */
  sourceUrl: string;
  nameStr: string;
  Row: new () => PassRow;
  /** The key of its rules in the table of texts. */
  help: number;
  /** What its end is called. */
  until?: string;
}

/** A battle pass: its thresholds from the lowest to the highest, how long it runs, and a way to its paid side. */
export abstract class PassUi extends ViewUiBase {
  declare tabList: List;
  declare itemList: List;
  declare itemScroller: Scroller;
  declare timeLab: Label;
  /** The player's value, with its name. */
  declare countLab: Label;
  /** Shows while the paid side isn't bought. */
  declare buyGroup: Group;
  declare buyBtn: Button;
  /** A crown that shines for who has bought it. */
  declare passBtn: Group;
  declare helpBtn: Group;
  declare closeBtn: Button;
  private readonly steps = new ArrayCollection<PassStep>();
  private readonly countdown = new Countdown();
  private isUpgrade = false;

  constructor(ctrl: CtrlBase<any>, private readonly look: PassLook) {
    super();
    this.aSkCplLit();
    this.vCtrl = ctrl;
    this.skinName = 'GzlSk';
    this.currentState = look.state;
    this.isMainUp = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { sourceUrl, nameStr, Row } = this.look;
    showOnlyTab(this, sourceUrl, nameStr);
    this.itemList.itemRenderer = Row;
    this.itemList.dataProvider = this.steps;
    this.button(this.buyBtn, this.sell);
    this.button(this.passBtn, () => this.isUpgrade ? g.ViewMgr.showTips('已购买战令') : this.sell());
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(this.look.help));
    this.button(this.closeBtn, this.onHide);
  }

  /** Offers the paid side. */
  protected abstract sell(): void;

  protected showInfo(count: string, endTime: number, isUpgrade: boolean): void {
    const { until = '活动剩余' } = this.look;
    this.isUpgrade = isUpgrade;
    this.countLab.text = count;
    setComponentGray(this.passBtn, isUpgrade);
    setVisibleAndLayout(this.buyGroup, !isUpgrade);
    this.countdown.start(endTime, left => this.timeLab.text = left ? `${until}：${convertActivityTime(left)}` : '活动已结束');
  }

  /** Shows the thresholds. Where these are others than before, or the player has come further, the list moves to what he can take. */
  protected showSteps(steps: PassStep[]): void {
    const [before] = this.steps.source;
    const isSame = before?.curT === steps[0]?.curT && this.steps.length === steps.length;
    this.steps.source = steps;
    if (!isSame) scrollToRow(this.itemScroller, countCanGetAward(steps), steps.length);
  }

  override onDestroy(): void {
    this.countdown.stop();
    removeTweens(this.itemScroller);
    for (const list of [this.itemList, this.tabList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
