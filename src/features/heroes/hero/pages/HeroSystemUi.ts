import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { HERO_BADGES_EVT, HERO_ROOM_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { filling, Pages } from '../../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { HHBUi } from '../handbook/HHBUi.ts';
import { HBagUi } from './HBagUi.ts';

/** Its pages, in the order of their tabs. */
const pages: { name: string; Page: new () => ViewUiBase; isRed(): boolean }[] = [
  { name: '修士', Page: HBagUi, isRed: () => g.HeroCtrl.heroSystemRed },
  { name: '图鉴', Page: HHBUi, isRed: () => g.HeroCtrl.isShowHeroTuJianReds() },
];

/** The steps of a guide that point at one of the first heroes, or at the first one of the team who can gain a star. */
const guidedHero = /^HeroBagUi_itemGroup_(?:item)?([1-4]|rising)$/;

/** All heroes: those whom the player has, and the handbook. */
export class HeroSystemUi extends ViewUiBase {
  declare tabList: List;
  declare uiGroup: Group;
  /** How many heroes there are, and for how many there is room. */
  declare numLabel: Label;
  /** Line-ups that others recommend. */
  declare glBtn: Group;
  declare glRed: Image;
  private readonly tabs = new ArrayCollection<CustomTab & { indexId: number }>();
  private readonly pages = new Pages(() => this.uiGroup, index => Object.assign(filling(new pages[index].Page()), { vCtrl: g.HeroCtrl }));

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HeroSystemUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabs.source = pages.map(({ name: tabName }, indexId) => ({ tabName, indexId, skinName: 'HeroTabSkin' }));
    this.tabList.dataProvider = this.tabs;
    this.addObjEvtLit(this.tabList, 'itemTap', ({ data }) => this.selectTab((data as RowNotice).item.indexId), this);
    this.button(this.glBtn, () => openFeature('HeroCtrl', 'opHeroTjzrUi'));
    this.aDEvtLit(HERO_BADGES_EVT, this.checkRed, this);
    this.aDEvtLit(HERO_ROOM_EVT, this.updateGridNum, this);
    this.selectTab(0);
    this.checkRed();
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  override onDestroy(): void {
    disposeDataGroup(this.tabList);
    this.pages.destroy();
    super.onDestroy();
  }

  // ---- pages

  selectTab(index: number): void {
    this.pages.select(index);
    g.HeroCtrl.heroSysType = index;
    this.tabList.selectedIndex = index;
  }

  // ---- badges and numbers

  checkRed(): void {
    for (const [i, { isRed }] of pages.entries()) {
      const tab = this.tabs.getItemAt(i)!;
      if (tab.isRedVisible === isRed()) continue;
      tab.isRedVisible = isRed();
      this.tabs.itemUpdated(tab);
    }
    this.glRed.visible = g.HeroCtrl.isShowHeroTjzrReds();
    this.updateGridNum();
  }

  updateGridNum(): void {
    this.numLabel.text = `${g.HeroCtrl.getHeroDataByRealm(0).length}/${g.HeroCtrl.maxN}`;
  }

  // ---- the guide

  /** Points at a hero, before they are there the step waits; or at a part of its own. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    this.guideData1 = step;
    if (!this.isLoadOver1) return undefined;
    this.validateNow();
    const place = guidedHero.exec(step.targetPath)?.[1];
    if (!place) return super.guideProgress(step);
    const isMeant = place === 'rising' ? canRise : (_: HeroVo, index: number) => index === Number(place) - 1;
    const target = (this.pages.get(0) as HBagUi | undefined)?.cellOf(isMeant);
    return target && this.pointAt(target, step);
  }
}

const canRise = (hero: HeroVo) => g.HeroCtrl.isInMainLineUp(hero) && g.HeroCtrl.gHSOrWRed(hero);
