/** A list of 1,000 rows: only what shows may cost anything. */
import { Texture } from 'pixi.js';
import { Image } from '../src/engine/display/Image.ts';
import { openStage } from '../src/engine/Stage.ts';
import { Label } from '../src/engine/text/Label.ts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../src/engine/ui/ItemRenderer.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import type { Bench } from './kinds.ts';

/** A rank row: its card, a portrait, and three words. */
class Row extends ItemRenderer<string[]> {
  /**
   * Counts across all lists of this module, so only the difference between two readings says
   * anything about one list.
   */
  static built = 0;
  private readonly labels: Label[];

  constructor() {
    super();
    Row.built++;
    Object.assign(this, { width: 680, height: 110 });
    this.addChild(Object.assign(new Image(Texture.WHITE), { percentWidth: 100, percentHeight: 100, tint: 0xf4e6c8 }));
    this.addChild(Object.assign(new Image(Texture.WHITE), { x: 10, verticalCenter: 0, width: 90, height: 90, tint: 0x2f7d6a }));
    this.labels = [120, 320, 520].map(x => this.addChild(Object.assign(new Label(), { x, verticalCenter: 0, size: 24, textColor: 0x4b3524 })));
  }

  /**
   * A row keeps its three labels and only changes their texts, so the data needs its strings in
   * the order of the columns.
   */
  protected override dataChanged(): void {
    this.labels.forEach((label, i) => label.text = this.data[i]);
  }
}

const names = ['云中鹤', '听雨轩', '紫霄真人', '青石散人', '玄女'];
/**
 * For i = 2 this gives rank 3, the third name and 268,326; the five names repeat.
 */
const ranks = new ArrayCollection(Array.from({ length: 1000 }, (_, i) => [`第${i + 1}名`, names[i % names.length], `战力 ${268_400 - i * 37}`]));
const stage = await openStage(document.body);

/**
 * Draws a frame before it returns, so a caller's measurement includes the first picture. Whoever
 * calls it has to take the list off the stage.
 */
function openList(): Scroller {
  const scroller = stage.addChild(Object.assign(new Scroller(), { x: 20, y: 100, width: 680, height: 1080 }));
  scroller.viewport = Object.assign(new List(), { itemRenderer: Row, dataProvider: ranks });
  stage.frame();
  return scroller;
}

/**
 * Stays on the stage throughout, so the frames of the other measurements include it too.
 */
const scrolled = openList();

export default [
  {
    name: 'a list of 1,000 rows shown',
    run: () => {
      stage.removeChild(openList());
    },
    most: 20,
  },
  {
    name: 'a frame of scrolling through 1,000 rows',
    run: () => {
      // Moves on by 60 in each run. From 99,960 it goes back to 20, before the end of 1,000 rows
      // of 110 each.
      scrolled.scrollV = (scrolled.scrollV + 60) % 100_000;
      stage.frame();
    },
    most: 5,
  },
  {
    name: 'rows built for a list of 1,000 of which ten show',
    count() {
      // The list opened above has already built rows, hence the difference. A height of 1,080
      // holds 9.8 rows of 110, so ten show.
      const before = Row.built;
      stage.removeChild(openList());
      return Row.built - before;
    },
    unit: 'rows',
    most: 12,
  },
] satisfies Bench[];
