import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';

/** In ms: how soon a row flashes after the one above it. */
const next = 150;

/** The light that runs along rows that have grown, one after the other. */
export class RowFlash {
  private planned = 0;

  constructor(private readonly place: Group, private readonly effectId: number) {}

  /** The first row has the index 0. */
  plan(index: number): void {
    g.Schedule.removeTimesCall(this.planned);
    this.planned = g.Schedule.timesCall(next * index, 1, this.play, this);
  }

  play(): void {
    disposeDataGroup(this.place);
    playOnce(this.place, this.effectId);
  }

  clear(): void {
    g.Schedule.removeTimesCall(this.planned);
    disposeDataGroup(this.place);
  }
}
