import type { Label } from '../../engine/text/Label.ts';
import { NumberChooser } from './NumberChooser.ts';

/** By the number that whoever makes one gives. */
const skins = ['ComNumberBar', 'ComNumberBar2'];

/** A number with buttons for one and for ten more or less. */
export class ComNumberBarUi extends NumberChooser {
  declare numtxt: Label;
  /** On the outer buttons: how far they step. */
  declare num1?: Label;
  declare num2?: Label;

  constructor(current?: number, maximum?: number, minimum?: number, gap?: number, skin = 0) {
    super(current, maximum, minimum, gap);
    this.skinName = skins[skin];
  }

  protected override childrenCreated(): void {
    this.setStep(this.btn1, () => this.less(this.gap));
    this.setStep(this.btn2, () => this.less(1));
    this.setStep(this.btn3, () => this.more(1));
    this.setStep(this.btn4, () => this.more(this.gap));
    if (this.num1) this.num1.text = `-${this.gap}`;
    if (this.num2) this.num2.text = `+${this.gap}`;
    this.numtxt.text = `${this.current}`;
  }

  protected override showValue(): void {
    super.showValue();
    this.numtxt.text = `${this.current}`;
  }
}
