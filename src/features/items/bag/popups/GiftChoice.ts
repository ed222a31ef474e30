import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { BAG_GIFT_CHOICES_EVT, BAG_GIFT_CHOSEN_EVT } from '../../../../core/lists/BackpackConst.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { ShownGift } from '../openings.ts';
import type { ChoiceGift, GiftChoice } from '../use.ts';
import { GiftTips } from './GiftTips.ts';

/** A gift out of which the player chooses one thing. */
export class BagGfSUi extends GiftTips {
  /** The buttons of the factions, where the choice is sorted by them. */
  declare typeGroup: Group;
  declare goodsList: List;
  declare emptyLabel: Label;
  private gift!: ChoiceGift;
  private readonly shown = new ArrayCollection<GiftChoice>();
  private chosen?: GiftChoice;

  constructor() {
    super('BagGfSUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.dataProvider = this.shown;
    for (const [index, button] of this.typeGroup.children.entries()) this.button(button, () => this.showRealm(index));
    this.onRecord(BAG_GIFT_CHOICES_EVT, this.setData);
    this.onRecord(BAG_GIFT_CHOSEN_EVT, this.choose);
  }

  private setData({ data: gift, wayType }: ShownGift) {
    if (!gift) return;
    this.gift = gift;
    this.showGift(gift.base_data, wayType, gift.num);
    setVisibleAndLayout(this.typeGroup, gift.isShowRealm);
    if (gift.isShowRealm) this.showRealm(0);
    else this.list(gift.goods_list);
  }

  /** Another faction begins without a choice. */
  private showRealm(index: number) {
    for (const [i, button] of this.typeGroup.children.entries()) (button as Group).getChildByName('selectImg')!.visible = i === index;
    this.list(this.gift.goods_list.filter(one => one.base_data?.realm === index + 1));
  }

  private list(choices: GiftChoice[]) {
    this.chosen = undefined;
    for (const one of choices) one.is_choice = false;
    this.shown.source = choices;
    this.emptyLabel.visible = !choices.length;
  }

  private choose(choice: GiftChoice) {
    this.chosen = choice;
    for (const one of this.shown.source) one.is_choice = one === choice;
    this.shown.refresh();
  }

  protected get baseId(): number {
    return this.gift.base_id;
  }

  /** The answer closes it. */
  protected use(): false {
    const num = this.bar.getCurNumber();
    if (!this.chosen) g.GlobalCtrl.showErrorMsg('请选择想要的物品');
    else if (num <= 0) g.GlobalCtrl.showErrorMsg('请选择数量');
    else g.BackpackCtrl.send17037(this.gift.id, this.chosen.base_id, num);
    return false;
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.goodsList);
  }
}

/** One of the things: a tap chooses it, one on its icon explains it. */
export class BagGIRen extends VRdBase<GiftChoice> {
  declare bgImg: Image;
  declare selectImg: Image;
  declare item: Group;
  declare nameLabel: Label;
  declare countLabel: Label;
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'BagGIRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(new ItemSlot(this.item, false, true));
    this.aRdTapLit(this, () => this.data && g.BackpackCtrl.sendEvent(BAG_GIFT_CHOSEN_EVT, this.data));
  }

  protected override dataChanged(): void {
    const { base_id, num, is_choice = false } = this.data ?? {};
    const row = base_id && g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    const isHero = !!g.HeroCtrl.getHeroBaseByBaseId(base_id);
    const owned = isHero ? g.HeroCtrl.getHeroDatasByBaseId(base_id).length : g.PropsCtrl.getGoodsNumByBaseId(base_id);
    this.slot.setIsHero(isHero);
    this.slot.updateData({ base_id, quantity: num }, row);
    this.bgImg.visible = !is_choice;
    this.selectImg.visible = is_choice;
    this.nameLabel.style = getItemLbStyle(row.color);
    this.nameLabel.text = row.name;
    this.countLabel.text = `已拥有: ${convertNumber(owned, 1)}`;
  }
}
