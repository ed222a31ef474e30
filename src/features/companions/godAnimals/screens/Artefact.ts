import type { Group } from '../../../../engine/display/Group.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';

/** An artefact that hovers in its place, in the lights of its kind: they appear together, as soon as all have come. */
export class Artefact {
  private baseId = 0;
  private figure?: BonesAni;
  private effectIds: number[] = [];
  private effects: AnimationNode[] = [];

  constructor(private readonly place: Group, private readonly scale = 1, private readonly x = 0, private readonly y = 0) {}

  /** 0: none. */
  show(baseId = 0): void {
    if (baseId === this.baseId) return;
    const files = baseId ? g.GACtrl.getArtifactModelResPath(baseId) : undefined;
    if (!files) return this.clear();
    this.baseId = baseId;
    this.dropEffects();
    this.figure ??= this.place.addChild(Object.assign(new BonesAni(), { scaleX: this.scale, scaleY: this.scale, x: this.x, y: this.y }));
    this.figure.bonesLoadedCb = () => this.arrived();
    this.figure.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    this.figure.playAni('stand');
  }

  private arrived() {
    if (!this.figure?.isAniExist('stand')) return;
    this.effectIds = (g.GACtrl.getGodEffIdL(this.baseId) ?? []).map(Number);
    for (const id of this.effectIds) g.GlobalCtrl.isEffectExist(id, true);
    startTick(this.showEffects, this);
  }

  private showEffects() {
    if (!this.effectIds.every(id => g.GlobalCtrl.isEffectExist(id))) return;
    stopTick(this.showEffects, this);
    this.effects = this.effectIds.flatMap(id => g.GlobalCtrl.getHeroFreeEffect(id) ?? []);
    for (const effect of this.effects) {
      effect.setParentEx(this.figure!);
      effect.playAni(-1);
    }
  }

  private dropEffects() {
    stopTick(this.showEffects, this);
    for (const effect of this.effects) effect.destroy();
    this.effects = [];
  }

  clear(): void {
    this.baseId = 0;
    this.dropEffects();
    this.figure?.destroy();
    this.figure?.removeFromParent();
    this.figure = undefined;
  }
}
