import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { goalStatus } from '../activityHall/goals.ts';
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
export class SwingGiftHeroRecruitAwardInfoUi extends Popup {
  declare timeLab: Label;
  declare contentLab: Label;
  declare gradeList: List;
  declare lookBtn: Group;

  constructor() {
    super('SwingGiftHeroRecruitAwardInfoSkin', g.SwingGiftCtrl, 'panel');
    const { scmd19036Data: record, recruits } = g.SwingGiftCtrl.getCurlModel();
    if (!record) return;
    const row = recruits.run(record.unique_id);
    this.timeLab.text = `概率有效期：${timeLayout(record.start_time, false)}~${timeLayout(record.end_time, false)}`;
    setHtml(this.contentLab, row?.desc ?? '');
    const grades = [1, 2, 3, 4].flatMap(type => recruits.library(row?.normal_group ?? 0, type) ?? []);
    this.gradeList.dataProvider = new ArrayCollection(grades.map(({ dec, weight }) => ({ name: dec, chance: `${weight / 100}%` })));
    this.button(this.lookBtn, () => g.GnrlCtrl.openOdds(grades.map(({ type, dec }) => ({
      title: dec ?? '',
      itemList: recruits.chances(record.unique_id, type).map(({ hero_id: bId = 0, prob }) => ({ bId, num: 1, probability: Math.round(parseFloat(prob) * 100) })),
    }))));
  }

  override onDestroy(): void {
    disposeDataGroup(this.gradeList);
    super.onDestroy();
  }
}
