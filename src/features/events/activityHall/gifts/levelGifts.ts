/** Operations of the hall's controller: gifts for reaching levels, as long as there are some. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { levelGiftStatus } from '../goals.ts';
import { HALL_LEVEL_GIFTS_EVT } from '../DesenoActivityConst.ts';

export interface LevelGiftRow {
  lev: number;
  num: number;
  award: string[];
}

const model = () => g.DesenoActivityCtrl.getCurlModel();

export function hearLevelGifts(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19011, showGifts);
  ctrl.aNetLit(19012, ({ lev, ...taken }) => {
    const { scmd19011Data: record } = model();
    if (!ctrl.isGranted(taken) || !record) return;
    for (const gift of record.list) if (gift.lev === lev) Object.assign(gift, { status: levelGiftStatus.taken, left: gift.left - 1 });
    showGifts(record);
  });
}

function showGifts(record: Answer<19011>) {
  model().scmd19011Data = record;
  model().upLevelGiftRedFlag = record.list.some(({ status }) => status === levelGiftStatus.due);
  g.DesenoActivityCtrl.sendEvent(HALL_LEVEL_GIFTS_EVT);
  model().setNewActRed();
}

export function send19011(): void {
  g.DesenoActivityCtrl.snMsg(19011);
}
export function send19012(lev: number): void {
  g.DesenoActivityCtrl.snMsg(19012, { lev });
}

export function getUpLevelGiftList(): LevelGiftRow[] {
  return Object.values(model().gConfData<Record<string, LevelGiftRow>>('op_lev_award_data_json', 1) ?? {}).sort((one, other) => one.lev - other.lev);
}
