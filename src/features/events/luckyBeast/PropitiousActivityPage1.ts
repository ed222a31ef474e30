import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { link, setHtml } from '../../../core/text/HtmlUtil.ts';
import { getTimeFormat, timeLeft } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { RANKING_BOARD_EVT, RankType } from '../../contests/rankings/RankConst.ts';
import { tabType } from '../festival/MidAutumnActivityConst.ts';
import { bagStatus, hasTreasure, isOver } from './beast.ts';
import type { GiftSlot } from './GiftSlot.ts';
import { type Gift, gifts, isFull } from './gifts.ts';
import { feedWith } from './feeding.ts';
import type { LuckyBeast } from './LuckyBeast.ts';
import {
  LUCKY_BAG_EVT, LUCKY_BEAST_EVT, LUCKY_BEAST_GIFT_EVT, LUCKY_BEAST_GROWN_EVT, LUCKY_BEAST_TREASURE_TAKEN_EVT,
} from './PropitiousActivityConst.ts';
import type { PropitiousActivityModel } from './PropitiousActivityModel.ts';

const treasureEffect = 1000220;
/** The ranks are asked for anew so often, and so soon after the last gift, in ms. */
const [refreshTime, afterGift] = [60_000, 1500];
const score = 'attr_assets_devote_score';

/** The lucky beast of the player's guild: all members feed it, and it brings them treasures and bags. */
export class PropitiousActivityPage1 extends ViewUiBase {
  declare timeLab: Label;
  declare beast: LuckyBeast;
  // ---- its growth
  declare infoGroup: Group;
  declare joinGroup: Group;
  declare joinBtn: DisplayObject;
  declare joinLab: Label;
  declare nameLab: Label;
  declare levelLab: Label;
  declare levProgress: ProgressBar;
  declare expLab: Label;
  // ---- what it brings
  declare boxGroup: Group;
  declare boxImg: DisplayObject;
  declare modelGroup: Group;
  declare redImg: DisplayObject;
  declare activityBtn: DisplayObject;
  declare activityTimeLab: Label;
  declare redImg2: DisplayObject;
  declare shopBtn: DisplayObject;
  declare assetLab: Label;
  declare loginAwardBtn: DisplayObject;
  declare rankAwardBtn: DisplayObject;
  declare tipsBtn: DisplayObject;
  // ---- what it's fed with
  declare giftGroup: Group;
  declare itemGroup0: GiftSlot;
  declare itemGroup1: GiftSlot;
  declare itemGroup2: GiftSlot;
  // ---- the guilds
  declare lookLab: Label;
  declare myScoreLab: Label;
  declare guildNameLab1: Label;
  declare guildNameLab2: Label;
  declare guildNameLab3: Label;
  declare scoreLab1: Label;
  declare scoreLab2: Label;
  declare scoreLab3: Label;
  private readonly slots: GiftSlot[];
  private readonly bagCountdown = new Countdown();
  private rankTimer = 0;
  private treasure?: AnimationNode | BonesAni;
  /** The level that shows. */
  private lev?: number;
  /** What the guild has by now, with what was given since it was told. */
  private points = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.PropitiousActivityCtrl;
    this.skinName = 'PropitiousActivityPageSkin1';
    this.slots = [this.itemGroup0, this.itemGroup1, this.itemGroup2];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { PropitiousActivityCtrl: ctrl } = g;
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ title: '金玉良缘', str: this.run?.desc ?? '' }));
    this.button(this.rankAwardBtn, () => ctrl.openPropitiousActivityRankAwardUi());
    this.button(this.activityBtn, () => ctrl.openPropitiousActivityLuckyBagUi());
    this.button(this.shopBtn, () => ctrl.openPropitiousActivityShopMainUi());
    this.button(this.loginAwardBtn, () => this.goTo(tabType.signIn));
    this.button(this.boxGroup, () => ctrl.openPropitiousActivityLevelAwardUi());
    this.addVTapLit(this.beast, () => this.beast.leap());
    this.addLink(this.lookLab, '点击查看详情', this.look);
    setHtml(this.joinLab, link('加入宗门'));
    this.button(this.joinBtn, () => g.GuildCtrl.openGuildMainFunc());
    this.lookLab.visible = !g.GameConfig.iosAudit;
    for (const [index, slot] of this.slots.entries()) {
      slot.set(gifts[index], () => this.give(gifts[index], slot));
      this.addVTapLit(slot.addBtn, () => this.goTo(tabType.tasks));
    }
    this.aDEvtLit(LUCKY_BEAST_EVT, this.refresh, this);
    this.aDEvtLit(LUCKY_BEAST_GROWN_EVT, this.showBeast, this);
    this.aDEvtLit(LUCKY_BEAST_GIFT_EVT, this.wasGiven, this);
    this.aDEvtLit(LUCKY_BAG_EVT, this.showBag, this);
    this.aDEvtLit(LUCKY_BEAST_TREASURE_TAKEN_EVT, this.showTreasure, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.roleChanged, this);
    g.RankCtrl.addEventListener(RANKING_BOARD_EVT, this.boardCame, this);
  }

  private addLink(label: Label, words: string, act: () => void) {
    setHtml(label, link(words));
    this.addObjEvtLit(label, 'link', act, this);
  }

  override onShow(): void {
    super.onShow();
    g.PropitiousActivityCtrl.send19063();
    this.ask();
  }

  private ask() {
    g.PropitiousActivityCtrl.send19060();
    g.RankCtrl.send15001(RankType.propitious, 1, 100);
  }

  /** Who leaves gives nothing more. */
  override onHide(): void {
    for (const slot of this.slots) slot.letGo();
    g.Schedule.removeTimesCall(this.rankTimer);
    super.onHide();
  }

  override onDestroy(): void {
    g.RoleCtrl.removeEventListener(update_role_attribute, this.roleChanged, this);
    g.RankCtrl.removeEventListener(RANKING_BOARD_EVT, this.boardCame, this);
    for (const slot of this.slots) slot.destroy();
    this.bagCountdown.stop();
    g.Schedule.removeTimesCall(this.rankTimer);
    this.treasure?.destroy();
    super.onDestroy();
  }

  private get model(): PropitiousActivityModel {
    return g.PropitiousActivityCtrl.getCurlModel();
  }

  private get run() {
    return this.model.getActivityConfigById(this.model.scmd19060Data?.unique_id);
  }

  /** To another page of the festival. */
  private goTo(tab: number) {
    if (isOver()) g.ViewMgr.showTips('活动已结束');
    else g.MidAutumnActivityCtrl.selectTab(tab);
  }

  private look() {
    if (g.RoleCtrl.getRoleInfo()?.isHasGuild) g.RankCtrl.showRankView(RankType.propitious);
    else g.ViewMgr.showTips('请先加入宗门');
  }

  // ---- the beast

  private refresh() {
    const { scmd19060Data: beast } = this.model;
    if (!beast) return;
    const role = g.RoleCtrl.getRoleInfo()!;
    for (const part of [this.giftGroup, this.infoGroup]) part.visible = role.isHasGuild;
    this.joinGroup.visible = !role.isHasGuild;
    this.nameLab.text = `${role.guild_name} 的良缘进度`;
    const left = beast.end_time - g.NetMgr.getTime();
    this.timeLab.text = timeLeft(left);
    this.showScore();
    this.showBeast();
    this.showCounts();
  }

  private showBeast() {
    const { unique_id, beast_lev, beast_exp } = this.model.scmd19060Data!;
    const need = this.model.getlevConfigByLev(unique_id, beast_lev)?.contribution ?? 0;
    if (this.lev !== undefined && this.lev < beast_lev) this.beast.leap();
    this.lev = beast_lev;
    this.levelLab.text = `${beast_lev}级`;
    this.levProgress.maximum = need || 1;
    this.levProgress.value = need ? beast_exp : 1;
    this.expLab.text = need ? `${beast_exp}/${need}` : `${beast_exp}`;
    this.showTreasure();
  }

  /** The box leaps while something in it can be taken. */
  private showTreasure() {
    const isDue = hasTreasure();
    if (isDue) this.treasure ??= loopEffect(this.modelGroup, treasureEffect);
    this.modelGroup.visible = this.redImg.visible = isDue;
    this.boxImg.visible = !isDue;
  }

  // ---- feeding it

  private showCounts() {
    for (const [index, slot] of this.slots.entries()) slot.showCount(gifts[index].item);
  }

  private give(gift: Gift, slot: GiftSlot) {
    const { run, model: { scmd19060Data: beast } } = this;
    if (!run || !beast) return;
    if (!isFull(gift, run, beast)) return g.PropitiousActivityCtrl.send19062(gift.type, 1);
    slot.refuse();
    g.ViewMgr.showTips(`${g.PropsCtrl.getItemDataConfigByBaseId(gift.item)?.name}已达捐献上限`);
  }

  private wasGiven(event: Notice<typeof LUCKY_BEAST_GIFT_EVT>) {
    const { res, type, score: worth } = event.getData();
    if (!res) return this.slots.forEach(slot => slot.refuse());
    const index = gifts.findIndex(one => one.type === type);
    const { run, model: { scmd19060Data: beast } } = this;
    if (run && beast && isFull(gifts[index], run, beast)) this.slots[index].letGo();
    this.showPoints(this.points + worth);
    this.showCounts();
    this.showTreasure();
    this.askIn(afterGift);
    feedWith(this.slots[index], this.beast, worth);
  }

  // ---- the bag

  private showBag() {
    const { gift_status, gift_next_time: next, gift_end_time: end } = this.model.scmd19063Data!;
    const isOpen = gift_status === bagStatus.open;
    const show = (words: string, isRed: boolean) => {
      this.activityTimeLab.text = words;
      this.redImg2.visible = isRed;
    };
    this.bagCountdown.stop();
    if (isOpen && next) show('开启中', true);
    else if (isOpen) this.bagCountdown.start(end, left => left ? show(getTimeFormat(left), true) : show('', false));
    else if (next) this.bagCountdown.start(next, left => left ? show(getTimeFormat(left), false) : show('开启中', true));
    else show('', false);
  }

  // ---- the guilds

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    const { type, self_val1, list } = event.getData();
    if (type !== RankType.propitious) return;
    this.showPoints(self_val1.dataNum);
    for (const rank of [1, 2, 3] as const) {
      const guild = list.find(one => one.rank === rank);
      this[`guildNameLab${rank}`].text = guild?.name ?? '虚位以待';
      this[`scoreLab${rank}`].text = guild ? `${guild.val1.dataNum}` : '';
    }
    this.askIn(refreshTime);
  }

  private askIn(ms: number) {
    g.Schedule.removeTimesCall(this.rankTimer);
    this.rankTimer = g.Schedule.timesCall(ms, 0, this.ask, this);
  }

  private showPoints(points: number) {
    this.points = points;
    this.myScoreLab.text = `${points}`;
  }

  private roleChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() === score) this.showScore();
  }

  private showScore() {
    this.assetLab.text = `${g.RoleCtrl.getRoleInfo()?.[score] ?? 0}`;
  }
}
