import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { g } from '../../../core/g.ts';
import { addTapLit, remEvtLit } from '../../../core/utils/listeners.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { type ArenaInfo, EAwardStatus } from './ArenaConst.ts';

/** The challenges at which the bar reaches each box, and how far it has come there, in pixels. */
const marks = [[0, 0], [10, 27], [20, 104], [35, 189], [50, 270], [70, 351], [90, 432], [120, 560]];

/** How long the bar is after so many challenges: between two boxes it grows with each. */
export function progressOf(count: number): number {
  const next = marks.findIndex(([challenges]) => challenges > count);
  if (next < 0) return marks.at(-1)![1];
  const [[from, start], [to, end]] = [marks[next - 1], marks[next]];
  return start + Math.floor((end - start) * (count - from) / (to - from));
}

/** The boxes that a season's challenges open. */
export class ScoreBoxes {
  private readonly cells: ItemSlot[];
  private boxes: ArenaInfo['target_awards'] = [];

  constructor(private readonly group: Group) {
    this.cells = marks.slice(1).map((_, index) => {
      const box = this.box(index);
      addTapLit(box, () => this.tap(index), this);
      return new ItemSlot(box.getChildByName('rewardItem') as Group, true);
    });
  }

  private box(index: number): Group {
    return this.group.getChildByName(`itemBox${index}`) as Group;
  }

  showProgress(count: number): void {
    this.group.getChildByName('awardProgress')!.width = progressOf(count);
  }

  show(boxes: ArenaInfo['target_awards']): void {
    this.boxes = boxes;
    this.cells.forEach((cell, index) => {
      const box = boxes[index];
      const award = box && g.PropsCtrl.getRewardVo(g.ArenaCtrl.getCurlModel().gBoxAwrdCfg(box.num)?.award[0]);
      if (!award) return;
      cell.updateData(award);
      cell.setGetStatus(box.status === EAwardStatus.have);
      (this.box(index).getChildByName('itemRed') as Image).visible = box.status === EAwardStatus.canGain;
    });
  }

  /** One that is ready opens; another one tells what is in it. */
  private tap(index: number) {
    const box = this.boxes[index];
    if (box?.status === EAwardStatus.canGain) g.ArenaCtrl.reqGainAward(box.num);
    else if (box) this.cells[index].clickItemHandler();
  }

  destroy(): void {
    this.cells.forEach((cell, index) => {
      remEvtLit(this.box(index));
      cell.destroy();
    });
  }
}
