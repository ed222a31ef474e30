/** Operations of the arena's controller: a challenge, its three bouts, and what it has brought. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import * as DzrConst from '../DzrConst.ts';
import { slotsOf, teamsShown } from '../teams/teams.ts';

/** So long the hall shows before the result lies over it, in ms. */
const resultDelay = 100;

// ---- before it

/** Looks at somebody's teams: nothing is spent yet. */
export function sd31819(order: number, id: int64): void {
  const { DzrCtrl } = g;
  if (!DzrCtrl.mainDt) return;
  if (!DzrCtrl.mainDt.status || !DzrCtrl.opStatus()) return g.ViewMgr.showTips('活动未开启');
  if (!g.FightCtrl.gCanFight()) return;
  if (g.PropsCtrl.findGoodsNum(DzrConst.ticket) < DzrConst.price) return g.ViewMgr.showTips('演武令不足');
  DzrCtrl.snMsg(31819, { order, id });
}

export function on31819({ id, order, combat_list }: Answer<31819>): void {
  const { DzrCtrl } = g;
  Object.assign(DzrCtrl, { tzIndex: order, tzId: id });
  const roleLs = combat_list.map(({ role_id, is_atk, lev, zone_id: server, point: score, looks: look, name, embattle_list }): DzrConst.SideVo =>
    ({ role_id, is_atk, lev, server, score, look, name, ls: teamsShown(embattle_list) }));
  const show = () => DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_MATCH_PREVIEW_EVT, { id, order, roleLs });
  // While he sets his teams it stays behind them.
  if (g.ViewMgr.viewIsVisible(ViewConst.dzrTzUi)) show();
  else DzrCtrl.showViewThen(ViewConst.dzrTzUi, show, ['dzrarena.json']);
}

export function cTzUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrTzUi);
  Object.assign(g.DzrCtrl, { tzIndex: 0, tzId: undefined });
}

export function sd31802(order: number, id: int64): void {
  g.DzrCtrl.snMsg(31802, { order, id });
}

// ---- the bouts

/** It is fought: its bouts show one after another. */
export function on31803(answer: Answer<31803>): void {
  const { DzrCtrl } = g;
  if (!g.RoleCtrl.getRoleInfo()) return;
  cTzUi();
  const result = resultOf(answer);
  Object.assign(DzrCtrl, { resultDt: result, matchBouts: result.itLs, dzrFrLs: [] });
  // Where a team had no heroes there is nothing to see.
  DzrCtrl.bouts.begin(result.itLs.map(({ vid }) => vid).filter(({ dataNum }) => dataNum));
}

function resultOf(answer: Answer<31803>): DzrConst.ResultVo {
  const { s_name: lName, s_looks: lLooks, t_name: rName, t_looks: rLooks, combat_list } = answer;
  const own = g.RoleCtrl.getRoleInfo()!.rid;
  const wonBy = (side: number) => combat_list.filter(({ result }) => result === side).length;
  return {
    lName, lScore: answer.s_point, lChange: answer.s_point_change, lLooks, lLev: answer.s_lev,
    rName, rScore: answer.t_point, rChange: answer.t_point_change, rLooks, rLev: answer.t_lev,
    awardLs: answer.award.map(({ base_id, bind, num: quantity }) => ({ base_id, bind, quantity })),
    isWin: answer.all_result === (own.isEqual(answer.s_role_id) ? 1 : -1), aScore: `${wonBy(1)}：${wonBy(2)}`,
    itLs: combat_list.map(({ index: num, record_id: vid, result, fighter_list }) => {
      const [left, right] = [1, 2].map(group => fighter_list.find(one => one.group_1 === group));
      return {
        num, vid, lLooks, rLooks, lResult: result === 1, rResult: result === 2, lName: left?.name_1 ?? lName, rName: right?.name_1 ?? rName,
        lHeroLs: slotsOf(left?.hero_list_1 ?? []), rHeroLs: slotsOf(right?.hero_list_1 ?? []),
      };
    }),
  };
}

export const isStageEmpty = (): boolean => g.DzrCtrl.bouts.isEmpty;

/** The ladder has asked for a bout: its report follows, or is refused. */
export function on14318({ res, record_id }: Answer<14318>): void {
  const { DzrCtrl } = g;
  const bout = res ? DzrCtrl.matchBouts.find(({ vid }) => vid.isEqual(record_id)) : undefined;
  if (bout) DzrCtrl.dzrFrLs = [...DzrCtrl.dzrFrLs, bout];
  DzrCtrl.bouts.answered(!!res);
}

/** Which bout it is, and how those before it went: as soon as the scene shows, for that closes all other screens. */
export function opFRUi(): void {
  const { DzrCtrl } = g;
  if (DzrCtrl.bouts.isOn) DzrCtrl.showViewThen(ViewConst.dzrFrUi, () => DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_BOUTS_EVT, DzrCtrl.dzrFrLs), ['dzrarena.json']);
}

/** A bout has ended. Who went elsewhere meanwhile stays there, and only sees the result. */
export function remainStage(): void {
  const { DzrCtrl } = g;
  if (g.FightCtrl.isUnwatched) {
    DzrCtrl.bouts.forget();
    opResuiltUi();
  } else if (DzrCtrl.bouts.isOn) {
    DzrCtrl.bouts.goOn();
  } else {
    DzrCtrl.lookVdEnd();
  }
}

// ---- after it

/** There is no more to see. */
export function finishFight(): void {
  g.MainCtrl.returnFromBattle();
  g.DzrCtrl.opDzrUi(() => g.Schedule.timesCall(resultDelay, 1, opResuiltUi));
}

export function opResuiltUi(): void {
  const { DzrCtrl } = g;
  const { resultDt: result } = DzrCtrl;
  if (result) g.FightCtrl.openResult(ViewConst.dzrRUi, () => DzrCtrl.sendEvent(DzrConst.THREE_TEAMS_RESULT_EVT, result), ['dzrarena.json']);
}

export function cResuiltUi(): void {
  g.DzrCtrl.closeView(ViewConst.dzrRUi);
  g.DzrCtrl.resultDt = undefined;
}

export function cBackBtn(): void {
  cResuiltUi();
  g.DzrCtrl.opDzrUi();
}
