/*
 * Checks a list of rows, mostly within a scroller, by three kinds of evidence: how many rows were
 * constructed, where they stand on the stage, and what each one was told. A test changes the
 * records or the scroll position, lets a frame pass so that layout catches up, and then compares.
 * Row keeps the notes, shownList sets up the usual scene and seen reads it. The stage and the
 * count of rows start afresh for each test; the clock stands still except where a test moves it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Group } from '../display/Group.ts';
import { HorizontalLayout } from '../display/HorizontalLayout.ts';
import type { Layout } from '../display/Layout.ts';
import { TileLayout } from '../display/TileLayout.ts';
import { VerticalLayout } from '../display/VerticalLayout.ts';
import type { GameEvent } from '../events.ts';
import { Stage } from '../Stage.ts';
import { clock } from '../ticker.ts';
import { ArrayCollection } from './ArrayCollection.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { List, type RowNotice } from './List.ts';
import { Scroller } from './Scroller.ts';

let now = 0;
let stage: Stage;
let built = 0;

beforeEach(() => {
  stage = new Stage(720, 1280);
  built = 0;
  clock.now = () => now;
});

interface Letter {
  name: string;
  height?: number;
}

/** Where rows begin on the stage, by the names of their records. */
type Places = Record<string, number>;

/** 100 wide, 50 high unless its record says otherwise, and only once it is laid out. */
class Row extends ItemRenderer<Letter | undefined> {
  /** Whatever happened to it. */
  told: string[] = [];
  private readonly inner = this.addChild(new Group());

  constructor() {
    super();
    // The theme, which another test may have loaded, has one for rows.
    this.skinName = '';
    // Counts constructions, so a row that is used again for another record does not raise it.
    built++;
    this.layout = new VerticalLayout();
    this.inner.width = 100;
  }

  protected override childrenCreated(): void {
    // Noted so that the tests can tell that a row had its children before it got its first record.
    this.told.push('created');
  }

  protected override dataChanged(): void {
    this.told.push(this.data?.name ?? 'none');
    // A row that is used again may get a record of another height, so it has to be measured anew.
    this.markLayout();
  }

  override updateDisplayList(width: number, height: number): void {
    // Set before the inherited layout runs, which is to work with the new height. Until then the
    // list cannot know how high this row will be.
    this.inner.height = this.data?.height ?? 50;
    super.updateDisplayList(width, height);
  }
}

function records(count: number, height?: (index: number) => number): ArrayCollection<Letter> {
  // Without a height function the height is undefined, and the row falls back to 50.
  return new ArrayCollection(Array.from({ length: count }, (_, i) => ({ name: `${i}`, height: height?.(i) })));
}

/** A list in a scroller of 300 × 300. */
function shownList(dataProvider: ArrayCollection, layout: Layout = new VerticalLayout()) {
  const scroller = stage.addChild(Object.assign(new Scroller(), { width: 300, height: 300 }));
  const list = Object.assign(new List(), { layout, itemRenderer: Row, dataProvider });
  scroller.viewport = list;
  stage.frame();
  return { list, scroller };
}

/** The rows in sight. */
function seen(list: List): Places {
  const places: Places = {};
  for (const row of list.children as Row[]) {
    const { y } = row.localToGlobal();
    // A row that merely touches the window does not count: at -50 a row of 50 ends at 0 and is
    // out. Rows that are kept but hidden are left out too.
    if (row.visible && y < 300 && y + row.height > 0) places[row.data!.name] = y;
  }
  return places;
}
const rowAt = (list: List, index: number) => list.getRow(index) as Row | undefined;

test('of a thousand rows only those are built that show, and they are used again', () => {
  const { list, scroller } = shownList(records(1000));
  expect([built, scroller.contentHeight]).toEqual([6, 50_000]);
  // 500 steps of 33 make 16,500, which is 330 rows of 50, so row 330 ends exactly at the top edge.
  for (let i = 0; i < 500; i++) {
    scroller.scrollV += 33;
    stage.frame();
  }
  expect(Object.keys(seen(list))).toHaveLength(6);
  expect(seen(list)[330]).toBe(0);
  expect(built).toBeLessThan(10);
  expect([rowAt(list, 331)?.data?.name, rowAt(list, 5)]).toEqual(['331', undefined]);
  expect(rowAt(list, 331)!.told[0]).toBe('created');
});

test('a position set before the first picture holds', () => {
  const { list, scroller } = shownList(records(1000));
  list.dataProvider = records(500);
  // Set before the new records have had a frame, so the position must not be cut to what has been
  // laid out so far. 10,000 / 50 puts row 200 at the top.
  scroller.scrollV = 10_000;
  stage.frame();
  expect(seen(list)).toMatchObject({ 200: 0, 205: 250 });
  // Far too much, and held at the end: 500 × 50 - 300 = 24,700, which leaves the last row at
  // 24,950 - 24,700 = 250.
  scroller.scrollV = 1e9;
  stage.frame();
  expect(seen(list)).toMatchObject({ 499: 250 });
});

test.each([['down', 1], ['up', -1]])('rows of unequal height never jump while the list scrolls %s', (_, way) => {
  // Heights from 20 to 199 in a scattered order, so what the list assumes about rows it has not
  // laid out is often wrong.
  const { list, scroller } = shownList(records(300, i => 20 + i * 37 % 180));
  scroller.scrollV = way > 0 ? 0 : 1e9;
  stage.frame();
  for (let step = 0; step < 200; step++) {
    const before = seen(list);
    scroller.scrollV += 40 * way;
    stage.frame();
    const after = seen(list);
    const common = Object.keys(after).filter(name => name in before);
    expect(common.length).toBeGreaterThan(0);
    // Rows seen both before and after must have moved by exactly the 40 scrolled. A height learnt
    // on the way may change the length of the content, but not shift what is in sight.
    for (const name of common) expect(after[name]).toBe(before[name] - 40 * way);
  }
  expect(built).toBeLessThan(15);
});

test('a list opened at its end stays there while its rows get their heights', () => {
  // The ten rows the list meets first are 30 high, those at the end 200. A length reckoned from
  // the first ones is far too short, and the end moves away as the real heights come in.
  const { list, scroller } = shownList(records(300, i => i < 10 ? 30 : 200));
  scroller.scrollV = 1e9;
  stage.frame();
  expect(seen(list)).toEqual({ 298: -100, 299: 100 });
  expect(scroller.scrollV).toBe(scroller.contentHeight - 300);
});

test('one record that is redrawn, replaced, appended or dropped touches no other row and not the position', () => {
  const letters = records(100);
  const { list, scroller } = shownList(letters);
  scroller.scrollV = 500;
  stage.frame();
  const rows = [10, 11, 12, 13, 14, 15].map(index => rowAt(list, index)!);
  // Emptied once and not between the steps, so the expectations below grow: an earlier note stays
  // in the list, and a row that is drawn again without need shows up as an extra word.
  for (const row of rows) row.told = [];
  const told = () => {
    stage.frame();
    return rows.map(row => row.told.join(' '));
  };

  letters.itemUpdated(letters.getItemAt(11)!);
  expect(told()).toEqual(['', '11', '', '', '', '']);
  letters.replaceItemAt({ name: 'new', height: 70 }, 12);
  expect(told()).toEqual(['', '11', 'new', '', '', '']);
  // Far below the window, so no visible row may notice.
  letters.addItem({ name: 'last' });
  expect(told()).toEqual(['', '11', 'new', '', '', '']);
  letters.removeItemAt(13);
  // The row of the dropped record is free, and may be given a record that comes into sight or stay
  // idle; either will do.
  expect(told()).toEqual(['', '11', 'new', expect.stringMatching(/^(15|16|)$/), '', '']);
  expect(seen(list)).toEqual({ 10: 0, 11: 50, new: 100, 14: 170, 15: 220, 16: 270 });
  // The row that showed record 14 is still the same object and was not drawn again, but it has to
  // know its new index 13.
  expect([rowAt(list, 13), rows[4].itemIndex, scroller.scrollV]).toEqual([rows[4], 13, 500]);
});

test('refresh redraws every row for the same records; a row may get none', () => {
  const letters = new ArrayCollection<Letter | undefined>([{ name: 'a' }, undefined]);
  const { list } = shownList(letters);
  // Both changes go past the collection, straight into its array, so the list learns of them
  // through refresh alone.
  letters.source[0]!.name = 'b';
  letters.source.push({ name: 'c' });
  letters.refresh();
  stage.frame();
  expect([0, 1, 2].map(index => rowAt(list, index)?.told.join(' '))).toEqual(['created a b', 'created none none', 'created c']);
  letters.source = [];
  stage.frame();
  // With no records the list still fills the 300 of the window, and the old rows are no longer
  // found by index.
  expect([list.height, rowAt(list, 0)]).toEqual([300, undefined]);
});

test('a tap selects a row; the selection follows its record', () => {
  const letters = records(20);
  const { list, scroller } = shownList(letters);
  const heard: unknown[] = [];
  for (const type of ['change', 'itemTap']) {
    list.addEventListener(type, ({ data }: GameEvent<RowNotice>) => heard.push(type, data.index, data.item.name, data.row === rowAt(list, data.index)));
  }
  const tap = (y: number) => {
    stage.touches.begin(50, y);
    stage.touches.end(50, y);
  };
  // 120 and 130 both lie in row 2, from 100 to 150. The second tap is an itemTap but no change,
  // and for the first one change comes before itemTap.
  tap(120);
  tap(130);
  expect(heard).toEqual(['change', 2, '2', true, 'itemTap', 2, '2', true, 'itemTap', 2, '2', true]);
  letters.addItemAt({ name: 'first' }, 0);
  stage.frame();
  expect([list.selectedIndex, list.selectedItem.name, rowAt(list, 3)?.selected, rowAt(list, 2)?.selected]).toEqual([3, '2', true, false]);
  // Row 3 with the selected record goes out of sight. Its row may now serve another record, which
  // must not take over the selected look.
  scroller.scrollV = 600;
  stage.frame();
  expect((list.children as Row[]).some(row => row.selected)).toBe(false);
  // This drops the selected record itself, so the selection goes too instead of passing to the
  // neighbour. Once a selection is required, the first record takes its place.
  letters.removeItemAt(3);
  expect(list.selectedIndex).toBe(-1);
  list.requireSelection = true;
  expect(list.selectedIndex).toBe(0);
  letters.removeItemAt(0);
  expect(list.selectedItem.name).toBe('0');
});

test.each<[string, Layout, number, Places]>([
  ['tiles', Object.assign(new TileLayout(), { horizontalGap: 10 }), 12, { 0: 0, 1: 0, 2: 60 }],
  ['a horizontal list', new HorizontalLayout(), 3, { 0: 0, 1: 0, 2: 0 }],
])('%s too build only what shows', (_, layout, most, places) => {
  const { list } = shownList(records(500), layout);
  // Three tiles with gaps of 10 would need 320 of the 300, so tile 2 begins the second line.
  // Across, three rows of 100 fill the window exactly.
  expect(built).toBeLessThanOrEqual(most);
  expect(seen(list)).toMatchObject(places);
});

test('all rows are built, in order, where the virtual layout is switched off or no scroller cuts the list off', () => {
  const { list } = shownList(records(20));
  list.virtual = false;
  stage.frame();
  expect((list.children as Row[]).map(row => row.itemIndex)).toEqual(Array.from({ length: 20 }, (_, i) => i));
  const free = stage.addChild(Object.assign(new List(), { itemRenderer: Row, dataProvider: records(30) }));
  stage.frame();
  // 30 × 50 = 1500 is more than the stage is high, and still all are built, as no scroller limits
  // them.
  expect([free.children.length, free.height]).toEqual([30, 1500]);
});

test.each([[2, 100, 2], [20, 200, 4]])('a scroller with a greatest height is as high as its %i rows, or shows as many as fit', (count, height, shown) => {
  const { list, scroller } = shownList(records(count));
  Object.assign(scroller, { height: NaN, placement: { maxHeight: 200 } });
  stage.addChild(new Group()).addChild(scroller);
  stage.frame();
  expect([scroller.height, Object.keys(seen(list)).length]).toEqual([height, shown]);
  // Down to one row and back: the scroller must grow again, not stay at the height that one row
  // gave it.
  list.dataProvider = records(1);
  stage.frame();
  list.dataProvider = records(count);
  stage.frame();
  expect([scroller.height, Object.keys(seen(list)).length]).toEqual([height, shown]);
});

test('a row with a list of its own: the direction of the drag decides which one moves, and neither is a tap', () => {
  class Shelf extends ItemRenderer<ArrayCollection> {
    readonly scroller = this.addChild(Object.assign(new Scroller(), { width: 300, height: 60 }));
    private readonly books = new List();

    constructor() {
      super();
      this.height = 60;
      Object.assign(this.books, { layout: new HorizontalLayout(), itemRenderer: Row });
      this.scroller.viewport = this.books;
    }

    protected override dataChanged(): void {
      this.books.dataProvider = this.data;
    }
  }
  const shelves = new ArrayCollection(Array.from({ length: 50 }, () => records(50)));
  const scroller = stage.addChild(Object.assign(new Scroller(), { width: 300, height: 300 }));
  const list = Object.assign(new List(), { itemRenderer: Shelf, dataProvider: shelves });
  scroller.viewport = list;
  stage.frame();
  // Counts the books, not the shelves: five shelves of 60 fit, with three books in sight on each,
  // about 15 in all.
  expect(built).toBeLessThan(25);
  let taps = 0;
  list.addEventListener('itemTap', () => taps++);
  const drag = (right: number, below: number) => {
    stage.touches.begin(150, 90);
    for (let i = 1; i <= 10; i++) stage.touches.move(150 + right * i / 10, 90 + below * i / 10);
    stage.frame();
    const moved = [scroller.scrollV, (list.getRow(1) as Shelf).scroller.scrollH].map(Math.round);
    // The finger rests for half a second before it is lifted, so no throw carries the content on
    // and the next drag starts from a known place.
    now += 500;
    stage.touches.end(150 + right, 90 + below);
    stage.frame();
    return moved;
  };
  // Ten steps of 10 across. The first is used up in telling the drag from a tap, and the other
  // nine move the shelf by 90. In the next drag the steps are 5 down, two of them are used up, and
  // 40 remain.
  expect(drag(-100, -20)).toEqual([0, 90]);
  expect(drag(-20, -50)).toEqual([40, 90]);
  expect(taps).toBe(0);
});

test('a record dropped at the end of the list leaves no hole', () => {
  const letters = records(20);
  const { list, scroller } = shownList(letters);
  scroller.scrollV = 1e9;
  stage.frame();
  letters.removeItemAt(3);
  stage.frame();
  // 19 rows are 950 high, so the end moves from 700 to 650, and the last row closes up to the
  // lower edge.
  expect([scroller.scrollV, seen(list)[19]]).toEqual([650, 250]);
});

test('fewer records than before stand in the middle at once', () => {
  const layout = Object.assign(new VerticalLayout(), { gap: 0, verticalAlign: 'middle' });
  const list = stage.addChild(Object.assign(new List(), { layout, itemRenderer: Row, dataProvider: records(3), width: 100, height: 250 }));
  stage.frame();
  const before = seen(list);
  list.dataProvider = records(1);
  stage.frame();
  // Three rows take 150 of 250 and begin at 50; one row alone begins at (250 - 50) / 2 = 100,
  // after a single frame.
  expect([before, seen(list)]).toEqual([{ 0: 50, 1: 100, 2: 150 }, { 0: 100 }]);
});

test('a row that replaces its own record while it is drawn is not drawn for ever', () => {
  const letters = records(3);
  class Stubborn extends Row {
    protected override dataChanged(): void {
      super.dataChanged();
      // A new object for the same index asks for the row to be drawn again, from within the
      // drawing.
      letters.replaceItemAt({ ...this.data! }, this.itemIndex);
    }
  }
  const { list } = shownList(letters);
  list.itemRenderer = Stubborn;
  stage.frame();
  expect(rowAt(list, 2)!.told).toEqual(['created', '2']);
});

test('a list off the stage lets go of its collection, and has caught up when it is back', () => {
  const letters = records(3);
  const { list, scroller } = shownList(letters);
  stage.removeChild(scroller);
  expect(letters.hasEventListener('collectionChange')).toBe(false);
  // Nobody tells the list of this. It has to compare with the collection when it returns.
  letters.removeItemAt(0);
  stage.addChild(scroller);
  stage.frame();
  expect(seen(list)).toEqual({ 1: 0, 2: 50 });
});

test('a row that cannot draw its record leaves the others alone', () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  class Picky extends Row {
    protected override dataChanged(): void {
      // Relies on the row knowing its index before it is given its record.
      if (this.itemIndex === 1) throw new Error('not this one');
      super.dataChanged();
    }
  }
  const { list } = shownList(records(3));
  list.itemRenderer = Picky;
  stage.frame();
  expect([0, 2].map(index => rowAt(list, index)!.told)).toEqual([['created', '0'], ['created', '2']]);
  // The error is reported once, not swallowed and not repeated. The spy also keeps it out of the
  // test output.
  expect(complaint).toHaveBeenCalledOnce();
  complaint.mockRestore();
});
