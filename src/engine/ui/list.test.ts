import { beforeEach, expect, test } from 'vitest';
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
import { List } from './List.ts';
import { Scroller } from './Scroller.ts';

let now = 0;
let stage: Stage;
let built = 0;

beforeEach(() => {
  stage = new Stage(720, 1280);
  built = 0;
  clock.now = () => now;
});

interface Record {
  name: string;
  height?: number;
}

/** 100 wide, 50 high unless its record says otherwise, and only once it is laid out. */
class Row extends ItemRenderer<Record | undefined> {
  /** Whatever happened to it. */
  told: string[] = [];
  private readonly inner = this.addChild(new Group());

  constructor() {
    super();
    built++;
    this.layout = new VerticalLayout();
    this.inner.width = 100;
  }

  protected override childrenCreated(): void {
    this.told.push('created');
  }

  protected override dataChanged(): void {
    this.told.push(this.data?.name ?? 'none');
  }

  override updateDisplayList(width: number, height: number): void {
    this.inner.height = this.data?.height ?? 50;
    super.updateDisplayList(width, height);
  }
}

function records(count: number, height?: (index: number) => number): ArrayCollection<Record> {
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

/** Where on the stage each row that shows begins, by its record. */
function seen(list: List): Record_<number> {
  const places: Record_<number> = {};
  for (const row of list.children as Row[]) {
    const { y } = row.localToGlobal();
    if (row.visible && y < 300 && y + row.height > 0) places[row.data!.name] = y;
  }
  return places;
}
type Record_<T> = { [name: string]: T };

const rowAt = (list: List, index: number) => list.getRow(index) as Row | undefined;

test('of a thousand rows only those are built that show, and they are used again', () => {
  const { list, scroller } = shownList(records(1000));
  expect([built, scroller.contentHeight]).toEqual([6, 50_000]);
  for (let i = 0; i < 500; i++) {
    scroller.scrollV += 33;
    stage.frame();
  }
  expect(Object.keys(seen(list))).toHaveLength(7);
  expect(seen(list)[330]).toBe(0);
  expect(built).toBeLessThan(10);
  expect([rowAt(list, 331)?.data?.name, rowAt(list, 5)]).toEqual(['331', undefined]);
  expect(rowAt(list, 331)!.told[0]).toBe('created');
});

test('a position set before the first picture holds', () => {
  const { list, scroller } = shownList(records(1000));
  list.dataProvider = records(500);
  scroller.scrollV = 10_000;
  stage.frame();
  expect(seen(list)).toMatchObject({ 200: 0, 205: 250 });
  scroller.scrollV = 1e9;
  stage.frame();
  expect(seen(list)).toMatchObject({ 499: 250 });
});
