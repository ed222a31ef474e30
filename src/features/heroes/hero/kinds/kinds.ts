/** What the tables say of heroes, owned or not: their kinds, and what levels, stages and stars make of them. */
import { g } from '../../../../core/g.ts';
import { HSTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import { ATTR_POS_INDEX } from '../../../../core/role/attributes.ts';
import { marriageLine } from '../../../../core/utils/data.ts';
import { attributesOf } from './growth.ts';
import type { CareerStageRow, CareerStarRow, HeroBaseRow, LevelRow, ResonanceRow, StageRow, StarRow } from './rows.ts';
import { tables } from './tables.ts';

const kinds = () => Object.values(tables().getHeroBaseData() ?? {});

export function getHeroBaseByBaseId(baseId: number): HeroBaseRow | undefined {
  return tables().getHeroBaseData()?.[baseId];
}

export function getHeroListByRealmAndQuality(realm: number, quality: number): HeroBaseRow[] {
  return kinds().filter(row => row.realm === realm && row.quality === quality);
}

/** The kinds that come with so many stars; 0 for every faction, and every career. */
export function getHeroCfgListByStar(star: number, realm = 0, career = 0): (HeroBaseRow & { base_id: number })[] {
  return Object.entries(tables().getHeroBaseData() ?? {}).map(([id, row]) => ({ ...row, base_id: Number(id) }))
    .filter(row => row.star === star && (!realm || row.realm === realm) && (!career || row.career === career));
}

/** A skill of a hero, and both that it has: tips show them together. */
export interface HeroSkill {
  skillId: number;
  normalSkill: number;
  angerSkill: number;
}

export function gHSkill(baseId: number): HeroSkill[] {
  const { normal_skill: normalSkill = 0, anger_skill: angerSkill = 0 } = getHeroBaseByBaseId(baseId) ?? {};
  return [normalSkill, angerSkill].filter(skillId => skillId).map(skillId => ({ skillId, normalSkill, angerSkill }));
}

/** Who stands by whom: of a hero's group. */
export function getHeroResonanceConfigById(group: number): ResonanceRow | undefined {
  return tables().getHeroResonanceConfig()[group];
}

/** The name, with the honour that awakening brings. */
export function getHName(wakeLev: number, name: string): string {
  return wakeLev === 1 ? `神·${name}` : name;
}

/** A hero to be shown, whether there is one or not: as it comes, where nothing else is said. */
export function getHeroInfoDataByParam(baseId: number, star = 0, stage = 0, lev = 0) {
  const row = getHeroBaseByBaseId(baseId);
  if (!row) return { base_id: baseId };
  const stars = star || row.star;
  return { base_id: baseId, star: stars, stage: stage || Math.min(stars, HSTAGEM_SGC), lev: lev || 1, career: row.career };
}

// ---- orders of records with a base id

interface OfKind {
  base_id: number;
}

const difference = (column: 'is_core' | 'quality', a: OfKind, b: OfKind) =>
  (getHeroBaseByBaseId(b.base_id)?.[column] ?? 0) - (getHeroBaseByBaseId(a.base_id)?.[column] ?? 0);

export function coreSort(a: OfKind, b: OfKind): number {
  return difference('is_core', a, b);
}

export function qualitySort(a: OfKind, b: OfKind): number {
  return difference('quality', a, b);
}

export function baseIdSort(a: OfKind, b: OfKind): number {
  return a.base_id - b.base_id;
}

// ---- growth

export function getHeroLevDataByCareerAndLev(career: number, lev: number): LevelRow | undefined {
  return tables().getHeroLevData()[10_000 * career + lev];
}

export function getStageConfigByStage(stage: number): StageRow | undefined {
  return tables().getHeroLevLimitData()[stage];
}

export function getHeroStageAttrByCareerAndStage(career: number, stage: number): CareerStageRow | undefined {
  return tables().getCareerStageCfgVo_career_stage(career, stage);
}

export function getStarConfigByStar(star: number, realm: number): StarRow | undefined {
  return tables().getHeroStarUpData()[marriageLine(star, realm)];
}

export function getStarUpAttrDataByCareerAndStar(career: number, star: number): CareerStarRow | undefined {
  return tables().getStarUpAttrDataByCareerAndStar(career, star);
}

/** The highest level with so many stars at a stage. */
export function gHLevLimit(star: number, stage: number, realm = 1): number {
  return Math.min(getStageConfigByStage(stage)?.lev_limit ?? 0, getStarConfigByStar(star, realm)?.lv_limit ?? 0);
}

/** The attributes of a kind of hero that has come so far; the main ones last, in their usual order. */
export function gHAttrSum(star: number, stage: number, lev: number | undefined, career: number | undefined, baseId: number) {
  if (!getHeroBaseByBaseId(baseId)) return [];
  const sum = attributesOf(g.HeroCtrl.getCurlModel().growthSheets, { base_id: baseId, star, stage, lev: lev || 1, career: career || undefined });
  return Object.entries(sum).map(([id, value]) => ({ key: Number(id), value, index: ATTR_POS_INDEX.indexOf(Number(id)) }))
    .sort((a, b) => a.index - b.index);
}
