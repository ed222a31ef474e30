/** Icons asked for all at once, as by a bag that opens or is scrolled through in one go. */
import { GameConfig } from '../src/core/config/GameConfig.ts';
import { g, openRooms } from '../src/core/g.ts';
import { Schedule } from '../src/core/world/Schedule.ts';
import { tick } from '../src/engine/ticker.ts';
import { ResMgr } from '../src/res/ResMgr.ts';
import type { Bench } from './kinds.ts';

openRooms({ ResMgr, Schedule, GameConfig });
g.ResMgr.initMgr();

const fetchNow = globalThis.fetch;
const pathsOf = (count: number) => Array.from({ length: count }, (_, index) => `item/${index}.png`);
const many = pathsOf(1000).map(path => ({ path, cell: {} }));

/** Nothing comes: all but the first four wait. */
function queueAndWithdraw() {
  globalThis.fetch = () => new Promise(() => {});
  for (const { path, cell } of many) g.ResMgr.loadRemoteIcon(path, () => {}, cell);
  tick();
  for (const { path, cell } of many) g.ResMgr.removeIcon(path, cell);
}

/** How many frames pass until a page of new icons has come over a fast line. */
async function framesOfPage(): Promise<number> {
  const icon = await (await fetchNow('/resource/assets/icon/item/1001.png')).blob();
  globalThis.fetch = async () => new Response(icon);
  const paths = pathsOf(40);
  let come = 0;
  for (const path of paths) g.ResMgr.loadRemoteIcon(path, () => come++, {});
  let frames = 0;
  for (; come < paths.length; frames++) {
    await new Promise(next => setTimeout(next, 22));
    tick();
  }
  return frames;
}

export default [
  { name: '40 new icons: until all are there', count: framesOfPage, unit: 'frames', most: 25 },
  { name: '1,000 icons queued, and withdrawn', run: queueAndWithdraw, most: 10 },
] satisfies Bench[];
