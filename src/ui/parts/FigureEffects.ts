import { startTick, stopTick, tickerTime } from '../../engine/ticker.ts';
import { g } from '../../core/g.ts';
import type { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';

/** So many ms its figure waits for them, and begins without those that haven't come. */
const patience = 3000;

/** The effects that belong to what a figure shows: they begin together. */
export class FigureEffects {
  private ids: number[] = [];
  private ready?: () => void;
  private latest = 0;
  private shown: AnimationNode[] = [];

  /** Has them come, and tells when they are there. Those of before are gone. */
  load(ids: readonly string[] | null | undefined, ready: () => void): void {
    this.clear();
    this.ids = ids?.map(Number) ?? [];
    for (const id of this.ids) g.GlobalCtrl.isEffectExist(id, true);
    this.ready = ready;
    this.latest = tickerTime() + patience;
    startTick(this.look, this);
    this.look();
  }

  private look() {
    if (tickerTime() < this.latest && !this.ids.every(id => g.GlobalCtrl.isEffectExist(id))) return;
    stopTick(this.look, this);
    this.ready?.();
  }

  /** Plays them on their figure, once or on and on. */
  play(figure: BonesAni, isEndless = false): void {
    this.shown = this.ids.flatMap(id => g.GlobalCtrl.getHeroFreeEffect(id) ?? []);
    for (const effect of this.shown) {
      effect.setParentEx(figure);
      if (isEndless) effect.playAni(-1);
    }
  }

  /** They are gone, and no longer waited for. */
  clear(): void {
    stopTick(this.look, this);
    for (const effect of this.shown) effect.destroy();
    this.shown = [];
  }
}
