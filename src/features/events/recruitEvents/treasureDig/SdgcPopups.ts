/** The popups of the treasure dig: its prizes and rules, the final treasure, and spades. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BatchBuyPopup } from '../../../shops/shop/goods/BatchBuyPopup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import {
  DIG_LAYER_PRIZES_EVT, DIG_PRIZES_ASKED_EVT, DIG_REPLACE_TREASURE_EVT, DIG_RULES_EVT, DIG_SPADE_PRICES_EVT, DIG_TREASURE_OPTIONS_EVT,
  DIG_TREASURE_TICKED_EVT, type TreasureOption,
} from '../SwingGiftConst.ts';

type Prize = Answer<19226>['stats_list'][number];

/** A prize of a layer: how many of it are left. */
export class SdgcActRewItem extends VRdBase<Prize | undefined> {
  declare item: Group;
  declare countLab: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SdgcActRewItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, num, cur_num, total } = this.data;
    // `cur_num` counts those that are gone: with a total of 5 and 2 gone, the label reads 3/5.
    const isGone = cur_num === total;
    this.slot.updateData(item_id ? { base_id: item_id, quantity: num } : undefined);
    Object.assign(this.countLab, isGone ? { text: '已领完', style: 'newfontStyle45' } : { text: `${total - cur_num}/${total}`, style: 'newfontStyle54' });
    setComponentGray(this.item, !isGone);
  }
}

/** What a layer holds. */
export class SdgcActRewUi extends Popup {
  declare cpB1: DisplayObject;
  /** The final treasure, and whether it is still to be found. */
  declare cpC1: Group;
  declare cpLb1: Label;
  declare cpG1: Group;
  private readonly best: ItemSlot;
  private readonly cells: SdgcActRewItem[] = [];

  constructor() {
    super('SdgcActRewSkin', g.SwingGiftCtrl, 'panel');
    this.best = new ItemSlot(this.cpC1);
    // Empty until the prizes are heard.
    this.best.updateData();
    this.button(this.cpB1, this.onHide);
    // The popup doesn't ask by itself: the event brings the number, which goes out as both
    // arguments, and the answer comes back as the event below.
    this.aDEvtLit(DIG_PRIZES_ASKED_EVT, event => g.SwingGiftCtrl.send19226(event.getData(), event.getData()), this);
    this.aDEvtLit(DIG_LAYER_PRIZES_EVT, event => this.show(event.getData().stats_list), this);
  }

  private show(prizes: Prize[]) {
    // Before one is chosen there is none: the slot is emptied and the label says so. A final one
    // is also listed among the others.
    const final = prizes.find(({ is_final }) => is_final);
    this.best.updateData(final && { base_id: final.item_id, quantity: final.num });
    this.cpLb1.text = final ? `${final.total - final.cur_num}/${final.total}` : '尚未选择';
    for (const [place, prize] of prizes.entries()) {
      // Cells are made once and used again when prizes are told anew. Five stand in a row: place 7
      // is the third of the second row, at x 80 + 128 * 2 = 336 and y 70 + 150 = 220.
      this.cells[place] ??= this.cpG1.addChild(Object.assign(new SdgcActRewItem(), {
        anchorOffsetX: 50, anchorOffsetY: 68, x: 80 + 128 * (place % 5), y: 70 + 150 * Math.floor(place / 5),
      }));
      // Setting the data is what redraws the cell, through `dataChanged`.
      this.cells[place].data = prize;
    }
  }

  override onDestroy(): void {
    // The slot was made here and not handed to `hold`, as the cells do with theirs, so it is
    // destroyed by hand.
    this.best.destroy();
    for (const one of this.cells) one.vRDestroy();
    super.onDestroy();
  }
}

/** The rules, and how often each prize comes. */
export class SdgcActTipUi extends Popup {
  declare cpB1: DisplayObject;
  declare cpL1: Label;
  declare cpLt1: List;

  constructor() {
    super('SdgcActTipSkin', g.SwingGiftCtrl, 'panel');
    this.button(this.cpB1, this.onHide);
    // The run is the third value of the event, after the two layers.
    this.aDEvtLit(DIG_RULES_EVT, event => this.show(event.getDataArray()[2]), this);
  }

  private show(run: number) {
    const row = g.SwingGiftCtrl.getCurlModel().getSdgzBaseCfg(run);
    if (!row) return;
    setHtml(this.cpL1, row.desc);
    // Two lists parted by commas, matched by position: the third chance belongs to the third
    // description. Both columns must keep the same order and length, or a row shows a wrong chance
    // or none.
    const chances = row.desc2.split(',');
    this.cpLt1.dataProvider = new ArrayCollection(row.desc1.split(',').map((desc, index) => ({ desc, pro: chances[index] })));
  }

  override onDestroy(): void {
    disposeDataGroup(this.cpLt1);
    super.onDestroy();
  }
}

// ---- the final treasure

/** What can be the final treasure: ticked, or with the layer from which it can be. */
export class SdgcSeItem extends VRdBase<TreasureOption | undefined> {
  declare item: Group;
  declare nameLab: Label;
  declare leftLab: Label;
  declare checkBox: CheckBox;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    // Without this a tap wouldn't reach the box inside the row.
    this.touchChildren = true;
    this.skinName = 'SdgcActSeItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    this.aRdObjEvtLit(this.checkBox, 'change', this.tick, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data && g.PropsCtrl.getItemDataConfigByBaseId(data.item_id);
    // Hides the half that has no option, as in the last row of an odd number, and an option whose
    // item isn't configured.
    this.visible = !!row;
    if (!row) return;
    const { item_id, num, option_left, option_limit, curLayer, layer, status } = data;
    this.slot.updateData({ base_id: item_id, quantity: num }, row);
    Object.assign(this.nameLab, { text: row.name, style: getItemLbStyle(row.color) });
    // An option for layer 3 is offered from layer 3 on; on layer 2 it names that layer instead of
    // its count, and its box is faint. It can still be tapped, and `tick` then tells why not.
    const isOffered = curLayer >= layer;
    Object.assign(this.leftLab, isOffered ? { text: `${option_left}/${option_limit}`, style: 'newfontStyle54' } : { text: `第${layer}层可选`, style: 'quiet' });
    Object.assign(this.checkBox, { selected: status === 1, alpha: isOffered ? 1 : .4 });
  }

  private tick() {
    const { data, checkBox } = this;
    if (!data) return;
    // That nothing is left comes first, even if the layer is too low as well.
    const refusal = !data.option_left ? '此宝物已领取完' : data.layer > data.curLayer ? `达到第${data.layer}层，可选此宝物` : '';
    if (refusal) {
      // The box has already changed when this is called, so a refusal must take the tick back.
      checkBox.selected = false;
      return g.ViewMgr.showTips(refusal);
    }
    // Written into the option itself, which the popup's rows share: there the confirm button looks
    // for it.
    data.status = Number(checkBox.selected);
    // Only a tick is reported, so that the others can be unticked; taking one back concerns no
    // other row.
    if (data.status) g.SwingGiftCtrl.selectBest(data.id);
  }
}

/** Two of them side by side. */
export class SdgcSeRdr extends VRdBase<TreasureOption[] | undefined> {
  declare item1: SdgcSeItem;
  declare item2: SdgcSeItem;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'SdgcSeRdrSkin';
  }

  protected override dataChanged(): void {
    // Without data, or with a single option, the missing halves become undefined and hide
    // themselves.
    [this.item1.data, this.item2.data] = this.data ?? [];
  }

  override vRDestroy(): void {
    this.item1.vRDestroy();
    this.item2.vRDestroy();
    super.vRDestroy();
  }
}

/** Chooses the final treasure of the layer. */
export class SdgcSeUi extends Popup {
  declare cpL1: List;
  declare cpB1: Button;
  declare cpB2: Button;
  private readonly rows = new ArrayCollection<TreasureOption[]>();
  /**
   * Id of the treasure that is chosen already, 0 while there is none; not what is ticked now.
   */
  private chosen = 0;

  constructor() {
    super('SdgcActSeSkin', g.SwingGiftCtrl);
    Object.assign(this.cpL1, { itemRenderer: SdgcSeRdr, dataProvider: this.rows });
    // At most one should be ticked, as `untickOthers` clears the rest. With no tick undefined is
    // passed on.
    this.button(this.cpB1, () => g.SwingGiftCtrl.seBestSdgc(this.rows.source.flat().findLast(({ status }) => status), this.chosen));
    this.button(this.cpB2, this.onHide);
    this.aDEvtLit(DIG_TREASURE_OPTIONS_EVT, event => this.list(...event.getDataArray()), this);
    this.aDEvtLit(DIG_TREASURE_TICKED_EVT, event => this.untickOthers(event.getData()), this);
  }

  /** Beside it nothing is tapped by mistake. */
  override onCLickMaskImg(): void {}

  private list(options: Answer<19221>['option_list'], chosen: number) {
    // The layer comes from the record of the dig; while that isn't known, the first is assumed.
    const { layer: curLayer = 1 } = g.SwingGiftCtrl.getCurlModel().scmd19221Data ?? {};
    // Leaves out what is used up and what is chosen already, and sorts by layer, then by id. Each
    // option is copied, so ticks stay in this popup and don't reach the record; all start
    // unticked.
    const left = options.filter(({ option_left, id }) => option_left && id !== chosen).sort((one, other) => one.layer - other.layer || one.id - other.id).map(one => ({ ...one, curLayer, status: 0 }));
    this.chosen = chosen;
    // Pairs for the renderer: five options make three rows, the last with one.
    this.rows.source = Array.from({ length: Math.ceil(left.length / 2) }, (_, row) => left.slice(2 * row, 2 * row + 2));
  }

  private untickOthers(id: number) {
    for (const [index, row] of this.rows.source.entries()) {
      const others = row.filter(one => one.status && one.id !== id);
      for (const one of others) one.status = 0;
      // The row is replaced by itself: changing a status inside it doesn't redraw anything, but
      // this does. Rows without a change are left alone.
      if (others.length) this.rows.replaceItemAt(row, index);
    }
  }

  override onDestroy(): void {
    disposeDataGroup(this.cpL1);
    super.onDestroy();
  }
}

/** Asks whether another treasure shall take the place of the one that was chosen. */
export class SdgcSeSureUi extends Popup {
  declare cpC1: Group;
  declare cpL1: Label;
  declare cpB1: Button;
  declare cpB2: Button;
  private readonly slot: ItemSlot;
  /**
   * Stays 0 until an option is shown, and `confirm` does nothing till then.
   */
  private id = 0;

  constructor() {
    super('SdgcSeSureSkin', g.SwingGiftCtrl, 'panel');
    this.slot = new ItemSlot(this.cpC1);
    this.button(this.cpB1, this.confirm);
    this.button(this.cpB2, this.onHide);
    this.aDEvtLit(DIG_REPLACE_TREASURE_EVT, event => this.show(event.getData()), this);
  }

  private show({ id, item_id, num }: TreasureOption) {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(item_id);
    this.id = id;
    this.slot.updateData({ base_id: item_id, quantity: num }, row);
    // An unknown item gets no name and the style of colour 1.
    Object.assign(this.cpL1, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 1) });
  }

  private confirm() {
    if (!this.id) return;
    g.SwingGiftCtrl.send19223(this.id);
    this.onHide();
  }

  override onDestroy(): void {
    this.slot.destroy();
    super.onDestroy();
  }
}

// ---- spades

/** Buys spades: the more, the dearer. */
export class SdgzBuyUi extends BatchBuyPopup {
  /**
   * Set by the answer to 19232. `priceOf` relies on it, so nothing may be offered before.
   */
  private prices?: Answer<19232>;

  constructor() {
    super(g.SwingGiftCtrl);
    this.aDEvtLit(DIG_SPADE_PRICES_EVT, event => this.show(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    // Asked at each showing, as earlier purchases change both the price and what is left.
    g.SwingGiftCtrl.send19232();
  }

  private show(prices: Answer<19232>) {
    const { item_id: base_id, limit, buy_times } = prices;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    const left = limit - buy_times;
    // Must come before `offer`, so that `priceOf` finds the prices when they are needed.
    this.prices = prices;
    this.offer({
      row, item: { id: g.PropsCtrl.findGoodsId(base_id), base_id, quantity: 1 }, owned: g.PropsCtrl.findGoodsNum(base_id), left, most: left, currency: 'tubiao_2',
    });
  }

  /** Each costs what the purchases before it have made of its price. */
  protected override priceOf(count: number) {
    const { buy_times, consume_list } = this.prices!;
    // With 2 bought and a count of 3, the entries for times 3, 4 and 5 are taken. If they cost 10,
    // 10 and 20, `all` is 40 and `each` is 20, the price of the last. A count of 0 still picks
    // entry 3, to show the next price, while `all` stays 0.
    const bought = consume_list.filter(({ times }) => buy_times < times && times <= buy_times + Math.max(1, count));
    const all = count ? bought.reduce((sum, { consume_num }) => sum + consume_num, 0) : 0;
    // Past the end of the list there is no entry, and `each` is 0. While the role isn't known, its
    // gold counts as 0.
    return { each: bought.at(-1)?.consume_num ?? 0, all, isPayable: (g.RoleCtrl.getRoleInfo()?.gold ?? 0) >= all };
  }

  protected override buy(count: number): void {
    // A count of 0 means that nothing is left to buy; the popup closes either way.
    if (count) g.SwingGiftCtrl.send19227(count);
    else g.ViewMgr.showTips('购买次数已达上限');
    this.onHide();
  }
}
