/** A bag of 500 items: it opens, and it is scrolled through as fast as a finger can. A slow phone takes some four times as long. */
import items from '../resource/config/game/item_data.json';
import { disposeDataGroup } from '../src/core/utils/display.ts';
import { TileLayout } from '../src/engine/display/TileLayout.ts';
import { tick } from '../src/engine/ticker.ts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import { CommonItemRen } from '../src/ui/item/rows.ts';
import type { Bench } from './kinds.ts';
import { openGame } from './tools/game.ts';

const stage = await openGame({ item_data_json: items });

const kinds = Object.keys(items.get_data).map(Number);
/**
 * Shared by each list that is opened here, so opening a bag doesn't include making its data. The
 * kinds start over when there are fewer than 500.
 */
const bag = new ArrayCollection(Array.from({ length: 500 }, (_, index) => ({ id: index + 1, base_id: kinds[index % kinds.length], quantity: index + 1, exattr: [] })));

function openBag(): Scroller {
  const scroller = stage.addChild(Object.assign(new Scroller(), { x: 40, y: 100, width: 640, height: 1000 }));
  const layout = Object.assign(new TileLayout(), { horizontalGap: 20, verticalGap: 20 });
  scroller.viewport = Object.assign(new List(), { layout, itemRenderer: CommonItemRen, dataProvider: bag });
  // The tick and the frame belong to the opening: without them the measured time would leave out
  // whatever is put off until then, and the drawing.
  tick();
  stage.frame();
  return scroller;
}

function closeBag(scroller: Scroller) {
  // Comes first, while the scroller still has its list and its place on the stage.
  disposeDataGroup(scroller.viewport);
  scroller.removeFromParent();
}

/**
 * Stays on the stage for the scrolling, and is therefore also drawn in the frames of the other
 * measurement.
 */
const scrolled = openBag();

export default [
  {
    name: 'a bag of 500 items opened',
    // Closes what it opened, or the stage would grow with each run and later runs would take
    // longer.
    run: () => closeBag(openBag()),
    most: 40,
  },
  {
    name: 'a frame of scrolling through a bag of 500 items',
    run: () => {
      // Moves 60 pixels a frame and starts over near the top: after 9,960 comes 10,020 % 10,000 =
      // 20.
      scrolled.scrollV = (scrolled.scrollV + 60) % 10_000;
      tick();
      stage.frame();
    },
    most: 5.5,
  },
] satisfies Bench[];
