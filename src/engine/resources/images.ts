/** Pictures fetched and decoded. */
import { ImageSource } from 'pixi.js';
import { fetchBytes } from './fetch.ts';

type Decoder = (bytes: ArrayBuffer) => Promise<unknown>;

/** It works beside the page's script. An element would be decoded once more, in the middle of the frame that first shows it. */
let decoder: Decoder = bytes => createImageBitmap(new Blob([bytes]));

/** Where there is no page, a picture is made of its bytes by this. */
export function setImageDecoder(value: Decoder): void {
  decoder = value;
}

/** @param address where the file lies; @param name what the picture is known as. */
export async function readImage(address: string, name: string): Promise<ImageSource> {
  const resource = await decoder(await fetchBytes(address));
  return new ImageSource({ resource: resource as ImageBitmap, label: name });
}
