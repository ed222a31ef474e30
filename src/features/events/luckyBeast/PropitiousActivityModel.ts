import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { HallModel } from '../halls/HallModel.ts';

/** A run: how much copper and silver it takes, and its rules. */
export interface BeastRunRow {
  unique_id: number;
  copper_upper: number;
  sliver_upper: number;
  desc: string;
}

/** A level of the beast: what fills it, 0 at the top, and the treasure for reaching it. */
export interface BeastLevelRow {
  unique_id: number;
  lev: number;
  contribution: number;
  award: string[];
}

/** The ranks from `lower` to `upper`, and what their guilds' members get. */
export interface GuildRankRow {
  unique_id: number;
  id: number;
  lower: number;
  upper: number;
  award: string[];
}

/** Something in the shop: `cost_score` is its price, `limit_num` how often it can be bought; 0: always. */
export interface BeastGoodsRow {
  unique_id: number;
  shop_id: number;
  award: string[];
  cost_score: { quantity: number }[];
  limit_num: number;
  activity_id: number;
  /** 1: it's a bargain. */
  value: number;
  level: number;
}

/** The lucky beast of the player's guild, and the hall of events that has its name. */
export class PropitiousActivityModel extends HallModel {
  /** The beast, its lucky bag, and its shop. */
  scmd19060Data?: Answer<19060>;
  scmd19063Data?: Answer<19063>;
  scmd19066Data?: Answer<19066>;

  constructor() {
    super(EActivityId.propitiousActivity);
  }

  override clearCtrlState(): void {
    super.clearCtrlState();
    this.scmd19060Data = this.scmd19063Data = this.scmd19066Data = undefined;
  }

  /** What was told of a level's treasure, or of goods. */
  getScmd19060ItemData(lev: number): Answer<19060>['buy_list'][number] | undefined {
    return this.scmd19060Data?.buy_list.find(one => one.lev === lev);
  }
  getScmdShopInfo(shopId: number): Answer<19066>['shop_list'][number] | undefined {
    return this.scmd19066Data?.shop_list.find(one => one.shop_id === shopId);
  }

  // ---- the table

  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('activity_luck_beast_data_json', sheet) ?? {});
  }

  getActivityConfigById(run?: number): BeastRunRow | undefined {
    return this.rows<BeastRunRow>(1).find(({ unique_id }) => unique_id === run);
  }

  getlevConfigByLev(run: number, lev: number): BeastLevelRow | undefined {
    return this.rows<BeastLevelRow>(2).find(row => row.unique_id === run && row.lev === lev);
  }

  getRankConfigList(run?: number): GuildRankRow[] {
    return this.rows<GuildRankRow>(5).filter(({ unique_id }) => unique_id === run).sort(compareUp('id'));
  }

  getRankConfigByRank(run: number | undefined, rank: number): GuildRankRow | undefined {
    return this.getRankConfigList(run).find(({ lower, upper }) => lower <= rank && rank <= upper);
  }

  getPropitiousShopList(run: number): BeastGoodsRow[] | undefined {
    return g.RoleCtrl.getRoleInfo() && this.rows<BeastGoodsRow>(6).filter(({ unique_id }) => unique_id === run).sort(compareUp('shop_id'));
  }

  getPropitiousShopConfig(shopId: number): BeastGoodsRow | undefined {
    return this.rows<BeastGoodsRow>(6).find(({ shop_id }) => shop_id === shopId);
  }
}
