import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { tween } from '../../../engine/tween.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { REALM_CHANGED_EVT } from '../../../core/lists/VipConst.ts';
import { LOGIN_GIFTS_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { getTimeFormat, getTimeFormat2 } from '../../../core/utils/time.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { JingJieShowTaskUi } from '../../home/city/JingJieShowTaskUi.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import * as HangupConst from './HangupConst.ts';
import { idleTimeTo } from './levelGap.ts';
import { OnlineGift } from './OnlineGift.ts';

/** How wide the bar is when no more time counts. */
const fullTime = 106;
/** Bounty points that suffice for a bounty, and those that don't. */
const [enough, tooFew] = [0xa2fea4, 0xff6e52];

/** The idle campaign, over the land in which the party fights: how far it is, what it has earned, and whom to challenge. */
export class HangupUi extends ViewUiBase {
  /** The landscape of the city: it shows until the stage's land has come. */
  declare before: Group;
  declare upGroup: Group;
  /** The land, with the name of the stage: it leads to the chapters. */
  declare mapGro: Group;
  declare mapImg: CustomImage;
  declare mapTitle: Label;
  /** The boss can be challenged; only its picture hides as long as the level is missing. */
  declare challengeBtn: Button;
  declare tzImg: Image;
  declare chapterBtn: Button;
  /** What is said of a missing level, and ways to close the gap. */
  declare guaJiGro: Group;
  declare challengeTips: Label;
  declare challengeTime: Label;
  declare challengeGL: Button;
  declare GuaJiTip: Group;
  declare GuaJiTip2: Group;
  /** The income, and how long the party has idled. */
  declare gainHgRect: Group;
  declare gainHgRed: Image;
  declare timeProgram: Image;
  declare hgTimeLabel: Label;
  /** The awards for bosses: lit while one waits. */
  declare bossAwardGro: Group;
  declare bossAwardBtn: Group;
  declare bossAwardLb: Label;
  declare bossRedpoint: Image;
  declare bossAwardRed: Image;
  /** Bounties, and the points for them. */
  declare travelGroup: Group;
  declare xsBar: ProgressBar;
  declare value: Label;
  declare value1: Label;
  declare xsRed: Image;
  /** The gifts, with how much the next one for a login holds, and when it comes. */
  declare zzhlCon: Group;
  declare zzhlNumLb: Label;
  declare zzhlLbCon: Group;
  declare zzhlLb: Label;
  declare zzhlRed: Image;
  declare rankBtn: Group;
  /** The gifts for new roles' time online. */
  declare createGiftGroup: Group;
  declare jingJieTask: JingJieShowTaskUi;
  /** How long the opening gifts can still be earned. */
  declare cp12: Label;
  private onlineGift!: OnlineGift;
  private readonly loginGift = new Countdown();
  private readonly openingGifts = new Countdown();

  constructor() {
    super();
    this.isMainUp = this.isMainDown = true;
    this.aSkCplLit();
    this.skinName = 'HangupUiSkin';
    this.vCtrl = g.HangupCtrl;
    const scene = g.GameWorld.m_openSceneNode!;
    this.before.visible = !scene.sceneMap?.isInit;
    this.addObjEvtLit(scene, 'entered', () => this.before.visible = false, this);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.upGroup.scaleX = this.upGroup.scaleY = g.GameWorld.winWidth / 720;
    this.xsBar.maximum = g.TravelCtrl.getCurMaxTravelVal();
    this.onlineGift = new OnlineGift(this.createGiftGroup);
    this.answerTaps();
    this.bindRedType(RedType.HangupUi_zzhlCon_red, this.zzhlRed);
    this.bindRedType(RedType.HangupUi_gainHg_red, this.gainHgRed);
    this.bindRedType(RedType.HangupUi_bossAward_red, this.bossAwardRed);
    this.follow();
    this.checkFunOpen();
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  override onShow(): void {
    super.onShow();
    this.showRealmTask();
    this.showGifts();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const other of [g.RoleCtrl, g.VipCtrl, g.WelfareCtrl]) other.getCurlModel().removeListenersOf(this);
    for (const clock of [this.loginGift, this.openingGifts]) clock.stop();
    this.onlineGift.destroy();
  }

  private answerTaps() {
    const ctrl = g.HangupCtrl;
    const ways = [
      [this.challengeBtn, ctrl.challageStageBoss], [this.chapterBtn, ctrl.activeNextChapter], [this.mapGro, ctrl.openChapterView],
      [this.gainHgRect, ctrl.openhgRevenueUi], [this.bossAwardBtn, ctrl.openBossAwardView], [this.travelGroup, ctrl.openTravelView],
      [this.rankBtn, ctrl.rankShow], [this.zzhlCon, ctrl.openHangupHaoLiUi], [this.challengeGL, ctrl.oepnRecommend],
      [this.GuaJiTip, ctrl.oepnRecommend], [this.createGiftGroup, () => openFeature('CGCtrl', 'openCGUi')],
      [this.GuaJiTip2, () => g.ViewMgr.showTips('等级不足，请提升等级')],
    ] as const;
    for (const [part, way] of ways) this.button(part, () => way.call(ctrl));
  }

  private follow() {
    this.aDEvtLit(HangupConst.CAMPAIGN_IDLE_TIME_EVT, this.showTime, this);
    this.aDEvtLit(HangupConst.CAMPAIGN_CHALLENGE_EVT, this.showChallenge, this);
    this.aDEvtLit(HangupConst.CAMPAIGN_STAGE_NAME_EVT, event => this.mapTitle.text = event.getData(), this);
    this.aDEvtLit(HangupConst.CAMPAIGN_BOSS_BADGE_EVT, this.showBossAwards, this);
    this.aDEvtLit(HangupConst.CAMPAIGN_GAINS_SHOWN_EVT, this.showLevelGap, this);
    this.aDEvtLit(HangupConst.CAMPAIGN_BOUNTY_BADGE_EVT, this.showBounties, this);
    this.aDEvtLit(HangupConst.BOUNTY_POINT_LANDED_EVT, () => swell(this.travelGroup), this);
    this.aDEvtLit(HangupConst.STAGE_GIFTS_CHANGED_EVT, this.showGifts, this);
    this.aDEvtLit(HangupConst.CAMPAIGN_STAGE_CHANGED_EVT, this.checkFunOpen, this);
    for (const event of [HangupConst.OPENING_TASKS_EVT, HangupConst.OPENING_TASK_MOVED_ON_EVT]) this.aDEvtLit(event, this.showOpeningGifts, this);
    for (const event of [update_role_data, update_role_attribute]) g.RoleCtrl.addEventListener(event, this.roleChanged, this);
    g.VipCtrl.addEventListener(REALM_CHANGED_EVT, this.showRealmTask, this);
    g.WelfareCtrl.addEventListener(LOGIN_GIFTS_CHANGED_EVT, this.showGifts, this);
  }

  // ---- what is open

  private roleChanged(event: Notice<typeof update_role_data | typeof update_role_attribute>) {
    const attribute = event.type === update_role_data ? 'lev' : event.getData();
    if (attribute === 'lev') this.checkFunOpen();
    if (attribute === 'travel') this.showPoints();
  }

  private checkFunOpen() {
    if (!g.RoleCtrl.getRoleInfo()) return;
    const isOpen = (id: number) => g.FunOpenCtrl.check(id, false);
    this.gainHgRect.visible = isOpen(FunOpenType.AUTO_GATE);
    this.bossAwardGro.visible = isOpen(FunOpenType.PASS_AWARD);
    setVisibleAndLayout(this.rankBtn, isOpen(FunOpenType.RANK));
    setVisibleAndLayout(this.travelGroup, isOpen(FunOpenType.BOUNTY));
    this.showRealmTask();
    this.showGifts();
  }

  /** What leads to the next realm. */
  private showRealmTask() {
    this.jingJieTask.visible = g.FunOpenCtrl.check(FunOpenType.JINGJI_TASK, false);
    this.jingJieTask.data = g.VipCtrl.getCurShowTaskVo();
  }

  // ---- the stage, its boss, and the level that it takes

  private showChallenge(event: Notice<typeof HangupConst.CAMPAIGN_CHALLENGE_EVT>) {
    const [isWaiting, text, , , isAllPassed] = event.getDataArray();
    const map = g.HangupCtrl.m_curModel.getStageMapId(g.HangupCtrl.m_curStageId);
    this.addLoadIcon(this.mapImg, `assets/map/${map}/small_${map}.png`, true);
    this.chapterBtn.visible = isWaiting;
    this.challengeBtn.visible = !isWaiting;
    this.challengeBtn.touchEnabled = !isAllPassed;
    this.challengeTips.text = text;
    this.guaJiGro.visible = this.isLevelShort;
    this.tzImg.visible = !isWaiting && !this.isLevelShort;
    setComponentGray(this.challengeBtn, !this.isLevelShort);
    this.showLevelGap();
  }

  private get isLevelShort(): boolean {
    return g.HangupCtrl.m_curModel.getStageLimitLv(g.HangupCtrl.m_curStageId) > g.RoleCtrl.getRoleLv();
  }

  /** How long the party has to idle until the level suffices; what it has earned already may do. */
  private showLevelGap() {
    if (!this.isLevelShort) return;
    const time = idleTimeTo(g.HangupCtrl.m_curModel.getStageLimitLv(g.HangupCtrl.m_curStageId));
    this.challengeTime.text = time !== undefined && time <= 0 ? '领取后可继续挑战' : `需挂机：${getTimeFormat(time)}`;
  }

  private showTime(event: Notice<typeof HangupConst.CAMPAIGN_IDLE_TIME_EVT>) {
    const { timeStr, precent } = event.getData();
    this.hgTimeLabel.text = timeStr;
    this.timeProgram.clip = { x: 0, y: 0, width: Math.floor(fullTime * precent), height: this.timeProgram.height };
    this.showLevelGap();
  }

  // ---- awards and bounties

  private showBossAwards(event: Notice<typeof HangupConst.CAMPAIGN_BOSS_BADGE_EVT>) {
    const [isWaiting, stagesLeft] = event.getDataArray();
    const text = isWaiting ? g.HangupCtrl.gLang(8603) : stagesLeft ? StringUtil.format(g.HangupCtrl.gLang(8604), stagesLeft) : '';
    this.bossRedpoint.visible = isWaiting;
    this.bossAwardLb.text = text;
    this.bossAwardLb.visible = !!text;
  }

  private showBounties(event: Notice<typeof HangupConst.CAMPAIGN_BOUNTY_BADGE_EVT>) {
    this.xsRed.visible = event.getData();
    this.showPoints();
  }

  private showPoints() {
    const role = g.RoleCtrl.getRoleInfo();
    if (!role) return;
    this.xsBar.value = role.travel;
    this.value.text = `${role.travel}`;
    this.value.textColor = role.travel >= g.TravelCtrl.getMinTraveValue() ? enough : tooFew;
    this.value1.text = `/${g.TravelCtrl.getCurMaxTravelVal()}`;
  }

  // ---- gifts

  private showGifts() {
    const { crtLogin10NoGetCof: gift, isLogin10AllGet, login10Data } = g.WelfareCtrl;
    setVisibleAndLayout(this.zzhlCon, g.HangupCtrl.getQianChouHaoLiIconIsShow());
    this.zzhlNumLb.visible = this.zzhlLbCon.visible = !isLogin10AllGet;
    this.zzhlNumLb.text = `${g.PropsCtrl.getRewardVo(gift?.award[0])?.quantity ?? 0}`;
    if (gift && login10Data) return this.countToLoginGift();
    this.loginGift.stop();
    this.zzhlLb.text = '';
  }

  /** Once the time online is reached, the server is asked what is due. */
  private countToLoginGift() {
    let wasAhead = false;
    this.loginGift.start(g.WelfareCtrl.nextLoginGiftTime(), left => {
      this.zzhlLb.text = left ? getTimeFormat(left) : g.WelfareCtrl.nextLoginGiftState();
      if (!left && wasAhead) g.WelfareCtrl.send30122();
      wasAhead = left > 0;
    });
  }

  private showOpeningGifts(event: Notice<typeof HangupConst.OPENING_TASKS_EVT>) {
    const { eTime, tasks } = event.getData();
    if (tasks.length) this.openingGifts.start(eTime, left => this.cp12.text = left ? getTimeFormat2(left) : '');
  }

  // ---- the guide

  /** A step that opens the next chapter is passed over while none waits. */
  override guideProgress(step: GuideStep) {
    if (step.targetPath !== 'chapterBtn' || !this.isLoadOver1 || this.chapterBtn.visible) return super.guideProgress(step);
    this.onNextStep(step);
    return undefined;
  }
}

function swell(part: Group) {
  tween(part).to({ scaleX: 1.03, scaleY: 1.03 }, 100).to({ scaleX: 1, scaleY: 1 }, 100);
}
