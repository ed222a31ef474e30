import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_ADVICE_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HeroAdvice } from '../records.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';

/** What a kind of hero is like, and with whom it fights well. */
export class HInstrucUi extends Popup {
  declare backBtn: DisplayObject;
  declare list: List;

  constructor() {
    super('HInstrUiSk', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = HInstrIRdr;
    this.button(this.backBtn, this.onHide);
    this.aDEvtLit(HERO_ADVICE_EVT, event => this.list.dataProvider = new ArrayCollection(event.getDataArray()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** What the kind is like, or a team for it. */
export class HInstrIRdr extends VRdBase<HeroAdvice | undefined> {
  declare titleLabel: Label;
  declare descLabel: Label;
  /** Up to six heroes; grey are those that the player lacks. */
  declare heroGroup: Group;
  private readonly slots: HeroItemSlot[];

  constructor() {
    super();
    this.skinName = 'HInstrIRdrSk';
    this.touchChildren = true;
    this.slots = this.heroGroup.children.map(cell => Object.assign(new HeroItemSlot(cell as Group), {
      wayType: EWayType.handbook, itemType: EItemType.itemType, isShowLev: false,
    }));
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.titleLabel.text = data.isFirst ? '修士特色' : data.title;
    setHtml(this.descLabel, data.isFirst ? `${data.hero_loc}\n${data.hero_fea}` : data.desc);
    const heroes = data.isFirst ? [] : data.heroList;
    setVisibleAndLayout(this.heroGroup, heroes.length > 0);
    for (const [i, cell] of this.heroGroup.children.entries()) {
      cell.visible = i < heroes.length;
      this.slots[i].updateData(heroes[i]?.heroObj);
      setComponentGray(cell, !heroes[i]?.isGray);
    }
  }

  override vRDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.vRDestroy();
  }
}
