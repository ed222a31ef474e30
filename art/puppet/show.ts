/**
 * Shows figures as the game draws them, moments of each animation in a row:
 * npx tsx art/puppet/show.ts [ANIMATION,…] PATH…, a path being "hero/304020".
 */
import '../../test/environment.ts';
import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { CanvasRenderer, CanvasSource, type Container, Texture } from 'pixi.js';
import { Group } from '../../src/engine/display/Group.ts';
import { SkeletonFactory } from '../../src/engine/skeleton/factory.ts';
import { decodeSkeleton } from '../../src/engine/skeleton/file.ts';
import { puppet } from './index.ts';

// What the canvas renderer asks of a page.
const page = globalThis as Record<string, unknown>;
page.HTMLCanvasElement = createCanvas(1, 1).constructor;
page.document = { body: { contains: () => true }, createElement: () => createCanvas(1, 1) };
for (const name of ['requestAnimationFrame', 'cancelAnimationFrame', 'addEventListener', 'removeEventListener']) {
  page[name] = () => 0;
}

const moments = 12;
const [across, down] = [190, 250];
const paths = process.argv.slice(2).filter(word => word.includes('/'));
const wanted = process.argv.slice(2).find(word => !word.includes('/'))?.split(',');
const scene = new Group();
let rows = 0;

async function textureOf(bytes: Uint8Array): Promise<Texture> {
  const image = await loadImage(Buffer.from(bytes));
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return new Texture({ source: new CanvasSource({ resource: canvas as never }) });
}

for (const path of paths) {
  const read = async (ending: string) => (await puppet(`assets/model/${path}${ending}`))!;
  const data = await read('_ske.dbbin');
  const sheet = JSON.parse(new TextDecoder().decode(await read('_tex.json')));
  const factory = new SkeletonFactory(data, sheet, await textureOf(await read('_tex.png')));
  const [name, { animations }] = Object.entries(decodeSkeleton(data).armatures)[0];
  for (const [animation, { frames }] of Object.entries(animations)) {
    if (wanted && !wanted.includes(animation)) continue;
    rows++;
    for (let i = 0; i < moments; i++) {
      const figure = scene.addChild(factory.build(name)!);
      figure.goToAndStop(animation, 1 + i / (moments - 1) * (frames - 1));
      figure.x = (i + .5) * across;
      figure.y = rows * down - 20;
    }
  }
}

const canvas = createCanvas(moments * across, rows * down + 20);
Object.assign(canvas, { addEventListener() {}, removeEventListener() {}, style: {} });
const renderer = new CanvasRenderer();
const { width, height } = canvas;
await renderer.init({ width, height, canvas: canvas as never, background: '#3f7585', skipExtensionImports: true });
renderer.render(scene as unknown as Container);
mkdirSync('shots', { recursive: true });
writeFileSync('shots/puppets.png', canvas.toBuffer('image/png'));
console.log(`shots/puppets.png: ${paths.length} figures`);
process.exit();
