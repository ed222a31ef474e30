import { TrinketTables } from './TrinketTables.ts';

/** What a hero is, whatever its level. */
export interface HeroBaseRow {
  name: string;
  /** The faction. */
  realm: number;
  career: number;
  /** How it looks and what it does in the idle campaign. */
  hangup_modelId: number;
  hangup_skill: number;
  normal_skill: number;
}

/** The tables of heroes; every event of theirs is told here. */
export class HeroModel extends TrinketTables {
  getHeroBaseData(): Record<string, HeroBaseRow> | undefined {
    return this.gConfData('hero_data_json', 'heroBase');
  }
}
