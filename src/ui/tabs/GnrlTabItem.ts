import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';

/** Makes a tab of a part of somebody's skin. Its owner selects it: it only tells of taps. */
export class GnrlTabItem {
  is_select = false;
  backFun?: (index: number) => void;

  constructor(private readonly view: Group | undefined, readonly index: number) {
    if (view) addTapLit(view, this.itemClick, this);
  }

  itemClick(): void {
    this.backFun?.(this.index);
  }

  setSelect(isSelected: boolean): void {
    this.is_select = isSelected;
    this.setVisible(isSelected);
  }

  /** Only how it looks. */
  setVisible(isSelected: boolean): void {
    const label = this.part<Label>('txtLabel');
    if (label) label.style = isSelected ? 'newfontStyle7' : 'newfontStyle8';
    for (const [name, isShown] of [['selectImage', isSelected], ['normalImage', !isSelected]] as const) {
      const image = this.part(name);
      if (image) image.visible = isShown;
    }
  }

  setBtnLabel(text: string): void {
    const label = this.part<Label>('txtLabel');
    if (label) label.text = text;
  }

  private part<Part extends DisplayObject>(name: string): Part | undefined {
    return this.view?.getChildByName(name) as Part | undefined;
  }

  destroy(): void {
    if (this.view) remEvtLit(this.view);
  }
}
