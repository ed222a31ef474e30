import { SystemBaseWin } from '../../core/view/SystemBaseWin.ts';
import { SystemPage1 } from './SystemPage1.ts';
import { SystemPage2 } from './SystemPage2.ts';

/** The tabs: their names, their pages, and which part of its page each shows. */
const tabs = [
  ['部件', SystemPage1, 0], ['物品', SystemPage1, 1], ['行囊', SystemPage2, 0], ['书信', SystemPage2, 1], ['仙友', SystemPage2, 2],
] as const;

/** A system window as it should be made: the components of the house, and long lists. */
export class SystemExample extends SystemBaseWin {
  override m_isCanSetName = true;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addTabGroup(tabs.map(([name]) => name), tabs.map(([, Page]) => Page));
    this.selectTab(0);
    this.setTagRedIsVisible(3, true);
  }

  override setPageVisible(index: number, visible: boolean): void {
    super.setPageVisible(index, visible);
    const page = this.pages.get(index) as SystemPage1 | SystemPage2 | undefined;
    if (page) page.parts.selectedIndex = tabs[index][2];
  }
}
