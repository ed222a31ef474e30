import type { AttributeMap } from '../core/role/AttrNameConst.ts';
import { TrinketTables } from './TrinketTables.ts';

/** What a hero is, whatever its level. */
export interface HeroBaseRow {
  name: string;
  /** The faction. */
  realm: number;
  /** 1 output, 2 control, 3 tank, 4 support. */
  career: number;
  /** What it is good at, in a few words. */
  position: string;
  /** 1 to 4. */
  quality: number;
  /** The stars with which it comes, and the most that it can have. */
  star: number;
  max_star: number;
  /** 1: too precious to be given up unasked. */
  is_core: number;
  /** 1: the handbook lists it. */
  manual: number;
  normal_skill: number;
  anger_skill: number;
  attr: AttributeMap;
  /** How it looks and what it does in the idle campaign. */
  hangup_modelId?: number;
  hangup_skill?: number;
}

export interface TalentRow {
  level: number;
  dec: string;
  /** How it reads once the hero is awakened, where that changes it. */
  wake_dec?: string;
  /** 1: it shows in battles, and has a mark. */
  performance?: number;
  /** All that the talents up to this one give. */
  attr: AttributeMap;
}

/** The talent that a stage or a star opens. */
export interface TalentLevelRow {
  stage: number;
  level: number;
}

/** A look that a hero can wear; its own is number 0. */
export interface SkinRow {
  hero_id: number;
  skin_id: number;
  item_id: number;
  /** 0: for good. */
  time: number;
  name: string;
  title_name: string;
  att_txt: string;
}

/** The tables of heroes; every event of theirs is told here. */
export class HeroModel extends TrinketTables {
  getHeroBaseData(): Record<string, HeroBaseRow> | undefined {
    return this.gConfData('hero_data_json', 'heroBase');
  }

  /** By 100 * hero + talent level. */
  getHeroTalentData(): Record<string, TalentRow> {
    return this.rows('talent', 'talent');
  }

  /** By 10 * star + stage. */
  getHeroTanlentLevData(): Record<string, TalentLevelRow> {
    return this.rows('talent', 'talent_level');
  }

  /** The skin that an item holds. */
  gSkinCfg2(itemId: number): SkinRow | null {
    return Object.values(this.rows<SkinRow>('skin', 'skin')).find(row => row.item_id === itemId) ?? null;
  }
}
