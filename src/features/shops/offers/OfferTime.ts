import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { Countdown } from '../../../core/world/Countdown.ts';

/** How long an offer still runs: once it is over, its button buys nothing any more. */
export class OfferTime {
  private readonly countdown = new Countdown();

  constructor(
    private readonly label: Label, private readonly button: Button, private readonly write: (left: number) => string, private readonly over: () => void,
  ) {}

  show(end: number): void {
    this.countdown.start(end, left => {
      this.button.enabled = left > 0;
      this.label.text = left ? this.write(left) : '活动已结束';
      if (!left) this.over();
    });
  }

  destroy(): void {
    this.countdown.stop();
  }
}
