import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { SkinName } from '../../engine/ui/skins.ts';
import type { ToggleButton } from '../../engine/ui/ToggleButton.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';

/** A tab, as its screen describes it to the row that draws it. */
export interface UiTab {
  /** Its text; of rows with icons, what the names of its pictures begin with. */
  tabName: string;
  isSelect: boolean;
  isVisible?: boolean;
  isRedVisible?: boolean;
  /** What a tap calls: with the tab's key where it has one, otherwise with the tap. */
  clickCb?: (value?: any) => void;
  tabKey?: unknown;
  /** 1: it shows its other button, if the row has one, or none. */
  btnType?: number;
  isShowNum?: boolean;
  num?: number;
}

/** A row of a tab bar. The chosen tab takes no more taps; its skin shows that as "disabled". */
abstract class UiTabRenderer extends VRdBase<UiTab> {
  declare tabBtn: Button;
  /** Some skins have it in their button. */
  declare redPoint?: DisplayObject;
  /** How many things wait behind the tab; some skins have none. */
  declare numLab?: Label;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.aRdTapLit(this.tabBtn, this.tapped);
  }

  protected tapped(event: unknown): void {
    this.data?.clickCb?.(event);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { isVisible, isSelect, isRedVisible, isShowNum, num } = this.data;
    this.tabBtn.visible = !!isVisible;
    this.tabBtn.enabled = !isSelect;
    if (this.redPoint) this.redPoint.visible = !!isRedVisible;
    this.showName();
    if (!this.numLab) return;
    this.numLab.visible = !!isShowNum;
    this.numLab.text = isShowNum ? `${num}` : '';
  }

  protected showName(): void {
    this.tabBtn.label = this.data.tabName;
  }
}

// ---- tabs with a text

export class UiTabRenderer4 extends UiTabRenderer {
  constructor() {
    super('UiTabRendererSkin4');
  }
}

export class UiTabRenderer6 extends UiTabRenderer {
  constructor() {
    super('UiTabRendererSkin5');
  }
}

export class UiTabRenderer8 extends UiTabRenderer {
  constructor() {
    super('UiTabRendererSkin7');
  }
}

export class UiTabRenderer9 extends UiTabRenderer {
  constructor() {
    super('UiTabRendererSkin8');
  }
}

/** Its button is hidden for tabs of type 1. */
export class UiTabRenderer11 extends UiTabRenderer {
  constructor(skin: SkinName = 'UiTabRendererSkin9') {
    super(skin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data?.btnType === 1) this.tabBtn.visible = false;
  }
}

export class UiTabRenderer12 extends UiTabRenderer11 {
  constructor() {
    super('UiTabRendererSkin10');
  }
}

/** For tabs of type 1 it shows its second button in place of the first. */
export class UiTabRenderer5 extends UiTabRenderer11 {
  declare tabBtn2: Button;

  constructor() {
    super('UiTabRendererSkin4');
    this.aRdTapLit(this.tabBtn2, this.tapped);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { btnType, isVisible, isSelect, tabName } = this.data;
    Object.assign(this.tabBtn2, { visible: btnType === 1 && !!isVisible, enabled: !isSelect, label: tabName });
  }
}

// ---- tabs with a picture

/** The chosen tab has the picture of the same name with a 2 behind it. */
export class UiTabRenderer7 extends UiTabRenderer {
  constructor(skin: SkinName = 'UiTabRendererSkin6') {
    super(skin);
  }

  protected override showName(): void {
    const { tabName, isSelect } = this.data;
    this.tabBtn.icon = isSelect ? `${tabName}2` : tabName;
  }
}

/** The same; a tap tells the tab's key. */
export class UiTabRenderer10 extends UiTabRenderer7 {
  protected override tapped(): void {
    this.data?.clickCb?.(this.data.tabKey);
  }
}

/** Its pictures end with 1 and 2. */
export class UiTabRenderer13 extends UiTabRenderer10 {
  constructor() {
    super('UiTabRendererSkin11');
  }

  protected override showName(): void {
    this.tabBtn.icon = `${this.data.tabName}${this.data.isSelect ? 2 : 1}`;
  }
}

// ---- tabs that can be tapped again while they are chosen

/** A channel of the chat. */
export class UiTabRenderer14 extends VRdBase<UiTab> {
  declare tabBtn: ToggleButton;
  declare lab: Label;
  declare redPoint: DisplayObject;

  constructor() {
    super();
    this.skinName = 'UiTabRendererSkin12';
    this.aRdTapLit(this, event => this.data?.clickCb?.(event));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, isSelect, isRedVisible } = this.data;
    this.lab.text = tabName;
    this.lab.textColor = isSelect ? 0x454e83 : 0xffffff;
    this.tabBtn.selected = isSelect;
    this.redPoint.visible = !!isRedVisible;
  }
}

/** A tab of a system window. */
export class UiTabRenderer15 extends UiTabRenderer {
  constructor() {
    super('UiTabRendererSkin15');
    this.redPoint = this.tabBtn.getChildByName('redIcon')!;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    this.tabBtn.enabled = true;
    this.tabBtn.currentState = this.data.isSelect ? 'select' : 'up';
  }
}
