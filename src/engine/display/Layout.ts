import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import { limited, wantedHeight, wantedWidth } from './placement.ts';

export interface Size {
  width: number;
  height: number;
}

/** Places the children of a group. */
export abstract class Layout {
  /** @internal The group that it serves. */
  group?: Group;

  /** The size that the content wants. */
  abstract measure(group: Group): Size;

  /** Sizes and places the children within the group's size. */
  abstract arrange(group: Group, width: number, height: number): void;

  /** For the setters of a layout's own settings. */
  protected changed(): void {
    this.group?.markLayout();
  }
}

/** Each child by its own constraints: where it has none, it stays where it was put. */
export class BasicLayout extends Layout {
  measure(group: Group): Size {
    let width = 0;
    let height = 0;
    for (const one of group.children) {
      if (!one.includeInLayout) continue;
      width = Math.max(width, this.extentX(one));
      height = Math.max(height, this.extentY(one));
    }
    return { width, height };
  }

  private extentX(one: DisplayObject): number {
    const { left, right, horizontalCenter } = one.placement ?? {};
    const size = wantedWidth(one) * Math.abs(one.scaleX);
    if (horizontalCenter !== undefined) return size + 2 * Math.abs(horizontalCenter);
    if (left !== undefined || right !== undefined) return size + (left ?? 0) + (right ?? 0);
    return one.x - one.anchorOffsetX * one.scaleX + size;
  }

  private extentY(one: DisplayObject): number {
    const { top, bottom, verticalCenter } = one.placement ?? {};
    const size = wantedHeight(one) * Math.abs(one.scaleY);
    if (verticalCenter !== undefined) return size + 2 * Math.abs(verticalCenter);
    if (top !== undefined || bottom !== undefined) return size + (top ?? 0) + (bottom ?? 0);
    return one.y - one.anchorOffsetY * one.scaleY + size;
  }

  arrange(group: Group, width: number, height: number): void {
    for (const one of group.children) {
      if (one.placement && one.includeInLayout) place(one, width, height);
    }
  }
}

/** Sizes and places one child by its constraints. */
export function place(one: DisplayObject, width: number, height: number): void {
  const by = one.placement!;
  const laidWidth = span(width, by.left, by.right, by.percentWidth);
  const limitsWidth = by.minWidth !== undefined || by.maxWidth !== undefined;
  one.layOut(limitsWidth ? limited(laidWidth || wantedWidth(one), by.minWidth, by.maxWidth) : laidWidth, one.laidHeight);
  // A text may have wrapped by now: only then does it know how high it wants to be.
  const laidHeight = span(height, by.top, by.bottom, by.percentHeight);
  const limitsHeight = by.minHeight !== undefined || by.maxHeight !== undefined;
  one.layOut(one.laidWidth, limitsHeight ? limited(laidHeight || wantedHeight(one), by.minHeight, by.maxHeight) : laidHeight);

  const x = corner(width, one.width * Math.abs(one.scaleX), by.left, by.right, by.horizontalCenter);
  const y = corner(height, one.height * Math.abs(one.scaleY), by.top, by.bottom, by.verticalCenter);
  if (x !== undefined) one.x = x + one.anchorOffsetX * one.scaleX;
  if (y !== undefined) one.y = y + one.anchorOffsetY * one.scaleY;
}

/** The size that constraints give a side; NaN where they leave it to the child. */
function span(space: number, start?: number, end?: number, percent?: number): number {
  if (start !== undefined && end !== undefined) return Math.max(0, space - start - end);
  return percent === undefined ? NaN : Math.round(space * percent / 100);
}

/** Where a box of a size begins; nothing where no constraint says so. */
function corner(space: number, size: number, start?: number, end?: number, center?: number): number | undefined {
  if (center !== undefined) return Math.round((space - size) / 2 + center);
  if (start !== undefined) return start;
  return end === undefined ? undefined : space - end - size;
}

/** The one that groups have until they are given another. */
export const basicLayout = new BasicLayout();
