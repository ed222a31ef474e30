import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { AchievementVo, DailyTaskVo, TaskReward } from './AcvConst.ts';

/**
 * Rows from there on have just come to another place. Who takes rewards quickly may still tap for what stood there before: for a moment
 * no row leads him away. Rewards he may go on taking.
 */
export function rowsMoved(list: List, from: number): void {
  for (const row of list.children as TaskRow<AchievementVo | DailyTaskVo>[]) {
    if (row.itemIndex >= from) g.GameWorld.worldStage!.touches.replace(row.cp4);
  }
}

/** Something to do, what it brings, and how far one is. */
export abstract class TaskRow<Task extends AchievementVo | DailyTaskVo> extends VRdBase<Task | undefined> {
  declare ground: Image;
  declare item0: Group;
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare rewards: Group;
  /** Holds the next two. */
  declare progress: Group;
  declare bar: ProgressBar;
  declare barLb: Label;
  /** What there is to do. */
  declare cp5: Label;
  /** Leads there; claims the reward; says that it's claimed. */
  declare cp4: Button;
  declare cp3: Button;
  declare cp0: DisplayObject;
  private readonly cells: Group[];
  private readonly slots: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'AcvRndrSk';
    this.cells = [this.item0, this.item1, this.item2, this.item3];
    this.slots = this.cells.map(cell => this.hold(new ItemSlot(cell)));
    this.button(this.cp4, () => this.data && this.go(this.data));
    this.button(this.cp3, () => this.data && this.claim(this.data));
  }

  protected abstract go(task: Task): void;
  protected abstract claim(task: Task): void;

  protected override dataChanged(): void {
    if (!this.data) return;
    setHtml(this.cp5, this.data.name);
    for (const [place, slot] of this.slots.entries()) {
      const reward = place < this.data.itemGroup.length ? this.rewardAt(place) : undefined;
      slot.updateData(reward && { base_id: reward.itemId, quantity: reward.count }, reward?.data);
      this.cells[place].includeInLayout = !!reward;
    }
  }

  /** What one can do about it now: go there, claim the reward, or nothing more. */
  protected offer(action: 'go' | 'claim' | undefined, isClaimed = false): void {
    this.cp4.visible = action === 'go';
    this.cp3.visible = action === 'claim';
    this.cp0.visible = isClaimed;
    setVisibleAndLayout(this.progress, !isClaimed);
    this.rewards.alpha = isClaimed ? 0.55 : 1;
    this.ground.source = action === 'claim' ? 'task_card_due' : isClaimed ? 'task_card_done' : 'task_card';
  }

  protected rewardAt(place: number): TaskReward | undefined {
    return this.data?.itemGroup[place];
  }
}
