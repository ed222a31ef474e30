import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { EventPage } from './EventPage.ts';

/** A reward for coming so far. */
export interface Goal {
  text: string;
  /** How far the player is, and how far he has to come. */
  progress?: Pick<ProgressBar, 'value' | 'maximum'>;
  /** Stands at the right. */
  note?: string;
  items: readonly { base_id: number; quantity: number }[];
  /** A `goalStatus`. */
  status: number;
  take: () => void;
  /** Leads to where it is done. Without it the player waits for his reward. */
  go?: () => void;
}

/** What can be taken comes first, what was taken last. */
const order: number[] = [goalStatus.due, goalStatus.open, goalStatus.taken];

/** A page of such rewards. */
export abstract class GoalPage extends EventPage {
  declare goalList: List;
  private readonly goals = new ArrayCollection<Goal>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goalList.itemRenderer = GoalItem;
    this.goalList.dataProvider = this.goals;
  }

  /** Among equals they keep their order. */
  protected showGoals(goals: readonly Goal[]): void {
    this.goals.source = goals.toSorted((one, other) => order.indexOf(one.status) - order.indexOf(other.status));
  }

  override onDestroy(): void {
    disposeDataGroup(this.goalList);
    super.onDestroy();
  }
}

/** What a reward's row is painted on: what waits to be taken shines, what was taken steps back. */
const rows: Partial<Record<number, string>> = { [goalStatus.due]: 'pack_row_due', [goalStatus.taken]: 'pack_row_taken' };
const rowOf = (status: number): string => rows[status] ?? 'pack_row';

/** One of them. */
export class GoalItem<One extends Goal = Goal> extends VRdBase<One | undefined> {
  declare rowImg: Image;
  declare descLab: Label;
  declare noteLab?: Label;
  declare itemList: List;
  declare progressBar?: ProgressBar;
  declare buyBtn: Button;
  declare goBtn: Button;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;

  constructor(skin = 'AmassChargeItemSkin') {
    super();
    this.skinName = skin;
    this.button(this.buyBtn, () => this.data?.take());
    this.button(this.goBtn, () => this.data?.go?.());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { text, progress, note = '', items, status, go } = this.data;
    const isDue = status === goalStatus.due;
    this.rowImg.source = rowOf(status);
    setHtml(this.descLab, text);
    if (this.noteLab) this.noteLab.text = note;
    if (this.progressBar) Object.assign(this.progressBar, progress);
    this.itemList.dataProvider = new ArrayCollection([...items]);
    this.getImg.visible = status === goalStatus.taken;
    this.goBtn.visible = status === goalStatus.open && !!go;
    this.buyBtn.visible = isDue || status === goalStatus.open && !go;
    this.buyBtn.touchEnabled = isDue;
    setComponentGray(this.buyBtn, isDue);
    this.redImg.visible = isDue;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.itemList);
    super.vRDestroy();
  }
}
