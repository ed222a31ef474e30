import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { ActInfo, DailyUpStarGIftInfo } from '../../../net/schema/activityHall.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { UPDATE_ACTIVITY_SINGLE_EVT } from './DesenoActivityConst.ts';
import { bandsIn, type RankBand } from './goals.ts';
import { begin, showCommonButton } from './routes.ts';

/** An activity, as the table of activities describes it: one run of it, or all where no start is given. */
interface ActivityRow {
  id: number;
  activity_id: number;
  /** The hall that shows it. */
  entrance?: number;
  start_time?: number;
  condition?: { lev: number };
  /** What it asks for, as "[{1,0,520101},{2,30,520102}]". */
  rules?: string;
  /** What its ranks bring, written in the same way. */
  rules2?: string;
}

/** What ranks from one to another bring. */
export interface RankRewardVo extends RankBand {
  rewardList: string[];
}

const isClosed = ({ status }: ActInfo) => status === activityStatus.close || status === activityStatus.close2;

/** The activities that the server lists, and their table. */
export class DesenoActivityModel extends ModelBase {
  private readonly activity_status_dic = new Map<number, ActInfo>();
  /** The goals of today's star-up, by the keys of their rewards. */
  readonly dailyUSGiftDic = new Map<number, DailyUpStarGIftInfo>();

  // ---- the server's list

  /** All of it. What was listed and no longer is has ended unheard. */
  scmd19002Handler({ activity_list }: Answer<19002>): void {
    const gone = [...this.activity_status_dic.keys()].filter(id => !activity_list.some(one => one.activity_id === id));
    this.activity_status_dic.clear();
    for (const one of activity_list) this.activity_status_dic.set(one.activity_id, one);
    for (const one of activity_list) begin(one);
    for (const id of gone) this.tellChange(id);
  }

  /** What has changed in it. */
  scmd19003Handler({ activity_list }: Answer<19003>): void {
    for (const one of activity_list) {
      const { activity_id: id } = one;
      const isKnown = this.activity_status_dic.has(id);
      if (isClosed(one)) this.activity_status_dic.delete(id);
      else this.activity_status_dic.set(id, one);
      if (isKnown) this.tellChange(id);
      else if (!isClosed(one)) begin(one);
    }
  }

  private tellChange(id: number) {
    showCommonButton(id);
    this.sendEvent(UPDATE_ACTIVITY_SINGLE_EVT, id);
  }

  getActDat(id: number): ActInfo | undefined {
    return this.activity_status_dic.get(id);
  }

  getActEndTime(id: number): number {
    return this.getActDat(id)?.end_time ?? 0;
  }

  /** Closed too for who hasn't reached its level. */
  getActivityStatus(id: number): number {
    const record = this.getActDat(id);
    if (!record) return activityStatus.close2;
    const row = this.rows.find(one => one.activity_id === id && (!one.start_time || one.start_time === record.start_time));
    return (row?.condition?.lev ?? 0) > g.RoleCtrl.getRoleLv() ? activityStatus.close2 : record.status;
  }

  checkActIsOpen(id: number): boolean {
    return this.getActivityStatus(id) !== activityStatus.close2;
  }

  clearCtrlState(): void {
    this.activity_status_dic.clear();
    this.dailyUSGiftDic.clear();
  }

  // ---- the table

  private get rows(): ActivityRow[] {
    return Object.values(this.gConfData<Record<string, ActivityRow>>('activity_data_json', 2) ?? {});
  }

  getAcCfg2(entrance: number, id: number): ActivityRow | undefined {
    return this.rows.find(row => row.entrance === entrance && row.activity_id === id);
  }

  /** Of a run that has ranks. */
  getRkAwrdDt(id: number): RankRewardVo[] | undefined {
    const { rules2 } = this.rows.find(row => row.id === id) ?? {};
    return rules2 === undefined ? undefined : bandsIn(rules2).map(band => ({ ...band, rewardList: this.getRewardDataByKey(band.rewardKey)?.award ?? [] }));
  }

  getRewardDataByKey(key: number): { award: string[] } | undefined {
    return this.gConfData<Record<string, { award: string[] }>>('activity_data_json', 3)?.[key];
  }
}
