/** What the page, the browser and the app around it offer. Nothing here touches the page before it is called. */
import { atEnd } from './end.ts';
import { EventDispatcher } from './events.ts';

const page = globalThis as typeof globalThis & Record<string, unknown>;

/** Texts that the browser doesn't keep: they last as long as the page. */
const kept = new Map<string, string>();

/** The browser's store; it may be missing, switched off or full. */
function inBrowser<T>(use: (store: Storage) => T): T | undefined {
  try {
    return typeof window === 'undefined' ? undefined : use(window.localStorage);
  } catch {
    return undefined;
  }
}

/** Texts by key that outlive the page. */
export const storage = {
  getItem: (key: string): string | null => kept.get(key) ?? inBrowser(store => store.getItem(key)) ?? null,
  setItem(key: string, text: string): void {
    kept.set(key, text);
    inBrowser(store => {
      store.setItem(key, text);
      kept.delete(key);
    });
  },
  removeItem(key: string): void {
    kept.delete(key);
    inBrowser(store => store.removeItem(key));
  },
  keys: (): string[] => [...kept.keys(), ...inBrowser(store => Object.keys(store)) ?? []],
  clear(): void {
    kept.clear();
    inBrowser(store => store.clear());
  },
};

/** A value from the page's address, "" if it isn't there. */
export function pageOption(name: string): string {
  return new URLSearchParams(page.location?.search).get(name) ?? '';
}

export type Runtime = 'web' | 'native' | 'socialGame' | 'videoGame';

/** What runs the game, told by the function that each kind of host offers for messages. */
export function runtime(): Runtime {
  if (hostHas('sendToNative')) return 'native';
  if (hostHas('sendMsgToWeixin')) return 'socialGame';
  return hostHas('sendMsgToTiktok') ? 'videoGame' : 'web';
}

export function osName(): 'Android' | 'iOS' | 'Windows' | 'Mac OS' | 'Linux' | '' {
  const agent = page.navigator?.userAgent ?? '';
  if (/Android/.test(agent)) return 'Android';
  // Some tablets pass for a desktop whose real ones have no touch screen.
  if (/iPhone|iPad|iPod/.test(agent) || /Macintosh/.test(agent) && navigator.maxTouchPoints > 1) return 'iOS';
  if (/Windows/.test(agent)) return 'Windows';
  if (/Macintosh/.test(agent)) return 'Mac OS';
  return /Linux/.test(agent) ? 'Linux' : '';
}

export function isMobile(): boolean {
  return osName() === 'Android' || osName() === 'iOS' || /Mobile/.test(page.navigator?.userAgent ?? '');
}

/** Whether the host, or the page around the game, offers a function. */
export function hostHas(name: string): boolean {
  return typeof page[name] === 'function';
}

/** Calls a function of the host: `call('sendToNative', text)`. Where there is none, as in a browser, nothing happens. */
export function call(name: string, ...values: unknown[]): void {
  if (hostHas(name)) (page[name] as (...values: unknown[]) => void)(...values);
}

/** Gives the host a function to call, or several under one name. */
export function letHostCall(name: string, offer: object): void {
  page[name] = offer;
}

/** Whether an address is one of the web: others would run a script, or start an app. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

/** Opens an address beside the game. */
export function openPage(address: string): void {
  if (isWebAddress(address)) page.open?.(address, '_blank', 'noopener');
}

let events: EventDispatcher | undefined;
atEnd(() => {
  if (events) events.listenerLists = undefined;
});

/** Raises "pause" when the player leaves for another app or tab, "resume" on return; "keydown" and "keyup" with a key's code. */
export function pageEvents(): EventDispatcher {
  if (events) return events;
  const raised = events = new EventDispatcher();
  if (typeof document === 'undefined') return raised;
  document.addEventListener('visibilitychange', () => raised.dispatchEventWith(document.hidden ? 'pause' : 'resume'));
  for (const type of ['keydown', 'keyup'] as const) {
    document.addEventListener(type, event => raised.dispatchEventWith(type, false, event.keyCode));
  }
  return raised;
}

/** Puts a text on the clipboard; the console tells how it went. */
export function copyToClipboard(text: string): void {
  const clipboard = page.navigator?.clipboard;
  if (!clipboard) return fallbackCopyTextToClipboard(text);
  clipboard.writeText(text).then(
    () => console.log('内容已成功复制到剪贴板'),
    error => {
      console.error('使用 Clipboard API 复制失败，尝试使用传统方法:', error);
      fallbackCopyTextToClipboard(text);
    },
  );
}

/** The same through the page's copy command. */
export function fallbackCopyTextToClipboard(text: string): void {
  if (typeof document === 'undefined') return;
  const area = document.createElement('textarea');
  area.value = text;
  area.style.position = 'fixed';
  document.body.append(area);
  area.select();
  try {
    console.log(document.execCommand('copy') ? '内容已成功使用传统方法复制到剪贴板' : '使用传统方法复制到剪贴板失败');
  } catch (error) {
    console.error('使用传统方法复制到剪贴板时出错:', error);
  }
  area.remove();
}
