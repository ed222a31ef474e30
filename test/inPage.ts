/** The tools' side that runs in the page, beside the game. */
import { g } from '../src/core/g.ts';
import { EStateGroup } from '../src/core/world/StateMgr.ts';
import { type DisplayObject, pixi } from '../src/engine/display/DisplayObject.ts';
import type { Stage } from '../src/engine/Stage.ts';
import type { EditableText } from '../src/engine/text/EditableText.ts';
import * as main from '../src/main.ts';
import { inspect } from './inspect.ts';
import { isShown } from '../src/core/utils/display.ts';
import { findPart } from './parts.ts';

const pause = (ms: number) => new Promise(ready => setTimeout(ready, ms));

async function until(happened: () => unknown): Promise<void> {
  while (!happened()) await pause(50);
}

/** Waits until the game has something to show. */
async function running(): Promise<Stage> {
  await until(() => main.stage?.numChildren);
  return main.stage!;
}

/** A part of a screen, once it is there and can be seen. */
async function part(view: string, path: string) {
  const stage = await running();
  for (;;) {
    const one = findPart(stage, view, path);
    if (one?.width && isShown(one)) return one;
    await pause(100);
  }
}

/** Logs in as a developer does: with any name, into the first zone. Whoever is on the way in already is waited for. */
export async function enterGame(): Promise<void> {
  const isOutside = g.PlatformMgr.isOutside();
  if (isOutside ? g.StateMgr.isCurState(EStateGroup.login) : g.ViewMgr.viewIsVisible('loginUi')) {
    // A channel knows its players.
    if (!isOutside) {
      (await part('loginUi', 'input') as EditableText).type('云中鹤');
      (await part('loginUi', 'loginBtn')).dispatchEventWith('tap');
    }
    await until(() => g.LoginCtrl.m_curSelectServerData);
    (await part('selectServerUi', 'cp4')).dispatchEventWith('tap');
  }
  await until(() => g.StateMgr.isCurState(EStateGroup.main));
  await part('cityMainUi', '');
}

/** Whether the player is let in. On a busy machine the zone may answer so late that the game gives up, and he has to tap again. */
export async function isLetIn(): Promise<boolean> {
  const isAtLogin = () => g.StateMgr.isCurState(EStateGroup.login);
  for (const end = Date.now() + 15_000; isAtLogin() && Date.now() < end;) await pause(50);
  return !isAtLogin();
}

/** Opens a screen by name, in the game unless `beforeLogin`, and tells what looks wrong. Without a name: the login. */
export async function showInPage(view?: string, beforeLogin = !view): Promise<string[]> {
  const stage = await running();
  await until(() => g.StateMgr.isCurState(EStateGroup.login) || g.StateMgr.isCurState(EStateGroup.main));
  if (!beforeLogin) await enterGame();
  if (view) {
    await new Promise<void>(done => g.LoadCtrl.whenScreensLoaded(done));
    g.ViewMgr.showView(view);
    // Its room may still be on the way; what can't open alone isn't waited for long.
    for (const end = Date.now() + 30_000; !g.ViewMgr.viewIsVisible(view) && Date.now() < end;) await pause(50);
  }
  // Pictures arrive, and open animations end.
  await pause(1500);
  return inspect(stage, view ? g.ViewMgr.getViewByName(view) : stage);
}

/** Shows a picture of the gallery; answers whether there is one. */
export async function showGallery(index: number): Promise<boolean> {
  const { pictures, clear } = await import('./gallery.ts');
  clear();
  const show = pictures[index];
  galleryPart = show?.();
  // Windows open, stars light up.
  await pause(1000);
  return !!show;
}
let galleryPart: DisplayObject | undefined;

/** What looks wrong on the picture that shows. */
export function inspectGallery(): string[] {
  return inspect(main.stage!, galleryPart);
}

/** The middle of a part, once it's there and still, and players have seen it. */
export async function placeInPage(view: string, path: string): Promise<{ x: number; y: number }> {
  const one = await part(view, path);
  const middle = () => one.localToGlobal(one.width / 2, one.height / 2);
  for (let before = middle(); ; before = middle()) {
    await pause(150);
    const { x, y } = middle();
    const { touches } = main.stage!;
    if (Math.hypot(x - before.x, y - before.y) >= 1 || touches.isSurprised(x, y)) continue;
    // A screen itself may lie below others; what is to be tapped may not.
    let under: DisplayObject | null | undefined = path ? touches.under(x, y) : one;
    while (under && under !== one) under = under.parent;
    if (under) return { x, y };
  }
}

/** Takes the graphics card's memory away and gives it back, as phones do with a game in the background. */
export async function loseContext(): Promise<void> {
  const stage = await running();
  const { gl, canvas } = pixi(stage).renderer;
  const extension = gl.getExtension('WEBGL_lose_context');
  const happened = (event: string) => new Promise(done => canvas.addEventListener(event, done, { once: true }));
  const [lost, restored] = [happened('webglcontextlost'), happened('webglcontextrestored')];
  extension.loseContext();
  await lost;
  // The browser refuses it until all have heard of the loss.
  await pause(0);
  extension.restoreContext();
  await restored;
  await pause(100);
}

/** Of some ten thousand points of the picture: how many different colours they have, and how many are quite black. */
export async function coloursShown(): Promise<{ colours: number; black: number }> {
  const stage = await running();
  const { canvas } = pixi(stage).renderer;
  stage.frame();
  const copy = document.createElement('canvas');
  copy.width = 72;
  copy.height = 128;
  const context = copy.getContext('2d')!;
  context.drawImage(canvas, 0, 0, copy.width, copy.height);
  const points = new Uint32Array(context.getImageData(0, 0, copy.width, copy.height).data.buffer);
  return { colours: new Set(points).size, black: points.filter(point => point === 0xff000000).length };
}
