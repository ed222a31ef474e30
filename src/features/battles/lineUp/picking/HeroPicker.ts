import type { Group } from '../../../../engine/display/Group.ts';
import type { TouchEvent } from '../../../../engine/touch.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { rUiClkEft, uRUiClkEft } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { FilterButtons } from '../../../heroes/hero/filters/FilterButtons.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';

/** A hero in the list, and what is to be said of him there. */
export interface Candidate {
  hero: HeroVo;
  isChosen: boolean;
  /** The number of another team of the set in which he stands; 0 for none. */
  troop: number;
}

/** The heroes from whom a team is set, of all factions and careers or of one. */
export class HeroPicker extends Component {
  /** The five buttons of factions, or of careers. */
  declare cp8: Group;
  declare filterBtn: Group;
  declare cp5: Scroller;
  declare cp6: List;
  /** Shows when there are none. */
  declare noGroup: Group;
  /** Who is to be listed: of a faction, or with `byCareer` of a career; 0 for all. */
  wanted = (_filter: number, _byCareer: boolean): HeroVo[] => [];
  /** How a hero stands to the teams. */
  marked = (_hero: HeroVo): Omit<Candidate, 'hero'> => ({ isChosen: false, troop: 0 });
  private buttons!: FilterButtons;
  private readonly rows = new ArrayCollection<Candidate>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.buttons = new FilterButtons([0, 1, 2, 3, 4].map(i => this.cp8.getChildByName(`item${i}`) as Group));
    this.cp6.dataProvider = this.rows;
    for (const button of this.buttons.all) button.addEventListener('tap', this.tapFilter, this);
    for (const button of [...this.buttons.all, this.filterBtn]) rUiClkEft(button);
    this.filterBtn.addEventListener('tap', () => this.begin(this.buttons.filterType ? 0 : 1));
  }

  set itemRenderer(Row: new () => ItemRenderer) {
    this.cp6.itemRenderer = Row;
  }

  /** 0: all; the number of a faction, or of a career. */
  get filter(): number {
    return Math.max(0, this.buttons.chosen);
  }

  get isByCareer(): boolean {
    return this.buttons.filterType === 1;
  }

  /** Lists the heroes of all factions, or of the only one that may fight. */
  begin(filterType: number, only = 0): void {
    this.buttons.show(filterType);
    setComponentGray(this.filterBtn, !only, true);
    for (const [i, button] of this.buttons.all.entries()) setComponentGray(button, !only || i === only, true);
    this.choose(only);
  }

  private tapFilter({ currentTarget }: TouchEvent) {
    const index = this.buttons.all.indexOf(currentTarget as Group);
    if (index !== this.buttons.chosen) this.choose(index);
  }

  choose(index: number): void {
    this.buttons.choose(index);
    this.cp5.stopAnimation();
    this.cp5.scrollV = 0;
    this.rows.source = this.wanted(this.filter, this.isByCareer).map(hero => ({ hero, ...this.marked(hero) }));
    this.noGroup.visible = !this.rows.length;
  }

  /** The teams have changed: whom that concerns shows it. */
  mark(): void {
    for (const row of this.rows.source) {
      const { isChosen, troop } = this.marked(row.hero);
      if (isChosen === row.isChosen && troop === row.troop) continue;
      Object.assign(row, { isChosen, troop });
      this.rows.itemUpdated(row);
    }
  }

  override destroy(): void {
    for (const button of [...this.buttons.all, this.filterBtn]) uRUiClkEft(button);
    disposeDataGroup(this.cp6);
    super.destroy();
  }
}
