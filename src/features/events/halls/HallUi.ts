import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { classOf } from '../../../core/registry.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { HallTab } from './openHall.ts';

/** A hall of events, whose pages come from many rooms. */
export abstract class HallUi extends TabViewBase {
  constructor(ctrl: CtrlBase, private readonly hallTabs: readonly HallTab[]) {
    super();
    this.isMainUp = true;
    this.vCtrl = ctrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList(this.hallTabs.map(({ page, ...tab }) => ({ ...tab, clz: classOf(page) as new (param?: unknown) => ViewUiBase })));
    this.showReds();
  }

  /** The tab that opens where none was asked for, or one that isn't open. */
  protected get firstTab(): number | undefined {
    return this.getFirstOpenIdx();
  }

  /** It was asked for, perhaps for another tab. */
  override updateUpAndDown(): void {
    super.updateUpAndDown();
    this.setSelectIdx(this.getTabIsOpen(this.exData) ? this.exData : this.firstTab);
  }

  /** Whether something is to be done behind a tab. */
  protected abstract isRed(tab: number): boolean;

  protected showReds(): void {
    for (const { idx } of this.hallTabs) this.setRed(idx, this.isRed(idx));
  }
}
