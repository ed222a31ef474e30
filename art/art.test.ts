import { loadImage } from '@napi-rs/canvas';
import { expect, test, vi } from 'vitest';
import type { BitmapFontFile, Box, SheetFile } from '../src/engine/formats.ts';
import { paint } from './index.ts';
import { pack } from './pack.ts';
import { pictureOf } from './pictures.ts';
import { dice } from './recipes/scenery.ts';
import { readResources, serveAsset } from './serve.ts';
import { rowsOf } from './tables.ts';

const overlap = ([x, y, width, height]: Box, [left, top, right, bottom]: Box) =>
  x < left + right && left < x + width && y < top + bottom && top < y + height;

test('the packer keeps pictures apart and inside the sheet', () => {
  const roll = dice(5);
  const { boxes, width, height } = pack(Array.from({ length: 120 },
    () => ({ width: 5 + roll() * 300 | 0, height: 5 + roll() * 200 | 0 })));
  expect(width).toBeLessThanOrEqual(2048);
  for (const [index, box] of boxes.entries()) {
    expect(overlap(box, [0, 0, width, height]) && box[0] + box[2] <= width && box[1] + box[3] <= height).toBe(true);
    expect(boxes.slice(index + 1).filter(other => overlap(box, other))).toEqual([]);
  }
});

test('every picture, sheet and font of the resource table paints, decodes, and keeps its frames inside', async () => {
  const warning = vi.spyOn(console, 'warn');
  const { resources } = await readResources();
  const read = async (url: string) => Buffer.from((await paint(url))!);
  await Promise.all(Object.values(resources).filter(row =>
    /^assets\/(?!audio)/.test(row.url)).map(async ({ url, type }) => {
    if (type === 'image') return expect((await loadImage(await read(url))).width, url).toBeGreaterThan(0);
    const { frames, letters, density = 1 }: Partial<SheetFile & BitmapFontFile> = JSON.parse((await read(url)).toString());
    const { width, height } = await loadImage(await read(url.replace(/\w+$/, 'webp')));
    for (const [name, [x, y, boxWidth, boxHeight]] of Object.entries(frames ?? letters!)) {
      expect(boxWidth > 0 && boxHeight > 0 && x >= 0 && y >= 0 && (x + boxWidth) * density <= width
        && (y + boxHeight) * density <= height, name).toBe(true);
    }
  }));
  expect(warning.mock.calls).toEqual([]);
});

test('every frame animation that the tables name paints, by a recipe of its own', async () => {
  const warning = vi.spyOn(console, 'warn');
  const clips = rowsOf<{ res_path: string; isDb?: boolean }>('effect_data', 'aniData').filter(row => !row.isDb);
  const sizes = await Promise.all(clips.map(async ({ res_path }) => (await loadImage(Buffer.from((await paint(`assets/effect/${res_path}.png`))!))).width));
  expect(Math.min(...sizes)).toBeGreaterThan(0);
  expect(warning.mock.calls).toEqual([]);
});

test('a name without a recipe gives a plain picture and one warning', async () => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const picture = await loadImage(Buffer.from((await paint('assets/ui/never_heard_of.png'))!));
  expect(picture.width).toBe(pictureOf('ui/never_heard_of.png').width);
  expect(warning).toHaveBeenCalledTimes(1);
});

test('what isn\'t painted is not served', async () => {
  expect(await serveAsset('config/item_data.json')).toBeUndefined();
  expect(await serveAsset('assets/../default.res.json')).toBeUndefined();
});
