import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import {
  AUTO_RESOLVE_EVT, HERO_LEFT_LINEUPS_EVT, HERO_RESOLVE_RETURNS_EVT, HEROES_RESOLVED_EVT, HeroModelScale, RESOLVE_HERO_ADDED_EVT,
  RESOLVE_HERO_REMOVED_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { tabType } from '../../../../core/lists/ShopConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { format } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { HeroFilterBaseComp } from '../filters/HeroFilterBaseComp.ts';
import { HeroItemRdBase } from '../filters/HeroItemRdBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { ReturnedVo } from './records.ts';
import type { BonesAni } from '../../../../res/BonesAni.ts';
import { GoodsRndr } from '../../../../ui/item/GoodsRndr.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** The language text of an empty list, and where its link leads: to new heroes. */
const [nobodyText, recruiting] = [9501, 1];
export const chosenColour = '#A6F05E';
/** So many of those who go stand on the stairs, and how far from each other. */
const [mostLeaving, apart] = [3, 96];
/** Everybody shows with the look of so many stars. */
const lookStar = 5;

/** Heroes whom the player resolves: he marks them one by one or many at once, and sees what they bring. */
export class HRlveUi extends PageBase {
  declare heroList: HeroFilterResolve;
  declare itemList: List;
  declare itemScroller: Scroller;
  declare countLab: Label;
  declare ppTips: Label;
  declare autoCheck: CheckBox;
  declare quickBtn: Button;
  declare resolveBtn: Button;
  declare marketBtn: Group;
  declare stairs: Group;
  /** Who stands there, by kind. */
  private readonly leaving = new Map<number, BonesAni>();
  private readonly returned = new ArrayCollection<ReturnedVo>();

  constructor() {
    super();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'HRlveUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { HeroCtrl } = g;
    this.itemList.itemRenderer = GoodsRndr;
    this.itemList.dataProvider = this.returned;
    this.heroList.setEmptyStr(format(this.gLang(nobodyText), recruiting));
    this.autoCheck.selected = HeroCtrl.autoResolveHero;
    this.addObjEvtLit(this.autoCheck, 'change', () => HeroCtrl.send20018(), this);
    this.button(this.quickBtn, () => HeroCtrl.quickAddResolve(this.heroList.dataSource() ?? []));
    this.button(this.resolveBtn, () => HeroCtrl.send20012());
    this.button(this.marketBtn, this.goShopping);
    this.aDEvtLit(AUTO_RESOLVE_EVT, event => this.autoCheck.selected = event.getData(), this);
    this.aDEvtLit(RESOLVE_HERO_ADDED_EVT, this.choiceChanged, this);
    this.aDEvtLit(RESOLVE_HERO_REMOVED_EVT, this.choiceChanged, this);
    this.aDEvtLit(HERO_RESOLVE_RETURNS_EVT, event => this.preview(event.getData()), this);
    this.aDEvtLit(HEROES_RESOLVED_EVT, this.resolved, this);
    this.aDEvtLit(HERO_LEFT_LINEUPS_EVT, () => this.heroList.refreshHeroList(), this);
  }

  override onShow(): void {
    super.onShow();
    this.begin();
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCallByCallback(this.showChoice, this);
    g.HeroCtrl.clearAllResolve();
    for (const figure of this.leaving.values()) figure.destroy();
    this.heroList.onDestroy();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }

  private begin() {
    g.HeroCtrl.clearAllResolve();
    this.heroList.refreshHeroList();
    this.showChoice();
  }

  private goShopping() {
    g.ShopCtrl.openShopUi(tabType.Hero);
    if (g.ViewMgr.viewIsVisible(ViewConst.resolveSystemUi)) g.HeroCtrl.closeHeroResolveUi();
  }

  // ---- the choice

  /** Hundreds may be chosen at once: the page follows when all are. */
  private choiceChanged() {
    g.Schedule.onceCall(0, this.showChoice, this);
  }

  private showChoice() {
    setHtml(this.countLab, `已放入：${color(`${g.HeroCtrl.resolveList.length}`, chosenColour)}`);
    this.heroList.updateAllHero();
    this.showLeaving();
    g.HeroCtrl.getHeroResolvedReward();
  }

  /** The kinds that were chosen last stand before the gate. */
  private showLeaving() {
    const chosen = g.HeroCtrl.resolveList.flatMap(id => g.HeroCtrl.getHeroDataByHeroId(id)?.base_id ?? []);
    const kinds = [...new Set(chosen.reverse())].slice(0, mostLeaving);
    for (const [kind, figure] of this.leaving) {
      if (kinds.includes(kind)) continue;
      figure.destroy();
      this.leaving.delete(kind);
    }
    for (const [index, kind] of kinds.entries()) {
      const figure = this.leaving.get(kind) ?? g.GlobalCtrl.getHBonesAni(null, kind, lookStar, 0, 0, undefined, HeroModelScale.tgl_ui_scale, true);
      if (!figure) continue;
      figure.x = (index - (kinds.length - 1) / 2) * apart;
      this.leaving.set(kind, this.stairs.addChild(figure));
    }
  }

  private preview(returned: ReturnedVo[] | null) {
    this.itemScroller.stopAnimation();
    this.itemScroller.scrollH = 0;
    this.returned.source = returned ?? [];
    this.currentState = returned ? 'preview' : this.heroList.getLength() ? 'tips' : 'empty';
  }

  /** They are gone: the reward has waited for that. */
  private resolved() {
    this.begin();
    g.BackpackCtrl.showHeroResolveReward();
  }
}

/** All heroes who can be resolved: those of kinds that come with so many stars. */
const plainStar = 3;

export class HeroFilterResolve extends HeroFilterBaseComp {
  protected override getItemRenderer(): new () => ItemRenderer {
    return HeroItemRd_Resolve;
  }

  protected override filterHeroList(heroes: HeroVo[]): HeroVo[] {
    return heroes.filter(({ base_id }) => g.HeroCtrl.getHeroBaseByBaseId(base_id)?.star === plainStar).sort((a, b) => a.base_id - b.base_id);
  }
}

/** One of them: a tap chooses him, or takes that back. */
export class HeroItemRd_Resolve extends HeroItemRdBase {
  constructor() {
    super();
    this.itemSolt.wayType = EWayType.resolve;
  }

  override update(): void {
    this.itemSolt.setSelect(!!this.dataVo && g.HeroCtrl.isResolveChoice(this.dataVo.id));
  }
}
