/** What is left of the heroes: a list of them, and the potion that heals. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { LifeRow } from '../../../battles/lineUp/picking/rows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import { type ItemCount, MAZE_HEROES_EVT, MAZE_ITEM_COUNT_EVT, type WoundedHero } from '../MzConst.ts';

class MzHeroRd extends LifeRow<WoundedHero> {
  constructor() {
    super(EWayType.mzTips);
  }

  protected override dataChanged(): void {
    if (!this.data) return this.slot.updateData();
    const { hp, hp_max, ...hero } = this.data;
    this.show(hero, hp, hp_max);
  }
}

/** All heroes who are in the maze. */
export class MzHBag extends Popup {
  declare descLab: Label;
  declare heroList: List;

  constructor() {
    super('MzHBagSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.descLab, this.gLang(7714));
    this.heroList.itemRenderer = MzHeroRd;
    this.aDEvtLit(MAZE_HEROES_EVT, event => this.heroList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}

/** The same with the potion that heals them. */
export class MzCstl extends Popup {
  declare descLab: Label;
  declare heroList: List;
  declare itemGp: DisplayObject;
  declare itemImg: CustomImage;
  declare countLab: Label;
  declare useBtn: DisplayObject;

  constructor() {
    super('MzCstlSk', g.MzCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    setHtml(this.descLab, this.gLang(7701));
    this.heroList.itemRenderer = MzHeroRd;
    this.button(this.itemGp, () => g.MzCtrl.tipsCstl());
    this.button(this.useBtn, () => g.MzCtrl.altCstl());
    this.aDEvtLit(MAZE_HEROES_EVT, event => this.heroList.dataProvider = new ArrayCollection(event.getData()), this);
    this.aDEvtLit(MAZE_ITEM_COUNT_EVT, event => this.showCount(event.getData()), this);
  }

  private showCount({ base_id, quantity }: ItemCount) {
    this.addLoadIcon(this.itemImg, `item/${g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.icon}.png`);
    this.countLab.text = `${quantity}`;
  }

  override onDestroy(): void {
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}
