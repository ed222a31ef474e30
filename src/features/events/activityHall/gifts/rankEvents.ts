/** Operations of the hall's controller: activities that count one kind of play, reward so much of it, and rank the players by it. */
import { activityStatus } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import type { Board } from '../../../contests/rankings/RankModel.ts';
import {
  activityIds, HALL_ADVENTURE_REWARDS_EVT, HALL_BOUNTY_REWARDS_EVT, HALL_MAZE_REWARDS_EVT, HALL_QUICK_BATTLE_REWARDS_EVT,
  HALL_TAX_REWARDS_EVT,
} from '../DesenoActivityConst.ts';
import { goalStatus } from '../goals.ts';

/** So often brings a reward. */
export interface TaxRow {
  id: number;
  activity_id: number;
  name: string;
  client_value: number;
  award: string[];
  /** What leads to where it is done, an `EType`. */
  type: number;
}

interface Band {
  rank1: number;
  rank2: number;
  award: string[];
}

type Stages = Answer<19043>;

const table = 'activity_tax_data_json';
const model = () => g.DesenoActivityCtrl.getCurlModel();

// ---- how often taxes were levied

export function hearTaxes(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19021, showTaxes);
  ctrl.aNetLit(19022, ({ activity_id, tax_times }) => {
    const record = model().scmd19021Data.get(activity_id);
    if (record) showTaxes({ ...record, tax_times });
  });
  ctrl.aNetLit(19023, ({ activity_id, task_id, ...taken }) => {
    const record = model().scmd19021Data.get(activity_id);
    if (ctrl.isGranted(taken) && record) showTaxes({ ...record, task_list: [...record.task_list, { task_id }] });
  });
}

function showTaxes(record: Answer<19021>) {
  model().scmd19021Data.set(record.activity_id, record);
  g.DesenoActivityCtrl.sendEvent(HALL_TAX_REWARDS_EVT, record.activity_id);
  model().setNewActRed();
}

export function send19021(activity_id: number = activityIds.taxes): void {
  g.DesenoActivityCtrl.snMsg(19021, { activity_id });
}
export function send19023(activity_id: number, task_id: number): void {
  g.DesenoActivityCtrl.snMsg(19023, { activity_id, task_id });
}

export function getTaxesList(activity: number): TaxRow[] {
  const rows = Object.values(model().gConfData<Record<string, TaxRow>>(table, 2) ?? {});
  return rows.filter(({ activity_id }) => activity_id === activity).sort((one, other) => one.id - other.id);
}

/** A `goalStatus`. */
export function getTaxesStatus({ id, activity_id, client_value }: TaxRow): number {
  const record = model().scmd19021Data.get(activity_id);
  if (record?.task_list.some(({ task_id }) => task_id === id)) return goalStatus.taken;
  return (record?.tax_times ?? 0) >= client_value ? goalStatus.due : goalStatus.open;
}

export const getTaxesRed = (activity: number): boolean =>
  model().checkActIsOpen(activity) && getTaxesList(activity).some(row => getTaxesStatus(row) === goalStatus.due);

// ---- the others: quick battles, bounties, the maze, the adventure

/** What each is asked by, and tells; its board; and the run whose row of the table says what ranks bring. */
export const stageEvents = {
  quick: { ask: 19043, changed: 19044, take: 19045, told: HALL_QUICK_BATTLE_REWARDS_EVT, board: RankType.quick },
  travel: { ask: 19046, changed: 19047, take: 19048, told: HALL_BOUNTY_REWARDS_EVT, board: RankType.travel },
  fire: { ask: 19049, changed: 19050, take: 19051, told: HALL_MAZE_REWARDS_EVT, board: RankType.expedition, run: 1_003_001 },
  maoxian: { ask: 19068, changed: 19069, take: 19070, told: HALL_ADVENTURE_REWARDS_EVT, board: RankType.maoxian, run: 1_005_008 },
} as const;

export type StageEvent = keyof typeof stageEvents;
const kinds = Object.keys(stageEvents) as StageEvent[];

export function hearStageEvents(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  for (const kind of kinds) {
    const { ask, changed, take } = stageEvents[kind];
    ctrl.aNetLit(ask, record => showStages(kind, record));
    ctrl.aNetLit(changed, ({ times, list }) => {
      const record = model().stageRecords.get(kind);
      if (record) showStages(kind, { ...record, times, list });
    });
    ctrl.aNetLit(take, ({ times, ...taken }) => {
      const record = model().stageRecords.get(kind);
      if (!ctrl.isGranted(taken) || !record) return;
      for (const stage of record.list) if (stage.times === times) stage.status = goalStatus.taken;
      showStages(kind, record);
    });
  }
}

function showStages(kind: StageEvent, record: Stages) {
  model().stageRecords.set(kind, record);
  g.DesenoActivityCtrl.sendEvent(stageEvents[kind].told);
  model().setRed();
}

export function askStages(kind: StageEvent, activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(stageEvents[kind].ask, { activity_id });
}
export function takeStage(kind: StageEvent, activity_id: number, times: number): void {
  g.DesenoActivityCtrl.snMsg(stageEvents[kind].take, { activity_id, times });
}

const isStageRed = (kind: StageEvent) => (activity: number): boolean => {
  const record = model().stageRecords.get(kind);
  return record?.activity_id === activity && model().getActivityStatus(activity) !== activityStatus.close2
    && record.list.some(({ status }) => status === goalStatus.due);
};
export const getQuickRed = isStageRed('quick');
export const getTravelRed = isStageRed('travel');
export const getFireRed = isStageRed('fire');
export const getMaoXianRed = isStageRed('maoxian');

// ---- what ranks bring: the board is asked for first

const viewOf = (board: number) => (): void => {
  g.DesenoActivityCtrl.awaitedBoard = board;
  g.RankCtrl.send15001(board);
};
export const openTaxesRankAwardView = viewOf(RankType.taxes);
export const openQuickRankAwardView = viewOf(RankType.quick);
export const openTravelRankAwardView = viewOf(RankType.travel);
export const openFireRankAwardView = viewOf(RankType.expedition);
export const openMaoXianRankAwardView = viewOf(RankType.maoxian);

/** The rankings hand over each board that has come: it opens a view only for who has asked. */
const receiver = (type: number, bandsOf: () => Band[] | undefined) => (board: Board): void => {
  if (g.DesenoActivityCtrl.awaitedBoard !== type || board.type !== type) return;
  g.DesenoActivityCtrl.awaitedBoard = undefined;
  const rwLs = bandsOf()?.map(({ rank1, rank2, award }) => ({ rank1, rank2, rwDtLs: g.PropsCtrl.getRewardVoList(award).flatMap(one => one ?? []) }));
  if (!rwLs) return;
  const { self_rank: rank } = board;
  const myLt = rwLs.filter(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2).flatMap(({ rwDtLs }) => rwDtLs);
  g.RankRwCtrl.opRankRw({ descTxt: '排行奖励将在活动结束后通过邮件发放', rank, rwLs, myLt });
};

const bandsOfRun = (kind: StageEvent, run?: number) => (): Band[] | undefined =>
  model().getRkAwrdDt(run ?? model().stageRecords.get(kind)?.unique_id ?? 0)?.map(({ rewardList: award, ...band }) => ({ ...band, award }));

export const sSjRRwDt = receiver(RankType.taxes, () => Object.values(model().gConfData<Record<string, { lower: number; upper: number; award: string[] }>>(table, 3) ?? {})
  .map(({ lower: rank1, upper: rank2, award }) => ({ rank1, rank2, award })));
export const sKsRRwDt = receiver(RankType.quick, bandsOfRun('quick'));
export const sYlRRwDt = receiver(RankType.travel, bandsOfRun('travel'));
export const sHsRRwDt = receiver(RankType.expedition, bandsOfRun('fire', stageEvents.fire.run));
export const sMxRRwDt = receiver(RankType.maoxian, bandsOfRun('maoxian', stageEvents.maoxian.run));
