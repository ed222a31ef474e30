import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HERO_CAREER_SGC, HERO_LEFT_LINEUPS_EVT, HERO_STARS_RESET_EVT, HeroModelScale } from '../../../../core/lists/HeroConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber, format } from '../../../../core/text/StringUtil.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { HeroItemRdBase } from '../../../heroes/hero/filters/HeroItemRdBase.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import type { HeroFilterRelife } from '../../../heroes/hero/resolve/filters.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import { WORKSHOP_RESET_HERO_EVT } from './TianGongLuConst.ts';

/** The language text of an empty list, and where its link leads: to the player's heroes. */
const [nobodyText, toHeroes] = [9502, 2];
const [affordable, tooDear] = ['#448822', '#ce4848'];
/** Everybody shows with the look of so many stars. */
const lookStar = 5;

/** Heroes of 6 stars and more go back to those that they came with: what the others have cost comes back. */
export class HeroRelifeUi extends PageBase {
  declare heroList: HeroFilterRelife;
  declare nameLabel: Label;
  declare starView: MiddleStar;
  declare careerImg: Image;
  /** On which the hero stands. */
  declare modelGroup: Group;
  declare moneyImg: Image;
  declare moneyLabel: Label;
  declare relifeBtn: Button;
  private model?: BonesAni;

  constructor() {
    super();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroRelifeSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroList.setEmptyStr(format(this.gLang(nobodyText), toHeroes));
    this.button(this.relifeBtn, () => {
      if (g.TianGongLuCtrl.currRelifeHero) g.ViewMgr.showView(ViewConst.heroRelifePopUi);
      else g.ViewMgr.showTips('请选择需要回退的修士');
    });
  }

  override onShow(): void {
    super.onShow();
    this.removeAllDataListener();
    this.aDEvtLit(WORKSHOP_RESET_HERO_EVT, this.selectHero, this);
    this.aDEvtLit(HERO_STARS_RESET_EVT, () => this.listAnew(null), this);
    // Who was taken out of his line-ups for this stays picked.
    this.aDEvtLit(HERO_LEFT_LINEUPS_EVT, () => this.listAnew(g.TianGongLuCtrl.currRelifeHero), this);
    g.TianGongLuCtrl.clickRelifeHeroItem(null);
    this.heroList.refreshHeroList();
  }

  override onHide(): void {
    this.removeAllDataListener();
  }

  override onDestroy(): void {
    this.removeAllDataListener();
    this.removeModel();
    this.heroList.onDestroy();
    g.TianGongLuCtrl.currRelifeHero = null;
    super.onDestroy();
  }

  private listAnew(picked: HeroVo | null) {
    g.TianGongLuCtrl.currRelifeHero = picked && g.HeroCtrl.getHeroDataByHeroId(picked.id);
    this.heroList.refreshHeroList();
    this.selectHero();
  }

  private selectHero() {
    const hero = g.TianGongLuCtrl.currRelifeHero;
    this.heroList.updateAllHero();
    if (hero) this.showHero(hero);
    else this.removeModel();
    this.currentState = hero ? 'preview' : 'tips';
  }

  private showHero({ base_id, name, star, realm, career }: HeroVo) {
    this.nameLabel.text = name;
    this.starView.starNum = star;
    this.careerImg.source = HERO_CAREER_SGC[career];
    const model = g.GlobalCtrl.getHBonesAni(this.model, base_id, lookStar, 0, 0, undefined, HeroModelScale.tgl_ui_scale, true);
    if (model) this.model = this.modelGroup.addChild(model);
    this.showPrice(star, realm);
  }

  private showPrice(star: number, realm: number) {
    const price = g.PropsCtrl.getRewardVo(g.HeroCtrl.getStarConfigByStar(star, realm)?.decompose_loss?.[0]);
    if (!price) return;
    const { base_id, quantity } = price;
    const owned = g.PropsCtrl.getNumVlaueByMoneyBaseId(base_id);
    this.moneyImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(base_id);
    setHtml(this.moneyLabel, `${color(convertNumber(owned, 0), owned >= quantity ? affordable : tooDear)}/${quantity}`);
  }

  private removeModel() {
    this.model?.destroy();
    this.model = undefined;
  }
}

/** One of the player's heroes who can go back. */
export class HeroItemRd_Relife extends HeroItemRdBase {
  constructor() {
    super();
    this.itemSolt.wayType = EWayType.heroRelife;
  }

  override update(): void {
    this.itemSolt.setSelect(!!this.dataVo && this.dataVo.id === g.TianGongLuCtrl.currRelifeHero?.id);
  }
}
