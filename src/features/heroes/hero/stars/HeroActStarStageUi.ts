import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr, HERO_MATERIAL_COUNT_EVT, starUpDataType } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { bonusesOf, HeroSuperStarAttItem } from './bonuses.ts';
import { HeroStarUpItem, showChosen } from './HeroStarUpItem.ts';

/** A stage of a high star: what it adds, and what it takes. */
export class HeroActStarStageUi extends Popup {
  declare exData: { heroId: number; star_stage: number };
  declare titleLb: Label;
  declare desLb: Label;
  declare attList: List;
  declare itemList: List;
  declare atcBtn: Button;
  /** In the button's place, once it is activated. */
  declare hasAtcLb: Label;

  constructor() {
    super('HeroActStarStageUiSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attList.itemRenderer = HeroSuperStarAttItem;
    this.itemList.itemRenderer = HeroStarUpItem;
    this.button(this.atcBtn, () => {
      const { heroId, star_stage } = this.exData;
      if (heroId && star_stage) g.HeroCtrl.send20071(heroId, star_stage);
    });
    this.aDEvtLit(HERO_MATERIAL_COUNT_EVT, event => showChosen(this.itemList, event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    const { HeroCtrl } = g;
    HeroCtrl.clearSaveStarUpChoiceData(starUpDataType.all);
    const { heroId, star_stage } = this.exData;
    const hero = HeroCtrl.getHeroDataByHeroId(heroId);
    if (!hero) return;
    const { base_id, realm, star, starStageDic } = hero;
    const isAct = !!starStageDic[star_stage];
    this.titleLb.text = `星阶${star_stage}`;
    this.desLb.text = `激活${getStarTypeStr(star)}星阶${star_stage}，可获得以下提升：`;
    this.attList.dataProvider = new ArrayCollection(bonusesOf([
      HeroCtrl.getCurlModel().getSuperStarCfgVo_realm_star_starStage(realm, star, star_stage),
    ]));
    this.itemList.visible = this.atcBtn.visible = !isAct;
    this.hasAtcLb.visible = isAct;
    if (isAct) return;
    this.itemList.dataProvider = new ArrayCollection(HeroCtrl.layOutMaterials(HeroCtrl.getHeroStarUpDataListByStar(base_id, star, star_stage)));
  }

  override onDestroy(): void {
    disposeDataGroup(this.attList);
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
