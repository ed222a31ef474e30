import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { PageBase } from '../../../core/view/PageBase.ts';
import { CONVERSION_COPIES_EVT, FUSION_ENTRY_TAPPED_EVT, HERO_CONVERTED_EVT, hFViewDtType } from '../hero/HeroFuseConst.ts';
import { ComHeroHeadSlot } from '../../../ui/heads/ComHeroHeadSlot.ts';
import { itemType } from '../../../ui/heads/NComHeroHeadConst.ts';
import { BASE_ID_HEROTRAN } from '../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { arrivalTime } from './flyCard.ts';
import { awaited, type FusionSpot } from './FusionSpot.ts';
import type { SavedCopies, TappedRecord } from './records.ts';

/** Copies that are given have so many stars. */
const copyStar = 5;

/** Turns a hero into another of his faction: him on the left, who he will be on the right, and below them what it takes. */
export class ConversionPage extends PageBase {
  declare mainSpot: FusionSpot;
  declare resultSpot: FusionSpot;
  /** Shows until somebody is chosen; then what it takes. */
  declare hintLabel: DisplayObject;
  declare costGroup: Group;
  /** The hero, one of those who are given, and who he will be. */
  declare head0: Group;
  declare head1: Group;
  declare head2: Group;
  declare heroLabel: Label;
  declare copyLabel: Label;
  declare resultLabel: Label;
  declare countLabel: Label;
  declare addBtn: Group;
  declare plusImg: DisplayObject;
  declare tranBtn: Button;
  declare priceImg: CustomImage;
  /** The player's pills, and where he gets more. */
  declare pillImg: CustomImage;
  declare pillLabel: Label;
  declare pillBtn: Group;
  private itemSList: ComHeroHeadSlot[] = [];
  /** Who comes next, on the left and on the right. */
  private readonly arrivals = [{}, {}];

  constructor() {
    super();
    this.vCtrl = g.HeroFuseCtrl;
    this.skinName = 'ConversionPageSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemSList = [this.head0, this.head1, this.head2].map(part => new ComHeroHeadSlot(part));
    for (const head of this.itemSList) head.setType(itemType.heroTran);
    const icon = `item/${g.PropsCtrl.getItemDataConfigByBaseId(BASE_ID_HEROTRAN)?.icon}.png`;
    for (const image of [this.priceImg, this.pillImg]) this.addLoadIcon(image, icon);
    this.button(this.addBtn, this.cliAddBtn);
    this.button(this.tranBtn, () => g.HeroFuseCtrl.cliTranBtn());
    this.button(this.pillBtn, () => g.HeroFuseCtrl.goAddBtn());
    this.aDEvtLit(FUSION_ENTRY_TAPPED_EVT, event => this.visible && this.clickHeroItem(event.getData()), this);
    this.aDEvtLit(CONVERSION_COPIES_EVT, event => this.upTranNum(event.getData()), this);
    this.aDEvtLit(HERO_CONVERTED_EVT, this.onShow, this);
    g.BackpackCtrl.addEventListener(bagChanged, this.countPills, this);
  }

  /** Nobody is chosen. */
  override onShow(): void {
    super.onShow();
    for (const one of this.arrivals) removeTweens(one);
    this.mainSpot.await(awaited.anybody);
    this.resultSpot.clear();
    this.hintLabel.visible = true;
    this.costGroup.visible = this.tranBtn.visible = false;
    this.countPills();
  }

  private countPills() {
    this.pillLabel.text = `${g.HeroFuseCtrl.countPills()}`;
  }

  private clickHeroItem(hero: TappedRecord) {
    this.hintLabel.visible = false;
    this.costGroup.visible = this.tranBtn.visible = true;
    this.itemSList[0].updateData({ base_id: hero.base_id, star: hero.star, realm: hero.realm });
    this.heroLabel.text = hero.tName;
    this.tranBtn.label = `    ${hero.tCfg!.loss[0].num} 转 化`;
    // What was chosen for another of his kind still holds.
    if (!g.HeroFuseCtrl.sTIdlist.length) this.upTranNum({ num: 0, id: 0 });
    this.mainSpot.hidePicture();
    this.follow(0, () => this.mainSpot.show(hero));
  }

  private follow(side: number, come: () => void) {
    removeTweens(this.arrivals[side]);
    tween(this.arrivals[side]).wait(arrivalTime).call(come);
  }

  // ---- who is given for it

  private cliAddBtn() {
    const { hBData: hero } = g.HeroFuseCtrl;
    if (!hero?.tCfg) return g.ViewMgr.showTips('请选择要转化的修士！');
    const { realm, five_num: num, wake_lev: wakeLev } = hero.tCfg;
    g.HeroFuseCtrl.opHCUiFun({ type: hFViewDtType.tran, listIndex: -1, base_id: 0, star: copyStar, realm, num, wakeLev });
  }

  private upTranNum({ num, id, hero_base, tName = '' }: SavedCopies) {
    const { hBData: hero } = g.HeroFuseCtrl;
    if (!hero?.tCfg) return;
    const { five_num, star, realm, wake_lev: wakeLev } = hero.tCfg;
    const [, copy, result] = this.itemSList;
    copy.updateData(hero_base && { base_id: id, star: copyStar, realm });
    result.updateData(hero_base && { base_id: id, star, realm });
    this.countLabel.text = `${num}/${five_num}`;
    this.plusImg.visible = num < five_num;
    this.copyLabel.text = hero_base?.name ?? '选择材料修士';
    this.copyLabel.style = hero_base ? 'newfontStyle25' : 'newfontStyle28';
    this.resultLabel.text = tName;
    removeTweens(this.arrivals[1]);
    if (hero_base) this.follow(1, () => this.resultSpot.show({ base_id: id, star, realm, wakeLev, tName }));
    else this.resultSpot.await(awaited.result);
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(bagChanged, this.countPills, this);
    for (const one of this.arrivals) removeTweens(one);
    for (const head of this.itemSList) head.destroy();
    this.mainSpot.destroy();
    this.resultSpot.destroy();
    super.onDestroy();
  }
}
