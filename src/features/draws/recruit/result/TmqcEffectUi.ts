import { g } from '../../../../core/g.ts';
import { CARD_SEEN_EVT, type RECRUITED_HEROES_EVT } from '../../../../core/lists/RecruitConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { RecruitEffectUi } from './RecruitEffectUi.ts';

/** The heroes of a card. What opens it gives the draw, the card, and whether it has just been drawn. */
export class TmqcEffectUi extends RecruitEffectUi {
  declare exData?: [drawId: number, groupId: number, isFresh: boolean];

  protected override playShow(event: Notice<typeof RECRUITED_HEROES_EVT>): void {
    this.heroes = event.getData() ?? [];
    this.showCardHandler();
  }

  protected override resetReStatus(): void {}

  protected override confirmBtnClick(): void {
    const [drawId = 0, groupId = 0, isFresh = false] = this.exData ?? [];
    g.ViewMgr.closeView(ViewConst.TmqcHeroEffectUi);
    if (isFresh) g.RecruitCtrl.sendEvent(CARD_SEEN_EVT, drawId, groupId);
  }
}
