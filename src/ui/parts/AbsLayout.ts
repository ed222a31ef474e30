import type { DisplayObject, Point } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { BasicLayout, type Size } from '../../engine/display/Layout.ts';

/** Puts the children of a group at fixed points, one after another; those beyond the last point stay where they are. */
export abstract class AbsLayout extends BasicLayout {
  itemPosArr: (Point | undefined)[] = [];
  /** Children that keep a distance from the edges keep it from those of the content, not of the group. */
  isSetWH = true;

  constructor() {
    super();
    this.initItemPosArr();
  }

  /** Fills `itemPosArr`. */
  protected initItemPosArr(): void {
    throw new Error('初始化坐标列表方法必须重写');
  }

  private placed(group: Group): [DisplayObject, Point][] {
    const children = group.children.slice(0, this.itemPosArr.length).filter(one => one.includeInLayout);
    return children.flatMap((one, place) => this.itemPosArr[place] ? [[one, this.itemPosArr[place]]] : []);
  }

  override measure(group: Group): Size {
    const placed = this.placed(group);
    return {
      width: Math.max(0, ...placed.map(([one, { x }]) => x + one.width)),
      height: Math.max(0, ...placed.map(([one, { y }]) => y + one.height)),
    };
  }

  override arrange(group: Group, width: number, height: number): void {
    for (const [one, { x, y }] of this.placed(group)) Object.assign(one, { x, y });
    const size = this.isSetWH ? this.measure(group) : { width, height };
    super.arrange(group, size.width, size.height);
  }
}
