import { HMTLEV_SGC, TASTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import { reachedTalents } from './growth.ts';
import type { TalentLevelRow, TalentRow } from './rows.ts';
import { tables } from './tables.ts';

/** A talent, as a hero has it or will have it. */
export interface HeroTalentVo {
  talent_data: TalentRow & { wake_dec: string };
  isActivate: boolean;
  wakeLev: number;
}

/** The talent levels that a hero has reached: one for each stage, then one for each star above the fifth. */
export function gHTalentLevLs(star: number, stage: number): TalentLevelRow[] {
  return reachedTalents(tables().getHeroTanlentLevData(), star, stage);
}

/** The talent level that a star opens at a stage, and the one that a stage opens. */
export function getHeroTalentLevDataByStarAndStage(star: number, stage: number): TalentLevelRow | undefined {
  return tables().getHeroTanlentLevData()[10 * star + stage];
}
export function getHeroTalentLevDataByStage(stage: number): TalentLevelRow | undefined {
  return getHeroTalentLevDataByStarAndStage(TASTAGEM_SGC, stage);
}

/** A talent of a kind of hero. */
export function gHTLsByBidALev(baseId: number, level: number): TalentRow | undefined {
  return tables().getHeroTalentData()[100 * baseId + level];
}

/** All talents of a kind of hero; what awakening doesn't change stands in the table once. */
export function gHTalentDLs(baseId: number, reached: readonly Pick<TalentLevelRow, 'level'>[], wakeLev = 0): HeroTalentVo[] {
  const talents = tables().getHeroTalentData();
  return Array.from({ length: HMTLEV_SGC }, (_, index) => index + 1).flatMap(level => {
    const row = talents[100 * baseId + level];
    if (!row) return [];
    return { talent_data: { wake_dec: row.dec, ...row }, isActivate: reached.some(one => one.level === level), wakeLev };
  });
}
