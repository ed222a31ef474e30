import { EBuffActType } from '../../../core/lists/FightConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import type { SkillEffects } from './playback/frames.ts';

/** A skill. Lists of effects are "id;id". */
export interface SkillRow {
  name: string;
  /** `ESkillType` */
  type: number;
  icon: string | number;
  /** Markup. */
  desc: string;
  /** Where the attacker strikes from (`EFightAtkType`), and how far he stays off it. */
  act_type: number;
  act_offset: number;
  atk_eft_group?: string;
  hit_eft_group?: string;
  /** The skeleton's animation. */
  skill_act: string;
  /** In ms, until its sound. */
  voice_time?: number;
  /** How its damage is split over so many blows (`EFrameType`); the last one's share in percent. */
  frame_count: number;
  frame_type: number;
  frame_param?: number;
}

export interface BuffRow {
  name: string;
  /** `EBuffActType` */
  eff_type: number;
  eft_group?: string;
  /** The picture of a word that floats up when it begins. */
  res?: string;
  /** Over the hero; "'" for none. */
  icon?: string;
  /** Buffs of one type share an icon. */
  show_type: number;
  /** What it does, where players choose it: markup. */
  desc?: string;
}

/** A talent that a god power can be. */
export interface SkillTalentRow {
  name: string;
  icon: string;
  /** Markup. */
  desc: string;
  attr: AttributeMap;
}

/** How an effect of a battle is placed and started. */
export interface BattleEffectRow {
  /** The animation that it plays. */
  ani_id: number;
  angle: number;
  /** In ms. */
  delay: number;
  offsetX: number;
  offsetY: number;
  scaleX: number;
  scaleY: number;
  blend_type: number;
  /** `EEffectBindType`, `EEffectFloor`, `EEffectNodeType` */
  bind_type: number;
  floor_type: number;
  node_type: number;
  /** `EEftAtkType` */
  attack_type: number;
  /** "kind#delay#duration#parameter", several joined by ";" */
  tween?: string;
}

/** A movement of an effect while it plays; times in ms. */
export interface EffectTween {
  /** `EEftTweenType` */
  type: number;
  delayTime: number;
  tweenTime: number;
  /** A scale, an angle (0: towards the target), or "x,y" from the target. */
  param: string;
}

type Id = number | string;

const idsOf = (text: string | undefined, separator = ';') => text ? text.split(separator) : undefined;

/** The tables of battles: skills, buffs, effects and scenes. The result screens listen here. */
export class FightModel extends ModelBase {
  getSkillData(skillId: Id): SkillRow | undefined {
    return this.gConfData('skill_data_json', 'skillData')?.[skillId];
  }

  getBuffData(buffId: Id): BuffRow | undefined {
    return this.gConfData('skill_buff_data_json', 'buffData')?.[buffId];
  }

  getEffectData(effectId: Id): BattleEffectRow | undefined {
    return this.gConfData('effect_data_json', 'skillEffectData')?.[effectId];
  }

  /** The effects of a skill, or only those on who uses it; null for an unknown one. */
  getSkillEffectData(skillId: Id, attackOnly = false): SkillEffects | null {
    const skill = this.getSkillData(skillId);
    if (!skill) return null;
    return { atkGroup: idsOf(skill.atk_eft_group), hitGroup: attackOnly ? undefined : idsOf(skill.hit_eft_group) };
  }

  /** The effects of a skill that a skin has of its own, if any. Of several entries "skill;on attackers;on targets" the last counts. */
  getSkEftInfo(skillId: Id, skinId: Id): SkillEffects | null {
    const row = this.gConfData('skin_effect_data_json', 'skinEffect')?.[skinId] as { effct_id: string } | undefined;
    const entry = row?.effct_id.split('+').map(text => text.split(';')).findLast(([id]) => id === `${skillId}`);
    return entry ? { atkGroup: idsOf(entry[1], '-'), hitGroup: idsOf(entry[2], '-') } : null;
  }

  /** The last one first; unknown ones leave an empty place. */
  getBuffEffectDatas(buffId: Id): (BattleEffectRow | undefined)[] | null {
    return idsOf(this.getBuffData(buffId)?.eft_group)?.map(id => this.getEffectData(id)).reverse() ?? null;
  }

  getBuffName(buffId: Id): string {
    return this.getBuffData(buffId)?.name ?? '';
  }

  getBuffActType(buffId: Id): number {
    return this.getBuffData(buffId)?.eff_type ?? EBuffActType.none;
  }

  getEffectTweenInfos(effectId: Id): EffectTween[] | null {
    return idsOf(this.getEffectData(effectId)?.tween)?.map(text => {
      const [type, delayTime, tweenTime, param] = text.split('#');
      return { type: Number(type), delayTime: Number(delayTime), tweenTime: Number(tweenTime), param };
    }) ?? null;
  }

  getFightSceneConfig(): Record<string, { effect?: string }> | undefined {
    return this.gConfData('fight_scene_data_json', 'fight_scene');
  }

  /** The effects that loop on a scene. */
  getFightSceneEftDataGroup(sceneId: Id): BattleEffectRow[] | null {
    const ids = idsOf(this.getFightSceneConfig()?.[sceneId]?.effect);
    return ids?.map(id => this.getEffectData(id)).filter(row => row !== undefined) ?? null;
  }

  /** What heroes can have as god powers. */
  getSkillTalentConfig(): Record<string, SkillTalentRow> | undefined {
    return this.gConfData('skill_talent_data_json', 'skillTalentData');
  }

  getSkillTalentCfgVo(id: Id): SkillTalentRow | undefined {
    return this.getSkillTalentConfig()?.[id];
  }

  /** The sound of a skill: 0 before a great one, else by the battle's speed. */
  static getSkillSoundUrl(skillId: Id, index: number): string {
    return `skill/${skillId}_${index}`;
  }
}
