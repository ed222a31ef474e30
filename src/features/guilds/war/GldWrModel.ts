import { ModelBase } from '../../../core/mvc/ModelBase.ts';

interface WarSettings {
  /** Attacks that a player has in a war. */
  role_times: { value: number };
  /** What a victory brings. */
  win_award: { value: string[] };
}

interface CityRow {
  city_icon: number;
  city_name: string;
}

/** What the ranks of guilds bring in a war of several servers. */
export interface RankAwardRow {
  rank_min: number;
  rank_max: number;
  award: string[];
}

/** The tables of the war; its screens listen here. */
export class GldWrModel extends ModelBase {
  private sheet<T>(name: string): T | undefined {
    return this.gConfData<T>('guild_war_new_data_json', `guild_newwar_${name}`);
  }

  getGlbConfigs(): WarSettings | undefined {
    return this.sheet('basic');
  }

  getCityCfgs(): Record<number, CityRow | undefined> | undefined {
    return this.sheet('city');
  }

  getCityIcon(id: number): number {
    return this.getCityCfgs()?.[id]?.city_icon ?? 1;
  }

  getCityName(id: number): string {
    return this.getCityCfgs()?.[id]?.city_name ?? '';
  }

  getAwardCfgs(): Record<number, { award: string[] } | undefined> | undefined {
    return this.sheet('award');
  }

  getAwardById(id: number): { award: string[] } | undefined {
    return this.getAwardCfgs()?.[id];
  }

  getKfAwrds(): RankAwardRow[] {
    return Object.values(this.sheet<Record<string, RankAwardRow>>('rankaward') ?? {});
  }
}
