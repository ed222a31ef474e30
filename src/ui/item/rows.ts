/** Rows and parts that are an item's cell by themselves. */
import { Component } from '../../engine/ui/Component.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import { g } from '../../core/g.ts';
import type { ItemRecord } from './ItemRecord.ts';
import { ItemSlot } from './ItemSlot.ts';
import type { ItemRow } from './PropsCtrl.ts';

/** What a screen may say of an item in a row besides the item itself. */
export interface CommonItemRenData extends ItemRecord {
  num?: number;
  /** Wherever this stands, `num` is written, whatever the value. */
  isShowNum?: boolean;
  /** It is ticked. */
  isSelect?: boolean;
  isPlayEff?: boolean;
  is_show_double?: unknown;
  /** Where this stands, it says whether the item was taken. */
  isGet?: unknown;
}

/** What the rows share: the cell goes with the data, and comes back with it. */
abstract class CellRow<T> extends ItemRenderer<T> {
  protected slot?: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodItemSkin';
    this.slot = new ItemSlot(this);
  }

  /** Shows an item; a cell that comes back may only show, and not answer to taps. */
  protected draw(item: ItemRecord | undefined, noTap: boolean): ItemSlot {
    this.slot ??= new ItemSlot(this, noTap);
    // His pieces have ids of their own.
    this.slot.setIsHero(!!item?.base_id && !!g.HeroCtrl.getHeroBaseByBaseId(item.base_id));
    this.slot.updateData(item);
    return this.slot;
  }

  protected drop(): void {
    this.slot?.destroy();
    this.slot = undefined;
  }

  override destroy(): void {
    this.drop();
    super.destroy();
  }
}

/** The usual row: one item, as its record or the screen describes it. */
export class CommonItemRen extends CellRow<CommonItemRenData | undefined> {
  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return this.drop();
    const slot = this.draw(data, true);
    slot.setDoubleFlag(!!data.is_show_double);
    if (Object.hasOwn(data, 'isShowNum')) this.isShowNum();
    if (Object.hasOwn(data, 'isGet')) slot.setGetStatus(!!data.isGet);
    if (data.isSelect) slot.setSelect(true);
    if (data.isPlayEff) slot.playEff();
  }

  isShowNum(showOne = true): void {
    this.slot?.setNum(this.data?.num ?? 0, showOne);
  }

  isShowBg(isShown: boolean): void {
    this.slot?.isShowQBg(isShown);
  }

  isShowGet(isTaken: boolean): void {
    this.slot?.setGetStatus(isTaken);
  }
}

/** An item that comes as the first of a list; it may count double. */
export class BagGAwIRen extends CellRow<[CommonItemRenData?] | undefined> {
  protected override dataChanged(): void {
    if (!Array.isArray(this.data)) return this.drop();
    const [item] = this.data;
    this.draw(item, true).setDoubleFlag(!!item?.is_show_double);
  }
}

/** The same for the rewards of a stage: some are given for its first pass only. */
export class BagGAwIRen2 extends CellRow<[(ItemRecord & { is_special_goods?: number | null })?] | undefined> {
  protected override dataChanged(): void {
    const item = Array.isArray(this.data) && this.data[0];
    if (!item) return this.drop();
    const slot = this.draw(item, false);
    if (item.is_special_goods != null) slot.setFirstPassFlag(item.is_special_goods === 1);
  }
}

/** A cell as a part of a screen that fills it itself. */
export class BagGAwIRen3 extends Component {
  readonly itemSlot: ItemSlot;

  constructor(noTap = false) {
    super();
    this.skinName = 'GoodItemSkin';
    this.itemSlot = new ItemSlot(this, noTap);
  }

  updateData(item?: ItemRecord | [] | null, row?: ItemRow): void {
    this.itemSlot.updateData(item, row);
  }

  override destroy(): void {
    this.itemSlot.destroy();
    super.destroy();
  }
}
