import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { PosData } from '../../../../core/utils/geometry.ts';
import { BASE_ID_EXP, BASE_ID_GOLD, BASE_ID_ICON, BASE_ID_TRAVEL } from '../../../../ui/item/PropsConst.ts';
import { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { CAMPAIGN_GAINS_FLY_EVT } from '../HangupConst.ts';
import type { Reward } from '../records.ts';

/** In ms: longer than any icon flies. */
const showTime = 2500;
const mostIcons = 15;

/** For how many of a thing an icon flies, from where at the side, and to where it is counted. */
const flights: Record<number, { each: number; from: number; to: () => PosData }> = {
  [BASE_ID_EXP]: { each: 500, from: 250, to: () => new PosData(60, 56) },
  [BASE_ID_GOLD]: { each: 1, from: 350, to: () => new PosData(550, 27) },
  [BASE_ID_ICON]: { each: 3000, from: 400, to: () => new PosData(356, 27) },
  [BASE_ID_TRAVEL]: { each: 60, from: 450, to: () => new PosData(g.GameWorld.winWidth - 66, 186) },
};

/** What was earned flies to where it is counted. */
export class HgGainEftUi extends ViewUiBase {
  private timer = 0;

  constructor() {
    super();
    this.skinName = '';
    this.vCtrl = g.HangupCtrl;
    this.touchChildren = false;
    // It is counted on the campaign's screen, which begins below a notch.
    this.y = g.GameWorld.haireHeight;
    this.aDEvtLit(CAMPAIGN_GAINS_FLY_EVT, event => event.getData().forEach(this.letFly, this), this);
  }

  override onShow(): void {
    super.onShow();
    g.Schedule.removeTimesCall(this.timer);
    this.timer = g.Schedule.onceCall(showTime, this.closeBackFunc, this);
  }

  private letFly({ itemId, count }: Reward) {
    const flight = flights[itemId];
    if (!flight) return;
    const { winHeight } = g.GameWorld;
    for (let icIdx = Math.min(mostIcons, Math.ceil(count / flight.each)); icIdx--;) {
      const aside = Math.random() * 400;
      const icon = this.addChild(Object.assign(new IconNode(), {
        source: `tubiao_${itemId}`, baseId: itemId, icIdx, sPos: new PosData(flight.from, winHeight / 2 + 100), ePos: flight.to(),
        cPos: new PosData(flight.from + (aside < 200 ? -aside - 100 : aside), winHeight / 4),
      }));
      icon.doTween();
    }
  }

  override onDestroy(): void {
    super.onDestroy();
    g.Schedule.removeTimesCall(this.timer);
    for (const icon of [...this.children]) icon.destroy();
    g.HangupCtrl.resetTvlDt();
  }
}

/** An icon on its way along a curve. */
export class IconNode extends CustomImage {
  /** Which of its kind it is. */
  icIdx = 0;
  baseId = 0;
  /** Where it starts, what draws it aside, and where it ends. */
  sPos?: PosData;
  cPos?: PosData;
  ePos?: PosData;

  constructor() {
    super();
    Object.assign(this, { anchorOffsetX: 24, anchorOffsetY: 24 });
  }

  /** How far it has come: 0 to 1. */
  get parabola(): number {
    return 0;
  }
  set parabola(share: number) {
    const { sPos, cPos, ePos } = this;
    if (!sPos || !cPos || !ePos) return;
    const on = (start: number, aside: number, end: number) => (1 - share) ** 2 * start + 2 * share * (1 - share) * aside + share ** 2 * end;
    this.x = on(sPos.x, cPos.x, ePos.x);
    this.y = on(sPos.y, cPos.y, ePos.y);
  }

  doTween(): void {
    this.parabola = 0;
    tween(this).wait(50).to({ parabola: 1 }, this.getRandom(800, 1500)).call(this.arrive, this);
  }

  getRandom(least: number, most: number): number {
    return least + Math.round(Math.random() * (most - least));
  }

  private arrive() {
    this.destroy();
    g.HangupCtrl.opTvlEnd(this.baseId);
  }

  override destroy(): void {
    removeTweens(this);
    this.sPos = this.cPos = this.ePos = undefined;
    this.removeFromParent();
    super.destroy();
  }
}
