/** Festivals draw heroes, too, and there the player chooses who is promised. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { type Wish, WishCell } from '../../activityHall/draws/WishCell.ts';
import { getModel } from '../standing.ts';
import { chosen } from './heroDraws.ts';
import { SwingGiftHeroRecruitUi } from './SwingGiftHeroRecruitUi.ts';

/**
 * Shows the draw in which the player picks the favoured hero, and the popup where the pick is
 * made. The page hands the chosen draw to its parent and adds a button that opens the popup. The
 * popup holds a provisional hero until OK sends it as 19342; the model and the page change when a
 * granted answer arrives.
 */
export class XjRecruitUi extends SwingGiftHeroRecruitUi {
  declare changeBtn: DisplayObject;

  constructor(activity: number) {
    super(activity, chosen);
    this.currentState = 'choice';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.changeBtn, () => this.ifOpen(() => g.SwingGiftCtrl.showXjSelUi()));
  }
}

/** Those who can be promised. */
export class XjHeroSeUi extends Popup {
  declare heroList: List;
  declare okBtn: DisplayObject;
  /**
   * Starts from the hero already favoured, so OK without a touch sends the same one again, or 0
   * when there was none.
   */
  private hero = getModel().favoured?.base_id ?? 0;

  constructor() {
    super('XjHeroSeSkin', g.SwingGiftCtrl, 'panel');
    this.heroList.itemRenderer = WishCell;
    this.button(this.okBtn, () => g.SwingGiftCtrl.send19342(this.hero));
    this.show();
  }

  /**
   * Rebuilds the whole list after a touch, because the tick must leave one cell as it enters
   * another. Before 19340 has arrived the list is empty.
   */
  private show() {
    const { up_list = [] } = getModel().scmd19340Data ?? {};
    this.heroList.dataProvider = new ArrayCollection(up_list.map(({ base_id }): Wish => ({ base_id, isChosen: base_id === this.hero, choose: () => {
      this.hero = base_id;
      this.show();
    } })));
  }

  override onDestroy(): void {
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}
