import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_MATERIAL_CHOSEN_EVT, MAGIC_WEAPONS_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { inTheDark, onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { effectOfStar, gainOfStar } from '../words.ts';
import { MagicWeaponUpStarItemVo, materialsFor } from './materials.ts';

/** The next star of a magic weapon, which is its extra data: what it brings, and what it takes. */
export class MagicWeaponUpStarUi extends Popup {
  declare goodItem: Group;
  declare nameLb: Label;
  declare gainLb: Label;
  /** There is only one star to tell of: the first, or the last. */
  declare singleGroup: Group;
  declare singleStar: MiddleStar;
  declare singleLb: Label;
  declare crtGroup: Group;
  declare crtStar: MiddleStar;
  declare crtLb: Label;
  declare nextGroup: Group;
  declare nextStar: MiddleStar;
  declare nextLb: Label;
  declare arrowImg: DisplayObject;
  declare lossGroup: Group;
  declare lossList: List;
  declare upBtn: Button;
  declare maxImg: DisplayObject;
  private readonly cell: ItemSlot;
  private readonly costs = new ArrayCollection<MagicWeaponUpStarItemVo>();

  constructor() {
    super('MagicWeaponUpStarUiSkin', g.HeroCtrl, 'panel');
    this.cell = new ItemSlot(this.goodItem);
  }

  private get baseId(): number {
    return this.exData;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.lossList, { itemRenderer: MagicWeaponUpStarItem, dataProvider: this.costs });
    this.button(this.upBtn, this.raise);
    this.aDEvtLit(MAGIC_WEAPONS_CHANGED_EVT, this.refresh, this);
    this.aDEvtLit(MAGIC_WEAPON_MATERIAL_CHOSEN_EVT, this.countChosen, this);
  }

  override onShow(): void {
    super.onShow();
    this.refresh();
  }

  override onDestroy(): void {
    this.cell.destroy();
    disposeDataGroup(this.lossList);
    super.onDestroy();
  }

  private refresh() {
    const star = g.HeroCtrl.getMagicWeaponStar(this.baseId);
    const [present, next] = [star, star + 1].map(one => g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(this.baseId, one));
    const shown = next ?? present;
    const item = g.PropsCtrl.getItemDataConfigByBaseId(this.baseId);
    if (!shown || !item) return;
    this.nameLb.style = getItemLbStyle(item.color);
    this.nameLb.text = item.name;
    this.cell.updateData({ base_id: this.baseId, star });
    HtmlUtil.setHtml(this.gainLb, gainOfStar(shown, onPaper.green));
    const isSingle = !present || !next;
    this.singleGroup.visible = isSingle;
    this.crtGroup.visible = this.nextGroup.visible = this.arrowImg.visible = !isSingle;
    if (isSingle) {
      this.singleStar.setGrayStarNum(Math.max(0, star));
      this.singleLb.text = shown.talent_desc;
    } else {
      this.crtStar.setGrayStarNum(star);
      this.nextStar.setGrayStarNum(star + 1);
      this.crtLb.text = effectOfStar(present);
      this.nextLb.text = effectOfStar(next);
    }
    this.lossGroup.visible = !!next;
    this.maxImg.visible = !next;
    this.upBtn.label = present ? '升星' : '激活';
    this.costs.source = next ? materialsFor(this.baseId) : [];
  }

  private countChosen() {
    for (const cost of this.costs.source) if (!cost.base_id) cost.countChosen();
    this.costs.refresh();
  }

  private raise() {
    const missing = this.costs.source.find(({ hasNum, num }) => hasNum < num);
    if (missing) return g.ViewMgr.showTips(missing.base_id ? '道具数量不足' : '选择的材料不满足条件');
    if (g.HeroCtrl.getMagicWeaponStar(this.baseId) < 0) g.HeroCtrl.send32002(this.baseId);
    else g.HeroCtrl.send32003(this.baseId, together(this.costs.source.flatMap(cost => cost.getlossIdArr())));
  }
}

/** The weapon's own copies can be both what the star names and what was chosen: the zone hears of them once. */
function together(materials: { item_id: number; num: number }[]) {
  const sums = new Map<number, number>();
  for (const { item_id, num } of materials) sums.set(item_id, (sums.get(item_id) ?? 0) + num);
  return [...sums].map(([item_id, num]) => ({ item_id, num }));
}

/** One thing that the star takes, and how much of it there is. A tap on a grade leads to the choice. */
class MagicWeaponUpStarItem extends VRdBase<MagicWeaponUpStarItemVo> {
  declare goodItem: Group;
  declare randomGroup: Group;
  declare colorImg: Image;
  declare numLb: Label;
  declare redImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'MagicWeaponUpStarItemSkin';
    this.cell = this.hold(new ItemSlot(this.goodItem));
    this.button(this.randomGroup, () => this.data && g.HeroCtrl.openMagicWeaponChoiceUi(this.data.color, this.data.num));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, color, num, hasNum, canUp } = this.data;
    this.cell.updateData(base_id ? { base_id } : undefined);
    this.goodItem.visible = !!base_id;
    this.randomGroup.visible = !base_id;
    this.colorImg.source = g.PropsCtrl.getQualityByColor(color);
    HtmlUtil.setHtml(this.numLb, `${HtmlUtil.color(hasNum, hasNum >= num ? inTheDark.green : inTheDark.red)}/${num}`);
    this.redImg.visible = canUp && !base_id && hasNum < num;
  }
}
