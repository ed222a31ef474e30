/** Operations of the hall's controller: a dress that is offered for a few days; skins for sale; and the notice that first purchases count anew. */
import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { HALL_DRESS_OFFER_EVT, HALL_SKIN_OFFERS_EVT } from '../DesenoActivityConst.ts';

/** The dress, as its popup shows it. */
export interface DressOffer {
  /** It can be bought; it was. */
  isOp: boolean;
  isChg: boolean;
  eTime: number;
  /** A battle with it, and what is paid for it. */
  cdId: number;
  chgId: number;
  itemLs: { base_id: number; quantity: number }[];
}

export type SkinOffer = Answer<19336>['skin_list'][number];

export function hearDresses(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(20305, answer => ctrl.isGranted(answer) && showOffer(answer));
  ctrl.aNetLit(19231, () => ctrl.showView(ViewConst.sfResetUi));
  ctrl.aNetLit(19336, answer => {
    if (!ctrl.isGranted(answer)) return;
    ctrl.skinLs = answer.skin_list.toSorted((one, other) => other.is_buy - one.is_buy || one.sort - other.sort);
    sSkinRealm(ctrl.pRealm);
  });
}

export function sd20305(): void {
  g.DesenoActivityCtrl.snMsg(20305);
}
/** The popup stands. */
export const exeXsFsn = sd20305;

export function opXsFsn(): void {
  g.DesenoActivityCtrl.showView(ViewConst.xsFsn);
}

/** The city has its button until it is bought. */
function showOffer({ is_charge, is_open, end_time, record_id, charge_id, item_list }: Answer<20305>) {
  const isChg = is_charge === 1;
  const offer: DressOffer = {
    isOp: is_open === 1 && !isChg, isChg, eTime: end_time, cdId: record_id, chgId: charge_id,
    itemLs: item_list.map(({ item_id: base_id, item_num: quantity }) => ({ base_id, quantity })),
  };
  if (offer.isOp) {
    g.CityCtrl.addAcivityBtn(EActivityId.xsFsn);
    g.CityCtrl.setAcivityBtnTime(EActivityId.xsFsn, end_time);
  } else {
    g.CityCtrl.delAcivityBtn(EActivityId.xsFsn);
  }
  g.DesenoActivityCtrl.sendEvent(HALL_DRESS_OFFER_EVT, offer);
}

export function clkBuy(chargeId: number): void {
  g.RechargeCtrl.rechargeMoney(chargeId);
}

export function playVdo(record: number): void {
  g.FightCtrl.showBattle(new int64(0, record), opXsFsn);
  g.DesenoActivityCtrl.closeView(ViewConst.xsFsn);
}

// ---- skins for sale

/** Who pays for a skin again before the first payment has come would pay twice. */
const patience = 15_000;

export function sd19336(): void {
  g.DesenoActivityCtrl.pRealm = 0;
  g.DesenoActivityCtrl.snMsg(19336);
}

/** Shows those of one realm, or with 0 all. */
export function sSkinRealm(realm: number): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.pRealm = realm;
  if (ctrl.skinLs) ctrl.sendEvent(HALL_SKIN_OFFERS_EVT, ctrl.skinLs.filter(one => !realm || one.realm === realm));
}

export function chkSkin({ items }: SkinOffer): void {
  const row = items[1] && g.PropsCtrl.getItemDataConfigByBaseId(items[1].base_id);
  if (row) g.HeroCtrl.openSkinShowUi(row);
}

export function buySkin({ gift_id, has_hero }: SkinOffer): void {
  const { DesenoActivityCtrl: ctrl } = g;
  const pay = () => g.RechargeCtrl.rechargeMoney(gift_id);
  if (!has_hero) return g.AlertCtrl.confirm(ctrl.gLang(552), pay);
  if (ctrl.buyDis) return g.ViewMgr.showTips(ctrl.gLang(551));
  ctrl.buyDis = true;
  g.Schedule.onceCall(patience, () => ctrl.buyDis = false, ctrl);
  pay();
}
