import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { ProgressBar } from '../../engine/ui/ProgressBar.ts';
import type { Slider } from '../../engine/ui/Slider.ts';
import type { ViewStack } from '../../engine/ui/ViewStack.ts';
import { g } from '../../core/g.ts';
import type { PreviewRow } from '../../core/global/GlobalCtrl.ts';
import { CbAPreRndr } from '../../core/view/CbAPreUi.ts';
import { PageBase } from '../../core/view/PageBase.ts';

/** The components of the house side by side, and all items. */
export class SystemPage1 extends PageBase {
  declare parts: ViewStack;
  declare wordsLabel: Label;
  declare bar: ProgressBar;
  declare slider: Slider;
  declare tipBtn: Button;
  declare boxBtn: Button;
  declare itemList: List;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SystemPage1Skin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.wordsLabel.textFlow = [
      { text: '神话 · 可使英雄突破至' }, { text: '悟道', style: { textColor: 0xb0361f, bold: true } }, { text: '之境。' },
      { text: '前往获取', style: { textColor: 0x2d8948, underline: true, href: 'event:get' } },
    ];
    this.slider.value = this.bar.value = 40;
    this.addObjEvtLit(this.slider, 'change', () => this.bar.value = this.slider.value, this);
    this.addObjEvtLit(this.wordsLabel, 'link', this.showTip, this);
    this.button(this.tipBtn, this.showTip);
    this.button(this.boxBtn, this.openBox);
    this.itemList.itemRenderer = CbAPreRndr;
    this.itemList.dataProvider = new ArrayCollection(allItems());
  }

  private showTip() {
    g.ViewMgr.showTips('山高路远，道友慢行');
  }

  private openBox() {
    g.GlobalCtrl.showBoxPreviewAward(allItems().slice(-7));
  }
}

function allItems(): PreviewRow[] {
  const ids = Object.keys(g.PropsCtrl.getCurlModel().getItemDataConfig() ?? {}).map(Number);
  return ids.map((itemId, index) => ({ itemId, count: 7 ** (index % 9), data: g.PropsCtrl.getItemDataConfigByBaseId(itemId) }));
}
