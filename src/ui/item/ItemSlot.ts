import type { Texture } from 'pixi.js';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { Pressable } from '../../engine/ui/Pressable.ts';
import { g } from '../../core/g.ts';
import { EffID, IEquipAttrType } from '../../core/global/ComCt.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import * as StringUtil from '../../core/text/StringUtil.ts';
import { rUiClkEft, scaleValue, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { loopEffect } from '../parts/loopEffect.ts';
import type { DivineWeaponTip } from '../tips/records/divineWeapons.ts';
import { EWayType, type WayType } from '../tips/TipsConst.ts';
import { ItemMarks } from './ItemMarks.ts';
import type { ItemRecord } from './ItemRecord.ts';
import { tapItem } from './itemTaps.ts';
import { qualityColor } from './PropsConst.ts';
import type { ItemRow } from './PropsCtrl.ts';

const { gp1, gp2, gp4, gp11, gp14, gp17, gp19, gp22, gp25, gp28, gp31, gp32, gp33, gp36 } = EItmGp;
/** Pieces of something larger. */
const pieces: number[] = [gp4, gp14, gp32, gp36];
/** What shines in a high quality. */
const shining: number[] = [gp1, gp2, gp4, gp17, gp19, gp28, gp32, gp33, gp36];
/** What has a faction, even if it is none. */
const ofFactions: number[] = [gp4, gp33];

/** What the item before had; other parts are its owner's. */
const passing = [
  'numGroup', 'realmImg', 'mgGp', 'middleStar', 'jlLabel', 'levLabel', 'magicWeaponImg', 'useImg', 'grayGroup', 'limitImg', 'spImg',
  'redImg', 'first', 'first_drop', 'treasureGroup',
];

/** An item in a cell: what it is, how many, what is special about it. A tap explains it. */
export class ItemSlot extends ItemMarks {
  /** Where it stands. */
  wayType: WayType = EWayType.normal;
  /** What it shows besides the item itself: the count, the effect of a treasure, that of a high quality. */
  isShowNum = true;
  openRreasure = true;
  openGridEff = true;
  isUseClick = true;
  /** As it was given; an empty list stands for the row alone. */
  m_itemData?: ItemRecord | [];
  m_itemBaseData?: ItemRow;
  /** The tip of a divine weapon, where its owner knows more of that. */
  sb_tips_data?: DivineWeaponTip;
  /** What a tap does on an empty place of a hero. */
  backFun?: () => void;
  isShowBg = true;
  /** Effects play here, above everything. */
  readonly m_topNode = Object.assign(new Group(), { touchEnabled: false, touchChildren: false, includeInLayout: false });
  private treasure?: DisplayObject;

  /** Without taps it still gives way to the finger; `needStopImmediatePropagation` keeps its taps from the row around it. */
  constructor(view?: Group, noTap = false, readonly needStopImmediatePropagation = false) {
    super(view, 'iconImg', noTap ? undefined : view?.getChildByName('upGroup'));
    if (!noTap) this.showPart('getFlagGroup', false);
    this.setClkEft();
    view?.addChild(Object.assign(this.m_topNode, { width: view.width, height: view.height }));
  }

  // ---- drawing

  /** Shows an item, or nothing. One that isn't kept can't be tapped, and shows no levels. */
  updateData(item?: ItemRecord | [] | null, row?: ItemRow | null, isKept = true): void {
    this.resetView();
    if (!this.view || !item) return;
    this.view.visible = true;
    this.sTopLeft('');
    const record: ItemRecord = Array.isArray(item) ? {} : item;
    const base = row ?? (record.base_id ? g.PropsCtrl.getItemDataConfigByBaseId(record.base_id) : undefined);
    if (isKept) {
      this.m_itemData = item;
      this.m_itemBaseData = base;
    }
    if (base) this.drawKind(base, isKept ? record : undefined);
    this.mustShowRealm = !!base && ofFactions.includes(base.group);
    const icon = record.remoteIcon || base?.icon;
    if (icon) this.icon?.load(`item/${icon}.png`);
    this.setPzImg(record);
    if (record.star || record.isShowGrayStar) this.setStarNum(record.star, record.isShowGrayStar);
    this.setRealm(record.realm || (base?.group !== gp11 && base?.realm) || 0);
    if (record.quantity && this.isShowNum) this.setNum(record.quantity, record.is_show_one);
    this.setGrayMask(!!record.isShowGrayMask);
  }

  /** What all items of a kind have in common, and the levels of this one. */
  private drawKind({ color, group, star, treasure_effect, magic_weapon_type, limit = 0 }: ItemRow, kept?: ItemRecord) {
    this.setQBg(color);
    this.setSuipian(pieces.includes(group) && !this.is_hero_goods);
    if (kept) this.drawLevels(group, (kept.scmdData ?? kept).exattr);
    if (star) this.setStarNum(star);
    if (treasure_effect && this.openRreasure) this.showTreasureEffect(treasure_effect);
    this.setMagicWeaponImg(magic_weapon_type);
    this.setLlimitImg(limit > 0);
  }

  private drawLevels(group: number, attributes: ItemRecord['exattr']) {
    const level = (kind: number) => g.BackpackCtrl.getExattrVByK(attributes, kind);
    if (group === gp22) {
      this.setJlLev(level(IEquipAttrType.sealRefine));
      this.setStrengLev(level(IEquipAttrType.sealStren));
      this.setMgLev(level(IEquipAttrType.mgLev));
    } else if (group === gp25) {
      this.setStarNum(level(IEquipAttrType.ysLev));
    } else if (group === gp31) {
      const mountLevel = level(IEquipAttrType.hrsLv);
      if (mountLevel) this.sTopLeft(`+${mountLevel}`);
      this.setStarNum(level(IEquipAttrType.hrsStar));
    }
  }

  /** Shows nothing; in the bag, and where a hero wears seals, an empty cell stays. */
  resetView(): void {
    if (!this.view) return;
    this.icon?.release();
    const isForSeal = this.wayType === EWayType.heroEquipSeal;
    this.view.visible = isForSeal || this.wayType === EWayType.backpack;
    this.m_itemData = this.m_itemBaseData = this.sb_tips_data = undefined;
    this.setQBg(isForSeal ? qualityColor.color1 : qualityColor.color0);
    for (const name of passing) this.showPart(name, false);
    this.setSelect(false);
    this.setSelect1(false);
    this.treasure?.destroy();
    this.treasure = undefined;
  }

  /** Shows a picture in place of the icon, or none. */
  iconLoadFinish(texture?: Texture | null): void {
    this.icon?.show(texture);
  }

  /** The ground of a quality; high ones shine. */
  setQBg(color: number): void {
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(color));
    this.removeEff();
    const mayShine = this.openGridEff && this.isShowBg && color >= qualityColor.color5;
    if (mayShine && shining.includes(this.m_itemBaseData?.group ?? 0)) this.playEff();
  }

  isShowQBg(isShown: boolean): void {
    this.isShowBg = isShown;
    this.showPart('bgImg', isShown);
  }

  /** A count of 0 changes nothing unless `showZero`; so does 1 without `showOne`. */
  setNum(count: number, showOne = true, showZero = false): void {
    if (!count && !showZero || count <= 1 && !showOne) return;
    this.setLevStr(`${StringUtil.convertNumber(count, 1, this.m_itemBaseData?.base_id ?? 0)}`, 80);
  }

  // ---- effects

  /** Plays an effect over the cell, again and again. */
  playEff(effectId: number = EffID.EFF_1000018): void {
    const { view } = this;
    if (view) Object.assign(loopEffect(this.m_topNode, effectId), { x: view.width / 2, y: view.height / 2 });
  }

  removeEff(): void {
    for (const one of [...this.m_topNode.children]) one.destroy();
  }

  showTreasureEffect(effectId: number): void {
    const place = this.part<Group>('treasureGroup');
    this.treasure?.destroy();
    this.treasure = place && loopEffect(place, effectId);
    this.showPart('treasureGroup', true);
  }

  // ---- taps

  /** Whether it gives way to the finger; a row that does so as a whole takes it along already. */
  setClkEft(isOn = true): void {
    const target = this.part('itemGroup');
    if (!target) return;
    const scale = this.view instanceof Pressable ? 1 : scaleValue;
    if (isOn) rUiClkEft(target, scale, undefined, this.needStopImmediatePropagation);
    else uRUiClkEft(target);
  }

  setBackFun(callback: () => void): void {
    this.backFun = callback;
  }

  setSbTipsData(record: DivineWeaponTip): void {
    this.sb_tips_data = record;
  }

  override itemClick(event?: TouchEvent): void {
    if (this.needStopImmediatePropagation) event?.stopImmediatePropagation();
    tapItem(this);
  }

  /** For owners that take the tap themselves. */
  clickItemHandler(): void {
    this.itemClick();
  }

  override destroy(): void {
    this.resetView();
    this.setClkEft(false);
    this.m_topNode.destroy();
    super.destroy();
  }
}
