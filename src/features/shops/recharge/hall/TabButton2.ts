import { TabButton1 } from '../../../../ui/tabs/TabButton1.ts';

/** A tab of the recharge hall: five of them fill its bar. */
export class TabButton2 extends TabButton1 {
  protected override getSkinName(): string {
    return 'TabButtonSkin2';
  }

  protected override getIconFolder(): string {
    return 'tabAct';
  }
}
