/**
 * Random scenes, changed again and again: what the graphics card draws, and what a finger finds, is held against plain
 * arithmetic. Mirrored and turned objects, nine-slices, clips, masks of all kinds and filters meet in every way.
 */
import { ImageSource } from 'pixi.js';
import type { DisplayObject, Point } from '../src/engine/display/DisplayObject.ts';
import { greyFilter } from '../src/engine/display/filters.ts';
import { Group } from '../src/engine/display/Group.ts';
import { Image } from '../src/engine/display/Image.ts';
import { Shape } from '../src/engine/display/Shape.ts';
import { textureOf } from '../src/engine/display/textures.ts';
import { openStage } from '../src/engine/Stage.ts';
import { partUnder } from '../src/engine/touch.ts';

type Colour = [red: number, green: number, blue: number];

/** What is to be seen at a point: whose it is, and its light as far as it covers what lies below. */
interface Light {
  one: DisplayObject;
  light: Colour;
  cover: number;
}

/** What is known of an object besides what it tells itself. */
interface Part {
  one: DisplayObject;
  /** None for groups. */
  colour?: Colour;
  isMask?: boolean;
}

const size = 300;
const ground: Colour = [0x13, 0x24, 0x2d];
const colours: Colour[] = [[255, 0, 0], [0, 255, 0], [0, 0, 255], [255, 255, 0], [0, 255, 255], [255, 0, 255], [255, 255, 255]];

let seed = 0;
const random = () => (seed = seed * 48271 % 2147483647) / 2147483647;
const between = (least: number, most: number) => Math.round(least + random() * (most - least));
const pick = <T>(...all: T[]) => all[Math.floor(random() * all.length)];

const textures = colours.map(([red, green, blue]) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 8, height: 8 });
  const context = canvas.getContext('2d')!;
  context.fillStyle = `rgb(${red} ${green} ${blue})`;
  context.fillRect(0, 0, 8, 8);
  return textureOf(new ImageSource({ resource: canvas }));
});

class Scene {
  readonly parts = new Map<DisplayObject, Part>();
  readonly root = this.group(2);

  private add<T extends DisplayObject>(one: T, colour?: Colour): T {
    this.parts.set(one, { one, colour });
    return Object.assign(one, {
      x: between(0, 150), y: between(0, 150), scaleX: pick(1, 1, .5, -1, 1.5), scaleY: pick(1, 1, .5, -1),
      rotation: pick(0, 0, 0, 90, 180, 270), anchorOffsetX: pick(0, 0, between(0, 60)),
    });
  }

  private group(depth: number): Group {
    const group = this.add(new Group());
    for (let i = between(1, 3); i--;) group.addChild(depth && random() < .6 ? this.group(depth - 1) : this.surface());
    return group;
  }

  private surface(): DisplayObject {
    const [width, height, index] = [between(30, 150), between(30, 150), between(0, 6)];
    if (random() < .7) {
      return this.add(Object.assign(new Image(textures[index]), { width, height, scale9Grid: pick(undefined, [2, 2, 4, 4]) }), colours[index]);
    }
    const shape = new Shape();
    shape.graphics.rect(0, 0, width, height).fill(colours[index]);
    return this.add(shape, colours[index]);
  }

  /** Changes something, anywhere. */
  change(): void {
    const part = pick(...this.parts.values());
    const { one } = part;
    pick(
      () => { one.x += between(-30, 30); },
      () => { one.scaleX = pick(1, .5, -1, 0); },
      () => { one.parent?.addChild(one); },
      () => { if (one instanceof Image) one.width = between(10, 150); },
      () => { one.alpha = pick(1, .5); },
      () => { if (!part.isMask) one.visible = !one.visible; },
      () => { if (!part.isMask) one.filters = one.filters ? null : [greyFilter]; },
      () => { if (!part.isMask) one.clip = one.clip ? undefined : { x: 5, y: 5, width: 60, height: 60 }; },
      () => { if (!part.isMask) this.changeMask(one); },
    )();
  }

  /** The mask stands in the display tree, or outside. */
  private changeMask(one: DisplayObject) {
    const { mask } = one;
    one.mask = mask ? null : this.surface();
    if (one.mask) this.parts.get(one.mask)!.isMask = true;
    if (one.mask && random() < .5) one.parent?.addChild(one.mask);
    if (!mask) return;
    mask.removeFromParent();
    this.parts.delete(mask);
  }

  /** What must be seen at a point of an object's parent. */
  seen(one: DisplayObject, point: Point, alpha = 1, onStage = point): Light | undefined {
    const at = one.fromParent(point);
    const { colour, isMask } = this.parts.get(one)!;
    const { clip, mask } = one;
    alpha *= one.alpha;
    if (!at || isMask || !one.visible || clip && !isInside(at, clip)) return undefined;
    if (mask && !isCovering(mask, mask.parent ? mask.parent.globalToLocal(onStage.x, onStage.y) : at)) return undefined;
    let found: Light | undefined;
    if (!colour) for (const child of one.children) found = above(this.seen(child, at, alpha, onStage), found);
    else if (isCovering(one, point)) found = dimmed({ one, light: colour, cover: 1 }, alpha);
    if (found && one.filters) found.light = grey(found.light);
    return found && mask instanceof Image ? dimmed(found, mask.alpha) : found;
  }
}

const dimmed = ({ one, light, cover }: Light, share: number): Light =>
  ({ one, light: light.map(value => value * share) as Colour, cover: cover * share });

function above(upper: Light | undefined, lower: Light | undefined): Light | undefined {
  if (!upper || !lower) return upper ?? lower;
  const { one, light, cover } = upper;
  return { one, light: light.map((value, i) => value + lower.light[i] * (1 - cover)) as Colour, cover: cover + lower.cover * (1 - cover) };
}

const isInside = ({ x, y }: Point, box: Point & { width: number; height: number }) =>
  x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;

function isCovering(one: DisplayObject, point: Point): boolean {
  const at = one.fromParent(point);
  return !!at && isInside(at, { x: 0, y: 0, width: one.width, height: one.height });
}

function grey([red, green]: Colour): Colour {
  const light = red * .3 + green * .6;
  return [light * 16 / 15, light, light * 13 / 15];
}

/** Where a scene was drawn or touched wrongly; nothing if all is well. */
export async function wrongScenes(count: number): Promise<string[]> {
  const place = document.createElement('div');
  place.style.cssText = `position: fixed; inset: 0 auto auto 0; width: ${size}px; height: ${size}px`;
  document.body.append(place);
  const stage = await openStage(place);
  const copy = Object.assign(document.createElement('canvas'), { width: size, height: size }).getContext('2d', { willReadFrequently: true })!;
  const wrong: string[] = [];
  for (let number = 1; number <= count; number++) {
    seed = number * 7919;
    const scene = new Scene();
    stage.removeChildren();
    stage.addChild(scene.root);
    for (let step = 0; step < 12; step++) {
      stage.frame();
      copy.drawImage(stage.renderer!.canvas as HTMLCanvasElement, 0, 0, size, size);
      const { data } = copy.getImageData(0, 0, size, size);
      const at = findWrong(scene, (x, y) => data.subarray((y * size + x) * 4), (x, y) => partUnder(stage, x, y));
      if (at) wrong.push(`scene ${number}, change ${step}: ${at}`);
      if (at) break;
      scene.change();
    }
  }
  place.remove();
  return wrong;
}

function findWrong(scene: Scene, drawn: (x: number, y: number) => Uint8ClampedArray, under: (x: number, y: number) => unknown) {
  for (let x = 6; x < size; x += 18) {
    for (let y = 6; y < size; y += 18) {
      const look = (right: number, below: number) =>
        above(scene.seen(scene.root, { x: x + .5 + right, y: y + .5 + below }), { one: scene.root, light: ground, cover: 1 })!;
      const { one, light } = look(0, 0);
      // Edges are soft: only points well within a surface are compared.
      if ([[-3, 0], [3, 0], [0, -3], [0, 3]].some(([right, below]) => `${look(right, below).light}` !== `${light}`)) continue;
      const pixel = drawn(x, y);
      if (light.some((value, i) => Math.abs(value - pixel[i]) > 5)) return `the colour at ${x}, ${y} is ${pixel.slice(0, 3)}, not ${light.map(Math.round)}`;
      const found = under(x + .5, y + .5);
      if (one === scene.root ? scene.parts.has(found as DisplayObject) : found !== one) return `the finger at ${x}, ${y}`;
    }
  }
  return undefined;
}
