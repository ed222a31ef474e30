/** Where activities lead that have begun: each belongs to a controller, which asks for the rest, or has just a button in the city. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { ActInfo } from '../../../net/schema/events/activityHall.ts';
import { activityIds, exchangeIds } from './DesenoActivityConst.ts';

/** Of the events around recruiting: each family asks in its own way. Those without a name have no page. */
const recruitEvents: [ids: number[], ask: (id: number) => void][] = [
  [[activityIds.festivalMarket, activityIds.feastMarket, activityIds.otherMarket, activityIds.beastMarket], id => g.SwingGiftCtrl.send19031(id)],
  [[
    activityIds.festivalPacks, activityIds.feastPacks, activityIds.otherPacks, activityIds.morePacks, 1005, activityIds.beastPacks,
  ], id => g.SwingGiftCtrl.send19035(id)],
  [[1010], id => g.SwingGiftCtrl.send19033(id)],
  [[activityIds.feast, 1102, activityIds.beastFeast], id => g.SwingGiftCtrl.send19036(id)],
  [[activityIds.feastPayments, activityIds.festivalPayments], id => g.SwingGiftCtrl.send19040(id)],
  [[
    activityIds.feastArtifactPacks, activityIds.artifactPacks, activityIds.moreArtifactPacks, activityIds.beastArtifactPacks,
  ], id => g.SwingGiftCtrl.send19076(id)],
  [[activityIds.discounts], () => g.SwingGiftCtrl.send19074()],
  [[2801], () => g.SwingGiftCtrl.send19078()],
  [[activityIds.risingStars], () => g.SwingGiftCtrl.send19081()],
  [[activityIds.feastSkins, activityIds.skins], id => g.SwingGiftCtrl.send19083(id)],
  [[activityIds.archery], id => g.SwingGiftCtrl.send19085(id)],
  [[activityIds.newPlayers], id => g.SwingGiftCtrl.sd19088(id)],
  [[activityIds.pawnshop], id => g.SwingGiftCtrl.sd19089(id)],
  [[activityIds.treasureDig], id => g.SwingGiftCtrl.send19221(id)],
  [[activityIds.numberDraw], id => g.SwingGiftCtrl.send19170(id)],
  [[activityIds.feastRarities, activityIds.rarities, activityIds.jade, 4102], id => g.SwingGiftCtrl.send19301(id)],
  [[activityIds.boss], () => g.SwingGiftCtrl.send19313()],
  [[activityIds.spending], id => g.SwingGiftCtrl.send19325(id)],
  [[activityIds.chosenRecruit], () => g.SwingGiftCtrl.send19340()],
];

const festivals: typeof recruitEvents = [
  [[1601, activityIds.rechargeDays, 1603], () => g.MidAutumnActivityCtrl.send19150()],
  [[activityIds.heroStars], () => g.MidAutumnActivityCtrl.send19140()],
  [[activityIds.signIn, activityIds.beastSignIn], id => g.MidAutumnActivityCtrl.send19145(id)],
  [[activityIds.feastTasks, activityIds.festivalTasks, activityIds.beastTasks], id => g.MidAutumnActivityCtrl.send19155(id)],
  [[activityIds.feastTreasures, activityIds.treasures, activityIds.beastTreasures], id => g.MidAutumnActivityCtrl.send19055(id)],
];

/** They count one kind of play. */
const stageEvents: typeof recruitEvents = [
  [[1301], id => g.DesenoActivityCtrl.askStages('quick', id)],
  [[1401], id => g.DesenoActivityCtrl.askStages('travel', id)],
  [[1501], id => g.DesenoActivityCtrl.askStages('fire', id)],
  [[2401], id => g.DesenoActivityCtrl.askStages('maoxian', id)],
];

/** The draw of artifacts, in whichever hall. */
const artifacts = [activityIds.artifacts, activityIds.festivalArtifacts, activityIds.beastArtifacts];

const routes: Record<number, ((activity: ActInfo) => void) | undefined> = {
  ...Object.fromEntries(exchangeIds.map(id => [id, () => g.DesenoActivityCtrl.send19024(id)])),
  ...Object.fromEntries([...recruitEvents, ...festivals, ...stageEvents].flatMap(([ids, ask]) => ids.map(id => [id, () => ask(id)]))),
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
