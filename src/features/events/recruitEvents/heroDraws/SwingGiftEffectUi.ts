import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import type { RecruitAgainVo, RECRUITED_HEROES_EVT } from '../../../../core/lists/RecruitConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { RecruitEffectUi } from '../../../draws/recruit/result/RecruitEffectUi.ts';
import { drawFor } from '../../halls/draws/EventDraw.ts';
import { heroDraws } from './heroDraws.ts';

/** Who has come to the feast. */
export class SwingGiftEffectUi extends RecruitEffectUi {
  /** How many were drawn today. */
  declare cp0: Label;

  protected override confirmBtnClick(): void {
    g.ViewMgr.closeView(this.m_viewName);
  }

  protected override repeat({ recruitType, count }: RecruitAgainVo): void {
    drawFor(heroDraws[recruitType]!, count);
  }

  protected override resetReStatus(): void {
    g.SwingGiftCtrl.resetRecruitStatus();
  }

  protected override playShow(event: Notice<typeof RECRUITED_HEROES_EVT>): void {
    this.cp0.text = '';
    super.playShow(event);
  }

  protected override showAgainView(): void {
    super.showAgainView();
    const draw = this.again && heroDraws[this.again.recruitType];
    const today = draw && g.RechargeCtrl.getCjInfo(draw.counter);
    this.cp0.text = today ? `${this.gLang(8301)}${today.cur}/${today.max}` : '';
  }
}

/** The same for new heroes, and for the draw that favours a hero of choice. */
export class SwingGiftEffectNewUi extends SwingGiftEffectUi {}
