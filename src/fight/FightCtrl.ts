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

/** Battles, as the server tells them. */
export class FightCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  getEffectData(effectId: number): BattleEffectRow | undefined {
    return this.m_curModel.gConfData('effect_data_json', 'skillEffectData')?.[effectId];
  }
}
