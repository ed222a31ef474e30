import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** What a range of ranks brings. */
export interface RankBand {
  lower: number;
  upper: number;
  award: string[];
}

/** Of guilds: it depends on the level of the world, and on the boss. */
export interface GroupBand extends RankBand {
  world_lev_lower: number;
  world_lev_upper: number;
  unit_id: number;
}

interface Sheets {
  1: Record<string, { snatch_rate: number } | undefined>;
  2: Record<string, GroupBand>;
  3: Record<string, RankBand>;
}

/** The tables of the great boss. */
export class GldBsModel extends ModelBase {
  private sheet<Name extends keyof Sheets>(name: Name): Sheets[Name] | undefined {
    return this.gConfData<Sheets[Name]>('guild_boss_data_json', name);
  }

  /** `snatch_rate`: the share that a snatch takes of somebody's score, in ten-thousandths. */
  get getBaseInfo(): { snatch_rate: number } | undefined {
    return this.sheet(1)?.[1];
  }

  get getGroupRankReward(): GroupBand[] {
    return Object.values(this.sheet(2) ?? {});
  }

  get getSingleRankReward(): RankBand[] {
    return Object.values(this.sheet(3) ?? {});
  }
}
