import type { Component } from '../../../engine/ui/Component.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { EBtnSoundType, scaleValue } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RankRewardRewardRoleInfo } from '../../../net/schema/contests/rankings.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import { RANKING_FIRSTS_EVT, RANKING_REWARDS_TAKEN_EVT, RankType } from './RankConst.ts';
import type { FirstReachRow } from './RankModel.ts';

/** A reward, and who was the first to reach what it asks for. */
interface RankRewardItemVo {
  cofVo: FirstReachRow;
  role_info: RankRewardRewardRoleInfo | null;
  isGet: boolean;
}

const canGet = ({ role_info, isGet }: RankRewardItemVo) => !!role_info && !isGet;

/** What everybody may take because somebody on the server was the first to reach something. */
export class RankRewardUi extends Popup {
  declare panel: Group;
  declare rewardList: List;
  declare getBtn: Button;
  private readonly rows = new ArrayCollection<RankRewardItemVo>();
  private rankType: number = RankType.level;

  constructor() {
    super('RankRewardUiSkin', g.RankCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rewardList.dataProvider = this.rows;
    this.vSRegUiClkEft(this.closeBtn, scaleValue, EBtnSoundType.voice3);
    this.button(this.getBtn, this.takeAll);
    for (const event of [RANKING_FIRSTS_EVT, RANKING_REWARDS_TAKEN_EVT]) {
      this.aDEvtLit(event, notice => {
        if (notice.getData().type === this.rankType) this.showRewards();
      }, this);
    }
  }

  override onShow(): void {
    super.onShow();
    this.rankType = this.exData ?? RankType.level;
    g.RankCtrl.send15009(this.rankType);
    this.showRewards();
  }

  private showRewards() {
    const type = this.rankType;
    this.rows.source = (g.RankCtrl.m_curModel.getRankRewardTypeArr(type) ?? []).map(cofVo => ({
      cofVo, role_info: g.RankCtrl.getRankRewardRoleInfo(type, cofVo.id), isGet: g.RankCtrl.checkRankRewardIdIsGet(type, cofVo.id),
    }));
  }

  private takeAll() {
    const due = this.rows.source.filter(canGet).map(({ cofVo }) => cofVo.id);
    if (due.length) g.RankCtrl.send15011(this.rankType, due);
    else g.ViewMgr.showTips('当前奖励已领取过了');
  }

  override onDestroy(): void {
    disposeDataGroup(this.rewardList);
    super.onDestroy();
  }
}

/** A tap on its item takes it. */
export class RankRewardItem extends VRdBase<RankRewardItemVo> {
  declare conditionLabel: Label;
  declare nameLabel: Label;
  declare realmLabel: Label;
  /** His name, and his realm on a plate. */
  declare firstGroup: Group;
  declare dateLabel: Label;
  declare notYetLabel: Label;
  declare head: Component;
  declare goodItem: Group;
  declare gotImg: Image;
  declare redImg: Image;
  private readonly headSlot: HeadSlot;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'RankRewardItemSkin';
    this.headSlot = this.hold(new HeadSlot(this.head));
    this.slot = this.hold(new ItemSlot(this.goodItem));
    this.slot.wayType = EWayType.rankReward;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo, role_info: first, isGet } = this.data;
    this.conditionLabel.text = `本服首位【${cofVo.desc}】的玩家`;
    for (const part of [this.firstGroup, this.dateLabel]) part.visible = !!first;
    this.notYetLabel.visible = !first;
    this.headSlot.updateData(first && { id: first.role_id, level: first.lev, looks: first.looks });
    if (first) this.showFirst(first);
    const reward = g.PropsCtrl.getRewardVo(cofVo.award[0]);
    this.goodItem.visible = !!reward;
    if (reward) {
      this.slot.updateData({ ...reward, exData: cofVo });
      this.slot.setNum(reward.quantity, true);
    }
    this.redImg.visible = canGet(this.data);
    this.gotImg.visible = isGet;
  }

  private showFirst({ name, realm_lev, time }: RankRewardRewardRoleInfo) {
    const day = new Date(time * 1000);
    this.nameLabel.text = name;
    setReamLevLab(this.realmLabel, realm_lev);
    this.dateLabel.text = `${day.getFullYear()}.${day.getMonth() + 1}.${day.getDate()}达成`;
  }
}
