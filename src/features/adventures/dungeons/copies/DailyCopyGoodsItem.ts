import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVoList, type RewardVo } from '../../../../ui/item/rewards.ts';
import type { BoxRow } from '../DailyDungeonModel.ts';

/** Of a box: its dungeon isn't passed, it can be opened, it is empty. */
const state = { closed: -1, due: 0, taken: 1 };

/** A box for who has passed a dungeon. */
export class DailyCopyGoodsItem extends VRdBase<BoxRow> {
  declare title1: Label;
  declare rewardCon: DisplayObject;
  declare rewardList: List;

  constructor() {
    super();
    this.skinName = 'DailyCopyGoodsItemSkin';
    this.button(this.rewardCon, this.open);
  }

  private get state(): number {
    return g.DailyDungeonCtrl.getdungeonHisMap(this.data.id)?.is_stage_award ?? state.closed;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.title1.text = this.data.id_name;
    this.rewardList.dataProvider = new ArrayCollection(getRewardVoList(this.data.reward).map(reward => ({ reward, state: this.state })));
  }

  private open() {
    if (this.state === state.due) g.DailyDungeonCtrl.send11009(this.data.id);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.rewardList);
    super.vRDestroy();
  }
}

/** What is in it. While it can be opened, taps go to the box. */
export class DailyCopyGoodsRewardItem extends VRdBase<{ reward: RewardVo; state: number }> {
  declare clickCon: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'DailyCopyGoodsRewardItemSkin';
    this.slot = this.hold(new ItemSlot(this.clickCon));
  }

  protected override dataChanged(): void {
    const { reward, state: now } = this.data;
    this.slot.updateData(reward);
    this.slot.setRed(now === state.due);
    this.slot.setSelect(now === state.taken);
    this.clickCon.touchEnabled = this.clickCon.touchChildren = now !== state.due;
  }
}
