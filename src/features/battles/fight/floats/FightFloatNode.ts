import { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import { BitmapLabel } from '../../../../engine/text/BitmapLabel.ts';
import { removeTweens } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';

/** A word, a number, or both side by side, over a fighter's head: its origin is the middle of their lower edge. */
export class FightFloatNode extends Group {
  /** What is scaled and faded, while the node itself makes way for newer ones. */
  readonly container = this.addChild(new Group());
  private readonly image = this.container.addChild(new Image());
  private readonly label = this.container.addChild(new BitmapLabel());
  /** The point that it was placed at. */
  private specialX = 0;
  private specialY = 0;
  /** Half of what shows. */
  private reach = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    // Nothing goes by their sizes, so nobody measures what they show.
    for (const one of [this, this.container]) Object.assign(one, { width: 0, height: 0 });
  }

  initWord(picture: string): void {
    this.show(picture);
  }

  /** With a plus sign before what is above 0, if wanted. */
  initNum(font: string, value: number, withPlus = false): void {
    this.show(undefined, font, withPlus && value > 0 ? `+${value}` : `${value}`);
  }

  initBlend(picture: string, font: string, value: number, withPlus = false): void {
    this.show(picture, font, withPlus ? `+${value}` : `${value}`);
  }

  private show(picture: string | undefined, font?: string, text = '') {
    const { image, label } = this;
    image.source = picture && g.ResMgr.getDefaultRes(picture);
    image.visible = !!picture;
    if (font) label.font = font;
    label.text = text;
    const height = Math.max(picture ? image.height : 0, label.height);
    const pictureWidth = picture ? image.width : 0;
    this.reach = (pictureWidth + label.width) / 2;
    const left = -this.reach;
    Object.assign(image, { x: left, y: -(height + image.height) / 2 });
    Object.assign(label, { x: left + pictureWidth, y: -(height + label.height) / 2 });
  }

  /** Over a fighter at the edge it keeps within the screen, whose middle is at 0. */
  setSpecialPos(x: number, y: number): void {
    Object.assign(this, { x, y, specialX: x, specialY: y });
    this.stayOnScreen();
  }

  /** Follows its fighter who has risen; it doesn't sink with him. */
  fixSpecialPos(x: number, y: number): void {
    if (y <= this.specialY) {
      this.x += x - this.specialX;
      this.y += y - this.specialY;
      Object.assign(this, { specialX: x, specialY: y });
    }
    this.stayOnScreen();
  }

  private stayOnScreen() {
    const room = g.GameWorld.winWidth / 2 - this.reach;
    this.x = Math.max(-room, Math.min(this.x, room));
  }

  /** Ready for another word. */
  reset(): void {
    removeTweens(this.container);
    this.removeFromParent();
    Object.assign(this, { scaleX: 1, scaleY: 1 });
    Object.assign(this.container, { x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 });
  }
}
