import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { RECRUIT_TEN_COUNT } from '../../../../core/lists/RecruitConst.ts';
import { getTimeFormat } from '../../../../core/utils/time.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { costOf, type EventDraw } from './EventDraw.ts';

/** The two ways to draw, once or ten times, with what they cost; the single one is free now and then. Its page takes the taps. */
export class DrawButtons extends Component {
  declare onceBtn1: Button;
  declare onceCost: Group;
  declare onceIcon1: Image;
  declare onceRecruit1: Label;
  declare freeBtn1: Button;
  declare onceBtnRed: DisplayObject;
  /** When the next free draw comes. */
  declare freeTimeLab: Label;
  declare onceBtn2: Button;
  declare onceIcon2: Image;
  declare onceRecruit2: Label;
  /** How much a day still allows. */
  declare ybTimeLab: Label;
  private readonly untilFree = new Countdown();

  constructor() {
    super();
    this.touchEnabled = false;
    this.skinName = 'DrawButtonsSkin';
  }

  /** Whether one draw is free, which is asked again at a moment; 0 where nobody knows when. */
  showFree(isFree: () => boolean, next = 0): void {
    const isNow = isFree();
    this.freeBtn1.visible = this.onceBtnRed.visible = isNow;
    this.onceBtn1.visible = this.onceCost.visible = !isNow;
    this.untilFree.stop();
    this.freeTimeLab.text = '';
    if (isNow || !next) return;
    this.untilFree.start(next, left => {
      if (left) this.freeTimeLab.text = `${getTimeFormat(left)}后刷新`;
      else this.showFree(isFree);
    });
  }

  showCosts(draw: EventDraw): void {
    const [once, ten] = [1, RECRUIT_TEN_COUNT].map(times => costOf(draw, times));
    if (!once || !ten) return;
    [this.onceIcon1.source, this.onceRecruit1.text] = [once.iconPath, `${once.needCount}`];
    [this.onceIcon2.source, this.onceRecruit2.text] = [ten.iconPath, `${ten.needCount}`];
  }

  onDestroy(): void {
    this.untilFree.stop();
  }
}
