import type { Group } from '../../../engine/display/Group.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g } from '../../../core/g.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { IconCell } from '../../../ui/parts/IconCell.ts';
import type { XunBBoxVo } from './records.ts';

/** From this colour on a thing shows larger than others. */
const precious = 5;

/** A box in the ring, with what can be found there. */
export class XunBBox extends IconCell {
  private box?: XunBBoxVo;

  constructor(private readonly place: Group) {
    super(place, 'iconImg', place);
  }

  show(box: XunBBoxVo | undefined): void {
    this.box = box;
    this.place.visible = !!box;
    if (!box?.proVo) return;
    const { icon, name, color } = box.proVo;
    this.icon?.load(`item/${icon}.png`);
    this.setText('nameLabel', name);
    this.setSource('bgImg', `common_bg_pop${color}`);
    this.setSource('nameBg', `xb_bg_name${color}`);
    const body = this.part('boxGroup')!;
    body.scaleX = body.scaleY = color >= precious ? 1 : 0.8;
    for (const name of ['iconImg', 'bgImg', 'nameGroup']) setComponentGray(this.part(name)!, box.isRe === 1);
  }

  /** The lamp shines over the thing, and under its name. */
  light(lamp: DisplayObject): void {
    const body = this.part<Group>('boxGroup')!;
    if (lamp.parent !== body) body.addChildAt(lamp, body.getChildIndex(this.part('nameGroup')!));
  }

  override itemClick(): void {
    if (this.box) g.BackpackCtrl.showItemTips(this.box.rewVo, this.box.proVo);
  }
}
