import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { REMAIN_TIME_EVT } from './ArenaConst.ts';
import type { Band } from './ArenaModel.ts';

const awardsOf = ({ award }: Band) => new ArrayCollection(award.map(one => g.PropsCtrl.getRewardVo(one)));

/** What each rank brings: every day, and at the end of the season. */
export class AnAwrdUi extends Popup {
  declare panel: Group;
  declare dailyBtn: Button;
  declare queueBtn: Button;
  declare dailyTips: Label;
  declare queueTips: Label;
  declare dailyScroller: Scroller;
  declare queueScroller: Scroller;
  declare dailyListView: List;
  declare queueListView: List;
  /** Where the player stands, and what that brings. */
  declare myQueue: Label;
  declare myAwards: List;
  declare rulesBtn: Group;

  constructor() {
    super('AnAwrdUiSk', g.ArenaCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.dailyBtn, () => this.select(true));
    this.button(this.queueBtn, () => this.select(false));
    this.button(this.rulesBtn, () => g.ArenaCtrl.showDes());
    this.aDEvtLit(REMAIN_TIME_EVT, event => this.showTime(event.getData()), this);
    this.showTime(g.ArenaCtrl.remainTime);
    this.select(true);
  }

  private showTime(time: string) {
    this.queueTips.text = `赛季剩余时间：${time}`;
  }

  private select(isDaily: boolean) {
    const bands = g.ArenaCtrl.getCurlModel().gAwrdCfg(isDaily);
    this.dailyTips.visible = this.dailyScroller.visible = isDaily;
    this.queueTips.visible = this.queueScroller.visible = !isDaily;
    this.dailyBtn.enabled = !isDaily;
    this.queueBtn.enabled = isDaily;
    const [list, scroller] = isDaily ? [this.dailyListView, this.dailyScroller] : [this.queueListView, this.queueScroller];
    scroller.scrollV = 0;
    list.dataProvider ??= new ArrayCollection(bands);
    const rank = g.ArenaCtrl.arenaSelfInfo?.pos ?? 0;
    const own = bands.find(({ low, up }) => low <= rank && rank <= up);
    this.myQueue.text = `${rank}`;
    this.myAwards.dataProvider = own && awardsOf(own);
  }

  override onDestroy(): void {
    for (const list of [this.dailyListView, this.queueListView, this.myAwards]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A range of ranks: the best have a medal. */
export class AnAwrdRd extends VRdBase<Band | undefined> {
  declare queueIcon: Image;
  declare queueLabel: Label;
  declare awards: List;

  constructor() {
    super();
    this.skinName = 'AnAwrdItmSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { low, up } = this.data;
    const hasMedal = low === up;
    this.queueIcon.visible = hasMedal;
    if (hasMedal) this.queueIcon.source = `sys_icon_pm0${low}`;
    this.queueLabel.text = hasMedal ? '' : `${low}-${up}`;
    this.awards.dataProvider = awardsOf(this.data);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awards);
  }
}
