import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Component } from '../../engine/ui/Component.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../core/lists/GlobalConst.ts';
import { NotifyViewEvent } from '../../core/mvc/NotifyViewEvent.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { Attachments } from '../../core/view/Attachments.ts';

/** A number that the player chooses between two bounds: what steppers and sliders share. */
export abstract class NumberChooser extends Component {
  /** Called with the number whenever it has been set. */
  backFun?: (value: number) => void;
  /** One less, one more; each is optional. */
  declare btn2?: DisplayObject;
  declare btn3?: DisplayObject;
  /** The two beside them. */
  declare btn1?: DisplayObject;
  declare btn4?: DisplayObject;
  protected readonly attached = new Attachments();

  constructor(protected current = 1, protected maximum = 1, protected minimum = 1, protected gap = 10) {
    super();
  }

  /** Has a tap on a button choose the number that `step` then gives. */
  protected setStep(button: DisplayObject | undefined, step: () => number): void {
    this.attached.press(button);
    this.attached.listen(button, 'tap', () => this.choose(step()), this);
  }

  protected less(step: number): number {
    return Math.max(this.minimum, this.current - step);
  }
  protected more(step: number): number {
    return Math.min(this.maximum, this.current + step);
  }

  protected choose(value: number): void {
    this.current = value;
    this.showValue();
    this.tell(COMMON_NUMBER_BAR_CHANGE);
    this.backFun?.(value);
  }

  protected tell(type: string): void {
    this.dispatchEvent(new NotifyViewEvent(type));
  }

  /** Buttons that lead nowhere are grey. */
  protected showValue(): void {
    if (this.btn2) setComponentGray(this.btn2, this.current > this.minimum);
    if (this.btn3) setComponentGray(this.btn3, this.current < this.maximum);
  }

  getCurNumber(): number {
    return this.current;
  }

  /** A number above the maximum changes nothing. */
  setCurNum(value: number): void {
    if (value <= this.maximum) this.choose(value);
  }

  /** A number above it comes down to it. */
  setMaxNum(maximum: number): void {
    this.maximum = maximum;
    if (this.current > maximum) this.choose(maximum);
    else this.showValue();
  }

  setMinNum(minimum: number): void {
    this.minimum = minimum;
    this.showValue();
  }

  setBackFun(backFun: (value: number) => void): void {
    this.backFun = backFun;
  }

  setPos(x: number, y: number): void {
    Object.assign(this, { x, y });
  }

  /** Leaves only the buttons for one less and one more. */
  hideTenBtn(): void {
    for (const button of [this.btn1, this.btn4]) if (button) button.visible = false;
  }

  onDestroy(): void {
    this.attached.removePresses();
    this.attached.removeListeners();
  }
}
