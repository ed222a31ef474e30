/** Operations of the battle controller: what the tables say of skills, buffs and effects. */
import { g } from '../../../core/g.ts';
import { ESkillType } from '../../../core/lists/FightConst.ts';
import type { BattleEffectRow, EffectTween } from './FightModel.ts';
import type { SkillEffects } from './playback/frames.ts';

type Id = number | string;
const tables = () => g.FightCtrl.getCurlModel();

export function getSkillActInfo(skillId: Id): { atkType: number; offset: number } | null {
  const row = tables().getSkillData(skillId);
  return row ? { atkType: row.act_type, offset: row.act_offset } : null;
}

export function getSkillFrameInfo(skillId: Id): { count: number; type: number; param: number } | null {
  const row = tables().getSkillData(skillId);
  return row ? { count: row.frame_count, type: row.frame_type, param: row.frame_param ?? 0 } : null;
}

export const getSkillAction = (skillId: Id): string | null => tables().getSkillData(skillId)?.skill_act ?? null;
export const getSkillType = (skillId: Id): number => tables().getSkillData(skillId)?.type ?? ESkillType.none;
/** In ms. */
export const getSkillSoundDelay = (skillId: Id): number => tables().getSkillData(skillId)?.voice_time ?? 0;

/** The effects of a skill, as a skin shows it. */
export function getRdSkiEftInfo(skillId: Id, skinId: Id): SkillEffects | null {
  return tables().getSkEftInfo(skillId, skinId) ?? tables().getSkillEffectData(skillId);
}

export const getBuffActType = (buffId: Id): number => tables().getBuffActType(buffId);
/** The picture of the word that it begins with. */
export const getBuffRes = (buffId: Id): string | null => tables().getBuffData(buffId)?.res || null;
export const getBuffEffectDatas = (buffId: Id): (BattleEffectRow | undefined)[] | null => tables().getBuffEffectDatas(buffId);
export const getEffectData = (effectId: Id): BattleEffectRow | undefined => tables().getEffectData(effectId);
export const getEffectTweenInfos = (effectId: Id): EffectTween[] | null => tables().getEffectTweenInfos(effectId);
export const getFightSceneEftDataGroup = (sceneId: Id): BattleEffectRow[] | null => tables().getFightSceneEftDataGroup(sceneId);
