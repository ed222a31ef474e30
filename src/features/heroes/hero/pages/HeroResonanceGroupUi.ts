import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroBaseRow } from '../kinds/rows.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** Who stands by a kind of hero, and what both gain by that; in colour those whom the player has. */
export class HeroResonanceGroupUi extends VRdBase<HeroBaseRow | undefined> {
  declare _icon1: CustomImage;
  declare _name1: Label;
  declare _group2: Group;
  declare _icon2: CustomImage;
  declare _name2: Label;
  declare _valueTxt: Label;

  constructor() {
    super();
    this.skinName = 'HeroResonanceGroupUiSkin';
  }

  protected override dataChanged(): void {
    const group = this.data && g.HeroCtrl.getHeroResonanceConfigById(this.data.group);
    if (!group) return;
    const [first, second] = group.group_hero.split(',').map(Number);
    this.show(first, this._icon1, this._name1);
    setVisibleAndLayout(this._group2, !!second);
    if (second) this.show(second, this._icon2, this._name2);
    this._valueTxt.text = group.buff_desc;
  }

  private show(baseId: number, icon: CustomImage, name: Label) {
    const row = g.HeroCtrl.getHeroBaseByBaseId(baseId);
    if (!row) return;
    icon.loadRemoteIcon(`hero/${baseId}.png`);
    setComponentGray(icon, !!g.HeroCtrl.getHeroDataByBaseId(baseId));
    name.text = row.name;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this._icon1.destroy();
    this._icon2.destroy();
  }
}
