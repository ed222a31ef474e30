import { g } from '../../../../core/g.ts';
import { SPIRIT_ANIMAL_WHEEL_CHOICE_EVT } from '../../../../core/lists/RecruitConst.ts';
import { ChoiceRow } from '../ChoiceRow.ts';
import { ChoiceUi } from '../ChoiceUi.ts';
import type { RotateGridRow } from '../RecruitModel.ts';

/** Cells of this pool can be favoured. */
const favouredPool = 1;

/** The player looks at a cell; 0 for none. */
function choose(grid: number): void {
  g.RecruitCtrl.cur_selected_spirit_animal_id = grid;
  g.RecruitCtrl.sendEvent(SPIRIT_ANIMAL_WHEEL_CHOICE_EVT);
}

export class RecruitSpiritAnimalSelectItem extends ChoiceRow<RotateGridRow> {
  protected override dataChanged(): void {
    if (this.data) this.draw(this.data.show[0], this.data.grid === g.RecruitCtrl.cur_selected_spirit_animal_id);
  }

  protected toggle({ grid }: RotateGridRow): void {
    choose(grid === g.RecruitCtrl.cur_selected_spirit_animal_id ? 0 : grid);
  }

  protected explain(baseId: number): void {
    g.BackpackCtrl.openItemTipsUi(baseId);
  }
}

/** The player chooses the spirit animal that is to come more often. */
export class RecruitSpiritAnimalSelectUi extends ChoiceUi<RotateGridRow> {
  constructor() {
    super('RecruitSpiritAnimalSelectUi', 'RecruitSpiritAnimalSelectUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = RecruitSpiritAnimalSelectItem;
    this.aDEvtLit(SPIRIT_ANIMAL_WHEEL_CHOICE_EVT, () => this.showCount(Number(!!g.RecruitCtrl.cur_selected_spirit_animal_id), 1), this);
  }

  override onShow(): void {
    super.onShow();
    this.offers.source = g.RecruitCtrl.getCurlModel().getSAnimalUpPoolGridList(favouredPool);
    choose(g.RecruitCtrl.spiritAnimalNet.grid);
  }

  protected confirm(): void {
    const { cur_selected_spirit_animal_id: grid } = g.RecruitCtrl;
    if (grid) g.RecruitCtrl.snMsg(30408, { grid });
    else g.ViewMgr.showTips('请选择1个灵兽');
  }
}
