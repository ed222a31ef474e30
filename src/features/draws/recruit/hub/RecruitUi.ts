/*
 * Shows the hero recruiting page, where one of three pools is open at a time. The open pool is a
 * key into a table of skin state, purses, hero and draw count, and from it both the page and the
 * request of a draw are made. Events of the controller bring in the free draw, the countdown, the
 * points and the guarantee, while changes to the bag, the role or the office repaint the page.
 * Those last listeners live only between showing and hiding, and the others are set once at
 * creation.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Shape } from '../../../../engine/display/Shape.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { bagChanged } from '../../../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import { getRealmArr, HeroModelScale } from '../../../../core/lists/HeroConst.ts';
import * as RecruitConst from '../../../../core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { RECRUIT_SUCCESS_EVT } from '../../office/GnrlConst.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import * as Props from '../../../../ui/item/PropsConst.ts';
import { pie } from '../../../../ui/parts/pie.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { tabType as shopTab } from '../../../../core/lists/ShopConst.ts';
import { Gathering } from './Gathering.ts';
import { showDesView, showPointView } from './popups.ts';

const { ERecruitType, RECRUIT_TEN_COUNT } = RecruitConst;
const { friend, famous, point } = ERecruitType;

/**
 * The table below is keyed by this union, so a further pool needs a member here and a row there,
 * or it does not compile.
 */
type PoolType = typeof friend | typeof famous | typeof point;

interface Pool {
  /** The skin's state. */
  state: string;
  /**
   * Goes to `showPurses` on every repaint, so the purses change together with the pool.
   */
  money: [left: number, right: number];
  /** Who stands on the altar. */
  hero: number;
  /** How many "many" are, and the badge of the button for them. */
  many: number;
  red: string;
}

/** Those of friendship, of fame, and of the factions. */
const pools: Record<PoolType, Pool> = {
  [friend]: {
    state: 'friend', money: [Props.BASE_ID_ENERGY, Props.BASE_ID_GOLD], hero: 302020, many: RECRUIT_TEN_COUNT, red: RedType.Hero_recruit_friend_Red,
  },
  [famous]: {
    state: 'famous', money: [Props.BASE_ID_GJ_RECRUIT_ID, Props.BASE_ID_GOLD], hero: 302020, many: RECRUIT_TEN_COUNT, red: RedType.Hero_recruit_RedType_ten,
  },
  [point]: {
    state: 'realm', money: [Props.BASE_ID_REALM_RECRUIT_ID, Props.BASE_ID_JADE], hero: 304010, many: 5, red: RedType.Hero_recruit_type_realm,
  },
};

/** In the order of the factions. */
const realmIcons = ['fbzm_icon_mo', 'fbzm_icon_xian', 'fbzm_icon_ni', 'fbzm_icon_yi'];

/** Heroes are recruited: for friendship, for fame, or of a faction. */
export class RecruitUi extends ViewUiBase {
  declare heroGroup: Group;
  declare effeGroup0: Group;
  declare effeGroup1: Group;
  declare effeGroup2: Group;
  declare describeBtn: Group;
  declare exchangeGp: Group;
  /** Leads to the general office, from its level on. */
  declare officeGp: Group;
  declare pointGp: Group;
  /**
   * Its width gives the radius of the ring, and the pie drawn by `showPoints` is its mask.
   */
  declare pointMask: Image;
  declare pointLab: Label;
  declare realmList: List;
  /** The buttons of the pools. */
  declare tageGroup: Group;
  declare btnGp2: Group;
  declare btnGp3: Group;
  declare btnGp4: Group;
  declare freeTime2: Label;
  declare targetNum3: Label;
  declare oneCost: Group;
  declare oneBtnGp: Group;
  declare oneBtn: Button;
  declare oneBtnRed: Image;
  declare multiBtnGp: Group;
  declare multiBtn: Button;
  declare multiBtnRed: Image;
  declare checkBtn: CheckBox;
  /**
   * Must be a key of `pools`, since the page, the hero and the draw all look their row up by it
   * without a check.
   */
  select_type_index: PoolType = famous;
  /**
   * Set by event whichever pool is open, but it counts only while the pool of fame is chosen.
   */
  isFreeRecruit = false;
  /** The faction that is summoned. */
  cur_select_realm = 0;
  private gathering!: Gathering;
  private heroBones?: BonesAni;
  /**
   * Kept between updates, so that `showPoints` can hand the old shape back to `pie`.
   */
  private pointPie?: Shape;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'RecruitUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.gathering = new Gathering([this.effeGroup0, this.effeGroup1, this.effeGroup2]);
    // Only the index of each faction is used: the first takes the first icon, so both lists must
    // keep the same order.
    this.realmList.dataProvider = new ArrayCollection(getRealmArr().map((_, index) => realmIcons[index]));
    this.realmList.selectedIndex = 0;
    // Factions count from 1 and the list from 0, so index 0 is faction 1. The value 0 is left to
    // mean that none is chosen, which `draw` refuses.
    this.cur_select_realm = 1;
    // Bound once, unlike the badge of the other button, which `updateView` binds again because it
    // differs between pools.
    this.bindRedType(RedType.Recruit_RedType_free, this.oneBtnRed);
    this.answerTaps();
    this.followModel();
    for (const [badge, red] of [
      [this.btnGp2, RedType.Hero_recruit_type_friend], [this.btnGp3, RedType.Hero_recruit_type_famous], [this.btnGp4, RedType.Hero_recruit_type_realm],
      [this.pointGp, RedType.Hero_recruit_point_red],
    ] as const) this.bindRedType(red, badge.getChildByName('red')!);
  }

  private answerTaps() {
    // The count for the second button is looked up at the tap, so it follows the pool: 5 for the
    // factions, `RECRUIT_TEN_COUNT` for the others.
    const taps: [DisplayObject, () => void][] = [
      [this.btnGp2, () => this.select(friend)], [this.btnGp3, () => this.select(famous)], [this.btnGp4, () => this.select(point)],
      [this.oneBtn, () => this.draw(1)], [this.multiBtn, () => this.draw(pools[this.select_type_index].many)],
    ];
    for (const [part, act] of taps) this.addVTapLit(part, act);
    this.vRegUiClkEft(this.oneBtnGp, this.multiBtnGp);
    this.button(this.describeBtn, () => showDesView(this.select_type_index));
    this.button(this.pointGp, showPointView);
    this.button(this.exchangeGp, () => openFeature('ShopCtrl', 'openShopUi', shopTab.Exchange));
    this.button(this.officeGp, () => g.GnrlCtrl.openMainUi());
    this.addObjEvtLit(this.realmList, 'change', () => this.cur_select_realm = this.realmList.selectedIndex + 1, this);
    // The choice is kept in the controller, not in the page, and `updateView` reads it back into
    // the box.
    this.addObjEvtLit(this.checkBtn, 'change', () => g.RecruitCtrl.no_tips_recruit_eff = this.checkBtn.selected, this);
  }

  private followModel() {
    this.aDEvtLit(RecruitConst.UPDATE_FREE_VIEW_EVT, event => {
      // What the view needs stands second in the event's data, as it does for the time and the
      // guarantee below.
      this.isFreeRecruit = event.getDataArray()[1];
      this.updateView();
    }, this);
    this.aDEvtLit(RecruitConst.UPDATE_TIME_VIEW_EVT, event => this.freeTime2.text = event.getDataArray()[1], this);
    this.aDEvtLit(RecruitConst.UPDATE_POINT_VIEW_EVT, event => this.showPoints(...event.getDataArray()), this);
    this.aDEvtLit(RecruitConst.RECRUIT_GUARANTEE_EVT, event => this.targetNum3.text = `${event.getDataArray()[1]}`, this);
    // Comes before a draw's result with a function that carries on. If the effects are switched
    // off it is called at once, otherwise it is handed to the gathering; when `isOver` is set
    // nothing is played.
    this.aDEvtLit(RecruitConst.VIEW_VISIBLE_EVT, event => {
      const [isOver, goOn] = event.getDataArray();
      if (isOver) return;
      if (g.RecruitCtrl.no_tips_recruit_eff) goOn?.();
      else this.gathering.play(goOn);
    }, this);
  }

  override onShow(): void {
    super.onShow();
    g.RecruitCtrl.isHeroPageShown = true;
    // These three listeners sit on other controllers, so `leave` has to remove each with the same
    // event, method and owner.
    g.BackpackCtrl.addEventListener(bagChanged, this.updateView, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.updateView, this);
    g.GnrlCtrl.addEventListener(RECRUIT_SUCCESS_EVT, this.updateView, this);
    const wanted = g.RecruitCtrl.cur_open_recruit_type;
    // A type without a row in `pools` falls back to the pool of fame, so the lookups that follow
    // find a row.
    this.select_type_index = wanted in pools ? wanted as PoolType : famous;
    this.updateView();
    this.showHero();
    if (!g.RecruitCtrl.no_tips_recruit_eff) this.gathering.prepare();
  }

  /** Another tab shows. */
  override onHide(): void {
    this.leave();
  }

  /**
   * Serves both hiding and destroying, so the controllers hold no listener of a page that is
   * destroyed while it shows.
   */
  private leave() {
    g.RecruitCtrl.isHeroPageShown = false;
    g.BackpackCtrl.removeEventListener(bagChanged, this.updateView, this);
    g.RoleCtrl.removeEventListener(update_role_attribute, this.updateView, this);
    g.GnrlCtrl.removeEventListener(RECRUIT_SUCCESS_EVT, this.updateView, this);
    this.gathering.leave();
  }

  override onDestroy(): void {
    this.leave();
    // The mask is let go before its shape is destroyed, so the image does not point at a dead one.
    this.pointMask.mask = null;
    this.pointPie?.destroy();
    this.gathering.destroy();
    this.heroBones?.destroy();
    super.onDestroy();
  }

  // ---- the pools

  private select(type: PoolType) {
    // A tap on the open pool ends here, so neither the page nor the hero is built again.
    if (type === this.select_type_index) return;
    // The controller remembers the type too, and `onShow` reads it, so the page comes back with
    // the same pool.
    this.select_type_index = g.RecruitCtrl.cur_open_recruit_type = type;
    this.updateView();
    this.showHero();
  }

  /**
   * Sets everything that depends on the pool from scratch, so it can run after any event and in
   * any order. The hero is left out, since it changes only with the pool.
   */
  private updateView() {
    const { state, money, many, red } = pools[this.select_type_index];
    this.currentState = state;
    // The office belongs to the faction pool and the points to the other two, so the two buttons
    // never show together.
    this.officeGp.visible = this.select_type_index === point && g.FunOpenCtrl.check(FunOpenType.JIANG_JUN_FU, false);
    this.pointGp.visible = this.select_type_index !== point && !g.GameConfig.isShieldCharge;
    // A waiting free draw changes nothing in the other pools: there the button still reads 招募1次
    // and the cost stays visible.
    const isFree = this.select_type_index === famous && this.isFreeRecruit;
    this.oneBtn.label = isFree ? '本次免费' : '招募1次';
    this.oneCost.visible = !isFree;
    this.multiBtn.label = `招募${many}次`;
    this.bindRedType(red, this.multiBtnRed);
    for (const [type, button] of [[friend, this.btnGp2], [famous, this.btnGp3], [point, this.btnGp4]] as const) {
      const isChosen = type === this.select_type_index;
      // The chosen button stands at full size without its mask, and the other two shrink to 0.8
      // and are covered.
      button.scaleX = button.scaleY = isChosen ? 1 : .8;
      button.getChildByName('btnMask')!.visible = !isChosen;
    }
    this.checkBtn.selected = g.RecruitCtrl.no_tips_recruit_eff;
    g.RecruitCtrl.showPurses(...money);
  }

  private showHero() {
    const { hero } = pools[this.select_type_index];
    // The earlier animation goes in and the returned one takes its place in the field, so
    // `onDestroy` has one to destroy. If none comes back, nothing is added.
    this.heroBones = g.GlobalCtrl.getHBonesAni(
      this.heroBones, hero, 5, g.HeroCtrl.getSkinId(hero), 0, undefined, HeroModelScale.ui_scale_big,
    );
    if (this.heroBones) this.heroGroup.addChild(this.heroBones);
  }

  /** The ring around them fills. */
  private showPoints(points: number, most: number) {
    this.pointLab.text = `${points}/${most}`;
    const radius = this.pointMask.width / 2;
    // With 30 of 120 points a quarter of the ring is filled, and a `most` of 0 gives 0 instead of
    // a division by zero. The pie is centred by half the width both ways, which fits a square
    // mask.
    this.pointPie = Object.assign(pie(radius, most ? points / most : 0, this.pointPie), { x: this.pointMask.x + radius, y: this.pointMask.y + radius });
    // Put beside the image, because its position was worked out in the coordinates of that parent.
    this.pointMask.parent!.addChild(this.pointPie);
    this.pointMask.mask = this.pointPie;
  }

  // ---- drawing

  private draw(count: number) {
    const type = this.select_type_index;
    // Factions are drawn through the general controller, which needs the faction and the count.
    // The other pools go through the recruit controller by type.
    if (type === point) {
      if (!this.cur_select_realm) return g.ViewMgr.showTips('请先选择一个阵营');
      return g.GnrlCtrl.send30301(this.cur_select_realm, count);
    }
    // The count is tested first, so a free draw is used up only by a single one, and only in the
    // pool of fame.
    if (count > 1) g.RecruitCtrl.tenRecruit(type);
    else if (type === famous && this.isFreeRecruit) g.RecruitCtrl.freeRecruit(type);
    else g.RecruitCtrl.onceRecruit(type);
  }
}
