import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { getSpecialTime2 } from '../../../core/utils/time.ts';
import type { ActInfo, DailyUpStarGIftInfo } from '../../../net/schema/events/activityHall.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DrawTable } from '../halls/draws/DrawTable.ts';
import type { HallModel } from '../halls/HallModel.ts';
import {
  ACTIVITY_CHANGED_EVT, ACTIVITY_HALL_BADGES_EVT, activityIds, NEW_SERVER_HALL_BADGES_EVT, tabType, xianShiActIconTabTypeArr,
} from './DesenoActivityConst.ts';
import type { StageEvent } from './gifts/rankEvents.ts';
import { bandsIn, type RankBand, targetsIn } from './goals.ts';
import { begin, showCommonButton } from './routes.ts';
import { checkDesenoActivityOpen } from './tabs.ts';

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

  /** The shops of exchanges, by their activities. */
  readonly scmd19024_dic = new Map<number, Answer<19024>>();

  // ---- gifts and rewards
  /** Gifts for levels, for the weekend; packs of the week, by their activities. */
  scmd19011Data?: Answer<19011>;
  scmd31501Data?: Answer<31501>;
  readonly scmd19026_dic = new Map<number, Answer<19026>>();
  /** Rewards for recharging: in the first days, by days, and by amounts. */
  scmd19329Data?: Answer<19329>;
  scmd19101Data?: Answer<19101>;
  readonly scmd19028_dic = new Map<number, Answer<19028>>();
  /** How often taxes were levied, by activities; and how often other things were done. */
  readonly scmd19021Data = new Map<number, Answer<19021>>();
  readonly stageRecords = new Map<StageEvent, Answer<19043>>();
  // what of them can be taken
  upLevelGiftRedFlag = false;
  weekendGiftRed = false;
  zzlcRed = false;
  amassChargeDaysRedFlag = false;

  // ---- the draws: what is known of each, whether it has something to do, and its table
  scmd30607Data?: Answer<30607>;
  scmd30611Data?: Answer<30611>;
  scmd19305Data?: Answer<19305>;
  scmd19071Data?: Answer<19071>;
  pjSetsRed = false;
  chargerRed = false;
  tgysRed = false;
  readonly wishes = new DrawTable('point_hero_data_json', { runs: 1, library: 2, chances: 5, settings: 6 });
  readonly swords = new DrawTable('horse_draw_data_json', { runs: 1, library: 2, chances: 5, settings: 6 });
  readonly restrictions = new DrawTable('activity_jade_draw_data_json', { runs: 2, library: 3, chances: 6, settings: 1 });
  readonly artifacts = new DrawTable('activity_artifact_data_json', { runs: 1, library: 2, chances: 5 });

  // ---- the server's list

  /** All of it. What was listed and no longer is has ended unheard. */
  scmd19002Handler({ activity_list }: Answer<19002>): void {
    const gone = [...this.activity_status_dic.keys()].filter(id => !activity_list.some(one => one.activity_id === id));
    this.activity_status_dic.clear();
    for (const one of activity_list) this.activity_status_dic.set(one.activity_id, one);
    for (const one of activity_list) begin(one);
    for (const id of gone) this.tellChange(id);
    this.checkHalls();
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
    this.checkHalls();
  }

  private tellChange(id: number) {
    // What is over leaves its hall.
    if (!this.getActDat(id)) this.getAcModel(0, id);
    showCommonButton(id);
    this.sendEvent(ACTIVITY_CHANGED_EVT, id);
  }

  private checkHalls() {
    this.checkNewActIsOpen();
    this.checkXianShiActOpen();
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
    for (const records of [this.scmd19024_dic, this.scmd19026_dic, this.scmd19028_dic, this.scmd19021Data, this.stageRecords]) records.clear();
    this.scmd19011Data = this.scmd31501Data = this.scmd19329Data = this.scmd19101Data = undefined;
    this.upLevelGiftRedFlag = this.weekendGiftRed = this.zzlcRed = this.amassChargeDaysRedFlag = false;
    this.scmd30607Data = this.scmd30611Data = this.scmd19305Data = this.scmd19071Data = undefined;
    this.pjSetsRed = this.chargerRed = this.tgysRed = false;
  }

  // ---- the halls

  /** The hall for new servers has its button as long as the activity that opens it. */
  private checkNewActIsOpen() {
    const end = this.getActDat(activityIds.newServer)?.close_time ?? 0;
    if (end <= g.NetMgr.getTime()) return g.CityCtrl.delAcivityBtn(EActivityId.newAct);
    g.CityCtrl.addAcivityBtn(EActivityId.newAct);
    g.CityCtrl.setAcivityBtnTime(EActivityId.newAct, end);
  }

  /** This one has its button while any of its tabs is open. */
  checkXianShiActOpen(): boolean {
    const isOpen = xianShiActIconTabTypeArr.some(checkDesenoActivityOpen);
    if (isOpen) g.CityCtrl.addAcivityBtn(EActivityId.LimitedTimeActivities);
    else g.CityCtrl.delAcivityBtn(EActivityId.LimitedTimeActivities);
    // It may have come after its mark.
    if (isOpen) this.lightButton();
    return isOpen;
  }

  private lightButton() {
    g.CityCtrl.setAcivityBtnRed(EActivityId.LimitedTimeActivities, xianShiActIconTabTypeArr.some(tab => this.isTabRed(tab)));
  }

  /** Whether a tab has something to do. */
  isTabRed(tab: number): boolean {
    const reds: Record<number, boolean> = {
      [tabType.pjSetis]: this.pjSetsRed, [tabType.charger]: this.chargerRed, [tabType.tgys]: this.tgysRed, [tabType.weekendActivity]: this.weekendGiftRed,
      [tabType.upLevelGift]: this.upLevelGiftRedFlag, [tabType.zzlc]: this.zzlcRed, [tabType.taxes]: g.DesenoActivityCtrl.getTaxesRed(activityIds.taxes),
    };
    return !!reds[tab] && checkDesenoActivityOpen(tab);
  }

  setRed(): void {
    this.lightButton();
    this.sendEvent(ACTIVITY_HALL_BADGES_EVT);
  }

  /** The same of the hall for new servers. */
  setNewActRed(): void {
    g.CityCtrl.setAcivityBtnRed(EActivityId.newAct, [tabType.upLevelGift, tabType.zzlc, tabType.taxes].some(tab => this.isTabRed(tab)));
    this.sendEvent(NEW_SERVER_HALL_BADGES_EVT);
  }

  /** The hall that shows an activity. It leaves those where it was before. */
  getAcModel(entrance: number, id: number): HallModel | undefined {
    const halls: HallModel[] = [g.SwingGiftCtrl, g.MidAutumnActivityCtrl, g.PropitiousActivityCtrl].map(({ m_curModel }) => m_curModel);
    const hall = halls[entrance - 1];
    for (const one of halls) if (one !== hall && one.getStatusById(id)) one.setActivity(id, false);
    return hall;
  }

  /** Who has paid most is reckoned anew each day. */
  rankRechargeAct(): void {
    const rank = this.getActDat(activityIds.rechargeRank);
    if (rank) g.CityCtrl.setAcivityBtnTime(EActivityId.rechargerank, Math.min(rank.end_time, getSpecialTime2(24)));
  }

  // ---- the table

  private get rows(): ActivityRow[] {
    return Object.values(this.gConfData<Record<string, ActivityRow>>('activity_data_json', 2) ?? {});
  }

  /** Of one run. */
  getAcCfg(run: number): ActivityRow | undefined {
    return this.gConfData<Record<string, ActivityRow>>('activity_data_json', 2)?.[run];
  }

  getAcCfg2(entrance: number, id: number): ActivityRow | undefined {
    return this.rows.find(row => row.entrance === entrance && row.activity_id === id);
  }

  /** Of a run that has ranks. */
  getRkAwrdDt(id: number): RankRewardVo[] | undefined {
    const { rules2 } = this.getAcCfg(id) ?? {};
    return rules2 === undefined ? undefined : bandsIn(rules2).map(band => ({ ...band, rewardList: this.getRewardDataByKey(band.rewardKey)?.award ?? [] }));
  }

  /** Of a run that rewards goals. */
  getTargetRewardDataById(id: number): { client_value: number; id: number; award: string[] }[] | undefined {
    const { rules } = this.getAcCfg(id) ?? {};
    return rules === undefined ? undefined : targetsIn(rules).map(target => ({ ...target, award: this.getRewardDataByKey(target.id)?.award ?? [] }));
  }

  getRewardDataByKey(key: number): { award: string[] } | undefined {
    return this.gConfData<Record<string, { award: string[] }>>('activity_data_json', 3)?.[key];
  }
}
