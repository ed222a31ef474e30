/** A bag of 500 items: it opens, and it is scrolled through as fast as a finger can. A slow phone takes some four times as long. */
import { Texture } from 'pixi.js';
import 'virtual:theme';
import items from '../resource/config/game/item_data.json';
import { g, openRooms } from '../src/core/g.ts';
import { disposeDataGroup } from '../src/core/utils/display.ts';
import { setAssetAdapter } from '../src/engine/assets.ts';
import { TileLayout } from '../src/engine/display/TileLayout.ts';
import { openStage } from '../src/engine/Stage.ts';
import { tick } from '../src/engine/ticker.ts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import { rooms } from '../src/rooms.ts';
import { CommonItemRen } from '../src/ui/item/rows.ts';
import type { Bench } from './kinds.ts';

const tables: Record<string, unknown> = { item_data_json: items };
const icon = await (await fetch('/resource/assets/icon/item/1001.png')).blob();
globalThis.fetch = async () => new Response(icon);
setAssetAdapter({ getAsset: (source, callback, owner) => callback.call(owner, Texture.WHITE, source) });
openRooms(...rooms);
g.ResMgr.initMgr();
g.ResMgr.getDefaultRes = name => tables[name] as any;

const kinds = Object.keys(items.get_data).map(Number);
const bag = new ArrayCollection(Array.from({ length: 500 }, (_, index) => ({ id: index + 1, base_id: kinds[index % kinds.length], quantity: index + 1, exattr: [] })));
const stage = await openStage(document.body);

function openBag(): Scroller {
  const scroller = stage.addChild(Object.assign(new Scroller(), { x: 40, y: 100, width: 640, height: 1000 }));
  const layout = Object.assign(new TileLayout(), { horizontalGap: 20, verticalGap: 20 });
  scroller.viewport = Object.assign(new List(), { layout, itemRenderer: CommonItemRen, dataProvider: bag });
  tick();
  stage.frame();
  return scroller;
}

function closeBag(scroller: Scroller) {
  disposeDataGroup(scroller.viewport);
  scroller.removeFromParent();
}

const scrolled = openBag();

export default [
  {
    name: 'a bag of 500 items opened',
    run: () => closeBag(openBag()),
    most: 40,
  },
  {
    name: 'a frame of scrolling through a bag of 500 items',
    run: () => {
      scrolled.scrollV = (scrolled.scrollV + 60) % 10_000;
      tick();
      stage.frame();
    },
    most: 5.5,
  },
] satisfies Bench[];
