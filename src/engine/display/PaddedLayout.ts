import { across, type Axis } from './axis.ts';
import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import { Layout } from './Layout.ts';

/** Where things stand in the room they have; justify fills it. */
export type HorizontalAlign = 'left' | 'center' | 'right' | 'justify';
export type VerticalAlign = 'top' | 'middle' | 'bottom' | 'justify';

/** What share of the free room lies before them. */
export const shareBefore = { left: 0, top: 0, justify: 0, center: .5, middle: .5, right: 1, bottom: 1 };

/** A layout that keeps a distance from the group's edges. */
export abstract class PaddedLayout extends Layout {
  declare paddingLeft: number;
  declare paddingRight: number;
  declare paddingTop: number;
  declare paddingBottom: number;

  /** All four at once. */
  set padding(value: number) {
    this.paddingLeft = this.paddingRight = this.paddingTop = this.paddingBottom = value;
  }

  protected before(axis: Axis): number {
    return axis === across ? this.paddingLeft : this.paddingTop;
  }

  /** Both paddings of an axis. */
  protected around(axis: Axis): number {
    return axis === across ? this.paddingLeft + this.paddingRight : this.paddingTop + this.paddingBottom;
  }
}

settings(PaddedLayout, { paddingLeft: 0, paddingRight: 0, paddingTop: 0, paddingBottom: 0 });

/** Gives a class of layouts its settings, with their first values: whenever one changes, the group is laid out anew. */
export function settings<T extends Layout>(Class: { prototype: T }, first: Partial<T>): void {
  for (const [name, value] of Object.entries(first)) {
    const kept = new WeakMap<Layout, unknown>();
    Object.defineProperty(Class.prototype, name, {
      get(this: Layout) {
        return kept.get(this) ?? value;
      },
      set(this: Layout, next: unknown) {
        kept.set(this, next);
        this.changed();
      },
      configurable: true,
    });
  }
}

/** The children that have a place; hidden ones keep theirs. */
export function included(group: Group): DisplayObject[] {
  return group.children.filter(one => one.includeInLayout);
}
