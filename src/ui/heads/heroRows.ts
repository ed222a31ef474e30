/** Rows of lists that are a hero's cell, for any screen. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { EItemType, EWayType, type WayType } from '../tips/TipsConst.ts';
import { type HeroCell, HeroItemSlot } from './HeroItemSlot.ts';

/** A row that is a cell by itself. */
export abstract class HeroCellRow<T extends HeroCell> extends VRdBase<T | undefined> {
  protected readonly slot: HeroItemSlot;

  constructor(skin: 'HeroItemSlotSkin' | 'HeroItemSlotSkin1', settings: Partial<HeroItemSlot>) {
    super();
    this.skinName = skin;
    this.slot = this.hold(Object.assign(new HeroItemSlot(this), settings));
    this.slot.updateData();
  }

  protected override dataChanged(): void {
    this.slot.updateData(this.data);
  }
}

/** A hero that is given up as material: anybody with so many stars has no grade. */
export class HeroMatSelfItem extends HeroCellRow<HeroCell> {
  constructor() {
    super('HeroItemSlotSkin1', { itemType: EItemType.itemType, isShowName: false, isShowLev: false });
  }

  protected override dataChanged(): void {
    this.slot.isShowPz = !!this.data?.base_id;
    super.dataChanged();
  }
}

/** A hero to be exchanged in the maze. */
export class CngItemRd extends HeroCellRow<HeroCell & { is_herotran_choice?: boolean }> {
  constructor() {
    super('HeroItemSlotSkin', { wayType: EWayType.zhwj });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.slot.setSelect(!!this.data?.is_herotran_choice);
  }
}

/** A hero, or a kind of hero, and how a list shows it. */
export interface HeroItemRecord {
  data?: HeroCell & { is_core?: number };
  type: number;
  wayType?: WayType;
  isShowName?: boolean;
}

/** A hero of a list that mostly leads to the handbook. */
export class HeroItemUi extends VRdBase<HeroItemRecord | undefined> {
  declare itemSkin: Group;
  declare hxImg: DisplayObject;
  private slot?: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroItemUiSkin';
  }

  protected override dataChanged(): void {
    const { data, type, wayType, isShowName } = this.data ?? {};
    if (!data) return;
    this.slot ??= new HeroItemSlot(this.itemSkin);
    Object.assign(this.slot, { itemType: type, wayType: wayType || EWayType.handbook, isShowName: !!isShowName });
    this.slot.updateData(data);
    this.hxImg.visible = !!data.is_core;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.slot?.destroy();
  }
}
