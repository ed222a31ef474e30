import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import * as HeroConst from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { doScrollerHorizontalIndex } from '../../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { callFun, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { HeroMainUiNameKey } from '../tabs.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { IdleShow } from '../figures/IdleShow.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../../../ui/parts/Landscape.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { fillHeight, floatChanges, playLevelUp } from './heroEffects.ts';
import { heroTarget } from './heroGuide.ts';
import { HeroPages } from './HeroPages.ts';
import type { HeroResonanceGroupUi } from './HeroResonanceGroupUi.ts';

const { infoui, starupui, equipui, ysui, MagicWeapon, SuperStar } = HeroMainUiNameKey;

/** The tabs whose pages take the place beside the hero, and those that take his own. */
const [wide, whole]: string[][] = [[equipui, MagicWeapon, ysui], [MagicWeapon, ysui]];

/** The channels of the chat to which a hero can be shown. */
const [toWorld, toGuild, toAll] = [1, 4, 8];

/** One of the player's heroes, by himself: who he is, and on the tabs all that can be done for him. */
export class HeroMainUi extends ViewUiBase {
  declare closeBtn: DisplayObject;
  /** To the hero before, and after. */
  declare cp1: DisplayObject;
  declare cp2: DisplayObject;
  /** One of the two shows: he is locked, or not. */
  declare cp4: DisplayObject;
  declare cp5: DisplayObject;
  /** His skins, where he has any. */
  declare skinGp: Group;
  declare cp8: DisplayObject;
  /** Shows him to the world, the guild, and all zones; the last marks that this was done. */
  declare cp9: DisplayObject;
  declare cp10: DisplayObject;
  declare cp11: DisplayObject;
  declare cp32: DisplayObject;
  /** Takes his growth back. */
  declare cp13: DisplayObject;
  declare leftBtnCon: Group;
  declare _resonanceUI: HeroResonanceGroupUi;
  declare heroModellCon: Group;
  /** The stone on which he stands, and the sheet of paper below him: magic weapons have the whole screen. */
  declare stoneGp: Group;
  declare sheetGp: Group;
  /** Where light rises round him, and where changes of his attributes float up. */
  declare cp22: Group;
  declare cp23: Group;
  declare middleStar: MiddleStar;
  declare nameLabel: Label;
  /** What he is good at, his faction, his career, his quality. */
  declare cp19: Label;
  declare cp18: Image;
  declare careerImg: Image;
  declare careerLabel: Label;
  declare _quailtyBg: Image;
  declare _quailtyImg: Image;
  declare tabList: List;
  declare tabListScro: Scroller;
  declare subPageCon: Group;
  declare landscape: Landscape;
  declare _tabBg: CustomImage;
  crtHeroInfo?: HeroVo;
  pages!: HeroPages;
  private figure!: IdleShow;
  private lastWake = 0;
  private neddScroTab = true;
  private share_flag = false;
  /** The step of a guide that points at something here. */
  private shownStep?: GuideStep;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const goOn = () => this.guideData1 && this.guideProgress(this.guideData1);
    this.pages = new HeroPages(this.tabList, this.subPageCon, key => this.selectTab(key), goOn);
    this.figure = new IdleShow(this.heroModellCon);
    fillHeight(this.heroModellCon, this.height);
    fillHeight(this.cp22, this.height);
    this.cp32.visible = false;
    this.answerTaps();
    this.aDEvtLit(HeroConst.HERO_SHOWN_EVT, event => this.setData(event.getData()), this);
    this.aDEvtLit(HeroConst.HEROES_CHANGED_EVT, this.uheroDt, this);
    this.aDEvtLit(HeroConst.HERO_LOCK_CHANGED_EVT, this.lockChanged, this);
    this.aDEvtLit(HeroConst.MAGIC_WEAPONS_CHANGED_EVT, this.checkTabRed, this);
    this.aDEvtLit(HeroConst.HERO_ATTRIBUTE_CHANGES_EVT, event => floatChanges(this.cp23, event.getData()), this);
    this.aDEvtLit(HeroConst.HERO_IS_FIRST_EVT, event => this.cp1.visible = !event.getData(), this);
    this.aDEvtLit(HeroConst.HERO_IS_LAST_EVT, event => this.cp2.visible = !event.getData(), this);
    this.aDEvtLit(HeroConst.HERO_GROWN_EVT, () => playLevelUp(this.cp22), this);
    this.showBackground('');
    this.addLoadIcon(this._tabBg, 'hero1/wj_tab_bg.png');
    goOn();
  }

  override onDestroy(): void {
    this.figure.destroy();
    this.pages.destroy();
    this._resonanceUI.vRDestroy();
    floatChanges(this.cp23, []);
    this.cp22.removeChildren();
    super.onDestroy();
  }

  private answerTaps() {
    const { HeroCtrl } = g;
    const taps: [DisplayObject, (hero: HeroVo) => void][] = [
      [this.cp1, () => this.sendViewEvent(HeroConst.PREVIOUS_HERO_EVT)],
      [this.cp2, () => this.sendViewEvent(HeroConst.NEXT_HERO_EVT)],
      [this.cp4, ({ id }) => HeroCtrl.send20014(id, 0)],
      [this.cp5, ({ id }) => HeroCtrl.send20014(id, 1)],
      [this.cp8, ({ base_id }) => openFeature('HeroCtrl', 'openSkinUi', base_id)],
      [this.cp9, ({ id }) => this.share(id, toWorld)],
      [this.cp10, ({ id }) => this.share(id, toGuild)],
      [this.cp11, ({ id }) => this.share(id, toAll)],
      [this.cp13, hero => openFeature('HeroCtrl', 'opRsetUi', hero)],
      [this._resonanceUI, hero => openFeature('HeroCtrl', 'opHeroResonanceUi', hero)],
    ];
    for (const [part, act] of taps) this.button(part, () => this.crtHeroInfo && act(this.crtHeroInfo));
    this.button(this.closeBtn, () => {
      HeroCtrl.closeHeroUi();
      this.onHide();
    }, EBtnSoundType.voice3);
  }

  private share(heroId: number, channel: number) {
    openFeature('ChatCtrl', 'send10411', heroId, channel);
    this.share_flag = !this.share_flag;
    this.cp32.visible = this.share_flag;
  }

  // ---- the hero

  setData(hero: HeroVo): void {
    const isFirst = !this.crtHeroInfo;
    this.crtHeroInfo = hero;
    const row = g.HeroCtrl.getHeroBaseByBaseId(hero.base_id);
    if (row) {
      this.cp19.text = row.position;
      this.cp18.source = HeroConst.getRealmIconUrl(hero.realm);
      this.careerImg.source = HeroConst.HERO_CAREER_SGC[hero.career];
      this.careerLabel.text = HeroConst.getCareerLabByCareer(hero.career);
      this._quailtyBg.source = 'wj_pz_bg1';
      this._quailtyImg.source = HeroConst.HERO_QUALITY_SGC[row.quality];
    }
    this._resonanceUI.data = row;
    setVisibleAndLayout(this.skinGp, !!g.HeroCtrl.getCurlModel().getSkinList(hero.base_id));
    this.showModel();
    this.neddScroTab = true;
    g.HeroCtrl.closeHeroUi();
    this.showHero(isFirst ? infoui : this.pages.key);
  }

  /** The player's heroes have changed: perhaps this one. */
  private uheroDt() {
    const hero = this.crtHeroInfo && g.HeroCtrl.getHeroDataByHeroId(this.crtHeroInfo.id);
    if (!hero) return;
    // What is chosen for his next star stays until he has it.
    if (hero.star !== this.crtHeroInfo!.star) g.HeroCtrl.closeHeroUi();
    this.crtHeroInfo = hero;
    if (hero.wakeLev !== this.lastWake) this.showModel();
    this.showHero(this.pages.key);
  }

  /** What can change while he is shown. */
  private showHero(key: string) {
    const { wakeLev, name, star, lock_status } = this.crtHeroInfo!;
    this.nameLabel.text = g.HeroCtrl.getHName(wakeLev, name);
    this.middleStar.starNum = star;
    this.showLock(lock_status === 1);
    if (g.RoleCtrl.getRoleInfo()) this.pages.setHero(this.crtHeroInfo!);
    this.showTab(this.tabLike(key));
    this.checkTabRed();
  }

  /** The same tab, if this hero has it too. */
  private tabLike(key: string): string {
    if (this.pages.indexOf(key) >= 0) return key;
    return key === starupui && this.pages.indexOf(SuperStar) >= 0 ? SuperStar : infoui;
  }

  private showModel() {
    const { base_id, wakeLev } = this.crtHeroInfo!;
    this.lastWake = wakeLev;
    this.figure.show(base_id, g.HeroCtrl.getSkinId(base_id), wakeLev);
  }

  private lockChanged(event: Notice<typeof HeroConst.HERO_LOCK_CHANGED_EVT>) {
    const { hero_id, status } = event.getData();
    if (hero_id === this.crtHeroInfo?.id) this.showLock(status === 1);
  }

  private showLock(isLocked: boolean) {
    this.cp4.visible = isLocked;
    this.cp5.visible = !isLocked;
  }

  // ---- tabs

  private selectTab(key: string) {
    g.HeroCtrl.closeHeroUi();
    this.showTab(key);
  }

  private showTab(key: string) {
    const hero = this.crtHeroInfo;
    if (!hero) return;
    this.pages.select(key, hero);
    if (this.neddScroTab) doScrollerHorizontalIndex(this.tabListScro, this.tabList, this.pages.indexOf(key), this.pages.tabWidth);
    this.neddScroTab = false;
    this.showBackground(key);
    this.leftBtnCon.visible = !wide.includes(key);
    this._resonanceUI.visible = !wide.includes(key) && !!this._resonanceUI.data?.group;
    this.heroModellCon.visible = !whole.includes(key);
    this.stoneGp.visible = this.sheetGp.visible = key !== MagicWeapon;
  }

  private showBackground(key: string) {
    const names = key === MagicWeapon
      ? ['HeroMagicWeaponUiBg', 'HeroMagicWeaponUiBg_up', 'HeroMagicWeaponUiBg_down'] : ['wj_pic_bj01', 'wj_top_bg_1', 'wj_bottom_bg1'];
    const [picture, above, below] = names.map(name => `assets/icon/hero1/${name}.jpg`);
    Object.assign(this.landscape, { picture, above, below });
  }

  private checkTabRed() {
    if (this.crtHeroInfo) this.pages.showReds(this.crtHeroInfo);
  }

  /** The player's means have changed: coin and experience, or what lies in the bag. */
  updateAsset(): void {
    for (const page of this.pages.visible) callFun('updateAsset', page);
    this.checkTabRed();
  }
  updateGoods(): void {
    for (const page of this.pages.visible) callFun('updateGoods', page);
    this.checkTabRed();
  }

  // ---- the guide

  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    if (!this.isLoadOver1) return undefined;
    this.validateNow();
    const target = heroTarget(step, this);
    if (target === 'later') return undefined;
    this.shownStep = step;
    if (target === 'done') return void this.onNextStep(step);
    this.guideData1 = undefined;
    return this.pointAt(target, step);
  }

  override onNextStep(step: GuideStep): void {
    const isShown = this.shownStep?.key === step.key;
    this.guideData1 = undefined;
    if (!isShown) return;
    this.shownStep = undefined;
    super.onNextStep(step);
  }
}
