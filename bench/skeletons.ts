/** 30 heroes in a fight beside the same pictures moved in bare PixiJS. */
import { Container, Sprite, Texture } from 'pixi.js';
import type { SheetFile } from '../src/engine/formats.ts';
import { openStage } from '../src/engine/Stage.ts';
import { SkeletonFactory } from '../src/engine/skeleton/factory.ts';
import type { Skeleton } from '../src/engine/skeleton/Skeleton.ts';
import { clock } from '../src/engine/ticker.ts';
import type { Bench } from './kinds.ts';

const stage = await openStage(document.body);
const factories = new Map<string, SkeletonFactory>();
const root = new Container({ isRenderGroup: true });
const copies: Sprite[] = [];

const fetched = async (path: string) => (await fetch(`/resource/assets/model/hero/${path}`)).arrayBuffer();

async function load(id: string): Promise<void> {
  const [data, sheet, picture] = await Promise.all(['_ske.dbbin', '_tex.json', '_tex.png'].map(ending => fetched(id + ending)));
  const image = await createImageBitmap(new Blob([picture]), { premultiplyAlpha: 'premultiply' });
  factories.set(id, new SkeletonFactory(data, JSON.parse(new TextDecoder().decode(sheet)) as SheetFile, Texture.from(image)));
}

/** The same pictures, in the same places, without bones. */
function copyOf(hero: Skeleton): Container {
  const copy = new Container();
  for (const { texture, alpha } of hero.children as unknown as Sprite[]) {
    const sprite = new Sprite({ texture, alpha, anchor: .5 });
    copies.push(sprite);
    copy.addChild(sprite);
  }
  return copy;
}

const kinds = Array.from({ length: 6 }, (_, index) => `30${1 + index % 4}0${10 + index}`);
await Promise.all(kinds.map(load));
for (let i = 0; i < 30; i++) {
  const id = kinds[i % kinds.length];
  const hero = stage.addChild(factories.get(id)!.build(id)!);
  const copy = root.addChild(copyOf(hero));
  hero.x = copy.x = 70 + i % 6 * 116;
  hero.y = copy.y = 240 + Math.floor(i / 6) * 240;
  hero.play(['stand', 'move', 'attack1', 'attack2', 'hit'][i % 5]);
}

let now = performance.now();
clock.now = () => now;
let frame = 0;

function fight() {
  now += 1000 / 60;
  stage.frame();
}

/** Kilobytes on the heap that are still in use after a number of frames. */
function heapAfter(frames: number): number {
  while (frames--) fight();
  for (let i = 0; i < 2; i++) (globalThis as any).gc();
  return (performance as any).memory.usedJSHeapSize / 1024;
}

export default [
  {
    name: '30 heroes in a fight',
    ours: fight,
    theirs() {
      frame++;
      for (let i = 0; i < copies.length; i++) {
        const one = copies[i];
        one.x = Math.sin(frame / 20 + i) * 40;
        one.y = Math.cos(frame / 20 + i) * 80 - 90;
        one.rotation = (frame + i) % 100 / 100;
        one.scale.x = .9 + (frame + i) % 20 / 100;
      }
      stage.renderer!.render(root);
    },
    most: 1.2,
  },
  {
    name: '30 heroes in a fight: left on the heap by 2,000 frames',
    count: () => -heapAfter(2000) + heapAfter(2000),
    unit: 'KB',
    most: 100,
  },
] satisfies Bench[];
