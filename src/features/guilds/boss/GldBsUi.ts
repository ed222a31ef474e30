import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { getRealmIconUrl } from '../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { showPlace } from '../../../ui/parts/medal.ts';
import { GuildScreen, guildTab } from '../guild/GuildScreen.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { CrossingLines } from './CrossingLines.ts';
import {
  type GldBsInfoVo, type GldBsRankVo, GREAT_BOSS_DAY_EVT, GREAT_BOSS_LINE_ADDED_EVT, GREAT_BOSS_LINES_EVT, GREAT_BOSS_RANKING_EVT,
  mostFights,
} from './GldBsConst.ts';
import { type Status, status, statusOf } from './phases.ts';

/** Figures are drawn for the battlefield. */
const bossScale = 0.6;
const tenMillion = 10_000_000;

const say = (text: string) => g.GlobalCtrl.showErrorMsg(text);
const until = (what: string, left: number) => `${what}：<font color='#BBFB97'>${convertActivityTime(left)}</font>`;

/** The great boss: its phases, what the player can still do in them, who has the highest score, and what others are doing. */
export class GldBsUi extends GuildScreen {
  declare lineGroup: Group;
  declare bossGroup: Group;
  declare realmImg: Image;
  declare nameLabel: Label;
  declare phaseLabel: Label;
  /** Between the days' contests. */
  declare dailyLabel: Label;
  declare coolingLabel: Label;
  declare attackBtn: Button;
  declare attacksLabel: Label;
  declare snatchBtn: Button;
  declare snatchesLabel: Label;
  /** When each of the two can be done: below its button while it is grey. */
  declare attackHours: Label;
  declare snatchHours: Label;
  declare rewardsBtn: DisplayObject;
  declare recordsBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  /** Tabs: the guilds, the players. */
  declare itemGroup1: Button;
  declare itemGroup2: Button;
  declare columnLabel: Label;
  declare rankList: List;
  declare emptyLabel: DisplayObject;
  declare ownBg: Image;
  declare ownMedal: Image;
  declare ownRank: Label;
  declare ownName: Label;
  declare ownScore: Label;
  private info?: GldBsInfoVo;
  private status?: Status;
  private isAttackCooling = true;
  private isSnatchCooling = true;
  private readonly lines: CrossingLines;
  private readonly boss = new BonesAni();
  private timer = 0;

  constructor() {
    super('GldBsUiSk', [guildTab('bzfn_tab_bzfn', '百宗伐逆')], g.GldBsCtrl);
    this.lines = new CrossingLines(this.lineGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bossGroup.addChild(this.boss);
    this.button(this.itemGroup1, () => this.rank(false));
    this.button(this.itemGroup2, () => this.rank(true));
    this.button(this.attackBtn, this.attack);
    this.button(this.snatchBtn, this.snatch);
    this.button(this.rewardsBtn, () => g.GldBsCtrl.openRwrdUi());
    this.button(this.recordsBtn, () => g.GldBsCtrl.openRcrdUi());
    this.button(this.helpBtn, () => g.GldBsCtrl.clkHelp());
    this.aDEvtLit(GREAT_BOSS_DAY_EVT, this.showInfo, this);
    this.aDEvtLit(GREAT_BOSS_RANKING_EVT, this.showRanking, this);
    this.aDEvtLit(GREAT_BOSS_LINES_EVT, event => this.lines.replace(event.getData()), this);
    this.aDEvtLit(GREAT_BOSS_LINE_ADDED_EVT, event => this.lines.append(event.getData()), this);
    this.rank(false);
    this.timer = g.Schedule.timesCall(1000, 0, this.tick, this);
    this.tick();
  }

  // ---- the day

  private showInfo(event: Notice<typeof GREAT_BOSS_DAY_EVT>) {
    const info = event.getData();
    if (info.fgId !== this.info?.fgId) this.showBoss(info.fgId);
    this.info = info;
    this.attacksLabel.text = `剩余次数：${mostFights - info.tzNums}`;
    this.snatchesLabel.text = `剩余次数：${mostFights - info.qdNums}`;
    this.tick();
  }

  private showBoss(figure: number) {
    const row = g.SettingCtrl.getCurlModel().getFigureConfigById(figure);
    if (!row) return;
    this.nameLabel.text = row.name;
    this.realmImg.source = getRealmIconUrl(g.HeroCtrl.getHeroBaseByBaseId(row.base_id)?.realm ?? 0);
    g.GlobalCtrl.getHBonesAni(this.boss, row.base_id, undefined, undefined, undefined, undefined, bossScale);
  }

  /** A second has passed, or there is news. */
  private tick(): void {
    this.lines.step();
    const { info } = this;
    if (!info) return;
    const now = g.NetMgr.getTime();
    const current = statusOf(info, now);
    if (current !== this.status) this.turnTo(current);
    this.isSnatchCooling = current === status.snatch && info.qdNums < mostFights && info.nextQdTime > now;
    this.isAttackCooling = current === status.attack && info.tzNums < mostFights && info.nextTzTime > now;
    this.coolingLabel.visible = this.isAttackCooling || this.isSnatchCooling;
    if (this.isSnatchCooling) this.coolingLabel.text = `抢夺冷却：${convertActivityTime(Math.ceil(info.nextQdTime - now))}`;
    if (this.isAttackCooling) this.coolingLabel.text = `挑战冷却：${convertActivityTime(Math.ceil(info.nextTzTime - now))}`;
    const phase = phaseText(info, current, now);
    HtmlUtil.setHtml(this.phaseLabel, phase);
    this.dailyLabel.visible = !phase;
  }

  private turnTo(current: Status) {
    this.status = current;
    const [isAttack, isSnatch] = [current === status.attack, current === status.snatch];
    if (isAttack) g.GldBsCtrl.send31211();
    if (isSnatch) g.GldBsCtrl.send31210();
    setComponentGray(this.attackBtn, isAttack, true);
    setComponentGray(this.snatchBtn, isSnatch, true);
    this.attacksLabel.visible = isAttack;
    this.snatchesLabel.visible = isSnatch;
    this.attackHours.visible = !isAttack;
    this.snatchHours.visible = !isSnatch;
  }

  private attack() {
    if (this.status !== status.attack) return say('每天08:00-14:00为百宗伐逆挑战阶段');
    if (this.info!.tzNums >= mostFights) return say('剩余挑战次数不足');
    if (this.isAttackCooling) return say('挑战冷却中');
    if (g.FightCtrl.gCanFight()) g.EmbattleCtrl.openEmbattle(embattleType.guildBossJg, embattleSecType.guildBossJg);
  }

  private snatch() {
    if (this.status !== status.snatch) return say('每天14:00-20:00为百宗伐逆抢夺阶段');
    if (this.info!.qdNums >= mostFights) return say('剩余抢夺次数不足');
    if (this.isSnatchCooling) return say('抢夺冷却中');
    g.GldBsCtrl.openScUi();
  }

  // ---- the rankings

  private rank(isSingle: boolean) {
    this.itemGroup1.enabled = isSingle;
    this.itemGroup2.enabled = !isSingle;
    if (isSingle) g.GldBsCtrl.send31203();
    else g.GldBsCtrl.send31202();
  }

  private showRanking(event: Notice<typeof GREAT_BOSS_RANKING_EVT>) {
    const { isSingle, rank, score, name, rankLs } = event.getData();
    // The other tab was tapped meanwhile.
    if (isSingle === this.itemGroup2.enabled) return;
    this.columnLabel.text = isSingle ? '玩家名字' : '宗门名称';
    for (const part of [this.ownBg, this.ownName, this.ownScore]) part.visible = !!name;
    showPlace(this.ownMedal, this.ownRank, name ? rank : 0);
    this.ownName.text = name;
    this.ownScore.text = `${score}`;
    this.emptyLabel.visible = !rankLs.length;
    this.rankList.dataProvider = new ArrayCollection(rankLs);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    this.lines.destroy();
    for (const part of [this.rankList, this.bossGroup]) disposeDataGroup(part);
    super.onDestroy();
  }
}

function phaseText({ tzSTime, tzETime, qdETime }: GldBsInfoVo, current: Status, now: number): string {
  if (tzSTime > now) return until('活动开始时间', Math.ceil(tzSTime - now));
  if (current === status.attack) return until('挑战剩余时间', Math.ceil(tzETime - now));
  return current === status.snatch ? until('抢夺剩余时间', Math.ceil(qdETime - now)) : '';
}

/** A guild or a player in the ranking. */
export class GldBsRndr extends VRdBase<GldBsRankVo> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare badgeImg: Image;
  declare nameLabel: Label;
  declare scoreLabel: Label;

  constructor() {
    super();
    this.skinName = 'GldBsRndrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { isSingle, name, rank, score, roleNum, vipLv = 0 } = this.data;
    showPlace(this.medalImg, this.rankLabel, rank);
    this.badgeImg.visible = isSingle;
    this.nameLabel.text = isSingle ? name : `${name}（${roleNum}人）`;
    this.nameLabel.style = `newfontStyle${isSingle ? 147 + vipLv : 79}`;
    this.scoreLabel.text = score >= tenMillion ? `${Math.floor(score / tenMillion)}千万` : `${score}`;
  }
}
