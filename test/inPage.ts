/** The tools' side that runs in the page, beside the game. */
import { openView } from '../src/game.ts';
import * as main from '../src/main.ts';
import { inspect } from './inspect.ts';

const pause = (ms: number) => new Promise(ready => setTimeout(ready, ms));

/** Waits until the game has something to show, opens a screen by name, and tells what looks wrong on it. */
export async function showInPage(view?: string): Promise<string[]> {
  while (!main.stage?.numChildren) await pause(50);
  if (view) openView(main.stage, view);
  // Pictures arrive, and open animations end.
  await pause(1500);
  return inspect(main.stage);
}
