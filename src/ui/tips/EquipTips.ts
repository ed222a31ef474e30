import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import { funcGroup } from '../../core/lists/MainConst.ts';
import type { AttributeMap } from '../../core/role/AttrNameConst.ts';
import { setVisibleAndLayout } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { EQUIP_POS_TYPE_LIST } from '../item/PropsConst.ts';
import type { CustomImage } from '../parts/CustomImage.ts';
import type { MiddleStar } from '../parts/MiddleStar.ts';
import { GearTips } from './GearTips.ts';
import type { EquipmentTip } from './records/items.ts';
import { attributeText } from './records/words.ts';
import { EQUIPMENT_TIP_EVT, EWayType } from './TipsConst.ts';

/** Whether a group holds what a piece has by itself, or what its suit adds. */
const GROUP_TYPE = { BASE: 1, TZ: 2 } as const;

type AttributeGroup = { attrName: string } & (
  { groupType: typeof GROUP_TYPE.BASE; attrArray: AttributeMap }
  /** The rows of the suit, and how many pieces of it are worn. */
  | { groupType: typeof GROUP_TYPE.TZ; attrArray: { num: number; attr: AttributeMap }[]; suit_num: number }
);

const textOf = (attributes: AttributeMap) => Object.entries(attributes).map(([key, value]) => attributeText(Number(key), value));

/** A group of attributes in the tips of equipment. */
export class EquipTipsAttrNodes extends VRdBase<AttributeGroup> {
  declare baseAttrGroup: Group;
  declare baseAttLb: Label;
  declare tzAttrGroup: Group;
  declare tzTitleLb: Label;

  constructor() {
    super();
    this.skinName = 'EquipTipsAttrNodeSkin';
  }

  protected override dataChanged(): void {
    const { data } = this;
    setVisibleAndLayout(this.baseAttrGroup, data.groupType === GROUP_TYPE.BASE);
    setVisibleAndLayout(this.tzAttrGroup, data.groupType === GROUP_TYPE.TZ);
    if (data.groupType === GROUP_TYPE.BASE) this.baseAttLb.text = textOf(data.attrArray).join('\n');
    else this.showSuit(data.attrName, data.attrArray, data.suit_num);
  }

  private showSuit(name: string, rows: { num: number; attr: AttributeMap }[], worn: number) {
    this.tzTitleLb.text = `${name}(${worn}/4)`;
    for (let place = 0; place < 4; place++) {
      const row = rows[place];
      setVisibleAndLayout(this.getChildByName(`tzRow${place}`)!, !!row);
      if (!row) continue;
      const style = worn < row.num ? 'EquipTips_att_com' : 'EquipTips_att_lv';
      Object.assign(this.getChildByName(`tzAttLb${place}`)!, { style, text: textOf(row.attr).join('　') });
      Object.assign(this.getChildByName(`tzNumLb${place}`)!, { style, text: `（${row.num}件激活）` });
    }
  }
}

/** A piece of equipment, what it and its suit add, and what can be done with it. A tap on the card closes it. */
export class EquipTips extends GearTips {
  declare qualityImg: Image;
  declare iconImg: CustomImage;
  declare middleStar: MiddleStar;
  declare typeLb: Label;
  declare pingFenLb: Label;
  declare baseAttNode: EquipTipsAttrNodes;
  declare tzAttCon: Group;
  declare tzAttNode: EquipTipsAttrNodes;
  declare sellBtn: Button;
  declare wareBtn: Button;
  declare downBtn: Button;
  declare changeBtn: Button;
  private m_itemData!: EquipmentTip;

  constructor() {
    super('EquipTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onRecord(EQUIPMENT_TIP_EVT, this.setData);
    this.addVTapLit(this.mainCon, this.onHide);
    this.onTap(this.sellBtn, () => g.BackpackCtrl.openSellGoodsUi(this.m_itemData));
    this.onTap(this.wareBtn, () => g.MainCtrl.selectMainFunc(funcGroup.hero));
    this.onTap(this.downBtn, () => g.HeroCtrl.send20011(this.m_itemData.id!));
    this.onTap(this.changeBtn, () => {
      const { group, type } = this.m_itemData.base_data!;
      g.HeroCtrl.opHCiceEUi(g.HeroCtrl.getHeroEquipType(group, type));
    });
  }

  private setData(record: EquipmentTip) {
    const { base_data: row, wayType = EWayType.normal } = record;
    if (!row) return;
    this.m_itemData = record;
    this.showItem(row);
    this.qualityImg.source = g.PropsCtrl.getQualityByColor(row.color);
    this.iconImg.loadRemoteIcon(`item/${row.icon}.png`);
    this.middleStar.showStar(row.star ?? 0);
    this.typeLb.text = `类型：${EQUIP_POS_TYPE_LIST[row.type]}`;
    this.pingFenLb.text = `评分：${g.GlobalCtrl.getFighting(row.attr)}`;
    this.baseAttNode.data = { attrName: '基础属性', groupType: GROUP_TYPE.BASE, attrArray: row.attr };
    this.showSuit(record);
    this.offer(...wayType === EWayType.backpack ? [this.sellBtn, this.wareBtn]
      : wayType === EWayType.hero_equip ? [this.downBtn, this.changeBtn] : []);
  }

  private showSuit({ base_id, suitNum = 0 }: EquipmentTip) {
    const piece = g.PropsCtrl.getEquipSuitMapDataByBaseId(base_id);
    const suit = piece && g.PropsCtrl.getEquipSuitBaseDataBySuitId(piece.suit_id);
    setVisibleAndLayout(this.tzAttCon, !!suit);
    if (!piece || !suit) return;
    const attrArray = g.PropsCtrl.getEquipSuitAttrDataBySuitId(piece.suit_id);
    this.tzAttNode.data = { attrName: suit.name, groupType: GROUP_TYPE.TZ, attrArray, suit_num: suitNum };
  }
}
