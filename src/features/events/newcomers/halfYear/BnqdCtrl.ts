import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { type BnqdInfoVo, HALF_YEAR_GIFT_EVT, HALF_YEAR_GIFT_TAKEN_EVT } from './BnqdConst.ts';

/** Only tells. */
export class BnqdModel extends ModelBase {}

/** The level from which the gift has a badge. */
const badgeLevel = 50;

/** A gift that everybody can take once, in the week in which the zone is half a year old. */
export class BnqdCtrl extends CtrlBase<BnqdModel> {
  override m_curModel = new BnqdModel();
  /** None until the server has told it. */
  private gift?: BnqdInfoVo;

  override regNetLit(): void {
    this.aNetLit(19360, this.recvGift);
    this.aNetLit(19361, this.recvTaken);
  }

  override reqDataBeforeEnter(): void {
    this.send19360();
  }

  override clearCtrlState(): void {
    this.gift = undefined;
  }

  /** The week may be over. */
  override newDay(): void {
    if (this.gift && this.gift.eTime <= g.NetMgr.getTime()) g.CityCtrl.delAcivityBtn(EActivityId.halfGift);
  }

  showBnqdUi(): void {
    if (this.gift) this.showView(ViewConst.bnqdUi, ['bnqd.json']);
  }

  get redStatus(): boolean {
    return this.gift?.rewSta === 0 && g.RoleCtrl.getRoleLv() >= badgeLevel;
  }

  // ---- the server

  send19360(): void {
    this.snMsg(19360);
  }

  send19361(): void {
    this.snMsg(19361);
  }

  private recvGift({ end_time, status, reward_status, gift }: Answer<19360>) {
    const giftList = gift.map(({ base_id, quantity }) => ({ baseId: base_id, name: g.PropsCtrl.getItemNameByBaseId(base_id), num: quantity }));
    this.gift = { eTime: end_time, status, rewSta: reward_status, giftList };
    this.sendEvent(HALF_YEAR_GIFT_EVT, this.gift, this.redStatus);
    g.CityCtrl.addAcivityBtn(EActivityId.halfGift);
    g.CityCtrl.setAcivityBtnRed(EActivityId.halfGift, this.redStatus);
    g.CityCtrl.setAcivityBtnTime(EActivityId.halfGift, end_time);
  }

  private recvTaken({ res, msg }: Answer<19361>) {
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
    if (this.gift) this.gift.rewSta = 1;
    this.sendEvent(HALF_YEAR_GIFT_TAKEN_EVT);
    g.CityCtrl.delAcivityBtn(EActivityId.halfGift);
  }
}
