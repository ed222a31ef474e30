import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { GROWTH_FUND_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { FundRow } from '../recharge/WelfareModel.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';

/** A fund that is bought grade by grade, and pays for levels of the player. */
export class GrowUpFundUi extends ViewUiBase {
  declare levelList: List;
  declare buyBtn: Button;
  declare lockImg: DisplayObject;
  declare gainBtn: Button;
  private readonly levels = new ArrayCollection<FundRow>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'GrowUpFundUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.levelList.itemRenderer = GrowUpFundItemUi;
    this.levelList.dataProvider = this.levels;
    this.button(this.buyBtn, this.buy);
    this.button(this.gainBtn, () => g.WelfareCtrl.send30114(0));
    this.aDEvtLit(GROWTH_FUND_CHANGED_EVT, this.showLevels, this);
  }

  override onShow(): void {
    super.onShow();
    this.showLevels();
    g.WelfareCtrl.send30112();
  }

  private showLevels() {
    const { m_curModel } = g.WelfareCtrl;
    const fund = m_curModel.scmd30112Data;
    if (!fund) return;
    const rows = this.levels.source = m_curModel.getFundListByType(fund.grade);
    if (!rows.length) return;
    const isBought = fund.fund_list.length > 0;
    this.buyBtn.label = isBought ? '已购买' : `${rows[0].price}元`;
    setComponentGray(this.buyBtn, !isBought, true);
    this.lockImg.visible = !isBought;
  }

  private buy() {
    const { scmd30112Data: fund } = g.WelfareCtrl.m_curModel;
    const grade = fund && g.WelfareCtrl.m_curModel.getFundConfigByType(fund.grade);
    if (grade) g.RechargeCtrl.rechargeMoney(grade.id);
  }

  override onDestroy(): void {
    disposeDataGroup(this.levelList);
    super.onDestroy();
  }
}

/** A level, and what it pays. */
export class GrowUpFundItemUi extends VRdBase<FundRow | undefined> {
  declare levelLab: Label;
  declare goodItem: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GrowUpFundItemUiSkin';
    this.slot = this.hold(Object.assign(new ItemSlot(this.goodItem), { openGridEff: false }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, level, award } = this.data;
    const fund = g.WelfareCtrl.m_curModel.getFundDataById(id);
    const reward = g.PropsCtrl.getRewardVo(award[0]);
    this.levelLab.text = `${level}级`;
    this.slot.updateData(reward && { base_id: reward.base_id, quantity: reward.quantity });
    this.slot.sImgLock(!fund);
    this.slot.setSelect(fund?.is_reward === 1);
    if (fund && !fund.is_reward && g.RoleCtrl.getRoleLv() >= level) this.slot.playEff();
  }
}
