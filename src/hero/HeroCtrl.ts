import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import type { Answer } from '../net/schema/index.ts';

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

type SentHero = Answer<12064>['hero_list'][number];
type Attributes = SentHero['attr_list'];

/** The player's heroes, and the tables that tell of all heroes. */
export class HeroCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  getHeroBaseByBaseId(baseId: number): HeroBaseRow | undefined {
    return this.m_curModel.gConfData('hero_data_json', 'heroBase')?.[baseId];
  }

  /** A hero as the server sends it, as the game knows it. One of another player brings what that player's guild adds. */
  get20001Data({ wake_lev, dragon_vein_status, attr_list, ...hero }: SentHero, _isOwn = true, more: Attributes = []) {
    return { ...hero, wakeLev: wake_lev, isDgn: !!dragon_vein_status, attr_list: [...attr_list, ...more] };
  }
}
