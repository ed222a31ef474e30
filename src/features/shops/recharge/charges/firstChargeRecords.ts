/** Operations of the recharges' model: how far the player is with the tiers of the first charge. */
import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { dayOfPurchase } from '../../../../core/utils/time.ts';
import type { FirstChargeInfo } from '../../../../net/schema/shops/recharge.ts';
import type { RechargeAwardRow } from '../RechargeModel.ts';

const model = () => g.RechargeCtrl.m_curModel;
const tiers = () => Object.entries(model().getNewFirstChargeCfg()).map(([type, row]) => ({ type: Number(type), ...row }));

/** What a tier pays on the days after it was bought. */
export function getFcRewards(type: number): RechargeAwardRow[] {
  const { award_id = '' } = model().getNewFirstChargeCfg()[type] ?? {};
  return award_id.split(',').flatMap(id => model().getRechargeAwardConfig(id) ?? []);
}

export function setFcData(list: readonly FirstChargeInfo[]): void {
  model().fcDatDic = new Map(list.map(one => [one.type, one]));
}

/** A daily reward is taken. */
export function setFcRewardId(type: number, reward_id: number): void {
  const taken = getFCInfoByType(type)?.reward_ids;
  if (taken && !taken.some(one => one.reward_id === reward_id)) taken.push({ reward_id });
}

/** None of a tier that was never bought. */
export function getFCInfoByType(type: number): FirstChargeInfo | undefined {
  return model().fcDatDic.get(type);
}

export function fcIsBought(type: number): boolean {
  return !!getFCInfoByType(type)?.time;
}

export function fcHasAllBuy(): boolean {
  return tiers().every(({ type }) => fcIsBought(type));
}

export function isGetAllDayRewardByType(type: number): boolean {
  return (getFCInfoByType(type)?.reward_ids.length ?? 0) === getFcRewards(type).length;
}

export function fcRewardAllGet(): boolean {
  return tiers().every(({ type }) => isGetAllDayRewardByType(type));
}

/** Whether a daily reward can be taken now. */
export function getDayState(type: number, rewardId: number): boolean {
  const bought = getFCInfoByType(type);
  const row = getFcRewards(type).find(({ id }) => id === rewardId);
  return !!bought?.time && !!row && !bought.reward_ids.some(one => one.reward_id === rewardId) && dayOfPurchase(bought.time) >= row.day;
}

export function checkFcRedByType(type: number): boolean {
  return getFcRewards(type).some(({ id }) => getDayState(type, id));
}

export function checkFCRed(): boolean {
  return tiers().some(({ type }) => checkFcRedByType(type));
}

/** The city's button goes once everything is bought and taken, and the screen with it. */
export function updateFCActBtnState(): void {
  if (fcHasAllBuy() && fcRewardAllGet()) {
    g.RechargeCtrl.closeFirstChargeView();
    g.CityCtrl.delAcivityBtn(EActivityId.newfirstCharge);
  } else {
    g.CityCtrl.addAcivityBtn(EActivityId.newfirstCharge);
  }
  updateNFCActBtnRed();
}

export function updateNFCActBtnRed(): void {
  if (g.CityCtrl.isHasShow(EActivityId.newfirstCharge)) g.CityCtrl.setAcivityBtnRed(EActivityId.newfirstCharge, checkFCRed());
}
