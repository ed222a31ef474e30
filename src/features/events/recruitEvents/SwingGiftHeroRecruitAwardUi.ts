import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { DrawInfoUi } from '../halls/DrawInfoUi.ts';
import { stageShare } from './stages.ts';
import { SCMD_19036 } from './SwingGiftConst.ts';

/** What so many draws bring at the feast. */
export class SwingGiftHeroRecruitAwardUi extends Popup {
  declare recruitLab: Label;
  declare stageBar: ProgressBar;
  private readonly cells: ItemSlot[];

  constructor() {
    super('SwingGiftHeroRecruitAwardSkin', g.SwingGiftCtrl, 'panel');
    this.cells = [0, 1, 2, 3, 4].map(place => new ItemSlot(this.getChildByName(`item${place}`) as Group));
    this.aDEvtLit(SCMD_19036, this.refresh, this);
    this.refresh();
  }

  private refresh() {
    const { cur_stage = 0, stage_list = [] } = g.SwingGiftCtrl.getCurlModel().scmd19036Data ?? {};
    this.recruitLab.text = `当前已招募次数 : ${cur_stage}`;
    this.stageBar.value = stageShare(cur_stage, stage_list.map(({ stage }) => stage)) * this.stageBar.maximum;
    for (const [place, { stage, status, items }] of stage_list.entries()) {
      this.cells[place].updateData(items[0]);
      this.cells[place].setGetStatus(status === goalStatus.taken);
      (this.getChildByName(`stage${place}`) as Label).text = `${stage}次`;
    }
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}

/** Whom the feast promises, its rules, and how often each grade comes. */
export class SwingGiftHeroRecruitAwardInfoUi extends DrawInfoUi {
  constructor() {
    const { scmd19036Data: record, recruits: table } = g.SwingGiftCtrl.getCurlModel();
    super(g.SwingGiftCtrl, { table, run: record?.unique_id, times: record });
  }
}
