/*
 * Lays out the arena's main screen and keeps it up to date from the events of SwdCtrl. Taps go to
 * the controller, which asks the server, and the answers return as events: the standing sets the
 * counts and the countdown, the rivals fill five cells, the champions give three names, and two
 * flags light the badges. A rival's cell and his entry in the controller's list share one index,
 * which is all that a tap passes on. The listeners are set up while the screen is built, and the
 * controller asks for fresh data from the callback after opening it.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTime6 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import { Statue } from '../rankings/Statue.ts';
import {
  SWORD_ARENA_CHAMPIONS_EVT, SWORD_ARENA_LIKE_BADGE_EVT, SWORD_ARENA_RECORD_BADGE_EVT, SWORD_ARENA_RIVALS_EVT, SWORD_ARENA_STANDING_EVT,
  type SwordBase, type SwordChampion, type SwordRival,
} from './SwdConst.ts';
import { nameOf } from './words.ts';

/** The sword arena: five rivals who stand before the player, the best three of all zones, and where he stands himself. */
export class SwdMain extends ViewUiBase {
  declare tabBg: CustomImage;
  declare tabList: List;
  declare closeBtn: Button;
  declare timeLb0: Label;
  declare timeLb1: Label;
  /** The best three, who are "nameLb0" to "nameLb2". */
  declare championsBtn: Group;
  declare likeRed: DisplayObject;
  declare ownRank: Label;
  declare rankBtn: DisplayObject;
  declare challengesLb: Label;
  declare purchasesLb: Label;
  declare addBtn: DisplayObject;
  declare freshBtn: Button;
  declare sweepBtn: Button;
  declare rewardBtn: DisplayObject;
  declare defendBtn: DisplayObject;
  declare recordBtn: DisplayObject;
  declare recordRed: DisplayObject;
  declare shopBtn: DisplayObject;
  declare rulesBtn: DisplayObject;
  private rivals: SwdRoleUi[] = [];
  private readonly clock = new Countdown();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.SwdCtrl;
    this.skinName = 'SwdMainSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'ztld_tab_ztld', '诸天论道');
    // The cells must be collected before answerTaps, which binds a tap to each of them.
    this.rivals = [0, 1, 2, 3, 4].map(index => this.part<SwdRoleUi>(`roleCom${index}`));
    this.answerTaps();
    this.aDEvtLit(SWORD_ARENA_STANDING_EVT, event => this.showBase(event.getData()), this);
    this.aDEvtLit(SWORD_ARENA_RIVALS_EVT, event => this.showRivals(event.getData()), this);
    this.aDEvtLit(SWORD_ARENA_CHAMPIONS_EVT, event => this.showChampions(event.getData()), this);
    this.aDEvtLit(SWORD_ARENA_LIKE_BADGE_EVT, event => this.likeRed.visible = event.getData(), this);
    this.aDEvtLit(SWORD_ARENA_RECORD_BADGE_EVT, event => this.recordRed.visible = event.getData(), this);
  }

  /**
   * Parts of the skin are read by their names. The cast isn't checked, so a wrong name gives
   * undefined and fails only where the part is used.
   */
  private part<Part>(name: string): Part {
    return (this as unknown as Record<string, Part>)[name];
  }

  private answerTaps() {
    const { SwdCtrl } = g;
    const buttons: [DisplayObject, () => void][] = [
      [this.championsBtn, () => SwdCtrl.opInfo()], [this.rankBtn, () => SwdCtrl.opRank()], [this.rewardBtn, () => SwdCtrl.opRankRw()],
      [this.defendBtn, () => SwdCtrl.opDefense()], [this.recordBtn, () => SwdCtrl.opVideo()], [this.shopBtn, () => SwdCtrl.opShop()],
      [this.rulesBtn, () => SwdCtrl.opHelp()], [this.freshBtn, () => SwdCtrl.send14213()], [this.sweepBtn, () => SwdCtrl.aKeySweep()],
      [this.addBtn, () => SwdCtrl.addNums()],
    ];
    for (const [button, answer] of buttons) this.button(button, answer);
    // Only the index is passed on, and chanllenge looks the rival up when the tap comes, so the
    // taps needn't be bound again when other rivals arrive.
    this.rivals.forEach((rival, index) => this.button(rival, () => SwdCtrl.chanllenge(index)));
    this.button(this.closeBtn, () => this.onHide(), EBtnSoundType.voice3);
  }

  // ---- what shows

  private showBase({ my_rank_lev, remain_count, remain_buy_count, next_time, end_time }: SwordBase) {
    this.ownRank.text = my_rank_lev > 0 ? `${my_rank_lev}` : '未上榜';
    this.challengesLb.text = `剩余挑战次数：${remain_count}`;
    this.purchasesLb.text = `（剩余购买次数：${remain_buy_count}）`;
    // The controller stores the new standing before it sends the event, so isF already judges by
    // the same data as the texts here.
    this.freshBtn.visible = g.SwdCtrl.isF;
    // Two counts in a row: with the time at 1000, next_time 1060 and end_time 4660, the first runs
    // over 60 to the start, and then the second runs over 3600 to the end. Had next_time been 900,
    // the second would begin at once.
    this.countTo(next_time, '活动开始时间: ', () => this.countTo(end_time, '活动结束时间: '));
  }

  /** After the last moment its text stays. */
  private countTo(moment: number, title: string, then?: () => void) {
    // A moment that has passed, or is just now, is skipped in favour of the next step. Without a
    // next step both labels keep what they showed.
    if (moment <= g.NetMgr.getTime()) return then?.();
    this.timeLb0.text = title;
    // Nothing left is 0, which is falsy and leads on to the next step. Both counts share this one
    // clock, so the second is started from the last tick of the first.
    this.clock.start(moment, left => left ? this.timeLb1.text = getTime6(left) : then?.());
  }

  private showRivals(rivals: SwordRival[]) {
    // It goes through the cells and not the rivals: with three rivals the last two cells get
    // undefined and show an empty place, and a sixth rival would not be shown.
    this.rivals.forEach((cell, index) => cell.show(rivals[index]));
  }

  private showChampions(champions: SwordChampion[]) {
    // It goes through the champions, so with fewer than three the other labels keep their text.
    // Each entry needs a label of its index, nameLb0 to nameLb2.
    for (const [place, champion] of champions.entries()) this.part<Label>(`nameLb${place}`).text = nameOf(champion);
  }

  override onDestroy(): void {
    // The clock's callback writes to the labels, so it must not tick on once the screen is gone.
    this.clock.stop();
    for (const one of this.rivals) one.destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}

/** Where a rival stands, or only a sword waits. */
export class SwdRoleUi extends Component {
  declare place: Group;
  declare noneModel: DisplayObject;
  declare rankLb: Label;
  declare nameLb: Label;
  declare fightLb: Label;
  declare powerGroup: DisplayObject;
  private readonly statue = new Statue();

  constructor() {
    super();
    this.skinName = 'SwdRoleSk';
    this.place.addChild(this.statue);
    // Hidden until the first list of rivals arrives, so that a place doesn't look empty before it
    // is known to be.
    this.visible = false;
  }

  show(rival?: SwordRival): void {
    this.visible = true;
    // Nobody can be challenged there.
    this.touchEnabled = this.touchChildren = !!rival;
    // The figure with its power and the waiting sword exclude each other, and both are set each
    // time because a cell can change from one to the other.
    this.place.visible = this.powerGroup.visible = !!rival;
    this.noneModel.visible = !rival;
    this.statue.show(rival?.looks);
    // A rival without a rank (0) shows the same dashes as an empty place; rank 12 gives "第12名".
    this.rankLb.text = rival?.rank ? `第${rival.rank}名` : '--';
    this.nameLb.text = rival ? nameOf(rival) : '虚位以待';
    this.fightLb.text = `${rival?.fc ?? 0}`;
  }

  override destroy(): void {
    this.statue.destroy();
    super.destroy();
  }
}
