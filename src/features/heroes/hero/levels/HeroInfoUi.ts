import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { HERO_ATTRIBUTES_TAB_EVT, HERO_BADGES_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { isWorthLevels } from './levels.ts';
import { isRaisedSingly, levelInReach } from './prices.ts';
import { HeroSkillSlot } from '../../../../ui/heads/HeroSkillSlot.ts';
import { BASE_ID_HERO_EXP, BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import { HeldIcon } from '../../../../ui/parts/HeldIcon.ts';
import { showAmount } from './amounts.ts';

/** In ms: how often a held button asks for levels, and how long a gain floats. */
const [repeatTime, floatTime] = [200, 1000];

/** How a hero stands: his power, attributes, skills and talents. Here he gains levels, and is promoted at the highest one. */
export class HeroInfoUi extends PageBase {
  /** Holds the two buttons that follow: guides point at them. */
  declare group: Group;
  declare btnGroup: Group;
  declare shengJiBtn: Button;
  declare shengJiRed: Image;
  declare stageUpBtn: Button;
  declare shengjieRed: Image;
  /** What the next step takes: experience or pills, and coin. */
  declare costGroup: Group;
  declare itemImg: Image;
  declare expLabel: Label;
  declare moneyLabel: Label;
  declare levLabel: Label;
  declare levMaxLabel: Label;
  /** Says that there are no more levels. */
  declare lvSxLabel: Label;
  declare addLevLabelGroup: Group;
  declare powerTxt: Label;
  /** Life, attack, and both defences. */
  declare cp0: Label;
  declare cp1: Label;
  declare cp2: Label;
  declare cp3: Label;
  declare tianfuGroup: Group;
  declare talentBtn: Image;
  declare talent_num_label: Label;
  declare skillGroup: Group;
  declare attrBtn: Image;
  private hero?: HeroVo;
  /** Whose skills show. */
  private last_hero_id = 0;
  /** The highest level at his stage, with his stars. */
  private can_up_maxLev = 0;
  /** The next levels are too dear: in coin, or in experience. */
  private noMoney = false;
  private noGoods = false;
  /** Runs while the button is held. */
  private repeat = 0;
  private talentIcon!: HeldIcon;

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'HeroInfoSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.talentIcon = new HeldIcon(this.talentBtn);
    this.button(this.btnGroup, this.raise);
    this.addObjEvtLit(this.btnGroup, 'touchBegin', this.hold, this);
    for (const end of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addObjEvtLit(this.btnGroup, end, this.letGo, this);
    this.button(this.stageUpBtn, () => this.hero && g.HeroCtrl.send20008(this.hero.id, this.hero.stage + 1));
    this.button(this.tianfuGroup, this.explainTalents);
    this.button(this.attrBtn, () => this.hero && g.HeroCtrl.openHeroAttrbuteShowUi(this.hero));
    this.aDEvtLit(HERO_ATTRIBUTES_TAB_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(HEROES_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(HERO_BADGES_EVT, this.updateAsset, this);
    this.ready();
  }

  override onHide(): void {
    this.letGo();
  }

  override onDestroy(): void {
    this.letGo();
    this.talentIcon.release();
    this.dropSkills();
    for (const one of this.addLevLabelGroup.children) removeTweens(one);
    super.onDestroy();
  }

  // ---- the hero

  private refresh() {
    const hero = this.hero && g.HeroCtrl.getHeroDataByHeroId(this.hero.id);
    if (hero && hero !== this.hero) this.show(hero);
  }

  private show(hero: HeroVo) {
    const gained = hero.id === this.hero?.id ? hero.lev - this.hero.lev : 0;
    if (gained > 0) this.floatLevels(gained);
    this.hero = hero;
    if (!g.HeroCtrl.getHeroBaseByBaseId(hero.base_id)) return;
    this.showStep(hero);
    this.powerTxt.text = `${hero.fc || 0}`;
    const labels = [this.cp0, this.cp1, this.cp2, this.cp3];
    for (const { key, value } of hero.attr_list) {
      const label = labels[ATTR_POS_INDEX.indexOf(key)];
      if (label) label.text = `${value}`;
    }
    this.showTalents(hero);
    if (hero.id !== this.last_hero_id) this.showSkills(hero);
    this.last_hero_id = hero.id;
  }

  private floatLevels(gained: number) {
    const label = Object.assign(new Label(), { style: 'newfontStyle9', text: `+${gained}`, width: 113, textAlign: 'center' });
    this.addLevLabelGroup.addChild(label);
    tween(label).to({ y: -20, alpha: 0 }, floatTime).call(() => label.removeFromParent());
  }

  private showTalents({ base_id, star, stage, wakeLev }: HeroVo) {
    const talents = g.HeroCtrl.gHTalentDLs(base_id, g.HeroCtrl.gHTalentLevLs(star, stage), wakeLev);
    const reached = talents.filter(({ isActivate }) => isActivate).map(({ talent_data }) => talent_data.level);
    this.tianfuGroup.visible = !!talents.length;
    this.talent_num_label.text = `${Math.max(0, ...reached)}/${talents.length}`;
  }

  private explainTalents() {
    if (!this.hero) return;
    const { base_id, star, stage, wakeLev } = this.hero;
    g.TipsCtrl.showTalentTips({ base_id, talentLevList: g.HeroCtrl.gHTalentLevLs(star, stage) }, wakeLev);
  }

  private showSkills({ base_id }: HeroVo) {
    this.talentIcon.load(`talentSkill/${base_id}.png`);
    this.dropSkills();
    for (const skill of g.HeroCtrl.gHSkill(base_id)) this.skillGroup.addChild(new HeroSkillSlot()).setData(skill);
  }

  private dropSkills() {
    for (const slot of this.skillGroup.children as HeroSkillSlot[]) slot.onDestroy();
    this.skillGroup.removeChildren();
  }

  // ---- the next step

  /** Whether he gains levels next, or is promoted; and how far he is. */
  private showStep(hero: HeroVo) {
    const cap = g.HeroCtrl.gHLevLimit(hero.star, hero.stage);
    if (!cap) return;
    this.can_up_maxLev = cap;
    this.levLabel.text = `${hero.lev}`;
    this.levMaxLabel.text = `/${cap}`;
    const step = g.HeroCtrl.nextStepOf(hero);
    this.btnGroup.visible = step === 'level';
    this.stageUpBtn.visible = step === 'promotion';
    this.costGroup.visible = step !== 'none';
    this.lvSxLabel.visible = step === 'none';
    if (step !== 'level') this.letGo();
    this.updateAsset();
  }

  /** The player's means have changed. */
  updateAsset(): void {
    if (!this.hero) return;
    this.noMoney = this.noGoods = false;
    this.shengjieRed.visible = g.HeroCtrl.getHeroIsCanStageUp(this.hero);
    if (this.stageUpBtn.visible) this.showPromotion(this.hero);
    else this.showLevels(this.hero);
  }

  private showLevels(hero: HeroVo) {
    const { career, lev } = hero;
    const role = g.RoleCtrl.getRoleInfo();
    const price = g.HeroCtrl.getMoreLevUpData(career, lev, levelInReach(lev, this.can_up_maxLev));
    if (!role || !price) return;
    this.itemImg.source = 'tubiao_13';
    this.noGoods = !showAmount(this.expLabel, role.hero_exp, price.hero_exp);
    this.noMoney = !showAmount(this.moneyLabel, role.coin, price.coin);
    this.shengJiBtn.label = isRaisedSingly(lev) || !price.num ? '升级' : `升${price.num}级`;
    this.shengJiRed.visible = lev < this.can_up_maxLev && !this.noGoods && !this.noMoney && isWorthLevels(hero);
  }

  private showPromotion({ career, stage }: HeroVo) {
    const role = g.RoleCtrl.getRoleInfo();
    for (const { label, base_id = 0, num } of g.HeroCtrl.getHeroStageAttrByCareerAndStage(career, stage)?.loss || []) {
      if (label === 'item') showAmount(this.expLabel, g.PropsCtrl.findGoodsNum(base_id), num);
      else showAmount(this.moneyLabel, role?.coin ?? 0, num);
    }
    this.itemImg.source = 'sys_icon_jjd';
  }

  // ---- levels

  /** Leads to where more can be had of what is short; answers whether anything is. */
  private isShort(): boolean {
    if (this.noMoney) g.GetWayCtrl.showGetWayUi(BASE_ID_ICON);
    else if (this.noGoods) g.GetWayCtrl.showGetWayUi({ base_id: BASE_ID_HERO_EXP, quantity: g.RoleCtrl.getRoleInfo()?.hero_exp });
    return this.noMoney || this.noGoods;
  }

  private raise() {
    if (!this.hero || this.isShort()) return;
    if (this.hero.lev >= this.can_up_maxLev) return g.ViewMgr.showTips('星级不足，请前往升星');
    g.HeroCtrl.send20004(this.hero.id);
  }

  /** Held, the button goes on by itself; a guide wants to see a tap. */
  private hold() {
    if (g.GuideCtrl.isGuideIng) return;
    this.letGo();
    this.repeat = g.Schedule.timesCall(repeatTime, 0, this.goOn, this);
  }

  private goOn() {
    if (!this.hero || this.isShort() || this.hero.lev >= this.can_up_maxLev) return this.letGo();
    g.HeroCtrl.send20004(this.hero.id);
  }

  private letGo() {
    g.Schedule.removeTimesCall(this.repeat);
    this.repeat = 0;
  }
}
