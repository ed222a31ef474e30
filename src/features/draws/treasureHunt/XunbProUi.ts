import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { XunBProVo } from './records.ts';
import { TREASURE_HUNT_ODDS_EVT } from './XunBConst.ts';

/** Its rows stand in two columns; so much of the window is around them. */
const [width, height, rim] = [340, 40, 174];

/** What can be found in a layer, and how often. */
export class XunbProUi extends Popup {
  declare panel: Group;
  declare listGroup: Group;

  constructor() {
    super('XunbProSkin', g.XunBCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(TREASURE_HUNT_ODDS_EVT, event => {
      const chances = event.getData();
      const lines = Math.ceil(chances.length / 2);
      this.panel.height = lines * height + rim;
      this.listGroup.removeChildren();
      chances.forEach((chance, index) => {
        const row = this.listGroup.addChild(new XunbProItem());
        Object.assign(row, { x: width * Math.floor(index / lines), y: height * (index % lines) });
        row.updateData(chance);
      });
    }, this);
  }
}

export class XunbProItem extends Component {
  declare nameLabel: Label;
  declare proLabel: Label;

  constructor() {
    super();
    this.skinName = 'XunbProItemSkin';
  }

  updateData({ name, pro }: XunBProVo): void {
    this.nameLabel.text = name;
    this.proLabel.text = pro;
  }
}
