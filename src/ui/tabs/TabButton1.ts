import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Button } from '../../engine/ui/Button.ts';
import { EBtnSoundType, rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import type { TabVo } from '../../core/view/TabViewBase.ts';
import type { CustomImage } from '../parts/CustomImage.ts';

/** A tab of a tabbed screen: a name, and an icon for each of its two states. */
export class TabButton1 extends Button {
  declare upIcon: CustomImage;
  declare selIcon: CustomImage;
  declare redIcon: DisplayObject;
  declare scaleGroup: Group;

  constructor(readonly vo: TabVo) {
    super();
    this.touchChildren = true;
    this.skinName = this.getSkinName();
    this.setSelect(false);
    this.setRed(false);
  }

  protected getSkinName(): string {
    return 'TabButtonSkin1';
  }

  /** Where its icons lie. */
  protected getIconFolder(): string {
    return 'tab';
  }

  protected override childrenCreated(): void {
    this.label = this.vo.label;
    rUiClkEft(this.scaleGroup, 1, EBtnSoundType.voice2);
    // The bar takes its buttons off and puts them on again.
    this.upIcon.isRemoveAutoDestory = this.selIcon.isRemoveAutoDestory = false;
    const { resName } = this.vo;
    if (!resName) return;
    const path = `assets/icon/${this.getIconFolder()}/${resName}`;
    this.upIcon.loadRemoteIcon(`${path}_1.png`, true);
    this.selIcon.loadRemoteIcon(`${path}_2.png`, true);
  }

  setSelect(selected: boolean): void {
    this.currentState = selected ? 'select' : 'up';
  }

  setRed(shown: boolean): void {
    this.redIcon.visible = shown;
  }

  onDestroy(): void {
    this.upIcon.destroy();
    this.selIcon.destroy();
    uRUiClkEft(this.scaleGroup);
  }
}
