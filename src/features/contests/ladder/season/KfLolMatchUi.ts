import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import {
  EKfBtnIndex, type KfLolCountVo, type KfLolSeasonVo, type KfLolTabVo, LADDER_MATCHES_LEFT_EVT, LADDER_PAGE_EVT, LADDER_PASS_BADGE_EVT,
  LADDER_PASS_KIND_EVT, LADDER_SEASON_EVT,
} from '../KfLolConst.ts';
import { seriesMarks, showTierBar } from '../TierBar.ts';

const [barWidth, markSize] = [250, .75];
const green = '#8bff70';
/** The family whose picture stands for the contest of the best. */
const highestFamily = 7;

/** The season, the player's tier in it, and the way to his next match. */
export class KfLolMatchUi extends PageBase {
  /** The season, and how long it goes on. */
  declare cp2: Label;
  declare cp3: Label;
  /** The regular contest, and that of the best; buttons that lead from one to the other. */
  declare tabBtn0: RadioButton;
  declare tabBtn1: RadioButton;
  declare cp7: Button;
  declare cp8: Button;
  /** The tier, and what is said instead while the contest is closed to the player. */
  declare cp4: CustomImage;
  declare cp10: Group;
  declare nameLb: Label;
  declare cp6: Label;
  /** All that leads to the next tier: its name, the experience, or the bouts for it; the player's rank. */
  declare cp30: Group;
  declare cp31: Label;
  declare cp32: Group;
  declare cp33: Image;
  declare cp34: Image;
  declare cp35: Label;
  declare cp36: Image;
  declare cp48: Label;
  declare seriesImg: DisplayObject;
  declare cp49: Group;
  declare cp43: Label;
  /** Leads to a match, which may be free. */
  declare cp41: Button;
  declare cp42: DisplayObject;
  /** Matches left, those that can be bought, and the way to these. */
  declare cp44: Label;
  declare cp45: Label;
  declare cp46: DisplayObject;
  /** What the next tier brings. */
  declare bottomGp: Group;
  declare cp37: Label;
  declare awardGp: Group;
  declare cp47: List;
  declare cp39: Button;
  declare cp40: DisplayObject;
  declare cp53: Label;
  /** The battle pass. */
  declare battleGp: Group;
  declare cp51: Image;
  declare cp52: DisplayObject;
  /** Holds the buttons that `EKfBtnIndex` names. */
  declare cp20: Group;
  private season?: KfLolSeasonVo;
  private readonly countdown = new Countdown();
  /** The tier whose reward is next. */
  private canGetDan?: number;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.KfLolCtrl;
    this.skinName = 'KfLolMatchUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { KfLolCtrl } = g;
    this.addObjEvtLit(this.tabBtn0.group, 'change', this.showContest, this);
    for (const index of Object.values(EKfBtnIndex)) this.button(this.cp20.getChildByName(`btn${index}`) ?? undefined, () => KfLolCtrl.clickBtn(index));
    this.button(this.cp39, () => this.canGetDan && KfLolCtrl.send14312(this.canGetDan));
    this.button(this.cp41, () => KfLolCtrl.opMatchUi());
    this.button(this.cp7, () => this.selectContest(0));
    this.button(this.cp8, () => this.selectContest(1));
    this.button(this.cp46, () => KfLolCtrl.clickAddBtn());
    this.button(this.battleGp, () => g.GzlCtrl.showZlView());
    this.aDEvtLit(LADDER_SEASON_EVT, event => this.showSeason(event.getData()), this);
    this.aDEvtLit(LADDER_PAGE_EVT, event => this.showPage(event.getData()), this);
    this.aDEvtLit(LADDER_MATCHES_LEFT_EVT, event => this.showCounts(event.getData()), this);
    this.aDEvtLit(LADDER_PASS_BADGE_EVT, event => this.cp52.visible = event.getData(), this);
    this.aDEvtLit(LADDER_PASS_KIND_EVT, event => this.showPass(event.getData()), this);
    this.selectContest(0);
  }

  override onShow(): void {
    super.onShow();
    g.KfLolCtrl.send14301();
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.cp47);
    super.onDestroy();
  }

  // ---- the season

  private showSeason(season: KfLolSeasonVo) {
    const { seasonNum, seasonZoneName = '', seasonStarTime, seasonEndTime } = season;
    const [from, to] = [seasonStarTime, seasonEndTime].map(time => new Date(time * 1000)).map(date => `${date.getMonth() + 1}月${date.getDate()}日`);
    HtmlUtil.setHtml(this.cp2, `第${seasonNum}赛季（${seasonZoneName}）时间：${HtmlUtil.color(`${from}-${to}`, green)}`);
    this.season = season;
    this.countdown.start(seasonEndTime, () => this.showTime());
    this.selectContest(Number(season.canJoinKing));
  }

  /** Says what follows next, and when. */
  private showTime() {
    const { seasonUpEndTime, seasonKingTime, seasonEndTime } = this.season!;
    const now = g.NetMgr.getTime();
    const left = (end: number) => HtmlUtil.color(convertActivityTime(end - now), green);
    HtmlUtil.setHtml(this.cp3, now >= seasonEndTime ? ''
      : now >= seasonKingTime ? `当前为下半赛季(已开启仙尊赛),${left(seasonEndTime)}后结束本赛季`
        : now >= seasonUpEndTime ? `当前为下半赛季,${left(seasonKingTime)}后开启仙尊赛`
          : `当前为上半赛季,${left(seasonUpEndTime + 1)}后开启下半赛季`);
  }

  private showCounts({ yppNum, remainBuyNum }: KfLolCountVo) {
    HtmlUtil.setHtml(this.cp44, `匹配次数:  ${HtmlUtil.color(`${yppNum}/3`, '#ffffff')}`);
    HtmlUtil.setHtml(this.cp45, `(剩余购买次数:${HtmlUtil.color(remainBuyNum, green)})`);
  }

  private showPass(kind: number) {
    this.cp51.source = kind === 1 ? 'kf_icon_wzzz' : 'kf_icon_tzzz';
  }

  // ---- a contest's page

  private selectContest(type: number) {
    this.tabBtn0.group!.selection = type ? this.tabBtn1 : this.tabBtn0;
    this.showContest();
  }

  private showContest() {
    g.KfLolCtrl.getKfLolTabData(Number(this.tabBtn1.selected));
  }

  private showPage(page: KfLolTabVo) {
    const { type, kingBegin, canJoinKing, canGetDanReward = false } = page;
    const isClosed = type === 1 && !canJoinKing;
    this.cp7.visible = isClosed;
    this.cp8.visible = type === 0 && canJoinKing;
    this.cp41.visible = !this.cp8.visible;
    this.cp42.visible = this.cp41.visible && page.freeCount > 0;
    this.cp10.visible = this.cp30.visible = this.bottomGp.visible = !isClosed;
    this.battleGp.visible = !isClosed && !g.GameConfig.isShieldCharge;
    this.cp6.text = isClosed ? hintFor(kingBegin) : '';
    this.addLoadIcon(this.cp4, `kflol/kf_icon_dw${isClosed ? highestFamily : page.danIconKey}.png`);
    setComponentGray(this.cp4, !isClosed);
    this.cp52.visible = page.zlRed;
    this.showPass(page.zlType);
    if (isClosed) return;
    this.nameLb.text = page.danName;
    this.showClimb(page);
    this.showReward(page);
    setComponentGray(this.cp39, canGetDanReward);
    this.cp39.enabled = this.cp40.visible = canGetDanReward;
  }

  private showClimb(page: KfLolTabVo) {
    const { isShowProgress, cond, lanProgress, myRank, nextDanName, resultList } = page;
    this.cp32.visible = isShowProgress;
    this.cp48.visible = this.seriesImg.visible = !isShowProgress;
    this.cp48.text = cond === 1 ? '1局1胜后升段' : '3局2胜后升段';
    showTierBar(this.cp33, this.cp34, this.cp35, barWidth, page);
    this.cp36.visible = lanProgress > 0;
    this.cp43.text = `我的排名：${myRank > 0 ? myRank : '未上榜'}`;
    this.cp31.text = nextDanName ? `下一段位：${nextDanName}` : '当前已达到最高段位';
    this.cp49.removeChildren();
    for (const mark of seriesMarks(resultList)) this.cp49.addChild(Object.assign(mark, { scaleX: markSize, scaleY: markSize }));
  }

  private showReward({ nextGetDanName, canGetDan, rewardList }: KfLolTabVo) {
    this.canGetDan = canGetDan;
    this.cp39.visible = this.awardGp.visible = !!nextGetDanName;
    this.cp53.visible = !nextGetDanName;
    HtmlUtil.setHtml(this.cp37, nextGetDanName ? `本赛季首次达到${HtmlUtil.color(`“${nextGetDanName}”`, '#3A9878')} 可获得如下奖励` : '');
    this.cp47.dataProvider = new ArrayCollection(rewardList);
  }
}

/** Why the contest of the best is closed to the player. */
function hintFor(kingBegin: boolean): string {
  if (!kingBegin) return '仙尊赛未开启\n请留意上方时间';
  const { m_curModel: model } = g.KfLolCtrl;
  return `提升至“${model.getDanName(model.gDConValue(10)?.val ?? 0)}”段\n位可参与仙尊赛`;
}
