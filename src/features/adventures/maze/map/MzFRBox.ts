/*
 * Draws a picture and a power figure as an overlay that takes no touches. Callers set the picture,
 * its place and the figure separately, and the two parts show and hide independently.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';

/** What guards leave, and what they are worth, over their cell. */
export class MzFRBox extends Component {
  declare boxImg: Image;
  declare fightGp: DisplayObject;
  declare fightLab: Label;

  constructor() {
    super();
    this.skinName = 'MzFRBoxSk';
    this.touchEnabled = false;
  }

  sImgBox(picture: string): void {
    this.boxImg.source = picture;
    // An empty picture hides the image, so clearing it needs no second call.
    this.boxImg.visible = !!picture;
  }

  sBoxPos(x: number, y: number, scale = 1): void {
    Object.assign(this.boxImg, { x, y, scaleX: scale, scaleY: scale });
  }

  /** Beside who guards it. */
  rsBoxPos(): void {
    this.sBoxPos(93, 20, .6);
  }

  sFight(power: number): void {
    // A missing or NaN power reads as 0.
    this.fightLab.text = `${power || 0}`;
    this.sFightShow(true);
  }

  sFightShow(isShown: boolean): void {
    this.fightGp.visible = isShown;
  }
}
