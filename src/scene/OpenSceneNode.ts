import { Group } from '../engine/display/Group.ts';
import type { SizeData } from '../registry/geometry.ts';

/** The walkable map of the idle campaign. No map is drawn yet: it is a place of the right size. */
export class OpenSceneNode extends Group {
  initScene(size: SizeData, scale: number, fitted: SizeData): void {
    this.resetMapLayerView(size, scale, fitted);
  }

  resetMapLayerView(size: SizeData, _scale: number, _fitted: SizeData): void {
    Object.assign(this, { width: size.width, height: size.height });
  }
}
