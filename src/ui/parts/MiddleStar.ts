import type { Group } from '../../engine/display/Group.ts';
import { HorizontalLayout } from '../../engine/display/HorizontalLayout.ts';
import type { Layout } from '../../engine/display/Layout.ts';
import type { HorizontalAlign, VerticalAlign } from '../../engine/display/PaddedLayout.ts';
import { VerticalLayout } from '../../engine/display/VerticalLayout.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { setComponentGray, setVisibleAndLayout } from '../../core/utils/display.ts';
import type { CustomImage } from './CustomImage.ts';

/** So many stars make a tier, and look alike. */
const tierSize = 5;
/** Above so many, one star stands beside a number. */
const mostDrawn = 20;

/** The stars of a hero or an item: up to five, which change their colour with every fifth. */
export class MiddleStar extends Component {
  /** The drawn stars, `_star0_1` to `_star0_5`. */
  declare _normalCon: Group;
  /** The one star beside a number. */
  declare numCon: Group;
  declare _star0_0: CustomImage;
  declare numLb: Label;
  declare numScaleCon: Group;
  private count = 0;
  private set = 0;

  constructor() {
    super();
    this.addEventListener('skinComplete', this.draw, this);
    this.skinName = 'MiddleStarSkin';
  }

  get starNum(): number {
    return this.count;
  }
  set starNum(count: number) {
    this.count = count;
    this.draw();
  }

  /** Which pictures the stars take. */
  get bigType(): number {
    return this.set;
  }
  set bigType(type: number) {
    this.set = type;
    this.draw();
  }

  showStar(count: number, gray = false): void {
    setComponentGray(this, !gray);
    this.starNum = count;
  }

  /** The stars that something has; a grey one for none yet, nothing at all below 0. */
  setGrayStarNum(count: number): void {
    this.showStar(count || 1, !count);
  }

  private draw() {
    const isLarge = this.count > mostDrawn;
    const tier = Math.max(0, Math.floor((this.count - 1) / tierSize));
    const shown = this.count > 0 ? isLarge ? this.count - mostDrawn : (this.count - 1) % tierSize + 1 : 0;
    const source = `common_star_${this.set}_${tier}`;
    setVisibleAndLayout(this._normalCon, !isLarge);
    setVisibleAndLayout(this.numCon, isLarge);
    if (isLarge) {
      this._star0_0.source = source;
      this.numLb.text = `${shown}`;
      return;
    }
    (this._normalCon.children as CustomImage[]).forEach((star, place) => {
      star.source = source;
      star.isVisibleAndLayout = place < shown;
    });
  }

  // ---- its layout

  set interval(gap: number) {
    Object.assign(this._normalCon.layout!, { gap });
  }
  set horizontalAlign(align: HorizontalAlign) {
    const { layout } = this._normalCon;
    if (layout instanceof HorizontalLayout) layout.horizontalAlign = align;
  }
  set verticalAlign(align: VerticalAlign) {
    const { layout } = this._normalCon;
    if (layout instanceof VerticalLayout) layout.verticalAlign = align;
  }
  /** It is as wide as its stars. */
  set isClearNormalConWidth(value: boolean) {
    if (value) this._normalCon.width = this.numCon.width = NaN;
  }
  set numScale(scale: number) {
    this.numScaleCon.scaleX = this.numScaleCon.scaleY = scale;
  }
  /** Takes the place of the row's layout. */
  set starLayout(layout: Layout) {
    this._normalCon.layout = layout;
  }

  override destroy(): void {}
}
