import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { SHOW_ODDS_EVT } from './GnrlConst.ts';
import type { Chance, OddsGroup } from './odds.ts';

/** What may come, and how often. */
export class ProRndr extends VRdBase<Chance | undefined> {
  declare item: Group;
  declare valueLabel: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'ProRndrSk';
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { bId, num, probability } = this.data;
    this.slot.setIsHero(!!g.HeroCtrl.getHeroBaseByBaseId(bId));
    this.slot.updateData({ base_id: bId, quantity: num });
    this.valueLabel.text = `${probability / 100}%`;
  }
}

export class GnrlProItem extends VRdBase<OddsGroup | undefined> {
  declare titleLabel: Label;
  declare list: List;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'GnrlProItemSk';
    this.list.itemRenderer = ProRndr;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.titleLabel.text = this.data.title;
    this.list.dataProvider = new ArrayCollection(this.data.itemList);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.list);
    super.vRDestroy();
  }
}

/** What a draw can bring: group after group, with the chance of each thing. */
export class GnrlPro extends Popup {
  declare scroller: Scroller;
  declare groupList: List;

  constructor() {
    super('GnrlProSk', g.GnrlCtrl, 'panel');
    this.groupList.itemRenderer = GnrlProItem;
    this.aDEvtLit(SHOW_ODDS_EVT, event => {
      this.scroller.stopAnimation();
      this.scroller.scrollV = 0;
      this.groupList.dataProvider = new ArrayCollection(event.getData());
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.groupList);
    super.onDestroy();
  }
}
