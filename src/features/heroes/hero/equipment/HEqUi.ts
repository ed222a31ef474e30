import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { BAG_ENTRIES_GONE_EVT, EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { EQUIPMENT_CHOICE_EVT, itemType } from '../../../../core/lists/HeroConst.ts';
import { marketTab, tabType } from '../../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { type AttributeMap, GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { Offered } from './equipment.ts';
import type { WornPiece } from '../gear/pieces.ts';
import { HeroSealItemSlot } from '../../../../ui/heads/HeroSealItemSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { EShenBingWayType } from '../../../../ui/tips/TipsConst.ts';

/** What the choice is called, what there may be none of, and where more is had. */
const kinds: Record<number, { title: string; pieces: string; place: string; action: string; findMore(): void }> = {
  [itemType.equip]: {
    title: '装备更换', pieces: '可穿戴的装备', place: '坊市', action: '购买', findMore: () => g.ShopCtrl.openShopUi(tabType.Treasure),
  },
  [itemType.shenbing]: {
    title: '神兵更换', pieces: '可穿戴的神兵', place: '神兵集市', action: '购买', findMore: () => g.ShopCtrl.openMarketUi(marketTab.Weapon),
  },
  [itemType.seal1]: { title: '魂玉更换', pieces: '可穿戴的魂玉', place: '四国秘境', action: '获取', findMore: openFairyland },
  [itemType.seal2]: { title: '灵珠更换', pieces: '可穿戴的灵珠', place: '四国秘境', action: '获取', findMore: openFairyland },
};

function openFairyland() {
  openFeature('DailyDungeonCtrl', 'openFaMainUi');
}

/** What the current hero wears in a place, and all that the bag has for it: equipment, divine weapons or seals. */
export class HEqUi extends Popup {
  declare goodsList: List;
  /** Shows where there is nothing to choose, and leads to more. */
  declare gotoGroup: Group;
  declare gotoTxt: Label;
  private kind: number = itemType.equip;
  private readonly rows = new ArrayCollection<HEqRenVo>();

  constructor() {
    super('HEqUiSk', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HEqRen;
    this.goodsList.dataProvider = this.rows;
    this.gotoGroup.visible = false;
    this.addObjEvtLit(this.gotoTxt, 'link', () => {
      kinds[this.kind].findMore();
      this.onHide();
    }, this);
    this.aDEvtLit(EQUIPMENT_CHOICE_EVT, this.show, this);
    g.BackpackCtrl.addEventListener(BAG_ENTRIES_GONE_EVT, this.dropGone, this);
  }

  private show(event: Notice<typeof EQUIPMENT_CHOICE_EVT>) {
    const { putOnData, equipList, chioce_type } = event.getData();
    const { title, pieces, place, action } = kinds[chioce_type];
    this.kind = chioce_type;
    this.title = title;
    this.rows.source = [...putOnData ? [{ wareVo: putOnData }] : [], ...equipList.map(itemShowVo => ({ itemShowVo }))];
    this.gotoGroup.visible = !this.rows.length;
    setHtml(this.gotoTxt, `当前没有${pieces}\n请前往${color(`<u><a href='event:'>${place}</a></u>`, '#2D8948')}${action}`);
  }

  /** What was recycled meanwhile can't be put on. */
  private dropGone(event: Notice<typeof BAG_ENTRIES_GONE_EVT>) {
    const { items } = event.getData();
    this.rows.source = this.rows.source.filter(({ itemShowVo }) => !items.some(({ id }) => id === itemShowVo?.id));
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(BAG_ENTRIES_GONE_EVT, this.dropGone, this);
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** Either what is worn, or something that could be. */
export interface HEqRenVo {
  wareVo?: WornPiece;
  itemShowVo?: Offered;
}

/** How a piece is put on, and taken off, by its group. */
const requests: Record<number, { putOn(id: number): void; takeOff(worn: WornPiece): void }> = {
  [EItmGp.gp3]: { putOn: id => g.HeroCtrl.send20010(id), takeOff: ({ id }) => g.HeroCtrl.send20011(id) },
  [EItmGp.gp11]: { putOn: id => g.HeroCtrl.send20020(id), takeOff: ({ pos }) => g.HeroCtrl.send20021(pos) },
  [EItmGp.gp22]: {
    putOn: item_id => g.HeroCtrl.send20040([{ item_id }]), takeOff: ({ pos, hero_id }) => g.HeroCtrl.send20041(pos, hero_id),
  },
};

/** What a divine weapon does with its levels. */
const grownAttributes = (weapon: WornPiece | Offered): AttributeMap => Object.fromEntries(
  g.TipsCtrl.getShenBingTipsData(weapon.base_id, 0, undefined, weapon).attr_list.map(({ key, value }) => [key, value]));

/** A piece with its worth, and the button that puts it on, or takes it off. */
export class HEqRen extends VRdBase<HEqRenVo> {
  /** One of the two shows: seals have a cell of their own. */
  declare goodsItem: Group;
  declare sealItem: Group;
  declare nameLabel: Label;
  declare pingFenLb: Label;
  declare attrName: Label;
  declare red: DisplayObject;
  declare selectImg: DisplayObject;
  declare wareBtn: Button;
  declare downBtn: Button;
  private readonly itemCell: ItemSlot;
  private readonly sealCell: HeroSealItemSlot;

  constructor() {
    super();
    this.skinName = 'HEqRenSk';
    this.itemCell = this.hold(Object.assign(new ItemSlot(this.goodsItem, true), { isShowNum: false }));
    this.sealCell = this.hold(new HeroSealItemSlot(this.sealItem));
    this.aRdTapLit(this.goodsItem, this.explainSpare);
    this.button(this.wareBtn, () => this.change());
    this.button(this.downBtn, () => this.change());
  }

  private get piece(): WornPiece | Offered | undefined {
    return this.data?.wareVo ?? this.data?.itemShowVo;
  }

  private get row() {
    return this.piece && g.PropsCtrl.getItemDataConfigByBaseId(this.piece.base_id);
  }

  protected override dataChanged(): void {
    const { data, piece, row } = this;
    if (!data || !piece || !row) return;
    this.red.visible = !!data.itemShowVo?.showRed;
    this.selectImg.visible = this.downBtn.visible = !!data.wareVo;
    this.wareBtn.visible = !data.wareVo;
    const isSeal = row.group === EItmGp.gp22;
    this.itemCell.updateData(isSeal ? null : data.itemShowVo ?? { base_id: piece.base_id }, row);
    if (isSeal) this.sealCell.updateData(piece);
    this.sealItem.visible = isSeal;
    const level = row.group === EItmGp.gp11 ? g.BackpackCtrl.gSbStrengLev(piece) : 0;
    Object.assign(this.nameLabel, { text: level ? `${row.name} +${level}` : row.name, style: getItemLbStyle(row.color) });
    this.showWorth(level ? grownAttributes(piece) : row.attr);
  }

  private showWorth(attributes: AttributeMap) {
    this.pingFenLb.text = `评分：${g.GlobalCtrl.getFighting(attributes)}`;
    const key = Math.max(...Object.keys(attributes).map(Number));
    this.attrName.text = `${GETATTRNAME(key)}：${attributes[key]}`;
  }

  /** The tip of a divine weapon from the bag offers to recycle it. */
  private explainSpare() {
    const spare = this.data?.itemShowVo;
    if (!spare || this.row?.group !== EItmGp.gp11) return;
    g.TipsCtrl.showShenBingTips(g.TipsCtrl.getShenBingTipsData(spare.base_id, 0, EShenBingWayType.backpack, spare));
  }

  private change() {
    const { data, row } = this;
    if (!data || !row) return;
    const { putOn, takeOff } = requests[row.group];
    if (data.wareVo) takeOff(data.wareVo);
    else putOn(data.itemShowVo!.id);
    g.HeroCtrl.closeHeroChoiceEquipUiFunc();
  }
}
