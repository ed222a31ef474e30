import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { ToggleButton } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ComCheckBox, ComCheckBox2 } from '../../../../ui/parts/ComCheckBox.ts';

/** By colour, from 1 on. */
const qualities = ['绿色', '蓝色', '紫色', '橙色', '红色'];
/** The plainest are ticked at first. */
const isPlain = (index: number) => index < 2;

const ticked = (boxes: readonly { selected: boolean }[]) => boxes.flatMap(({ selected }, index) => selected ? index + 1 : []);

/** Chooses all seals of some colours and factions at once. */
export class SealKSFJUi extends Popup {
  declare closeBtn: DisplayObject;
  declare colorGroup: Group;
  declare faction1: ToggleButton;
  declare faction2: ToggleButton;
  declare faction3: ToggleButton;
  declare faction4: ToggleButton;
  declare allSelectCom: Group;
  declare okBtn: Button;
  private colorBoxes: ComCheckBox2[] = [];

  constructor() {
    super('SealKSFJSkin', g.HeroCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.colorBoxes = qualities.map((name, index) => {
      const box = new ComCheckBox2(this.colorGroup.getChildByName(`checkColor${index + 1}`) as Group);
      box.setText(name, getItemLbStyle(index + 1));
      box.setIcon(`sys_icon_djbg${index + 1}`);
      box.setSelected(isPlain(index));
      return box;
    });
    const all = new ComCheckBox(this.allSelectCom, 2);
    all.setText('全选');
    all.setChangeFun(() => {
      for (const box of this.colorBoxes) box.setSelected(all.selected);
      for (const one of this.factions) one.selected = all.selected;
    });
    this.button(this.okBtn, this.choose);
    this.button(this.closeBtn, this.cancel);
  }

  private get factions() {
    return [this.faction1, this.faction2, this.faction3, this.faction4];
  }

  private choose() {
    const [colors, realms] = [this.colorBoxes, this.factions].map(ticked);
    if (colors.length || realms.length) g.HeroCtrl.getSealKSFJ(realms, colors);
    else g.GlobalCtrl.showErrorMsg('请选择秘宝品质或秘宝阵营');
  }

  /** Nothing stays chosen. */
  private cancel() {
    g.HeroCtrl.clearSReList();
    g.HeroCtrl.getResRew();
    g.HeroCtrl.closeSealKSFJUi();
  }

  override onDestroy(): void {
    for (const box of this.colorBoxes) box.destroy();
    super.onDestroy();
  }
}
