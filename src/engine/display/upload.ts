/** How pictures get into the graphics card's memory. */
import { extensions, ExtensionType, type GLTextureUploader, glUploadImageResource, type Renderer, Texture, WebGLRenderer } from 'pixi.js';
import { BitmapFont } from '../text/BitmapFont.ts';
import { isReleased } from './textures.ts';

/**
 * So many pixels go there at once. Browsers convert them in memory of their own, and for more than a megabyte they fetch it anew
 * each time: a sheet of 1024 by 1024 would hold up its frame fifty times as long.
 */
const most = 256 * 1024 / 4;

const inStrips: GLTextureUploader & { extension: object } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'image' },
  id: 'image',
  upload(source, texture, gl, version, ...rest) {
    const { resource, pixelWidth: width, pixelHeight: height } = source;
    const isWhole = version < 2 || rest.length || !(resource instanceof ImageBitmap) || width * height <= most
      || resource.width !== width || resource.height !== height;
    if (isWhole) return glUploadImageResource.upload(source, texture, gl, version, ...rest);
    const { target, format, type, internalFormat } = texture;
    if (texture.width !== width || texture.height !== height) {
      gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
      Object.assign(texture, { width, height });
    }
    const card = gl as WebGL2RenderingContext;
    const rows = Math.max(1, Math.floor(most / width));
    for (let top = 0; top < height; top += rows) {
      card.pixelStorei(card.UNPACK_SKIP_ROWS, top);
      card.texSubImage2D(target, 0, 0, top, width, Math.min(rows, height - top), format, type, resource);
    }
    card.pixelStorei(card.UNPACK_SKIP_ROWS, 0);
  },
};

extensions.add(inStrips);

const due = new Set<Texture>();

/** A picture, or a font of pictures, that will soon be shown goes ahead: the frame that shows it doesn't have to wait. All else stays. */
export function sendAhead(content: unknown): void {
  const picture = content instanceof BitmapFont ? content.sheet : content;
  if (picture instanceof Texture) due.add(picture);
}

/** With each frame one of those that wait. */
export function sendNext(renderer: Renderer | undefined): void {
  const [next] = due;
  if (!next) return;
  due.delete(next);
  if (renderer instanceof WebGLRenderer && !isReleased(next)) renderer.texture.initSource(next.source);
}
