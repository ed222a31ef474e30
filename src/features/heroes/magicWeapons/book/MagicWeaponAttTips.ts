import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_ATT_ID_1, MagicWeaponAttTipsTabId } from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR, getAttArr, magicWeaponAllAttrNameArr } from '../../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { MagicWeaponBookRow } from '../operations/MagicWeaponTables.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import { bookAttributes, shownAttributes } from './bookAttributes.ts';

const tabs: CustomTab[] = [{ tabName: '等级属性' }, { tabName: '加成总览' }];
/** The totals stand in two columns of so many. */
const inColumn = magicWeaponAllAttrNameArr.length / 2;

/** What the levels of the book give, and what all heroes gain by magic weapons together. */
export class MagicWeaponAttTips extends Popup {
  declare titleLb: Label;
  declare tabList: List;
  declare levelGroup: Group;
  declare levelList: List;
  declare totalGroup: Group;
  declare totalList1: List;
  declare totalList2: List;
  /** What each point of the book gives. */
  declare pointLb1: Label;
  declare pointLb2: Label;
  declare pointLb3: Label;
  declare pointLb4: Label;

  constructor() {
    super('MagicWeaponAttTipsSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { magicWeaponLv } = g.HeroCtrl;
    this.titleLb.text = `玄衡宝鉴：${magicWeaponLv}级`;
    this.tabList.dataProvider = new ArrayCollection(tabs);
    this.addObjEvtLit(this.tabList, 'itemTap', () => this.choose(this.tabList.selectedIndex), this);
    this.choose(MagicWeaponAttTipsTabId.level);
    this.levelList.itemRenderer = MagicWeaponAttLevelItem;
    this.levelList.dataProvider = new ArrayCollection(g.HeroCtrl.getCurlModel().getMagicWeaponBookListArr().filter(({ lv }) => lv)
      .map((cofVo): MagicWeaponAttLevelItemVo => ({ cofVo, isAct: magicWeaponLv >= cofVo.lv })));
    this.showTotals();
  }

  override onDestroy(): void {
    for (const list of [this.tabList, this.levelList, this.totalList1, this.totalList2]) disposeDataGroup(list);
    super.onDestroy();
  }

  private choose(tab: number) {
    this.tabList.selectedIndex = tab;
    this.levelGroup.visible = tab === MagicWeaponAttTipsTabId.level;
    this.totalGroup.visible = tab === MagicWeaponAttTipsTabId.total_att;
  }

  private showTotals() {
    const book = bookAttributes();
    if (!book) return;
    const resonances = g.HeroCtrl.getMagicWeaponResonanceAllAttr();
    const totals: MagicWeaponAttTotalItemVo[] = shownAttributes(
      Object.fromEntries(magicWeaponAllAttrNameArr.map(id => [id, book[id] + resonances[id]])), magicWeaponAllAttrNameArr);
    for (const [place, list] of [this.totalList1, this.totalList2].entries()) {
      list.itemRenderer = MagicWeaponAttTotalItem;
      list.dataProvider = new ArrayCollection(totals.slice(place * inColumn, (place + 1) * inColumn));
    }
    const each = GETATTRLISTBYATTR(g.HeroCtrl.getCurlModel().getMagicWeaponBookValAttVo(MAGIC_WEAPON_ATT_ID_1)!.attr, true);
    for (const [place, label] of [this.pointLb1, this.pointLb2, this.pointLb3, this.pointLb4].entries()) {
      label.text = each[place]?.commonAttStr('全体{0}+{1}') ?? '';
    }
  }
}

/** A level of the book. */
interface MagicWeaponAttLevelItemVo {
  cofVo: MagicWeaponBookRow;
  /** The book has reached it. */
  isAct: boolean;
}

class MagicWeaponAttLevelItem extends VRdBase<MagicWeaponAttLevelItemVo> {
  declare levelGroup: Group;
  declare levelLb: Label;
  declare attImg1: Image;
  declare attImg2: Image;
  declare attLb1: Label;
  declare attLb2: Label;

  constructor() {
    super();
    this.skinName = 'MagicWeaponAttLevelItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { lv, attr }, isAct } = this.data;
    this.levelLb.text = `${lv}`;
    const [first, second] = getAttArr(attr);
    showAttribute(first, this.attImg1, this.attLb1);
    showAttribute(second, this.attImg2, this.attLb2);
    setComponentGray(this.levelGroup, isAct);
  }
}

/** What all heroes gain. */
interface MagicWeaponAttTotalItemVo {
  attId: number;
  attVo: AttVo;
}

class MagicWeaponAttTotalItem extends VRdBase<MagicWeaponAttTotalItemVo> {
  declare attImg: Image;
  declare attLb: Label;

  protected override dataChanged(): void {
    if (this.data) showAttribute(this.data.attVo, this.attImg, this.attLb);
  }
}

function showAttribute(attribute: AttVo | undefined, icon: Image, label: Label) {
  icon.source = attribute && `sys_attr_icon_${attribute.key}`;
  label.text = attribute?.commonAttStr('{0}  {1}') ?? '';
}
