import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { Video, VideoList } from './VdoConst.ts';

/** A list of battles on a screen, and what it says while there are none. */
export class VideoRows {
  private readonly videos = new ArrayCollection<Video>();

  constructor(private readonly scroller: Scroller, list: List, private readonly empty: DisplayObject) {
    scroller.scrollBars = false;
    list.dataProvider = this.videos;
  }

  /** A fresh list shows from its top; one in which a battle has changed stays where it stands. */
  show({ rcrdLs, isTop }: VideoList): void {
    if (isTop) this.goUp();
    this.videos.source = rcrdLs;
    this.empty.visible = !rcrdLs.length;
  }

  /** Another list is on its way. */
  clear(): void {
    this.goUp();
    this.videos.source = [];
    this.empty.visible = false;
  }

  private goUp() {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }
}
