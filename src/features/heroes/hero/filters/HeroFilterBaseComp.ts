import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { FilterButtons } from './FilterButtons.ts';
import type { HeroItemRdBase } from './HeroItemRdBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

/** Where the links of the text lead that an empty list shows: to new heroes, and to those whom the player has. */
const links: Record<string, () => void> = {
  1: () => openFeature('RecruitCtrl', 'showRecruitView'),
  2: () => g.MainCtrl.selectMainFunc(funcGroup.hero),
};

/**
 * A list of heroes with buttons that choose a faction or career, as a part of other screens: in their skins it takes the skin
 * `HeroFilterCompSkin`. Each use of it says what its rows are, and whom it lists.
 */
export abstract class HeroFilterBaseComp<Listed = HeroVo> extends ViewUiBase {
  declare list: List;
  declare scroller: Scroller;
  declare emptyLab: Label;
  declare filterBtn: Group;
  declare item0: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare item4: Group;
  private buttons!: FilterButtons;
  private heroes?: ArrayCollection<Listed>;

  constructor() {
    super();
    this.vCtrl = g.HeroCtrl;
  }

  protected abstract getItemRenderer(): new () => ItemRenderer;

  /** Chooses and orders those of the faction or career. */
  protected filterHeroList(heroes: HeroVo[]): Listed[] {
    return heroes as Listed[];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.buttons = new FilterButtons([this.item0, this.item1, this.item2, this.item3, this.item4]);
    this.buttons.all.forEach((button, i) => {
      button.name = `${i}`;
      this.button(button, this.clickBtnHandler);
    });
    this.list.itemRenderer = this.getItemRenderer();
    this.list.dataProvider = this.heroes = new ArrayCollection<Listed>();
    this.updateFilterTypeList(0);
    this.button(this.filterBtn, this.clickFilterBtn);
    this.addObjEvtLit(this.emptyLab, 'link', ({ data }) => links[data as string]?.(), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }

  // ---- the filter

  /** 0 by faction, 1 by career. */
  get filterType(): number {
    return this.buttons.filterType;
  }
  get selectIndex(): number {
    return this.buttons.chosen;
  }

  clickFilterBtn(): void {
    this.updateFilterTypeList(this.filterType ? 0 : 1);
  }

  updateFilterTypeList(filterType: number): void {
    this.scrollUp();
    this.buttons.show(filterType);
    this.selectRadioBtn(0);
  }

  clickBtnHandler({ currentTarget }: TouchEvent): void {
    const index = Number(currentTarget.name);
    if (index === this.selectIndex) return;
    this.scrollUp();
    this.selectRadioBtn(index);
  }

  private scrollUp() {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }

  selectRadioBtn(index: number): void {
    this.buttons.choose(index);
    this.refreshHeroList();
  }

  refreshHeroList(): void {
    const { selectIndex } = this;
    this.show(this.filterHeroList(this.filterType ? g.HeroCtrl.getHeroDataByCareer(selectIndex) : g.HeroCtrl.getHeroDataByRealm(selectIndex)));
  }

  protected show(heroes: Listed[]): void {
    this.heroes!.source = heroes;
    this.currentState = heroes.length ? 'normal' : 'empty';
  }

  // ---- for the screen around it

  /** Markup, for a list without heroes; the links "1" and "2" lead to new heroes, and to the player's. */
  setEmptyStr(text: string): void {
    setHtml(this.emptyLab, text);
  }

  getLength(): number {
    return this.heroes?.length ?? 0;
  }

  dataSource(): Listed[] | undefined {
    return this.heroes?.source;
  }

  /** What the rows show besides their heroes has changed. */
  updateAllHero(): void {
    for (const row of this.list.children) (row as HeroItemRdBase).update?.();
  }
}
