/** Textures: cut from pictures, released while they are still shown, and counted for developers. */
import { DOMAdapter, ImageSource, Rectangle, type Renderer, Texture, type TextureSource } from 'pixi.js';
import type { FrameBox } from '../formats.ts';

/** A picture's texture. It keeps its size also when its source is released. */
export function textureOf(source: TextureSource): Texture {
  return new Texture({ source, frame: new Rectangle(0, 0, source.width, source.height) });
}

/** One picture of many that lie in the same source. */
export function cut(source: TextureSource, [x, y, width, height, ...cutOff]: FrameBox): Texture {
  const frame = new Rectangle(x, y, width, height);
  if (!cutOff.length) return new Texture({ source, frame });
  const [offsetX, offsetY, fullWidth, fullHeight] = cutOff;
  return new Texture({
    source, frame, orig: new Rectangle(0, 0, fullWidth, fullHeight), trim: new Rectangle(offsetX, offsetY, width, height),
  });
}

let nothing: unknown;

/** Frees the memory of a source. Whoever still shows it draws nothing from now on. */
export function release(source: TextureSource): void {
  source.resource = nothing ??= DOMAdapter.get().createCanvas(1, 1);
  // In this order: nobody sends the graphics card what takes its place.
  source.unload();
  source.update();
}

export function isReleased(texture: Texture): boolean {
  return !!nothing && texture.source.resource === nothing;
}

export interface LiveTexture {
  /** Rises with every texture that is made. */
  id: number;
  kind: 'image' | 'text' | 'vector';
  /** Where an image came from; empty for others. */
  address: string;
  width: number;
  height: number;
  format: string;
}

/** What lies in the graphics card's memory right now. */
export function liveTextures(renderer: Renderer | undefined): LiveTexture[] {
  const { items = {} } = (renderer as any)?.texture?._managedTextures ?? {};
  const ownOfPixi = [Texture.EMPTY.source, Texture.WHITE.source];
  return (Object.values(items) as (TextureSource | null)[]).filter(one => one !== null && !ownOfPixi.includes(one)).map(one => ({
    id: one!.uid, kind: kindOf(one!), address: one!.label, width: one!.pixelWidth, height: one!.pixelHeight, format: one!.format,
  }));
}

/** Loaded pictures bear their address; gradients are pictures without one; filters and masks paint on empty surfaces. */
function kindOf(source: TextureSource): LiveTexture['kind'] {
  if (source.label) return 'image';
  return source.resource && !(source instanceof ImageSource) ? 'text' : 'vector';
}
