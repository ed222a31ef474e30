/** The game without its server, for benchmarks of its screens: its rooms know these tables, and every picture is at hand. */
import { Texture } from 'pixi.js';
import 'virtual:theme';
import { g, openRooms } from '../../src/core/g.ts';
import { setAssetAdapter } from '../../src/engine/assets.ts';
import { openStage, type Stage } from '../../src/engine/Stage.ts';
import { rooms } from '../../src/rooms.ts';

export async function openGame(tables: Record<string, unknown>): Promise<Stage> {
  const icon = await (await fetch('/resource/assets/icon/item/1001.png')).blob();
  globalThis.fetch = async () => new Response(icon);
  setAssetAdapter({ getAsset: (source, callback, owner) => callback.call(owner, Texture.WHITE, source) });
  openRooms(...rooms);
  g.ResMgr.initMgr();
  g.ResMgr.getDefaultRes = name => tables[name] as any;
  return openStage(document.body);
}
