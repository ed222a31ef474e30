import { EventDispatcher } from '../events.ts';

/** What became of a collection: the record at `index` came, went, or must be shown anew; "all": any of them may have changed. */
export interface CollectionChange {
  kind: 'added' | 'removed' | 'updated' | 'all';
  index: number;
}

/** The records of a list. Raises "collectionChange", so that the list touches only the rows that it must. */
export class ArrayCollection<T = any> extends EventDispatcher {
  private records: T[];

  constructor(source: T[] = []) {
    super();
    this.records = source;
  }

  /** The array itself: whoever changes it calls `refresh`. */
  get source(): T[] {
    return this.records;
  }
  set source(value: T[]) {
    this.records = value ?? [];
    this.refresh();
  }

  get length(): number {
    return this.records.length;
  }

  getItemAt(index: number): T | undefined {
    return this.records[index];
  }

  /** -1 if it isn't there. */
  getItemIndex(item: T): number {
    return this.records.indexOf(item);
  }

  addItem(item: T): void {
    this.addItemAt(item, this.length);
  }

  /** The index is clamped. */
  addItemAt(item: T, index: number): void {
    const place = Math.max(0, Math.min(this.length, index));
    this.records.splice(place, 0, item);
    this.tell('added', place);
  }

  removeItemAt(index: number): T | undefined {
    if (!this.has(index)) return undefined;
    const [item] = this.records.splice(index, 1);
    this.tell('removed', index);
    return item;
  }

  /** Answers the record that stood there. */
  replaceItemAt(item: T, index: number): T | undefined {
    if (!this.has(index)) return undefined;
    const before = this.records[index];
    this.records[index] = item;
    this.tell('updated', index);
    return before;
  }

  /** Something in this record has changed: its row is drawn anew. */
  itemUpdated(item: T): void {
    const index = this.getItemIndex(item);
    if (index >= 0) this.tell('updated', index);
  }

  /** Draws every row anew, also for the same records. */
  refresh(): void {
    this.tell('all', 0);
  }

  private has(index: number): boolean {
    return index >= 0 && index < this.length;
  }

  private tell(kind: CollectionChange['kind'], index: number) {
    this.dispatchEventWith('collectionChange', false, { kind, index } satisfies CollectionChange);
  }
}
