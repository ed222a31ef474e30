import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Stage } from '../Stage.ts';
import { Label } from '../text/Label.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { Group } from './Group.ts';
import { HorizontalLayout } from './HorizontalLayout.ts';
import { Image } from './Image.ts';
import type { Layout } from './Layout.ts';
import { TileLayout } from './TileLayout.ts';
import { VerticalLayout } from './VerticalLayout.ts';

type Settings = Partial<DisplayObject>;

/** Lays out boxes of 30 × 20, or as told, and answers where each one lies. */
function laidOut<L extends Layout>(layout: L, settings: Partial<L>, size: Settings, children: (Settings | undefined)[]) {
  const stage = new Stage(720, 1280);
  const group = stage.addChild(Object.assign(new Group(), { layout: Object.assign(layout, settings) }, size));
  for (const child of children) group.addChild(Object.assign(new Image(Texture.WHITE), { width: 30, height: 20 }, child));
  stage.validateNow();
  const boxes = group.children.map(one => [one.x, one.y, one.width, one.height].join(' '));
  return { boxes, size: `${group.width} ${group.height}` };
}

test.each<[string, ReturnType<typeof laidOut>, string[], string]>([
  ['a row measures its children, gaps and padding',
    laidOut(new HorizontalLayout(), { gap: 10, padding: 5 }, {}, [{}, { height: 40 }]),
    ['5 5 30 20', '45 5 30 40'], '80 50'],
  ['hidden children keep their place, excluded ones give it up',
    laidOut(new VerticalLayout(), { gap: 4 }, {}, [{ visible: false }, { includeInLayout: false, y: 7 }, {}]),
    ['0 0 30 20', '0 7 30 20', '0 24 30 20'], '30 44'],
  ['percents share what the others leave',
    laidOut(new HorizontalLayout(), { gap: 10 }, { width: 200, height: 50 }, [{ percentWidth: 75, percentHeight: 50 }, {}, { percentWidth: 25 }]),
    ['0 0 113 25', '123 0 30 20', '163 0 37 20'], '200 50'],
  ['a limit leaves more to those that come after',
    laidOut(new HorizontalLayout(), {}, { width: 200 }, [{ percentWidth: 100, maxWidth: 40 }, { percentWidth: 100 }]),
    ['0 0 40 20', '40 0 160 20'], '200 20'],
  ['children stand in the middle, at the end',
    laidOut(new VerticalLayout(), { horizontalAlign: 'center', verticalAlign: 'bottom' }, { width: 100, height: 100 }, [{}, { scaleX: 2 }]),
    ['35 60 30 20', '20 80 30 20'], '100 100'],
  ['justify spreads along the way and stretches across it',
    laidOut(new VerticalLayout(), { horizontalAlign: 'justify', verticalAlign: 'justify' }, { width: 100, height: 100 }, [{}, {}, {}]),
    ['0 0 100 20', '0 40 100 20', '0 80 100 20'], '100 100'],
  ['tiles take as many columns as fit; the last row begins at the left',
    laidOut(new TileLayout(), { horizontalGap: 10, horizontalAlign: 'center' }, { width: 120 }, [{}, {}, {}, {}]),
    ['5 0 30 20', '45 0 30 20', '85 0 30 20', '5 30 30 20'], '120 50'],
  ['tiles by number of columns and size of cells go by their constraints in the cell',
    laidOut(new TileLayout(), { columns: 2, columnWidth: 50, rowHeight: 40, verticalGap: 2 }, {}, [{ horizontalCenter: 0, bottom: 0 }, {}, {}]),
    ['10 20 30 20', '50 0 30 20', '0 42 30 20'], '100 82'],
  ['tiles fill column after column',
    laidOut(new TileLayout(), { orientation: 'columns', rows: 2 }, {}, [{}, {}, {}]),
    ['0 0 30 20', '0 20 30 20', '30 0 30 20'], '60 40'],
])('%s', (_, found, boxes, size) => {
  expect(found).toEqual({ boxes, size });
});

test('a changed setting moves the children, and a group around them follows', () => {
  const stage = new Stage(720, 1280);
  const outer = stage.addChild(new Group());
  const layout = new HorizontalLayout();
  const row = outer.addChild(Object.assign(new Group(), { layout }));
  for (const _ of [1, 2]) row.addChild(Object.assign(new Image(Texture.WHITE), { width: 30, height: 20 }));
  const badge = outer.addChild(Object.assign(new Image(Texture.WHITE), { width: 10, height: 10, right: 0 }));
  stage.validateNow();
  expect(badge.x).toBe(50);
  layout.gap = 40;
  stage.validateNow();
  expect([row.children[1].x, badge.x]).toEqual([70, 90]);
});

test('children that grow from nothing end in their places', () => {
  const stage = new Stage(720, 1280);
  const panel = stage.addChild(Object.assign(new Group(), { width: 400, height: 600, horizontalCenter: 0, verticalCenter: 0 }));
  const row = stage.addChild(Object.assign(new Group(), { layout: new HorizontalLayout() }));
  const growing = [panel, ...[1, 2].map(() => row.addChild(Object.assign(new Image(Texture.WHITE), { width: 30, height: 20 })))];
  for (const scale of [0, .3, 1]) {
    for (const one of growing) one.scaleX = one.scaleY = scale;
    stage.validateNow();
  }
  expect(growing.map(one => [one.x, one.y])).toEqual([[160, 340], [0, 0], [30, 0]]);
});

test('a child that gives up its place lets the others move up', () => {
  const stage = new Stage(720, 1280);
  const row = stage.addChild(Object.assign(new Group(), { layout: new HorizontalLayout() }));
  const [first, second] = [1, 2].map(() => row.addChild(Object.assign(new Image(Texture.WHITE), { width: 30, height: 20 })));
  stage.validateNow();
  first.includeInLayout = false;
  stage.validateNow();
  expect([second.x, row.width]).toEqual([0, 30]);
});

test('a text that wraps makes everything around it higher, also through a group that is stretched itself', () => {
  const stage = new Stage(720, 1280);
  const card = stage.addChild(Object.assign(new Group(), { width: 200 }));
  const ground = card.addChild(Object.assign(new Image(Texture.WHITE), { percentHeight: 100 }));
  const column = card.addChild(Object.assign(new Group(), { layout: new VerticalLayout(), left: 0, right: 0, top: 10, bottom: 10 }));
  const text = column.addChild(Object.assign(new Label('昨夜观星，见紫气东来，想是道友修为又有精进。'), { percentWidth: 100 }));
  stage.validateNow();
  expect(text.height).toBeGreaterThan(60);
  expect([ground.height, card.height]).toEqual([text.height + 20, text.height + 20]);
});

test('a group that fails to lay itself out spoils one picture, and none of the others', () => {
  class Broken extends Group {
    override updateDisplayList(): void {
      throw new Error('broken');
    }
  }
  const stage = new Stage(720, 1280);
  stage.addChild(new Group()).addChild(new Broken());
  const row = stage.addChild(Object.assign(new Group(), { layout: new HorizontalLayout() }));
  const [, second] = [1, 2].map(() => row.addChild(Object.assign(new Image(Texture.WHITE), { width: 30, height: 20 })));
  expect(() => stage.frame()).toThrow('broken');
  stage.frame();
  expect(second.x).toBe(30);
});

test('groups in groups are measured once each', () => {
  let asked = 0;
  class Counted extends Image {
    override get measuredWidth(): number {
      asked++;
      return 10;
    }
  }
  const groups = Array.from({ length: 12 }, () => new Group());
  groups.forEach((one, i) => one.addChild(groups[i + 1] ?? new Counted()));
  expect(groups[0].width).toBe(10);
  expect(asked).toBe(1);
});
