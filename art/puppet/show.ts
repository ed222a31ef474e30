/**
 * Shows figures as the game draws them, with the key poses of each animation in a row:
 * npx tsx art/puppet/show.ts PATH…, a path being "hero/304020"; a number before it is the size.
 */
import '../../test/environment.ts';
import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { CanvasRenderer, CanvasSource, Container, Texture } from 'pixi.js';
import { SkeletonFactory } from '../../src/engine/skeleton/factory.ts';
import type { Skeleton } from '../../src/engine/skeleton/Skeleton.ts';
import { decodeSkeleton } from '../../src/engine/skeleton/file.ts';
import { puppet } from './index.ts';

// What the canvas renderer asks of a page.
const page = globalThis as Record<string, unknown>;
page.HTMLCanvasElement = createCanvas(1, 1).constructor;
page.document = { body: { contains: () => true }, addEventListener() {}, removeEventListener() {}, createElement: () => createCanvas(1, 1) };
for (const name of ['requestAnimationFrame', 'cancelAnimationFrame', 'addEventListener', 'removeEventListener']) page[name] = () => 0;

const words = process.argv.slice(2);
const size = Number(words[0]) ? Number(words.shift()) : 1;
const only = words[0]?.startsWith('=') ? words.shift()!.slice(1).split(',') : undefined;
const poses = +(process.env.N ?? 9);
const factory = new SkeletonFactory();
const scene = new Container();
let [width, y] = [0, 0];

for (const path of words) {
  const read = async (ending: string) => (await puppet(`assets/model/${path}${ending}`))!;
  const data = await read('_ske.dbbin');
  const image = await loadImage(Buffer.from(await read('_tex.png')));
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  factory.addData(path, data);
  factory.addAtlas(path, JSON.parse(Buffer.from(await read('_tex.json')).toString()), new Texture({ source: new CanvasSource({ resource: canvas as any }) }));
  const [name, { animations }] = Object.entries(decodeSkeleton(data).armatures)[0];
  for (const [animation, { frames }] of Object.entries(animations)) {
    if (only && !only.includes(animation)) continue;
    y += 250 * size;
    for (let i = 0; i < poses; i++) {
      const one = factory.build(name, path) as Skeleton;
      if (process.env.BACK) one.showBone('beishi', true);
      one.goToAndStop(animation, 1 + Math.round(i / (poses - 1) * (frames - 1)));
      Object.assign(one, { x: (i + .5) * 190 * size, y: y - 20 * size, scaleX: size, scaleY: size });
      scene.addChild(one as any);
    }
    width = Math.max(width, poses * 190 * size);
  }
}

const view: any = createCanvas(Math.ceil(width), Math.ceil(y + 20));
Object.assign(view, { addEventListener() {}, removeEventListener() {}, style: {} });
const renderer = new CanvasRenderer();
await renderer.init({ width: view.width, height: view.height, canvas: view, background: '#3f7585', skipExtensionImports: true });
renderer.render(scene);
mkdirSync('shots', { recursive: true });
writeFileSync('shots/puppets.png', view.toBuffer('image/png'));
console.log(`shots/puppets.png: ${words.length} figures`);
process.exit();
