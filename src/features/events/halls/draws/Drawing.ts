import { g } from '../../../../core/g.ts';

const showReward = () => g.BackpackCtrl.showMidAutumnEndReward();

/**
 * Draws whose reward comes before the answer, and is kept until it may show. One is under way at a time, from the request until its
 * reward is seen.
 */
export class Drawing {
  private isUnderWay = false;
  private reveal = showReward;
  /** The page that the player looks at: it plays what was drawn, and calls `end`. */
  page?: { play(): void };

  get isBusy(): boolean {
    return this.isUnderWay;
  }

  begin(send: () => void): void {
    if (this.isUnderWay) return;
    this.isUnderWay = true;
    send();
  }

  /** The answer is here, and all know of it. What is rare may show in its own way, before everything else. */
  show(reveal = showReward): void {
    this.reveal = reveal;
    if (this.page) this.page.play();
    else this.end();
  }

  /** The reward shows, if there is one: it was played, its page was left, or the line has dropped meanwhile. */
  end(): void {
    const { reveal } = this;
    this.isUnderWay = false;
    this.reveal = showReward;
    reveal();
  }

  /** Play ends. */
  forget(): void {
    this.isUnderWay = false;
    this.page = undefined;
  }
}
