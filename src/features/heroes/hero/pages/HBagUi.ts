import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { COLUMN_MAX_COUNT, FILTER_HEROES_EVT, HERO_DESTINY_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { inRows } from '../../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature, way } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { FilterButtons } from '../filters/FilterButtons.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import type { HeroItemRemderer } from './HeroItemRemderer.ts';

const destiny = way('HeroCtrl', 'opHeroDestinyUi');

/** The player's heroes, four in a row, of all factions and careers or of one. */
export class HBagUi extends PageBase {
  declare typeGroup: Group;
  declare itemScroll: Scroller;
  declare goodsList: List;
  /** Chooses by careers in place of factions, and back. */
  declare filterBtn: Group;
  declare buzhenBtn: Group;
  declare shenWuGp: Group;
  declare shenWuRed: Image;
  /** Shows when there are no heroes. */
  declare gotoGroup: Group;
  private readonly rows = new ArrayCollection<HeroVo[]>();
  private buttons!: FilterButtons;

  constructor() {
    super();
    this.skinName = 'HBagUiSk';
  }

  /** Its screen has told it whom to listen to, and adds it now. */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.buttons = new FilterButtons([0, 1, 2, 3, 4].map(i => this.typeGroup.getChildByName(`item${i}`) as Group));
    for (const button of this.buttons.all) this.button(button, this.tapFilter);
    this.button(this.filterBtn, () => this.initFilterTypeList(this.buttons.filterType ? 0 : 1));
    this.button(this.buzhenBtn, () => openFeature('EmbattleCtrl', 'openEmbattleCollect', embattleType.base, embattleSecType.none));
    this.button(this.shenWuGp, () => openFeature(...destiny));
    this.goodsList.dataProvider = this.rows;
    this.aDEvtLit(HEROES_CHANGED_EVT, this.showBagItem, this);
    this.aDEvtLit(HERO_DESTINY_EVT, this.setData, this);
    this.setData();
    this.initFilterTypeList(0);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }

  /** Whether destiny has something to do. */
  setData(): void {
    this.shenWuRed.visible = !!g.HeroCtrl.getHeroDestinyRed();
  }

  /** 0 factions, 1 careers: all heroes first. */
  initFilterTypeList(filterType: number): void {
    this.buttons.show(filterType);
    this.setSelectRadioBtn(0);
  }

  private tapFilter({ currentTarget }: TouchEvent) {
    this.setSelectRadioBtn(this.buttons.all.indexOf(currentTarget as Group));
  }

  /** The heroes come as an answer. */
  setSelectRadioBtn(index: number): void {
    this.buttons.choose(index);
    this.sendViewEvent(FILTER_HEROES_EVT, index, this.buttons.filterType);
  }

  showBagItem(event: Notice<typeof HEROES_CHANGED_EVT>): void {
    const heroes = event.getDataArray() ?? [];
    this.itemScroll.stopAnimation();
    this.itemScroll.scrollV = 0;
    this.gotoGroup.visible = !heroes.length;
    this.rows.source = inRows(heroes, COLUMN_MAX_COUNT);
  }

  /** The cell of the first hero who is meant; nothing before it shows. */
  cellOf(isMeant: (hero: HeroVo, index: number) => boolean): DisplayObject | undefined {
    const index = this.rows.source.flat().findIndex(isMeant);
    const row = this.goodsList.getRow(Math.floor(index / COLUMN_MAX_COUNT)) as HeroItemRemderer | undefined;
    return row?.itemGroup.getChildByName(`item${index % COLUMN_MAX_COUNT + 1}`) ?? undefined;
  }
}
