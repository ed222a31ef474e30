import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { answersFor, partUnder } from '../../../engine/touch.ts';
import { g } from '../../../core/g.ts';
import { printWarn } from '../../../core/log/Logger.ts';
import { isShown, isWithin } from '../../../core/utils/display.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { GuideCtrl } from './GuideCtrl.ts';
import type { GuideStep } from './GuideModel.ts';

/** In ms: so often it looks, and so long the player waits at most. */
const interval = 500;
const patience = 10_000;
/** In pixels: a part that has moved further is pointed at anew. */
const nearby = 4;
/** While one of these shows, the player has something to look at. */
const shows = [
  ViewConst.guideStoryUi, ViewConst.fightSuccessUi, ViewConst.fightFailUi, ViewConst.hgGainUi, ViewConst.backpackGetAwardTipsUi,
  ViewConst.guideRoleLevUi, ViewConst.recruitEffectUi, ViewConst.heroPreviewUi, ViewConst.chapterEffUi,
];

/**
 * Sees to it that a guide never stands still: a step that came before its part was there is handed over again, and what can't go on
 * ends.
 */
export class GuideWatch {
  /** What points at a part, while it shows. */
  mask?: DisplayObject;
  private target?: DisplayObject;
  private step?: GuideStep;
  /** Where the part lay when it was pointed at. */
  private place = { x: 0, y: 0 };
  /** For how long nothing has shown. */
  private stillFor = 0;

  constructor(private readonly guide: GuideCtrl) {}

  /** One guide may follow another without a pause. */
  start(): void {
    this.stop();
    this.stillFor = 0;
    g.Schedule.timesCall(interval, 0, this.look, this);
  }

  stop(): void {
    g.Schedule.removeTimesCallByCallback(this.look, this);
  }

  /**
   * Whether a finger would reach a part: something else may lie over it, which the player puts away first, or its screen may still be
   * on its way, behind a picture of the last one.
   */
  reaches(target: DisplayObject): boolean {
    if (!isShown(target) || g.GameWorld.worldStage!.isWaiting) return false;
    const under = this.partAt(placeOf(target));
    return !!under && (under === target || isWithin(under, target) || isWithin(target, under));
  }

  /** Whether a point of the stage lies on the part that is pointed at, and a tap there does the same as one in its middle. */
  isOnPart(point: { x: number; y: number }): boolean {
    const { target } = this;
    if (!target) return false;
    const [here, middle] = [point, placeOf(target)].map(place => this.partAt(place));
    if (!here || !middle || !answersFor(here, middle)) return false;
    // A button that gives way under the finger still answers at its edge.
    if (isWithin(here, target)) return true;
    const { x, y } = target.globalToLocal(point.x, point.y);
    return x >= 0 && y >= 0 && x < target.width && y < target.height;
  }

  /** What a finger would reach without the mask. */
  private partAt({ x, y }: { x: number; y: number }) {
    const { mask } = this;
    if (mask) mask.visible = false;
    const under = partUnder(g.GameWorld.worldStage!, x, y);
    if (mask) mask.visible = true;
    return under;
  }

  mark(target: DisplayObject, step: GuideStep): void {
    Object.assign(this, { target, step, place: placeOf(target) });
  }

  unmark(): void {
    this.target = this.step = this.mask = undefined;
  }

  private look() {
    const { guide } = this;
    const step = guide.getCrtGuideStepData();
    const isMarked = !guide.paused && !!step && this.pointsAt(step);
    const isBusy = g.GameWorld.isFighting || g.ViewMgr.isUpViewVisible(ViewConst.viewLoadUi) || shows.some(name => g.ViewMgr.viewIsVisible(name));
    this.stillFor = isMarked || isBusy ? 0 : this.stillFor + interval;
    if (this.stillFor >= patience) return this.goOn();
    if (isMarked || guide.paused || !step || Number(step.story_id)) return;
    // What it pointed at before may have gone.
    if (this.target) guide.closeGuideUi();
    g.ViewMgr.showViewGuideByName(step.uiName, step);
  }

  private pointsAt(step: GuideStep): boolean {
    if (step !== this.step || !this.target || !this.reaches(this.target)) return false;
    const { x, y } = placeOf(this.target);
    return Math.hypot(x - this.place.x, y - this.place.y) < nearby;
  }

  private goOn() {
    const { guide } = this;
    this.stillFor = 0;
    if (guide.paused) return guide.resume();
    printWarn(`引导${guide.curGuideId}第${guide.currentStep}步找不到目标`, guide.getCrtGuideStepData());
    guide.skipGuide(guide.curGuideId);
  }
}

const placeOf = (target: DisplayObject) => target.localToGlobal(target.width / 2, target.height / 2);
