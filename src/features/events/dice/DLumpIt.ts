import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { type BoardCell, treasureType } from './DiceConst.ts';

/** How much deeper a low treasure lies. */
const sunk = 7;

/** A cell of the track: its stone, and the treasure on it. */
export class DLumpIt extends Component {
  declare tileImg: CustomImage;
  declare treasureImg: Image;
  /** Where the end of the track is. */
  declare endImg: DisplayObject;
  readonly id: number;

  constructor({ id, pos, res, bRes, bType, hasGet, rear }: BoardCell) {
    super();
    this.skinName = 'DLumpItSk';
    this.id = id;
    Object.assign(this, { x: pos.x, y: pos.y, touchEnabled: false });
    this.tileImg.loadRemoteIcon(`dice/${res}.png`);
    if (bRes) this.treasureImg.source = bRes;
    if (bType === treasureType.low) this.treasureImg.y += sunk;
    this.treasureImg.visible = !!bRes && !hasGet;
    this.endImg.visible = !rear;
  }

  hideImg(): void {
    this.treasureImg.visible = false;
  }
}
