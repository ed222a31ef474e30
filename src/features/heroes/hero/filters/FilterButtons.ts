import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { HBARTICLS_SGC, HERO_TAB_CAREER_SGC } from '../../../../core/lists/HeroConst.ts';

/** The five buttons that choose a faction, or the other way round a career; the first stands for all. */
export class FilterButtons {
  /** 0 factions, 1 careers. */
  filterType = 0;
  /** -1: none. */
  chosen = -1;

  constructor(readonly all: readonly Group[]) {}

  show(filterType: number): void {
    this.filterType = filterType;
    const icons = filterType ? HERO_TAB_CAREER_SGC : HBARTICLS_SGC;
    for (const [i, button] of this.all.entries()) (button.getChildByName('typeImg') as Image).source = icons[i];
    this.choose(-1);
  }

  choose(index: number): void {
    this.chosen = index;
    for (const [i, button] of this.all.entries()) button.getChildByName('selectImg')!.visible = i === index;
  }
}
