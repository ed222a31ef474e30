import { g } from '../../core/g.ts';

/** A badge of the older registry. It may hang under several parents. */
export class RedDot {
  m_dotName = '';
  /** What it was told to show; with children they decide. */
  m_bIsShow = false;
  /** By name; none before the first. */
  m_childDotList?: Map<string, RedDot>;

  setDotName(name: string): void {
    this.m_dotName = name;
  }

  updateLeafData(shown: boolean): void {
    this.m_bIsShow = shown;
  }

  addChildDot(name: string, dot: RedDot): void {
    (this.m_childDotList ??= new Map()).set(name, dot);
  }

  getChildDot(name: string): RedDot | undefined {
    return this.m_childDotList?.get(name);
  }

  getIsShowRedDot(): boolean {
    return this.m_childDotList ? this.hasShownChild() : this.m_bIsShow;
  }

  /** 1 while one of its children shows. */
  getRedDotNum(): number {
    return Number(this.hasShownChild());
  }

  private hasShownChild(): boolean {
    return this.childs.some(one => one.getIsShowRedDot());
  }

  private get childs(): RedDot[] {
    return [...this.m_childDotList?.values() ?? []];
  }

  /** Itself and all below it. */
  getDotNum(): number {
    return this.childs.reduce((sum, one) => sum + one.getDotNum(), 1);
  }

  delChildRedDot(name: string): void {
    this.getChildDot(name)?.destroy();
    this.m_childDotList?.delete(name);
  }

  /** Lets its children go: its own flag counts again. */
  delRedDot(): void {
    this.m_childDotList = undefined;
  }

  /** Ends it and all below it; another parent that still has it shows nothing of it. */
  destroy(): void {
    for (const name of [...this.m_childDotList?.keys() ?? []]) {
      this.delChildRedDot(name);
      g.RedCtrl.delDotData(name);
    }
    this.delRedDot();
    this.m_dotName = '';
    this.m_bIsShow = false;
  }
}
