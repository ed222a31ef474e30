/** 2,000 moving images in nested groups beside the same scene in bare PixiJS. In a browser it is drawn as well. */
import '../test/navigator.ts';
import { autoDetectRenderer, Container, type Renderer, Sprite, Texture, updateRenderGroupTransforms } from 'pixi.js';
import { Group } from '../src/engine/display/Group.ts';
import { Image } from '../src/engine/display/Image.ts';
import { Stage } from '../src/engine/Stage.ts';

const renderer: Renderer | undefined = typeof document === 'undefined' ? undefined
  : await autoDetectRenderer({ preference: 'webgl', width: 720, height: 1280 });

/** What a frame changes, in both kinds of objects; `turn` stands for a full circle. */
interface Moving {
  x: number;
  y: number;
  alpha: number;
  rotation: number;
}

/** 40 groups in 8 groups, with 50 images each. */
function build<T extends Moving>(stage: T, group: () => T, image: () => T, add: (to: T, one: T) => void) {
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
  for (let i = 0; i < groups.length; i++) groups[i].x = 50 + (frame + i * 7) % 600;
  for (let i = 0; i < images.length; i++) {
    const one = images[i];
    one.x = (i * 13 + frame) % 200;
    one.y = (i * 29 + frame * 2) % 1200;
    one.rotation = (i + frame) % 100 / 100 * turn;
    one.alpha = .5 + (i + frame) % 50 / 100;
  }
}

const stage = new Stage(720, 1280);
stage.renderer = renderer;
const ours = build<any>(stage, () => new Group(), () => {
  const one = new Image(Texture.WHITE);
  one.width = one.height = 20;
  return one;
}, (to, one) => to.addChild(one));

const root = new Container({ isRenderGroup: true });
const theirs = build<any>(root, () => new Container(), () => {
  const one = new Sprite(Texture.WHITE);
  one.width = one.height = 20;
  return one;
}, (to, one) => to.addChild(one));

let frame = 0;

export default [{
  name: '2,000 moving images in nested groups',
  ours() {
    move(ours, frame++, 360);
    stage.frame();
    if (!renderer) draw(stage as never);
  },
  theirs() {
    move(theirs, frame++, 2 * Math.PI);
    if (renderer) renderer.render(root);
    else draw(root);
  },
  most: 1.2,
}];

/** Without a renderer: the part of its work that needs none. */
function draw(container: Container) {
  container.enableRenderGroup();
  updateRenderGroupTransforms(container.renderGroup, true);
}
