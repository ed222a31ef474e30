import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { getMagicWeaponStarStr1, MAGIC_WEAPON_MAX_STAR } from '../../../core/lists/HeroConst.ts';
import { inTheDark } from '../../../core/text/colours.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { MagicWeaponStarRow } from './operations/MagicWeaponTables.ts';
import type { HeroMagicWeaponItemVo } from './operations/wearing.ts';
import type { KnownItem } from '../../../ui/item/ItemRecord.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getMagicWeaponTypeStr } from '../../../ui/item/PropsConst.ts';
import { GearTips } from '../../../ui/tips/GearTips.ts';
import type { MagicWeaponBookItemVo } from './book/MagicWeaponBookUi.ts';
import { gainOfStar } from './words.ts';

/** Where the weapon was tapped: in the book, or in a hero's place. */
type Origin = MagicWeaponBookItemVo | HeroMagicWeaponItemVo;

/** Its stars; -1 before it is activated, and where it is only told of. */
const starOf = (origin: Origin | undefined) => !origin ? -1 : origin.kind === 'book' ? origin.star : origin.equipStar;

/** A magic weapon, which is its extra data, and what each of its stars does. */
export class MagicWeaponTips extends GearTips {
  declare itemCell: Group;
  declare typeLb: Label;
  declare starList: List;
  declare getWayBtn: Button;
  declare upBtn: Button;
  declare changeBtn: Button;
  private readonly cell: ItemSlot;

  constructor() {
    super('MagicWeaponTipsSkin', g.HeroCtrl);
    this.cell = new ItemSlot(this.itemCell, true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.starList.itemRenderer = MagicWeaponTipsItem;
    this.button(this.getWayBtn, () => g.GetWayCtrl.showGetWayUi(this.item.base_id));
    this.onTap(this.upBtn, () => g.HeroCtrl.openMagicWeaponUpStarUi(this.item.base_id));
    this.onTap(this.changeBtn, () => {
      if (this.origin?.kind === 'place') g.HeroCtrl.openMagicWeaponReplaceUi(this.origin.pos, this.origin.heroId);
    });
  }

  private get item(): KnownItem {
    return this.exData;
  }

  private get origin(): Origin | undefined {
    const { exData } = this.item;
    return exData?.kind === 'book' || exData?.kind === 'place' ? exData : undefined;
  }

  override onShow(): void {
    super.onShow();
    const { item: { base_id }, origin } = this;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    const star = starOf(origin);
    const stars = Array.from({ length: MAGIC_WEAPON_MAX_STAR + 1 }, (_, one) => g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(base_id, one))
      .filter(one => !!one);
    this.showItem(row);
    this.cell.updateData({ ...this.item, quantity: 0 });
    this.typeLb.text = getMagicWeaponTypeStr(row.magic_weapon_type ?? 0);
    const shown = stars.find(one => one.star === Math.max(0, star));
    HtmlUtil.setHtml(this.desLb, shown ? gainOfStar(shown, inTheDark.green) : '');
    this.starList.dataProvider = new ArrayCollection(stars.map((cofVo): MagicWeaponTipsItemVo => ({ cofVo, isAct: star >= cofVo.star })));
    this.upBtn.label = star >= 0 ? '升星' : '激活';
    // The last star has nothing above it.
    this.offer(...this.offered(origin).filter(button => button !== this.upBtn || star < MAGIC_WEAPON_MAX_STAR));
  }

  private offered(origin: Origin | undefined): Button[] {
    if (origin?.kind === 'place') return [this.getWayBtn, this.changeBtn, this.upBtn];
    return origin && (origin.star >= 0 || origin.canUp) ? [this.getWayBtn, this.upBtn] : [this.getWayBtn];
  }

  override onDestroy(): void {
    this.cell.destroy();
    disposeDataGroup(this.starList);
    super.onDestroy();
  }
}

/** A star, and whether the weapon has it. */
interface MagicWeaponTipsItemVo {
  cofVo: MagicWeaponStarRow;
  isAct: boolean;
}

class MagicWeaponTipsItem extends VRdBase<MagicWeaponTipsItemVo> {
  declare effectLb: Label;

  constructor() {
    super();
    this.skinName = 'MagicWeaponTipsItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { star, talent_desc }, isAct } = this.data;
    this.effectLb.text = `【${getMagicWeaponStarStr1(star)}】${talent_desc}`;
    this.currentState = isAct ? 'hasAct' : 'noAct';
  }
}
