import type { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Reminder } from './CityCtrl.ts';

/** What the server reminds the player of, in the city's list: a tap leads there. */
export class CTUiRenIt extends VRdBase<Reminder> {
  declare cp3: Group;

  constructor() {
    super();
    this.skinName = 'CTUiRenSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.cp3, () => g.CityCtrl.cTsBtn(this.data!.type));
  }
}
