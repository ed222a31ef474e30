/** What the table says of a festival's archery. */
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import { getModel } from '../standing.ts';

interface Row {
  unique_id: number;
}

/** The rules, as players read them. */
interface RunRow extends Row {
  desc: string;
}

/** What a shot costs in arrows; "" for none. */
interface ShotRow extends Row {
  times: number;
  loss: '' | string[];
}

/** What an arrow costs in jade. */
interface PriceRow extends Row {
  gold_loss: string[];
}

const sheets = { runs: 1, shots: 3, prices: 4 };

const rowsOf = <One extends Row>(sheet: number, run: number): One[] =>
  Object.values(getModel().gConfData<Record<string, One>>('activity_arrow_data_json', sheet) ?? {}).filter(({ unique_id }) => unique_id === run);

export const rulesOf = (run: number): string => rowsOf<RunRow>(sheets.runs, run)[0]?.desc ?? '';

/** In arrows, of a run's n-th shot: 0 for a free one, nothing where there is none. */
export function costOfShot(run: number, times: number): number | undefined {
  const row = rowsOf<ShotRow>(sheets.shots, run).find(one => one.times === times);
  return row && (row.loss ? getRewardVo(row.loss.at(-1))?.quantity ?? 0 : 0);
}

export const priceOfArrow = (run: number): number => getRewardVo(rowsOf<PriceRow>(sheets.prices, run)[0]?.gold_loss.at(-1))?.quantity ?? 0;
