import type { Texture } from 'pixi.js';
import type { Image } from '../../engine/display/Image.ts';
import { g } from '../../core/g.ts';

/** The one remote icon that a cell shows. It gives the last one back before it asks for the next, so none comes late. */
export class HeldIcon {
  /** What it holds, or waits for. */
  private path = '';

  constructor(private readonly image: Image, private readonly shown?: () => void) {}

  /** Shows a picture of the icon folder as soon as it is there. */
  load(path: string): void {
    this.release();
    this.path = path;
    g.ResMgr.loadRemoteIcon(path, this.show, this);
  }

  /** Without a picture its place is empty. */
  show(texture?: Texture | null): void {
    this.image.source = texture;
    this.image.visible = !!texture;
    if (texture) this.shown?.();
  }

  release(): void {
    this.image.visible = false;
    if (this.path) g.ResMgr.removeIcon(this.path, this);
    this.path = '';
  }
}
