import { g } from '../../../core/g.ts';
import { TileLayer } from '../openMap/ground/TileLayer.ts';
import { SizeData } from '../../../core/utils/geometry.ts';

/** Whither the ground moves. */
export const ERollDir = { verticalUp: 1, verticalDown: 2, horizontalLeft: 3, horizontalRight: 4 } as const;
export type RollDir = (typeof ERollDir)[keyof typeof ERollDir];

const { verticalUp, verticalDown, horizontalRight } = ERollDir;

/** A strip of equal pictures that moves through the view without end. */
export class RollMapLayer extends TileLayer {
  private prefix = '';
  /** So many pictures follow one another before the first comes again. */
  private count = 0;
  private tileSize = new SizeData();
  /** Pixels a frame. */
  private speed = 1;
  /** How far the strip has come since its first picture was the first in the view. */
  private distance = 0;

  constructor(private readonly view: SizeData, private direction: RollDir = verticalDown) {
    super();
  }

  /** The pictures are those of the prefix, numbered from 0: "ground/0.jpg". */
  initMapInfo(prefix: string, count: number, tileSize: SizeData): void {
    Object.assign(this, { prefix, count, tileSize, distance: 0 });
    this.show([]);
    this.updateMap();
  }

  setRollDir(direction: RollDir): void {
    this.direction = direction;
    this.updateMap();
  }

  startRoll(speed = this.speed): void {
    this.speed = speed;
    this.stopRoll();
    g.Schedule.addFrameCall(this.mapRollCheck, this);
  }

  stopRoll(): void {
    g.Schedule.removeFrameCall(this.mapRollCheck, this);
  }

  private mapRollCheck() {
    this.distance += this.speed;
    this.updateMap();
  }

  private updateMap() {
    const { view, tileSize, direction, prefix, count } = this;
    if (!count) return;
    const isVertical = direction === verticalUp || direction === verticalDown;
    const [length, room] = isVertical ? [tileSize.height, view.height] : [tileSize.width, view.width];
    this.distance %= length * count;
    const first = Math.floor(this.distance / length);
    this.show(Array.from({ length: Math.ceil(room / length) + 1 }, (_, index) => {
      const key = first + index;
      const passed = this.distance - key * length;
      const along = direction === verticalDown || direction === horizontalRight ? room - length + passed : -passed;
      const [x, y] = isVertical ? [(view.width - tileSize.width) / 2, along] : [along, (view.height - tileSize.height) / 2];
      return { key, path: `${prefix}${key % count}.jpg`, x, y };
    }));
  }

  override destroy(): void {
    this.stopRoll();
    super.destroy();
  }
}
