import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { Component } from '../../engine/ui/Component.ts';
import { g } from '../../core/g.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import { HeldIcon } from '../parts/HeldIcon.ts';

/** The picture of a skill or of a lasting effect, with its name and level. It may be locked, or wait for one to be chosen. */
export class RtSkill extends Component {
  declare tapGroup: Group;
  declare iconImg: Image;
  declare lockImg: Image;
  declare addImg: Image;
  declare levLabel: Label;
  declare nameLabel: Label;
  /** Whether the lock stands still. */
  isLEnd = true;
  private readonly icon: HeldIcon;
  /** Shows the picture a moment after the cell. */
  private intTimes1 = 0;

  constructor() {
    super();
    this.skinName = 'RtSkillSk';
    this.icon = new HeldIcon(this.iconImg);
  }

  /** A path in the icon folder. */
  set _sIc(path: string) {
    this.icon.load(path);
  }

  set _sLv(level: string | number) {
    this.levLabel.text = `${level}`;
  }

  set _sName(name: string) {
    this.nameLabel.text = name;
  }

  set _sStyle(style: string) {
    this.nameLabel.style = style;
  }

  /** What a tap does. */
  set _sClkCB(callback: (event: TouchEvent) => void) {
    addTapLit(this.tapGroup, callback);
  }

  /** True: in colour. */
  set _sIcGary(normal: boolean) {
    setComponentGray(this.iconImg, normal);
  }

  set _isSLock(isLocked: boolean) {
    this.lockImg.visible = isLocked;
    this._sStyle = isLocked ? 'newfontStyle72' : 'newfontStyle77';
    if (isLocked) uRUiClkEft(this.tapGroup);
    else rUiClkEft(this.tapGroup);
  }

  set _isAddIc(shown: boolean) {
    this.addImg.visible = shown;
  }

  /** Appears: first the name, then the picture. */
  startTween(): void {
    this.tapGroup.visible = false;
    this.visible = true;
    g.Schedule.removeTimesCall(this.intTimes1);
    this.intTimes1 = g.Schedule.onceCall(100, () => this.tapGroup.visible = true);
  }

  /** Shakes the lock: this can't be had yet. */
  sLAction(): void {
    if (!this.isLEnd) return;
    this.isLEnd = false;
    const shake = tween(this.lockImg);
    for (const rotation of [15, -15, 15, -15, 15, 0]) shake.to({ rotation }, 100);
    shake.call(this.remAction, this);
  }

  remAction(): void {
    removeTweens(this.lockImg);
    this.lockImg.rotation = 0;
    this.isLEnd = true;
  }

  override destroy(): void {
    this.icon.release();
    uRUiClkEft(this.tapGroup);
    remEvtLit(this.tapGroup);
    this.remAction();
    g.Schedule.removeTimesCall(this.intTimes1);
    super.destroy();
  }
}
