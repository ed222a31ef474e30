/** Where activities lead that have begun: each belongs to a controller, which asks for the rest, or has just a button in the city. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { ActInfo } from '../../../net/schema/activityHall.ts';
import { activityIds } from './DesenoActivityConst.ts';

/** Of the events around recruiting: each family asks in its own way. */
const recruitEvents: [ids: number[], ask: (id: number) => void][] = [
  [[801, 802, 803, 804], id => g.SwingGiftCtrl.send19031(id)],
  [[1001, 1002, 1003, 1004, 1005, 1006], id => g.SwingGiftCtrl.send19035(id)],
  [[1010], id => g.SwingGiftCtrl.send19033(id)],
  [[activityIds.feast, 1102, activityIds.beastFeast], id => g.SwingGiftCtrl.send19036(id)],
  [[1201, 1202], id => g.SwingGiftCtrl.send19040(id)],
  [[2601, 2602, 2603, 2604], id => g.SwingGiftCtrl.send19076(id)],
  [[activityIds.discounts], () => g.SwingGiftCtrl.send19074()],
  [[2801], () => g.SwingGiftCtrl.send19078()],
  [[2901], () => g.SwingGiftCtrl.send19081()],
  [[3001, 3002], id => g.SwingGiftCtrl.send19083(id)],
  [[3101], id => g.SwingGiftCtrl.send19085(id)],
  [[activityIds.newPlayers], id => g.SwingGiftCtrl.sd19088(id)],
  [[activityIds.pawnshop], id => g.SwingGiftCtrl.sd19089(id)],
  [[3501], id => g.SwingGiftCtrl.send19221(id)],
  [[3601], id => g.SwingGiftCtrl.send19170(id)],
  [[3901, 3902, 4101, 4102], id => g.SwingGiftCtrl.send19301(id)],
  [[activityIds.boss], () => g.SwingGiftCtrl.send19313()],
  [[4301], id => g.SwingGiftCtrl.send19325(id)],
  [[4401], () => g.SwingGiftCtrl.send19340()],
];

const festivals: typeof recruitEvents = [
  [[1601, activityIds.rechargeDays, 1603], () => g.MidAutumnActivityCtrl.send19150()],
  [[activityIds.heroStars], () => g.MidAutumnActivityCtrl.send19140()],
  [[activityIds.signIn, activityIds.beastSignIn], id => g.MidAutumnActivityCtrl.send19145(id)],
  [[1901, activityIds.festivalTasks, activityIds.beastTasks], id => g.MidAutumnActivityCtrl.send19155(id)],
  [[activityIds.feastTreasures, activityIds.treasures, activityIds.beastTreasures], id => g.MidAutumnActivityCtrl.send19055(id)],
];

/** Shops that take what idling finds. */
const exchanges = [activityIds.newServer, 103, 104, 105, activityIds.exchange];
/** The draw of artifacts, in whichever hall. */
const artifacts = [activityIds.artifacts, activityIds.festivalArtifacts, activityIds.beastArtifacts];

const routes: Record<number, ((activity: ActInfo) => void) | undefined> = {
  ...Object.fromEntries(exchanges.map(id => [id, () => g.DesenoActivityCtrl.send19024(id)])),
  ...Object.fromEntries([...recruitEvents, ...festivals].flatMap(([ids, ask]) => ids.map(id => [id, () => ask(id)]))),
  ...Object.fromEntries(artifacts.map(id => [id, () => g.DesenoActivityCtrl.send19071(id)])),
  [activityIds.yearBeast]: () => g.ActBsCtrl.send19201(),
  [activityIds.luckyBeast]() {
    g.PropitiousActivityCtrl.send19060();
    g.PropitiousActivityCtrl.send19063();
  },
  2301: ({ activity_id }) => g.PropitiousActivityCtrl.send19066(activity_id),
  [activityIds.levelGifts]: () => g.DesenoActivityCtrl.send19011(),
  [activityIds.taxes]: ({ activity_id }) => g.DesenoActivityCtrl.send19021(activity_id),
  [activityIds.snapUp]: ({ activity_id }) => g.DesenoActivityCtrl.send19026(activity_id),
  6: ({ activity_id }) => g.DesenoActivityCtrl.send19028(activity_id),
  [activityIds.returnHelp]: ({ activity_id }) => g.DesenoActivityCtrl.sd19096(activity_id),
  [activityIds.returning]: ({ activity_id }) => g.BackRwdCtrl.sd19350(activity_id),
  [activityIds.rechargeRank]({ status }) {
    if (status !== activityStatus.open) return g.CityCtrl.delAcivityBtn(EActivityId.rechargerank);
    g.CityCtrl.addAcivityBtn(EActivityId.rechargerank);
    g.DesenoActivityCtrl.getCurlModel().rankRechargeAct();
  },
  [activityIds.themeGifts]: ({ activity_id }) => g.DesenoActivityCtrl.send19362(activity_id),
  [activityIds.dailyStars]: ({ close_time }) => {
    showButton(EActivityId.dailyUpStar, close_time);
    // Its badge may be due before anybody opens it.
    g.DesenoActivityCtrl.send19013();
  },
  [activityIds.voucherWheel]: ({ activity_id, close_time }) => {
    showButton(EActivityId.voucherwheel, close_time);
    g.DesenoActivityCtrl.sd19363(activity_id);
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
