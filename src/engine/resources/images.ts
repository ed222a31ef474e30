/** Pictures fetched and decoded. */
import { ImageSource } from 'pixi.js';
import { fetchBytes } from './fetch.ts';

type Decoder = (bytes: ArrayBuffer) => Promise<unknown>;

let decoder: Decoder = decodeInPage;

/** Where there is no page, a picture is made of its bytes by this. */
export function setImageDecoder(value: Decoder): void {
  decoder = value;
}

/** @param address where the file lies; @param name what the picture is known as. */
export async function readImage(address: string, name: string): Promise<ImageSource> {
  const resource = await decoder(await fetchBytes(address));
  return new ImageSource({ resource: resource as HTMLImageElement, label: name });
}

/** An element that fetched the file itself would begin only after the frame in which it was asked to. */
async function decodeInPage(bytes: ArrayBuffer): Promise<HTMLImageElement> {
  const image = document.createElement('img');
  const address = URL.createObjectURL(new Blob([bytes]));
  try {
    await new Promise((done, fail) => {
      image.onload = done;
      image.onerror = () => fail(new Error('no picture'));
      image.src = address;
    });
    // Spares the first frame the work. Some browsers refuse it for pictures that they can draw all the same.
    await image.decode?.().catch(() => {});
    return image;
  } finally {
    URL.revokeObjectURL(address);
  }
}
