import { g } from '../../../core/g.ts';
import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { classOf } from '../../../core/registry.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { TouchEvent } from '../../../engine/touch.ts';
import type { TabButton1 } from '../../../ui/tabs/TabButton1.ts';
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

  /** It was asked for, perhaps for another tab; one that isn't open leaves the player where he is. */
  override updateUpAndDown(): void {
    super.updateUpAndDown();
    if (this.getTabIsOpen(this.exData)) this.setSelectIdx(this.exData);
    else if (!this.currBtn) this.setSelectIdx(this.firstTab);
  }

  /** Of what has ended meanwhile, only pages that he has seen know what to show. */
  override onButtonTap(event: TouchEvent): void {
    const { vo } = event.currentTarget as TabButton1;
    if (this.getViewByIdx(vo.idx) || this.checkOpen(vo)) super.onButtonTap(event);
    else g.ViewMgr.showTips('活动已结束');
  }

  /** Whether something is to be done behind a tab. */
  protected abstract isRed(tab: number): boolean;

  protected showReds(): void {
    for (const { idx } of this.hallTabs) this.setRed(idx, this.isRed(idx));
  }
}
