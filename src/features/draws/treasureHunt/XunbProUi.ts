import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { XunBProVo } from './records.ts';
import { EVT2 } from './XunBConst.ts';

/** The columns of the list. */
const [lines, width, height] = [16, 340, 40];

/** What can be found in a layer, and how often. */
export class XunbProUi extends Popup {
  declare panel: Group;
  declare listGroup: Group;

  constructor() {
    super('XunbProSkin', g.XunBCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(EVT2, event => {
      const chances = event.getData();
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
