import { g } from '../../core/g.ts';
import { EResHttpItemType, EResHttpType } from '../../core/lists/NResMgrConst.ts';
import { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { CustomImage } from './CustomImage.ts';

/** Landscapes are painted for the design, with a band above and one below it. */
const [width, height, band] = [720, 1280, 140];

type Source = Image['source'];

/**
 * The landscape behind a screen. Taller windows show more of it: the bands above and below, and where these end, all of it a little
 * larger. What a skin puts into it, such as mists, belongs to the picture: its places count from the upper edge of the upper band.
 */
export class Landscape extends Group {
  readonly topBg = part(0, band);
  readonly bg = part(band, height);
  readonly bottomBg = part(band + height, band);

  constructor() {
    super();
    Object.assign(this, { width, height: height + 2 * band, horizontalCenter: 0, verticalCenter: 0, percentHeight: 100 });
    for (const one of [this.topBg, this.bg, this.bottomBg]) this.addChild(one);
  }

  /** Its middle part: a key, or a path like "assets/ui/rank/rankBg.jpg". */
  get picture(): Source {
    return this.bg.source;
  }
  set picture(source: Source) {
    this.bg.source = addressOf(source);
  }

  /** What carries it on above; the picture itself does so upside down. */
  set above(source: Source) {
    this.carryOn(this.topBg, source);
    const isMirrored = this.topBg.source === this.picture;
    Object.assign(this.topBg, isMirrored ? { y: band, height, scaleY: -1 } : { y: 0, height: band, scaleY: 1 });
  }

  set below(source: Source) {
    this.carryOn(this.bottomBg, source);
  }

  private carryOn(one: CustomImage, source: Source) {
    if (!g.GameWorld.isEqualHeight) one.source = addressOf(source);
  }

  /** The layout tells the height of what it stands in: it keeps its own size, and grows as a whole. */
  override layOut(_: number, space: number): void {
    const scale = Math.max(1, space / this.height);
    // Another scale has the layout look again.
    if (space && scale !== this.scaleY) this.scaleX = this.scaleY = scale;
  }
}

/** It comes beside the icons, which would wait before it in large numbers. */
class Ground extends CustomImage {
  protected override ask(path: string): void {
    g.ResMgr.loadGameRemoteRes(path, EResHttpType.map, EResHttpItemType.none, this, this.arrived, this);
  }
}

const part = (y: number, partHeight: number) => Object.assign(new Ground(), { y, width, height: partHeight });

/** Pictures with an address are let go when the screen closes. */
const addressOf = (source: Source) => typeof source === 'string' && source.startsWith('assets/') ? `resource/${source}` : source;
