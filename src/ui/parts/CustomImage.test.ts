import { createCanvas } from '@napi-rs/canvas';
import { Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { setAssetAdapter } from '../../engine/assets.ts';
import { resources } from '../../engine/resources/ResourceManager.ts';
import { Stage } from '../../engine/Stage.ts';
import { GameConfig } from '../../core/config/GameConfig.ts';
import { g, openRooms } from '../../core/g.ts';
import { ResMgr as RealResMgr } from '../../res/ResMgr.ts';
import { CustomImage } from './CustomImage.ts';

type Callback = (texture: Texture | null) => void;

/** Holds what was asked for, and hands it out when told to. */
class ResMgr {
  held = new Map<string, Callback>();
  loadRemoteFullIcon = (path: string, callback: Callback, owner: object) => this.held.set(path, callback.bind(owner));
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
  expect([[...held.keys()], image.texture, image.isComing]).toEqual([['icon/b.png'], Texture.EMPTY, true]);
  held.get('icon/b.png')!(null);
  expect(image.texture, 'it couldn\'t be had').toBe(Texture.EMPTY);
  image.source = Texture.WHITE;
  expect([...held.keys(), image.texture]).toEqual([Texture.WHITE]);

  image.source = 'resource/assets/a.png';
  image.removeFromParent();
  stage.addChild(image);
  expect([...held.keys(), image.texture]).toEqual([Texture.EMPTY]);
});

test('a picture of the configuration stays as long as one image shows it', async () => {
  const config = { groups: {}, resources: { a_png: { url: 'a.png', type: 'image' } } };
  const picture = createCanvas(4, 4).toBuffer('image/png');
  vi.stubGlobal('fetch', async (address: string) => address.endsWith('png') ? new Response(new Uint8Array(picture)) : Response.json(config));
  openRooms({ ResMgr: RealResMgr, GameConfig });
  setAssetAdapter(resources);
  await resources.loadConfig('resource/');
  const stage = new Stage(720, 1280);
  const images = [new CustomImage(), new CustomImage()];
  for (const image of images) {
    stage.addChild(image);
    image.source = 'a_png';
    await vi.waitUntil(() => image.texture !== Texture.EMPTY);
  }
  images[0].removeFromParent();
  g.ResMgr.clearUnuseRemoteRes();
  expect(g.ResMgr.isRemoteResExist('a.png')).toBe(true);
});
