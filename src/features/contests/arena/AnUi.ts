import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { CheckBox } from '../../../engine/ui/ToggleButton.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import * as ArenaConst from './ArenaConst.ts';
import { Rival } from './Rival.ts';
import { ScoreBoxes } from './ScoreBoxes.ts';

/** How often one can challenge for free on a day, and the challenges after which battles may be skipped, where no table says so. */
const [usualFree, usualSkip] = [3, 30];

/** The arena: three rivals on their stands, and what the player's season has brought so far. */
export class AnUi extends ViewUiBase {
  declare infoBg: CustomImage;
  declare tabBg: CustomImage;
  declare tabList: List;
  declare timesRewardGp: Group;
  declare challengeTime: Label;
  declare remainTime: Label;
  declare curQueue: Label;
  declare curPoint: Label;
  declare myNameLab: Label;
  declare myFightLab: Label;
  declare freeTimesLab: Label;
  declare itemCount: Label;
  declare addBtn: DisplayObject;
  declare freshBtn: Button;
  declare checkGp: Group;
  declare checkBox: CheckBox;
  declare queueBtn: Group;
  declare rewardBtn: Group;
  declare shopBtn: Group;
  declare recordBtn: Group;
  declare recordRed: Image;
  declare defendBtn: Group;
  declare describeBtn: Group;
  declare closeBtn: Button;
  private rivals: Rival[] = [];
  private boxes!: ScoreBoxes;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.ArenaCtrl;
    this.skinName = 'AnUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showOnlyTab(this, 'dxt_tab_dxt', '斗仙台');
    this.addLoadIcon(this.infoBg, 'assets/ui/arena/dxt_18.png', true);
    this.queueBtn.visible = !g.GameConfig.iosAudit;
    this.boxes = new ScoreBoxes(this.timesRewardGp);
    this.rivals = [0, 1, 2].map(index => new Rival(this, index, enemy => this.challenge(enemy)));
    this.answerTaps();
    this.follow();
    this.showTickets();
    g.ArenaCtrl.send14201();
  }

  private answerTaps() {
    const { ArenaCtrl, TipsCtrl } = g;
    const buttons: [DisplayObject, () => void][] = [
      [this.queueBtn, () => ArenaCtrl.showRank()], [this.rewardBtn, () => ArenaCtrl.opAnAwrdUi()], [this.shopBtn, () => ArenaCtrl.showShop()],
      [this.recordBtn, () => ArenaCtrl.showRecordUi()], [this.defendBtn, () => ArenaCtrl.showDefendTeam()],
      [this.freshBtn, () => ArenaCtrl.frsEmyLs()], [this.addBtn, () => ArenaCtrl.addCurreny()],
      [this.describeBtn, () => TipsCtrl.showTipsByNum(9400)],
    ];
    for (const [button, answer] of buttons) this.button(button, answer);
    this.addVTapLit(this.checkGp, this.switchSkipping);
    this.button(this.closeBtn, () => this.onHide(), EBtnSoundType.voice3);
  }

  private follow() {
    this.aDEvtLit(ArenaConst.ENEMY_LIST_EVT, event => {
      const enemies = event.getData();
      this.rivals.forEach((rival, index) => rival.show(enemies[index]));
    }, this);
    this.aDEvtLit(ArenaConst.ARENA_REFRESH_EVT, event => this.showFreshBtn(...event.getDataArray()), this);
    this.aDEvtLit(ArenaConst.ARENA_STANDING_EVT, event => this.showSelf(event.getData()), this);
    this.aDEvtLit(ArenaConst.REMAIN_TIME_EVT, event => this.showTime(event.getData()), this);
    this.aDEvtLit(ArenaConst.AWARD_STATUS_EVT, event => this.boxes.show(event.getData()), this);
    this.aDEvtLit(ArenaConst.ARENA_FREE_CHALLENGES_EVT, event => this.showFree(...event.getDataArray()), this);
    this.aDEvtLit(ArenaConst.RECORD_RED_EVT, event => this.recordRed.visible = event.getData(), this);
    g.BackpackCtrl.addEventListener(bagChanged, this.showTickets, this);
    this.showTime(g.ArenaCtrl.remainTime);
    if (g.ArenaCtrl.isWaiting) this.freshBtn.enabled = false;
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(bagChanged, this.showTickets, this);
    disposeDataGroup(this.tabList);
    for (const one of [this.boxes, ...this.rivals]) one.destroy();
    super.onDestroy();
  }

  // ---- what shows

  private showSelf({ pos, point, total_count }: ArenaConst.ArenaInfo) {
    const role = g.RoleCtrl.getRoleInfo();
    this.curQueue.text = `排名：${pos}`;
    this.curPoint.text = `积分：${point}`;
    this.myNameLab.text = role?.name ?? '';
    this.myFightLab.text = `${role?.fc ?? 0}`;
    this.challengeTime.text = `${total_count}`;
    this.boxes.showProgress(total_count);
    if (this.missingForSkipping > 0) g.ArenaCtrl.skipArenaFight = false;
    this.checkBox.selected = g.ArenaCtrl.skipArenaFight;
  }

  private showTime(time: string) {
    this.remainTime.text = time && `赛季剩余：${time}`;
  }

  private showFreshBtn(isReady: boolean, text = '换一批') {
    this.freshBtn.enabled = isReady;
    this.freshBtn.label = text;
  }

  private get tickets(): number {
    return g.PropsCtrl.findGoodsNum(ArenaConst.ticket);
  }

  private showTickets() {
    this.itemCount.text = `${this.tickets}`;
  }

  private showFree(isFree: boolean, count: number) {
    const most = g.ArenaCtrl.getArenaBaseCofVo(ArenaConst.EArenaType.arena_cfg_free_count)?.val ?? usualFree;
    this.freeTimesLab.text = `免费次数：${count}/${most}`;
    for (const rival of this.rivals) rival.showPrice(isFree);
  }

  // ---- taps

  /** Who has neither a free challenge nor a ticket is offered some. */
  private challenge(enemy: ArenaConst.ArenaEnemy) {
    if (g.ArenaCtrl.arenaSelfInfo?.free_count || this.tickets) g.ArenaCtrl.chnlgeEmy(enemy);
    else g.ArenaCtrl.addCurreny();
  }

  /** So many challenges more, and battles may be skipped. */
  private get missingForSkipping(): number {
    const row = g.ArenaCtrl.getArenaBaseCofVo(ArenaConst.EArenaType.arena_skip_fight);
    return row ? (Number(row.val) || usualSkip) - (g.ArenaCtrl.arenaSelfInfo?.his_total_count ?? 0) : 0;
  }

  private switchSkipping() {
    const missing = this.missingForSkipping;
    if (missing > 0) return g.ViewMgr.showTips(`挑战${missing}次后可跳过战斗`);
    this.checkBox.selected = g.ArenaCtrl.skipArenaFight = !g.ArenaCtrl.skipArenaFight;
  }
}
