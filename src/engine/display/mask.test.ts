import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Stage } from '../Stage.ts';
import { partUnder } from '../touch.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { Group } from './Group.ts';
import { Image } from './Image.ts';
import { Shape } from './Shape.ts';

function square(size: number): Image {
  const image = new Image(Texture.WHITE);
  image.width = image.height = size;
  return image;
}

/** A picture of 100 by 100 at 50, 50 in a group of the stage, above a floor that takes all other touches. */
function scene() {
  const stage = new Stage(400, 400);
  stage.addChild(square(400)).name = 'floor';
  const group = stage.addChild(new Group());
  const picture = group.addChild(square(100));
  picture.name = 'picture';
  picture.x = picture.y = 50;
  return { stage, group, picture, under: (x: number, y: number) => partUnder(stage, x, y)?.name };
}

const disc = (radius: number) => {
  const shape = new Shape();
  shape.graphics.circle(radius, radius, radius).fill(0);
  return shape;
};

test.each<[string, (scene: { group: Group; picture: Image }) => void, inside: [number, number], outside: [number, number]]>([
  ['a clip', ({ picture }) => { picture.clip = { x: 0, y: 0, width: 40, height: 100 }; }, [85, 60], [95, 60]],
  ['a shape outside the tree, in the pixels of what it masks', ({ picture }) => { picture.mask = disc(50); }, [100, 100], [55, 55]],
  ['a shape in the tree', ({ group, picture }) => { picture.mask = group.addChild(disc(50)); }, [60, 60], [100, 100]],
  ['a picture in the tree', ({ group, picture }) => { picture.mask = group.addChild(square(70)); }, [60, 60], [80, 60]],
  ['a group of pictures', ({ picture }) => {
    const mask = new Group();
    mask.addChild(square(20)).x = 60;
    picture.mask = mask;
  }, [120, 60], [60, 60]],
])('what %s hides is not touched, nor is the mask itself', (_name, hide, inside, outside) => {
  const { group, picture, under } = scene();
  hide({ group, picture });
  expect([under(...inside), under(...outside)]).toEqual(['picture', 'floor']);
  picture.mask = null;
  picture.clip = undefined;
  expect(under(...outside)).toBe('picture');
});

test('scaled to nothing and back, a masked object and its mask work as before', () => {
  const { group, picture, under } = scene();
  const mask: DisplayObject = group.addChild(disc(50));
  group.mask = mask;
  for (const one of [picture, mask, group]) {
    one.scaleX = one.scaleY = 0;
    expect(under(60, 60)).toBe('floor');
    one.scaleX = one.scaleY = 1;
    expect(under(60, 60)).toBe('picture');
  }
});

test('a shape is touched where it is drawn, also when it is filled at alpha 0', () => {
  const { stage, under } = scene();
  const shape = stage.addChild(disc(50));
  shape.name = 'shape';
  shape.graphics.clear().circle(50, 50, 50).fill({ color: 0xffffff, alpha: 0 });
  expect([under(50, 50), under(5, 5)]).toEqual(['shape', 'floor']);
});
