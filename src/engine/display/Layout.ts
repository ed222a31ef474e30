import { across, type Axis, down, give, lead, moveEdge, room, wantedRoom } from './axis.ts';
import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';

export interface Size {
  width: number;
  height: number;
}

/** Places the children of a group. */
export abstract class Layout {
  /** @internal The group that it serves. */
  group?: Group;

  /** @internal The one way in which more and more content grows; none if it may grow both ways. */
  get growing(): Axis | undefined {
    return undefined;
  }

  /** The size that the content wants. */
  abstract measure(group: Group): Size;

  /** Sizes and places the children within the group's size. */
  abstract arrange(group: Group, width: number, height: number): void;

  /** @internal A child takes another room now. Under a finger it only gives way for a moment: the others don't move for that. */
  childReshaped(group: Group, child: DisplayObject): void {
    if (!group.stage?.touches.holds(child)) group.markLayout();
  }

  /** For the setters of a layout's own settings. */
  protected changed(): void {
    this.group?.sizeChanged();
  }
}

/** Each child by its own constraints: where it has none, it stays where it was put. */
export class BasicLayout extends Layout {
  measure(group: Group): Size {
    let width = 0;
    let height = 0;
    for (const one of group.children) {
      if (!one.includeInLayout) continue;
      width = Math.max(width, extent(one, across));
      height = Math.max(height, extent(one, down));
    }
    return { width, height };
  }

  arrange(group: Group, width: number, height: number): void {
    for (const one of group.children) {
      if (one.placement && one.includeInLayout) place(one, width, height);
    }
  }

  override childReshaped(group: Group, child: DisplayObject): void {
    if (child.placement && child.includeInLayout) place(child, group.width, group.height);
  }
}

/** How far a child wants its container to reach. */
function extent(one: DisplayObject, axis: Axis): number {
  const by = one.placement;
  const start = by?.[axis.start];
  const end = by?.[axis.end];
  const center = by?.[axis.center];
  const size = wantedRoom(one, axis);
  if (center !== undefined) return size + 2 * Math.abs(center);
  if (start !== undefined || end !== undefined) return size + (start ?? 0) + (end ?? 0);
  return one[axis.at] - lead(one, axis) + size;
}

/** Sizes and places one child by its constraints. */
export function place(one: DisplayObject, width: number, height: number): void {
  // The width first: a text may wrap by it, and only then knows how high it wants to be.
  give(one, across, span(one, across, width));
  give(one, down, span(one, down, height));
  settle(one, across, width);
  settle(one, down, height);
}

/** The size that constraints give a side; NaN where they leave it to the child. */
function span(one: DisplayObject, axis: Axis, space: number): number {
  const { [axis.start]: start, [axis.end]: end, [axis.percent]: percent } = one.placement!;
  if (start !== undefined && end !== undefined) return Math.max(0, space - start - end);
  return percent === undefined ? NaN : Math.round(space * percent / 100);
}

/** Moves a child where its constraints want it; one that has none stays. */
function settle(one: DisplayObject, axis: Axis, space: number): void {
  const { [axis.start]: start, [axis.end]: end, [axis.center]: center } = one.placement!;
  if (center !== undefined) moveEdge(one, axis, Math.round((space - room(one, axis)) / 2 + center));
  else if (start !== undefined) moveEdge(one, axis, start);
  else if (end !== undefined) moveEdge(one, axis, space - end - room(one, axis));
}

/** The one that groups have until they are given another. */
export const basicLayout = new BasicLayout();
