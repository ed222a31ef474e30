import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Ease } from '../../../engine/ease.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { areFeaturesThere, g } from '../../../core/g.ts';
import { demoShield, update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import * as NCityConst from '../../../core/lists/NCityConst.ts';
import { REALM_CHANGED_EVT } from '../../../core/lists/VipConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { isShown, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { tweenMoveYLoop } from '../../../core/utils/tweens.ts';
import { hasCome } from '../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../guide/GuideCtrl.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import type { ActivityArea } from './activities/ActivityArea.ts';
import type { JingJieShowTaskUi } from './JingJieShowTaskUi.ts';
import type { Trainee } from './court/Trainee.ts';
import type { WoodenMan } from './court/WoodenMan.ts';
import { actionWays } from './ways.ts';

const { EActType, EFuncType } = NCityConst;

/** The buildings by number, and the function that opens each. */
const buildings = {
  [EFuncType.recruit]: FunOpenType.RECRUIT, [EFuncType.spiritAnimal]: FunOpenType.SPIRIT_ANIMAL, [EFuncType.arena]: FunOpenType.DFC,
  [EFuncType.shop]: FunOpenType.SHOP, [EFuncType.guild]: FunOpenType.GUILD, [EFuncType.combEquip]: FunOpenType.TIAN_GONG_LU,
};

/** The round buttons at the foot, and the function that opens each; the bag is always there. */
const actions: Partial<Record<keyof typeof EActType, number>> = {
  bag: 0, task: FunOpenType.TASK, xunbao: FunOpenType.DEMON_EXPLORE, friend: FunOpenType.FRIEND, rank: FunOpenType.RANK,
  email: FunOpenType.EMAIL, chat: FunOpenType.CHAT,
};
const actionNames = Object.keys(actions) as (keyof typeof EActType)[];

/** So many stand between the columns of activities: the strip turns by their width. */
const twoHouses = 492;

/** The height of an offer below the right column. */
const offerStep = 79;

/** The badges that hang on a key of the newer tree. */
const boundReds = {
  red1: RedType.Recruit_RedType, red2: RedType.ZzTab_SpiritAnimalMainUi, red6: RedType.TIANGONGLU_TOTAL,
  xunbaoRed: RedType.TanMi_Red, friendRed: RedType.friendIconRed, taskRed: RedType.main_task_type,
  recruitTenGp: RedType.Hero_recruit_RedType_ten,
};

/** The home city: its houses in the clouds, the heroes in the court, and the way to everything that the game offers. */
export class CityMainUi extends ViewUiBase {
  declare funcScroll: Scroller;
  /** Show that there are more houses to the left, and to the right, and lead there. */
  declare moreLeft: Group;
  declare moreRight: Group;
  declare moreLeftRed: Image;
  declare moreRightRed: Image;
  declare courtGroup: Group;
  declare woodenMan: WoodenMan;
  declare actGroup: ActivityArea;
  declare leftIconBg: Image;
  declare rightIconBg: Image;
  declare effectGroup: Group;
  /** The red envelope's button. */
  declare hbGroup: Group;
  declare hbPicture: Image;
  declare hbRed: Image;
  /** Leads to the questionnaire. */
  declare surveyGroup: Group;
  declare surveyPicture: Image;
  /** Leads to the dragon vein. */
  declare dgnGroup: Group;
  declare dgnPicture: Image;
  declare dgnRed: Image;
  declare godAnimalGroup: Group;
  declare godAnimalPicture: Image;
  declare godAnimalRed: Image;
  /** All of them, in rows. */
  declare offerGroup: Group;
  /** The reminders, and what holds them. */
  declare cp1: List;
  declare cp2: Group;
  /** Ten heroes can be called at once. */
  declare recruitTenGp: Group;
  declare jingJieTask: JingJieShowTaskUi;

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'CityMainUiSkin';
    this.vCtrl = g.CityCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addButtons();
    this.bindReds();
    this.openCourt();
    this.keepScrolled();
    this.follow();
    this.checkFunOpen();
    this.showReds();
    g.CityCtrl.initShowBtnList();
  }

  private addButtons() {
    for (const building of Object.keys(buildings)) {
      const part = this.getChildByName(`gp${building}`)!;
      this.addVTapLit(part, () => g.CityCtrl.selectFunc(Number(building)));
      this.vSRegUiClkEft(part, 1.1);
    }
    for (const name of actionNames) this.button(this.getChildByName(`${name}FunGp`)!, () => g.CityCtrl.selectAction(EActType[name]));
    this.button(this.hbGroup, () => g.CityCtrl.showHBUi());
    for (const name of ['dgn', 'godAnimal'] as const) this.button(this[`${name}Group`], () => g.CityCtrl.selectAction(EActType[name]));
    this.button(this.surveyGroup, () => g.CityCtrl.showSurevyView());
    this.button(this.moreLeft, () => this.turnStrip(-1));
    this.button(this.moreRight, () => this.turnStrip(1));
  }

  private bindReds() {
    for (const [name, key] of Object.entries(boundReds)) this.bindRedType(key, this.getChildByName(name)!);
    tweenMoveYLoop(this.recruitTenGp, 7, 120);
  }

  private openCourt() {
    const { courtGroup, woodenMan } = this;
    for (const one of this.places) one.target = woodenMan;
    this.showTrainees(g.CityCtrl.trainees);
    // Who stands further down stands before the others.
    for (const one of courtGroup.children) one.zIndex = one.y;
    // What is offered can be read and tapped wherever they are.
    this.offerGroup.parent!.zIndex = courtGroup.height;
    courtGroup.sortableChildren = true;
  }

  /** Where heroes train, the foremost first. */
  private get places(): Trainee[] {
    return [2, 1, 0].map(index => this.getChildByName(`trainee${index}`) as Trainee);
  }

  private showTrainees(heroes: readonly number[]) {
    for (const [index, place] of this.places.entries()) place.hero = heroes[index];
  }

  /** The buildings stand as they did when the player went away. */
  private keepScrolled() {
    this.validateNow();
    this.funcScroll.scrollH = g.CityCtrl.cityScrollH;
    this.addObjEvtLit(this.funcScroll, 'scroll', this.stripMoved, this);
    this.stripMoved();
  }

  /** What is far away moves less. */
  private stripMoved() {
    const { scrollH, contentWidth, width } = this.funcScroll;
    g.CityCtrl.cityScrollH = scrollH;
    this.effectGroup.x = scrollH * -.12;
    this.moreLeft.visible = scrollH > 40;
    this.moreRight.visible = scrollH < contentWidth - width - 40;
    this.markArrows();
  }

  /** Each arrow wears a badge for the houses that it leads to. */
  private markArrows() {
    const { funcScroll, moreLeftRed, moreRightRed } = this;
    const marks = Object.keys(buildings).map(building => this.getChildByName(`red${building}`)!).filter(isShown);
    const places = marks.map(mark => {
      const { x, y } = mark.localToGlobal(mark.width / 2);
      return funcScroll.globalToLocal(x, y).x;
    });
    moreLeftRed.visible = places.some(x => x < 0);
    moreRightRed.visible = places.some(x => x > funcScroll.width);
  }

  private turnStrip(way: number) {
    const { scrollH, contentWidth, width } = this.funcScroll;
    const goal = Math.max(0, Math.min(contentWidth - width, scrollH + way * twoHouses));
    removeTweens(this.funcScroll);
    tween(this.funcScroll).to({ scrollH: goal }, 450, Ease.quadOut);
  }

  private follow() {
    this.aDEvtLit(NCityConst.SHOW_ACTIVITY_BTN_EVT, this.showActivityBtns, this);
    const changes = [NCityConst.SET_ACTIVITY_BTN_TIME_EVT, NCityConst.SET_ACTIVITY_BTN_DESC_EVT, NCityConst.SET_ACTIVITY_BTN_RED_EVT];
    for (const event of changes) this.aDEvtLit(event, this.updateButtons, this);
    this.aDEvtLit(NCityConst.CITY_GUILD_WAR_SCOPE_EVT, event => this.actGroup.showWarScope(event.getData()), this);
    this.aDEvtLit(NCityConst.SHOW_EFFECT_EVT, this.startEffects, this);
    this.aDEvtLit(NCityConst.TRAINEES_EVT, event => this.showTrainees(event.getData()), this);
    this.aDEvtLit(NCityConst.CITY_RED_ENVELOPE_EVT, this.showEnvelope, this);
    this.aDEvtLit(NCityConst.SHOW_SURVEY_BTN_EVT, event => this.showSurvey(event.getData()), this);
    this.aDEvtLit(NCityConst.CITY_REMINDERS_EVT, this.showReminders, this);
    g.VipCtrl.addEventListener(REALM_CHANGED_EVT, this.showRealmTask, this);
    for (const event of [NCityConst.CITY_FOOT_BUTTON_RED_EVT, NCityConst.CITY_BUILDING_RED_EVT]) this.aDEvtLit(event, this.showReds, this);
    for (const event of [update_role_data, update_role_attribute]) g.RoleCtrl.addEventListener(event, this.roleChanged, this);
    g.GlobalCtrl.addEventListener(EventName.FEATURES_THERE, this.waysOpened, this);
    g.Schedule.timesCall(1000, 0, this.updateButtons, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const other of [g.RoleCtrl, g.VipCtrl, g.GlobalCtrl]) other.getCurlModel().removeListenersOf(this);
    for (const one of [this.recruitTenGp, this.hbPicture, this.funcScroll]) removeTweens(one);
    g.Schedule.removeTimesCallByCallback(this.updateButtons, this);
  }

  // ---- what is open, and what has news

  private roleChanged(event: Notice<typeof update_role_data | typeof update_role_attribute>) {
    if (event.type === update_role_data || event.getData() === 'lev') this.checkFunOpen();
  }

  private waysOpened() {
    this.checkFunOpen();
    this.startEffects();
  }

  /**
   * Locked buildings have grey plates; locked buttons leave their place to the others. Nothing that is
   * locked wears a badge.
   */
  private checkFunOpen() {
    const isOpen = (id: number) => g.FunOpenCtrl.check(id, false);
    for (const [building, id] of Object.entries(buildings)) {
      const isLocked = !isOpen(id);
      (this.getChildByName(`funBg${building}`) as Image).source = isLocked ? 'zc_artf_titleBg1' : 'zc_artf_titleBg';
      this.getChildByName(`marks${building}`)!.visible = !isLocked;
    }
    for (const name of actionNames) {
      const isHidden = name === 'rank' && g.GameConfig.iosAudit;
      setVisibleAndLayout(this.getChildByName(`${name}Gp`)!, isOpen(actions[name]!) && !isHidden);
    }
    this.showMedallion('dgn', isOpen(FunOpenType.DGN));
    this.showMedallion('godAnimal', isOpen(FunOpenType.GOD_ANIMAL));
    this.showRealmTask();
    this.resumeGuide();
  }

  /** Its picture comes with those of activities. */
  private showMedallion(name: 'dgn' | 'godAnimal', isOpen: boolean) {
    const isShown = isOpen && hasCome(actionWays[EActType[name]]);
    setVisibleAndLayout(this[`${name}Group`], isShown);
    if (isShown) this[`${name}Picture`].source = `zc_fun_${name}`;
  }

  /** What leads to the next realm. */
  private showRealmTask() {
    setVisibleAndLayout(this.jingJieTask, !!g.VipCtrl.vipInfo && g.FunOpenCtrl.check(FunOpenType.JINGJI_TASK, false));
    this.jingJieTask.data = g.VipCtrl.getCurShowTaskVo();
  }

  /** The badges that features push. */
  private showReds() {
    const isLit = (name: string) => g.RedCtrl.getRedDotIsShow(name);
    for (const name of ['email', 'rank', 'bag', 'chat', 'dgn', 'godAnimal'] as const) {
      this.getChildByName(`${name}Red`)!.visible = isLit(NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType[name]);
    }
    for (const building of [EFuncType.arena, EFuncType.guild]) {
      this.getChildByName(`red${building}`)!.visible = isLit(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + building);
    }
  }

  // ---- what the server has for the player

  private showReminders(event: Notice<typeof NCityConst.CITY_REMINDERS_EVT>) {
    const reminders = event.getData();
    this.cp1.dataProvider = new ArrayCollection(reminders);
    this.cp2.visible = reminders.length > 0 && !demoShield;
  }

  /** It swells as long as it can be taken. */
  private showEnvelope(event: Notice<typeof NCityConst.CITY_RED_ENVELOPE_EVT>) {
    const [, isShown, isRed] = event.getDataArray();
    setVisibleAndLayout(this.hbGroup, isShown);
    this.hbRed.visible = isRed;
    removeTweens(this.hbPicture);
    Object.assign(this.hbPicture, { scaleX: 1, scaleY: 1 });
    if (isRed) tween(this.hbPicture, { loop: true }).to({ scaleX: .8, scaleY: .8 }, 500).to({ scaleX: 1, scaleY: 1 }, 500);
  }

  /** The two that live in the landscape: each has a place of its own. What players need comes before them. */
  private startEffects() {
    if (!areFeaturesThere()) return;
    NCityConst.CITY_EFFECT_CONST.forEach((id, index) => {
      const place = this.effectGroup.getChildAt(index) as Group;
      if (!place.numChildren) loopEffect(place, id);
    });
  }

  /** Its picture comes with those of other activities, for which the city doesn't wait. */
  private showSurvey(isShown: boolean) {
    setVisibleAndLayout(this.surveyGroup, isShown);
    if (isShown) this.surveyPicture.source = 'zc_fun_survey';
  }

  // ---- activities

  private showActivityBtns(event: Notice<typeof NCityConst.SHOW_ACTIVITY_BTN_EVT>) {
    this.actGroup.show(event.getData());
    this.frameColumns();
    this.resumeGuide();
  }

  private updateButtons() {
    this.actGroup.update();
    this.frameColumns();
    this.markArrows();
  }

  /** Each column lies on a scroll. What else stands at the edges makes way for it. */
  private frameColumns() {
    const { leftIconBg, rightIconBg, offerGroup, actGroup } = this;
    const [leftEnd, rightEnd] = [actGroup.endOf(2), actGroup.endOf(3)];
    Object.assign(leftIconBg, { visible: leftEnd > 0, height: leftEnd + 64 });
    Object.assign(rightIconBg, { visible: rightEnd > 0, height: rightEnd + 64 });
    this.moreLeft.x = leftEnd > 320 ? 112 : 0;
    this.moreRight.x = rightEnd > 320 ? -112 : 0;
    this.moreRight.y = this.moreRight.x && Math.max(0, this.endOfBlock());
    const topIn = (part: DisplayObject, end = 0) => {
      const { x, y } = part.localToGlobal(0, end);
      return offerGroup.parent!.globalToLocal(x, y).y;
    };
    const top = Math.max(0, topIn(rightIconBg, rightEnd + 66));
    // Below a long column there is no room for all of them: then they stand beside it, in a row.
    const isCrowded = top + this.offerRows * offerStep > topIn(this.jingJieTask.parent!);
    offerGroup.y = isCrowded ? 12 : top;
    if (isCrowded === (this.currentState === 'crowded')) return;
    this.currentState = isCrowded ? 'crowded' : undefined;
    this.validateNow();
  }

  /** The questionnaire and the red envelope share one: so what floats at the edge below them finds room. */
  private get offerRows(): number {
    const { hbGroup, surveyGroup, godAnimalGroup, dgnGroup } = this;
    return [[hbGroup, surveyGroup], [godAnimalGroup], [dgnGroup]].filter(row => row.some(isShown)).length;
  }

  /** How far the block of activities reaches down over the arrow beside the right column. */
  private endOfBlock() {
    const { x, y } = this.actGroup.localToGlobal(0, this.actGroup.endOf(1) + 14);
    return this.moreRight.parent!.globalToLocal(x, y).y;
  }

  // ---- the guide

  /** A step waits until its part shows. A house comes to the middle. */
  override guideProgress(step: GuideStep) {
    this.guideData1 = step;
    this.validateNow();
    const target = g.GuideCtrl.getTarget(step, this);
    if (target && !this.showsPart(target)) return undefined;
    if (target && this.funcScroll.contains(target)) this.centre(target);
    return super.guideProgress(step);
  }

  private showsPart(part: DisplayObject): boolean {
    return part === this || part.visible && this.showsPart(part.parent!);
  }

  private centre(house: DisplayObject) {
    const { x, y } = house.localToGlobal(house.width / 2);
    this.funcScroll.scrollH += this.funcScroll.globalToLocal(x, y).x - this.funcScroll.width / 2;
  }

  /** What a step has waited for may show now. */
  private resumeGuide() {
    if (this.guideData1 && g.GuideCtrl.isGuideIng) this.guideProgress(this.guideData1);
  }
}
