import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ToggleButton } from '../../engine/ui/ToggleButton.ts';

/** A toggle with two faces: a picture and a group with icon and text for each, 1 while it is off, 2 while it is on. */
export class ToggleButtonBaseSkin extends ToggleButton {
  declare img1: DisplayObject;
  declare img2: DisplayObject;
  declare grou1: DisplayObject;
  declare grou2: DisplayObject;
  declare icon1: Image;
  declare icon2: Image;
  declare lab1: Label;
  declare lab2: Label;

  constructor() {
    super();
    this.skinName = 'ToggleFacesSkin';
  }

  protected override showState(): void {
    super.showState();
    this.img1.visible = this.grou1.visible = !this.selected;
    this.img2.visible = this.grou2.visible = this.selected;
  }

  set iconSrc1(source: Image['source']) {
    this.icon1.source = source;
  }
  set iconSrc2(source: Image['source']) {
    this.icon2.source = source;
  }

  /** The text of both faces. */
  set labStr(text: string) {
    this.lab1.text = this.lab2.text = text;
  }
}
