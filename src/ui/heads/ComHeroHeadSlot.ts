import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g, tell } from '../../core/g.ts';
import { getRealmIconUrl } from '../../core/lists/HeroConst.ts';
import { qualityColor } from '../item/PropsConst.ts';
import { IconCell } from '../parts/IconCell.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { type HeroHeadType, itemType } from './NComHeroHeadConst.ts';

/** A hero, as far as its head tells. */
export interface HeroHead {
  base_id: number;
  skin_id?: number;
  star?: number;
  lev?: number;
  /** The faction. */
  realm?: number;
  /** It sits in the dragon vein. */
  isDgn?: boolean;
  [more: string]: any;
}

/** The empty border by the kind of cell. */
const emptyBorders = {
  [itemType.normal]: 'sys_icon_djbg0', [itemType.adventureHero]: 'sys_icon_djbg1', [itemType.heroTran]: 'sys_icon_djbg5',
  [itemType.dzrHero]: 'sys_icon_djbg1',
};

/** What only shows once somebody asks for it. */
const hiddenParts = ['realm', 'levTxt', 'middleStar', 'starGroup', 'gouGroup', 'statusGroup', 'whImg'];

/** A hero's head in a cell, with its level, stars and faction. A tap opens its page in the handbook. */
export class ComHeroHeadSlot extends IconCell {
  private hero?: HeroHead;
  private type: HeroHeadType = itemType.normal;

  constructor(view: Group | undefined, noTap = true) {
    super(view, 'iconImg', noTap ? undefined : view?.getChildByName('headGroup'));
  }

  get itemData(): HeroHead | undefined {
    return this.hero;
  }

  /** Shows a hero, or an empty cell. */
  updateData(hero?: HeroHead | null): void {
    this.resetView();
    this.hero = hero ?? undefined;
    if (!this.view || !hero) return;
    this.view.visible = true;
    const { base_id, skin_id, star = 0, lev = 0, realm = 0, isDgn } = hero;
    const look = skin_id ? g.GlobalCtrl.getHeroQaData(base_id, star, skin_id) : undefined;
    this.icon?.load(`hero/${look?.icon ?? base_id}.png`);
    this.setNum(lev);
    const level = this.part<Label>('levTxt');
    if (level) level.style = isDgn ? 'newfontStyle91' : 'newfontStyle4';
    // Cells have no richer border than the sixth.
    this.sColorBg(Math.min(g.PropsCtrl.getHeroQuality(star), qualityColor.color6));
    this.setSource('realm', getRealmIconUrl(realm));
    this.showPart('realm', true);
    this.setStarNum(star);
  }

  private resetView() {
    this.icon?.release();
    for (const name of hiddenParts) this.showPart(name, false);
    this.setSource('borderImg', emptyBorders[this.type]);
  }

  // ---- what its owner adds

  setType(type: HeroHeadType): void {
    this.type = type;
  }

  /** The level, or a count; 0 hides it. */
  setNum(count: number): void {
    this.showPart('levTxt', count !== 0);
    this.setText('levTxt', count);
  }

  setStarNum(count: number): void {
    this.part<MiddleStar>('middleStar')?.showStar(count);
    this.showPart('middleStar', true);
  }

  setSelect(selected: boolean): void {
    this.showPart('gouGroup', selected);
  }

  /** Any but 0: the hero has fallen. */
  setStatusType(status: number): void {
    this.showPart('statusGroup', status !== 0);
  }

  /** Nobody may know yet who it is. */
  whVisb(shown: boolean): void {
    this.showPart('whImg', shown);
  }

  sColorBg(colour: number): void {
    this.setSource('borderImg', g.PropsCtrl.getQualityByColor(colour));
  }

  setIsVisible(shown: boolean): void {
    if (this.view) this.view.visible = shown;
  }

  override itemClick(): void {
    if (!this.hero) return;
    if (this.type === itemType.normal) g.HeroCtrl.opHeroHBMUi(this.hero, true, false);
    if (this.type === itemType.adventureHero) tell('AdvCtrl', 'clkCzItem', this.hero);
  }

  override destroy(): void {
    super.destroy();
    this.hero = undefined;
  }
}
