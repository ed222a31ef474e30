import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import type { Label } from '../engine/text/Label.ts';
import { ArrayCollection } from '../engine/ui/ArrayCollection.ts';
import type { Button } from '../engine/ui/Button.ts';
import type { List } from '../engine/ui/List.ts';
import { g } from '../core/g.ts';
import * as HtmlUtil from '../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../core/utils/display.ts';
import { ViewUiBase } from '../core/view/ViewUiBase.ts';

/** A popup in which the player chooses some of what a pool offers. */
export abstract class ChoiceUi<Row> extends ViewUiBase {
  declare panel: Group;
  declare itemList: List;
  declare selectLb: Label;
  declare okBtn: Button;
  declare cancelBtn: Button;
  declare closeBtn: DisplayObject;
  protected readonly offers = new ArrayCollection<Row>();

  constructor(name: string, skin: 'RecruitFaBaoSelectUiSkin' | 'RecruitSpiritAnimalSelectUiSkin') {
    super();
    this.name = name;
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = skin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showMask();
    this.setMaskClickFunc();
    this.setTweenObject(this.panel);
    this.itemList.dataProvider = this.offers;
    this.vRegUiClkEft(this.okBtn, this.cancelBtn);
    for (const one of [this.cancelBtn, this.closeBtn]) this.addVTapLit(one, this.onHide);
    this.addVTapLit(this.okBtn, this.confirm);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.itemList);
  }

  protected abstract confirm(): void;

  /** So many are chosen, of so many. */
  protected showCount(chosen: number, most: number): void {
    HtmlUtil.setHtml(this.selectLb, `已选择：${HtmlUtil.color(chosen, '#448822')}/${most}`);
    this.offers.refresh();
  }
}
