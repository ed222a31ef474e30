import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showTalent } from './talents.ts';

/** What a god power does. */
export class HeroGodPowerSkillTipsUi extends Popup {
  declare skillIconImg: CustomImage;
  declare skillNameLb: Label;
  declare desLb: Label;

  constructor() {
    super('HeroGodPowerSkillTipsUiSkin', g.FightCtrl, 'panel');
  }

  override onShow(): void {
    super.onShow();
    showTalent(g.FightCtrl.getCurlModel().getSkillTalentCfgVo(this.exData.talentId), this.skillIconImg, this.skillNameLb, this.desLb);
  }
}
