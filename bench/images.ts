/** 2,000 moving images in nested groups beside the same scene in bare PixiJS. */
import { Container, Sprite, Texture } from 'pixi.js';
import { Group } from '../src/engine/display/Group.ts';
import { Image } from '../src/engine/display/Image.ts';
import { openStage } from '../src/engine/Stage.ts';
import type { Bench } from './kinds.ts';

/** What a frame changes, in both kinds of objects; `turn` stands for a full circle. */
interface Moving {
  x: number;
  y: number;
  alpha: number;
  /**
   * Degrees in our objects and radians in PixiJS, which is why move() is told the size of a full
   * circle.
   */
  rotation: number;
}

/** 40 groups in 8 groups, with 50 images each. */
function build<T extends Moving>(stage: T, group: () => T, image: () => T, add: (to: T, one: T) => void) {
  // Collects only the 40 inner groups (8 × 5) and their 2,000 images. The eight outer groups are
  // built and drawn, but stay where they are.
  const groups: T[] = [];
  const images: T[] = [];
  for (let outer = 0; outer < 8; outer++) {
    const above = group();
    add(stage, above);
    for (let inner = 0; inner < 5; inner++) {
      const below = group();
      add(above, below);
      groups.push(below);
      for (let i = 0; i < 50; i++) {
        const one = image();
        add(below, one);
        images.push(one);
      }
    }
  }
  return { groups, images };
}

function move({ groups, images }: { groups: Moving[]; images: Moving[] }, frame: number, turn: number) {
  // Moving a group shifts its 50 images as well, so places have to be worked out through the
  // nesting. x runs from 50 to 649 and starts over.
  for (let i = 0; i < groups.length; i++) groups[i].x = 50 + (frame + i * 7) % 600;
  for (let i = 0; i < images.length; i++) {
    const one = images[i];
    one.x = (i * 13 + frame) % 200;
    one.y = (i * 29 + frame * 2) % 1200;
    // The remainder is taken first: with i + frame = 25 it is a quarter of a turn, 90 for us and π
    // / 2 for PixiJS.
    one.rotation = (i + frame) % 100 / 100 * turn;
    // Between .5 and .99, so no image vanishes and escapes being drawn.
    one.alpha = .5 + (i + frame) % 50 / 100;
  }
}

const stage = await openStage(document.body);
const ours = build<any>(stage, () => new Group(), () => {
  const one = new Image(Texture.WHITE);
  one.width = one.height = 20;
  return one;
}, (to, one) => to.addChild(one));

/**
 * The root of the bare scene is never added to our stage, so stage.frame() doesn't draw it too.
 */
const root = new Container({ isRenderGroup: true });
const theirs = build<any>(root, () => new Container(), () => {
  const one = new Sprite(Texture.WHITE);
  one.width = one.height = 20;
  return one;
}, (to, one) => to.addChild(one));

/**
 * Counts for both sides, so each call gets a new number and has something to move.
 */
let frame = 0;

export default [{
  name: '2,000 moving images in nested groups',
  ours() {
    move(ours, frame++, 360);
    stage.frame();
  },
  theirs() {
    move(theirs, frame++, 2 * Math.PI);
    // Uses the stage's own renderer, so that both sides draw with the same one and differ only in
    // their objects.
    stage.renderer!.render(root);
  },
  most: 1.2,
}] satisfies Bench[];
