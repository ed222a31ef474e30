import { ANI_NAME, EFFECT_PRE_PATH, JSON_POST_PATH, PNG_POST_PATH } from '../core/lists/GlobalConst.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { Ease } from '../engine/ease.ts';
import type { Label } from '../engine/text/Label.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { EResHttpItemType } from '../core/lists/NResMgrConst.ts';
import { McAni } from './McAni.ts';

/** How long the bar is when all is done. */
const barLength = 586;
/** The way of her who flies along it, and how high above it. */
const way = { start: 4, length: 590, height: 58 };
/** Between two steps the bar goes on: this share of the rest, in so many ms. */
const creep = { share: .3, time: 8000 };
/** Her files. */
export const flyer = [JSON_POST_PATH, PNG_POST_PATH].map(ending => `${EFFECT_PRE_PATH}packin/ui/1000200${ending}`) as [string, string];

/** A long wait: a bar that fills, a line that says what for, and her who flies on the bar's end. */
export class ProgressUi extends ViewUiBase {
  declare progressImg: DisplayObject;
  declare progressLabel: Label;
  /** In percent: how far the bar has come, and what was told last. */
  private shown = 0;
  private told = 0;
  private readonly m_effect = new McAni(...flyer, ANI_NAME, EResHttpItemType.uiEft);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.progressImg.width = 0;
    this.m_effect.playAct('run');
    this.progressImg.parent!.addChild(Object.assign(this.m_effect, { x: way.start, y: -way.height }));
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this);
    this.m_effect.destroy();
  }

  protected showProgress(text: string, percent: number, time = 120): void {
    this.progressLabel.text = text;
    removeTweens(this);
    // It may have crept further already; a new task begins anew.
    const next = percent < this.told ? percent : Math.max(percent, this.shown);
    this.told = percent;
    tween<ProgressUi>(this).to({ shownPercent: next }, time)
      .to({ shownPercent: next + (100 - next) * creep.share }, creep.time, Ease.quadOut);
  }

  get shownPercent(): number {
    return this.shown;
  }
  set shownPercent(percent: number) {
    this.shown = percent;
    this.progressImg.width = barLength * percent / 100;
    this.m_effect.x = way.start + way.length * percent / 100;
  }
}
