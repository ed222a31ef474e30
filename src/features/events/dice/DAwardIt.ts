import type { Image } from '../../../engine/display/Image.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { type BoardBubble, tileWidth, treasureType } from './DiceConst.ts';

/** How wide the frame is for one reward, and for each of several; and how far above its cell it hangs. */
const widths = { one: 86, each: 78 };
const above = 100;

/** What a cell promises, in a bubble above it. */
export class DAwardIt extends Component {
  declare frameImg: Image;
  declare awardList: List;
  readonly id: number;

  constructor({ id, bType, pos, award }: BoardBubble) {
    super();
    this.skinName = 'DAwardSk';
    this.id = id;
    this.frameImg.source = bType === treasureType.best ? 'yt_artf_bd' : 'yt_artf_gl';
    const width = award.length === 1 ? widths.one : widths.each * award.length;
    Object.assign(this, { width, x: pos.x - (width - tileWidth) / 2, y: pos.y - above });
    this.awardList.dataProvider = new ArrayCollection(award);
  }

  override destroy(): void {
    disposeDataGroup(this.awardList);
    super.destroy();
  }
}
