import type { BonesAni } from '../../res/BonesAni.ts';
import { PosData, type RectData } from '../utils/geometry.ts';
import { classes } from '../registry.ts';
import { printER } from '../log/Logger.ts';
import { EFightShowType } from './ComCt.ts';
import { EffectPlayers } from './EffectPlayers.ts';
import type { BonesFiles, HangupModelPart, HangupSkillRow, LookRow } from './GlobalModel.ts';

/** The one hero that is drawn larger than its model. */
const largeHero = { baseId: 204080, scale: 1.17 };

/** Numbers that a table writes as "1;2"; null for an empty field. */
const numbers = (text: string | undefined) => text ? text.split(';').map(Number) : null;

/** What heroes look like, on the screens and in the idle campaign. A look is known by its skin id. The stars change nothing. */
export class HeroModels extends EffectPlayers {
  /** The id of a hero's own look, or of a skin that it wears. */
  getHeroSkinId(baseId: number, _star = 5, skin = 0): number {
    return 100 * baseId + (skin > 0 ? 20 + skin : 1);
  }

  getHeroModelRes(baseId: number, star = 5, skin = 0, isShow = false): BonesFiles | undefined {
    return this.getSkinModelRes(this.getHeroSkinId(baseId, star, skin), isShow);
  }

  getSkinModelRes(skinId: number, isShow = false): BonesFiles | undefined {
    return this.m_curModel.getHeroModelResPath(skinId, isShow);
  }

  getHeroQaData(baseId: number, star = 5, skin = 0): LookRow | undefined {
    return this.m_curModel.getHeroQualityData(this.getHeroSkinId(baseId, star, skin));
  }

  getHeroModelId(baseId: number, star = 5, skin = 0): number {
    return this.getHeroQaData(baseId, star, skin)?.modelId ?? 0;
  }

  getHeroRect(baseId: number, star = 5, skin = 0): RectData {
    return this.m_curModel.getHeroRect(this.getHeroSkinId(baseId, star, skin));
  }

  /**
   * Has a player show a hero, a new one if none is given: it stands there as soon as it has loaded, with the ornament on its
   * back from the first wake level on. Nothing without a model.
   */
  getHBonesAni(
    player: BonesAni | null | undefined, baseId: number, star = 5, skin = 0, wakeLev = 0, loaded?: (player: BonesAni) => void,
    scale = 1, isShow = false,
  ): BonesAni | undefined {
    const files = this.getHeroModelRes(baseId, star, skin, isShow);
    if (!files) return undefined;
    const shown = player ?? new classes.BonesAni();
    shown.scaleX = shown.scaleY = baseId === largeHero.baseId ? largeHero.scale * scale : scale;
    shown.bonesLoadedCb = () => {
      shown.bonesLoadedCb = undefined;
      shown.playAni('stand');
      shown.backVisible = wakeLev > 0;
      loaded?.(shown);
    };
    shown.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    return shown;
  }

  /** How far and how long a hit moves a hero's model, by `EFightShowType`. */
  getModelFightShowInfo(baseId: number, star: number, showType: number): { pixel: number; time: number } | null {
    const look = this.getHeroQaData(baseId, star);
    if (!look || !this.m_curModel.getModelData(look.modelId)) return null;
    const { fly, air, die } = EFightShowType;
    const [pixel, time] = numbers({ [fly]: look.fly_params, [air]: look.air_params, [die]: look.die_params }[showType]) ?? [];
    return pixel === undefined ? null : { pixel, time };
  }

  getHeroCountry(baseId: number): number {
    return this.m_curModel.getHeroCountry(baseId);
  }

  /** The effects that play while a hero shows what it can do. */
  getHeroFreeEftIds(baseId: number, star = 5, skin = 0): string[] | null {
    const effects = this.m_curModel.getModelData(this.getHeroModelId(baseId, star, skin))?.free_effects;
    return effects ? effects.split(';') : null;
  }

  /** The files of a spirit animal. */
  getArtifactModelInfo(id: number): BonesFiles {
    return this.m_curModel.getBoneResPath(`spiritAnimal/${id}`);
  }

  // ---- the idle campaign

  getHangupModelInfos(baseId: number): HangupModelPart[] | null {
    return this.m_curModel.getHangupModelInfos(baseId);
  }

  getMcModelInfos(modelId: number): HangupModelPart[] | null {
    return this.m_curModel.getMcModelInfos(modelId);
  }

  getHeroHangupSkillId(baseId: number): number {
    return this.m_curModel.getHeroHangupSkillId(baseId);
  }

  getHeroNormalSkillId(baseId: number): number {
    return this.m_curModel.getHeroNormalSkillId(baseId);
  }

  getHangupSkillData(skillId: number): HangupSkillRow | undefined {
    return this.m_curModel.getHangupSkillData(skillId);
  }

  getHangupSkillDistance(skillId: number): number {
    const skill = this.getHangupSkillData(skillId);
    if (!skill) printER(`技能距离没配置: ${skillId}`);
    return skill?.distance ?? 100;
  }

  getHgSkillFlyEffect(skillId: number): number[] | null {
    return numbers(this.getHangupSkillData(skillId)?.fly_effect);
  }

  getHgSkillDownDifferPos(skillId: number): PosData | null {
    const place = numbers(this.getHangupSkillData(skillId)?.down_fix_pos);
    return place && new PosData(...place);
  }
}
