import type { DisplayObject } from './DisplayObject.ts';
import { limited, wantedHeight, wantedWidth } from './placement.ts';

/** What differs between across and down, so that a layout is written once for both. */
export interface Axis {
  at: 'x' | 'y';
  size: 'width' | 'height';
  start: 'left' | 'top';
  end: 'right' | 'bottom';
  center: 'horizontalCenter' | 'verticalCenter';
  percent: 'percentWidth' | 'percentHeight';
  least: 'minWidth' | 'minHeight';
  most: 'maxWidth' | 'maxHeight';
  scale: 'scaleX' | 'scaleY';
  anchor: 'anchorOffsetX' | 'anchorOffsetY';
  /** The size that an object was given; NaN where it goes by its content. */
  given(one: DisplayObject): number;
  /** The size that a child wants where the layout leaves it the choice. */
  wanted(one: DisplayObject): number;
  lay(one: DisplayObject, size: number): void;
}

export const across: Axis = {
  at: 'x', size: 'width', start: 'left', end: 'right', center: 'horizontalCenter',
  percent: 'percentWidth', least: 'minWidth', most: 'maxWidth', scale: 'scaleX', anchor: 'anchorOffsetX',
  given: one => one.laidWidth === one.laidWidth ? one.laidWidth : one.setWidth,
  wanted: wantedWidth,
  lay: (one, size) => one.layOut(size, one.laidHeight),
};

export const down: Axis = {
  at: 'y', size: 'height', start: 'top', end: 'bottom', center: 'verticalCenter',
  percent: 'percentHeight', least: 'minHeight', most: 'maxHeight', scale: 'scaleY', anchor: 'anchorOffsetY',
  given: one => one.laidHeight === one.laidHeight ? one.laidHeight : one.setHeight,
  wanted: wantedHeight,
  lay: (one, size) => one.layOut(one.laidWidth, size),
};

/** Gives a child its size, within the child's own limits; NaN leaves it to the child. */
export function give(one: DisplayObject, axis: Axis, size: number): void {
  const by = one.placement;
  const bounded = by && (by[axis.least] !== undefined || by[axis.most] !== undefined);
  axis.lay(one, bounded ? limited(size === size ? size : axis.wanted(one), by[axis.least], by[axis.most]) : size);
}

/** The room that a child takes. */
export function room(one: DisplayObject, axis: Axis): number {
  return one[axis.size] * Math.abs(one[axis.scale]);
}

/** The room that a child wants. */
export function wantedRoom(one: DisplayObject, axis: Axis): number {
  return axis.wanted(one) * Math.abs(one[axis.scale]);
}

/** How far an object's x or y lies from the left or upper edge of its box: a mirrored one turns the box over too. */
export function lead(one: DisplayObject, axis: Axis): number {
  const scale = one[axis.scale];
  return scale < 0 ? (one[axis.anchor] - one[axis.size]) * scale : one[axis.anchor] * scale;
}

/** Puts the left or upper edge of a child's box at a point, wherever its anchor is. */
export function moveEdge(one: DisplayObject, axis: Axis, to: number): void {
  one[axis.at] = to + lead(one, axis);
}
