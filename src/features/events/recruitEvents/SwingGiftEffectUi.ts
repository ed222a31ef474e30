/*
 * Fits the general view of recruited heroes to the feast: closing, drawing again and resetting go
 * to the feast's controller. The base class decides when these run.
 */
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import type { RecruitAgainVo } from '../../../core/lists/RecruitConst.ts';
import { RecruitEffectUi } from '../../draws/recruit/result/RecruitEffectUi.ts';

/** Who has come to the feast. */
export class SwingGiftEffectUi extends RecruitEffectUi {
  /** How many were drawn today. */
  declare cp0: Label;

  protected override confirmBtnClick(): void {
    g.SwingGiftCtrl.closeRecruitEffectView();
  }

  protected override repeat({ count }: RecruitAgainVo): void {
    g.SwingGiftCtrl.drawAtFeast(count);
  }

  protected override resetReStatus(): void {
    g.SwingGiftCtrl.resetRecruitStatus();
  }

  protected override showAgainView(): void {
    super.showAgainView();
    const today = g.RechargeCtrl.getCjInfo(ECjType.xszm);
    // The label is emptied when no counter is known, so no earlier count stays beside the button.
    this.cp0.text = today ? `${this.gLang(8301)}${today.cur}/${today.max}` : '';
  }
}
