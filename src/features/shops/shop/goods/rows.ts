/** Shelves: so many goods stand side by side. */
import type { Group } from '../../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { ItemRenderer } from '../../../../engine/ui/ItemRenderer.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { COLUMN } from '../../../../core/lists/ShopConst.ts';
import { inRows } from '../../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { RefreshGoodsVo, ShopCfgVo } from '../ShopModel.ts';
import type { GoodsCell } from './GoodsCell.ts';
import { ShopListItem } from './ShopListItem.ts';
import { ShopListItem2 } from './ShopListItem2.ts';

/**
 * One row of a list. It builds its cells once and afterwards just hands them new data, so a cell
 * must be able to show different goods one after another.
 */
export abstract class Shelf<Goods> extends VRdBase<Goods[] | undefined> {
  /** Holds a place for each. */
  declare itemGroup: Group;
  private readonly cells: GoodsCell<Goods>[];

  constructor(Cell: new () => GoodsCell<Goods>, skin: SkinName = 'ShopBigItemSkin') {
    super();
    this.skinName = skin;
    // The skin has to hold places named item1 up to item followed by COLUMN. It is set before
    // this, because the places come from it.
    this.cells = Array.from({ length: COLUMN }, (_, i) =>
      (this.itemGroup.getChildByName(`item${i + 1}`) as Group).addChild(new Cell()));
  }

  protected override dataChanged(): void {
    // A row that is not full gives undefined to the remaining cells, which hide themselves. With a
    // single piece of goods the first cell shows it and the others stay empty.
    this.cells.forEach((cell, i) => cell.data = this.data?.[i]);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const cell of this.cells) cell.vRDestroy();
  }
}

/**
 * Rows of fixed goods, in the default skin.
 */
export class ShopListRenderer extends Shelf<ShopCfgVo> {
  constructor() {
    super(ShopListItem);
  }
}

export class ShopListRenderer2 extends Shelf<RefreshGoodsVo> {
  constructor() {
    super(ShopListItem2);
  }
}

/** The goods in a list of such shelves. */
export class Shelves<Goods extends object> {
  /**
   * The list reads from this one collection for its whole life; filling it changes the source and
   * not the collection.
   */
  private readonly rows = new ArrayCollection<Goods[]>();

  constructor(private readonly list: List, Row: new () => ItemRenderer) {
    list.itemRenderer = Row;
    list.dataProvider = this.rows;
  }

  fill(goods: readonly Goods[]): void {
    this.rows.source = inRows(goods, COLUMN);
  }

  /** Shows anew what is meant; `now` gives what stands there from now on. */
  renew(isMeant: (goods: Goods) => boolean, now: (goods: Goods) => Goods = goods => goods): void {
    // A row is replaced as a whole by a new array, in which goods that are not meant keep their
    // object. Rows without a match are not touched, so the rest of the list is not told of a
    // change.
    for (const [index, row] of this.rows.source.entries()) {
      if (row.some(isMeant)) this.rows.replaceItemAt(row.map(one => isMeant(one) ? now(one) : one), index);
    }
  }

  destroy(): void {
    disposeDataGroup(this.list);
  }
}
