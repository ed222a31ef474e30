import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { printf } from '../../core/log/Logger.ts';
import { RedDot } from './RedDot.ts';

/** The older badges, by name: features push the state of each leaf, and read whatever stands above it. */
export class RedCtrl extends CtrlBase {
  readonly m_DotDataList = new Map<string, RedDot>();
  /** Badges that are told to show what another one does, of either tree: by their names, that one's. */
  private readonly sources = new Map<string, string>();

  override clearCtrlState(): void {
    for (const dot of [...this.m_DotDataList.values()]) dot.destroy();
    this.m_DotDataList.clear();
    this.sources.clear();
  }

  /** Hangs a badge under a parent, and has it show or not; without a state it keeps its own. */
  setRedDotState(name: string, parentName: string, shown?: boolean | null): void {
    if (!name || !parentName) return;
    const dot = this.getRedDot(name)!;
    const parent = this.getRedDot(parentName)!;
    if (shown !== undefined && shown !== null) dot.updateLeafData(shown);
    // It may still have one of that name that has ended under another parent.
    if (parent.getChildDot(name) !== dot) parent.addChildDot(name, dot);
  }

  /** Says which badge another one repeats: whoever asks why that is lit is led on. */
  setSource(name: string, source?: string): void {
    if (source) this.sources.set(name, source);
  }

  /** What can light a badge: those that hang below it, and the one that it repeats. */
  getReasons(name: string): string[] {
    return [...this.getRedDot(name, false)?.m_childDotList?.keys() ?? [], ...this.sources.has(name) ? [this.sources.get(name)!] : []];
  }

  getRedDot(name: string, create = true): RedDot | undefined {
    const known = this.m_DotDataList.get(name);
    if (known || !create || !name) return known;
    const dot = new RedDot();
    dot.setDotName(name);
    this.m_DotDataList.set(name, dot);
    return dot;
  }

  getRedDotIsShow(name: string): boolean {
    return !!this.getRedDot(name, false)?.getIsShowRedDot();
  }

  /** Ends a badge and all below it, under one parent or altogether. */
  destroyRedDot(name: string, parentName?: string): void {
    if (parentName) this.getRedDot(parentName, false)?.delChildRedDot(name);
    else this.getRedDot(name, false)?.destroy();
    this.delDotData(name);
  }

  /** Forgets a name; whoever has the badge keeps it. */
  delDotData(name: string): void {
    this.m_DotDataList.delete(name);
  }

  /** 1 while a child of this badge shows. */
  getChildRedDotNum(name: string): number {
    return this.getRedDot(name)?.getRedDotNum() ?? 0;
  }

  /** Prints how many badges there are, those of several parents counted under each. */
  getRedKeyNum(): void {
    const count = [...this.m_DotDataList.values()].reduce((sum, dot) => sum + dot.getDotNum(), 0);
    printf(`红点字典key长度=>${count}`);
  }
}
