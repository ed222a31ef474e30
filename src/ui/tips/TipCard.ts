import type { Image } from '../../engine/display/Image.ts';
import type { EditableText } from '../../engine/text/EditableText.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { g } from '../../core/g.ts';
import { getItemLbStyle } from '../item/PropsConst.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import type { CustomImage } from '../parts/CustomImage.ts';

/** The card of all tips of gear: the name on a scroll, before mountains in the colour of the quality. */
export class TipCard extends Component {
  declare bgImg: CustomImage;
  declare nameColorImg: Image;
  declare nameLabel: Label;
  /** The item's number, for testers to copy. */
  declare idLb: EditableText;

  constructor() {
    super();
    this.skinName = 'TipCardSkin';
    // A tap on the card may close the tip.
    this.idLb.addEventListener('tap', event => event.stopPropagation());
  }

  showItem({ base_id, name, color }: ItemRow): void {
    this.bgImg.loadRemoteIcon(`commonBg/sys_bg_color_${color}.png`);
    this.nameColorImg.source = g.TipsCtrl.getEquipTitileColorImg(color);
    this.nameLabel.style = getItemLbStyle(color);
    this.nameLabel.text = name;
    this.idLb.visible = g.GameConfig.showGm;
    this.idLb.text = `${base_id}`;
    this.idLb.width = this.idLb.textWidth + 100;
  }
}
