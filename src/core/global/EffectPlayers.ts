import type { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import { EResHttpItemType, type ResKind } from '../lists/NResMgrConst.ts';
import { classes } from '../registry.ts';
import { WrapMode } from '../lists/WrapMode.ts';
import { g } from '../g.ts';
import { ANI_NAME, BONES_SGC, EFFECT_PRE_PATH, JSON_POST_PATH, PNG_POST_PATH, RES_SGC } from '../lists/GlobalConst.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { GlobalModel } from './GlobalModel.ts';

/** Battle effects of this floor lie below what they are added to. */
const lowerFloor = 2;

/** Players of animations by their ids: a row says whether one is a skeleton or a frame animation, and where it lies. */
export class EffectPlayers extends CtrlBase<GlobalModel> {
  override m_curModel = new GlobalModel();

  /** The data and the picture of a frame animation; none without a row. */
  private effectFiles(aniId: number): [data: string, picture: string] | undefined {
    const path = this.m_curModel.getAniPath(aniId);
    return path ? [EFFECT_PRE_PATH + path + JSON_POST_PATH, EFFECT_PRE_PATH + path + PNG_POST_PATH] : undefined;
  }

  /** A frame animation; one without a row shows nothing. */
  getAnimation(aniId: number, kind: ResKind): AnimationNode {
    const player = new classes.AnimationNode();
    const files = this.effectFiles(aniId);
    if (!files) return player;
    player.initAniByUrl(...files, ANI_NAME, kind);
    if (kind === EResHttpItemType.roundFightEft) player.aniPlayScale = g.GameConfig.globalSpeed;
    return player;
  }

  /** Has a player show another frame animation, unless it does already. */
  changeAni(node: AnimationNode | undefined, aniId: number, kind?: ResKind): void {
    const files = aniId > 0 ? this.effectFiles(aniId) : undefined;
    if (node && files && !node.isSame(files[0])) node.initAniByUrl(...files, ANI_NAME, kind);
  }

  /** A skeleton by its model's path. Those of battles play once, at the battle's speed, and are gone. */
  getDb(path: string, kind: ResKind = EResHttpItemType.none): BonesAni {
    const player = new classes.BonesAni();
    const { bonesDataUrl, texDataUrl, texUrl, bonesName } = this.m_curModel.getBoneResPath(path);
    const { globalSpeed, globalHangUpSpeed } = g.GameConfig;
    if (kind === EResHttpItemType.roundFightEft) Object.assign(player, { forceWrapMode: WrapMode.DISPOSE, bonesPlaySpeed: globalSpeed });
    if (kind === EResHttpItemType.hgFightEft) Object.assign(player, { forceWrapMode: WrapMode.DISPOSE, bonesPlaySpeed: globalHangUpSpeed });
    player.loadBones(bonesDataUrl, texDataUrl, texUrl, bonesName);
    return player;
  }

  getAniDb(aniId: number, kind?: ResKind): BonesAni {
    const path = this.m_curModel.getAniPath(aniId);
    return path ? this.getDb(path, kind) : new classes.BonesAni();
  }

  /** Whichever of the two an animation is. */
  getComAni(aniId: number, kind: ResKind = EResHttpItemType.none): BonesAni | AnimationNode {
    return this.m_curModel.getAniIsDb(aniId) ? this.getAniDb(aniId, kind) : this.getAnimation(aniId, kind);
  }

  /** The player of a battle effect, placed and started as its row says; null without one. */
  getHeroFreeEffect(effectId: number): AnimationNode | null {
    const effect = g.FightCtrl.getEffectData(effectId);
    if (!effect) return null;
    const player = this.getAnimation(effect.ani_id, EResHttpItemType.uiEft);
    player.playAni(1, effect.delay);
    player.setOffset(effect.offsetX, effect.offsetY);
    const { angle: rotation, scaleX, scaleY } = effect;
    return Object.assign(player, { rotation, scaleX, scaleY, isUpChild: effect.floor_type !== lowerFloor });
  }

  // ---- what has been loaded

  isAniExist(aniId: number): boolean {
    return this.m_curModel.getAniIsDb(aniId) ? this.isDbExist(aniId) : this.isMcExist(aniId);
  }

  isDbExist(aniId: number): boolean {
    const path = this.m_curModel.getAniPath(aniId);
    return !!path && g.BonesMgr.bonesIsInCache(RES_SGC + path + BONES_SGC);
  }

  isMcExist(aniId: number): boolean {
    const files = this.effectFiles(aniId);
    if (!files) return false;
    return g.McMgr.isMcInCache(files[0]) || g.McMgr.isMcResInAlways(files[0]) || files.every(file => g.ResMgr.isRemoteResExist(file));
  }

  /** Whether a battle effect has been loaded; with `preload`, one that hasn't is on its way from now on. */
  isEffectExist(effectId: number, preload = false): boolean {
    const effect = g.FightCtrl.getEffectData(effectId);
    if (!effect) return false;
    const exists = this.isAniExist(effect.ani_id);
    if (!exists && preload) this.preLoadAniRes(effect.ani_id, EResHttpItemType.uiEft);
    return exists;
  }

  /** Loads an animation for whoever will show it; it may be kept for good. */
  preLoadAniRes(aniId: number, kind: ResKind, isAlways = false): void {
    const files = this.effectFiles(aniId);
    if (!files) return;
    if (this.m_curModel.getAniIsDb(aniId)) g.BonesMgr.preLoadBonesRes(this.m_curModel.getAniPath(aniId)!, isAlways);
    else g.McMgr.preLoadMcRes(...files, kind, isAlways);
  }

  /** Lets the files of a frame animation go at once. */
  clearAniRes(aniId: number, kind: ResKind): void {
    const files = this.effectFiles(aniId);
    if (files) g.McMgr.forceRemoveMcRes(...files, kind);
  }
}
