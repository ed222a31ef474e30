/** A channel for tests: the game without its screens, between a host that hears and tells, and an operator who answers when the test says so. */
import { onTestFinished, vi } from 'vitest';
import { g, openRooms } from '../src/core/g.ts';
import { endGame } from '../src/engine/end.ts';
import { storage } from '../src/engine/page.ts';
import { clock, tick } from '../src/engine/ticker.ts';
import { rooms } from '../src/rooms.ts';

/** How a host hears the game: the app, the two kinds of mini-games, the page around a web edition. */
type Host = 'sendToNative' | 'sendMsgToWeixin' | 'sendMsgToTiktok' | 'postMessageToSDK';

/** What the rest of the game does for a channel or the operator: here it is only noted. */
const deeds = {
  ViewMgr: ['showTips'],
  TipsCtrl: ['showStringTips', 'showStringTipsList'],
  AlertCtrl: ['showAlert'],
  GlobalCtrl: ['flushGame'],
  LoadCtrl: ['finishLoadGameRes'],
  LoginCtrl: ['showSelectUi', 'switchHCloseConnect', 'showLoginBgUi', 'updateServerListData', 'showGgUi', 'setGg', 'sdGgEvt', 'openLine'],
  UpdateCtrl: ['exeUpdateEvent', 'recvClearResult'],
};

interface Request {
  address: string;
  form: string;
  success?: (text?: string) => void;
  fail?: () => void;
}

interface Surroundings {
  host?: Host;
  /** What the page's address carries: "userid=7". */
  options?: string;
  /** The build's dynamic configuration. */
  settings?: Record<string, unknown>;
}

/** Starts what deals with the channel, in the edition of that id. */
export function openChannel(id: string, { host = 'postMessageToSDK', options = '', settings = {} }: Surroundings = {}) {
  endGame();
  openRooms(...rooms);
  const told: unknown[] = [];
  const done: unknown[][] = [];
  const requests: Request[] = [];
  let now = 0;

  clock.now = () => now;
  vi.stubGlobal('location', new URL(`https://play.example/?${options}`));
  // What hosts offer the game, and the game them: it goes with the test.
  for (const offer of ['sendToNative', 'sendMsgToWeixin', 'sendMsgToTiktok', 'postMessageToSDK', 'sendToGame', 'WxPlatform', 'TiktokPlatform']) {
    vi.stubGlobal(offer, undefined);
  }
  vi.stubGlobal(host, (message: unknown) => told.push(host === 'sendToNative' ? JSON.parse(message as string) : message));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(g.GameConfig, 'getDynamicValue').mockImplementation(key => ({ platformEx: id, ...settings })[key]);
  vi.spyOn(g.Http, 'httpGet').mockImplementation((address, _attempts, success, fail) => void requests.push({ address, form: '', success, fail }));
  vi.spyOn(g.Http, 'httpPost').mockImplementation((address, _attempts, _type, form = '', success, fail) => {
    requests.push({ address, form, success, fail });
  });
  for (const [name, methods] of Object.entries(deeds)) {
    for (const method of methods) {
      vi.spyOn(g[name as keyof typeof g] as any, method).mockImplementation((...values: unknown[]) => void done.push([method, ...values]));
    }
  }
  vi.spyOn(g.LoadCtrl, 'whenScreensLoaded').mockImplementation(open => open());
  onTestFinished(() => {
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
    storage.clear();
  });
  g.LoadCtrl.isInitPlatform = true;
  void g.PlatformMgr;

  const find = (path: string) => requests.findIndex(one => one.address.includes(path));
  return {
    /** What the host has heard. */
    told,
    /** The app says something. */
    tell: (message: object | string) => (globalThis as any).sendToGame(typeof message === 'string' ? message : JSON.stringify(message)),
    /** What was done since the last look. */
    done: () => done.splice(0),
    /** The form of a request that waits for its answer; nothing if there is none. */
    asked(path: string): Record<string, string> | undefined {
      const request = requests[find(path)];
      return request && Object.fromEntries(new URLSearchParams(request.form));
    },
    /** Answers a request; without an answer it fails. */
    answer(path: string, answer?: object | string) {
      const [{ success, fail }] = requests.splice(find(path), 1);
      if (answer === undefined) fail?.();
      else success?.((typeof answer === 'string' ? answer : JSON.stringify(answer)) || undefined);
    },
    wait(ms: number) {
      for (const end = now + ms; now < end;) {
        now += 10;
        tick();
      }
    },
  };
}
