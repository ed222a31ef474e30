import type { Group } from '../../engine/display/Group.ts';
import { removeTweens } from '../../engine/tween.ts';
import { g, tell } from '../../core/g.ts';
import { EffID, IEquipAttrType } from '../../core/global/ComCt.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import type { Piece } from '../../features/heroes/hero/gear/pieces.ts';
import { ItemMarks } from '../item/ItemMarks.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import { playOnce } from '../parts/playOnce.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';

const { gp13, gp14, gp22, gp31, gp32, gp34 } = EItmGp;

/** A piece in the bag or on a hero, or only its kind. */
export interface EquipInSlot {
  base_id: number;
  id?: number;
  quantity?: number;
  hero_id?: number;
  exattr?: Piece['exattr'];
}

/** What the piece before had. */
const passing = [
  'iconImg', 'jlLabel', 'levLabel', 'numLabel', 'realmImg', 'spImg', 'middleStar', 'redImg', 'selectImg', 'treasureGroup', 'mgGp',
];

/** A piece of equipment in a cell, or a hero's empty place for one. */
export class HeroEquipItemSlot extends ItemMarks {
  /** Where it stands. */
  wayType: WayType = EWayType.normal;
  /** One of `equipTypeList`. */
  equip_type = 0;
  m_itemData?: EquipInSlot;
  is_select = false;
  /** How many pieces of its suit the hero wears. */
  private suitCount = 0;

  constructor(view: Group, noTap = false, isStopped = false) {
    super(view, 'iconImg', noTap ? undefined : view.getChildByName('upGroup'));
    const body = this.part('itemGroup');
    if (!noTap && body) rUiClkEft(body, undefined, undefined, isStopped);
    this.showPart('numLabel', false);
  }

  set suitNum(count: number) {
    this.suitCount = count;
  }

  // ---- drawing

  /** Shows a piece; an empty list stands for an empty place. One that isn't kept can't be tapped. */
  updateData(item?: EquipInSlot | [] | null, isKept = true): void {
    this.resetView();
    if (!this.view || !item) return;
    this.view.visible = true;
    if (Array.isArray(item)) return;
    if (isKept) this.m_itemData = item;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(item.base_id);
    if (row) this.drawKind(row);
    const level = (kind: number) => g.BackpackCtrl.getExattrVByK(item.exattr, kind);
    this.setStrengLev(level(IEquipAttrType.sealStren));
    this.setJlLev(level(IEquipAttrType.sealRefine));
    if (row?.group === gp22) this.setMgLev(level(IEquipAttrType.mgLev));
    this.sTopLeft('');
  }

  private drawKind({ icon, color, star, realm, treasure_effect }: ItemRow) {
    this.setIcon(`${icon}`);
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(color));
    this.setStarNum(star);
    this.setRealm(realm ?? 0);
    this.showPart('equipTypeIcon', false);
    if (treasure_effect) this.showTreasureEffect(treasure_effect);
  }

  /** Shows nothing; the place's own sign stays. */
  resetView(): void {
    if (!this.view) return;
    this.view.visible = false;
    this.removeIcon();
    for (const name of passing) this.showPart(name, false);
    this.setSource('bgImg', 'sys_icon_djbg0');
    this.showPart('equipTypeIcon', true);
    disposeDataGroup(this.part<Group>('treasureGroup'));
    this.clearEff();
    this.m_itemData = undefined;
  }

  setIcon(icon: string): void {
    this.icon?.load(`item/${icon}.png`);
  }
  removeIcon(): void {
    this.icon?.release();
  }

  setNum(count: number): void {
    this.showPart('numLabel', true);
    this.setText('numLabel', count);
  }

  /** Whose place it is, with its sign. */
  setEquipType(place: number): void {
    this.equip_type = place;
    this.setSource('equipTypeIcon', `hero_equip_icon${place}`);
    this.showPart('equipTypeIcon', true);
  }

  /** Among the things to be combined, one that is marked becomes the chosen one; `isToldOf` false: it is that already. */
  override setSelect(isSelected: boolean, isToldOf = true): void {
    this.showPart('selectImg', isSelected);
    if (!this.m_itemData) return;
    if (!isSelected || this.wayType !== EWayType.comb || this.is_select) this.is_select = isSelected;
    else if (isToldOf) g.CombCtrl.selectItem(this.m_itemData.base_id);
  }

  // ---- effects

  showTreasureEffect(effectId: number): void {
    const place = this.part<Group>('treasureGroup');
    disposeDataGroup(place);
    if (place) loopEffect(place, effectId);
    this.showPart('treasureGroup', true);
  }

  playEff(effectId: number = EffID.EFF_1000088): void {
    this.clearEff();
    const place = this.part<Group>('effectGroup');
    if (!place) return;
    place.visible = true;
    playOnce(place, effectId);
  }

  clearEff(): void {
    disposeDataGroup(this.part<Group>('effectGroup'));
    this.showPart('effectGroup', false);
  }

  /** Grows for a moment, in a flash. */
  override setTween(): void {
    super.setTween();
    if (this.view) this.playEff();
  }

  // ---- taps

  override itemClick(): void {
    const item = this.m_itemData;
    if (!item) {
      if (this.wayType !== EWayType.normal) g.HeroCtrl.opHCiceEUi(this.equip_type);
      return;
    }
    const group = g.PropsCtrl.getItemDataConfigByBaseId(item.base_id)?.group;
    if (this.wayType === EWayType.comb) g.CombCtrl.selectItem(item.base_id);
    else if (this.wayType === EWayType.resolve) offer(item, group);
    else this.explain(item, group);
  }

  private explain(item: EquipInSlot, group?: number) {
    if (group === gp22) return g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(item));
    if (group === gp34) return g.HeroCtrl.openMagicWeaponTips(item);
    const tip = g.TipsCtrl.getEquipTipsDataByData(item);
    if (tip) g.TipsCtrl.showEquipTips(Object.assign(tip, { wayType: this.wayType, suitNum: this.suitCount }));
  }

  override destroy(): void {
    const body = this.part('itemGroup');
    this.resetView();
    if (this.view) removeTweens(this.view);
    if (body) uRUiClkEft(body);
    super.destroy();
  }
}

/** To be resolved, or no more; pieces of something are chosen one kind at a time. */
function offer(item: EquipInSlot, group?: number) {
  if (group === gp13 || group === gp31) tell('GACtrl', 'resGaCliItem', item);
  else if (group === gp14 || group === gp32) tell('GACtrl', 'resGaCliItem', item, 2);
  else tell('HeroCtrl', 'rSealClick', item);
}
