import type { Label } from '../../../../engine/text/Label.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { DrawStages } from './DrawStages.ts';
import type { EventDraw } from './EventDraw.ts';

/** What so many draws bring besides. */
export abstract class StageRewardsUi extends Popup {
  declare hintLab: Label;
  declare countLab: Label;
  declare stages: DrawStages;

  /** `deed` is what players call a draw; `changes` tell that its record has changed. */
  constructor(ctrl: CtrlBase, private readonly draw: EventDraw, private readonly deed: string, changes: EventWith<any>[]) {
    super('StageRewardsSkin', ctrl, 'panel');
    this.hintLab.text = `限定${deed}期间达到指定${deed}次数可获得对应奖励`;
    for (const [place, cell] of this.stages.cells.entries()) this.button(cell, () => this.stages.tap(place, draw.claim));
    for (const event of changes) this.aDEvtLit(event, this.refresh, this);
    this.refresh();
  }

  private refresh() {
    const record = this.draw.record();
    this.countLab.text = `当前已${this.deed}次数 : ${record?.cur_stage ?? 0}`;
    if (record) this.stages.show(record);
  }

  override onDestroy(): void {
    this.stages.onDestroy();
    super.onDestroy();
  }
}
