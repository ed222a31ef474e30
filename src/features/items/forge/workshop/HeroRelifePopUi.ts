import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { GoodsRndr } from '../../../../ui/item/GoodsRndr.ts';

/** Asks whether a hero is to go back to his first stars. The answer closes it. */
export class HeroRelifePopUi extends Popup {
  declare descLabel: Label;
  declare goodsList: List;
  declare sureBtn: Button;

  constructor() {
    super('HeroRelifePopSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { HeroCtrl, TianGongLuCtrl: { currRelifeHero: hero } } = g;
    if (!hero) return;
    this.goodsList.itemRenderer = GoodsRndr;
    this.goodsList.dataProvider = new ArrayCollection(HeroCtrl.getRelifeRewardByHero(hero));
    this.descLabel.text = `修士回退至${HeroCtrl.getHeroBaseByBaseId(hero.base_id)?.star}星，返还以下材料`;
    this.button(this.sureBtn, () => HeroCtrl.csRelife(hero.id));
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
