import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_MATERIAL_COUNT_EVT, HERO_STAR_GAINED_EVT, HERO_STARS_TAB_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { StarUpMaterial } from './choices.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { HeroStarUpItem, showChosen } from './HeroStarUpItem.ts';

/** In ms: all that a new star changes is drawn at once. */
const redrawTime = 33;

/** A hero's next star: what it brings, and what it takes. */
export class HeroStarUpUi extends PageBase {
  declare crtStar: MiddleStar;
  declare nextStar: MiddleStar;
  declare maxStar: MiddleStar;
  /** The talent that comes with it. */
  declare descLabel: Label;
  /** The highest level by then, and how much life grows. */
  declare nextUpLevelLb: Label;
  declare nextAttrUpLb: Label;
  declare itemList: List;
  declare upStasrBtn: DisplayObject;
  /** Shows all talents. */
  declare checkBtn: DisplayObject;
  /** One of the two shows: there is a next star, or none. */
  declare comCon: Group;
  declare maxCon: Group;
  private hero?: HeroVo;
  private readonly materials = new ArrayCollection<StarUpMaterial>();
  private readonly redraw = {};

  constructor() {
    super();
    this.skinName = 'HeroStarUpUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = HeroStarUpItem;
    this.itemList.dataProvider = this.materials;
    this.button(this.checkBtn, this.showTalents);
    this.button(this.upStasrBtn, () => this.hero && g.HeroCtrl.send20006(this.hero.id));
    this.aDEvtLit(HERO_STARS_TAB_EVT, event => this.setHero(event.getData()), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, () => this.setHero(this.hero && g.HeroCtrl.getHeroDataByHeroId(this.hero.id)), this);
    this.aDEvtLit(HERO_STAR_GAINED_EVT, () => this.setHero(this.hero), this);
    this.aDEvtLit(HERO_MATERIAL_COUNT_EVT, event => showChosen(this.itemList, event.getData()), this);
  }

  private setHero(hero: HeroVo | null | undefined) {
    if (!hero) return;
    this.hero = hero;
    removeTweens(this.redraw);
    tween(this.redraw).wait(redrawTime).call(this.draw, this);
  }

  private draw() {
    // Another page chooses materials by now.
    if (!this.hero || !this.visible) return;
    const { base_id, star } = this.hero;
    const kind = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    const isHighest = !kind || star >= kind.max_star || g.HeroCtrl.isCanSuperStar(this.hero);
    this.maxCon.visible = isHighest;
    this.comCon.visible = !isHighest;
    if (isHighest) this.maxStar.starNum = star;
    else this.showNext(this.hero);
  }

  private showNext({ base_id, star, stage, career, realm }: HeroVo) {
    const { HeroCtrl } = g;
    this.materials.source = HeroCtrl.layOutMaterials(HeroCtrl.getHeroStarUpDataListByStar(base_id, star));
    this.crtStar.starNum = star;
    this.nextStar.starNum = star + 1;
    const level = HeroCtrl.getHeroTalentLevDataByStarAndStage(star + 1, stage);
    if (level) setHtml(this.descLabel, HeroCtrl.gHTLsByBidALev(base_id, level.level)?.dec ?? '激活天赋：无');
    this.nextUpLevelLb.text = `${HeroCtrl.gHLevLimit(star + 1, stage, realm)}`;
    const growth = HeroCtrl.getStarUpAttrDataByCareerAndStar(career, star + 1);
    if (growth) this.nextAttrUpLb.text = `${growth.hp / 100}%`;
  }

  /** What the player does next for the star: whom he still has to choose, or the button that brings it. Nothing before they show. */
  get nextThing(): DisplayObject | undefined {
    const missing = this.materials.source.findIndex(one => !one.isItem && (one.crtNum ?? 0) < one.num);
    if (missing >= 0) return this.itemList.getRow(missing);
    return this.materials.length ? this.upStasrBtn : undefined;
  }

  private showTalents() {
    if (!this.hero) return;
    const { base_id, star, stage, wakeLev } = this.hero;
    g.TipsCtrl.showTalentTips({ base_id, talentLevList: g.HeroCtrl.gHTalentLevLs(star, stage) }, wakeLev);
  }

  override onDestroy(): void {
    removeTweens(this.redraw);
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}
