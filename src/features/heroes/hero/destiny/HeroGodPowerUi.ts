import type { DisplayObject, Point } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getStarTypeStr, HERO_GOD_POWERS_TAB_EVT, HEROES_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroGodPowerSkillItemVo } from './godPower.ts';
import { AbsLayout } from '../../../../ui/parts/AbsLayout.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showTalentIcon } from './talents.ts';

/** The corners of a pentagon, from the top clockwise. */
class HeroGodPowerLayout extends AbsLayout {
  protected override initItemPosArr(): void {
    this.itemPosArr = ([[231, -4], [362, 93], [313, 243], [146, 243], [99, 93]] as const).map(([x, y]): Point => ({ x, y }));
  }
}

/** The god powers of a hero of high stars: each place opens with a star, and holds a talent of the player's choice. */
export class HeroGodPowerUi extends PageBase {
  declare skillList: List;
  /** Leads to where talents are chosen, and to an overview of them. */
  declare changeBtn: DisplayObject;
  declare totalBtn: DisplayObject;
  private heroId = 0;
  private readonly powers = new ArrayCollection<HeroGodPowerSkillItemVo>();

  constructor() {
    super();
    this.skinName = 'HeroGodPowerUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.skillList, { layout: new HeroGodPowerLayout(), itemRenderer: HeroGodPowerSkillItem, dataProvider: this.powers });
    this.addObjEvtLit(this.skillList, 'itemTap', ({ data }) => this.tap((data as RowNotice).item as HeroGodPowerSkillItemVo), this);
    this.button(this.changeBtn, () => g.HeroCtrl.openheroGodPowerChangeUi(this.heroId));
    this.button(this.totalBtn, () => g.HeroCtrl.openheroGodPowerOverviewUi(this.heroId));
    this.aDEvtLit(HERO_GOD_POWERS_TAB_EVT, event => {
      this.heroId = event.getData().id;
      this.draw();
    }, this);
    this.aDEvtLit(HEROES_CHANGED_EVT, () => g.HeroCtrl.getHeroDataByHeroId(this.heroId) && this.draw(), this);
  }

  private draw() {
    this.powers.source = g.HeroCtrl.getGodPowers(this.heroId);
  }

  private tap({ isOpen, selectTalent, cofVo }: HeroGodPowerSkillItemVo) {
    if (!isOpen) g.GlobalCtrl.showErrorMsg(`【${getStarTypeStr(cofVo.star)}】激活`);
    else if (selectTalent) g.HeroCtrl.openHeroGodPowerSkillTipsUi(selectTalent);
    else g.HeroCtrl.openheroGodPowerChangeUi(this.heroId);
  }

  override onDestroy(): void {
    disposeDataGroup(this.skillList);
    super.onDestroy();
  }
}

export class HeroGodPowerSkillItem extends VRdBase<HeroGodPowerSkillItemVo> {
  declare skillIconImg: CustomImage;
  /** Nothing is chosen yet, or the place is still closed. */
  declare maskImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare openLb: Label;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'HeroGodPowerSkillItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { talentCofVo, isOpen, selectTalent, cofVo, isRed } = this.data;
    showTalentIcon(this.skillIconImg, talentCofVo);
    this.openLb.text = `${getStarTypeStr(cofVo.star)}激活`;
    this.maskImg.visible = !isOpen || !selectTalent;
    this.lockImg.visible = this.openLb.visible = !isOpen;
    this.redImg.visible = isRed;
  }

  override vRDestroy(): void {
    this.skillIconImg.destroy();
    super.vRDestroy();
  }
}
