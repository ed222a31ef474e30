/** How each type of file becomes what the game uses. */
import type { Texture, TextureSource } from 'pixi.js';
import { setGrid } from '../display/Image.ts';
import { cut, textureOf } from '../display/textures.ts';
import type { BitmapFontFile, Box, PlateFile, ResourceType, SheetFile } from '../formats.ts';
import { decodeSound } from '../sound.ts';
import { BitmapFont } from '../text/BitmapFont.ts';
import { fetchBytes, fetchJson, fetchText } from './fetch.ts';
import { readImage } from './images.ts';

export interface LoadedFile {
  content: unknown;
  /** The picture that it holds in memory. */
  source?: TextureSource;
}

/** The pictures of a sheet by their names. */
export type Sheet = Readonly<Record<string, Texture>>;

/** @param locate says where the file of an address lies in truth. */
type Reader = (address: string, locate: (address: string) => string, grid?: Box) => Promise<LoadedFile>;

export const readers: Record<ResourceType, Reader> = {
  json: async (address, locate) => ({ content: await fetchJson(locate(address)) }),
  text: async (address, locate) => ({ content: await fetchText(locate(address)) }),
  binary: async (address, locate) => ({ content: await unpack(await fetchBytes(locate(address))) }),
  sound: async (address, locate) => ({ content: await decodeSound(await fetchBytes(locate(address))) }),

  async image(address, locate, grid) {
    const source = await readImage(locate(address), address);
    const texture = textureOf(source);
    if (grid) setGrid(texture, grid);
    return { content: texture, source };
  },

  async sheet(address, locate) {
    const [file, source] = await readPlate<SheetFile>(address, locate);
    const sheet: Record<string, Texture> = Object.create(null);
    for (const [name, box] of Object.entries(file.frames)) {
      sheet[name] = cut(source, box);
      if (file.grids?.[name]) setGrid(sheet[name], file.grids[name]);
    }
    return { content: sheet, source };
  },

  async font(address, locate) {
    const [file, source] = await readPlate<BitmapFontFile>(address, locate);
    return { content: new BitmapFont(file, textureOf(source)), source };
  },
};

/** Published files may come packed: servers compress nothing but texts. */
async function unpack(bytes: ArrayBuffer): Promise<ArrayBuffer> {
  const isPacked = new Uint8Array(bytes, 0, Math.min(2, bytes.byteLength)).join() === '31,139';
  return isPacked ? new Response(new Blob([bytes]).stream().pipeThrough(new DecompressionStream('gzip'))).arrayBuffer() : bytes;
}

/** A table, and its picture beside it. */
async function readPlate<File extends PlateFile>(address: string, locate: (address: string) => string): Promise<[File, TextureSource]> {
  const picture = address.replace(/\w+$/, 'webp');
  const [file, source]: [File, TextureSource] = await Promise.all([fetchJson(locate(address)), readImage(locate(picture), picture)]);
  source.resolution = file.density ?? 1;
  return [file, source];
}
