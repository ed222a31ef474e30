import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { isWithin } from '../../core/utils/display.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';

const within = (at: number, size: number, room: number) => Math.max(0, Math.min(room - size, at - size / 2));

/** Floats over the game, and lets touches through; a finger drags it anywhere. */
export abstract class Floating extends ViewUiBase {
  /** The finger has moved since it came down: who has dragged a button doesn't mean to tap it. */
  protected isMoved = false;

  /** What is taken by its handle stays within an area. */
  protected float(area: Group, one: DisplayObject, handle: DisplayObject): void {
    let isDown = false;
    const grab = ({ target }: TouchEvent) => {
      isDown = isWithin(target as DisplayObject, handle);
      this.isMoved = false;
    };
    const drag = ({ stageX, stageY }: TouchEvent) => {
      if (!isDown) return;
      this.isMoved = true;
      const { x, y } = area.globalToLocal(stageX, stageY);
      one.x = within(x, one.width, area.width);
      one.y = within(y, one.height, area.height);
    };
    this.addStageEvt(grab, () => isDown = false, drag);
  }
}
