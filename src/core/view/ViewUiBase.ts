import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { EventDispatcher, Handler } from '../../engine/events.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import { nameOf } from '../registry.ts';
import type { CustomImage } from '../../ui/parts/CustomImage.ts';
import type { GuideStep } from '../../features/home/guide/GuideCtrl.ts';
import { g } from '../g.ts';
import { EventName } from '../lists/EventName.ts';
import { Logger, LogerType, printER } from '../log/Logger.ts';
import type { CtrlBase } from '../mvc/CtrlBase.ts';
import type { Carried, EventWith, Listener } from '../mvc/event.ts';
import type { ModelBase } from '../mvc/ModelBase.ts';
import { NotifyViewEvent } from '../mvc/NotifyViewEvent.ts';
import type { ButtonSound } from '../utils/clickEffect.ts';
import { isShown, setAddBlendModel } from '../utils/display.ts';
import { ViewBase } from './ViewBase.ts';

/**
 * The base of ordinary screens: tied to a controller and its model, it keeps account of all that it listens to, and lets
 * go of everything when it is destroyed.
 */
export class ViewUiBase extends ViewBase {
  /** The layer in which it stands, where that isn't the one of screens. */
  forceParent?: DisplayObject;
  /** The manager counts it among the screens that may host the main bars. */
  needPushOpenPopList = true;
  /** Its place in the order of opening. */
  levelIndex = 0;
  m_curCtrl?: CtrlBase<any>;
  m_curModel?: ModelBase;
  /** Whoever opens it can ask for one of its pages, which `exData` names: a way that leads to it makes it anew. */
  hasPages = false;
  /** It hosts the main screen's bottom menu, or its top bar, while it is the uppermost that does. */
  isMainDown = false;
  isMainUp = false;
  /** Its children stand. */
  isLoadOver1 = false;
  /** A guide's step that came too early. The screen takes it up when it is ready. */
  guideData1?: GuideStep;
  /** On the model. */
  private m_listenersGroup: [type: EventWith, listener: Handler, owner: unknown][] = [];
  private m_stageEvtGroup: [type: string, handler: Handler<TouchEvent>][] = [];
  private readonly m_loadIconArr = new Set<CustomImage>();
  private fillsWindow = false;

  constructor() {
    super();
    // Taps on its empty parts go to what lies below.
    this.touchEnabled = false;
  }

  /** To be called before the skin is named: the screen then takes the window's size. */
  aSkCplLit(): void {
    this.fillsWindow = true;
    this.addEventListener('skinComplete', this.skinLoadComplete, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Only now it is known who hosts the main bar, and in which screen a page stands.
    if (this.fillsWindow) this.skinLoadComplete();
    this.isLoadOver1 = true;
  }

  /** The main bar stands below a phone's notch: screens that host it begin there, with all their pages. */
  override resize(width: number, height: number): void {
    const screen = this.screen;
    const notch = screen.isMainUp ? g.GameWorld.haireHeight : 0;
    super.resize(width, height - notch);
    if (screen === this) this.y += notch;
  }

  /** In which it stands as a page; otherwise itself. */
  protected get screen(): ViewUiBase {
    let screen: ViewUiBase = this;
    for (let one = this.parent; one; one = one.parent) if (one instanceof ViewUiBase) screen = one;
    return screen;
  }

  override onShow(): void {
    super.onShow();
    this.updateUpAndDown();
  }

  /** Takes the main bars, if it hosts them. */
  updateUpAndDown(): void {
    if (this.isMainUp) {
      g.ViewMgr.showTopParent = this;
      g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_TOPUI_PARENT);
    }
    if (this.isMainDown) {
      g.ViewMgr.showDownParent = this;
      g.GlobalCtrl.sendGlobalEvent(EventName.UPDATE_BOTTOM_MENU_UI_PARENT);
    }
  }

  override onDestroy(): void {
    super.onDestroy();
    this.removeEventListener('skinComplete', this.skinLoadComplete, this);
    this.removeAllDataListener();
    this.attached.removeListeners();
    this.attached.removePresses();
    this.remStageEvt();
    this.remLoadIocns();
    this.m_curCtrl = this.m_curModel = undefined;
    this.isLoadOver1 = false;
    this.panelSkin?.destroy();
    this.panelSkin = undefined;
  }

  // ---- controller and model

  set vCtrl(ctrl: CtrlBase<any> | undefined) {
    if (!ctrl) return;
    this.setCtrl(ctrl);
    this.vModel = ctrl.getCurlModel();
  }

  set vModel(model: ModelBase | undefined) {
    if (model) this.setModel(model);
  }

  setCtrl(ctrl: CtrlBase<any> | undefined): void {
    this.m_curCtrl = ctrl;
  }

  setModel(model: ModelBase | undefined): void {
    this.m_curModel = model;
  }

  /** Tells all that listen to the model. */
  sendViewEvent<Event extends EventWith>(type: Event, ...values: Carried<Event>): void {
    const event = new NotifyViewEvent(type);
    event.setData(...values);
    this.m_curModel?.dispatchEvent(event);
  }

  /** Listens to the model. */
  aDEvtLit<Event extends EventWith>(type: Event, listener: Listener<Event>, owner?: unknown): void {
    if (!this.m_curModel) return;
    this.m_curModel.addEventListener(type, listener, owner);
    this.m_listenersGroup.push([type, listener, owner]);
  }

  remDELit<Event extends EventWith>(type: Event, listener: Listener<Event>, owner?: unknown): void {
    if (!this.m_curModel) return;
    this.m_curModel.removeEventListener(type, listener, owner);
    this.m_listenersGroup = this.m_listenersGroup.filter(one => one[0] !== type || one[1] !== listener || one[2] !== owner);
  }

  removeAllDataListener(): void {
    if (!this.m_curModel) return;
    for (const one of this.m_listenersGroup) this.m_curModel.removeEventListener(...one);
    this.m_listenersGroup = [];
  }

  // ---- parts

  /** Listens to a part: one listener for each of its events. */
  addObjEvtLit(target: EventDispatcher | undefined, type: string, handler: Handler, owner: unknown): void {
    this.attached.listen(target, type, handler, owner);
  }

  addVTapLit(target: EventDispatcher | undefined, handler: Handler<TouchEvent>, owner: unknown = this): void {
    this.addObjEvtLit(target, 'tap', handler, owner);
  }

  /** Gives parts, or lists of them, the usual press effect and its click. */
  vRegUiClkEft(...targets: (DisplayObject | DisplayObject[])[]): void {
    for (const one of targets.flat()) this.vSRegUiClkEft(one);
  }

  vSRegUiClkEft(target: DisplayObject | undefined, scale?: number, sound?: ButtonSound, stopPropagation?: boolean): void {
    this.attached.press(target, scale, sound, stopPropagation);
  }

  /** A part to tap: it gives way under the finger, clicks, and then acts. */
  button(part: DisplayObject | undefined, act: Handler<TouchEvent>, sound?: ButtonSound): void {
    this.vSRegUiClkEft(part, undefined, sound);
    this.addVTapLit(part, act);
  }

  /** Loads a remote picture, and lets it go with the screen. */
  addLoadIcon(image: CustomImage | undefined, address: string, isFullPath = false): void {
    if (!image) return;
    image.loadRemoteIcon(address, isFullPath);
    this.m_loadIconArr.add(image);
  }

  remLoadIocns(): void {
    for (const one of this.m_loadIconArr) one.destroy();
    this.m_loadIconArr.clear();
  }

  /** Has a part lie over the picture as light, where the build allows that. */
  vSABlend(target: DisplayObject): void {
    setAddBlendModel(target);
  }

  // ---- fingers anywhere on the stage

  addStageEvt(begin: Handler<TouchEvent>, end: Handler<TouchEvent>, move: Handler<TouchEvent>): void {
    this.addSEvt('touchBegin', begin);
    for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addSEvt(type, end);
    this.addSEvt('touchMove', move);
  }

  addSEvt(type: string, handler: Handler<TouchEvent>): void {
    g.GameWorld.worldStage!.addEventListener(type, handler, this);
    this.m_stageEvtGroup.push([type, handler]);
  }

  remStageEvt(): void {
    for (const [type, handler] of this.m_stageEvtGroup) g.GameWorld.worldStage!.removeEventListener(type, handler, this);
    this.m_stageEvtGroup = [];
  }

  // ---- the guide

  /** Points at the part that a guide's step names; answers it. What comes too early is kept in `guideData1`. */
  guideProgress(step: GuideStep): DisplayObject | undefined {
    if (this.m_isShowTweenning) printER('ViewUiBase.guideProgress,引导界面不允许缓动!!!', nameOf(this));
    if (this.m_isShowTweenning || !this.isLoadOver1) {
      this.guideData1 = step;
      return undefined;
    }
    this.validateNow();
    const target = g.GuideCtrl.getTarget(step, this);
    Logger.log(LogerType.printGuide, 'ViewUiBase.guideProgress, ', step, target);
    // The mark must not point at nothing.
    if (!target || !isShown(target)) {
      Logger.log(LogerType.printGuide, 'ViewUiBase.guideProgress,找不到目标 ', step);
      return undefined;
    }
    this.guideData1 = undefined;
    return this.pointAt(target, step);
  }

  /** The next tap on the part completes the step. */
  protected pointAt(target: DisplayObject, step: GuideStep): DisplayObject {
    g.GuideCtrl.openGuideUi(target, step);
    target.listenOnce('tap', () => this.onNextStep(step), this);
    return target;
  }

  onNextStep(step: GuideStep): void {
    g.GuideCtrl.clickGuideStep(step);
    this.guideData1 = undefined;
  }
}
