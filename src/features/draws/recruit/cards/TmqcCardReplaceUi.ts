import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { CARD_PLACED_EVT } from '../../../../core/lists/RecruitConst.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { cardKind, TmqcHeroItem } from './TmqcHeroItem.ts';

/** A new card takes the place of another, or is thrown away. */
export class TmqcCardReplaceUi extends Popup {
  declare exData: number;
  /** The new one. */
  declare curCardCom: Group;
  declare cardCom0: Group;
  declare cardCom1: Group;
  declare cardCom2: Group;
  declare cardCom3: Group;
  declare recruitBtn: Button;
  private cards: TmqcHeroItem[] = [];

  constructor() {
    super('TmqcCardReplaceUiSkin', g.RecruitCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cards = [this.curCardCom, this.cardCom0, this.cardCom1, this.cardCom2, this.cardCom3].map(view => new TmqcHeroItem(view, cardKind.replacing));
    this.button(this.recruitBtn, () => g.RecruitCtrl.snMsg(30422, { draw_id: this.exData, group_id: 0 }));
    this.aDEvtLit(CARD_PLACED_EVT, event => event.getData() === this.exData && this.onHide(), this);
  }

  override onShow(): void {
    super.onShow();
    const groups = g.RecruitCtrl.getDrawInfoByDrawId(this.exData)?.group_list ?? [];
    this.cards.forEach((card, index) => card.updateDrawCard(this.exData, 0, groups.find(({ group_id }) => group_id === index)));
  }

  override onDestroy(): void {
    for (const card of this.cards) card.destroy();
    super.onDestroy();
  }
}
