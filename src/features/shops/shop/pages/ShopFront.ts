import type { Group } from '../../../../engine/display/Group.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';

/** Where one enters the shop: its keeper waits behind the counter, and greets who comes. */
export class ShopFront extends Component {
  /** Where he stands. */
  declare keeperPlace: Group;
  private readonly keeper = new BonesAni();

  constructor() {
    super();
    this.skinName = 'ShopFrontSkin';
    this.keeperPlace.addChild(this.keeper);
    this.keeper.loadBonesByUrl('ui/shopkeeper');
    this.keeper.bonesCompleteCb = () => this.keeper.playAni('stand');
    this.greet();
  }

  greet(): void {
    this.keeper.playAni('bainian', 1);
  }
}
