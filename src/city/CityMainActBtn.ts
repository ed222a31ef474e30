import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import { Component } from '../engine/ui/Component.ts';
import type { ActivityRow } from './CityCtrl.ts';

/** An activity's button in the city. */
export class CityMainActBtn extends Component {
  declare group: Group;
  declare red: DisplayObject;

  constructor(readonly btnData: ActivityRow) {
    super();
    this.skinName = 'CityMainActBtnSkin';
  }
}
