import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr, GOD_POWER_TAPPED_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroGodPowerChangeItemVo, HeroGodPowerSkillSelectItemVo } from './godPower.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { showTalent, showTalentIcon } from './talents.ts';

/** Where a hero's god powers are chosen: one talent for each open place. */
export class HeroGodPowerChangeUi extends Popup {
  /** The talent that was tapped last. */
  declare skillIconImg: CustomImage;
  declare skillNameLb: Label;
  declare desLb: Label;
  declare itemList: List;
  declare saveBtn: DisplayObject;
  private heroId = 0;
  private readonly places = new ArrayCollection<HeroGodPowerChangeItemVo>();

  constructor() {
    super('HeroGodPowerChangeUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = HeroGodPowerChangeItem;
    this.itemList.dataProvider = this.places;
    this.button(this.saveBtn, this.save);
    this.aDEvtLit(GOD_POWER_TAPPED_EVT, event => this.tell(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    this.heroId = this.exData.heroId;
    this.places.source = g.HeroCtrl.getGodPowerChoices(this.heroId);
    const first = this.places.source[0]?.talentItemVoArr[0];
    if (first && !this.skillNameLb.text) this.tell(first);
  }

  private tell({ talentCofVo }: HeroGodPowerSkillSelectItemVo) {
    showTalent(talentCofVo, this.skillIconImg, this.skillNameLb, this.desLb);
  }

  private save() {
    const chosen = this.places.source.flatMap(({ cofVo: { pos }, talentItemVoArr, talentSelectIndex }) =>
      talentSelectIndex < 0 ? [] : { pos, talent_id: talentItemVoArr[talentSelectIndex].talentId });
    if (chosen.length) g.HeroCtrl.send20072(this.heroId, chosen);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** A place with the talents that it offers. */
export class HeroGodPowerChangeItem extends VRdBase<HeroGodPowerChangeItemVo> {
  declare middleStar: MiddleStar;
  declare starNameLb: Label;
  declare itemList: List;

  constructor() {
    super();
    this.skinName = 'HeroGodPowerChangeItemSkin';
    this.itemList.itemRenderer = HeroGodPowerSkillSelectItem;
    this.aRdObjEvtLit(this.itemList, 'itemTap', ({ data }) => this.choose(data as RowNotice), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo, isOpen, talentItemVoArr, talentSelectIndex } = this.data;
    this.itemList.dataProvider = new ArrayCollection(talentItemVoArr);
    this.itemList.selectedIndex = talentSelectIndex;
    this.middleStar.starNum = cofVo.star;
    this.starNameLb.text = `${getStarTypeStr(cofVo.star)}${isOpen ? '' : '激活'}`;
  }

  private choose({ item, index }: RowNotice) {
    const talent = item as HeroGodPowerSkillSelectItemVo;
    if (talent.isOpen) {
      this.data!.talentSelectIndex = index;
    } else {
      g.ViewMgr.showTips('该修士暂无此神通');
      this.itemList.selectedIndex = -1;
    }
    g.HeroCtrl.sendEvent(GOD_POWER_TAPPED_EVT, talent);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.itemList);
    super.vRDestroy();
  }
}

export class HeroGodPowerSkillSelectItem extends VRdBase<HeroGodPowerSkillSelectItemVo> {
  declare skillIconImg: CustomImage;
  declare maskImg: DisplayObject;
  declare lockImg: DisplayObject;
  /** Holds the mark of the chosen one. */
  declare selectCon: DisplayObject;

  constructor() {
    super();
    this.skinName = 'HeroGodPowerSkillSelectItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { talentCofVo, isOpen } = this.data;
    showTalentIcon(this.skillIconImg, talentCofVo);
    this.maskImg.visible = this.lockImg.visible = !isOpen;
    this.selectCon.visible = isOpen;
  }

  override vRDestroy(): void {
    this.skillIconImg.destroy();
    super.vRDestroy();
  }
}
