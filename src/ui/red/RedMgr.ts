import { EventDispatcher, type GameEvent } from '../../engine/events.ts';
import { g } from '../../core/g.ts';
import { printWarn } from '../../core/log/Logger.ts';
import type { EventWith, Notice } from '../../core/mvc/event.ts';
import { NotifyViewEvent } from '../../core/mvc/NotifyViewEvent.ts';
import { FUNCTION_LEVEL_REACHED_EVT, FUNCTIONS_KNOWN_EVT } from '../../core/role/FunOpenConst.ts';
import { builtInReds } from './builtInReds.ts';

/** What the tree tells. */
export const RedEvent = {
  /** A badge went on or off: carries its key. */
  StatusChanged: 'StatusChanged',
} as const;

/** An event after which a leaf may have changed. */
export interface RedTrigger {
  name: EventWith;
  target: EventDispatcher;
  /** Only events whose first values are these. */
  params?: unknown[];
}

/** What lights a badge: its children, or a predicate of its own. */
export interface RedNode {
  /** Their keys; each may have several parents, and may be registered later or never. */
  childs?: string[];
  redFunc?: () => boolean;
  events?: RedTrigger[];
  /** A function whose unlocking may change it. */
  funOpenId?: number;
}

interface Registered extends RedNode {
  redType: string;
  /** None until it was looked at first. */
  status?: boolean;
}

/** So many leaves are looked at in a frame: their predicates may be costly. */
const leavesPerFrame = 5;
/** No more parents than these are printed. */
const mostPrinted = 1000;

/**
 * The state of every badge, as a tree: a parent is lit while one of its children is. Leaves wait in a queue after each event
 * that may have changed them.
 */
export class RedMgr extends EventDispatcher {
  readonly allDict = new Map<string, Registered>();
  /** Child to parents. */
  private readonly parentDict = new Map<string, Set<string>>();
  /** Who waits for an event: by who raises it, then by its name. */
  private readonly evtDict = new Map<EventDispatcher, Map<string, Set<Registered>>>();
  /** The leaves to be looked at. */
  private readonly frameQueue = new Set<Registered>();
  /** The children, so far, of parents that aren't registered yet. */
  private readonly tmpDict = new Map<string, string[]>();
  /** It is known which functions are open. */
  private isInitFunopen = false;

  /** Play begins: the tree grows anew. */
  init(): void {
    g.FunOpenCtrl.addEventListener(FUNCTIONS_KNOWN_EVT, this.functionsKnown, this);
    g.FunOpenCtrl.addEventListener(FUNCTION_LEVEL_REACHED_EVT, this.functionOpened, this);
    this.unRegisterAll();
    if (g.FunOpenCtrl.isInitFunOpen) this.functionsKnown();
    this.initRegister();
  }

  /** The badges that no feature registers for itself; again when more rooms have come. */
  initRegister(): void {
    for (const [redType, node] of builtInReds()) if (!this.allDict.has(redType)) this.register(redType, node);
  }

  private functionsKnown() {
    this.isInitFunopen = true;
    this.queue([...this.allDict.values()].filter(one => one.redFunc && one.funOpenId));
  }

  private functionOpened(event: Notice<typeof FUNCTION_LEVEL_REACHED_EVT>) {
    this.queue([...this.allDict.values()].filter(one => one.redFunc && one.funOpenId === event.getData()));
  }

  // ---- the nodes

  register(redType: string, node: RedNode): void {
    if (this.allDict.has(redType)) return printWarn(`------------------重复注册红点------------------------->${redType}`);
    if (node.redFunc && node.childs) return printWarn(`----------注册红点数据错误!!!childs和redFunc不可同时存在----->${redType}`);
    const added: Registered = { ...node, redType };
    this.allDict.set(redType, added);
    for (const child of node.childs ?? []) this.parentDict.set(child, (this.parentDict.get(child) ?? new Set()).add(redType));
    // A late one: controllers start one by one, and what they hang below theirs may be lit by then.
    if (node.childs?.some(child => this.getStatus(child))) this.setStatus(added, true);
    if (!node.redFunc) return;
    for (const trigger of node.events ?? []) this.hook(added, trigger);
    if (node.funOpenId && this.isInitFunopen) this.queue([added]);
  }

  private hook(leaf: Registered, { name, target }: RedTrigger) {
    const byName = this.evtDict.get(target) ?? new Map<string, Set<Registered>>();
    this.evtDict.set(target, byName);
    byName.set(name, (byName.get(name) ?? new Set()).add(leaf));
    target.addEventListener(name, this.triggered, this);
  }

  unRegister(redType: string): void {
    const node = this.allDict.get(redType);
    if (!node) return;
    this.allDict.delete(redType);
    this.frameQueue.delete(node);
    for (const { name, target } of node.events ?? []) this.unhook(node, name, target);
    for (const child of node.childs ?? []) this.parentDict.get(child)?.delete(redType);
  }

  private unhook(leaf: Registered, name: string, target: EventDispatcher) {
    const leaves = this.evtDict.get(target)?.get(name);
    leaves?.delete(leaf);
    if (!leaves?.size) target.removeEventListener(name, this.triggered, this);
  }

  unRegisterAll(): void {
    for (const redType of [...this.allDict.keys()]) this.unRegister(redType);
    this.parentDict.clear();
    this.evtDict.clear();
    this.tmpDict.clear();
  }

  /** Notes a child of a parent that is registered when all of them are known; with `create` false, only if it has one already. */
  addTmpRegisterType(parent: string, child: string, create = true): void {
    const childs = this.tmpDict.get(parent);
    if (childs) childs.push(child);
    else if (create) this.tmpDict.set(parent, [child]);
  }

  /** Registers such a parent; with `recursive`, also those among its children and theirs. */
  tmpRegisterType(redType: string, recursive = false): void {
    const childs = this.tmpDict.get(redType);
    if (!childs) return;
    this.tmpDict.delete(redType);
    this.register(redType, { childs });
    if (recursive) for (const child of childs) this.tmpRegisterType(child, true);
  }

  // ---- their state

  /** Whether a badge is lit; with `immediate`, what still waits in the queue is looked at first. */
  getStatus(redType: string, immediate = false): boolean {
    const node = this.allDict.get(redType);
    if (immediate) this.calcStatusImmediate(node);
    return !!node?.status;
  }

  /** Looks anew at all leaves at or below a key, since time has changed some; answers whether it is lit. */
  renew(redType: string): boolean {
    this.calcStatusImmediate(this.allDict.get(redType), true);
    return this.getStatus(redType);
  }

  /** Looks at what waits at or below a node, or at all of it. */
  calcStatusImmediate(node: Registered | undefined, all = false): void {
    if (!node) return;
    for (const child of node.childs ?? []) this.calcStatusImmediate(this.allDict.get(child), all);
    if (this.frameQueue.delete(node) || all && node.redFunc) this.setStatus(node, node.redFunc!());
  }

  /** Prints a badge and what is lit below it, or all of it: through the older tree too. */
  printStatus(redType: string, onlyLit = true): void {
    const root = this.find(redType);
    if (!root) return;
    const lines = [`根节点${redType} : ${root.status}`];
    let visited = 0;
    const visit = (parent: string, childs: string[]) => {
      visited++;
      for (const name of childs) {
        const child = this.find(name);
        if (!child) lines.push(`没有childName : ${name}, parentName : ${parent}`);
        if (!child || onlyLit && !child.status) continue;
        lines.push(`${parent}-${name} : ${child.status}`);
        if (child.childs.length && visited <= mostPrinted) visit(name, child.childs);
      }
    };
    visit(redType, root.childs);
    console.log([...lines, `结束, 递归次数: ${visited}`].join('\n'));
  }

  /** A badge of either tree. */
  private find(name: string): { status?: boolean; childs: string[] } | undefined {
    const node = this.allDict.get(name);
    if (node) return { status: node.status, childs: node.childs ?? [] };
    const dot = g.RedCtrl.getRedDot(name, false);
    return dot && { status: dot.getIsShowRedDot(), childs: g.RedCtrl.getReasons(name) };
  }

  private triggered(event: GameEvent) {
    const leaves = [...this.evtDict.get(event.currentTarget)?.get(event.type) ?? []];
    const values = event instanceof NotifyViewEvent && event.getData() ? event.getDataArray() : undefined;
    this.queue(values ? leaves.filter(one => concerns(one, event, values)) : leaves);
  }

  private queue(leaves: Registered[]) {
    if (!leaves.length) return;
    if (!this.frameQueue.size && !g.Schedule.isExistFrameCall(this.work, this)) g.Schedule.addFrameCall(this.work, this);
    for (const one of leaves) this.frameQueue.add(one);
  }

  /** One frame's share of the queue. */
  private work() {
    if (!this.frameQueue.size) g.Schedule.removeFrameCall(this.work, this);
    for (const leaf of [...this.frameQueue].slice(0, leavesPerFrame)) this.calcStatusImmediate(leaf);
  }

  /** Parents follow. */
  private setStatus(node: Registered, status: boolean) {
    if (node.status === status) return;
    node.status = status;
    this.dispatchEventWith(RedEvent.StatusChanged, false, node.redType);
    for (const redType of this.parentDict.get(node.redType) ?? []) {
      const parent = this.allDict.get(redType);
      if (!parent || parent.status === status) continue;
      this.setStatus(parent, status || parent.childs!.some(child => this.getStatus(child)));
    }
  }
}

/** Whether a leaf wants to hear of an event with these values. */
function concerns(leaf: Registered, event: GameEvent, values: unknown[]): boolean {
  const wanted = leaf.events!.filter(one => one.name === event.type && one.target === event.currentTarget && one.params);
  return !wanted.length || wanted.some(one => one.params!.every((value, i) => value === values[i]));
}
