import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { ADVANCE_GIFT_TYPE, GIFT_PACKS_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTime6 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GiftPackRow } from '../recharge/WelfareModel.ts';
import { GiftItemUi } from './GiftItemUi.ts';
import { showReset } from './reset.ts';

/** Packs for who has come far: a page of the hall of activities. */
export class AdvDisCountUi extends ViewUiBase {
  declare giftList: List;
  declare timeLab: Label;
  private readonly packs = new ArrayCollection<GiftPackRow>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'AdvDisCountUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.itemRenderer = AdvDisCountItem;
    this.giftList.dataProvider = this.packs;
    this.aDEvtLit(GIFT_PACKS_CHANGED_EVT, this.showPacks, this);
  }

  override onShow(): void {
    super.onShow();
    g.WelfareCtrl.send30108();
  }

  /** In a round without packs the ones before stay. */
  private showPacks() {
    const { advance_cycle, advance_rtime } = g.WelfareCtrl.m_curModel.scmd30108Data!;
    const packs = g.WelfareCtrl.m_curModel.getGiftListByType(ADVANCE_GIFT_TYPE, advance_cycle);
    if (packs?.length) this.packs.source = packs;
    showReset(this.timeLab, advance_rtime, getTime6);
  }

  override onDestroy(): void {
    disposeDataGroup(this.giftList);
    super.onDestroy();
  }
}

/** One of them. */
export class AdvDisCountItem extends GiftItemUi {
  protected override tellCount(left: number, all: number): string {
    return `限购次数：${left}/${all}`;
  }
}
