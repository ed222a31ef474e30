/** Operations of the hall's controller: rewards for recharging, by amounts and by days. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { HALL_RECHARGE_AMOUNTS_EVT, HALL_RECHARGE_DAYS_EVT, NEW_SERVER_RECHARGES_EVT } from '../DesenoActivityConst.ts';
import { goalStatus } from '../goals.ts';

interface RewardRow {
  id: number;
  award: string[];
}

/** So many days earn a reward, in some rounds. */
interface DaysRow extends RewardRow {
  cycle_start: number;
  cycle_end: number;
  day: number;
}

/** So many yuan do. */
interface AmountRow extends RewardRow {
  value: number;
}

const model = () => g.DesenoActivityCtrl.getCurlModel();
const byId = (one: RewardRow, other: RewardRow) => one.id - other.id;

export function hearRecharges(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19329, showNewServer);
  ctrl.aNetLit(19330, ({ total }) => {
    const { scmd19329Data: ladder } = model();
    if (!ladder) return;
    ladder.total = total;
    for (const tier of ladder.acc_list) if (!tier.status && tier.cost <= total) tier.status = goalStatus.due;
    showNewServer(ladder);
  });
  ctrl.aNetLit(19331, ({ task_id, ...taken }) => {
    const { scmd19329Data: ladder } = model();
    if (!ctrl.isGranted(taken) || !ladder) return;
    for (const tier of ladder.acc_list) if (tier.task_id === task_id) tier.status = goalStatus.taken;
    showNewServer(ladder);
  });

  ctrl.aNetLit(19101, showDays);
  ctrl.aNetLit(19102, ({ days }) => {
    const { scmd19101Data: record } = model();
    if (record) showDays({ ...record, days });
  });
  ctrl.aNetLit(19103, ({ id, ...taken }) => {
    const { scmd19101Data: record } = model();
    if (ctrl.isGranted(taken) && record) showDays({ ...record, reward_his: [...record.reward_his, { id }] });
  });

  ctrl.aNetLit(19028, showAmounts);
  ctrl.aNetLit(19029, ({ activity_id, acc_charge }) => {
    const record = model().scmd19028_dic.get(activity_id);
    if (record) showAmounts({ ...record, acc_charge });
  });
  ctrl.aNetLit(19030, ({ activity_id, task_id, ...taken }) => {
    const record = model().scmd19028_dic.get(activity_id);
    if (ctrl.isGranted(taken) && record) showAmounts({ ...record, task_list: [...record.task_list, { task_id }] });
  });
}

export function send19329(): void {
  g.DesenoActivityCtrl.snMsg(19329);
}
export function send19331(task_id: number): void {
  g.DesenoActivityCtrl.snMsg(19331, { task_id });
}
export function send19101(): void {
  g.DesenoActivityCtrl.snMsg(19101);
}
export function send19103(id: number): void {
  g.DesenoActivityCtrl.snMsg(19103, { id });
}
export function send19028(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19028, { activity_id });
}
export function send19030(activity_id: number, task_id: number): void {
  g.DesenoActivityCtrl.snMsg(19030, { activity_id, task_id });
}

// ---- by amounts, while the server is new

function showNewServer(ladder: Answer<19329>) {
  model().scmd19329Data = ladder;
  if (!ladder.status) return;
  model().zzlcRed = ladder.acc_list.some(({ status }) => status === goalStatus.due);
  g.DesenoActivityCtrl.sendEvent(NEW_SERVER_RECHARGES_EVT);
  model().setNewActRed();
}

// ---- by days

/** The rewards of a round. */
export function getAmassChargeDaysConfigList(cycle: number): DaysRow[] {
  const rows = Object.values(model().gConfData<Record<string, DaysRow>>('acc_day_charge_data_json', 1) ?? {});
  return rows.filter(({ cycle_start, cycle_end }) => cycle_start <= cycle && cycle <= cycle_end).sort(byId);
}

export const getAmassChargeDaysAwardStatus = (id: number): boolean => !!model().scmd19101Data?.reward_his.some(one => one.id === id);

/** A `goalStatus`. */
export function getAmassChargeDaysStatus({ id, day }: DaysRow): number {
  if (getAmassChargeDaysAwardStatus(id)) return goalStatus.taken;
  return (model().scmd19101Data?.days ?? 0) >= day ? goalStatus.due : goalStatus.open;
}

function showDays(record: Answer<19101>) {
  model().scmd19101Data = record;
  model().amassChargeDaysRedFlag = getAmassChargeDaysConfigList(record.cycle).some(row => getAmassChargeDaysStatus(row) === goalStatus.due);
  g.DesenoActivityCtrl.sendEvent(HALL_RECHARGE_DAYS_EVT);
  model().setRed();
}

export const getJiTianHaoLiRed = (): boolean => model().amassChargeDaysRedFlag;

// ---- by amounts, at any time

/** Those of the server's day. */
export function getAmassChargeConfigList(): AmountRow[] {
  const bands = Object.values(model().gConfData<Record<string, { lower: number; upper: number; task_id_list: string }>>('activity_acc_charge_data_json', 1) ?? {});
  const today = g.NetMgr.getTheServerDay();
  const ids = bands.findLast(({ lower, upper }) => lower <= today && today <= upper)?.task_id_list.split(',') ?? [];
  return ids.flatMap(id => model().gConfData<Record<string, AmountRow>>('activity_acc_charge_data_json', 2)?.[id] ?? []).sort(byId);
}

export function getAmassChargeStatus(activity: number, { id, value }: AmountRow): number {
  const record = model().scmd19028_dic.get(activity);
  if (record?.task_list.some(({ task_id }) => task_id === id)) return goalStatus.taken;
  return (record?.acc_charge ?? 0) >= value ? goalStatus.due : goalStatus.open;
}

function showAmounts(record: Answer<19028>) {
  model().scmd19028_dic.set(record.activity_id, record);
  g.DesenoActivityCtrl.sendEvent(HALL_RECHARGE_AMOUNTS_EVT, record.activity_id);
  model().setRed();
}
