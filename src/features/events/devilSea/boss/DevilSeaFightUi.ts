import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { FIGHT_ENEMY_INFO_EVT } from '../../../../core/lists/FightConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { HeroCell } from '../../../../ui/heads/HeroItemSlot.ts';
import { HeroCellRow } from '../../../../ui/heads/heroRows.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import { RANKING_BOARD_EVT, RankType } from '../../../contests/rankings/RankConst.ts';
import type { Board } from '../../../contests/rankings/RankModel.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import { DEVIL_SEA_BOSS_EVT, DEVIL_SEA_DAMAGE_REWARDED_EVT } from '../DevilSeaConst.ts';
import { DevilSeaHurtAwardItem } from './DevilSeaHurtAwardItem.ts';
import { barValue, nearRanks } from './harm.ts';

const help = 22002;
const leaders = 3;
/** Figures are drawn for the battlefield. */
const bossScale = 0.6;

/** The boss: the damage of the day, what it brings, and who has done most. */
export class DevilSeaFightUi extends ViewUiBase {
  declare timeLabel: Label;
  declare helpBtn: DisplayObject;
  declare bossGroup: Group;
  declare heroList: List;
  declare hurtLabel: Label;
  declare bestLabel: Label;
  declare hurtBar: ProgressBar;
  /** The rewards for the day's damage. */
  declare hurtAwardItem0: Group;
  declare hurtAwardItem1: Group;
  declare hurtAwardItem2: Group;
  declare hurtAwardItem3: Group;
  declare rankList: List;
  /** Those near the player. */
  declare otherGroup: Group;
  declare otherRankList: List;
  declare emptyLabel: Label;
  declare ownRankLabel: Label;
  declare lookBtn: DisplayObject;
  declare fightBtn: Button;
  private readonly countdown = new Countdown();
  private readonly boss = new BonesAni();
  private marks: DevilSeaHurtAwardItem[] = [];

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'DevilSeaFightUiSkin';
    this.vCtrl = g.DevilSeaCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bossGroup.addChild(this.boss);
    this.marks = [this.hurtAwardItem0, this.hurtAwardItem1, this.hurtAwardItem2, this.hurtAwardItem3]
      .map((view, index) => new DevilSeaHurtAwardItem(view, index + 1));
    for (const mark of this.marks) this.button(mark.clickGp, () => mark.tap());
    Object.assign(this.hurtBar, { maximum: this.thresholds.at(-1) ?? 1, value: 0 });
    this.button(this.fightBtn, () => g.FightCtrl.gCanFight() && g.EmbattleCtrl.openEmbattle(embattleType.devilsea));
    this.button(this.lookBtn, () => g.DevilSeaCtrl.openDevilRank(g.DevilSeaCtrl.scmd19375Data?.unique_id ?? 0));
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(help));
    this.aDEvtLit(DEVIL_SEA_BOSS_EVT, event => this.showDamage(event.getData()), this);
    this.aDEvtLit(DEVIL_SEA_DAMAGE_REWARDED_EVT, () => this.showMarks(), this);
    g.EmbattleCtrl.addEventListener(FIGHT_ENEMY_INFO_EVT, this.showBoss, this);
    g.RankCtrl.addEventListener(RANKING_BOARD_EVT, this.boardCame, this);
  }

  private get thresholds(): number[] {
    return g.DevilSeaCtrl.m_curModel.getDevilseaChallengeConfig().map(({ harm }) => harm).sort((one, other) => one - other);
  }

  override onShow(): void {
    super.onShow();
    this.showBoard([], 0);
    this.emptyLabel.visible = false;
    this.countdown.start(g.DesenoActivityCtrl.m_curModel.getActEndTime(activityIds.devilSea), left =>
      HtmlUtil.setHtml(this.timeLabel, `活动倒计时: <font color='#adfb79'>${convertActivityTime(left)}</font>`));
    g.FightCtrl.send14015(g.DevilSeaCtrl.getChallengeUnitId(), embattleType.devilsea);
    g.DevilSeaCtrl.send19375();
    g.RankCtrl.send15001(RankType.devilsea);
  }

  // ---- the boss

  private showBoss(event: Notice<typeof FIGHT_ENEMY_INFO_EVT>) {
    const heroes = event.getData()?.hero_list.toSorted(compareUp('pos')) ?? [];
    this.heroList.dataProvider = new ArrayCollection(heroes);
    if (heroes[0]) g.GlobalCtrl.getHBonesAni(this.boss, heroes[0].base_id, undefined, undefined, undefined, undefined, bossScale);
  }

  private showDamage({ hurt, his_hurt }: Answer<19375>) {
    this.hurtLabel.text = convertToChineseUnits(hurt.dataNum);
    HtmlUtil.setHtml(this.bestLabel, `历史最高: <font color='#ADFB79'>${convertToChineseUnits(his_hurt.dataNum)}</font>`);
    const { thresholds } = this;
    this.hurtBar.value = barValue(hurt.dataNum, thresholds, thresholds.at(-1) ?? 1);
    this.showMarks();
  }

  private showMarks() {
    const { hurt, hurt_award_ids: taken } = g.DevilSeaCtrl.scmd19375Data!;
    for (const mark of this.marks) mark.update(hurt.dataNum, taken.some(({ id }) => id === mark.gridIndex));
  }

  // ---- the ranking

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    const { type, list, self_rank } = event.getData();
    if (type === RankType.devilsea) this.showBoard(list, self_rank);
  }

  private showBoard(list: Board['list'], ownRank: number) {
    this.emptyLabel.visible = !list.length;
    this.rankList.dataProvider = new ArrayCollection(list.slice(0, leaders));
    const near = nearRanks(list, ownRank);
    this.otherGroup.visible = near.length > 0;
    this.otherRankList.dataProvider = new ArrayCollection(near);
    HtmlUtil.setHtml(this.ownRankLabel, ownRank ? `我的排名: <font color='#ADFB79'>${ownRank}</font>` : '暂未上榜');
  }

  override onDestroy(): void {
    this.countdown.stop();
    for (const ctrl of [g.EmbattleCtrl, g.RankCtrl]) ctrl.getCurlModel().removeListenersOf(this);
    for (const mark of this.marks) mark.destroy();
    for (const list of [this.heroList, this.rankList, this.otherRankList, this.bossGroup]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A player on the board, in short. */
export class DevilSeaRankItem1Rndr extends VRdBase<Board['list'][number] | undefined> {
  declare rankLabel: Label;
  declare nameLabel: Label;
  declare hurtLabel: Label;

  constructor() {
    super();
    this.skinName = 'DevilSeaRankItem1Skin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, name, val1 } = this.data;
    this.rankLabel.text = `${rank}`;
    this.nameLabel.text = name;
    this.hurtLabel.text = convertToChineseUnits(val1.dataNum);
  }
}

/** One of those who wait there. */
export class DevilSeaHeroItemRndr extends HeroCellRow<HeroCell> {
  constructor() {
    super('HeroItemSlotSkin1', { wayType: EWayType.devilsea, itemType: EItemType.itemType, isShowName: false });
  }
}
