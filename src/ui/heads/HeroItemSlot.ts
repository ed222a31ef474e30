import type { Group } from '../../engine/display/Group.ts';
import { g } from '../../core/g.ts';
import { getRealmIconUrl } from '../../core/lists/HeroConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { qualityColor } from '../item/PropsConst.ts';
import { IconCell } from '../parts/IconCell.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { EItemType, EWayType, type WayType } from '../tips/TipsConst.ts';

/** A hero as its owner describes it to a cell. */
export interface HeroCell {
  /** Of one that somebody has; none of a mere kind. */
  id?: number;
  base_id: number;
  star?: number;
  lev?: number;
  wakeLev?: number;
  realm?: number;
}

/** A hero in a cell: who it is, with its stars, level and faction. A tap opens a hero that the player has. */
export class HeroItemSlot extends IconCell {
  wayType: WayType = EWayType.normal;
  /** As a card, or as small as an item (`EItemType`). */
  itemType: number = EItemType.bgType;
  isShowLev = true;
  isShowStar = true;
  isShowPz = true;
  isShowRealm = true;
  isShowName = true;
  m_itemData?: HeroCell;

  constructor(view: Group, noTap = false) {
    super(view, 'iconImg', noTap ? undefined : view.getChildByName('upGroup'));
    const body = this.part('itemGroup');
    if (!noTap && body) rUiClkEft(body);
  }

  /** Shows a hero, or nothing. One that isn't kept can't be tapped. */
  updateData(hero?: HeroCell | null, isKept = true): void {
    this.resetView();
    if (!this.view || !hero) return;
    if (isKept) this.m_itemData = hero;
    this.view.visible = true;
    const { base_id, star = 0, lev = 0, wakeLev = 0 } = hero;
    const row = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    this.setFrame(g.PropsCtrl.getHeroQuality(star));
    this.write('nameLabel', this.isShowName && row ? g.HeroCtrl.getHName(wakeLev, row.name) : '');
    this.setSource('pzImg', g.PropsCtrl.getHeroPzColor(row?.quality ?? 0));
    this.showPart('pzImg', this.isShowPz);
    this.setSource('typeImg', getRealmIconUrl(hero.realm || row?.realm || 0));
    this.showPart('realmGroup', this.isShowRealm);
    this.part<MiddleStar>('middleStar')?.showStar(star);
    this.showPart('middleStar', this.isShowStar);
    this.showPart('numGroup', this.isShowLev && lev > 0);
    this.setText('goodNum', this.isItem ? lev : `${lev}级`);
    if (row) this.loadPortrait(base_id, star);
  }

  private get isItem() {
    return this.itemType === EItemType.itemType;
  }

  private write(name: string, text: string) {
    this.setText(name, text);
    this.showPart(name, !!text);
  }

  private loadPortrait(baseId: number, star: number) {
    this.icon?.load(this.isItem ? `item/${baseId}.png` : `herocard/${g.GlobalCtrl.getHeroQaData(baseId, star)?.icon}.png`);
  }

  private setFrame(colour: number) {
    const { PropsCtrl } = g;
    this.setSource('bgImg', (this.isItem ? PropsCtrl.getHeroItemBgByColor(colour) : PropsCtrl.getHeroQualityByColor(colour)) ?? '');
  }

  resetView(): void {
    this.icon?.release();
    this.m_itemData = undefined;
    this.setFrame(qualityColor.lowest);
    if (this.view) this.view.visible = false;
  }

  override itemClick(): void {
    if (this.m_itemData?.id) g.HeroCtrl.send20001(this.m_itemData.id);
  }

  override destroy(): void {
    this.resetView();
    const body = this.part('itemGroup');
    if (body) uRUiClkEft(body);
    super.destroy();
  }
}
