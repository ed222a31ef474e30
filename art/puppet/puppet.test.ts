/*
 * Asks puppet() for files by path, as the game does, and reads them back with the engine's own
 * decoder. The helper load() ties the three files of a figure together: it takes the armature from
 * the skeleton and checks its frames against the sheet and the size of the image. The tests build
 * on it to check animations, events and hidden bones, then compare painted sheets byte for byte
 * and try a path that has no figure.
 */
import { loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import type { SheetFile } from '../../src/engine/formats.ts';
import { type Armature, decodeSkeleton } from '../../src/engine/skeleton/file.ts';
import { sheetOf } from '../tables.ts';
import { puppet } from './index.ts';

/**
 * The exclamation mark only quiets the compiler: for a path without a figure, Buffer.from() throws
 * on undefined and the test fails there.
 */
const read = async (path: string, ending: string) => Buffer.from((await puppet(`assets/model/${path}${ending}`))!);

/** The armature of a file; every picture that it names lies inside the sheet. */
async function load(path: string, name: string): Promise<Armature> {
  const armature = decodeSkeleton(await read(path, '_ske.dbbin')).armatures[name];
  const { frames }: SheetFile = JSON.parse((await read(path, '_tex.json')).toString());
  const { width, height } = await loadImage(await read(path, '_tex.png'));
  for (const { frame } of armature.slots.flatMap(slot => slot.pictures)) {
    const [x, y, across, down] = frames[frame];
    // The frame's name goes along as the message, so that a failure tells which picture sticks
    // out.
    expect(x >= 0 && y >= 0 && x + across <= width && y + down <= height, frame).toBe(true);
  }
  return armature;
}

// The second column is the armature's name, which is the last part of the path, save that show
// figures get show_ in front.
test.each([
  ['hero/304020', '304020', ['stand', 'move', 'hit', 'dead', 'attack1', 'attack2', 'free']],
  ['show/hero/304020', 'show_304020', ['stand', 'free']],
  ['spiritAnimal/3', '3', ['stand', 'attack', 'enter']],
  ['ui/pedlar', 'pedlar', ['stand', 'bainian']],
  ['ui/3701', '3701', ['stand', 'bainian', 'gain']],
  ['face/7', '7', ['stand1']],
  ['skill/thunder', 'thunder', ['effect', 'loop']],
])('%s is a figure with all that the game plays of it', async (path, name, animations) => {
  // Further animations may be present; only a missing one fails.
  expect(Object.keys((await load(path, name)).animations)).toEqual(expect.arrayContaining(animations));
});

test('attacks tell their blows from 1, what they heal, which effects they set off, and how the last one throws', async () => {
  const { animations, bones } = await load('hero/301010', '301010');
  const told = (animation: string, event: string) => animations[animation].events.filter(({ name }) => name === event);
  const blows = (animation: string, event = 'atk') => told(animation, event).map(({ numbers }) => numbers[0]);
  expect([blows('attack1'), blows('attack2'), blows('attack2', 'treat')]).toEqual([[1], [1, 2, 3], [1, 2, 3]]);
  expect(told('attack2', 'atk').map(({ texts }) => texts.length)).toEqual([0, 0, 1]);
  expect(bones.filter(bone => bone.hidden).map(bone => bone.name)).toEqual(['beishi']);
  const { 10402001: plain, 10402002: great } = sheetOf<{ hit_eft_group: string; treat_eft_group: string }>('skill_data', 'skillData');
  const healer = (await load('hero/104020', '104020')).animations;
  const effects = [healer.attack1, healer.attack2].map(({ events }) => events.find(({ name }) => /^(hit|tre)$/.test(name))!.texts[0]);
  expect(effects).toEqual([plain.hit_eft_group, great.treat_eft_group]);
});

test('a hero always looks the same, and like no other', async () => {
  const ids = Array.from({ length: 8 }, (_, index) => `30${1 + index % 4}0${10 + index}`);
  const pictures = await Promise.all(ids.map(id => read(`hero/${id}`, '_tex.png')));
  expect(new Set(pictures.map(String)).size).toBe(ids.length);
  expect(await read(`hero/${ids[0]}`, '_tex.png')).toEqual(pictures[0]);
});

// The path lacks an ending such as _tex.png, so the pattern in puppet() does not match.
test('other paths are not painted', async () => {
  expect(await puppet('assets/model/hero/304020.png')).toBeUndefined();
});
