import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DrawTable } from '../halls/draws/DrawTable.ts';
import { HallModel } from '../halls/HallModel.ts';

/** A task of a festival, as its table describes it. */
export interface FestivalTaskRow {
  title: string;
  desc: string;
  /** The way to where it is done, by its key; 0 for none. */
  link: number;
  award: Record<string, { base_id: number; num: number }>;
}

/** What the festivals' shop sells for lanterns. */
export interface LanternGoodsRow {
  id: number;
  /** Those treasures with which it comes. */
  unique_id: number;
  award: string[];
  price: { quantity: number }[];
  /** How often it can be bought; 0 for always. */
  purchase_times: number;
  level: number;
  /** 1 for a bargain. */
  value: number;
}

/** What is known of the festivals' events, by the message that tells it. */
export class MidAutumnActivityModel extends HallModel {
  /** Heroes to raise to some stars. */
  scmd19140Data?: Answer<19140>;
  /** The sign-in, recharging on several days, tasks. */
  scmd19145Data?: Answer<19145>;
  scmd19150Data?: Answer<19150>;
  scmd19155Data?: Answer<19155>;
  /** Treasures, and what was bought in their shop. */
  scmd19055Data?: Answer<19055>;
  scmd19058Data?: Answer<19058>;

  readonly treasures = new DrawTable('activity_east_han_data_json', { runs: 1, library: 2, chances: 5 });

  constructor() {
    super(EActivityId.zhongqiuActivity);
  }

  getActivityAchieveTaskConfig(id: number): FestivalTaskRow | undefined {
    return this.gConfData<Record<string, FestivalTaskRow>>('activity_active_task_data_json', 1)?.[id];
  }

  getKitRecruitShopList(treasures: number): LanternGoodsRow[] {
    const rows = this.gConfData<Record<string, LanternGoodsRow>>('activity_east_han_data_json', 6) ?? {};
    return Object.values(rows).filter(row => row.unique_id === treasures).sort(compareUp('id'));
  }

  /** How often goods were bought; nothing for never. */
  getScmdShopInfo(id: number): Answer<19058>['buy_list'][number] | undefined {
    return this.scmd19058Data?.buy_list.find(({ shop_id }) => shop_id === id);
  }

  override clearCtrlState(): void {
    super.clearCtrlState();
    this.scmd19140Data = this.scmd19145Data = this.scmd19150Data = this.scmd19155Data = undefined;
    this.scmd19055Data = this.scmd19058Data = undefined;
  }
}
