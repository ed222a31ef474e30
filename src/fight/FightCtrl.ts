import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** How an effect of a battle is placed and started. */
export interface BattleEffectRow {
  /** The animation that it plays. */
  ani_id: number;
  angle: number;
  delay: number;
  offsetX: number;
  offsetY: number;
  scaleX: number;
  scaleY: number;
  blend_type: number;
  /** 1 above, 2 below what it is added to. */
  floor_type: number;
}

/** A skill, as tips and heroes' cards show it. */
export interface SkillRow {
  name: string;
  type: number;
  icon: string | number;
  /** Markup. */
  desc: string;
}

export class FightModel extends ModelBase {
  getSkillData(skillId: number): SkillRow | undefined {
    return this.gConfData('skill_data_json', 'skillData')?.[skillId];
  }
}

/** Battles, as the server tells them. */
export class FightCtrl extends CtrlBase<FightModel> {
  override m_curModel = new FightModel();

  getEffectData(effectId: number): BattleEffectRow | undefined {
    return this.m_curModel.gConfData('effect_data_json', 'skillEffectData')?.[effectId];
  }
}
