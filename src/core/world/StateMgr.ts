import { getTimer, startTick } from '../../engine/ticker.ts';
import { loadEvents } from '../doors.ts';
import { areAllRoomsThere, areFeaturesThere, g, tell } from '../g.ts';
import { EventName } from '../lists/EventName.ts';
import { ESyNewStep } from '../lists/PlatformConst.ts';
import { printER, printf } from '../log/Logger.ts';
import { ViewConst } from '../view/ViewConst.ts';
import { callAll, callEach, ctrlsWith } from './life.ts';

/** The phases of the application. */
export const EStateGroup = {
  start: 'startState-游戏开始预加载',
  /** Looks for a newer version, in the native app only. */
  update: 'updateState',
  login: 'loginState-显示登录UI',
  load: 'loadState-进入游戏loading加载',
  /** Play. */
  main: 'mainState-显示主UI',
  select: 'selectState',
} as const;
export type AppState = (typeof EStateGroup)[keyof typeof EStateGroup];

interface Steps {
  enter?: () => void;
  leave?: () => void;
}

/** How long the platform's own login waits, in ms: longer while a store reviews the game. */
const loginDelay = { usual: 200, audit: 800 };
/** Controllers of a new player start one by one, so many ms apart. */
const startInterval = 150;
/** In ms: so often it is asked whether the features have come. */
const featuresInterval = 100;
/** In ms: so long nobody asks again for events that couldn't be had. */
const retryInterval = 1000;
/** In ms: the city shows when nothing more has come for a moment, and in any case after the longest wait. */
const arrival = { longest: 4000, quiet: 100 };
/** The main screen's tab where play begins. */
const cityTab = 0;

/** Steps the application through its phases: a request is honoured with the next tick. */
export class StateMgr {
  private m_curState?: AppState;
  private m_nextState?: AppState;
  /** The controllers that have started since play began. */
  private readonly started = new Set<string>();
  private haveEventsCome = false;
  /** When events may be asked for again. */
  private nextTry = 0;
  /** Whatever waits to happen in play. */
  private waiting = 0;

  private readonly steps: Record<AppState, Steps> = {
    [EStateGroup.start]: { enter: () => g.LoadCtrl.loadBaseResAndTheme() },
    [EStateGroup.update]: {
      enter() {
        g.LoginCtrl.showLoginBgUi();
        g.UpdateCtrl.checkUpdate();
      },
      leave: () => closeViews(ViewConst.updateUi),
    },
    [EStateGroup.login]: {
      enter: () => this.enterLogin(),
      leave: () => closeViews(ViewConst.loginUi, ViewConst.selectServerUi, ViewConst.serverListUi),
    },
    [EStateGroup.load]: {
      enter() {
        closeViews(ViewConst.loginBgUi);
        g.LoadCtrl.loadGameRes();
      },
      leave: () => closeViews(ViewConst.loadUi, ViewConst.loginBgUi),
    },
    [EStateGroup.main]: { enter: () => this.enterMain(), leave: () => this.leaveMain() },
    [EStateGroup.select]: {},
  };

  constructor() {
    startTick(this.checkStateChange, this);
  }

  /** The last request before a tick counts; the present state may be asked for anew. */
  setState(state: AppState): void {
    this.m_nextState = state;
  }

  /** Takes the last request back. */
  stay(): void {
    this.m_nextState = undefined;
  }

  isCurState(state: AppState): boolean {
    return state === this.m_curState;
  }

  checkStateChange(): void {
    const next = this.m_nextState;
    if (!next) return;
    // The steps may ask for the state after this one.
    this.m_nextState = undefined;
    if (this.m_curState) this.step(this.m_curState, 'leave');
    this.m_curState = next;
    printf(`curState:${next}`);
    this.step(next, 'enter');
  }

  /** What fails here is reported, and doesn't keep the player in a state that he has half left. */
  private step(state: AppState, name: keyof Steps) {
    try {
      this.steps[state][name]?.();
    } catch (error) {
      printER(`${name} ${state}: ${(error as Error).stack}`);
    }
  }

  private enterLogin() {
    g.LoginCtrl.showLoginUi();
    if (!g.PlatformMgr.isOutside() || g.PlatformMgr.getPlatformLoginData()) return;
    g.Schedule.onceCall(g.GameConfig.iosAudit ? loginDelay.audit : loginDelay.usual, g.PlatformMgr.login, g.PlatformMgr);
  }

  private enterMain() {
    printf('StateMgr.enterMain,');
    g.GameWorld.worldStage?.keepPicture(arrival.longest, arrival.quiet, () => !!g.RoleCtrl.getRoleInfo());
    g.ViewMgr.showView(ViewConst.mainUpUi);
    g.MainCtrl.selectMainFunc(cityTab);
    tell('ChatCtrl', 'showChatUi');
    g.LoginCtrl.clearServerList();
    g.ResMgr.idlePreloadImportantRes();
    this.beginPlay();
    g.PlatformMgr.uploadNewPlayerGuide(ESyNewStep.enterGame);
  }

  /** On a slow line the player looks at the city first. */
  private beginPlay() {
    if (!areFeaturesThere()) {
      this.fetchEvents();
      this.waiting = g.Schedule.onceCall(featuresInterval, this.beginPlay, this);
      return;
    }
    this.haveEventsCome = areAllRoomsThere();
    g.GlobalCtrl.sendGlobalEvent(EventName.FEATURES_THERE);
    g.RedMgr.init();
    this.started.clear();
    this.enterMainLoop();
  }

  /** After a failure they are fetched anew, a moment later. */
  private fetchEvents() {
    if (getTimer() < this.nextTry) return;
    this.nextTry = getTimer() + retryInterval;
    loadEvents().catch(() => {});
  }

  /** They come a moment after the features, and the city shows what they have to say too. */
  private welcomeEvents() {
    this.haveEventsCome = true;
    g.RedMgr.initRegister();
    g.GlobalCtrl.sendGlobalEvent(EventName.FEATURES_THERE);
  }

  /** All that are left start at once as soon as the role has a name; until then one by one. */
  private enterMainLoop() {
    const { havePlayer } = g.GuideCtrl;
    if (!areAllRoomsThere()) this.fetchEvents();
    else if (!this.haveEventsCome) this.welcomeEvents();
    const waiting = ctrlsWith('initBeforeData', 'registerRed', 'reqDataBeforeEnter', 'enterMain').filter(name => !this.started.has(name));
    // While the line is down, what they ask for would be lost.
    const next = waiting.slice(0, g.LoginCtrl.m_isReconnecting ? 0 : havePlayer ? waiting.length : 1);
    for (const name of next) this.started.add(name);
    callEach(next, 'enterMain');
    this.waiting = areAllRoomsThere() && next.length === waiting.length
      ? g.Schedule.onceCall(havePlayer ? 2500 : 1500, () => g.PlatformMgr.handleIosDeeplink())
      : g.Schedule.onceCall(startInterval, this.enterMainLoop, this);
  }

  private leaveMain() {
    g.Schedule.removeTimesCall(this.waiting);
    callAll('clearCtrlState');
    g.ViewMgr.deleteAllLoadingNameDic();
    g.ViewMgr.closeAllView();
    g.ViewMgr.closeAllUpView();
    g.SoundMgr.stopMusic();
    g.RedMgr.unRegisterAll();
  }
}

function closeViews(...names: string[]) {
  for (const name of names) g.ViewMgr.closeView(name);
}
