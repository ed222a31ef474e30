import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import type { OreSlot } from './YsEctConst.ts';

/** The rock in a slot: nobody works there, a tool does, or what it has found waits. */
const rocks = { empty: 'jzs_0005', working: 'jzs_0006', found: 'jzs_0007' };

/** A rock that floats around the mountain. */
export class YsEctSlot extends Component {
  declare imgIc: Image;
  declare imgLock: DisplayObject;
  declare imgRed: DisplayObject;
  declare timeGroup: DisplayObject;
  declare pgrs: ProgressBar;
  declare lbTime: Label;

  constructor() {
    super();
    this.skinName = 'YsEctSlotSk';
  }

  /** What was found is taken away. */
  clear(): void {
    this.imgIc.source = rocks.empty;
  }

  /** Shows a slot as it is at a moment; answers whether what was found waits there. */
  show({ isOpen, isTools, toolId, eTime, mTime }: OreSlot, now: number): boolean {
    const left = Math.max(0, eTime - now);
    const isFound = toolId > 0 && !left;
    this.imgIc.source = !toolId ? rocks.empty : left ? rocks.working : rocks.found;
    this.imgLock.visible = !isOpen && !toolId;
    this.imgIc.alpha = this.imgLock.visible ? .65 : 1;
    this.imgRed.visible = isFound || isOpen && !toolId && isTools;
    this.timeGroup.visible = left > 0;
    Object.assign(this.pgrs, { maximum: mTime, value: mTime - left });
    this.lbTime.text = getTimeFormat(left);
    return isFound;
  }
}
