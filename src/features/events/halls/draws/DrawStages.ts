import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { goalStatus } from '../../activityHall/goals.ts';
import type { DrawRecord } from './EventDraw.ts';
import { stageShare } from './stages.ts';

const places = [0, 1, 2, 3, 4];

/** What so many draws bring besides: five stages over a bar. */
export class DrawStages extends Component {
  declare cpP1: ProgressBar;
  /** What is counted. */
  unit = '次';
  private readonly slots: ItemSlot[];
  private stages: NonNullable<DrawRecord['stage_list']> = [];

  constructor() {
    super();
    this.touchEnabled = false;
    this.skinName = 'DrawStagesSkin';
    this.slots = places.map(place => new ItemSlot(this.cells[place].getChildByName('item') as Group, true));
  }

  /** To tap, in their order. */
  get cells(): Group[] {
    return places.map(place => this.getChildByName(`cpG${place}`) as Group);
  }

  private isDue(place: number) {
    return (this.cells[place].getChildByName('red') as DisplayObject).visible;
  }

  show({ cur_stage = 0, stage_list = [] }: Pick<DrawRecord, 'cur_stage' | 'stage_list'>): void {
    this.stages = stage_list;
    this.cpP1.value = stageShare(cur_stage, stage_list.map(({ stage }) => stage)) * this.cpP1.maximum;
    for (const [place, { stage, status, items }] of stage_list.slice(0, places.length).entries()) {
      const isTaken = status === goalStatus.taken;
      this.slots[place].updateData(items[0]);
      this.slots[place].setGetStatus(isTaken);
      this.cells[place].touchEnabled = !isTaken;
      (this.cells[place].getChildByName('red') as DisplayObject).visible = !isTaken && cur_stage >= stage;
      (this.getChildByName(`cpL${place + 2}`) as Label).text = `${stage}${this.unit}`;
    }
  }

  /** Takes what a stage brings, or tells about it. */
  tap(place: number, claim?: (stage: number) => void): void {
    if (claim && this.isDue(place)) claim(this.stages[place].stage);
    else this.slots[place].clickItemHandler();
  }

  onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
  }
}
