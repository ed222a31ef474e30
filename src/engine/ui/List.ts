import { across, type Axis } from '../display/axis.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import type { Size } from '../display/Layout.ts';
import { Lengths, type RowLayout, type Rows } from '../display/rows.ts';
import { VerticalLayout } from '../display/VerticalLayout.ts';
import type { GameEvent } from '../events.ts';
import type { Stage } from '../Stage.ts';
import { warn } from '../warn.ts';
import type { ArrayCollection, CollectionChange } from './ArrayCollection.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { Scroller } from './Scroller.ts';
import type { SkinName } from './skins.ts';

/** What "itemTap" and "change" tell. */
export interface RowNotice {
  item: any;
  index: number;
  row: ItemRenderer;
}

/**
 * A row for each record of a collection. In a scroller only those are built that show, and used again for others.
 * Raises "itemTap" when a row is tapped, and "change" before it when that selected another one.
 */
export class List extends Group implements Rows {
  /** @internal */
  readonly drawn = new Map<number, ItemRenderer>();
  /** @internal */
  readonly lengths = new Lengths();
  /** Rows without a record, hidden. */
  private spare: ItemRenderer[] = [];
  private readonly filling = new Set<ItemRenderer>();
  private records?: ArrayCollection;
  private Row: new () => ItemRenderer = ItemRenderer;
  private rowSkin?: SkinName | ((item: any) => SkinName);
  private chosen = -1;
  private oneChosen = false;
  private saving = true;

  constructor() {
    super();
    this.layout = Object.assign(new VerticalLayout(), { horizontalAlign: 'justify' });
    this.touchEnabled = false;
    this.addEventListener('tap', this.tapped, this);
  }

  get dataProvider(): ArrayCollection | undefined {
    return this.records;
  }
  set dataProvider(value: ArrayCollection | undefined) {
    if (value === this.records) return;
    this.records?.removeEventListener('collectionChange', this.changed, this);
    this.records = value;
    value?.addEventListener('collectionChange', this.changed, this);
    this.chosen = -1;
    this.refresh();
  }

  /** The class of the rows. */
  get itemRenderer(): new () => ItemRenderer {
    return this.Row;
  }
  set itemRenderer(value: new () => ItemRenderer) {
    if (value === this.Row) return;
    this.Row = value;
    this.dropRows();
  }

  /** The skin of the rows, if their class names none: one for all, or chosen by the record. */
  get itemRendererSkinName(): SkinName | ((item: any) => SkinName) | undefined {
    return this.rowSkin;
  }
  set itemRendererSkinName(value: SkinName | ((item: any) => SkinName) | undefined) {
    if (value === this.rowSkin) return;
    this.rowSkin = value;
    this.dropRows();
  }

  /** Whether only the rows that show are built. */
  get virtual(): boolean {
    return this.saving;
  }
  set virtual(value: boolean) {
    this.saving = value;
    this.markLayout();
  }

  /** The row that shows a record; none where it isn't built. */
  getRow(index: number): ItemRenderer | undefined {
    const row = this.drawn.get(index);
    return row?.parent === this ? row : undefined;
  }

  // ---- selection

  /** -1: none. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(value: number) {
    const nearest = Math.min(this.count - 1, Math.max(0, value));
    const index = value === nearest || this.oneChosen ? nearest : -1;
    if (index === this.chosen) return;
    this.chosen = index;
    this.showSelection();
  }

  get selectedItem(): any {
    return this.records?.getItemAt(this.chosen);
  }
  set selectedItem(value: any) {
    this.selectedIndex = this.records?.getItemIndex(value) ?? -1;
  }

  /** Whether one is always selected, at first the first. */
  get requireSelection(): boolean {
    return this.oneChosen;
  }
  set requireSelection(value: boolean) {
    this.oneChosen = value;
    if (value && this.chosen < 0) this.selectedIndex = 0;
  }

  private showSelection() {
    for (const [index, row] of this.drawn) row.selected = index === this.chosen;
  }

  private tapped(event: GameEvent) {
    let one = event.target as DisplayObject;
    while (one.parent !== this) {
      if (!one.parent) return;
      one = one.parent;
    }
    const row = one as ItemRenderer;
    const index = row.itemIndex;
    if (this.drawn.get(index) !== row) return;
    const notice: RowNotice = { item: row.data, index, row };
    const before = this.chosen;
    this.selectedIndex = index;
    if (before !== this.chosen) this.dispatchEventWith('change', false, notice);
    this.dispatchEventWith('itemTap', false, notice);
  }

  // ---- records

  /** @internal */
  get count(): number {
    return this.records?.length ?? 0;
  }

  private changed({ data: { kind, index } }: GameEvent<CollectionChange>) {
    if (kind === 'all') return this.refresh();
    if (kind === 'updated') return this.update(index);
    const by = kind === 'added' ? 1 : -1;
    if (by > 0) this.lengths.insert(index);
    else this.lengths.remove(index);
    if (by < 0) this.letGo(index);
    this.moveRows(index, by);
    const isGone = by < 0 && this.chosen === index;
    if (isGone) this.chosen = -1;
    else if (this.chosen >= index) this.chosen += by;
    if (this.chosen < 0 && this.oneChosen) this.selectedIndex = isGone ? index : 0;
    this.sizeChanged();
  }

  /** The rows from an index on show their records at the next place, or the one before. */
  private moveRows(from: number, by: number) {
    const rows = [...this.drawn];
    this.drawn.clear();
    for (const [index, row] of rows) {
      if (index >= from) row.itemIndex += by;
      this.drawn.set(row.itemIndex, row);
    }
  }

  /** Draws every row anew. */
  private refresh() {
    this.lengths.count = this.count;
    if (this.chosen >= this.count || this.chosen < 0) this.selectedIndex = -1;
    for (const index of [...this.drawn.keys()]) this.update(index);
    this.sizeChanged();
  }

  private update(index: number) {
    const row = this.getRow(index);
    if (!row) return;
    if (index < this.count && this.fits(row, index)) this.fill(row, index);
    else this.letGo(index);
    this.markLayout();
  }

  // ---- rows

  /** @internal */
  build(index: number): ItemRenderer {
    const present = this.getRow(index);
    if (present) return present;
    const at = this.spare.findIndex(one => one.parent === this && this.fits(one, index));
    const row = at < 0 ? this.make(index) : this.spare.splice(at, 1)[0];
    row.visible = row.includeInLayout = true;
    this.drawn.set(index, row);
    this.fill(row, index);
    return row;
  }

  private make(index: number): ItemRenderer {
    const row = new this.Row();
    const skin = this.skinAt(index);
    if (skin !== undefined) row.skinName = skin;
    return this.addChild(row);
  }

  private skinAt(index: number): SkinName | undefined {
    return typeof this.rowSkin === 'function' ? this.rowSkin(this.records!.getItemAt(index)) : this.rowSkin;
  }

  /** Whether a row has the right skin for a record. */
  private fits(row: ItemRenderer, index: number): boolean {
    return typeof this.rowSkin !== 'function' || row.skinName === this.skinAt(index);
  }

  /**
   * A row that changes its own record while it is drawn isn't drawn again for that: it would never end.
   * One that fails doesn't take the others with it.
   */
  private fill(row: ItemRenderer, index: number) {
    if (this.filling.has(row)) return;
    this.filling.add(row);
    try {
      row.itemIndex = index;
      row.selected = index === this.chosen;
      row.data = this.records!.getItemAt(index);
    } catch (error) {
      warn('a row could not be drawn', error);
    } finally {
      this.filling.delete(row);
    }
  }

  private letGo(index: number) {
    const row = this.drawn.get(index);
    if (!row) return;
    this.drawn.delete(index);
    this.spare.push(row);
  }

  /** @internal */
  keep(first: number, last: number): void {
    for (const index of [...this.drawn.keys()]) if (index < first || index > last) this.letGo(index);
  }

  private dropRows() {
    for (const one of [...this.drawn.values(), ...this.spare]) one.destroy();
    this.drawn.clear();
    this.spare = [];
    this.lengths.count = 0;
    this.lengths.typical = 0;
    this.refresh();
  }

  // ---- layout

  /** The layout, if it can do with the rows that show. */
  private get rowLayout(): RowLayout | undefined {
    const able = this.saving && this.parent instanceof Scroller && 'arrangeRows' in this.layout;
    return able ? this.layout as RowLayout : undefined;
  }

  /** @internal */
  view(axis: Axis): { at: number; length: number } {
    const scroller = this.parent as Scroller;
    return { at: axis === across ? scroller.scrollH : scroller.scrollV, length: scroller[axis.size] };
  }

  /** @internal */
  shift(axis: Axis, by: number): void {
    if (by) (this.parent as Scroller).shift(axis, by);
  }

  override scrolled(): void {
    if (this.rowLayout) this.markLayout();
  }

  protected override measureContent(): Size {
    return this.rowLayout?.measureRows(this) ?? super.measureContent();
  }

  protected override arrangeContent(width: number, height: number): void {
    if (!this.stage) return;
    const layout = this.rowLayout;
    if (!layout) return this.arrangeAll(width, height);
    layout.arrangeRows(this, width, height);
    this.hideSpare();
  }

  private hideSpare() {
    for (const one of this.spare) one.visible = one.includeInLayout = false;
  }

  private arrangeAll(width: number, height: number) {
    for (let i = 0; i < this.count; i++) {
      const row = this.build(i);
      if (this.children[i] !== row) this.setChildIndex(row, i);
    }
    // What is left over would take room beside them.
    this.hideSpare();
    super.arrangeContent(width, height);
  }

  /** Rows are built on the stage only; what changed meanwhile shows now. */
  override enterStage(stage: Stage): void {
    const enters = !this.stage;
    super.enterStage(stage);
    if (!enters || !this.stage) return;
    this.records?.addEventListener('collectionChange', this.changed, this);
    this.refresh();
  }

  /** A collection that lives longer than its screen doesn't hold on to it. */
  override leaveStage(): void {
    this.records?.removeEventListener('collectionChange', this.changed, this);
    super.leaveStage();
  }
}
