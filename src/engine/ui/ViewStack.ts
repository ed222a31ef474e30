import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';

/** Pages of which one shows; the others are neither laid out nor drawn. Raises "change" when a page is shown, comes or goes. */
export class ViewStack extends Group {
  private index = 0;

  /** -1: none. */
  get selectedIndex(): number {
    return this.index;
  }
  set selectedIndex(value: number) {
    if (value === this.index) return;
    this.index = value;
    this.showPage();
  }

  get selectedChild(): DisplayObject | undefined {
    return this.children[this.index];
  }
  set selectedChild(value: DisplayObject | undefined) {
    this.selectedIndex = value ? this.getChildIndex(value) : -1;
  }

  override addChildAt<T extends DisplayObject>(child: T, index: number): T {
    const shown = this.selectedChild;
    super.addChildAt(child, index);
    this.keep(shown);
    return child;
  }

  override removeChild<T extends DisplayObject>(child: T): T {
    const shown = this.selectedChild;
    super.removeChild(child);
    this.keep(shown);
    return child;
  }

  /** The page that shows stays, whatever comes or goes around it; when it goes itself, the next one takes its place. */
  private keep(shown: DisplayObject | undefined) {
    if (shown) this.index = shown.parent === this ? this.getChildIndex(shown) : Math.min(this.index, this.children.length - 1);
    this.showPage();
  }

  private showPage() {
    const { selectedChild } = this;
    for (const one of this.children) one.visible = one.includeInLayout = one === selectedChild;
    this.markLayout();
    this.markBelow();
    this.dispatchEventWith('change');
  }

  protected override get shownContent(): DisplayObject[] {
    return this.selectedChild ? [this.selectedChild] : [];
  }
}
