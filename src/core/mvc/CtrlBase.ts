import type { Answer, AnswerNumber, Ask, RequestNumber } from '../../net/schema/index.ts';
import { nameOf } from '../registry.ts';
import { g } from '../g.ts';
import { update_role_attribute, update_role_data } from '../lists/GlobalConst.ts';
import { Logger, LogerType } from '../log/Logger.ts';
import type { ViewUiBase } from '../view/ViewUiBase.ts';
import type { Carried, EventWith, Listener, Notice } from './event.ts';
import type { ModelBase } from './ModelBase.ts';

/** Requests that go out once the role has reached a level. */
export interface GatedRequest {
  fun: () => void;
  level: number;
  isFinish?: boolean;
}

/** What a feature does: one of a kind, it owns the feature's model, talks to the server and opens the screens. */
export class CtrlBase<M extends ModelBase = ModelBase> {
  /** Made by the controller itself; some have none. */
  m_curModel!: M;
  /** Made anew by `initBeforeData` each time that play begins. */
  reqDataBeforeArr?: GatedRequest[];

  getCurlModel(): M {
    return this.m_curModel;
  }

  // ---- events, all on the model

  addEventListener<Event extends EventWith>(
    type: Event, listener: Listener<Event>, owner?: unknown, capture?: boolean, priority?: number,
  ): void {
    this.m_curModel?.addEventListener(type, listener, owner, capture, priority);
  }

  removeEventListener<Event extends EventWith>(
    type: Event, listener: Listener<Event>, owner?: unknown, capture?: boolean,
  ): void {
    this.m_curModel?.removeEventListener(type, listener, owner, capture);
  }

  /** The values arrive as they are: lists whole, missing ones too. */
  sendEvent<Event extends EventWith>(type: Event, ...values: Carried<Event>): void {
    this.m_curModel?.sendEvent(type, values);
  }

  // ---- texts

  /** The text of a key, "" if there is none. */
  gLang(key: string | number): string {
    return g.GameConfig.getLang(key);
  }

  /** Shows the text of a key as a floating tip. */
  shLang(key: string | number): void {
    g.ViewMgr.showLangTips(key);
  }

  // ---- the server

  /** Handles the answers of a command, unless another one does already. What doesn't fit its schema never arrives. */
  aNetLit<N extends AnswerNumber>(command: N, handler: (answer: Answer<N>) => void, owner: unknown = this): void {
    g.NetMgr.addNetEventListener(command, ({ netData }) => {
      if (netData) handler.call(owner, netData as Answer<N>);
    }, owner);
  }

  snMsg<N extends RequestNumber>(command: N, ...[record]: keyof Ask<N> extends never ? [] : [Ask<N>]): void {
    g.NetMgr.sendMsg(command, (record ?? {}) as Ask<N>);
  }

  /** Whether the server has done what it was asked; if not, the player reads why. */
  isGranted({ res, msg }: { res: number; msg: string }): boolean {
    if (!res) g.GlobalCtrl.showErrorMsg(msg);
    return !!res;
  }

  // ---- screens

  /** Answers the screen if it was open already. */
  showView(name: string, resources?: string[], extra?: unknown): ViewUiBase | undefined {
    return g.ViewMgr.showView(name, resources, extra);
  }

  /** Opens a screen and hands it its data, mostly by an event: `this.showViewThen(name, () => this.sendEvent(ENEMY_LIST_EVT, enemies))`. */
  showViewThen(name: string, fill: (view: ViewUiBase) => void, resources?: string[], extra?: unknown): void {
    g.ViewMgr.showViewThen(name, fill, resources, extra);
  }

  closeView(name: string): void {
    g.ViewMgr.closeView(name);
  }

  showUpView(name: string): ViewUiBase | undefined {
    return g.ViewMgr.showUpView(name);
  }

  closeUpView(name: string): void {
    g.ViewMgr.closeUpView(name);
  }

  // ---- what the game calls

  /** All rooms are open: register the answers that it handles. */
  regNetLit(): void {}

  /** Play begins: make `reqDataBeforeArr`, if there is anything to put into it. */
  initBeforeData(): void {
    if (this.reqDataBeforeArr?.length) Logger.error(LogerType.printER, `${nameOf(this)}.initBeforeData, 没有复写方法？`);
  }

  /** Play begins: register its badges. */
  registerRed(): void {}

  /** Play begins: ask for what is needed whatever the level. */
  reqDataBeforeEnter(): void {}

  /** Play has ended: forget all that belongs to the role. */
  clearCtrlState(): void {}

  /** Becomes what a new one is, but for its model and some fields: what a new one doesn't have is gone too. */
  protected beginAnew(first: this, ...kept: (keyof this)[]): void {
    const isKept = (name: string) => name === 'm_curModel' || kept.includes(name as keyof this);
    for (const name of Object.keys(this)) if (!isKept(name)) delete (this as Record<string, unknown>)[name];
    for (const [name, value] of Object.entries(first)) if (!isKept(name)) (this as Record<string, unknown>)[name] = value;
  }

  /** The line dropped: stop what must not go on without it. */
  startAutoConnect(): void {}

  /** The line stands again: ask anew for what may have changed. */
  finishAutoConnect(): void {}

  /** The day has turned in play: ask for what begins anew, unless the server tells that by itself. */
  newDay(): void {}

  /** A tab of its screen was tapped. */
  pageSelect(_index: number): void {}

  // ---- the beginning of play

  enterMain(): void {
    this.initBeforeData();
    this.registerRed();
    for (const one of this.reqDataBeforeArr ?? []) this.runOrWait(one);
    this.reqDataBeforeEnter();
  }

  private runOrWait(one: GatedRequest) {
    const role = g.RoleCtrl.getRoleInfo();
    const roleEvents = g.RoleCtrl.getCurlModel();
    if (role && role.lev >= one.level) return this.runGated(one);
    // A level may also come with the whole role, after the line has dropped.
    roleEvents.addEventListener(update_role_data, this.roleArrived, this);
    if (role) roleEvents.addEventListener(update_role_attribute, this.roleChanged, this);
  }

  private roleArrived() {
    for (const one of this.unfinished) this.runOrWait(one);
  }

  private roleChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() !== 'lev') return;
    const level = g.RoleCtrl.getRoleLv();
    for (const one of this.unfinished) if (level >= one.level) this.runGated(one);
  }

  private runGated(one: GatedRequest) {
    one.isFinish = true;
    one.fun.call(this);
    if (this.unfinished.length) return;
    const roleEvents = g.RoleCtrl.getCurlModel();
    roleEvents.removeEventListener(update_role_data, this.roleArrived, this);
    roleEvents.removeEventListener(update_role_attribute, this.roleChanged, this);
  }

  private get unfinished(): GatedRequest[] {
    return (this.reqDataBeforeArr ?? []).filter(one => !one.isFinish);
  }
}
