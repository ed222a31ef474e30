import type { Group } from '../../../../engine/display/Group.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { FILTER_HANDBOOK_HEROES_EVT, HANDBOOK_HEROES_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { FilterButtons } from '../filters/FilterButtons.ts';
import type { HandbookHero } from '../records.ts';
import type { HHBTuJianItemVo } from './HHBTuJianItem.ts';

/** The handbook: all kinds of heroes by their quality, and which of them the player has had. */
export class HHBUi extends PageBase {
  declare cp0: Group;
  declare itemListScrol: Scroller;
  declare itemList: List;
  /** Chooses by careers in place of factions, and back. */
  declare filterBtn: Group;
  declare buzhenBtn: Group;
  /** What all entries give together. */
  declare btn_attr: Group;
  private readonly groups = new ArrayCollection<HHBTuJianItemVo>();
  private buttons!: FilterButtons;
  /** The button that was tapped last. */
  private tapped = 0;

  constructor() {
    super();
    this.skinName = 'HHBUiSk';
  }

  /** Its screen has told it whom to listen to, and adds it now. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.buttons = new FilterButtons([0, 1, 2, 3, 4].map(i => this.cp0.getChildByName(`item${i}`) as Group));
    for (const button of this.buttons.all) this.button(button, this.tapFilter);
    this.button(this.filterBtn, () => this.showFilter(this.buttons.filterType ? 0 : 1));
    this.button(this.buzhenBtn, () => openFeature('EmbattleCtrl', 'openEmbattle', embattleType.base, embattleSecType.none));
    this.button(this.btn_attr, () => g.HeroCtrl.openheroTJAttrTip());
    this.itemList.dataProvider = this.groups;
    this.aDEvtLit(HANDBOOK_HEROES_EVT, event => this.groups.source = byQuality(event.getData()), this);
    this.showFilter(0);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }

  /** 0 factions, 1 careers: all heroes first. */
  private showFilter(filterType: number) {
    this.buttons.show(filterType);
    this.choose(0);
  }

  private tapFilter({ currentTarget }: TouchEvent) {
    const index = this.buttons.all.indexOf(currentTarget as Group);
    if (index !== this.tapped) {
      this.itemListScrol.stopAnimation();
      this.itemListScrol.scrollV = 0;
    }
    this.tapped = index;
    this.choose(index);
  }

  /** The heroes come as an answer. */
  private choose(index: number) {
    this.buttons.choose(index);
    this.sendViewEvent(FILTER_HANDBOOK_HEROES_EVT, index, this.buttons.filterType);
  }
}

/** The highest quality first. */
function byQuality(heroes: HandbookHero[]): HHBTuJianItemVo[] {
  const groups = new Map<number, HandbookHero[]>();
  for (const hero of heroes) {
    const { quality } = hero.base_data;
    groups.set(quality, [...groups.get(quality) ?? [], hero]);
  }
  return [...groups].map(([quality, bookVoArr]) => ({ quality, bookVoArr })).sort((a, b) => b.quality - a.quality);
}
