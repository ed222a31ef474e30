import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { type GldBsRewardVo, GREAT_BOSS_REWARDS_EVT } from './GldBsConst.ts';

const slotsIn = (group: Group) => [0, 1, 2, 3].map(place => new ItemSlot(group.getChildByName(`item${place}`) as Group));

function fill(cells: ItemSlot[], goods: GldBsRewardVo['goodsLs']) {
  for (const [place, cell] of cells.entries()) cell.updateData(goods[place] ?? null);
}

/** What the ranks bring at midnight: to guilds, and to players. */
export class GldBsRwrdUi extends Popup {
  declare tabBtn0: Button;
  declare tabBtn1: Button;
  declare rewardList: List;
  declare titleLabel: Label;
  declare rankLabel: Label;
  declare noneLabel: Label;
  declare rewardGroup: Group;
  private readonly cells: ItemSlot[];

  constructor() {
    super('GldBsRwrdUiSk', g.GldBsCtrl, 'panel');
    this.cells = slotsIn(this.rewardGroup);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.tabBtn0, () => this.select(false));
    this.button(this.tabBtn1, () => this.select(true));
    this.aDEvtLit(GREAT_BOSS_REWARDS_EVT, this.show, this);
    this.select(false);
  }

  private select(isSingle: boolean) {
    this.tabBtn0.enabled = isSingle;
    this.tabBtn1.enabled = !isSingle;
    if (isSingle) g.GldBsCtrl.send31208();
    else g.GldBsCtrl.send31207();
  }

  private show(event: Notice<typeof GREAT_BOSS_REWARDS_EVT>) {
    const { rows, own: { isSingle, minRank, goodsLs } } = event.getData();
    // The other tab was tapped meanwhile.
    if (isSingle === this.tabBtn1.enabled) return;
    const title = isSingle ? '我的排名：' : '宗门排名：';
    this.titleLabel.text = minRank ? title : '';
    this.rankLabel.text = minRank ? `${minRank}` : '未上榜';
    this.noneLabel.visible = !goodsLs.length;
    fill(this.cells, goodsLs.toReversed());
    this.rewardList.dataProvider = new ArrayCollection(rows);
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    disposeDataGroup(this.rewardList);
    super.onDestroy();
  }
}

/** A range of ranks. */
export class GldBsRwrdRndr extends VRdBase<GldBsRewardVo> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare rewardGroup: Group;
  private readonly cells: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'GldBsRwrdRndrSk';
    this.cells = slotsIn(this.rewardGroup).map(cell => this.hold(cell));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { minRank, maxRank, goodsLs } = this.data;
    this.medalImg.visible = minRank === maxRank;
    if (this.medalImg.visible) this.medalImg.source = `sys_icon_pm0${maxRank}`;
    this.rankLabel.text = minRank === maxRank ? '' : `${minRank}-${maxRank}`;
    fill(this.cells, goodsLs);
  }
}
