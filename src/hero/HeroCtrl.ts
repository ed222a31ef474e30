import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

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

/** The player's heroes, and the tables that tell of all heroes. */
export class HeroCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  getHeroBaseByBaseId(baseId: number): HeroBaseRow | undefined {
    return this.m_curModel.gConfData('hero_data_json', 'heroBase')?.[baseId];
  }
}
