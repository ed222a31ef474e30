import type { Group } from '../../engine/display/Group.ts';
import type { Photo } from '../../engine/display/Photo.ts';
import type { GameEvent } from '../../engine/events.ts';
import { forgetTexts } from '../../engine/text/Label.ts';
import { callLater, getTimer } from '../../engine/ticker.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import type { GuideStep } from '../../features/home/guide/GuideCtrl.ts';
import { classOf } from '../registry.ts';
import { type Door, doorOf, openDoor } from '../doors.ts';
import { callByName, g } from '../g.ts';
import { EventName } from '../lists/EventName.ts';
import { Logger, LogerType, pringtAll, printER } from '../log/Logger.ts';
import { destroyAnimations } from '../utils/display.ts';
import { afterCreate } from './afterCreate.ts';
import { TabViewBase } from './TabViewBase.ts';
import { Turns } from './Turns.ts';
import { UpperLayers } from './UpperLayers.ts';
import { fullScreenViewName, mapClass, ViewConst } from './ViewConst.ts';
import type { ViewUiBase } from './ViewUiBase.ts';

/** How long a closed screen's files are kept, in ms; -1 would keep them for good. */
const usualRelease = 180_000;
const releases = new Map<string, number>([
  [ViewConst.recruitMainUi, 120_000], [ViewConst.chatMainUi, 600_000], [ViewConst.shopUi, 300_000],
  [ViewConst.heroSystemUi, 30_000], [ViewConst.backpackSystemUi, 30_000],
]);

/** In ms: after so long a new screen shows, whatever of it has come. */
const longestWait = 8000;
/** In ms: whoever has waited so long for a screen's files is on a slow line, and waits for what the zone tells of it too. */
const longFiles = 300;
const answerTime = 150;

/** What whoever asked for a screen gave along, and when that was. */
interface Wish {
  time: number;
  extra?: unknown;
  fill?: (view: ViewUiBase) => void;
}

/** They stay when others are closed. */
const lasting: string[] = [ViewConst.mainUpUi, ViewConst.guideNameUi];
/** What lies under all windows. */
const ground: string[] = [ViewConst.mainUpUi, ViewConst.cityMainUi, ViewConst.hangupUi];

/** Opens and closes screens by name, keeps them in order, and knows which of them host the main bars. */
export class ViewMgr extends UpperLayers {
  /** What wants to open by itself. */
  readonly turns = new Turns();
  systemViewNode?: Group;
  /** The screens that host the main screen's top bar and bottom menu. */
  showTopParent?: Group;
  showDownParent?: Group;
  /** The open screens by name, in the order of their creation. */
  private readonly m_viewCacheGroup = new Map<string, ViewUiBase>();
  /** Asked for, but not created yet. */
  private readonly loadingViewNameDic = new Map<string, Wish>();
  /** What has shown before, so that the browser keeps its pictures: the main screen's tabs, screens, and their pages. */
  private readonly known = new Set<unknown>();
  /** So many ms the newest screen that fills the window waits for what the zone tells of it; its pages do so too. */
  private answerWait = 0;
  /** The screens whose files are on their way. */
  private readonly underWay = new Set<string>();
  /** Counts what is opened; a screen's place among the others. */
  private levelIndex = 0;
  private readonly viewLevelIndexDic = new Map<string, number>();
  /** The open screens that may host the main bars, the lowest first. */
  private _onOpenPopList: ViewUiBase[] = [];
  /** A way is being taken. */
  private isLeading = false;
  /** Steps of the guide that wait for their screens. */
  private readonly m_guideViewCacheGroup = new Map<string, GuideStep>();

  initMgr(node: Group | undefined): void {
    if (!node) return;
    this.systemViewNode = this.addLayer(node, 'm_systemViewNode');
    this.topViewNode = this.addLayer(node, 'm_topViewNode');
    this.maxUpNode = this.addLayer(node, 'm_maxUpNode');
    this.systemViewNode.addEventListener('tap', this.heedFirst, this, true);
    g.GameWorld.worldStage!.addEventListener('wait', this.waitBelow, this);
    g.GameWorld.worldStage!.addEventListener('waited', this.turnWheel, this);
  }

  // ---- opening

  /**
   * Opens a screen, or brings an open one to the front; only that one is answered. A new one stands before this returns, unless its
   * room's screens or files of its own have to come first.
   */
  showView(name: string, resources?: string[], extra?: unknown): ViewUiBase | undefined {
    return this.open(name, resources, { extra });
  }

  /** Opens a screen and fills it, whether it is new or was open before; once it stands, where its files have to come first. */
  showViewThen(name: string, fill: (view: ViewUiBase) => void, resources?: string[], extra?: unknown): void {
    const present = this.open(name, resources, { extra, fill });
    if (present) fill(present);
  }

  /** Takes a way. A screen with pages that stands is made anew, or it would go on showing the page that it shows. */
  leadTo(open: () => void): void {
    const before = this.isLeading;
    this.isLeading = true;
    try {
      open();
    } finally {
      this.isLeading = before;
    }
  }

  private open(name: string, resources: string[] = [], wish: Omit<Wish, 'time'>): ViewUiBase | undefined {
    pringtAll(`showView, viewName:${name}, levelIndex:${this.levelIndex}`);
    this.viewLevelIndexDic.set(name, this.placeFor(name));
    if (!this.systemViewNode || this.viewIsVisible(ViewConst.guideStoryUi)) return undefined;
    const present = this.m_viewCacheGroup.get(name);
    if (present && !(this.isLeading && present.hasPages)) return this.bringToFront(present, wish.extra);
    if (present) this.remove(present);
    this.loadingViewNameDic.set(name, { time: getTimer(), ...this.loadingViewNameDic.get(name), ...wish });
    const className = mapClass.get(name) ?? '';
    const door = doorOf(className);
    // A name without a class has no files either.
    if (door || resources.length && classOf(className)) this.loadThenCreate(name, resources, door);
    else this.confirmCreateView(name);
    return undefined;
  }

  /** Above all others; but the idle campaign, which returns when a battle ends, comes below the windows that the player has opened meanwhile. */
  private placeFor(name: string): number {
    const windows = [...this.m_viewCacheGroup.values()].filter(one => !ground.includes(one.m_viewName));
    const isBelow = name === ViewConst.hangupUi && windows.length > 0;
    return isBelow ? Math.min(...windows.map(one => one.levelIndex)) - .5 : this.levelIndex++;
  }

  private bringToFront(view: ViewUiBase, extra: unknown): ViewUiBase {
    view.exData = extra;
    this.takePlace(view);
    this._onOpenPopList.sort(byOpening);
    (view.parent as Group).addChild(view);
    if (view.visible && !view.m_isHideTweenning) {
      view.updateUpAndDown();
    } else {
      view.visible = true;
      view.onShow();
    }
    return view;
  }

  /** Its place is that of its name's last opening. */
  private takePlace(view: ViewUiBase) {
    view.levelIndex = view.zIndex = this.viewLevelIndexDic.get(view.m_viewName) ?? view.levelIndex;
  }

  private loadThenCreate(name: string, resources: string[], door?: Door) {
    const isUnderWay = this.underWay.has(name);
    this.underWay.add(name);
    this.turnWheel();
    // The files that are under way will do.
    if (isUnderWay) return;
    const finish = (isLoaded: boolean) => {
      this.underWay.delete(name);
      if (isLoaded) this.confirmCreateView(name);
      else if (this.loadingViewNameDic.delete(name)) this.showTips('资源加载失败，请稍后再试');
      this.turnWheel();
    };
    const loadFiles = () => resources.length ? g.ResMgr.loadUiUrlRes(name, resources, finish) : finish(true);
    if (door) openDoor(door).then(loadFiles, () => finish(false));
    else loadFiles();
  }

  /** A wheel turns while somebody waits for a screen's files or pictures. */
  private turnWheel() {
    const isAwaited = [...this.underWay].some(name => this.loadingViewNameDic.has(name));
    if (isAwaited || g.GameWorld.worldStage?.isWaiting) this.showUpView(ViewConst.viewLoadUi);
    else this.closeUpView(ViewConst.viewLoadUi);
  }

  /**
   * While the wheel turns, the player waits for what he tapped before: another tap on the city, or on the screen of another tab, would open
   * something over that. The main menu still lets him turn elsewhere.
   */
  private heedFirst(tap: TouchEvent) {
    const host = this.showDownParent;
    if (!this.isUpViewVisible(ViewConst.viewLoadUi) || !host?.contains(tap.target)) return;
    const menu = host.getChildByName('mainDownGroup') as Group | null;
    if (!menu?.contains(tap.target)) tap.stopImmediatePropagation();
  }

  /**
   * What shows stays until that which opens now has its ground and its main pictures, with a wheel over it if that takes a while.
   * @param what tells one opening from others.
   */
  awaitPictures(what: unknown, quiet = 0): void {
    const wheel = this.m_upViewCacheGroup.get(ViewConst.viewLoadUi);
    if (wheel) wheel.visible = false;
    g.GameWorld.worldStage?.awaitPicture(longestWait, quiet, !this.known.has(what));
    if (wheel) wheel.visible = true;
    this.known.add(what);
  }

  /** The same for a page, by its key, if the screen in which it comes to stand fills the window. */
  awaitPage(place: Group, key: unknown): void {
    let screen = place;
    while (screen.parent && screen.parent !== this.systemViewNode) screen = screen.parent;
    if (isFullScreen(screen as ViewUiBase)) this.awaitPictures(`${screen.name} ${key}`, this.answerWait);
  }

  /** The wheel turns above everything, and all else seems to stand still. */
  private waitBelow({ data: photo }: GameEvent<Photo>) {
    const wheel = this.showUpView(ViewConst.viewLoadUi);
    if (wheel) photo.hangBelow(this.maxUpNode!.addChild(wheel));
  }

  private confirmCreateView(name: string) {
    const wish = this.loadingViewNameDic.get(name);
    if (!wish) return this.dropFiles(name);
    this.loadingViewNameDic.delete(name);
    const Class = classOf(mapClass.get(name) ?? '') as (new () => ViewUiBase) | undefined;
    if (Class) this.createView(name, Class, wish);
    else printER(`confirmCreateView,viewClass==null,viewName:${name} `);
  }

  /** They came for a screen that was closed meanwhile, unless it stands without them. */
  private dropFiles(name: string) {
    if (!this.m_viewCacheGroup.has(name)) g.ResMgr.destroyUiViewRes(name);
  }

  private createView(name: string, Class: new () => ViewUiBase, { time, extra, fill }: Wish) {
    let view: ViewUiBase | undefined;
    try {
      view = Object.assign(new Class(), { name, m_viewName: name, exData: extra });
      if (isFullScreen(view)) {
        this.answerWait = getTimer() - time > longFiles ? answerTime : 0;
        // A known one may open on a page that nobody has seen.
        this.awaitPictures(view.hasPages ? `${name} ${extra}` : name, this.answerWait);
      }
      this.takePlace(view);
      const layer = (view.forceParent ?? this.systemViewNode) as Group;
      layer.addChild(view);
      layer.sortChildren();
      const isBelow = layer.children.at(-1) !== view;
      if (isBelow || isFullScreen(view)) this.updateVisibeStatus(layer);
      this.m_viewCacheGroup.set(name, view);
      if (view.needPushOpenPopList) this._onOpenPopList = [...this._onOpenPopList, view].sort(byOpening);
      view.onShow();
      // It has taken the main bars, but may stand below their host.
      if (isBelow) this.updateOpenPopListUpAndDown();
      g.GlobalCtrl.sendGlobalEvent(EventName.SCREENS_CHANGED);
      this.showViewGuideByCache(name);
      const next = afterCreate.get(name);
      if (next) callByName(next.ctrl, next.method);
      fill?.(view);
    } catch (error) {
      printER(`confirmCreateView,异常,viewName:${name} ${(error as Error).stack}`);
      // One that has failed to join its layer would only stand in the way.
      if (view && !this.m_viewCacheGroup.has(name)) this.remove(view);
    }
  }

  // ---- closing

  /** Closes an open screen, or gives up one that is still loading. Its files stay for a while. */
  closeView(name: string): void {
    pringtAll(`closeView, viewName:${name}`);
    if (this.loadingViewNameDic.delete(name)) this.turnWheel();
    const view = this.m_viewCacheGroup.get(name);
    if (view) this.remove(view);
  }

  private remove(view: ViewUiBase) {
    const layer = view.parent as Group | null;
    const wasFullScreen = isFullScreen(view);
    try {
      view.onDestroy();
    } catch (error) {
      printER(`closeView, viewName:${view.m_viewName} ${(error as Error).stack}`);
    }
    this.m_viewCacheGroup.delete(view.m_viewName);
    view.removeFromParent();
    if (wasFullScreen) g.GameWorld.worldStage?.touches.uncover();
    if (layer && wasFullScreen) callLater(this.updateVisibeStatus, this, layer);
    this._onOpenPopList = this._onOpenPopList.filter(one => one !== view);
    this.updateOpenPopListUpAndDown();
    g.GlobalCtrl.sendGlobalEvent(EventName.SCREENS_CHANGED);
    // The main bars have left it by now.
    destroyAnimations(view);
    forgetTexts(view);
    const delay = releases.get(view.m_viewName) ?? usualRelease;
    if (delay !== -1) g.ResMgr.destroyUiViewRes(view.m_viewName, delay);
  }

  closeAllView(): void {
    for (const name of [...this.m_viewCacheGroup.keys()]) this.closeView(name);
  }

  /** Closes all but the main bars, the guide's naming, and those that the set holds as true. */
  closeExceptPointView(kept?: Record<string, boolean>): void {
    for (const name of [...this.m_viewCacheGroup.keys()]) if (!lasting.includes(name) && !kept?.[name]) this.closeView(name);
  }

  closeExceptMainView(kept?: Record<string, boolean>): void {
    this.closeExceptPointView(kept);
  }

  /** The player has turned elsewhere: what he asked for before and still waits for stays away. */
  giveUpLoading(): void {
    for (const name of [...this.loadingViewNameDic.keys()]) if (!lasting.includes(name)) this.closeView(name);
  }

  /** No screen that is still loading will be created. */
  deleteAllLoadingNameDic(): void {
    this.loadingViewNameDic.clear();
    this.turnWheel();
  }

  // ---- what is open

  /** Also true below a screen that hides it. */
  viewIsVisible(name: string): boolean {
    return !!this.m_viewCacheGroup.get(name)?.stage;
  }

  /** Whether a screen was asked for, and its files are still on their way. */
  isViewComing(name: string): boolean {
    return this.loadingViewNameDic.has(name);
  }

  getViewByName(name: string): ViewUiBase | undefined {
    return this.m_viewCacheGroup.get(name);
  }

  /** A window or another screen lies over the city or the campaign. */
  get isGroundCovered(): boolean {
    return [...this.m_viewCacheGroup.keys()].some(name => !ground.includes(name));
  }

  resizeAllShowUi(width: number, height: number): void {
    for (const view of [...this.m_viewCacheGroup.values(), ...this.m_upViewCacheGroup.values()]) view.resize(width, height);
  }

  /** A full-screen one hides all below it, the scenes too. The idle campaign's stays away from a battle. */
  private updateVisibeStatus(layer: Group) {
    let isCovered = false;
    for (const view of layer.children.toReversed() as ViewUiBase[]) {
      view.visible = !isCovered && !(g.GameWorld.isFighting && view.m_viewName === ViewConst.hangupUi);
      isCovered ||= isFullScreen(view);
    }
    if (layer === this.systemViewNode) g.GameWorld.coverScenes(isCovered);
  }

  /** The uppermost screens that want the main bars get them; in a battle, its screen takes the menu from the idle campaign. */
  updateOpenPopListUpAndDown(): void {
    this.showTopParent = this._onOpenPopList.findLast(view => view.isMainUp);
    g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_TOPUI_PARENT);
    let host: Group | undefined = this._onOpenPopList.findLast(view => view.isMainDown);
    if (g.GameWorld.isFighting && (!host || host === this.getViewByName(ViewConst.hangupUi))) host = g.GameWorld.fightUi;
    if (host === this.showDownParent) return;
    this.showDownParent = host;
    g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_BOTTOM_MENU_UI_PARENT);
  }

  // ---- steps of the guide

  /** Hands a step to its screen, or keeps it until that opens. */
  showViewGuideByName(name: string, step: GuideStep): void {
    const view = this.m_viewCacheGroup.get(name);
    if (!view) return void this.m_guideViewCacheGroup.set(name, step);
    Logger.log(LogerType.printGuide, 'ViewMgr.showViewGuideByName, viewName:', name, step);
    view.guideProgress(step);
    this.clearGuideByName(name);
  }

  showViewGuideByCache(name: string): void {
    const step = this.m_guideViewCacheGroup.get(name);
    if (step) this.showViewGuideByName(name, step);
  }

  clearGuideByName(name: string): void {
    this.m_guideViewCacheGroup.delete(name);
  }
}

const byOpening = (a: ViewUiBase, b: ViewUiBase) => a.levelIndex - b.levelIndex;

function isFullScreen(view: ViewUiBase): boolean {
  return view instanceof TabViewBase || fullScreenViewName.has(view.m_viewName);
}
