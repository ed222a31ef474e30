/*
 * Two popups about the feast's draws: one lists the stages and lets the player tap them, the other
 * explains heroes, rules and chances. Both read the model's record of 19036 and must cope with its
 * absence.
 */
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { DrawInfoUi } from '../halls/draws/DrawInfoUi.ts';
import type { DrawStages } from '../halls/draws/DrawStages.ts';
import { SCMD_19036, SCMD_19039 } from './SwingGiftConst.ts';

/** What so many draws bring at the feast. */
export class SwingGiftHeroRecruitAwardUi extends Popup {
  declare recruitLab: Label;
  declare stages: DrawStages;

  constructor() {
    super('SwingGiftHeroRecruitAwardSkin', g.SwingGiftCtrl, 'panel');
    for (const [place, cell] of this.stages.cells.entries()) this.button(cell, () => this.stages.tap(place, stage => g.SwingGiftCtrl.send19039(stage)));
    for (const event of [SCMD_19036, SCMD_19039]) this.aDEvtLit(event, this.refresh, this);
    // Fills the popup at once with what the model already holds.
    this.refresh();
  }

  private refresh() {
    const record = g.SwingGiftCtrl.getCurlModel().scmd19036Data;
    this.recruitLab.text = `当前已招募次数 : ${record?.cur_stage ?? 0}`;
    // Without a record the count reads 0 and the stages are left untouched.
    if (record) this.stages.show(record);
  }

  override onDestroy(): void {
    this.stages.onDestroy();
    super.onDestroy();
  }
}

/** Whom the feast promises, its rules, and how often each grade comes. */
export class SwingGiftHeroRecruitAwardInfoUi extends DrawInfoUi {
  constructor() {
    // These reads may stand before `super` because they don't touch `this`; their results are its
    // arguments.
    const { scmd19036Data: record, recruits: table } = g.SwingGiftCtrl.getCurlModel();
    super(g.SwingGiftCtrl, { table, run: record?.unique_id, times: record });
  }
}
