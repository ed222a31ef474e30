import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { DICE_POSSIBLE_REWARDS_EVT } from './DiceConst.ts';

const note = 8203;

/** What a journey can bring. */
export class DRwardUi extends Popup {
  declare goodList: List;
  declare noteLabel: Label;

  constructor() {
    super('DRwardUiSk', g.DiceCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setLangByKey(this.noteLabel, note);
    this.aDEvtLit(DICE_POSSIBLE_REWARDS_EVT, event => this.goodList.dataProvider = new ArrayCollection(event.getData()), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
