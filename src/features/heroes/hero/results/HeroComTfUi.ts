import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_TALENTS_COMPARED_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { TalentTipsItemRenderer } from '../../../../ui/tips/TalentTips.ts';

/** The talents of a kind of hero, before awakening and after it. */
export class HeroComTfUi extends Popup {
  declare beforeList: List;
  declare afterList: List;

  constructor() {
    super('HeroComTfSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.beforeList.itemRenderer = this.afterList.itemRenderer = TalentTipsItemRenderer;
    this.aDEvtLit(HERO_TALENTS_COMPARED_EVT, event => {
      const [before, after] = event.getDataArray()!;
      this.beforeList.dataProvider = new ArrayCollection(before);
      this.afterList.dataProvider = new ArrayCollection(after);
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.beforeList);
    disposeDataGroup(this.afterList);
    super.onDestroy();
  }
}
