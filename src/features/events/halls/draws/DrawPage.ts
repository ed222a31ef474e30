import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { bagChanged } from '../../../../core/lists/BackpackConst.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../core/lists/RecruitConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import { EventPage } from '../EventPage.ts';
import type { DrawButtons } from './DrawButtons.ts';
import type { DrawStages } from './DrawStages.ts';
import type { Drawing } from './Drawing.ts';
import { drawFor, type DrawRecord, type EventDraw } from './EventDraw.ts';

/** The page of a draw: what it costs, when it's free, what so many draws bring, and how it shows what has come. */
export abstract class DrawPage extends EventPage {
  declare draws: DrawButtons;
  declare stages?: DrawStages;
  /** The player's tokens. */
  declare assetLab: Label;
  /** The rules; what can come. */
  declare tipsBtn: DisplayObject;
  declare awardBtn: DisplayObject;
  declare effectGroup?: Group;
  private bursts: DisplayObject[] = [];

  /** One that runs for a while has an activity: its draws end with that. */
  constructor(skin: string, ctrl: CtrlBase, protected readonly draw: EventDraw, activity = 0) {
    super(skin, ctrl, activity);
  }

  /** Opens what tells the chances. */
  protected abstract showAward(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { draw, draws, stages } = this;
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ title: draw.name, str: draw.row()?.desc ?? '' }));
    this.act(this.awardBtn, () => this.ifOpen(() => this.showAward()));
    this.act(draws.freeBtn1, () => this.ifOpen(() => draw.send(1)));
    this.act(draws.onceBtn1, () => this.ifOpen(() => drawFor(draw, 1)));
    this.act(draws.onceBtn2, () => this.ifOpen(() => drawFor(draw, RECRUIT_TEN_COUNT)));
    for (const [place, cell] of stages?.cells.entries() ?? []) this.act(cell, () => this.ifOpen(() => stages!.tap(place, draw.claim)));
    g.BackpackCtrl.addEventListener(bagChanged, this.showCosts, this);
    this.refresh();
  }

  /** A part to tap, but not while a draw is under way. */
  protected act(part: DisplayObject | undefined, act: () => void): void {
    this.button(part, () => void (this.drawing.isBusy || act()));
  }

  protected override ifOpen(act: () => void): void {
    if (this.activity) super.ifOpen(act);
    else act();
  }

  // ---- what is known

  /** What is known of the draw has changed. */
  protected refresh(): void {
    const record = this.draw.record();
    if (!record || !this.draw.row()) return;
    this.draws.showFree(() => this.isFree(record), this.nextFree(record));
    this.stages?.show(record);
    this.showCosts();
  }

  protected isFree({ left_free_times, next_free_time }: DrawRecord): boolean {
    return left_free_times > 0 || next_free_time <= g.NetMgr.getTime();
  }

  /** When there will be another free one; 0 where the event is over by then. */
  private nextFree({ next_free_time }: DrawRecord): number {
    const end = g.DesenoActivityCtrl.getCurlModel().getActDat(this.activity)?.end_time ?? Infinity;
    return next_free_time < end ? next_free_time : 0;
  }

  private showCosts() {
    this.assetLab.text = `${g.PropsCtrl.findGoodsNum(this.draw.token)}`;
    this.draws.showCosts(this.draw);
  }

  /** How many were drawn today, where that is counted. */
  protected showToday(): void {
    const today = this.draw.counter && g.RechargeCtrl.getCjInfo(this.draw.counter);
    if (today) this.draws.ybTimeLab.text = `${this.gLang(8301)}${today.cur}/${today.max}`;
  }

  // ---- what has come

  protected get drawing(): Drawing {
    return g.DesenoActivityCtrl.drawing;
  }

  override onShow(): void {
    super.onShow();
    const { show } = this.draw;
    if (!show) return;
    this.drawing.page = this;
    // It must be there when something was drawn.
    for (const effect of [show.effect, ...(show.others ?? []).map(([id]) => id)]) g.GlobalCtrl.preLoadAniRes(effect, EResHttpItemType.uiEft);
  }

  /** Something was drawn: its reward shows behind the effect. */
  play(): void {
    const { effectGroup, draw: { show } } = this;
    if (!effectGroup || !show) return this.drawing.end();
    this.stopShow();
    const { effect, scale = 1, revealed, others = [] } = show;
    const burst = (id: number, ended?: () => void) =>
      void this.bursts.push(Object.assign(playOnce(effectGroup, id, ended), { scaleX: scale, scaleY: scale }));
    burst(effect, revealed ? undefined : () => this.endShow());
    for (const [other, start] of others) tween(effectGroup).wait(start).call(() => burst(other));
    if (revealed) tween(effectGroup).wait(revealed).call(() => this.endShow());
  }

  private endShow() {
    this.stopShow();
    this.drawing.end();
  }

  protected stopShow(): void {
    if (this.effectGroup) removeTweens(this.effectGroup);
    for (const burst of this.bursts) burst.destroy();
    this.bursts = [];
  }

  /** Who leaves during the show sees at once what has come. */
  private leave() {
    if (this.drawing.page !== this) return;
    this.drawing.page = undefined;
    this.stopShow();
    if (this.drawing.isBusy) this.drawing.end();
  }

  override onHide(): void {
    this.leave();
    super.onHide();
  }

  override onDestroy(): void {
    this.leave();
    g.BackpackCtrl.removeEventListener(bagChanged, this.showCosts, this);
    this.draws.onDestroy();
    this.stages?.onDestroy();
    super.onDestroy();
  }
}
