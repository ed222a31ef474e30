/*
 * Shows text with a link, a bar that follows a slider, and a way on to the lists. What came in
 * exData isn't used here but passed on with each change of screen, so that the yard finds its line
 * and role again on return.
 */
import type { Label } from '../engine/text/Label.ts';
import type { Button } from '../engine/ui/Button.ts';
import { Component } from '../engine/ui/Component.ts';
import type { Panel } from '../engine/ui/Panel.ts';
import type { ProgressBar } from '../engine/ui/ProgressBar.ts';
import type { Slider } from '../engine/ui/Slider.ts';

/** The components of the house side by side. */
export class KitUi extends Component {
  declare panel: Panel;
  declare wordsLabel: Label;
  declare bar: ProgressBar;
  declare slider: Slider;
  declare listsBtn: Button;
  exData?: unknown;

  constructor() {
    super();
    this.skinName = 'KitUiSkin';
    this.wordsLabel.textFlow = [
      { text: '神话 · 可使英雄突破至' }, { text: '悟道', style: { textColor: 0xb0361f, bold: true } }, { text: '之境。' },
      { text: '前往获取', style: { textColor: 0x2d8948, underline: true, href: 'event:get' } },
    ];
    this.wordsLabel.addEventListener('link', () => this.go('yardUi'), this);
    // The bar gets its 40 by hand, as it follows the slider only from the next line on.
    this.slider.value = this.bar.value = 40;
    this.slider.addEventListener('change', () => this.bar.value = this.slider.value, this);
    this.panel.addEventListener('close', () => this.go('yardUi'), this);
    this.listsBtn.addEventListener('tap', () => this.go('listsUi'), this);
  }

  private go(name: string) {
    this.stage!.dispatchEventWith('openView', false, { name, with: this.exData });
  }
}
