import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { Contest } from './contests.ts';

/** A window into a contest: what it brings, and when it runs or opens. */
export class ContestEntry extends Component {
  /** What a finger takes for the contest; over the rewards only while a guide points there. */
  declare group: Group;
  declare clickCon: DisplayObject;
  declare icon: CustomImage;
  declare scroller: Scroller;
  declare list: List;
  declare timeLab: Label;
  declare funLab: Label;
  declare serverLab: Label;
  declare logoImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;
  contest!: Contest;
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.skinName = 'ContestEntrySkin';
  }

  /** A text below the picture; without one its plate is gone too. */
  private write(label: Label, text: string, isWanted = true) {
    label.text = text;
    label.parent!.visible = isWanted && !!text;
  }

  get isUnlocked(): boolean {
    return !this.contest.isPingBi && g.FunOpenCtrl.check(this.contest.funId, false);
  }
  get isGroupReady(): boolean {
    return this.contest.isGroupReady?.() ?? true;
  }

  /** Whether one can enter, and what is still missing. */
  showOpenState(): void {
    const { funId, isPingBi, needServerLab } = this.contest;
    const [day, level] = [g.FunOpenCtrl.getFunOpenDay(funId), g.FunOpenCtrl.getFunOpenLev(funId)];
    const condition = isPingBi ? '' : day > 0 ? `开服第${day}天且${level}级开启` : `${level}级开启`;
    this.write(this.funLab, condition, !this.isUnlocked);
    this.write(this.serverLab, '分组内足够8个服务器', !!needServerLab);
    this.logoImg.visible = !!this.contest.isGroupReady;
    this.lockImg.visible = !this.isUnlocked;
    setComponentGray(this.icon, this.isUnlocked && this.isGroupReady);
    this.showTime();
  }

  /** Its rewards, its badge, and its time. */
  showData(): void {
    const rewards = this.contest.getPreview?.().filter(one => one) ?? [];
    this.list.dataProvider = new ArrayCollection(rewards);
    this.scroller.visible = rewards.length > 0;
    this.showRed();
    this.showTime();
  }

  showRed(): void {
    this.redImg.visible = !!this.contest.isRed?.();
  }

  showTime(): void {
    this.countdown.stop();
    const { getOpenTime, getRule, isStart } = this.contest;
    const tell = (text: string) => this.write(this.timeLab, text, this.isUnlocked && this.isGroupReady);
    if (!getOpenTime) return tell(g.ArenaCtrl.remainTime && `赛季剩余时间：${g.ArenaCtrl.remainTime}`);
    const time = getOpenTime();
    if (time < 0) return tell(getRule?.() ?? '');
    if (time <= g.NetMgr.getTime()) return tell('开启中');
    const label = isStart?.(time) ? '距离开始' : '赛季剩余时间';
    // What comes after the moment, the contest knows.
    this.countdown.start(time, left => left ? tell(`${label}：${getTimeFormat2(left)}`) : this.showTime());
  }

  dispose(): void {
    this.countdown.stop();
    disposeDataGroup(this.list);
  }
}
