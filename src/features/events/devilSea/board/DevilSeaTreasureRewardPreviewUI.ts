import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';

/** What the next box will hold. */
export class DevilSeaTreasureRewardPreviewUI extends Popup {
  declare exData: { rewardVoArr: RewardVo[] };
  declare goodList: List;
  declare okBtn: Button;

  constructor() {
    super('DevilSeaTreasureRewardPreviewUISkin', g.DevilSeaCtrl, 'panel');
    this.button(this.okBtn, this.onHide);
  }

  override onShow(): void {
    super.onShow();
    this.goodList.dataProvider = new ArrayCollection([...this.exData.rewardVoArr]);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
