import { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';

/** So many stars are drawn; more are a number beside a large one. */
const mostDrawn = 9;
const plain = 5;

/** A hero's stars: the large one tells whether he has awakened. */
export class HeroStars extends Component {
  declare starGroup: Group;
  declare largeImg: Image;
  declare countLabel: Label;

  constructor() {
    super();
    this.skinName = 'HeroStarsSkin';
  }

  show(star: number, wakeLev = 0): void {
    const isLarge = star > mostDrawn;
    const [count, kind] = isLarge ? [1, 3] : star > plain ? [star - plain, 2] : [star, 1];
    this.starGroup.removeChildren();
    for (let index = 0; index < count; index++) this.starGroup.addChild(new Image(`sys_icon_star${kind}`));
    this.largeImg.source = wakeLev > 0 ? 'sys_icon_star10' : 'sys_icon_star6';
    this.largeImg.visible = this.largeImg.includeInLayout = isLarge;
    this.countLabel.text = `${star - mostDrawn - 1}`;
    this.countLabel.visible = this.countLabel.includeInLayout = star > mostDrawn + 1;
  }
}
