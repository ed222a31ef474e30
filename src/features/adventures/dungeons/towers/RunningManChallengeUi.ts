import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Panel } from '../../../../engine/ui/Panel.ts';
import { g } from '../../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { buyType, DUNGEON_STATE_EVT } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { rewardsNow } from '../rewards.ts';
import type { DungeonState } from '../states.ts';
import { askForSweep, purchasesLeft, sweepsLeft } from './sweeps.ts';
import { TeamRow } from './TeamRow.ts';
import { TOWER_FLOOR_CHOSEN_EVT, towerNames } from './TowerConst.ts';

/** A floor of a tower: who guards it, and what it brings. It is fought for once; from then on it is swept. */
export class RunningManChallengeUi extends Popup {
  declare panelSkin: Panel;
  declare monsterItem: Group;
  declare nameLab: Label;
  declare powerLab: Label;
  declare rewardLab: Label;
  declare tabList: List;
  declare okBtn: Button;
  declare sweepGroup: Group;
  declare goldIcon: SmallIcon;
  declare sweepLab: Label;
  private head!: HeadSlot;
  private team!: TeamRow;
  private floor?: KnownDungeon;
  private isPassed = false;

  constructor() {
    super('RunningManChallengeSkin', g.DailyDungeonCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.nameLab.text = `${towerNames[g.DailyDungeonCtrl.RmType]}守卫`;
    this.head = new HeadSlot(this.monsterItem, true);
    this.team = new TeamRow([1, 2, 3, 4, 5, 6].map(place => this.getChildByName(`item${place}`) as Group));
    this.button(this.okBtn, this.fight);
    this.button(this.sweepGroup, this.sweep);
    this.aDEvtLit(TOWER_FLOOR_CHOSEN_EVT, event => {
      const [id, isPassed] = event.getDataArray();
      this.floor = g.DailyDungeonCtrl.gBaseCfg(id);
      this.isPassed = isPassed;
      this.show();
    }, this);
    this.aDEvtLit(DUNGEON_STATE_EVT, this.show, this);
  }

  private get state(): DungeonState | undefined {
    return this.floor && g.DailyDungeonCtrl.getDungeonData(this.floor.type);
  }

  private show() {
    const { floor, state, isPassed } = this;
    if (!floor || !state) return;
    const { pass, fc, unit_id } = floor;
    this.panelSkin.title = `第${pass}层`;
    this.powerLab.text = `推荐战力：${fc}`;
    this.showGuards(unit_id);
    this.rewardLab.text = isPassed ? '扫荡奖励' : '挑战奖励';
    this.tabList.dataProvider = new ArrayCollection(rewardsNow(floor, isPassed));
    this.okBtn.visible = !isPassed;
    this.sweepGroup.visible = isPassed;
    this.showSweep(state);
  }

  private showGuards(unit: number) {
    const units = g.RoleCtrl.getCurlModel();
    const { image_id } = units.getUnitConfig(unit) ?? {};
    this.head.updateData({ icon: image_id });
    this.head.setLevVisible(false);
    this.team.show((units.getUnitHeroConfig(unit) ?? []).map(({ hero_base_id: base_id, wake_lev: wakeLev, ...hero }) => ({ ...hero, base_id, wakeLev })));
  }

  private get price(): number {
    return this.state && g.DailyDungeonCtrl.gDgnCostCfg2(this.state.type, this.state.buy_count + 1)?.gold || 0;
  }

  private showSweep(state: DungeonState) {
    const isFree = state.day_count > state.enter_count;
    const isBuying = !sweepsLeft(state) && purchasesLeft(state) > 0;
    setVisibleAndLayout(this.goldIcon, isBuying);
    this.sweepLab.text = isFree ? '免费扫荡' : isBuying ? `${this.price}扫荡` : '扫荡';
    setComponentGray(this.sweepGroup, sweepsLeft(state) + purchasesLeft(state) > 0, true);
  }

  private fight() {
    if (!this.floor || g.EntityMgr.getIsFighting(true)) return;
    const { RmType: tower } = g.DailyDungeonCtrl;
    g.DailyDungeonCtrl.sRMFightData(this.floor.id);
    if (tower) g.EmbattleCtrl.openEmbattle(embattleType.singCamp_wei + tower - 1, embattleSecType.singCamp_wei + tower - 1);
    else g.EmbattleCtrl.openEmbattle(embattleType.runningMan, embattleSecType.runningMan);
  }

  private sweep() {
    const { floor, state } = this;
    if (!floor || !state) return;
    const { DailyDungeonCtrl } = g;
    if (sweepsLeft(state)) DailyDungeonCtrl.send11005(floor.id);
    else if (purchasesLeft(state)) askForSweep(this.price, () => DailyDungeonCtrl.send11007(floor.id, floor.type, buyType.saodang));
    else g.GlobalCtrl.showErrorMsg('本日扫荡次数已达上限');
  }

  override onDestroy(): void {
    this.team.destroy();
    this.head.destroy();
    disposeDataGroup(this.tabList);
    super.onDestroy();
  }
}
