import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';

/** A cell that appears when it is told to. */
export interface RewardCell extends DisplayObject {
  startTween(): void;
}

/** When the first cell appears, and how soon the next one follows, in ms. */
const firstCell = 400;
const showItemTime = 100;
/** Whoever waits for the cells waits for so many at the most. */
const mostAwaited = 5;
/** The row follows what appears outside of it: so soon, and so fast, in ms. */
const scrollDelay = 50;
const scrollTime = 100;

/** What a battle has brought, in cells that appear one by one. */
export class RewardRow {
  /** Whoever waits for the cells waits on this. */
  private readonly waiting = {};

  constructor(private readonly scroller: Scroller, private readonly group: Group) {
    scroller.scrollBars = false;
  }

  get isEmpty(): boolean {
    return !this.group.numChildren;
  }

  /** Shows other cells, from the first on; calls back as soon as the player has seen enough of them. */
  show(cells: readonly RewardCell[], seen?: () => void): void {
    this.clear();
    this.group.width = Math.max(0, ...cells.map(endOf));
    const steps = tween(this).wait(firstCell);
    for (const cell of cells) {
      this.group.addChild(cell).visible = false;
      steps.call(() => this.reveal(cell)).wait(showItemTime);
    }
    if (seen) tween(this.waiting).wait(firstCell + showItemTime * Math.min(cells.length, mostAwaited)).call(seen);
  }

  private reveal(cell: RewardCell) {
    cell.startTween();
    const { scroller } = this;
    const scrollH = Math.max(0, endOf(cell) - scroller.width);
    if (scrollH > scroller.scrollH) tween(scroller).wait(scrollDelay).to({ scrollH }, scrollTime);
  }

  clear(): void {
    for (const one of [this, this.waiting, this.scroller]) removeTweens(one);
    for (const cell of [...this.group.children]) {
      cell.removeFromParent();
      cell.destroy();
    }
    this.scroller.scrollH = 0;
  }
}

/** Room beside each cell. */
export const edge = 18;
const endOf = (cell: RewardCell) => cell.x - cell.anchorOffsetX + cell.width + edge;
