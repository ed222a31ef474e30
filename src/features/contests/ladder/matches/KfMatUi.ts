import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { makeMyRoleHeadDataVo } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { getNameByZoneAndStr } from '../../../../core/utils/numbers.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import {
  type KfLolMatchRoleVo, type KfLolMatchVo, LADDER_MATCHES_LEFT_EVT, LADDER_OPPONENT_EVT, LADDER_SEARCH_BEGINS_EVT,
  LADDER_SEARCH_GOES_ON_EVT, LADDER_SEARCH_STATE_EVT, matchType,
} from '../KfLolConst.ts';
import type { KfMatHCont } from './KfMatHCont.ts';

/** How often another stranger shows during a search, in ms, and how many there are. */
const [changeTime, strangers] = [100, 3];

/** Where one of the two sides shows: his head, name and tier, and his teams. */
interface SideParts {
  name: Label;
  tier: Label;
  emblem: CustomImage;
  teams: [KfMatHCont, KfMatHCont];
}

/** Before a match: the player below, and above him whom the search has found. */
export class KfMatUi extends Popup {
  /** The player. */
  declare headMyItem: Group;
  declare cp31: Label;
  declare cp37: Label;
  declare cp36: CustomImage;
  declare cp33: KfMatHCont;
  declare cp34: KfMatHCont;
  /** His opponent. */
  declare headOtherItem: Group;
  declare postImg: Image;
  declare cp41: Label;
  declare cp49: Label;
  declare cp47: CustomImage;
  declare cp44: KfMatHCont;
  declare cp45: KfMatHCont;
  /** A stranger, until there is an opponent. */
  declare cp43: Image;
  /** The contest, or that a search is on. */
  declare stateImg: Image;
  /** Begins the search, or the match; how long it is until that. */
  declare cp3: Button;
  declare cp4: Button;
  declare cp10: Label;
  /** Whether the player watches it. */
  declare cp6: CheckBox;
  declare cp5: DisplayObject;
  declare cp2: DisplayObject;
  /** Matches left, those that can be bought, and the way to these. */
  declare cp7: Label;
  declare cp8: Label;
  declare cp9: DisplayObject;
  private match?: KfLolMatchVo;
  private ownHead!: HeadSlot;
  private otherHead!: HeadSlot;
  private readonly countdown = new Countdown();
  private search = 0;

  constructor() {
    super('KfMatchUiSk', g.KfLolCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { KfLolCtrl } = g;
    this.ownHead = new HeadSlot(this.headMyItem);
    this.otherHead = new HeadSlot(this.headOtherItem);
    this.showOpponent(false);
    this.showWaiting(false);
    for (const part of [this.cp33, this.cp34]) part.visible = false;
    this.button(this.cp2, () => {
      KfLolCtrl.backMathing = true;
      KfLolCtrl.clMatchUi();
      KfLolCtrl.cliBattleHdr();
    });
    this.button(this.cp3, () => this.match && KfLolCtrl.clickPpBtn(this.match.type, Number(this.cp6.selected)));
    this.button(this.cp4, () => KfLolCtrl.send14319());
    this.button(this.cp9, () => KfLolCtrl.clickAddBtn());
    this.addObjEvtLit(this.cp6, 'change', () => KfLolCtrl.send14304(Number(this.cp6.selected)), this);
    this.follow();
    KfLolCtrl.send14303();
  }

  private follow() {
    const { KfLolCtrl } = g;
    this.aDEvtLit(LADDER_SEARCH_STATE_EVT, event => this.showMatch(...event.getDataArray()), this);
    this.aDEvtLit(LADDER_MATCHES_LEFT_EVT, event => {
      const { yppNum, remainBuyNum } = event.getData();
      this.cp7.text = `匹配次数:  ${yppNum}/3`;
      HtmlUtil.setHtml(this.cp8, `(剩余购买次数:  ${HtmlUtil.color(remainBuyNum, '#BBFB97')})`);
    }, this);
    this.aDEvtLit(LADDER_OPPONENT_EVT, event => {
      const opponent = event.getData();
      this.stopSearch();
      this.showOpponent(true);
      this.otherHead.updateData({ id: opponent.role_id, level: opponent.lev, looks: opponent.looks });
      this.showSide(opponent, { name: this.cp41, tier: this.cp49, emblem: this.cp47, teams: [this.cp44, this.cp45] });
    }, this);
    this.aDEvtLit(LADDER_SEARCH_BEGINS_EVT, () => this.search ? g.ViewMgr.showTips('匹配中') : this.beginSearch(), this);
    this.aDEvtLit(LADDER_SEARCH_GOES_ON_EVT, event => {
      this.stopSearch();
      if (event.getData()) this.beginSearch();
      // The match has begun, or its rival is gone.
      else if (this.cp4.visible) KfLolCtrl.send14303();
    }, this);
  }

  override onDestroy(): void {
    this.stopSearch();
    this.countdown.stop();
    for (const one of [this.ownHead, this.otherHead, this.cp33, this.cp34, this.cp44, this.cp45]) one.destroy();
    super.onDestroy();
  }

  // ---- the two sides

  private showMatch(match: KfLolMatchVo, isFound: boolean) {
    this.match = match;
    const { myData, is_skip, time } = match;
    this.cp6.selected = is_skip === 1;
    this.countdown.stop();
    this.showWaiting(isFound);
    if (!isFound) this.showOpponent(false);
    if (isFound) {
      this.countdown.start(time, left => HtmlUtil.setHtml(this.cp10, left ? `${HtmlUtil.color(left, '#FD7B75')} 秒后进入战斗` : ''));
    }
    this.currentState = myData.isShowTeam2 ? 'moreTroop' : 'oneTroop';
    this.ownHead.updateData(makeMyRoleHeadDataVo());
    this.showSide(myData, { name: this.cp31, tier: this.cp37, emblem: this.cp36, teams: [this.cp33, this.cp34] });
    this.showContest();
  }

  private showSide({ zoneId, name, danName, danIconKey, team1, team2, isShowTeam2 }: KfLolMatchRoleVo, parts: SideParts) {
    parts.name.text = getNameByZoneAndStr(zoneId, name);
    parts.tier.text = danName;
    this.addLoadIcon(parts.emblem, `kflol/kf_icon_dw${danIconKey}.png`);
    const [first, second] = parts.teams;
    first.updateData(team1, 1, isShowTeam2);
    first.visible = true;
    second.updateData(team2, 2, isShowTeam2);
    second.visible = isShowTeam2;
  }

  private showOpponent(isFound: boolean) {
    this.cp43.visible = !isFound;
    for (const part of [this.headOtherItem, this.postImg, this.cp41, this.cp49, this.cp47, this.cp44, this.cp45]) part.visible = isFound;
  }

  /** An opponent is there: only the match can follow. */
  private showWaiting(isFound: boolean) {
    this.cp10.visible = this.cp4.visible = isFound;
    this.cp3.visible = !isFound;
    this.showSkipping(!isFound && !this.search);
  }

  private showSkipping(isOffered: boolean) {
    this.cp5.visible = this.cp6.visible = isOffered;
  }

  // ---- the search

  private beginSearch() {
    let stranger = 0;
    this.search = g.Schedule.timesCall(changeTime, 0, () => this.cp43.source = `kf_pic_dwr${stranger++ % strangers + 1}`);
    this.showSkipping(false);
    this.cp3.label = '匹配中';
    this.stateImg.source = 'kfdws_bg_ppzb0022';
  }

  private stopSearch() {
    g.Schedule.removeTimesCall(this.search);
    this.search = 0;
    this.cp3.label = '开始匹配';
    this.showContest();
  }

  private showContest() {
    if (this.search) return;
    this.stateImg.source = this.match?.type === matchType.top ? 'kfdws_bg_wzszb0029' : 'kfdws_bg_cgszb0024';
  }
}
