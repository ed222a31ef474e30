import { keyedBy, marriageLine } from '../../../core/utils/data.ts';
import type { GrowthSheets } from './kinds/growth.ts';
import type { ReturnSheets } from './resolve/returns.ts';
import type { SealSheets } from './resolve/sealReturns.ts';
import type {
  AdviceRow, CareerStageRow, CareerStarRow, DestinyRow, GodPowerRow, HeroBaseRow, LevelRow, ResonanceRow, SkinRow, StageRow, StarRow, StrategyRow, SuperStarRow,
  TalentLevelRow, TalentRow,
} from './kinds/rows.ts';
import { TrinketTables } from './gear/TrinketTables.ts';

type Rows<Row> = Record<string, Row>;

const none = {};

/** The tables of heroes; every event of theirs is told here. */
export class HeroModel extends TrinketTables {
  private sheet<Row>(name: string): Rows<Row> {
    return this.gConfData('hero_data_json', name) ?? none;
  }

  getHeroBaseData(): Rows<HeroBaseRow> | undefined {
    return this.gConfData('hero_data_json', 'heroBase');
  }

  // ---- how heroes grow

  /** By 10000 * career + level. */
  getHeroLevData(): Rows<LevelRow> {
    return this.sheet('lev');
  }

  /** By star and faction: "5_2". */
  getHeroStarUpData(): Rows<StarRow> {
    return keyedBy(this.sheet<StarRow>('star'), 'star', 'realm');
  }

  /** By stage. */
  getHeroLevLimitData(): Rows<StageRow> {
    return this.sheet('stage');
  }

  getCareerStageConfig(): Rows<CareerStageRow> {
    return this.sheet('careerstage');
  }
  getCareerStageCfgVo(key: number): CareerStageRow | undefined {
    return this.getCareerStageConfig()[key];
  }
  getCareerStageCfgVo_career_stage(career: number, stage: number): CareerStageRow | undefined {
    return keyedBy(this.getCareerStageConfig(), 'career', 'stage')[marriageLine(career, stage)];
  }

  getHeroStarUpAttrData(): Rows<CareerStarRow> {
    return this.sheet('careerstar');
  }
  getStarUpAttrDataByCareerAndStar(career: number, star: number): CareerStarRow | undefined {
    return keyedBy(this.getHeroStarUpAttrData(), 'career', 'star')[marriageLine(career, star)];
  }

  getHeroSuperStarConfig(): Rows<SuperStarRow> {
    return this.sheet('heroSuperStarData');
  }
  getSuperStarCfgVo(key: number): SuperStarRow | undefined {
    return this.getHeroSuperStarConfig()[key];
  }
  getSuperStarCfgVo_realm_star_starStage(realm: number, star: number, starStage: number): SuperStarRow | undefined {
    return keyedBy(this.getHeroSuperStarConfig(), 'realm', 'star', 'star_stage')[marriageLine(realm, star, starStage)];
  }
  getSuperStarCfgVo_realm_star_arr(realm: number, star: number): SuperStarRow[] {
    return Object.values(this.getHeroSuperStarConfig()).filter(row => row.realm === realm && row.star === star);
  }

  /** By 100 * hero + talent level. */
  getHeroTalentData(): Rows<TalentRow> {
    return this.rows('talent', 'talent');
  }
  /** By 10 * star + stage. */
  getHeroTanlentLevData(): Rows<TalentLevelRow> {
    return this.rows('talent', 'talent_level');
  }

  /** What a hero's attributes are summed up from. */
  get growthSheets(): GrowthSheets {
    return {
      heroBase: this.getHeroBaseData() ?? none, lev: this.getHeroLevData(), careerstage: this.getCareerStageConfig(),
      careerstar: this.getHeroStarUpAttrData(), talent: this.getHeroTalentData(), talent_level: this.getHeroTanlentLevData(),
    };
  }

  /** What tells what heroes and seals give back. */
  get returnSheets(): ReturnSheets {
    return {
      lev: this.getHeroLevData(), careerstage: this.getCareerStageConfig(), star: this.sheet('star'), heroSuperStarData: this.getHeroSuperStarConfig(),
    };
  }
  get sealSheets(): SealSheets {
    return {
      seals: this.getHeroSealInfoData(), strengthening: this.getHeroSealLevUpData(), refining: this.getHeroSealJlData(), spirits: this.getMgLevCfg(),
      families: this.getHeroSealMapData(),
    };
  }

  // ---- the handbook, and who stands by whom

  /** By the stars of an entry: what it adds to all heroes. */
  getHeroTuJianAttr(): Rows<{ attr: Record<string, number> | '' }> {
    return this.sheet('heroTuJianAttr');
  }
  /** By kind of hero. */
  getHeroAdvice(): Rows<AdviceRow | undefined> {
    return this.sheet('heroStrategy');
  }
  getHeroTjzrConfig(): Rows<StrategyRow> {
    return this.sheet('13');
  }
  getHeroResonanceConfig(): Rows<ResonanceRow> {
    return this.sheet('heroResonance');
  }

  /** By master level. */
  getHeroDestinyConfig(): Rows<DestinyRow | undefined> {
    return this.sheet('heroDestiny');
  }
  getHeroGodPowerPosConfig(): Rows<GodPowerRow> {
    return this.sheet('heroGodPowerData');
  }

  // ---- skins

  getHeroSkinData(): Rows<SkinRow> {
    return this.rows('skin', 'skin');
  }
  /** A hero's skins, each once. */
  getSkinList(heroId: number): SkinRow[] | null {
    const rows = Object.values(this.getHeroSkinData()).filter(row => row.hero_id === heroId);
    const skins = rows.filter(({ skin_id }, index) => rows.findIndex(row => row.skin_id === skin_id) === index);
    return skins.length ? skins : null;
  }
  getSkinConfig(heroId: number, skinId: number): SkinRow | null {
    return Object.values(this.getHeroSkinData()).find(row => row.hero_id === heroId && row.skin_id === skinId) ?? null;
  }
  /** The skin that an item holds. */
  gSkinCfg2(itemId: number): SkinRow | null {
    return Object.values(this.getHeroSkinData()).find(row => row.item_id === itemId) ?? null;
  }
}
