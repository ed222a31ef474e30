/** What the game calls of all controllers: when rooms open, play begins or ends, the line drops, a day turns. Nobody lists them. */
import { callByName, g, isThere } from '../g.ts';
import { printER } from '../log/Logger.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import type { CtrlName } from '../names.ts';
import { classOf } from '../registry.ts';

/** A newcomer meets the features one by one, until he has a name: these he needs first. */
const first: readonly CtrlName[] = ['HangupCtrl', 'BackpackCtrl', 'HeroCtrl', 'EmbattleCtrl'];

/** The controllers that have come and do something of their own when they are called so, as their rooms have opened. */
export function ctrlsWith(...methods: (keyof CtrlBase)[]): string[] {
  const all = new Set<string>([...first, ...Object.keys(g).filter(name => name.endsWith('Ctrl'))]);
  return [...all].filter(name => isThere(name) && methods.some(method => isOwn(name, method)));
}

function isOwn(name: string, method: keyof CtrlBase): boolean {
  const own = (classOf(name)!.prototype as Partial<CtrlBase>)[method];
  return !!own && own !== CtrlBase.prototype[method];
}

/** One controller that fails doesn't keep the others from it. */
export function callEach(names: readonly string[], method: keyof CtrlBase): void {
  for (const name of names) {
    try {
      callByName(name, method);
    } catch (error) {
      printER(`${name}.${method}: ${(error as Error).stack}`);
    }
  }
}

export const callAll = (method: keyof CtrlBase): void => callEach(ctrlsWith(method), method);
