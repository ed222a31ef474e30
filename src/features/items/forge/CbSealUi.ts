/*
 * Fills the combining page with seals. A tab requests the targets of one faction, and the
 * answering event brings the list together with the marks for the tabs. Unlike equipment, nothing
 * tries to keep the selection: a change of the bag or a finished combination requests the list
 * again, and its arrival selects the first target.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { cbType, FORGE_SEAL_CHOSEN_EVT, FORGE_SEAL_MARKS_EVT, FORGE_SEAL_TARGETS_EVT } from './CombConst.ts';
import { CombPage, type CombineParts } from './CombPage.ts';

/** Seals, faction by faction: four make one of the next grade. */
export class CbSealUi extends CombPage {
  /** The target, how much of the material there is, the material itself. */
  declare cp4: Group;
  declare cp5: Label;
  declare cp6: Group;
  /** Make one; the coins; make all. */
  declare cp7: Button;
  declare cp9: Label;
  declare cp12: Button;
  /** What can be made. */
  declare cp10: Scroller;
  declare cp11: List;
  declare red0: Image;
  declare red1: Image;
  declare red2: Image;
  declare red3: Image;

  constructor() {
    super('CbSealUiSk', cbType.seal);
  }

  /**
   * Gives the numbered skin parts their roles for `CombPage`; the marks must stay in tab order.
   */
  protected get parts(): CombineParts {
    return {
      list: this.cp11, target: this.cp4, material: this.cp6, count: this.cp5, coins: this.cp9, combineBtn: this.cp7, autoBtn: this.cp12,
      reds: [this.red0, this.red1, this.red2, this.red3],
    };
  }

  protected hearCombining(): void {
    this.aDEvtLit(FORGE_SEAL_TARGETS_EVT, event => {
      // Everything in the event besides `list` is the marks, in the form that `showMarks` takes.
      const { list, ...marks } = event.getData();
      this.showTargets(list);
      this.selectFirst();
      this.showMarks(marks);
      // A target is marked once the material suffices for one piece: where 4 are needed, 3 leave
      // it unmarked and 4 mark it.
      this.markTargets(({ hasNum, num }) => hasNum >= num);
    }, this);
    this.aDEvtLit(FORGE_SEAL_CHOSEN_EVT, event => this.preview(event.getData()), this);
    // Marks can also arrive alone; the list and the selection then stay as they are.
    this.aDEvtLit(FORGE_SEAL_MARKS_EVT, event => this.showMarks(event.getData()), this);
  }

  protected askForTargets(): void {
    // The first tab has index 0 and asks for faction 1.
    g.CombCtrl.gCombSeData(this.curSelIndex + 1);
  }

  /** The first one is chosen again. */
  protected bagChanged(): void {
    this.askForTargets();
  }

  protected override made(): void {
    super.made();
    this.askForTargets();
  }
}
