/** Operations of the ladder's controller: what was fought, and what the player has reached. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import type { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import * as KfLolConst from '../KfLolConst.ts';
import { heroesOf } from '../matches/matching.ts';

// ---- matches

/** Asks for the latest matches of a contest, by `matchType`. */
export function gKfCbLogData(type: number): void {
  g.KfLolCtrl.snMsg(14307, { type });
}

export function rv14307({ type, list }: Answer<14307>): void {
  const { KfLolCtrl } = g;
  const tier = KfLolCtrl.scmd14301 && KfLolCtrl.getDanInfo(KfLolCtrl.scmd14301.level);
  if (!tier) return;
  KfLolCtrl.sendEvent(KfLolConst.LADDER_MATCH_LOG_EVT, { type, danName: tier.name, danIconKey: tier.prefix, list: list.map(one => ({ ...one, type })) });
}

/** Asks for the bouts of one of them. */
export function send14308(type: number, id: int64): void {
  g.KfLolCtrl.snMsg(14308, { type, id });
}

export function rv14308({ his_list }: Answer<14308>): void {
  const itemList = his_list.map(({ loop: boutNum, time, record_id: videoId, role_list }): KfLolConst.KfLolBoutVo => ({
    boutNum, time, videoId, sides: role_list.map(side => (
      { name: side.name, teamNum: side.index, power: side.fc, isWon: side.result === 1, heroList: heroesOf(side) })),
  }));
  const [name1 = '', name2 = ''] = itemList.at(-1)?.sides.map(({ name }) => name) ?? [];
  const wonBy = (side: number) => itemList.filter(({ sides }) => sides[side]?.isWon).length;
  g.KfLolCtrl.showViewThen(ViewConst.kfCombatVideoUi, () => g.KfLolCtrl.sendEvent(
    KfLolConst.LADDER_MATCH_BOUTS_EVT, { name1, name2, scoreLab: `${wonBy(0)}：${wonBy(1)}`, itemList }), ['kfLol.json']);
}

// ---- what the player has reached

export function openKfZJUi(): void {
  g.KfLolCtrl.showView(ViewConst.kfLolZhanJiUi, ['kfLol.json']);
}

/** Asks what that is: ever on page 0, in a season on page 1. */
export function gKfZJData(page: number, season = g.KfLolCtrl.selZJSea): void {
  if (page) g.KfLolCtrl.snMsg(14315, { season_id: season });
  else g.KfLolCtrl.snMsg(14314);
}

export function rv14314(record: Answer<14314>): void {
  g.KfLolCtrl.sendEvent(KfLolConst.LADDER_RECORD_EVT, { page: 0, seasonNum: 1, minSeasonNum: 1, maxSeasonNum: 1, txtList: linesOf(record) });
}

export function rv14315(record: Answer<14315>): void {
  const { KfLolCtrl } = g;
  if (!KfLolCtrl.scmd14301) return;
  KfLolCtrl.selZJSea = record.season_id;
  KfLolCtrl.sendEvent(KfLolConst.LADDER_RECORD_EVT, {
    page: 1, seasonNum: record.season_id, minSeasonNum: 1, maxSeasonNum: KfLolCtrl.scmd14301.season_id, txtList: linesOf(record),
  });
}

const [green, amber] = ['#3A9878', '#B87302'];

function linesOf(record: Answer<14314>): string[] {
  const tier = (level: number) => g.KfLolCtrl.m_curModel.getDanName(level) || '无';
  const share = (won: number, lost: number) => `${won + lost && Math.floor(100 * won / (won + lost))}%`;
  const { regular_win, regular_fail, king_win, king_fail } = record;
  const lines: [name: string, value: string | number, colour: string][] = [
    ['当前段位', tier(record.level), green], ['当前积分', record.point, amber],
    ['历史最高段位', tier(record.max_level), green], ['历史最高积分', record.max_point, amber],
    ['常规赛胜场', regular_win, green], ['仙尊赛胜场', king_win, amber],
    ['常规赛胜率', share(regular_win, regular_fail), green], ['仙尊赛胜率', share(king_win, king_fail), amber],
    ['单场最高伤害', record.max_dmg.dataNum, green], ['最大连胜场数', record.max_win_streak, amber],
  ];
  return lines.map(([name, value, colour]) => `${name}：${HtmlUtil.color(value, colour)}`);
}
