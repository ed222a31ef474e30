import { g } from '../../../core/g.ts';
import { getRealmIconUrl } from '../../../core/lists/HeroConst.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { BitmapLabel } from '../../../engine/text/BitmapLabel.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { FightBuffIconVo } from './FightBuffIcon.ts';

/** Full bars are so long. */
const barLength = 100;
/** More anger than this shows as a number only. */
const pipCount = 4;

/** Marks beside the bars, from the outermost on: sworn heroes, raised damage, weakness. */
const statusMarks = ['sworn', 'addHurt', 'weak'] as const;
export type StatusMark = (typeof statusMarks)[number];

/** What stands over a fighter's head: his hit points, his anger, his buffs. */
export class TopView extends Component {
  /** His hit points before the last blows, and those that he has. */
  declare hongHpImg: Image;
  declare lvHpImg: Image;
  declare realmImg: Image;
  declare angerLb: BitmapLabel;
  declare nameLb: Label;
  declare buffList: List;
  private readonly marks: { [Kind in StatusMark]?: DisplayObject } = {};
  private readonly buffs = new ArrayCollection<FightBuffIconVo>([]);

  constructor() {
    super();
    this.skinName = 'ActorTopSkin';
    Object.assign(this, { anchorOffsetX: 68, anchorOffsetY: 39, touchEnabled: false, touchChildren: false });
    this.nameLb.visible = !!g.GameConfig.showGm;
    this.buffList.dataProvider = this.buffs;
  }

  /** Shares of the maximum; the trailing bar may stay where it is. */
  showHp(share: number, trailingShare?: number): void {
    this.lvHpImg.width = Math.ceil(share * barLength);
    if (trailingShare !== undefined) this.hongHpImg.width = Math.ceil(trailingShare * barLength);
  }

  showTrailingHp(share: number): void {
    this.hongHpImg.width = Math.ceil(share * barLength);
  }

  showAnger(anger: number): void {
    for (let i = 0; i < pipCount; i++) (this as unknown as Record<string, Image>)[`anger${i}`].visible = anger > i;
    this.angerLb.text = `x${anger}`;
  }

  showCamp(realm: number): void {
    Object.assign(this.realmImg, { source: getRealmIconUrl(realm), visible: true });
  }

  showBuffs(icons: FightBuffIconVo[]): void {
    this.buffs.source = icons;
  }

  /** Puts a mark beside the bars, in the place of the one of its kind before; without one that only goes. */
  setMark(kind: StatusMark, mark: DisplayObject | undefined, isRight: boolean): void {
    this.marks[kind]?.destroy();
    this.marks[kind] = mark && this.addChild(mark);
    const side = isRight ? 1 : -1;
    statusMarks.map(one => this.marks[one]).filter(one => !!one)
      .forEach((one, place) => Object.assign(one!, { x: 68 + side * (42 - 36 * place), y: 69 }));
  }
}
