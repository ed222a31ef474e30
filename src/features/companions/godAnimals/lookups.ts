/** Operations of the god animals: rows of their tables, and who stands where. */
import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import type { BonesFiles } from '../../../core/global/GlobalModel.ts';
import type { BagItemVo } from '../../items/bag/BackpackCtrl.ts';
import type { BaseRow, LevelRow, PairRow, SkillRow, StarRow } from './GAModel.ts';

const tables = () => g.GACtrl.getCurlModel();

// ---- tables

export function getBaseInfo(baseId: number): BaseRow | undefined {
  return tables().getBaseInfo()?.[baseId];
}
export function getHbookInfo(id: number): PairRow | undefined {
  return tables().getHbookInfo()?.[id];
}
export function getLvUpCfg(quality: number, level: number): LevelRow | undefined {
  return tables().getLvUpCfg()?.[1000 * quality + level];
}
export function getStUpCfg(quality: number, star: number): StarRow | undefined {
  return tables().getStUpCfg()?.[100 * quality + star];
}
export function getSkillCfg(key: number): SkillRow | undefined {
  return tables().getSkillCfg()?.[key];
}
export function getSkillDt(baseId: number, star: number): SkillRow | undefined {
  return getSkillCfg(100 * baseId + star);
}

/** How many places are open at a role's level; none where there is none. */
export function getPosCfg(level: number): number | undefined {
  const open = Object.entries(tables().getPosCfg() ?? {}).filter(([, row]) => row!.role_lv <= level).map(([pos]) => Number(pos));
  return open.length ? Math.max(...open) : undefined;
}
export function getPosLv(pos: number): number | undefined {
  return tables().getPosCfg()?.[pos]?.role_lv;
}

/** All kinds, ascending. */
export function getLs(): number[] {
  return Object.keys(tables().getBaseInfo() ?? {}).map(Number).sort((one, other) => one - other);
}

export function getArtifactModelResPath(baseId: number): BonesFiles {
  return g.GlobalCtrl.getArtifactModelInfo(baseId);
}
/** The effects that play around it. */
export function getGodEffIdL(baseId: number): string[] | undefined {
  return tables().getGodAnimalModelInfo(baseId)?.stand_eff.split(';').filter(Boolean);
}

// ---- the player's

export const levelOf = ({ exattr }: BagItemVo): number => g.BackpackCtrl.getExattrVByK(exattr, IEquipAttrType.godStren);
export const starOf = ({ exattr }: BagItemVo): number => g.BackpackCtrl.getExattrVByK(exattr, IEquipAttrType.godStar);

/** Whether it is deployed, and whether one of its kind is. */
export function isFight(id: number): boolean {
  return !!g.GACtrl.posLs?.some(one => one.id === id);
}
export function isFightBId(baseId: number): boolean {
  return !!g.GACtrl.posLs?.some(one => g.BackpackCtrl.GetGodAnimalById(one.id)?.base_id === baseId);
}

export function getPosById(id: number): number | undefined {
  return g.GACtrl.posLs?.find(one => one.id === id)?.pos;
}
export function getIdByPos(pos: number): number | undefined {
  return g.GACtrl.posLs?.find(one => one.pos === pos)?.id;
}
