import type { Texture } from 'pixi.js';
import { g } from '../../../../core/g.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import { EResHttpItemType, EResHttpType, type ResKind } from '../../../../core/lists/NResMgrConst.ts';

/** A picture of a map's ground. It comes from afar, and is given back when another one takes its place. */
export class SpriteNode extends Image {
  private path = '';

  load(path: string, kind: ResKind = EResHttpItemType.tile): void {
    this.resetTexStatus();
    this.path = path;
    g.ResMgr.loadGameRemoteRes(path, EResHttpType.map, kind, this, this.arrived, this);
  }

  private arrived(texture: Texture | null) {
    this.source = texture;
  }

  /** Shows nothing, and waits for nothing. */
  resetTexStatus(): void {
    this.source = null;
    if (this.path) g.ResMgr.removeGameRemoteRes(this.path, this);
    this.path = '';
  }

  override destroy(): void {
    this.resetTexStatus();
    super.destroy();
  }
}

/** A picture that should be seen: its number, where it comes from, and where its upper left corner lies. */
export interface Tile {
  key: number;
  path: string;
  x: number;
  y: number;
}

/** Ground that is made of many pictures: only those that are in view exist. */
export class TileLayer extends Group {
  private readonly sprites = new Map<number, SpriteNode>();
  private readonly spare: SpriteNode[] = [];

  /** Shows these and no others; those that were there before keep their pictures. */
  show(tiles: readonly Tile[]): void {
    const keys = new Set(tiles.map(({ key }) => key));
    for (const [key, sprite] of this.sprites) if (!keys.has(key)) this.recycle(key, sprite);
    for (const { key, path, x, y } of tiles) Object.assign(this.sprites.get(key) ?? this.add(key, path), { x, y });
  }

  private add(key: number, path: string): SpriteNode {
    const sprite = this.addChild(this.spare.pop() ?? new SpriteNode());
    this.sprites.set(key, sprite);
    sprite.load(path);
    return sprite;
  }

  private recycle(key: number, sprite: SpriteNode) {
    this.sprites.delete(key);
    sprite.destroy();
    this.spare.push(sprite);
  }

  override destroy(): void {
    this.show([]);
    super.destroy();
  }
}
