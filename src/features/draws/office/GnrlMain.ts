import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { Landscape } from '../../../ui/parts/Landscape.ts';
import { GnrlTabItem } from '../../../ui/tabs/GnrlTabItem.ts';
import { OFFICE_PAGE_EVT, officePage, ZHYID_SGC, ZXLID_SGC } from './GnrlConst.ts';
import { GnrlMth } from './GnrlMth.ts';
import { GnrlSmn } from './GnrlSmn.ts';

/** By `officePage`. */
const pages = [GnrlSmn, GnrlMth];
/** Steps of guides that name a part of the page of summons begin so. */
const toSummons = 'GeneralOfficeSummonUi_group_';
/** So much higher the hall stands behind a swap, over whose foot heroes are listed. */
const swapLift = 200;

/** The general office: heroes of a faction are summoned, or swapped for others of theirs. */
export class GnrlMain extends ViewUiBase {
  declare landscape: Landscape;
  declare upGroup: Group;
  declare pageGroup: Group;
  declare itemGroup1: Group;
  declare itemGroup2: Group;
  declare summonLab: Label;
  declare swapLab: Label;
  declare jadeLab: Label;
  declare shopBtn: Group;
  declare helpBtn: Group;
  declare closeBtn: Button;
  private readonly pages = new Pages(() => this.pageGroup, index => filling(new pages[index]()));
  private tabs: GnrlTabItem[] = [];
  /** A guide's step that waits for the page of summons. */
  private waiting?: GuideStep;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.GnrlCtrl;
    this.skinName = 'GnrlMainSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.upGroup.y += g.GameWorld.haireHeight;
    // Behind a swap the foot of the hall shows in windows of any height.
    this.landscape.bottomBg.source = 'resource/assets/ui/generalOffice/jjf_bg_zhaohuan_xia.jpg';
    this.tabs = [this.itemGroup1, this.itemGroup2].map((part, index) =>
      Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.select(one) }));
    this.button(this.shopBtn, () => g.GnrlCtrl.openShopUi());
    this.button(this.helpBtn, () => g.GnrlCtrl.clkHelp());
    this.button(this.closeBtn, () => g.GnrlCtrl.closeMainUi(), EBtnSoundType.voice3);
    this.addObjEvtLit(g.BackpackCtrl.getCurlModel(), bagChanged, this.count, this);
    for (const event of [update_role_attribute, update_role_data]) this.addObjEvtLit(g.RoleCtrl.getCurlModel(), event, this.count, this);
    this.aDEvtLit(OFFICE_PAGE_EVT, event => this.select(event.getData()), this);
    this.count();
  }

  private count() {
    this.summonLab.text = `${g.PropsCtrl.findGoodsNum(ZXLID_SGC)}`;
    this.swapLab.text = `${g.PropsCtrl.findGoodsNum(ZHYID_SGC)}`;
    this.jadeLab.text = `${g.RoleCtrl.getRoleInfo()?.jade ?? 0}`;
  }

  private select(index: number) {
    for (const tab of this.tabs) tab.setSelect(tab.index === index);
    this.landscape.verticalCenter = index === officePage.swap ? -swapLift : 0;
    this.pages.select(index);
    if (index === officePage.summon && this.waiting) this.guideProgress(this.waiting);
  }

  /** Guides point at parts of the page of summons, and wait until it shows. */
  override guideProgress(step: GuideStep) {
    if (!step.targetPath.startsWith(toSummons)) return super.guideProgress(step);
    const page = this.pages.get(officePage.summon);
    this.waiting = page ? undefined : step;
    const target = g.GuideCtrl.getTarget(step.targetPath.slice(toSummons.length), page);
    return target && this.pointAt(target, step);
  }

  override onDestroy(): void {
    this.pages.destroy();
    for (const tab of this.tabs) tab.destroy();
    super.onDestroy();
  }
}
