/** Operations of the hall's controller: packs of which each can be bought so often in a week. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { HALL_WEEKLY_PACKS_EVT } from '../DesenoActivityConst.ts';

export interface SnapUpRow {
  id: number;
  activity_id: number;
  /** What is paid for. */
  gift_id: number;
  name: string;
  price: number;
  old_price: number;
  purchase_time: number;
  award: string[];
  lev: number;
  open_day: number;
  sort: number;
}

const table = 'activity_gift_snap_up_data_json';
/** The band that holds for days that are in none. */
const lastBand = 2;

const model = () => g.DesenoActivityCtrl.getCurlModel();

export function hearSnapUp(): void {
  g.DesenoActivityCtrl.aNetLit(19026, showPacks);
  g.DesenoActivityCtrl.aNetLit(19027, ({ activity_id, shop_id, num }) => {
    const record = model().scmd19026_dic.get(activity_id);
    if (record) showPacks({ ...record, buy_list: [...record.buy_list.filter(one => one.shop_id !== shop_id), { shop_id, num }] });
  });
}

function showPacks(record: Answer<19026>) {
  model().scmd19026_dic.set(record.activity_id, record);
  g.DesenoActivityCtrl.sendEvent(HALL_WEEKLY_PACKS_EVT, record.activity_id);
}

export function send19026(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19026, { activity_id });
}

/** Those that the player is offered on the server's day. */
export function getGiftSnapUpConfigList(): SnapUpRow[] {
  const bands = model().gConfData<Record<string, { lower: number; upper: number; gift_id_list: string }>>(table, 1) ?? {};
  const rows = model().gConfData<Record<string, SnapUpRow>>(table, 2) ?? {};
  const today = g.NetMgr.getTheServerDay();
  const band = Object.values(bands).findLast(({ lower, upper }) => lower <= today && today <= upper) ?? bands[lastBand];
  return band.gift_id_list.split(',').flatMap(id => rows[id] ?? [])
    .filter(({ lev, open_day }) => lev <= g.RoleCtrl.getRoleLv() && (open_day || 0) <= today);
}

/** How often a pack was bought this week. */
export const getSnapUpTimes = ({ activity_id, gift_id }: SnapUpRow): number =>
  model().scmd19026_dic.get(activity_id)?.buy_list.find(({ shop_id }) => shop_id === gift_id)?.num ?? 0;
