import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import type { ProductRow } from '../../../../core/global/GlobalModel.ts';
import { g } from '../../../../core/g.ts';
import { getCostTypeName, RECHARGE_BONUSES_USED_EVT } from '../../../../core/lists/RechargeConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { BASE_ID_GOLD } from '../../../../ui/item/PropsConst.ts';

/** The charge ids of the packs. */
const packs = [1, 2, 3, 4, 5, 6, 7];

/** Where they lie: in pairs that grow with what they hold, and the greatest by itself. */
const plots = [
  ...[[12, 212], [232, 228], [468, 244]].flatMap(([y, height]) => [0, 349].map(x => ({ x, y, width: 341, height }))),
  { x: 0, y: 720, width: 690, height: 318 },
];

interface JadePack {
  charge_data: ProductRow;
  /** The first one still brings more. */
  bFirst: boolean;
}

/** Packs of jade. */
export class RechargeMoneyUi extends ViewUiBase {
  declare scroller: Scroller;
  declare packList: List;
  private readonly rows = new ArrayCollection<JadePack>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'RechargeMoneyUiSkin';
    this.vCtrl = g.RechargeCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.packList.itemRenderer = RechargeMoneyItem;
    this.packList.dataProvider = this.rows;
    this.aDEvtLit(RECHARGE_BONUSES_USED_EVT, this.showPacks, this);
  }

  override onShow(): void {
    super.onShow();
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    g.RechargeCtrl.updateRechargeGift();
  }

  private showPacks() {
    const { m_curModel } = g.GlobalCtrl;
    this.rows.source = packs.map(id => ({ charge_data: m_curModel.getChargeData(id)!, bFirst: !g.RechargeCtrl.getIsRechargeGift(id) }));
  }

  override onDestroy(): void {
    disposeDataGroup(this.packList);
    super.onDestroy();
  }
}

/** One of them. */
export class RechargeMoneyItem extends VRdBase<JadePack | undefined> {
  declare contentGroup: Group;
  declare iconImg: Image;
  declare firstImg: Image;
  declare nameLab: Label;
  declare giftLab: Label;
  declare priceLab: Label;

  constructor() {
    super();
    this.skinName = 'RechargeMoneyItemSkin';
    this.button(this.contentGroup, () => this.data && g.RechargeCtrl.rechargeMoney(this.data.charge_data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { charge_data: { id, gold = 0, first, gift, price }, bFirst } = this.data;
    Object.assign(this, plots[this.itemIndex]);
    this.currentState = this.itemIndex === plots.length - 1 ? 'greatest' : undefined;
    const { name } = g.PropsCtrl.getItemDataConfigByBaseId(BASE_ID_GOLD)!;
    this.iconImg.source = `cz_jade_${id}`;
    this.firstImg.visible = bFirst;
    this.nameLab.text = `${name}${gold}`;
    this.giftLab.text = `赠${bFirst ? first : gift}${name}`;
    this.priceLab.text = getCostTypeName(price);
  }
}
