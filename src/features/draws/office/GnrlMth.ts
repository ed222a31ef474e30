import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { HEROES_CHANGED_EVT } from '../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { arrivalTime, flyCard } from '../../heroes/fusion/flyCard.ts';
import { awaited, type FusionSpot } from '../../heroes/fusion/FusionSpot.ts';
import { FilterButtons } from '../../heroes/hero/filters/FilterButtons.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { HeroItemSlot } from '../../../ui/heads/HeroItemSlot.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import { OFFICE_SWAP_EVT, OFFICE_SWAP_HERO_CHOSEN_EVT, OFFICE_SWAPPABLE_HEROES_EVT, type Swap, ZHCS_SGC, ZHYID_SGC } from './GnrlConst.ts';

/** Light in which the new hero appears. */
const revealEffect = 1000029;

/** A hero who can be swapped. */
export class GnrlHeroRndr extends VRdBase<HeroVo | undefined> {
  declare item0: Group;
  private readonly slot: HeroItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'GnrlHeroRndrSk';
    this.slot = this.hold(Object.assign(new HeroItemSlot(this.item0), { wayType: EWayType.generalOfficeUi }));
  }

  protected override dataChanged(): void {
    this.slot.updateData(this.data);
  }
}

/** Swaps a hero for another of his faction: he stands on the left, whoever comes on the right, until the player keeps one of them. */
export class GnrlMth extends PageBase {
  declare leftItem: FusionSpot;
  declare rightItem: FusionSpot;
  /** Shows until somebody is chosen. */
  declare hintLabel: DisplayObject;
  declare quxiaoBtn: Button;
  declare baocunBtn: Button;
  declare zhihuanBtn: Button;
  declare costGroup: Group;
  declare costLabel: Label;
  declare realm0: Group;
  declare realm1: Group;
  declare realm2: Group;
  declare realm3: Group;
  declare realm4: Group;
  declare scroller: Scroller;
  declare heroList: List;
  declare emptyLabel: DisplayObject;
  declare flightGroup: Group;
  private readonly heroes = new ArrayCollection<HeroVo>();
  private realms!: FilterButtons;
  private selectHeroData: HeroVo | null = null;
  /** Who was tapped stands here a moment later. */
  private readonly arrival = {};

  constructor() {
    super();
    this.vCtrl = g.GnrlCtrl;
    this.skinName = 'GnrlMthSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroList.itemRenderer = GnrlHeroRndr;
    this.heroList.dataProvider = this.heroes;
    this.realms = new FilterButtons([this.realm0, this.realm1, this.realm2, this.realm3, this.realm4]);
    this.realms.show(0);
    this.realms.all.forEach((part, index) => this.button(part, () => this.filter(index)));
    const withChosen = (act: (id: number) => void) => () => this.selectHeroData && act(this.selectHeroData.id);
    this.button(this.zhihuanBtn, withChosen(id => g.GnrlCtrl.send30303(id)));
    this.button(this.baocunBtn, withChosen(id => g.GnrlCtrl.send30304(id)));
    this.button(this.quxiaoBtn, withChosen(id => g.GnrlCtrl.send30305(id)));
    this.aDEvtLit(OFFICE_SWAPPABLE_HEROES_EVT, event => this.list(event.getData()), this);
    this.aDEvtLit(OFFICE_SWAP_HERO_CHOSEN_EVT, event => this.choose(event.getData()), this);
    this.aDEvtLit(OFFICE_SWAP_EVT, event => this.show(event.getData()), this);
    this.addObjEvtLit(g.HeroCtrl.getCurlModel(), HEROES_CHANGED_EVT, () => this.visible && g.GnrlCtrl.listSwappable(this.realms.chosen), this);
    this.addObjEvtLit(g.BackpackCtrl.getCurlModel(), bagChanged, this.showCost, this);
    this.show({ heroDt: null, bId: 0, isCancel: false, isSave: false, isMthBack: false });
    this.realms.choose(0);
  }

  override onShow(): void {
    super.onShow();
    this.filter(this.realms.chosen);
    g.GnrlCtrl.send30302();
  }

  // ---- the list

  private filter(realm: number) {
    this.realms.choose(realm);
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    g.GnrlCtrl.listSwappable(realm);
  }

  private list(heroes: HeroVo[]) {
    this.heroes.source = heroes;
    this.emptyLabel.visible = !heroes.length;
  }

  private choose({ heroDt }: Swap) {
    const row = (this.heroList.children as GnrlHeroRndr[]).find(({ data }) => data?.id === heroDt?.id);
    if (row && heroDt) flyCard(heroDt, row, this.leftItem, this.flightGroup);
    this.selectHeroData = heroDt;
    this.leftItem.hidePicture();
    removeTweens(this.arrival);
    tween(this.arrival).wait(arrivalTime).call(() => this.show({ heroDt, bId: 0, isCancel: false, isSave: false, isMthBack: false }));
  }

  // ---- the two

  private show({ heroDt, bId, isCancel, isSave, isMthBack }: Swap) {
    removeTweens(this.arrival);
    this.selectHeroData = heroDt;
    if (heroDt) this.leftItem.show({ ...heroDt, tName: g.HeroCtrl.getHName(heroDt.wakeLev, heroDt.name) });
    else this.leftItem.await(awaited.anybody);
    const next = g.HeroCtrl.getHeroBaseByBaseId(bId);
    if (heroDt && next) this.rightItem.show({ base_id: bId, star: heroDt.star, realm: next.realm, tName: next.name });
    else if (heroDt) this.rightItem.await(awaited.result);
    else this.rightItem.clear();
    if (heroDt) for (const spot of next ? [this.leftItem, this.rightItem] : [this.leftItem]) spot.showLevel(heroDt.lev);
    if (isMthBack) this.rightItem.flash(revealEffect, 2);
    this.hintLabel.visible = !heroDt;
    this.quxiaoBtn.visible = isCancel;
    this.baocunBtn.visible = isSave;
    this.zhihuanBtn.visible = this.costGroup.visible = !!heroDt && !bId;
    this.showCost();
  }

  private showCost() {
    const cost = ZHCS_SGC[this.selectHeroData?.star ?? 0] ?? 0;
    const held = g.PropsCtrl.findGoodsNum(ZHYID_SGC);
    Object.assign(this.costLabel, { text: `${held}/${cost}`, textColor: held >= cost ? 0xffffff : 0xff6b5a });
  }

  override onDestroy(): void {
    removeTweens(this.arrival);
    disposeDataGroup(this.heroList);
    for (const spot of [this.leftItem, this.rightItem]) spot.destroy();
    super.onDestroy();
  }
}
