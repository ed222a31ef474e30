import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { FigureEffects } from '../../../../ui/parts/FigureEffects.ts';

/** An artefact that hovers in its place, in the lights of its kind: they appear together, as soon as all have come. */
export class Artefact {
  private baseId = 0;
  private figure?: BonesAni;
  private readonly effects = new FigureEffects();

  constructor(private readonly place: Group, private readonly scale = 1, private readonly x = 0, private readonly y = 0) {}

  /** 0: none. */
  show(baseId = 0): void {
    if (baseId === this.baseId) return;
    const files = baseId ? g.GACtrl.getArtifactModelResPath(baseId) : undefined;
    if (!files) return this.clear();
    this.baseId = baseId;
    this.effects.clear();
    this.figure ??= this.place.addChild(Object.assign(new BonesAni(), { scaleX: this.scale, scaleY: this.scale, x: this.x, y: this.y }));
    this.figure.bonesLoadedCb = () => this.arrived();
    this.figure.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    this.figure.playAni('stand');
  }

  private arrived() {
    const { figure } = this;
    if (figure?.isAniExist('stand')) this.effects.load(g.GACtrl.getGodEffIdL(this.baseId), () => this.effects.play(figure, true));
  }

  clear(): void {
    this.baseId = 0;
    this.effects.clear();
    this.figure?.destroy();
    this.figure?.removeFromParent();
    this.figure = undefined;
  }
}
