/** The side of the city's benchmark that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import { EStateGroup } from '../../src/core/world/StateMgr.ts';
import { pixi } from '../../src/engine/display/DisplayObject.ts';
import { stage } from '../../src/main.ts';
import { showInPage } from '../../test/inPage.ts';

const nextFrame = () => new Promise(requestAnimationFrame);
const median = (times: number[]) => times.toSorted((a, b) => a - b)[times.length >> 1];

/** Milliseconds from the end of loading until the player sees the city. */
async function arrival(): Promise<number> {
  while (!g.StateMgr.isCurState(EStateGroup.main)) await nextFrame();
  const start = performance.now();
  while (!g.ViewMgr.viewIsVisible('cityMainUi')) await nextFrame();
  await nextFrame();
  return performance.now() - start;
}

/** Milliseconds of script for one frame of the city, in which the player does nothing. */
async function frame(): Promise<number> {
  const { gl } = pixi(stage!).renderer;
  const times: number[] = [];
  while (times.length < 300) {
    const start = performance.now();
    for (let i = 0; i < 4; i++) stage!.frame();
    times.push((performance.now() - start) / 4);
    // Or the next ones would have to wait for what isn't drawn yet.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    await nextFrame();
  }
  return median(times);
}

export async function measureCity(): Promise<{ arrival: number; frame: number }> {
  const [arrived] = await Promise.all([arrival(), showInPage('cityMainUi', false)]);
  return { arrival: arrived, frame: await frame() };
}
