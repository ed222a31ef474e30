import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g } from '../../../core/g.ts';
import { update_role_data } from '../../../core/lists/GlobalConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { Logger, LogerType } from '../../../core/log/Logger.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { turn } from '../../../core/view/Turns.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { taskReport } from '../../entrance/platform/StatisticsMgr.ts';
import {
  cityHold, FIRST_RECHARGE_GUIDE_ID, fs_view_guide_list, getAward_guide_list, GUIDE_STORY_EVT, GUIDE_TARGET_EVT, guidePictures,
  NAMING_EVT, recruit_guide_list,
} from './GuideConst.ts';
import { GuideModel, type GuideStep } from './GuideModel.ts';
import * as levelUps from './levelUps.ts';
import * as naming from './naming.ts';
import { getTarget } from './target.ts';
import { GuideWatch } from './GuideWatch.ts';

export type { GuideStep } from './GuideModel.ts';

/** In ms: the next step will want them again. */
const picturesStay = 180_000;
/** While one of them stands, or a new level or chapter is being celebrated, no guide starts or goes on. */
const blocking = [ViewConst.fightSuccessUi, ViewConst.hgQuickUi, ViewConst.hgGainUi];
/** The tabs that a step may begin on. */
const tabs: Record<number, typeof funcGroup.city | typeof funcGroup.fight | undefined> = { 1: funcGroup.city, 2: funcGroup.fight };
/** Players who log in for eight days have other buttons than those for seven. */
const eightDays: Record<string, Partial<GuideStep> | undefined> = {
  contentGroup_upGroup_sevenDays: { targetPath: 'contentGroup_upGroup_eightDays' },
  group_getBtn: { targetPath: 'group_guideGp', uiName: 'sevenLoginNewUi' },
};

/** It stands, or is on its way. */
const isUp = (name: string) => g.ViewMgr.viewIsVisible(name) || g.ViewMgr.isViewComing(name);

/** Leads a new player through the first steps: the server says which guide comes next, the player taps on what the finger points at. */
export class GuideCtrl extends joined(CtrlBase<GuideModel>, levelUps, naming, { getTarget }) {
  override m_curModel = new GuideModel();
  readonly FIRST_RECHARGE_GUIDE_ID = FIRST_RECHARGE_GUIDE_ID;
  /** The guides that wait for their turn. */
  private waiting: number[] = [];
  /** The running one, also while it is paused; 0 if none is. */
  curGuideId = 0;
  isGuideIng = false;
  paused = false;
  /** It is to go on as soon as the new level has been celebrated. */
  isResumeWanted = false;
  private steps: GuideStep[] = [];
  currentStep = -1;
  private readonly finished = new Set<number>();
  /** The step that was shown last. */
  private shownStep?: GuideStep;
  private readonly watch = new GuideWatch(this);
  private lastVoice = '';
  firstRechargIng = false;
  /** The next guide waits until the city shows. */
  isDgjYyGuide = false;
  /** The finger's last place; none before the first step. */
  starX = -1;
  starY = -1;

  // ---- naming and new levels

  /** When the first name was sent. */
  startTime = 0;
  private isRoleMet = false;
  /** What closed last was the end of a battle. */
  isFight_boo = false;

  override regNetLit(): void {
    g.ViewMgr.turns.holdWhile(this.isSuccessToSee, turn.level);
    g.ViewMgr.turns.holdWhile(() => this.isLevelShown, turn.offer);
    this.aNetLit(11201, ({ id }) => g.GameConfig.OPEN_GUIDE && this.register(id));
    this.aNetLit(12071, this.recvNaming);
    this.aNetLit(12075, this.recvLevel);
    g.RoleCtrl.getCurlModel().addEventListener(update_role_data, this.meetRole, this);
    // The role may have come before the guide.
    this.meetRole();
  }

  /** Who comes into play is named first, or goes on with his guides; also if the word of his naming was lost with the line. */
  private meetRole() {
    const role = g.RoleCtrl.getRoleInfo();
    const isNaming = g.ViewMgr.viewIsVisible(ViewConst.guideNameUi);
    if (!role || this.isRoleMet && !(isNaming && role.rename_cnt)) return;
    this.isRoleMet = true;
    if (!role.rename_cnt) return this.openGuideNameUi();
    if (isNaming) this.closeGuideNameUi();
    this.send11201();
  }

  /** A new level is being celebrated, or will be in a moment. */
  get isLevelShown(): boolean {
    return isUp(ViewConst.guideRoleLevUi);
  }

  /** The same, also if something else has to end first. */
  get isLevelToCelebrate(): boolean {
    return this.isLevelShown || g.ViewMgr.turns.isWaiting(ViewConst.guideRoleLevUi);
  }

  /** The role has a name of the player's choice. */
  get havePlayer(): boolean {
    return !!g.RoleCtrl.getRoleInfo()?.rename_cnt;
  }

  override finishAutoConnect(): void {
    this.forget();
    if (this.havePlayer) this.send11201();
    // The name may have been lost with the line.
    else this.sendEvent(NAMING_EVT, false);
  }

  override clearCtrlState(): void {
    this.forget();
    g.ViewMgr.turns.drop(ViewConst.guideRoleLevUi);
    Object.assign(this, { isRoleMet: false, isDgjYyGuide: false, firstRechargIng: false });
  }

  private forget() {
    this.waiting = [];
    this.isGuideIng = this.paused = this.isResumeWanted = false;
    this.clearGuide();
  }

  // ---- requests

  /** Asks which guide comes next. */
  send11201(): void {
    if (g.PlatformMgr.isOutside() || g.GameConfig.getPlatConfigValue('guide') === 1) this.snMsg(11201);
  }

  /** A guide counts as done. */
  send11202(id: number): void {
    this.firstRechargIng = false;
    Logger.log(LogerType.printGuide, 'GuideCtrl.send11202,保存引导, ', id);
    this.snMsg(11202, { id });
  }

  // ---- a guide begins, and ends

  register(id: number): void {
    if (!this.waiting.includes(id)) this.waiting.push(id);
    if (!g.ViewMgr.isUpViewVisible(ViewConst.changePowerUi)) this.startWaiting();
  }

  private startWaiting() {
    if (this.isGuideIng || !this.waiting.length || g.EntityMgr.getIsFighting() || !this.isCanGoOnGuide) return;
    this.starGuide(this.waiting.shift()!);
  }

  /** The player has seen how his power changed, and where: only now may another guide lead him away. */
  powerShown(): void {
    if (!this.isDgjYyGuide) this.startWaiting();
  }

  get isCanGoOnGuide(): boolean {
    return !this.isLevelShown && !blocking.some(name => g.ViewMgr.viewIsVisible(name)) && !isUp(ViewConst.chapterEffUi);
  }

  starGuide(id: number): void {
    if (!id) return this.clearGuide();
    g.StatisticsMgr.reportTask(id, taskReport.guide);
    this.firstRechargIng = id === FIRST_RECHARGE_GUIDE_ID;
    this.isGuideIng = true;
    this.paused = this.isResumeWanted = false;
    this.curGuideId = id;
    this.steps = this.m_curModel.getGuideStepListConfigById(id);
    this.currentStep = -1;
    this.finished.clear();
    this.watch.start();
    this.nextStep();
  }

  private clearGuide() {
    this.currentStep = -1;
    this.curGuideId = 0;
    this.watch.stop();
    this.closeGuideUi();
  }

  private onGuideFinish() {
    this.isGuideIng = this.paused = this.isResumeWanted = false;
    const isHeld = !this.isDgjYyGuide && this.curGuideId === cityHold.after && this.waiting.includes(cityHold.before);
    this.isDgjYyGuide = isHeld;
    if (!isHeld && this.waiting.length && this.isCanGoOnGuide) this.starGuide(this.waiting.shift()!);
    else this.clearGuide();
  }

  /** The city shows. */
  closeCampHd(): void {
    if (this.isDgjYyGuide) this.onGuideFinish();
  }

  /** Ends the running guide early; one whose player hasn't come to the step that saves it counts as done. */
  skipGuide(id: number): void {
    if (id === this.curGuideId) {
      const saving = this.steps.findIndex(one => one.save === 1);
      if (saving >= this.currentStep && saving >= 0) this.send11202(id);
    }
    this.onGuideFinish();
  }

  // ---- its steps

  /** Shows a step, or ends the guide after the last one. */
  nextStep(index = -1): void {
    if (!this.curGuideId || !this.steps.length) return;
    if (this.paused) return this.resume();
    const next = index < 0 ? this.currentStep + 1 : index;
    this.finishStep();
    this.shownStep = undefined;
    if (next >= this.steps.length) return this.onGuideFinish();
    const step = this.steps[next];
    if (g.RoleCtrl.getRoleInfo()?.is_new_eight_login === 1) Object.assign(step, eightDays[step.targetPath]);
    this.prepareTab(step);
    this.speak(step.voice);
    this.currentStep = next;
    this.shownStep = step;
    if (Number(step.story_id)) return this.openGuideStoryUi(step);
    if (!step.uiName || !step.targetPath) Logger.log(LogerType.printGuide, 'GuideCtrl.nextStep,异常,data.uiName没配');
    g.ViewMgr.showViewGuideByName(step.uiName, step);
  }

  private finishStep() {
    if (this.currentStep < 0 || this.finished.has(this.currentStep)) return;
    this.finished.add(this.currentStep);
    Logger.log(LogerType.printGuide, `完成了${this.curGuideId}引导下的第${this.currentStep}步引导`);
  }

  /** The player may have wandered off. */
  private prepareTab({ story_win }: GuideStep) {
    const tab = tabs[parseInt(`${story_win}`)];
    if (tab === undefined) return;
    g.ViewMgr.deleteAllLoadingNameDic();
    g.ViewMgr.closeExceptPointView();
    g.MainCtrl.selectMainFunc(tab);
  }

  private speak(voice: string) {
    if (!voice) return;
    if (this.lastVoice) g.SoundMgr.removeSoundCache(this.lastVoice);
    this.lastVoice = `packin/${voice}`;
    g.SoundMgr.playSound(this.lastVoice);
  }

  /** The part of a step was tapped. Only the step that shows counts: a part may have been pointed at several times. */
  clickGuideStep(step: GuideStep): void {
    if (step !== this.shownStep || this.paused) return;
    if (step.pause === 1) this.pause();
    else this.nextStep();
    if (step.save === 1) this.send11202(step.guideId);
  }

  pause(): void {
    this.paused = true;
    this.finishStep();
    this.closeGuideUi();
  }

  /** Goes on after a pause, as soon as a new level has been celebrated. */
  resume(): void {
    if (!this.paused) return;
    this.isResumeWanted = this.isLevelToCelebrate;
    if (this.isResumeWanted) return;
    this.paused = false;
    this.nextStep();
  }

  /** A screen has closed that held the guides back. */
  fightEndHandler(isAfterBattle = false): void {
    if (!this.isCanGoOnGuide) return;
    if (!this.isGuideIng) {
      if (this.waiting.length) this.starGuide(this.waiting.shift()!);
    } else if (isAfterBattle && fs_view_guide_list.includes(this.curGuideId)) {
      this.nextStep();
    }
  }

  /** The gains, or the awards, have been seen. */
  guideGetAwardUiHandler(): void {
    if (this.isGetRewardGuide) this.resume();
  }

  /** The heroes that were drawn have been seen. */
  guideRecruitEffectUiHandler(): void {
    if (this.isGuideIng && recruit_guide_list.includes(this.curGuideId)) this.resume();
  }

  get isGetRewardGuide(): boolean {
    return this.isGuideIng && getAward_guide_list.includes(this.curGuideId);
  }

  getCrtGuideStepData(): GuideStep | undefined {
    return this.shownStep;
  }

  /** Whether the step that was shown last belongs to a screen. */
  checkCrtGuideRuKouUiName(viewName: string): boolean {
    return this.shownStep?.uiName === viewName;
  }

  // ---- the mark, and the story

  /** Points at a part, unless something lies over it: that is for the player to put away. */
  openGuideUi(target: DisplayObject, step: GuideStep): void {
    if (!this.isGuideIng || step !== this.shownStep || this.paused || !this.watch.reaches(target)) return;
    // What stands above all screens holds its pictures itself: those of the story are let go while the finger still points.
    g.ResMgr.loadUiUrlRes(ViewConst.guideUi, guidePictures, () => undefined);
    this.watch.mask = g.ViewMgr.showUpView(ViewConst.guideUi);
    this.watch.mark(target, step);
    this.sendEvent(GUIDE_TARGET_EVT, target, step);
  }

  /** Whether a tap at a point of the stage does what the finger asks for. */
  isOnPart(point: { x: number; y: number }): boolean {
    return this.watch.isOnPart(point);
  }

  closeGuideUi(): void {
    this.watch.unmark();
    g.ViewMgr.closeUpView(ViewConst.guideUi);
    g.ResMgr.destroyUiViewRes(ViewConst.guideUi, picturesStay);
  }

  openGuideStoryUi(step: GuideStep): void {
    if (this.firstRechargIng && g.GameConfig.isShieldCharge) {
      this.send11202(FIRST_RECHARGE_GUIDE_ID);
      return this.onGuideFinish();
    }
    this.closeGuideUi();
    const lines = this.m_curModel.getStoryListConfigById(Number(step.story_id));
    this.showViewThen(ViewConst.guideStoryUi, () => this.sendEvent(GUIDE_STORY_EVT, lines), guidePictures);
  }

  closeGuideStoryUi(): void {
    this.closeView(ViewConst.guideStoryUi);
    if (this.firstRechargIng) g.RechargeCtrl.showRechargeSuperView();
  }

  get storyUiVisible(): boolean {
    return g.ViewMgr.viewIsVisible(ViewConst.guideStoryUi);
  }
}
