import type { Label } from '../../engine/text/Label.ts';
import type { Slider } from '../../engine/ui/Slider.ts';
import { COMMON_SLIDER_CHANGED_EVT } from '../../core/lists/GlobalConst.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { NumberChooser } from './NumberChooser.ts';

/** A number on a slider, with buttons for one more or less and for all. Its skin is named by the skin around it. */
export class ComHSliderBar extends NumberChooser {
  declare slider: Slider;
  declare value?: Label;

  constructor(current?: number, maximum?: number, minimum = 0) {
    super(current, maximum, minimum);
  }

  protected override childrenCreated(): void {
    this.setStep(this.btn2, () => this.less(1));
    this.setStep(this.btn3, () => this.more(1));
    this.setStep(this.btn4, () => this.maximum);
    this.attached.listen(this.slider, 'change', () => this.choose(Math.min(this.maximum, this.slider.value)), this);
    this.showBounds();
  }

  protected override choose(value: number): void {
    super.choose(value);
    this.tell(COMMON_SLIDER_CHANGED_EVT);
  }

  override setMaxNum(maximum: number): void {
    super.setMaxNum(maximum);
    this.showBounds();
  }

  override setMinNum(minimum: number): void {
    super.setMinNum(minimum);
    this.showBounds();
  }

  /** Other bounds: the number may be the same, but not what it means. */
  private showBounds() {
    // One that can't move would have no way to show.
    Object.assign(this.slider, { minimum: this.minimum, maximum: Math.max(this.maximum, 1) });
    this.showValue();
    this.tell(COMMON_SLIDER_CHANGED_EVT);
    this.backFun?.(this.current);
  }

  protected override showValue(): void {
    super.showValue();
    this.slider.value = this.current;
    if (this.value) this.value.text = `${this.current}`;
    if (this.btn4) setComponentGray(this.btn4, this.current < this.maximum);
  }
}
