import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';

/** A popup in which the player chooses some of what a pool offers. */
export abstract class ChoiceUi<Row> extends Popup {
  declare panel: Group;
  declare itemList: List;
  declare selectLb: Label;
  declare okBtn: Button;
  declare cancelBtn: Button;
  protected readonly offers = new ArrayCollection<Row>();

  constructor(name: string, skin: 'RecruitFaBaoSelectUiSkin' | 'RecruitSpiritAnimalSelectUiSkin') {
    super(skin, g.RecruitCtrl, 'panel');
    this.name = name;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.dataProvider = this.offers;
    this.button(this.cancelBtn, this.onHide);
    this.button(this.okBtn, this.confirm);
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
