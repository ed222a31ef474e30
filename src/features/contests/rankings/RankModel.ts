import { g, tell } from '../../../core/g.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { worshipBoards } from './boards.ts';
import { RANKING_BOARD_EVT, RANKING_BOARDS_WORSHIPPED_EVT, RANKING_SUMMARY_EVT, RankType } from './RankConst.ts';

/** A page of a board, and how the player stands on it. */
export type Board = Answer<15001>;

/** What everybody may take once somebody on the server was the first to reach it. */
export interface FirstReachRow {
  id: number;
  /** Its board. */
  type: number;
  desc: string;
  award: string[];
}

/** The row of the table of constants that says how many leaders may be worshipped on a day. */
const worshipsOfDay = 8;

/** The modes that are handed their board beside the event. */
const owners: Record<number, ((board: Board) => unknown) | undefined> = {
  [RankType.taxes]: board => tell('DesenoActivityCtrl', 'sSjRRwDt', board),
  [RankType.quick]: board => tell('DesenoActivityCtrl', 'sKsRRwDt', board),
  [RankType.expedition]: board => tell('DesenoActivityCtrl', 'sHsRRwDt', board),
  [RankType.travel]: board => tell('DesenoActivityCtrl', 'sYlRRwDt', board),
  [RankType.maoxian]: board => tell('DesenoActivityCtrl', 'sMxRRwDt', board),
  [RankType.adventure]: board => g.AdvCtrl.getAdvDt(board),
  [RankType.fairyland]: board => g.DailyDungeonCtrl.gFaData(board),
};

/** The boards as they last came, and whose leaders were worshipped today. */
export class RankModel extends ModelBase {
  rankDataDic: Record<number, Board | undefined> = {};
  worship_dic: Record<number, boolean | undefined> = {};
  private readonly m_rankRewardDataTypeArrDic: Record<number, FirstReachRow[] | undefined> = {};

  getRankDataByType(type: number): Board | undefined {
    return this.rankDataDic[type];
  }

  /** What a board rewards, by ascending ids; nothing if it rewards nothing. */
  getRankRewardTypeArr(type: number): FirstReachRow[] | undefined {
    const rows = this.gConfData<Record<string, FirstReachRow>>('rank_data_json', 'rankRewardData');
    if (rows) this.m_rankRewardDataTypeArrDic[type] ??= Object.values(rows).filter(row => row.type === type).sort(compareUp('id'));
    return this.m_rankRewardDataTypeArrDic[type]?.length ? this.m_rankRewardDataTypeArrDic[type] : undefined;
  }

  // ---- worship

  getCanWorship(type: number): boolean {
    return !!this.rankDataDic[type]?.list.length && !this.worship_dic[type] && !this.getIsMaxWorship();
  }

  getIsMaxWorship(): boolean {
    return this.getCurWorshipCount() >= (this.gConfData('const_define_data_json', 1)?.[worshipsOfDay]?.data ?? 0);
  }

  getCurWorshipCount(): number {
    return worshipBoards.filter(type => this.worship_dic[type]).length;
  }

  // ---- what the controller hears from the server

  scmd15001Handler(board: Board): void {
    const { type } = board;
    this.rankDataDic[type] = board;
    this.worship_dic[type] = board.is_worship === 1;
    owners[type]?.(board);
    this.showBadge();
    this.sendEvent(RANKING_BOARD_EVT, board);
  }

  scmd15005Handler({ type_list }: Answer<15005>): void {
    this.worship_dic = Object.fromEntries(type_list.map(({ type }) => [type, true]));
    this.showBadge();
    this.sendEvent(RANKING_BOARDS_WORSHIPPED_EVT);
  }

  scmd15006Handler({ type }: Answer<15006>): void {
    const board = this.rankDataDic[type];
    if (board) this.scmd15001Handler(Object.assign(board, { is_worship: 1 }));
  }

  scmd15008Handler(summary: Answer<15008>): void {
    this.sendEvent(RANKING_SUMMARY_EVT, summary);
  }

  /** On the city's button. */
  showBadge(): void {
    g.CityCtrl.setActBtnRed(EActType.rank, g.RankCtrl.getRankRed());
  }
}
