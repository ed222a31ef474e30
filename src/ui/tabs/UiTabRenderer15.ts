import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import type { SystemTab } from '../../core/view/SystemBaseWin.ts';

/** A tab of a system window. */
export class UiTabRenderer15 extends ItemRenderer<SystemTab & { isShowNum?: boolean; num?: number }> {
  declare tabBtn: Button;
  declare numLab: Label;

  constructor() {
    super();
    this.skinName = 'UiTabRendererSkin15';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, isSelect, isVisible, isRedVisible, isShowNum, num, clickCb } = this.data;
    addTapLit(this.tabBtn, clickCb);
    this.tabBtn.visible = isVisible;
    this.tabBtn.label = tabName;
    this.tabBtn.currentState = isSelect ? 'select' : 'up';
    this.tabBtn.getChildByName('redIcon')!.visible = isRedVisible;
    this.numLab.visible = !!isShowNum;
    this.numLab.text = isShowNum ? `${num}` : '';
  }

  override destroy(): void {
    remEvtLit(this.tabBtn);
    super.destroy();
  }
}
