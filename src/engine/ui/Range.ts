import { Component } from './Component.ts';

/** A value between two others: what progress bars and sliders share. */
export abstract class Range extends Component {
  private least = 0;
  private most = 100;
  private amount = 0;
  private step = 0;

  get minimum(): number {
    return this.least;
  }
  set minimum(value: number) {
    this.least = value;
    this.value = this.amount;
  }

  get maximum(): number {
    return this.most;
  }
  set maximum(value: number) {
    this.most = value;
    this.value = this.amount;
  }

  /** Values are whole multiples of this above the minimum; 0 allows any. */
  get snapInterval(): number {
    return this.step;
  }
  set snapInterval(value: number) {
    this.step = value;
    this.value = this.amount;
  }

  /** Always kept within the limits. */
  get value(): number {
    return Math.max(this.least, Math.min(this.most, this.snapped(this.amount)));
  }
  set value(value: number) {
    this.amount = value;
    this.markLayout();
  }

  private snapped(value: number): number {
    return this.step > 0 ? this.least + Math.round((value - this.least) / this.step) * this.step : value;
  }

  /** How far the value has come, from 0 to 1. */
  protected get share(): number {
    return this.most > this.least ? (this.value - this.least) / (this.most - this.least) : 0;
  }

  override updateDisplayList(width: number, height: number): void {
    super.updateDisplayList(width, height);
    this.showValue();
  }

  /** Brings the parts in line with the value. */
  protected abstract showValue(): void;
}
