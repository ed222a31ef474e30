import { Group } from '../../../engine/display/Group.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** What lies below all who walk: the picture of a land, and the effects that loop on it. */
export class MapLayer extends Group {
  private readonly bgImage = this.addChild(Object.assign(new CustomImage(), { fillMode: 'repeat', touchEnabled: false }));
  private effects: readonly AnimationNode[] = [];
  /** Nobody sees the effects. */
  private isResting = true;

  /** A picture that is smaller than the land repeats. */
  showPicture(path: string, width: number, height: number): void {
    Object.assign(this.bgImage, { width, height });
    this.bgImage.loadRemoteIcon(path, true);
  }

  /** In place of those before. */
  showEffects(effects: readonly AnimationNode[]): void {
    for (const one of this.effects) one.destroy();
    this.effects = effects;
    for (const one of effects) this.addChild(one);
    this.rest(this.isResting);
  }

  rest(isResting: boolean): void {
    this.isResting = isResting;
    for (const one of this.effects) {
      if (isResting) one.stopAni();
      else one.playAni(-1);
    }
  }
}
