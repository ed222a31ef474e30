import { Group } from '../../../engine/display/Group.ts';
import { PosData, type SizeData } from '../../../core/utils/geometry.ts';
import { RollMapLayer } from './RollMapLayer.ts';

/** Two rows of three for each team. */
const teamSize = 6;

/** Where two teams stand before the rolling ground, one below and one above. */
export class EntityLayer1 extends Group {
  readonly ownStands: readonly PosData[];
  readonly enemyStands: readonly PosData[];

  constructor({ height }: SizeData) {
    super();
    this.ownStands = stands((column, row) => new PosData(140 + 140 * column, height - 300 + 100 * row));
    this.enemyStands = stands((column, row) => new PosData(130 + 140 * column, 400 - 100 * row));
  }
}

const stands = (place: (column: number, row: number) => PosData) =>
  Array.from({ length: teamSize }, (_, stand) => place(stand % 3, Math.floor(stand / 3)));

/** A scene whose ground rolls on without end below those who stand on it. */
export class SceneNode extends Group {
  readonly mapLayer: RollMapLayer;
  readonly entityLayer: EntityLayer1;

  constructor(view: SizeData, scale = 1) {
    super();
    const scales = { scaleX: scale, scaleY: scale };
    this.mapLayer = this.addChild(Object.assign(new RollMapLayer(view), scales));
    this.entityLayer = this.addChild(Object.assign(new EntityLayer1(view), scales));
  }

  override destroy(): void {
    this.mapLayer.destroy();
    super.destroy();
  }
}
