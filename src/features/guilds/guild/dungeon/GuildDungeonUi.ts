import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { Ease } from '../../../../engine/ease.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { doScrollerHorizontalIndex } from '../../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { getTime5, getTimeFormat } from '../../../../core/utils/time.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';
import { showOnlyTab } from '../../../../ui/tabs/onlyTab.ts';
import {
  GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT, GUILD_DUNGEON_ATTEMPTS_EVT, GUILD_DUNGEON_BOSS_EVT, GUILD_DUNGEON_EVT,
  GUILD_DUNGEON_RANK_REWARDS_EVT, GUILD_INSPIRED_EVT, guildSheets,
} from '../GuildConst.ts';
import { purchase } from './DungeonConst.ts';
import type { DungeonBossRow } from './lookups.ts';

const help = 1012;
const chapterWidth = 118;
/** Boss models are drawn for the battlefield, and are half as large here. */
const [bossScale, bossQuality] = [0.5, 5];
const [mostPurchases, percentEach] = [4, 2];
const notInspired = "<a href = ''><u>全宗门成员攻击力+0%<font color=#ff5249>（未激活）</font></u></a>";
const inspired = "<a href = ''><u>全宗门成员攻击力+[0]%<font color=#83da54>（[1]后失效）</font></u></a>";

/** A boss in the strip of chapters. */
interface GuildDungeonItemVo {
  baseCofVo: DungeonBossRow;
  isPass: boolean;
  guildDungeonCurId: number;
}

/** The guild's dungeon: the boss that all members wound, who has done most, and what the player can still do today. */
export class GuildDungeonUi extends ViewUiBase {
  declare chapterScroller: Scroller;
  declare chapterList: List;
  declare bossGroup: Group;
  declare killedImg: Image;
  declare hpBar: ProgressBar;
  declare hpLabel: Label;
  declare rankList: List;
  declare emptyGroup: Group;
  /** Four cells. */
  declare rewardGroup: Group;
  declare attemptsLabel: Label;
  declare purchasesLabel: Label;
  declare buyGroup: Group;
  declare inspireLabel: Label;
  declare inspireImg: Image;
  declare rallyBtn: DisplayObject;
  declare coolingGroup: Group;
  declare coolingLabel: Label;
  declare rankAwardBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  declare challengeBtn: Button;
  declare sweepBtn: Button;
  declare closeBtn: DisplayObject;
  declare tabBg: CustomImage;
  declare tabList: List;
  private guildDungeonCurId = 0;
  /** The chapter that shows. */
  private chosen = 0;
  private readonly boss = new BonesAni();
  private readonly cells: ItemSlot[];
  private readonly inspiring = new Countdown();
  private readonly cooling = new Countdown();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.GuildCtrl;
    this.skinName = 'GuildDungeonSkin';
    this.cells = this.rewardGroup.children.map(cell => new ItemSlot(cell as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'army_guildDungeon', '宗门秘境');
    this.bossGroup.addChild(this.boss);
    this.chapterList.addEventListener('itemTap', this.choose, this);
    this.button(this.challengeBtn, () => g.GuildCtrl.challengeInDungeon());
    this.button(this.sweepBtn, () => g.GuildCtrl.sweepInDungeon());
    this.button(this.buyGroup, () => g.GuildCtrl.buyDungeonAttempt());
    for (const part of [this.inspireLabel, this.inspireImg]) this.button(part, () => g.GuildCtrl.inspireGuild());
    this.button(this.rallyBtn, () => g.GuildCtrl.rallyGuild());
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(help));
    this.button(this.rankAwardBtn, () => g.ViewMgr.showViewThen(ViewConst.guildDungeonRankAwardUi,
      () => g.GuildCtrl.sendEvent(GUILD_DUNGEON_RANK_REWARDS_EVT, this.guildDungeonCurId), [...guildSheets]));
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.aDEvtLit(GUILD_DUNGEON_EVT, this.showChapters, this);
    this.aDEvtLit(GUILD_DUNGEON_BOSS_EVT, this.showBoss, this);
    this.aDEvtLit(GUILD_DUNGEON_ATTEMPTS_EVT, this.showAttempts, this);
    this.aDEvtLit(GUILD_INSPIRED_EVT, () => pulse(this.inspireLabel), this);
    this.aDEvtLit(GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT, this.useBought, this);
  }

  override onShow(): void {
    super.onShow();
    g.GuildCtrl.send18050Msg();
    g.GuildCtrl.send18052Msg();
  }

  // ---- the chapters

  private showChapters() {
    const model = g.GuildCtrl.m_curModel;
    const { guildDungeonCurId } = model;
    const rows = Object.values(model.getGuildDungeonBaseConfig()) as DungeonBossRow[];
    // Who looks back at an earlier boss isn't carried off when mates fight, unless all begins anew.
    const isLookingBack = rows[this.chosen].id < Math.min(this.guildDungeonCurId, guildDungeonCurId);
    this.guildDungeonCurId = guildDungeonCurId;
    this.chapterList.dataProvider = new ArrayCollection(rows.map((baseCofVo): GuildDungeonItemVo =>
      ({ baseCofVo, isPass: model.getDungeonStatus(baseCofVo.id), guildDungeonCurId })));
    const index = isLookingBack ? this.chosen : rows.findIndex(({ id }) => id === guildDungeonCurId);
    this.validateNow();
    if (!isLookingBack) doScrollerHorizontalIndex(this.chapterScroller, this.chapterList, index, chapterWidth);
    this.chapterList.selectedIndex = index;
    this.choose();
  }

  /** What comes after the boss that stands is closed: then the chapter before stays. */
  private choose(): void {
    const { baseCofVo: { id } } = this.chapterList.selectedItem as GuildDungeonItemVo;
    if (id > this.guildDungeonCurId) {
      g.ViewMgr.showTips('通关前一关后解锁');
      this.chapterList.selectedIndex = this.chosen;
      return this.choose();
    }
    this.chosen = this.chapterList.selectedIndex;
    g.GuildCtrl.send18051Msg(id);
  }

  // ---- the boss

  private showBoss() {
    const model = g.GuildCtrl.m_curModel;
    const { id, is_fin, hp, hp_max, rank_list } = model.scmd18051Data!;
    const row = model.getGuildDungeonCfgVo(id);
    if (!row) return;
    const rewards = [...row.hurt_award, ...row.kill_award].slice(0, 3);
    for (const [place, reward] of [...rewards, `guild_exp,${row.kill_guild_exp},1`].entries()) {
      const shown = getRewardVo(reward);
      this.cells[place].updateData(shown);
      // The first is for coming; what else a fight brings is meant for each tenth of the boss's life.
      if (shown && place && place < row.hurt_award.length) this.cells[place].setLevStr(`${StringUtil.convertNumber(shown.quantity, 1, shown.base_id)}/成`, 80);
    }
    this.rankList.dataProvider = new ArrayCollection(rank_list.map((one, index) => ({ ...one, rank: index + 1 })));
    this.emptyGroup.visible = !rank_list.length;
    const isKilled = is_fin === 1;
    this.hpBar.visible = this.hpLabel.visible = !isKilled;
    this.killedImg.visible = isKilled;
    allow(this.challengeBtn, !isKilled);
    if (isKilled) {
      allow(this.sweepBtn, false);
    } else {
      Object.assign(this.hpBar, { maximum: hp_max.dataNum, value: hp.dataNum });
      this.hpLabel.text = `${Math.ceil(hp.dataNum / hp_max.dataNum * 100)}%`;
      this.allowSweep();
    }
    const unit = g.RoleCtrl.getCurlModel().getUnitConfig(row.unit_id);
    if (unit) g.GlobalCtrl.getHBonesAni(this.boss, unit.hero_base_id, bossQuality, 0, 0, undefined, bossScale);
  }

  /** Only who has fought before can sweep. */
  private allowSweep() {
    allow(this.sweepBtn, (g.GuildCtrl.m_curModel.scmd18052Data?.max_hurt.dataNum ?? 0) > 0);
  }

  // ---- the player's attempts, and what helps the guild

  private showAttempts() {
    const { buy_count, gw_count, gw_end_time, next_mass_time } = g.GuildCtrl.m_curModel.scmd18052Data!;
    this.purchasesLabel.text = `可购买次数：${mostPurchases - buy_count}`;
    this.attemptsLabel.text = `剩余次数：${g.GuildCtrl.m_curModel.getDungeonAttempts()}`;
    this.inspiring.start(gw_count ? gw_end_time : 0, left => {
      setComponentGray(this.inspireImg, left > 0);
      HtmlUtil.setHtml(this.inspireLabel, left ? StringUtil.format(inspired, percentEach * gw_count, getTimeFormat(left)) : notInspired);
    });
    this.cooling.start(next_mass_time, left => {
      this.coolingGroup.visible = left > 0;
      this.coolingLabel.text = `${getTime5(left)}后可敲响`;
    });
    this.allowSweep();
  }

  private useBought(event: Notice<typeof GUILD_DUNGEON_ATTEMPT_BOUGHT_EVT>) {
    const use = event.getData();
    if (use === purchase.only) pulse(this.attemptsLabel);
    else if (use === purchase.fight) g.GuildCtrl.lineUpForDungeon();
    else g.GuildCtrl.send18054Msg(this.guildDungeonCurId);
  }

  override onDestroy(): void {
    this.inspiring.stop();
    this.cooling.stop();
    for (const label of [this.attemptsLabel, this.inspireLabel]) removeTweens(label);
    for (const cell of this.cells) cell.destroy();
    for (const list of [this.chapterList, this.rankList, this.tabList, this.bossGroup]) disposeDataGroup(list);
    super.onDestroy();
  }
}

function allow(button: Button, isAllowed: boolean) {
  button.enabled = isAllowed;
  setComponentGray(button, isAllowed);
}

function pulse(label: Label) {
  tween(label).to({ scaleX: 1.1, scaleY: 1.1 }, 200, Ease.backInOut).to({ scaleX: 1, scaleY: 1 }, 200, Ease.backInOut);
}

/** A chapter: its boss, and whether it has fallen or is still closed. */
export class GuildDungeonItem extends VRdBase<GuildDungeonItemVo> {
  declare iconImg: CustomImage;
  declare nameLabel: Label;
  declare lockImg: Image;
  declare completeImg: Image;

  constructor() {
    super();
    this.skinName = 'GuildDungeonItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseCofVo: { id, name, unit_id }, isPass, guildDungeonCurId } = this.data;
    this.nameLabel.text = name;
    this.iconImg.loadRemoteIcon(`hero/${g.RoleCtrl.getCurlModel().getUnitConfig(unit_id)?.hero_base_id}.png`);
    this.lockImg.visible = id > guildDungeonCurId;
    this.completeImg.visible = isPass;
    setComponentGray(this, !isPass);
  }

  override get selected(): boolean {
    return super.selected;
  }
  /** The chosen one takes no taps. */
  override set selected(value: boolean) {
    super.selected = value;
    this.touchEnabled = this.touchChildren = !value;
  }
}

type Ranked = Answer<18051>['rank_list'][number] & { rank: number };

/** Who has wounded the boss, and how much. */
export class GuildDungeonRankItemUi extends VRdBase<Ranked> {
  declare head: Group;
  declare nameLabel: Label;
  declare medalImg: Image;
  declare rankLabel: Label;
  declare hurtBar: ProgressBar;
  declare hurtLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'GuildDungeonRankItemSkin';
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, role_id, role_name, role_lev, role_vip, role_looks, total_hurt } = this.data;
    this.headSlot.updateData({ id: role_id, level: role_lev, looks: role_looks });
    this.headSlot.updateVip(role_vip);
    this.nameLabel.text = role_name;
    showPlace(this.medalImg, this.rankLabel, rank);
    const most = g.GuildCtrl.m_curModel.getFirstPlayerInfo()?.total_hurt.dataNum ?? 1;
    Object.assign(this.hurtBar, { minimum: 1, maximum: most, value: total_hurt.dataNum });
    this.hurtLabel.text = `${total_hurt.dataNum}`;
  }
}
