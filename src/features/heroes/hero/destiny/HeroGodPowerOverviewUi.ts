import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroGodPowerSkillItemVo } from './godPower.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showTalentIcon } from './talents.ts';

/** All god powers of a hero, and what they do. */
export class HeroGodPowerOverviewUi extends Popup {
  declare itemList: List;

  constructor() {
    super('HeroGodPowerOverviewUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = HeroGodPowerOverviewItem;
  }

  override onShow(): void {
    super.onShow();
    this.itemList.dataProvider = new ArrayCollection(g.HeroCtrl.getGodPowers(this.exData.heroId));
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

export class HeroGodPowerOverviewItem extends VRdBase<HeroGodPowerSkillItemVo> {
  declare skillIconImg: CustomImage;
  declare skillNameLb: Label;
  declare desLb: Label;
  declare maskImg: DisplayObject;
  declare lockImg: DisplayObject;
  /** Says which star opens it. */
  declare lockLb: Label;

  constructor() {
    super();
    this.skinName = 'HeroGodPowerOverviewItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { talentCofVo, selectTalent, isOpen, cofVo } = this.data;
    showTalentIcon(this.skillIconImg, talentCofVo);
    this.skillNameLb.text = selectTalent && talentCofVo ? talentCofVo.name : '未选择神通';
    setHtml(this.desLb, talentCofVo?.desc ?? '');
    this.lockLb.text = `修士达到【${getStarTypeStr(cofVo.star)}】激活`;
    this.maskImg.visible = this.lockImg.visible = this.lockLb.visible = !isOpen;
    this.skillNameLb.visible = isOpen;
    this.desLb.visible = isOpen && !!selectTalent;
  }

  override vRDestroy(): void {
    this.skillIconImg.destroy();
    super.vRDestroy();
  }
}
