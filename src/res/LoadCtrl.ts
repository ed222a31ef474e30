import { platformOption } from '../core/config/GameConfig.ts';
import { loadEvents, loadFeatures, loadLaterRooms, openAllDoors } from '../core/doors.ts';
import { g } from '../core/g.ts';
import { INSIDE_PF } from '../core/lists/PlatformConst.ts';
import {
  loadFailedEvent, PRE_LOAD_ANI_ID_GROUP, PRE_LOAD_SOUND_GROUP, RECONNECT_ANI_ID_GROUP, UPDATE_PROGRESS_EVENT,
} from '../core/lists/LoadConst.ts';
import { printER, printLogin } from '../core/log/Logger.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { EStateGroup } from '../core/world/StateMgr.ts';
import { prepareFilters } from '../engine/display/filters.ts';
import type { GameEvent } from '../engine/events.ts';
import { call, pageOption, runtime } from '../engine/page.ts';
import { traffic } from '../engine/resources/fetch.ts';
import { addFont, loadDefaultFont } from '../engine/resources/fonts.ts';
import { type GroupReport, type ResourceItem, resources } from '../engine/resources/ResourceManager.ts';
import { loadTheme } from '../engine/ui/theme.ts';
import { EResHttpItemType, EResHttpType } from '../core/lists/NResMgrConst.ts';
import { askFirstVersion } from './firstVersion.ts';
import { flyer } from './ProgressUi.ts';

/** Tells the progress of loading. */
export class LoadModel extends ModelBase {}

/** In percent: the scripts among what the city waits for. Nobody sees how much of them has come so far. */
const roomsShare = 20;
/** In ms: when nothing has come for so long, all are there who live in the city. */
const rest = 400;
/** In ms: what is only heard, or wanted some day, lets the city's figures come first. */
const soundDelay = 3000;
/** The resource that all text stands in, where there is one; its family is the name without the ending. */
const textFont = 'myFont_ttf';
const failed = '游戏加载失败，请检查网络后重试';

/** The hosts of mini-games have no way to take a font. */
const takesFont = () => !['socialGame', 'videoGame'].includes(runtime());

/** Loads what the login needs, then what the city shows, then what only other screens show. */
export class LoadCtrl extends CtrlBase<LoadModel> {
  override m_curModel = new LoadModel();
  /** What the login needs is there, and the platform may be asked. */
  isInitPlatform = false;
  /** How much of what the city waits for has come, in percent. */
  progress = 0;
  /** How many bytes had come before that. */
  private earlier = 0;
  private areRoomsThere = false;
  private isStartLoadGameRes = false;
  private isLoadCompleteGameRes = false;
  private isTitleFontAsked = false;
  /** Every screen finds its pictures. */
  private areScreensLoaded = false;
  /** Opens the screens that wait for them. */
  private openings: (() => void)[] = [];
  /** The groups that lacked pictures the first time. */
  private readonly triedAgain = new Set<string>();

  constructor() {
    super();
    resources.addEventListener('groupComplete', this.onResLoadComplete, this);
    resources.addEventListener('groupError', this.onResLoadError, this);
    resources.addEventListener('itemError', this.onItemLoadError, this);
  }

  // ---- the state "start"

  loadBaseResAndTheme(): void {
    this.loadPackRes().catch((error: Error) => {
      printER(`LoadCtrl.loadTheme,${error.stack}`);
      call('failLaunch', failed);
    });
  }

  private async loadPackRes() {
    printLogin(`LoadCtrl.loadPackRes,runtime:${runtime()}`);
    const settings = g.GameConfig.loadDynamicConfig();
    if (g.GameConfig.forcePlatform || pageOption(platformOption)) await settings;
    const { forcePlatform } = g.GameConfig;
    if (forcePlatform && forcePlatform !== INSIDE_PF) await askFirstVersion(forcePlatform);
    const root = g.GameConfig.getResRoot();
    await Promise.all([resources.loadConfig(root), loadTheme(`${root}default.thm.json`)]);
    resources.createGroup('gameStartRes', takesFont() ? ['preload', 'font'] : ['preload']);
    resources.loadGroup('gameStartRes');
  }

  private startResLoaded() {
    this.loadTextFont();
    g.ResMgr.initMgr();
    this.isInitPlatform = true;
    g.PlatformMgr.reqDeviceInfo();
    g.PlatformMgr.adjustHairSize();
  }

  private loadTextFont() {
    const font = resources.find(textFont);
    if (!font || !takesFont()) return;
    loadDefaultFont(textFont.slice(0, -4), runtime() === 'web' ? font.address : resources.locate(font.address));
  }

  /** The platform has told the notch, as a share of the window's height: the game shows. */
  finishLoadGameRes(notchRate: number): void {
    printLogin(`LoadCtrl.finishLoadGameRes,刘海高度：${notchRate}`);
    // Made now, it hears of all that goes wrong.
    void g.StatisticsMgr;
    g.GameWorld.startEnterWorld(notchRate);
    g.GameWorld.fixStageBg();
    this.chooseNextState();
    // By then the next state has something to show.
    g.Schedule.onceCall(100, () => call('closeLoadingView'));
    g.PlatformMgr.activeDevice();
    // They are heard once the player's settings have come. The city brings its music along.
    g.SoundMgr.quietMusic();
    g.SoundMgr.quietSound();
  }

  /** Apps look for a newer version; those that load all files from the net only for the right address. */
  private chooseNextState() {
    const { isMicro, gameURL } = g.PlatformMgr;
    if (runtime() === 'native' && g.PlatformMgr.isOutside() && !isMicro && !g.GameConfig.iosAudit) g.StateMgr.setState(EStateGroup.update);
    else if (!isMicro || !gameURL || !g.PlatformMgr.checkSwitchGameURL(gameURL)) g.StateMgr.setState(EStateGroup.login);
  }

  /**
   * Opens a screen that neither the login nor the city brings along: at once, except in the first seconds, when its pictures may
   * still be on their way. It isn't for who has gone on meanwhile.
   */
  whenScreensLoaded(open: () => void): void {
    if (this.areScreensLoaded) return open();
    const isAtLogin = () => g.StateMgr.isCurState(EStateGroup.login);
    const wasAtLogin = isAtLogin();
    this.openings.push(() => isAtLogin() === wasAtLogin && open());
    g.ViewMgr.showUpView(ViewConst.viewLoadUi);
    this.loadScreens();
  }

  private loadScreens() {
    loadFeatures().then(() => {
      this.loadTitleFont();
      resources.createGroup('screenRes', ['base', 'screen']);
      resources.loadGroup('screenRes');
    }, () => {
      this.openings = [];
      loadingFailed();
    });
  }

  /** Opens a contest or an event, which come last; not for who has left play meanwhile. */
  whenEventsLoaded(open: () => void): void {
    g.ViewMgr.showUpView(ViewConst.viewLoadUi);
    loadEvents().then(() => {
      g.ViewMgr.closeUpView(ViewConst.viewLoadUi);
      if (g.StateMgr.isCurState(EStateGroup.main)) open();
    }, loadingFailed);
  }

  private finishLoadScreens() {
    this.areScreensLoaded = true;
    g.ViewMgr.closeUpView(ViewConst.viewLoadUi);
    for (const open of this.openings.splice(0)) open();
    g.ResMgr.whenIdle(EResHttpType.icon, () => {
      void openAllDoors();
      resources.loadGroup('ui');
    });
    resources.createGroup('fightRes', ['fight', 'num']);
    g.ResMgr.whenIdle(EResHttpType.icon, () => resources.loadGroup('fightRes'));
  }

  // ---- the state "load"

  loadGameRes(): void {
    this.showView(ViewConst.loadUi);
    if (this.isLoadCompleteGameRes) g.LoginCtrl.checkIsCreateRole();
    else this.preloadGameRes();
  }

  /** May begin while the player still logs in; after a failure it begins again. */
  preloadGameRes(): void {
    if (this.isStartLoadGameRes) return;
    this.isStartLoadGameRes = true;
    this.earlier = traffic.come;
    g.Schedule.timesCall(100, 0, this.countProgress, this);
    // They come beside the files; whether they are there is asked at the end.
    loadLaterRooms().then(() => this.areRoomsThere = true, () => {});
    g.McMgr.preLoadMcRes(...flyer, EResHttpItemType.uiEft);
    resources.createGroup('firstLoadRes', ['base', 'config']);
    resources.loadGroup('firstLoadRes');
    prepareFilters(g.GameWorld.worldStage?.renderer);
  }

  /** Of pictures each byte counts. */
  private countProgress() {
    const pictures = (traffic.come - this.earlier) / (traffic.told - this.earlier) || 0;
    this.tellProgress(Math.floor(pictures * (100 - roomsShare) + (this.areRoomsThere ? roomsShare : 0)));
  }

  /** Tried again, it counts from the beginning; and files that join in tell their length late. */
  private tellProgress(percent: number) {
    if (percent <= this.progress) return;
    this.progress = percent;
    this.m_curModel.sendEvent(UPDATE_PROGRESS_EVENT, percent);
  }

  /** The city can be shown from now on: the role comes in, if the player waits for it. */
  private finishLoadFirstRes() {
    this.isLoadCompleteGameRes = true;
    g.Schedule.removeTimesCallByCallback(this.countProgress, this);
    this.tellProgress(100);
    if (g.StateMgr.isCurState(EStateGroup.load)) g.LoginCtrl.checkIsCreateRole();
    g.CityCtrl.preLoadPictures();
    this.letCityFill();
  }

  /** The features come next, events behind them, then those who live in the city; nothing else before it has come to rest. */
  private letCityFill() {
    g.ResMgr.calm = Infinity;
    loadEvents().catch(() => {}).finally(() => g.ResMgr.calm = rest);
    g.ResMgr.whenIdle(EResHttpType.model, () => {
      g.ResMgr.calm = 0;
      if (!this.areScreensLoaded) this.loadScreens();
      this.preloadEffects(RECONNECT_ANI_ID_GROUP);
      g.Schedule.onceCall(soundDelay, this.preloadSounds, this);
    });
  }

  /** One after the other: what the player wants to see next never queues behind them. */
  private preloadEffects(ids: readonly number[]) {
    for (const id of ids) g.ResMgr.whenIdle(EResHttpType.effect, () => g.GlobalCtrl.preLoadAniRes(id, EResHttpItemType.uiEft, true));
  }

  private preloadSounds() {
    // Sounds go ahead of icons, but players see the gaps first.
    g.ResMgr.whenIdle(EResHttpType.icon, () => g.SoundMgr.loadMusic('city'));
    for (const name of PRE_LOAD_SOUND_GROUP) g.ResMgr.whenIdle(EResHttpType.icon, () => g.SoundMgr.loadSound(name));
    this.preloadEffects(PRE_LOAD_ANI_ID_GROUP);
    g.ResMgr.idlePreloadImportantRes();
  }

  /** Windows that open during the login need it before the game's files are there. */
  private loadTitleFont() {
    if (this.isTitleFontAsked) return;
    this.isTitleFontAsked = true;
    const folder = 'assets/fonts/';
    g.ResMgr.loadUrlRes(`${folder}title.json`, 'json', pieces => {
      addFont('Ma Shan Zheng', pieces ?? {}, piece => resources.locate(g.ResMgr.getResAbsolutePath(folder + piece)));
    });
  }

  private failLoadFirstRes() {
    this.isStartLoadGameRes = false;
    g.Schedule.removeTimesCallByCallback(this.countProgress, this);
    this.m_curModel.sendEvent(loadFailedEvent);
  }

  // ---- what the resource manager tells

  private onResLoadComplete({ data: { group } }: GameEvent<GroupReport>) {
    if (group === 'gameStartRes') this.startResLoaded();
    if (group === 'screenRes') this.finishLoadScreens();
    // Nearly every screen shows them: who taps doesn't wait until they lie in the graphics card's memory.
    if (group === 'screenRes') resources.keepReady('screen');
    if (group === 'ui') resources.keepReady('ui');
    if (group === 'firstLoadRes') loadLaterRooms().then(() => this.finishLoadFirstRes(), () => this.failLoadFirstRes());
  }

  /** Without a table nobody can go on. Pictures leave gaps, if they can't be had the second time either. */
  private onResLoadError(event: GameEvent<GroupReport>) {
    const { group, missing } = event.data;
    printER(`onResLoadError, Group:'${group}' has failed to load`);
    if (!missing.some(key => resources.find(key)?.type === 'json')) {
      if (this.triedAgain.has(group)) return this.onResLoadComplete(event);
      this.triedAgain.add(group);
      resources.loadGroup(group);
    } else if (group === 'gameStartRes') {
      call('failLaunch', failed);
    } else if (group === 'firstLoadRes') {
      this.failLoadFirstRes();
    }
  }

  private onItemLoadError({ data: { address } }: GameEvent<ResourceItem>) {
    printER(`onItemLoadError,Url:'${address}' has failed to load,ver:${g.VersionController.curVer}`);
  }
}

function loadingFailed() {
  g.ViewMgr.showTips('资源加载失败，请稍后再试');
  g.ViewMgr.closeUpView(ViewConst.viewLoadUi);
}
