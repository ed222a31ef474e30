import type { Group } from '../../engine/display/Group.ts';
import { g } from '../g.ts';
import type { ViewUiBase } from './ViewUiBase.ts';

/** The pages of a screen with tabs: each is made when it first shows, and stays as long as the screen. */
export class Pages<Key = number> {
  private readonly made = new Map<Key, ViewUiBase>();

  /** They stand in `place`. A tab for which `make` answers nothing has no page. */
  constructor(private readonly place: () => Group, private readonly make: (key: Key) => ViewUiBase | undefined) {}

  /** Those that were made, by their tabs. */
  get all(): ReadonlyMap<Key, ViewUiBase> {
    return this.made;
  }

  get(key: Key): ViewUiBase | undefined {
    return this.made.get(key);
  }

  /** Shows a page in the place of all others. */
  select(key: Key): void {
    // The page before shows until then.
    if (!this.get(key)) g.ViewMgr.awaitPage(this.place(), key);
    for (const other of this.made.keys()) if (other !== key) this.hide(other);
    this.show(key);
  }

  show(key: Key): void {
    const page = this.get(key) ?? this.add(key);
    if (!page) return;
    page.visible = true;
    page.onShow();
  }

  private add(key: Key): ViewUiBase | undefined {
    const page = this.make(key);
    if (!page) return undefined;
    this.made.set(key, page);
    return this.place().addChild(page);
  }

  hide(key: Key): void {
    const page = this.get(key);
    if (!page?.visible) return;
    page.visible = false;
    page.onHide();
  }

  /** Its tab is no more. */
  drop(key: Key): void {
    const page = this.get(key);
    this.made.delete(key);
    page?.onDestroy();
    page?.removeFromParent();
  }

  /** The screen is closed: what is left of its pages goes with it. */
  destroy(): void {
    for (const page of [...this.made.values()].toReversed()) page.onDestroy();
    this.made.clear();
  }
}

/** A page that is as large as its place. */
export function filling<Page extends ViewUiBase>(page: Page): Page {
  return Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 });
}
