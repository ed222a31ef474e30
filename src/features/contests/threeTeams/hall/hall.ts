/** Operations of the arena's controller: its hall, with rivals, the best three, boxes and the ranking. */
import { g } from '../../../../core/g.ts';
import { kfTabType } from '../../../../core/lists/ShopConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { getRewardVoList, type RewardVo } from '../../../../ui/item/rewards.ts';
import * as DzrConst from '../DzrConst.ts';
import type { Band } from '../DzrModel.ts';

const { figureKind, hallPage } = DzrConst;

/** The kind of reminder that leads here. */
const reminder = 5;
/** The goods that are tickets. */
const tickets = 701001;
/** The titles of the first three. */
const titles = [3000105, 3000214, 3000412];
/** From the first of these ranks to the last one a second team may be hidden. */
const lastOfBest = 20;

// ---- screens

/** Who can't enter hears from when he can. `then` follows as soon as it stands. */
export function opDzrUi(then?: () => void): void {
  if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.DZR)) return;
  putOutReminder();
  const isOpen = g.ViewMgr.viewIsVisible(ViewConst.dzrUi);
  g.DzrCtrl.showViewThen(ViewConst.dzrUi, () => {
    if (!isOpen) g.DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_SHOW_PAGE_EVT, hallPage.arena);
    if (typeof then === 'function') then();
  }, ['dzrarena.json', 'dzrarena/slzzBg.jpg']);
}

function putOutReminder() {
  if (g.CityCtrl.gHasTsDt(reminder)) g.CityCtrl.sd11204(reminder);
}

export function cDzrUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrUi);
}

/** One of the five buttons: the defence, records, what ranks bring, the shop, and the ranking. */
export function clickBtn(index: number): void {
  const { DzrCtrl } = g;
  if (index === 1) {
    DzrCtrl.opCbUi();
    DzrCtrl.snMsg(31808);
    DzrCtrl.tellRecords(false);
    putOutReminder();
  }
  if (index === 0) DzrCtrl.opFsUi();
  if (index === 2) opRankRw();
  if (index === 3) g.ShopCtrl.openShopKfUi(kfTabType.dzr);
  if (index === 4) opRankUi();
}

/** The rules. */
export function clickGth(): void {
  const { DzrCtrl } = g;
  g.ETCtrl.opETdescUi([7801, 7803, 7805].map(key => ({ title: DzrCtrl.gLang(key), desc: DzrCtrl.gLang(key + 1) })));
}

/** Sells tickets. */
export function cAddBtn(): void {
  g.ShopCtrl.openQuickBuyView(tickets);
}

// ---- what shows there

export function sendEvt(): void {
  g.DzrCtrl.isDlFlg = true;
  getUiDt(hallPage.arena);
}

/** Asks for a page. */
export function getUiDt(page: number): void {
  if (page === hallPage.arena) g.DzrCtrl.snMsg(31801);
  else g.DzrCtrl.snMsg(31811);
}

export function on31801(answer: Answer<31801>): void {
  const { DzrCtrl } = g;
  const { my_rank_lev: myRank, status, open_time, end_time } = answer;
  DzrCtrl.dzrRzRed = answer.log_read_st === 0;
  DzrCtrl.maxHide = myRank >= 1 && myRank <= lastOfBest ? 2 : 1;
  DzrCtrl.mainDt = {
    index: hallPage.arena, myScore: answer.point, hRank: answer.history_top_pos, myRank, status, time: status ? end_time : open_time, tNum: answer.total_num,
    lpNum: g.PropsCtrl.findGoodsNum(DzrConst.ticket), goodsLs: rewardsAt(myRank), awardLs: answer.target_awards, itLs: answer.enemy_list.map(rivalOf),
  };
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_HALL_EVT, DzrCtrl.mainDt);
  if (DzrCtrl.isDlFlg && !g.ViewMgr.viewIsVisible(ViewConst.dzrUi)) getUiDt(hallPage.best);
  else DzrCtrl.udRed();
  DzrCtrl.isDlFlg = false;
}

const rivalOf = ({ index, id, is_robot, name, point: score, zone_id: server, fc, looks }: Answer<31805>['enemy_list'][number]): DzrConst.RivalVo =>
  ({ type: figureKind.rival, index, id, is_robot, name, score, server, fc, looks });

/** When it ends, or opens; -1 while that isn't known. */
export function getOpenTime(): number {
  const { time = 0 } = g.DzrCtrl.mainDt ?? {};
  return time > g.NetMgr.getTime() ? time : -1;
}

/** What is told of a page while another one shows is out of date. */
const pageOf = (page: number) => g.DzrCtrl.mainDt?.index === page ? g.DzrCtrl.mainDt : undefined;

/** Other rivals. */
export function sd31804(): void {
  g.DzrCtrl.snMsg(31804);
}

export function on31805({ enemy_list }: Answer<31805>): void {
  const hall = pageOf(hallPage.arena);
  if (!hall) return;
  hall.itLs = enemy_list.map(rivalOf);
  g.DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_FIGURES_EVT, hall.itLs);
}

export function on31816({ total_num }: Answer<31816>): void {
  const { DzrCtrl } = g;
  if (DzrCtrl.mainDt) DzrCtrl.mainDt.tNum = total_num;
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_CHALLENGES_TODAY_EVT, total_num);
}

export function on31821({ point, my_rank_lev }: Answer<31821>): void {
  const { DzrCtrl } = g;
  if (!DzrCtrl.mainDt) return;
  Object.assign(DzrCtrl.mainDt, { myScore: point, myRank: my_rank_lev });
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_STANDING_EVT, point, my_rank_lev);
}

/** There are more tickets in the bag, or fewer. */
export function upItems({ base_id, quantity }: { base_id: number; quantity: number }): void {
  const { DzrCtrl } = g;
  if (base_id !== DzrConst.ticket) return;
  if (DzrCtrl.mainDt) DzrCtrl.mainDt.lpNum = quantity;
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_TICKETS_EVT, quantity);
}

// ---- daily boxes

/** Shows what the box for so many challenges holds. */
export function lookBox(num: number): void {
  const rewards = getRewardVoList(g.DzrCtrl.m_curModel.gTRward(num)?.award);
  if (!rewards.length) return;
  g.GlobalCtrl.showBoxPreviewAward(rewards.flatMap(one => one ? { itemId: one.base_id, count: one.quantity, data: g.PropsCtrl.getItemDataConfigByBaseId(one.base_id) } : []));
}

/** Opens it. */
export function sd31806(num: number): void {
  g.DzrCtrl.snMsg(31806, { num });
}

export function on31806(answer: Answer<31806>): void {
  const { DzrCtrl } = g;
  const hall = pageOf(hallPage.arena);
  if (!DzrCtrl.isGranted(answer) || !hall) return;
  for (const box of hall.awardLs) if (box.num === answer.num) box.status = answer.status;
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_BOXES_EVT, hall.awardLs);
  DzrCtrl.udRed();
}

// ---- the best three

export function on31811({ top_rank_list }: Answer<31811>): void {
  const { DzrCtrl } = g;
  const { mainDt } = DzrCtrl;
  if (!mainDt) return;
  mainDt.index = hallPage.best;
  const champions = top_rank_list.map(({ index, rank, id, name, zone_id: server, fc, thumb_num: num, is_thumb, looks }, place): DzrConst.ChampionVo =>
    ({ type: figureKind.champion, index, rank, id, name, server, fc, num, isMb: is_thumb === 1, ch: titles[place], looks }));
  // The first one stands in the middle.
  mainDt.itLs = champions.length < titles.length ? champions : [2, 1, 3].flatMap(rank => champions.find(one => one.rank === rank) ?? []);
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_HALL_EVT, mainDt);
  DzrCtrl.udRed(true);
}

/** Worships one of them. */
export function sd31812(_index: number, rank: number, id: int64): void {
  g.DzrCtrl.snMsg(31812, { rank, id });
}

export function on31812(answer: Answer<31812>): void {
  const { DzrCtrl } = g;
  const hall = pageOf(hallPage.best);
  if (!DzrCtrl.isGranted(answer) || !hall) return;
  hall.itLs = hall.itLs.map(one => one.type === figureKind.champion && one.rank === answer.rank ? { ...one, isMb: true, num: one.num + 1 } : one);
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_FIGURES_EVT, hall.itLs);
  DzrCtrl.udRed(true);
}

// ---- ranks

const bands = () => Object.values(g.DzrCtrl.m_curModel.gRankRw() ?? {});
const rewardsOf = ({ award }: Band) => getRewardVoList(award).filter(one => one !== null);

/** What a rank brings. */
function rewardsAt(rank: number): RewardVo[] {
  return bands().filter(({ low, up }) => low <= rank && rank <= up).flatMap(rewardsOf);
}

export function opRankRw(): void {
  const { mainDt } = g.DzrCtrl;
  if (!mainDt) return;
  const rwLs = bands().map(band => ({ rank1: band.low, rank2: band.up, rwDtLs: rewardsOf(band) }));
  g.RankRwCtrl.opRankRw({ descTxt: '结算奖励将在周六23:00通过邮件发放', rank: mainDt.myRank, rwLs, myLt: rewardsAt(mainDt.myRank) });
}

export function opRankUi(): void {
  g.DzrCtrl.showViewThen(ViewConst.dzrRank, () => g.DzrCtrl.snMsg(31813), ['dzrarena.json']);
}

export function closeRankUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrRank);
}

export function on31813(answer: Answer<31813>): void {
  const { DzrCtrl } = g;
  if (!DzrCtrl.isGranted(answer)) return;
  DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_RANKING_EVT, {
    sRank: answer.my_rank, mRank: answer.my_max_rank, sFg: answer.my_fc, sName: answer.my_name, score: answer.my_point,
    sHead: { id: g.RoleCtrl.getRoleInfo()?.rid, level: answer.my_lev, looks: answer.my_looks },
    rankLs: answer.rank_list.map(({ rank, id, name, zone_id: ser, guild_name, fc: fight, point: score, lev: level, looks }) =>
      ({ rank, name, ser, gld: guild_name || '暂无', fight, score, head: { id, level, looks } })),
  });
}
