import { g } from '../../core/g.ts';
import { EffID } from '../../core/global/ComCt.ts';
import type { SealItem } from '../tips/records/seals.ts';
import { EWayType } from '../tips/TipsConst.ts';
import { type EquipInSlot, HeroEquipItemSlot } from './HeroEquipItemSlot.ts';

/** A seal in a cell, or a hero's empty place for one, which stays in sight. */
export class HeroSealItemSlot extends HeroEquipItemSlot {
  /** For which place of a hero an empty cell offers seals: one of `equipTypeList`. */
  seal_type = 0;
  /** What the same hero wears. */
  private sealList?: readonly SealItem[];
  private isIdle = false;

  /** A tap on the empty cell does nothing. */
  setNullNotTodo(isIdle: boolean): void {
    this.isIdle = isIdle;
  }

  /** Shows a seal, or nothing. One that isn't kept can't be tapped. */
  override updateData(seal?: EquipInSlot | [] | null, isKept = true, sealList?: readonly SealItem[]): void {
    super.updateData(seal, isKept);
    this.sealList = sealList;
  }

  override resetView(): void {
    const { view } = this;
    if (!view) return;
    const { visible } = view;
    super.resetView();
    this.removeIcon();
    view.visible = visible;
    this.setSource('bgImg', 'sys_icon_djbg1');
    this.clearEquipType();
    this.setSelect(false);
  }

  /** The ground of a quality. */
  setQBg(color: number): void {
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(color));
  }

  override setStrengLev(level: number): void {
    this.showPart('levLabel', level > 0);
    this.setText('levLabel', `+${level}`);
  }

  /** The sign of an empty place. */
  override setEquipType(place: number): void {
    this.setSource('equipTypeIcon', `hero_seal_icon${place}`);
    this.showPart('equipTypeIcon', true);
  }
  clearEquipType(): void {
    this.showPart('equipTypeIcon', false);
  }

  override sImgAdd(isShown: boolean): void {
    this.showPart('addImg', isShown);
  }

  override setSelect(isTicked: boolean): void {
    this.showPart('gouGroup', isTicked);
  }

  override playEff(effectId: number = EffID.EFF_1000012): void {
    super.playEff(effectId);
  }

  override itemClick(): void {
    const seal = this.m_itemData;
    if (!seal) {
      if (!this.isIdle) g.HeroCtrl.opHCiceEUi(this.seal_type);
    } else if (this.wayType === EWayType.resolve) {
      super.itemClick();
    } else {
      g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(seal, this.wayType, this.sealList));
    }
  }
}
