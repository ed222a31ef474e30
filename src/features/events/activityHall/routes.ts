/** Where activities lead that have begun: each belongs to a controller, which asks for the rest, or has just a button in the city. */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { ActInfo } from '../../../net/schema/activityHall.ts';
import { activityIds } from './DesenoActivityConst.ts';

const routes: Record<number, ((activity: ActInfo) => void) | undefined> = {
  [activityIds.discounts]: () => g.SwingGiftCtrl.send19074(),
  [activityIds.returning]: ({ activity_id }) => g.BackRwdCtrl.sd19350(activity_id),
  [activityIds.themeGifts]: ({ activity_id }) => g.DesenoActivityCtrl.send19362(activity_id),
  [activityIds.dailyStars]: ({ close_time }) => {
    showButton(EActivityId.dailyUpStar, close_time);
    // Its badge may be due before anybody opens it.
    g.DesenoActivityCtrl.send19013();
  },
  [activityIds.devilSea]: ({ close_time }) => {
    showButton(EActivityId.devilsea, close_time);
    g.DevilSeaCtrl.toRequestServerData();
    g.DevilSeaCtrl.updateDevilSeaHallRed();
  },
};

/** An activity has come into the list. */
export function begin(activity: ActInfo): void {
  showCommonButton(activity.activity_id);
  routes[activity.activity_id]?.(activity);
}

/** Beside packs of 仙元 the city alone tells that they bring more. */
export function showCommonButton(id: number): void {
  if (id !== activityIds.crystalRebate) return;
  const model = g.DesenoActivityCtrl.getCurlModel();
  if (model.checkActIsOpen(id)) showButton(EActivityId.voucherrebate, model.getActDat(id)!.close_time);
  else g.CityCtrl.delAcivityBtn(EActivityId.voucherrebate);
}

function showButton(button: number, end: number) {
  g.CityCtrl.addAcivityBtn(button);
  g.CityCtrl.setAcivityBtnTime(button, end);
}
