import type { Group } from '../../../../engine/display/Group.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { Places } from './Places.ts';

/** A hero who is being dragged: from which place, and by which finger. */
interface Drag {
  from: number;
  touchId: number;
}

/** Places between which heroes are dragged. */
export abstract class MovablePlaces extends Places {
  /** Carries the figure that is dragged. */
  declare cp24: Group;
  private drag?: Drag;

  get isDragging(): boolean {
    return !!this.drag;
  }

  /** A finger goes down anywhere on the stage. */
  pick({ target, touchId, stageX, stageY }: TouchEvent): void {
    const from = this.items.findIndex(item => item.contains(target));
    if (this.drag || !this.items[from]?.hero) return;
    this.drag = { from, touchId };
    this.items[from].lift(this.cp24);
    this.carry(stageX, stageY);
  }

  /** The place under the finger lights up. */
  move({ touchId, stageX, stageY }: TouchEvent): void {
    if (this.drag?.touchId !== touchId) return;
    this.carry(stageX, stageY);
    for (const item of this.items) item.setLigthImgStatus(item.isUnder(stageX, stageY));
  }

  private carry(x: number, y: number) {
    Object.assign(this.cp24, this.globalToLocal(x, y));
  }

  drop(event: TouchEvent): void {
    if (this.drag?.touchId !== event.touchId) return;
    const { from } = this.drag;
    this.drag = undefined;
    this.dropped(from, this.items.findIndex(item => item.isUnder(event.stageX, event.stageY)), event);
  }

  /** From one place to another, or beside all of them: -1. The figure waits to be shown where it belongs by now. */
  protected abstract dropped(from: number, to: number, event: TouchEvent): void;

  /** Who is being dragged stands at his place again. */
  putBack(): void {
    if (!this.drag) return;
    const item = this.items[this.drag.from];
    this.drag = undefined;
    item.updateData(item.hero);
  }
}
