import { RectData } from '../utils/geometry.ts';
import { g } from '../g.ts';
import * as GlobalConst from '../lists/GlobalConst.ts';
import { printER } from '../log/Logger.ts';
import { ModelBase } from '../mvc/ModelBase.ts';
import { ECountryType } from './ComCt.ts';

/** The files of a skeleton, and the name of its armature. */
export interface BonesFiles {
  bonesDataUrl: string;
  texUrl: string;
  texDataUrl: string;
  bonesName: string;
}

/** A hero's look. Movements are "pixels;milliseconds". */
export interface LookRow {
  modelId: number;
  icon: string | number;
  fly_params?: string;
  air_params?: string;
  die_params?: string;
}

export interface ModelRow {
  /** Below the folder of models. */
  filePath: string;
  /** "x;y;width;height" */
  rect: string;
  /** Effects that play with the model, "id;id". */
  free_effects?: string;
}

/** A model of the idle campaign: a frame animation seen from the front, and one from the back. */
export interface HangupModelRow {
  front_path: string;
  back_path: string;
  scale: number;
}

export interface HangupSkillRow {
  distance: number;
  /** "id;id" */
  fly_effect?: string;
  /** "x;y" */
  down_fix_pos?: string;
}

export interface AnimationRow {
  res_path: string;
  /** It is a skeleton. */
  isDb?: boolean;
  action?: string;
}

export interface ProductRow {
  id: number;
  name: string;
  /** In yuan; 0 is free. */
  price: number;
  /** The kind of payment, a `chcargeCofShopType`. */
  type: number | string;
  /** Packs of jade: how much, and what the first purchase adds, or a later one. */
  gold?: number;
  first?: number;
  gift?: number;
  /** The store's own id of it. */
  ios_id?: string | number;
}

/** One side of an idle model. */
export interface HangupModelPart {
  jsonPath: string;
  texPath: string;
  scale: number;
}

/** The tables that serve the whole client, and the dispatcher of the global events. */
export class GlobalModel extends ModelBase {
  /** The text of an error code. */
  getNetErrorMsg(code: number): string | undefined {
    return g.ResMgr.getDefaultRes('error_code_data_json')?.[code];
  }

  // ---- looks and models

  getHeroQualityData(skinId: number): LookRow | undefined {
    return this.gConfData('hero_data_json', 'heroQuality')?.[skinId];
  }

  getModelData(modelId: number): ModelRow | undefined {
    return this.gConfData('hero_data_json', 'model')?.[modelId];
  }

  /** The files of a model's path; heroes have a variant for show, in a folder and with armatures of its own. */
  getBoneResPath(path: string, isShow = false): BonesFiles {
    const base = `${GlobalConst.RES_SGC}${isShow ? 'show/' : ''}${path}`;
    return {
      bonesDataUrl: base + GlobalConst.BONES_SGC,
      texUrl: base + GlobalConst.TEX_SGC,
      texDataUrl: base + GlobalConst.DATA_SGC,
      bonesName: GlobalConst.f_getSource(base, isShow),
    };
  }

  getHeroModelResPath(skinId: number, isShow = false): BonesFiles | undefined {
    const look = this.getHeroQualityData(skinId);
    const model = look && this.getModelData(look.modelId);
    if (!look) printER(`getHeroModelResPath,skinId异常, skinId:${skinId}`);
    else if (!model) printER(`getHeroModelResPath,modelId异常, modelId:${look.modelId}`);
    return model && this.getBoneResPath(model.filePath, isShow);
  }

  /** The box that a model fills; empty without one. */
  getModelRect(modelId: number): RectData {
    return new RectData(...this.getModelData(modelId)?.rect.split(';').map(Number) ?? []);
  }

  getHeroRect(skinId: number): RectData {
    return this.getModelRect(this.getHeroQualityData(skinId)?.modelId ?? 0);
  }

  /** What the hero is good for, in words. */
  getHeroStrategy(baseId: number): Record<string, string> | undefined {
    return this.gConfData('hero_data_json', 'heroStrategy')?.[baseId];
  }

  getHeroCountry(baseId: number): number {
    return g.HeroCtrl.getHeroBaseByBaseId(baseId)?.realm ?? ECountryType.wei;
  }

  getHeroHangupSkillId(baseId: number): number {
    return g.HeroCtrl.getHeroBaseByBaseId(baseId)?.hangup_skill ?? 0;
  }

  getHeroNormalSkillId(baseId: number): number {
    return g.HeroCtrl.getHeroBaseByBaseId(baseId)?.normal_skill ?? 0;
  }

  // ---- the idle campaign

  getHangupModelData(modelId: number): HangupModelRow | undefined {
    return this.gConfData('hero_data_json', 'hangupModel')?.[modelId];
  }

  /** The front of an idle model, then its back. */
  getMcModelInfos(modelId: number): HangupModelPart[] | null {
    const model = this.getHangupModelData(modelId);
    if (!model) return null;
    return [model.front_path, model.back_path].map(path => ({
      jsonPath: GlobalConst.RES_SGC + path + GlobalConst.JSON_POST_PATH,
      texPath: GlobalConst.RES_SGC + path + GlobalConst.PNG_POST_PATH,
      scale: model.scale,
    }));
  }

  getHangupModelInfos(baseId: number): HangupModelPart[] | null {
    const hero = g.HeroCtrl.getHeroBaseByBaseId(baseId);
    const parts = hero?.hangup_modelId ? this.getMcModelInfos(hero.hangup_modelId) : null;
    if (hero && !parts) printER(`getHangupModelInfos, 获取异常, baseId:${baseId}`);
    return parts;
  }

  getHangupSkillData(skillId: number): HangupSkillRow | undefined {
    return this.gConfData('hero_data_json', 'hangupSkill')?.[skillId];
  }

  // ---- animations

  getAniData(aniId: number): AnimationRow | undefined {
    return this.gConfData('effect_data_json', 'aniData')?.[aniId];
  }

  getAniPath(aniId: number): string | null {
    return this.getAniData(aniId)?.res_path ?? null;
  }

  /** Whether it is a skeleton; null without a row. */
  getAniIsDb(aniId: number): boolean | null {
    const row = this.getAniData(aniId);
    return row ? !!row.isDb : null;
  }

  /** The action to play. */
  getAniAction(aniId: number): string {
    return this.getAniData(aniId)?.action || 'effect';
  }

  // ---- products

  getChargeConfig(): Record<string, ProductRow> | undefined {
    return this.gConfData('charge_data_json', 'product');
  }

  getChargeData(productId: number): ProductRow | undefined {
    return this.getChargeConfig()?.[productId];
  }

  /** By ascending id. */
  getChargeListByType(type: number): ProductRow[] {
    return Object.values(this.getChargeConfig() ?? {}).filter(row => Number(row.type) === type);
  }

  // ---- constants

  /** A value of the base constants; null while there are none. */
  gConstVByK(key: number): any {
    const constants = this.gConfData('base_data_json', 1);
    return constants ? constants[key]?.value : null;
  }

  getConstDefineDataConfig(): Record<string, { data: any }> | undefined {
    return this.gConfData('const_define_data_json', 1);
  }

  getConstDefineDataVo(id: number): { data: any } | undefined {
    return this.getConstDefineDataConfig()?.[id];
  }
}
