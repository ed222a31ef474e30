import type { Group } from '../../engine/display/Group.ts';
import type { Stage } from '../../engine/Stage.ts';
import { g } from '../../core/g.ts';
import { setVisibleAndLayout } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import type { CustomImage } from '../parts/CustomImage.ts';
import type { ItemRow } from './PropsCtrl.ts';

/** The small icon of an item, by its base id or the icon's own name. It can explain the item when tapped. */
export class SmallIcon extends VRdBase<number | string | undefined> {
  declare scaleCon: Group;
  declare iconImg: CustomImage;
  private row?: ItemRow;
  private isTapped = false;

  constructor() {
    super();
    this.skinName = 'SmallIconSkin';
  }

  get itemVo(): number | string | undefined {
    return this.data;
  }

  /** Whether a tap explains the item. */
  get needAddEvt(): boolean {
    return this.isTapped;
  }
  set needAddEvt(value: boolean) {
    this.isTapped = value;
    if (!value) return;
    this.button(this.scaleCon, this.explain);
  }

  private explain() {
    if (this.isTapped && this.row) g.BackpackCtrl.showItemTips([], this.row);
  }

  /** Shown, and with a place in the layout. */
  get isVisibleAndLayout(): boolean {
    return this.visible && this.includeInLayout;
  }
  set isVisibleAndLayout(value: boolean) {
    setVisibleAndLayout(this, value);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.row = typeof data === 'number' ? g.PropsCtrl.getItemDataConfigByBaseId(data) : undefined;
    const icon = this.row?.icon ?? (typeof data === 'string' ? data : undefined);
    if (icon) this.iconImg.loadRemoteIcon(`item/${icon}.png`);
    else if (typeof data === 'number') this.iconImg.destroy();
  }

  /** The picture was let go when it left. */
  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    this.dataChanged();
  }
}
