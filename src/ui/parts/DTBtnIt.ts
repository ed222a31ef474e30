import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';

/** An icon to tap over the part of a skin: it can be chosen, locked, and have a badge. */
export class DTBtnIt {
  private index = 0;
  private backFun?: (index: number) => void;
  private readonly itemGroup: Group;

  constructor(private readonly view: Group, noClick = false) {
    this.itemGroup = view.getChildByName('itemGroup') as Group;
    if (!noClick) addTapLit(view, () => this.backFun?.(this.index));
  }

  private part(name: string): DisplayObject {
    return this.itemGroup.getChildByName(name)!;
  }

  setData(index: number, icon: string, isLocked: boolean): void {
    this.index = index;
    (this.part('icon') as Image).source = icon;
    this.setSelect(false);
    this.setLock(isLocked);
  }

  getBtnIndex(): number {
    return this.index;
  }

  setLock(isLocked: boolean): void {
    this.part('lock').visible = isLocked;
    setComponentGray(this.view, !isLocked);
  }

  setSelect(isChosen: boolean): void {
    this.part('selectImg').visible = isChosen;
  }

  /** What has something new can't be locked. */
  setRed(shown: boolean): void {
    this.part('red').visible = shown;
    if (shown) this.setLock(false);
  }

  setBackFun(backFun: (index: number) => void): void {
    this.backFun = backFun;
  }

  destroy(): void {
    remEvtLit(this.view);
  }
}
