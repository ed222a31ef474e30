/*
 * Shows what comes back for an artefact and sends the request once the player agrees. The
 * constructor leaves the cells empty: GOD_ANIMAL_REBIRTH_EVT brings the rewards for them together
 * with the id that the OK button sends. So the window must exist before the event is raised, and
 * until then the id is 0. Agreeing closes the window without waiting for an answer.
 */
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_REBIRTH_EVT } from '../../GAConst.ts';
import { color, setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import { enough } from '../colours.ts';

/** The spaces hold the icon of its price. */
const question = `重置需要消耗        ${color(500, '#e4580b')} 回收后神器将会消失并转化成等量${color('神器碎片', enough)}同时${color('100%返还', enough)}神器升级，升星所消耗的材料`;

/** Asks whether an artefact is to be reborn: it becomes pieces again. */
export class GARslt extends Popup {
  declare itemCom0: Group;
  declare itemCom1: Group;
  declare itemCom2: Group;
  declare descLab: Label;
  declare okBtn: Button;
  declare cancelBtn: Button;
  private readonly cells: ItemSlot[];
  private id = 0;

  constructor() {
    super('GARsltSk', g.GACtrl, 'group');
    this.cells = [this.itemCom0, this.itemCom1, this.itemCom2].map(place => new ItemSlot(place));
    setHtml(this.descLab, question);
    this.button(this.cancelBtn, this.onHide);
    this.button(this.okBtn, () => {
      g.GACtrl.send31306(this.id);
      this.onHide();
    });
    this.aDEvtLit(GOD_ANIMAL_REBIRTH_EVT, event => {
      const [rewards, id] = event.getDataArray();
      this.id = id;
      // A reward beyond the third isn't shown; with fewer than three, the cells left over are
      // handed undefined.
      this.cells.forEach((cell, index) => cell.updateData(rewards[index]));
    }, this);
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}
