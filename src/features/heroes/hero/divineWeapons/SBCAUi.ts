import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { DIVINE_WEAPON_COPIES_EVT, HSBOM_SGC } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** Asks whether a universal material may stand in for the copies that a divine weapon lacks. */
export class SBCAUi extends Popup {
  declare descLabel: Label;
  declare ownedLabel: Label;
  declare noTipsCheckBox: CheckBox;
  declare okBtn: Button;
  declare noBtn: Button;
  /** Where the weapon is worn. */
  private place = 0;

  constructor() {
    super('SBCAUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.noBtn, this.onHide);
    this.button(this.okBtn, () => {
      g.HeroCtrl.notTips = this.noTipsCheckBox.selected;
      g.HeroCtrl.send20022(this.place);
    });
    this.aDEvtLit(DIVINE_WEAPON_COPIES_EVT, event => {
      const { base_id, needNum, pos } = event.getData();
      this.place = pos;
      const [weapon, material] = [base_id, HSBOM_SGC].map(g.PropsCtrl.getItemNameByBaseId);
      setHtml(this.descLabel, `${weapon}不足，需要消耗<font color='#448822'>${needNum}个${material}</font>是否继续强化？`);
      const owned = g.PropsCtrl.findGoodsNum(HSBOM_SGC);
      Object.assign(this.ownedLabel, { text: `${owned}`, style: owned >= needNum ? 'newfontStyle34' : 'newfontStyle31' });
    }, this);
  }
}
