import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { GIFT_PACKS_CHANGED_EVT, MONTH_GIFT_TYPE, WEEK_GIFT_TYPE } from '../../../core/lists/WelfareConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { GiftPackRow } from '../recharge/WelfareModel.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { GiftItemUi } from './GiftItemUi.ts';
import { showReset } from './reset.ts';

/** By the number of its switch: which packs it shows, when they begin anew, and its title. */
const kinds = {
  1: { type: WEEK_GIFT_TYPE, cycle: 'week_cycle', end: 'week_rtime', title: 'xglb_lb_mzxglb' },
  2: { type: MONTH_GIFT_TYPE, cycle: 'month_cycle', end: 'month_rtime', title: 'xglb_lb_myxglb' },
} as const;
type Kind = keyof typeof kinds;

/** Packs that can be had so often in a week, or in a month. */
export class GiftZhiGouMain extends ViewUiBase {
  declare scroller: Scroller;
  declare giftList: List;
  declare titleImg: CustomImage;
  declare timeLab: Label;
  /** The switch: what lies over the kind that isn't shown, and the badges. */
  declare weekBtn: DisplayObject;
  declare monthBtn: DisplayObject;
  declare weekOff: DisplayObject;
  declare monthOff: DisplayObject;
  declare weekRed: DisplayObject;
  declare monthRed: DisplayObject;
  private readonly packs = new ArrayCollection<GiftPackRow>();
  private kind?: Kind;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'GiftZhiGouMainSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.itemRenderer = GiftItemUi;
    this.giftList.dataProvider = this.packs;
    this.button(this.weekBtn, () => this.select(1));
    this.button(this.monthBtn, () => this.select(2));
    this.aDEvtLit(GIFT_PACKS_CHANGED_EVT, this.showPacks, this);
    this.select(1);
  }

  private select(kind: Kind) {
    if (kind === this.kind) return;
    this.kind = kind;
    this.weekOff.visible = kind !== 1;
    this.monthOff.visible = kind !== 2;
    this.addLoadIcon(this.titleImg, `assets/icon/welfare/${kinds[kind].title}.png`, true);
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.showPacks();
    g.WelfareCtrl.send30108();
  }

  private showPacks() {
    const { m_curModel } = g.WelfareCtrl;
    const record = m_curModel.scmd30108Data;
    this.weekRed.visible = g.WelfareCtrl.getGiftRedByType(WEEK_GIFT_TYPE);
    this.monthRed.visible = g.WelfareCtrl.getGiftRedByType(MONTH_GIFT_TYPE);
    if (!record || !this.kind) return;
    const { type, cycle, end } = kinds[this.kind];
    this.packs.source = m_curModel.getGiftListByType(type, record[cycle]) ?? [];
    showReset(this.timeLab, record[end], getTimeFormat2);
  }

  override onDestroy(): void {
    disposeDataGroup(this.giftList);
    super.onDestroy();
  }
}
