/** Turns SVG into pictures, with the brush face at hand. */
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { inflateSync } from 'node:zlib';
import { createCanvas, GlobalFonts, ImageData, loadImage } from '@napi-rs/canvas';
import { renderAsync, type RenderedImage } from '@resvg/resvg-js';
import type { Box } from '../src/engine/formats.ts';
import { paintOnce } from './drawings.ts';
import { cacheFolder, writeWhole } from './folders.ts';

/** The font's package holds compressed fonts only; the rasteriser reads plain ones. */
function unpackFont(packed: Buffer): Buffer {
  const tables = packed.readUInt16BE(12);
  const font = Buffer.alloc(packed.readUInt32BE(16));
  packed.copy(font, 0, 4, 8);
  font.writeUInt16BE(tables, 4);
  let end = 12 + 16 * tables;
  for (let index = 0; index < tables; index++) {
    const row = 44 + 20 * index;
    const [start, size, fullSize, checksum] = [4, 8, 12, 16].map(offset => packed.readUInt32BE(row + offset));
    const data = packed.subarray(start, start + size);
    (size < fullSize ? inflateSync(data) : data).copy(font, end);
    packed.copy(font, 12 + 16 * index, row, row + 4);
    [checksum, end, fullSize].forEach((value, place) => font.writeUInt32BE(value, 16 + 16 * index + 4 * place));
    end += fullSize + 3 & ~3;
  }
  return font;
}

let unpacked: string[] | undefined;

/** The brush face as plain font files. */
export function fontFiles(): string[] {
  const require = createRequire(import.meta.url);
  return unpacked ??= ['latin', 'chinese-simplified'].map(part => {
    const file = resolve(cacheFolder, `brush-${part}.ttf`);
    if (existsSync(file)) return file;
    const source = require.resolve(`@fontsource/ma-shan-zheng/files/ma-shan-zheng-${part}-400-normal.woff`);
    writeWhole(file, unpackFont(readFileSync(source)));
    return file;
  });
}

const rasterise = (svg: string, [left, top, width, height]: Partial<Box> = []): Promise<RenderedImage> => renderAsync(svg, {
  font: { loadSystemFonts: false, fontFiles: svg.includes('<text') ? fontFiles() : [] },
  crop: width && height ? { left: left!, top: top!, right: left! + width, bottom: top! + height } : undefined,
});

export const toPng = async (svg: string, part?: Box): Promise<Uint8Array> => (await rasterise(svg, part)).asPng();

/**
 * For pictures with transparent parts, at less than half of PNG's weight; below 80 the lower edges of buttons get dotted. What
 * flashes by may be coarser: a third less.
 */
export const toWebp = (svg: string, isFleeting = false, part?: Box): Promise<Uint8Array> => paintOnce(svg + isFleeting + (part ?? ''), async () => {
  const picture = await loadImage(await toPng(svg, part));
  const { width, height } = picture;
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.drawImage(picture, 0, 0);
  const pixels = context.getImageData(0, 0, width, height);
  // Steps of transparency that nobody can tell apart would make up a tenth of the file.
  const step = isFleeting ? 8 : 4;
  for (let i = 3; i < pixels.data.length; i += 4) pixels.data[i] = Math.round(pixels.data[i] / step) * step;
  context.putImageData(pixels, 0, 0);
  return canvas.encode('webp', isFleeting ? 60 : 82);
});

/** For large pictures without transparent parts: finer, since their skies would show every step. */
export function toBackground(svg: string, part?: Box, quality = 88): Promise<Uint8Array> {
  return paintOnce(`background ${part} ${quality} ${svg}`, async () => {
    const { width, height, pixels } = await rasterise(svg, part);
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').putImageData(new ImageData(new Uint8ClampedArray(pixels), width, height), 0, 0);
    return canvas.encode('webp', quality);
  });
}

/** How far the next letter of the brush face stands. */
export function widthOf(text: string, size: number): number {
  if (!GlobalFonts.has('Ma Shan Zheng')) for (const file of fontFiles()) GlobalFonts.registerFromPath(file, 'Ma Shan Zheng');
  const context = createCanvas(1, 1).getContext('2d');
  context.font = `${size}px "Ma Shan Zheng"`;
  return context.measureText(text).width;
}
