import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Stage } from '../engine/Stage.ts';
import { g, openRooms } from '../core/g.ts';
import { CustomImage } from './CustomImage.ts';

type Callback = (texture: Texture) => void;

/** Holds what was asked for, and hands it out when told to. */
class ResMgr {
  held = new Map<string, Callback>();
  /**
   * Bound to its owner, because the test later calls the function bare.
   */
  loadRemoteFullIcon = (path: string, callback: Callback, owner: object) => this.held.set(path, callback.bind(owner));
  /**
   * The prefix keeps icons apart from full paths: `b.png` is held as `icon/b.png`.
   */
  loadRemoteIcon = (path: string, callback: Callback, owner: object) => this.loadRemoteFullIcon(`icon/${path}`, callback, owner);
  removeFullIcon = (path: string) => this.held.delete(path);
  removeIcon = (path: string) => this.held.delete(`icon/${path}`);
}

test('a remote picture is loaded on the stage, held once, and given back', () => {
  openRooms({ ResMgr });
  const { held } = g.ResMgr as unknown as ResMgr;
  const stage = new Stage(720, 1280);
  const image = new CustomImage();
  image.source = 'resource/assets/a.png';
  expect([...held.keys()]).toEqual([]);
  stage.addChild(image);
  held.get('assets/a.png')!(Texture.WHITE);
  expect(image.texture).toBe(Texture.WHITE);

  image.loadRemoteIcon('b.png');
  // Asking for another picture has given back the first.
  expect([...held.keys()]).toEqual(['icon/b.png']);
  image.source = Texture.WHITE;
  expect([...held.keys(), image.texture]).toEqual([Texture.WHITE]);

  image.source = 'resource/assets/a.png';
  image.removeFromParent();
  stage.addChild(image);
  // Leaving the stage gives back the picture still on its way; coming back asks for nothing new.
  expect([...held.keys(), image.texture]).toEqual([Texture.EMPTY]);
});
