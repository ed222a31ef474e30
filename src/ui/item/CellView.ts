import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { growFromMiddle } from '../../engine/display/press.ts';
import { Ease } from '../../engine/ease.ts';
import type { Label } from '../../engine/text/Label.ts';
import { removeTweens, tween } from '../../engine/tween.ts';
import { Pressable } from '../../engine/ui/Pressable.ts';
import { rUiClkEft, scaleValue, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { LateParts } from './LateParts.ts';

/** The parts that a skin may have, by their names. Those that it leaves out are never drawn. */
export interface CellParts {
  /** Gives way to the finger; the next one takes the tap. */
  itemGroup: Group;
  upGroup: Group;
  /** The ground of its quality. */
  bgImg: Image;
  iconImg: Image;
  numGroup: Group;
  goodNum: Label;
  /** Levels of refining and strengthening, and of a seal's spirit. */
  jlLabel: Label;
  levLabel: Label;
  mgGp: Group;
  mgLev: Label;
  middleStar: MiddleStar;
  realmImg: Image;
  magicWeaponImg: Image;
  /** The quality of a whole hero. */
  pzImg: Image;
  treasureGroup: Group;
  /** The level of a mount. */
  lbTopL: Label;
  gouGroup: DisplayObject;
  selectImg: DisplayObject;
  getFlagGroup: DisplayObject;
  /** It is a piece of something. */
  spImg: DisplayObject;
  limitImg: DisplayObject;
  redImg: DisplayObject;
  overdueGroup: DisplayObject;
  doubleGroup: DisplayObject;
  commonGroup: DisplayObject;
  firstPassGroup: DisplayObject;
  first: DisplayObject;
  first_drop: DisplayObject;
  grayGroup: DisplayObject;
  useImg: DisplayObject;
  imgAdd: DisplayObject;
  imgLock: DisplayObject;
  /** For what its owner wants to say. */
  otherLabel: Label;
  contentText: Label;
}

type NameOf<T> = { [K in keyof CellParts]: CellParts[K] extends T ? K : never }[keyof CellParts];
type LabelName = NameOf<Label>;
type ImageName = NameOf<Image>;

/** A skin, or a part of one, that a cell draws into. Without one it does nothing. */
export class CellView {
  itemScale = 1;
  protected parts: Partial<CellParts> = {};
  private late: LateParts[] = [];

  constructor(protected view?: Group, readonly needStopImmediatePropagation = false) {
    if (view) this.findParts(view);
    this.setClkEft();
  }

  // ---- its parts

  /** All at any depth, in one go; of those with one name the nearest. */
  private findParts(group: Group) {
    const parts = this.parts as Record<string, DisplayObject>;
    for (let level = group.children; level.length; level = level.flatMap(one => one instanceof Group ? one.children : [])) {
      for (const one of level) {
        if (one.name) parts[one.name] ??= one;
        if (one instanceof LateParts && !one.skinName) this.late.push(one);
      }
    }
  }

  /** A part that is to be seen, or none if the skin leaves it out. */
  protected need<Name extends keyof CellParts>(name: Name): Partial<CellParts>[Name] {
    while (!this.parts[name]) {
      const holder = this.late.find(one => one.mayHold(name));
      if (!holder) break;
      this.late.splice(this.late.indexOf(holder), 1);
      holder.build();
      this.findParts(holder);
    }
    return this.parts[name];
  }

  protected show(name: keyof CellParts, shown: boolean): void {
    const part = shown ? this.need(name) : this.parts[name];
    if (part) part.visible = shown;
  }

  /** Without a text its part is hidden. */
  protected write(name: LabelName, text: string): void {
    this.show(name, !!text);
    const label = this.parts[name];
    if (label) label.text = text;
  }

  protected paint(name: ImageName, source: string): void {
    this.show(name, !!source);
    const image = this.parts[name];
    if (image && source) image.source = source;
  }

  // ---- the cell as a whole

  /** Whether it gives way to the finger; a row that does so as a whole takes it along already. */
  setClkEft(isOn = true): void {
    const { itemGroup } = this.parts;
    if (!itemGroup) return;
    const scale = this.view instanceof Pressable ? 1 : scaleValue;
    if (isOn) rUiClkEft(itemGroup, scale, undefined, this.needStopImmediatePropagation);
    else uRUiClkEft(itemGroup);
  }

  /** Grows for a moment, to be noticed. */
  setTween(): void {
    const { view, itemScale } = this;
    if (!view) return;
    const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });
    removeTweens(view);
    if (itemScale === 1) growFromMiddle(view);
    tween(view).to(scaled(itemScale + 0.1), 250, Ease.backOut).to(scaled(itemScale), 250, Ease.backOut);
  }

  /** True: in colour. */
  setGray(isNormal: boolean): void {
    if (this.view) setComponentGray(this.view, isNormal);
  }

  setPos(x: number, y: number): void {
    if (this.view) Object.assign(this.view, { x, y });
  }

  setAnchor(x: number, y: number): void {
    if (this.view) Object.assign(this.view, { anchorOffsetX: x, anchorOffsetY: y });
  }

  setScale(scale: number): void {
    this.itemScale = scale;
    if (this.view) Object.assign(this.view, { scaleX: scale, scaleY: scale });
  }

  set isVisible(isShown: boolean) {
    if (this.view) this.view.visible = isShown;
  }

  protected letGo(): void {
    this.setClkEft(false);
    this.parts = {};
    this.view = undefined;
  }
}
