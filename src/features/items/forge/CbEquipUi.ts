/*
 * Fills the combining page with equipment. The selected tab decides which targets are requested
 * from `CombCtrl`; they come back as an event, and the chosen one arrives as another event that
 * feeds the preview. Marks on tabs and targets are worked out again after new targets, a change of
 * the bag or a finished combination.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import { g } from '../../../core/g.ts';
import { cbType, FORGE_EQUIPMENT_CHOSEN_EVT, FORGE_EQUIPMENT_TARGETS_EVT } from './CombConst.ts';
import { CombPage, type CombineParts } from './CombPage.ts';
import { gCbEqCost, isAffordable } from './recipes.ts';

type MarkedTab = RadioButton & { redImg: Image };

/** Equipment, slot by slot: three pieces make one of the next tier. */
export class CbEquipUi extends CombPage {
  declare goodsList: List;
  declare targetItem: Group;
  declare curItem: Group;
  declare matLab: Label;
  declare moneyLabel: Label;
  declare hechengBtn: Button;
  declare autoBtn: Button;
  declare tab0: MarkedTab;
  declare tab1: MarkedTab;
  declare tab2: MarkedTab;
  declare tab3: MarkedTab;

  constructor() {
    super('CbEqUiSk', cbType.equip);
  }

  /**
   * The marks in `reds` follow the order of the tabs, so index 0 belongs to `tab0`.
   */
  protected get parts(): CombineParts {
    return {
      list: this.goodsList, target: this.targetItem, material: this.curItem, count: this.matLab, coins: this.moneyLabel,
      combineBtn: this.hechengBtn, autoBtn: this.autoBtn, reds: [this.tab0, this.tab1, this.tab2, this.tab3].map(tab => tab.redImg),
    };
  }

  protected hearCombining(): void {
    this.aDEvtLit(FORGE_EQUIPMENT_TARGETS_EVT, event => {
      const [targets, selectsFirst] = event.getDataArray()!;
      this.showTargets(targets);
      if (selectsFirst) this.selectFirst();
      // Comes after `showTargets`, because `updateReds` walks through the targets now in the list.
      this.updateReds();
    }, this);
    this.aDEvtLit(FORGE_EQUIPMENT_CHOSEN_EVT, event => this.preview(event.getData()), this);
  }

  protected askForTargets(): void {
    // Tabs count from 0 and the request from 1, so `tab0` asks for 1.
    g.CombCtrl.gCombEqData(this.curSelIndex + 1);
  }

  /** What was chosen stays. */
  protected bagChanged(): void {
    // A negative `selBid` means that nothing is chosen, so the targets are requested anew;
    // otherwise the same target is selected again.
    if (this.selBid < 0) return g.CombCtrl.gCombEqData(this.curSelIndex + 1, false);
    g.CombCtrl.selectItem(this.selBid);
    this.updateReds();
  }

  /** By now the coins are gone. */
  protected override made(): void {
    super.made();
    this.updateReds();
  }

  private updateReds() {
    this.showMarks(g.CombCtrl.marksOf(cbType.equip));
    // Each row gets its cost afresh before `markTargets` tests the rows, so that the marks don't
    // rest on costs from before the change.
    for (const one of this.targets.source) one.cost_data = gCbEqCost(one.base_id);
    this.markTargets(isAffordable);
  }
}
