import type { DisplayObject } from './DisplayObject.ts';

/** How a container places a child: distances from its edges, offsets from its centre, shares of its size. */
export interface Placement {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  horizontalCenter?: number;
  verticalCenter?: number;
  percentWidth?: number;
  percentHeight?: number;
  minWidth?: number;
  maxWidth?: number;
  minHeight?: number;
  maxHeight?: number;
}

/** A size kept within the limits that the child was given. */
export function limited(size: number, least = 0, most = Infinity): number {
  return Math.max(least, Math.min(most, size));
}

/** The width that a child wants where its container leaves it the choice. */
export function wantedWidth(one: DisplayObject): number {
  const width = one.setWidth === one.setWidth ? one.setWidth : one.measuredWidth;
  return one.placement ? limited(width, one.placement.minWidth, one.placement.maxWidth) : width;
}

export function wantedHeight(one: DisplayObject): number {
  const height = one.setHeight === one.setHeight ? one.setHeight : one.measuredHeight;
  return one.placement ? limited(height, one.placement.minHeight, one.placement.maxHeight) : height;
}
