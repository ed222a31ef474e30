import { ANI_NAME, EFFECT_PRE_PATH, JSON_POST_PATH, PNG_POST_PATH } from '../core/lists/GlobalConst.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Label } from '../engine/text/Label.ts';
import { tween } from '../engine/tween.ts';
import { EResHttpItemType } from '../registry/NResMgrConst.ts';
import { McAni } from './McAni.ts';

/** How long the bar is when all is done. */
const barLength = 586;
/** The way of her who flies along it, and how high above it. */
const way = { start: 4, length: 590, height: 58 };
/** Her files. */
export const flyer = [JSON_POST_PATH, PNG_POST_PATH].map(ending => `${EFFECT_PRE_PATH}packin/ui/1000200${ending}`) as [string, string];

/** A long wait: a bar that fills, a line that says what for, and her who flies on the bar's end. */
export class ProgressUi extends ViewUiBase {
  declare progressImg: DisplayObject;
  declare progressLabel: Label;
  private readonly m_effect = new McAni(...flyer, ANI_NAME, EResHttpItemType.uiEft);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.progressImg.width = 0;
    this.m_effect.playAct('run');
    this.progressImg.parent!.addChild(Object.assign(this.m_effect, { x: way.start, y: -way.height }));
  }

  override onDestroy(): void {
    super.onDestroy();
    this.m_effect.destroy();
  }

  protected showProgress(text: string, percent: number, time = 120): void {
    this.progressLabel.text = text;
    tween(this.progressImg).to({ width: barLength * percent / 100 }, time);
    tween(this.m_effect).to({ x: way.start + way.length * percent / 100 }, time);
  }
}
