/** The tools' side that runs in the page, beside the game. */
import { pixi } from '../src/engine/display/DisplayObject.ts';
import type { Stage } from '../src/engine/Stage.ts';
import { loadOtherSkins } from '../src/engine/ui/theme.ts';
import { openView } from '../src/screens.ts';
import * as main from '../src/main.ts';
import { inspect } from './inspect.ts';
import { findPart } from './parts.ts';

const pause = (ms: number) => new Promise(ready => setTimeout(ready, ms));

/** Waits until the game has something to show. */
async function running(): Promise<Stage> {
  while (!main.stage?.numChildren) await pause(50);
  return main.stage;
}

/** Opens a screen by name, and tells what looks wrong on it. */
export async function showInPage(view?: string): Promise<string[]> {
  const stage = await running();
  if (view) {
    await loadOtherSkins();
    openView(stage, view);
  }
  // Pictures arrive, and open animations end.
  await pause(1500);
  return inspect(stage);
}

/** The middle of a part, once it's there and still. */
export async function placeInPage(view: string, part: string): Promise<{ x: number; y: number }> {
  const stage = await running();
  for (;;) {
    const one = findPart(stage, view, part);
    await pause(100);
    if (one?.stage && one.width) return one.localToGlobal(one.width / 2, one.height / 2);
  }
}

/** Takes the graphics card's memory away and gives it back, as phones do with a game in the background. */
export async function loseContext(): Promise<void> {
  const stage = await running();
  const { gl } = pixi(stage).renderer;
  const extension = gl.getExtension('WEBGL_lose_context');
  extension.loseContext();
  await pause(200);
  extension.restoreContext();
  await pause(500);
}

/** How many different colours the picture has, at some thousand points. */
export async function coloursShown(): Promise<number> {
  const stage = await running();
  const { canvas } = pixi(stage).renderer;
  stage.frame();
  const copy = document.createElement('canvas');
  copy.width = 72;
  copy.height = 128;
  const context = copy.getContext('2d')!;
  context.drawImage(canvas, 0, 0, copy.width, copy.height);
  return new Set(new Uint32Array(context.getImageData(0, 0, copy.width, copy.height).data.buffer)).size;
}
