import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr, HERO_HIGH_STAR_TAB_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { SuperStarRow } from '../kinds/rows.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { EItemType } from '../../../../ui/tips/TipsConst.ts';
import { bonusesOf, HeroSuperStarAttItem, type HeroSuperStarAttItemVo } from './bonuses.ts';

/** One of the steps to the next star. */
interface HeroStarStagetemVo {
  starStageCof: SuperStarRow;
  isAct: boolean;
  /** The player has what it takes. */
  isRed: boolean;
}

/** A hero of a high star: the four stages that lead to the next one, and what they add to his attributes. */
export class HeroSuperStarUi extends PageBase {
  declare heroItem: Group;
  declare crtStar: MiddleStar;
  declare nextStar: MiddleStar;
  declare maxStar: MiddleStar;
  declare nextUpLevelLb: Label;
  declare desLb: Label;
  declare starStageList: List;
  declare attList: List;
  /** One of the two shows: there is a next star, or none. */
  declare comCon: Group;
  declare maxCon: Group;
  private heroId = 0;
  private heroSlot!: HeroItemSlot;
  private readonly stages = new ArrayCollection<HeroStarStagetemVo>();
  private readonly bonuses = new ArrayCollection<HeroSuperStarAttItemVo>();

  constructor() {
    super();
    this.skinName = 'HeroSuperStarUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroSlot = Object.assign(new HeroItemSlot(this.heroItem, true), { itemType: EItemType.itemType, isShowName: false });
    this.starStageList.itemRenderer = HeroStarStagetem;
    this.starStageList.dataProvider = this.stages;
    this.attList.itemRenderer = HeroSuperStarAttItem;
    this.attList.dataProvider = this.bonuses;
    this.addObjEvtLit(this.starStageList, 'itemTap', event => {
      const { item } = event.data as RowNotice;
      if (this.heroId && item) g.HeroCtrl.openHeroActStarStageUi(this.heroId, (item as HeroStarStagetemVo).starStageCof.star_stage);
    }, this);
    this.aDEvtLit(HERO_HIGH_STAR_TAB_EVT, event => {
      this.heroId = event.getData().id;
      this.draw();
    }, this);
    this.aDEvtLit(HEROES_CHANGED_EVT, this.draw, this);
  }

  private draw() {
    const hero = g.HeroCtrl.getHeroDataByHeroId(this.heroId);
    if (!hero) return;
    const isHighest = hero.star >= (g.HeroCtrl.getHeroBaseByBaseId(hero.base_id)?.max_star ?? 0);
    this.maxCon.visible = isHighest;
    this.comCon.visible = !isHighest;
    if (isHighest) this.maxStar.starNum = hero.star;
    else this.showStages(hero);
  }

  private showStages(hero: HeroVo) {
    const { star, realm, starStageDic } = hero;
    const next = g.HeroCtrl.getStarConfigByStar(star + 1, realm);
    const rows = g.HeroCtrl.getCurlModel().getSuperStarCfgVo_realm_star_arr(realm, star);
    this.heroSlot.updateData(hero);
    this.crtStar.starNum = star;
    this.nextStar.starNum = star + 1;
    this.nextUpLevelLb.visible = !!next;
    if (next) this.nextUpLevelLb.text = `${next.lv_limit}`;
    this.desLb.text = `悟道${getStarTypeStr(star)}的四个星阶可获得属性加成：`;
    this.stages.source = rows.map(starStageCof => {
      const { star_stage } = starStageCof;
      return { starStageCof, isAct: !!starStageDic[star_stage], isRed: g.HeroCtrl.gHSOrWRed(hero, star_stage) };
    });
    this.bonuses.source = bonusesOf(rows);
  }

  override onDestroy(): void {
    this.heroSlot.destroy();
    disposeDataGroup(this.starStageList);
    disposeDataGroup(this.attList);
    super.onDestroy();
  }
}

export class HeroStarStagetem extends VRdBase<HeroStarStagetemVo | undefined> {
  declare starStageLb: Label;
  declare redImg: DisplayObject;
  declare clickCon: DisplayObject;

  constructor() {
    super();
    this.skinName = 'HeroStarStagetemSkin';
    this.vSRegRdClkEft(this.clickCon);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { starStageCof: { star_stage }, isAct, isRed } = this.data;
    this.starStageLb.text = `星阶${star_stage}`;
    this.currentState = `${isAct ? 'act' : 'no'}_${star_stage}`;
    this.redImg.visible = isRed;
  }
}
