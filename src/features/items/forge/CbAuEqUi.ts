/*
 * Previews what combining everything at once would make, and asks for it on confirmation. The
 * preview arrives as an event that carries the cost, the goods and the group and type they belong
 * to. The popup remembers the last two, because the confirm button sends them back to `CombCtrl`.
 * The goods are cut into rows, and each row is drawn by one `CbAuEqRdr`.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { COLUMN_MAX_COUNT } from '../../../core/lists/BackpackConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { inRows } from '../../../core/utils/data.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { type AutoCombine, cbType, FORGE_AUTOMATIC_PREVIEW_EVT } from './CombConst.ts';

type Goods = AutoCombine['goodsList'];

const [tenThousand, hundredMillion] = [10_000, 100_000_000];
/** The shop that sells equipment, by its tab. */
const spiritShop = 103;
/** Larger amounts are told in ten thousands. */
const longest = 100_000;

/**
 * Shortens by rounding down: 99,999 stays as it is, 100,000 becomes 10万, 123,456 becomes 12万 and
 * 250,000,000 becomes 2亿. The text is for display only, as the remainder is lost.
 */
export function coinText(coins: number): string {
  if (coins < longest) return `${coins}`;
  return coins < hundredMillion ? `${Math.floor(coins / tenThousand)}万` : `${Math.floor(coins / hundredMillion)}亿`;
}

/** What one tap would make of all there is; then makes it. */
export class CbAuEqUi extends Popup {
  declare goodsList: List;
  declare descLabel: Label;
  declare gotoTxt: Label;
  declare quxiaoBtn: Button;
  declare hechengBtn: Button;
  /**
   * Both come from the latest preview and are 0 until one arrives.
   */
  private group = 0;
  private type = 0;

  constructor() {
    super('CbAuEqUiSk', g.CombCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = CbAuEqRdr;
    this.button(this.quxiaoBtn, this.onHide);
    this.button(this.hechengBtn, () => {
      g.CombCtrl.sd17053(this.group, this.type);
      this.onHide();
    });
    // The link event comes from the `event:go` anchor that `showPreview` writes into this label.
    this.addObjEvtLit(this.gotoTxt, 'link', this.leadToMaterial, this);
    this.aDEvtLit(FORGE_AUTOMATIC_PREVIEW_EVT, event => this.showPreview(event.getData()), this);
  }

  private showPreview({ coin, group, type, goodsList }: AutoCombine) {
    Object.assign(this, { group, type });
    const kind = group === cbType.equip ? '装备' : '秘宝';
    this.descLabel.text = `${coinText(coin)}以及材料合成以下${kind}`;
    // With no goods the skin switches to its empty state; the text with the link is set either
    // way.
    this.currentState = goodsList.length ? 'nor' : 'empty';
    this.gotoTxt.textFlow = HtmlUtil.parser(`当前没有可合成的${kind}\n<font color='#2D8948'><u><a href='event:go'>前往获取</a></u></font>`);
    // The list gets one array per row, not one entry per item, which is why the renderer's data is
    // itself a list of goods.
    this.goodsList.dataProvider = new ArrayCollection(inRows(goodsList, COLUMN_MAX_COUNT));
  }

  /**
   * Equipment leads to a shop tab, any other group to a view of the daily dungeons; the popup
   * closes in both cases.
   */
  private leadToMaterial() {
    if (this.group === cbType.equip) openFeature('ShopCtrl', 'openShopUi', spiritShop);
    else openFeature('DailyDungeonCtrl', 'openFaMainUi');
    this.onHide();
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** Five things side by side. */
export class CbAuEqRdr extends VRdBase<Goods> {
  declare itemGroup: Group;
  private slots: ItemSlot[] = [];

  constructor() {
    super();
    this.skinName = 'CbAuEqRdrSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The skin must have a child named `item0`, `item1` and so on for each column, since the slots
    // are looked up by name.
    this.slots = Array.from({ length: COLUMN_MAX_COUNT }, (_, index) => new ItemSlot(this.itemGroup.getChildByName(`item${index}`) as Group));
  }

  protected override dataChanged(): void {
    for (const [index, slot] of this.slots.entries()) {
      // The last row can be shorter. With five columns and seven goods, the second row fills slots
      // 0 and 1; the others get undefined, which also replaces what a reused row showed before.
      const goods = this.data?.[index];
      slot.updateData(goods && { base_id: goods.base_id, quantity: goods.num });
    }
  }

  override vRDestroy(): void {
    super.vRDestroy();
    // The slots are created here without `hold`, so they are destroyed here by hand.
    for (const slot of this.slots) slot.destroy();
  }
}
