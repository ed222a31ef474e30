import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { type AttributeMap, COMMON_ALL_ATT_ID_ARR, getAttArr } from '../../../core/role/AttrNameConst.ts';
import type { AttVo } from '../../../core/role/AttVo.ts';
import { doScrollerHorizontalIndex, setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RealmRow } from '../../shops/recharge/VipModel.ts';

const tabWidth = 208;

/** What each realm gives, compared with the player's own. */
export class JingJieCheckUi extends Popup {
  declare titleLb: Label;
  declare tabScroller: Scroller;
  declare tabList: List;
  declare attrList: List;
  /** Above the differences. */
  declare differenceLb: Label;

  constructor() {
    super('JingJieCheckUiSkin', g.VipCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = JingJieCheckTabItem;
    this.attrList.itemRenderer = JingJieCheckAttrItem;
    this.tabList.addEventListener('itemTap', this.compare, this);
  }

  override onShow(): void {
    super.onShow();
    const { jingJieLev: level } = g.VipCtrl;
    const realms = g.VipCtrl.getCurlModel().getJingJieLevList();
    this.titleLb.text = `当前境界：${g.VipCtrl.getJingJieName(level)}`;
    this.tabList.dataProvider = new ArrayCollection(realms.map((cofVo): RealmTab => ({ cofVo, level })));
    this.tabList.selectedIndex = level;
    this.validateNow();
    doScrollerHorizontalIndex(this.tabScroller, this.tabList, level, tabWidth, 300);
    this.compare();
  }

  private compare() {
    const model = g.VipCtrl.getCurlModel();
    const { jingJieLev: level } = g.VipCtrl;
    const own = model.getJingJieCofVoByLev(level);
    const chosen = (this.tabList.selectedItem as RealmTab).cofVo;
    if (!own) return;
    const ids = shownIds(model.getMaxJingJieLevCofVo()?.attr ?? chosen.attr);
    const showAdd = chosen.lev !== level;
    this.differenceLb.visible = showAdd;
    const current = getAttArr(own.attr, ids);
    const differences = getAttArr(Object.fromEntries(ids.map(id => [id, (own.attr[id] ?? 0) - (chosen.attr[id] ?? 0)])), ids);
    this.attrList.dataProvider = new ArrayCollection(current.map((curAttVo, index): RealmAttribute =>
      ({ curAttVo, attVo: differences[index], showAdd })));
  }

  override onDestroy(): void {
    for (const list of [this.tabList, this.attrList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** The attributes that a realm gives, in the usual order. */
export const shownIds = (attributes: AttributeMap): number[] => COMMON_ALL_ATT_ID_ARR.filter(id => attributes[id]);

interface RealmTab {
  cofVo: RealmRow;
  /** The player's. */
  level: number;
}

/** A realm among the others. Lower ones lie over higher ones. */
class JingJieCheckTabItem extends VRdBase<RealmTab> {
  declare bgImg: Image;
  declare content: Group;
  declare realmLb: Label;
  declare reachedImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'JingJieCheckTabItemSkin';
    this.vSRegRdClkEft(this);
  }

  protected override dataChanged(): void {
    const { cofVo: { lev }, level } = this.data;
    const isReached = level >= lev;
    this.reachedImg.visible = isReached;
    this.bgImg.source = isReached ? 'jj_com_bg_01' : 'jj_com_bg_02';
    setReamLevLab(this.realmLb, lev);
    setComponentGray(this.content, isReached);
    this.zIndex = 100 - lev;
  }
}

interface RealmAttribute {
  curAttVo: AttVo;
  /** By how much that is more than in the chosen realm. */
  attVo: AttVo;
  showAdd: boolean;
}

class JingJieCheckAttrItem extends VRdBase<RealmAttribute> {
  declare nameLb: Label;
  declare valueLb: Label;
  declare addGroup: Group;
  declare addLb: Label;
  declare arrowImg: Image;

  constructor() {
    super();
    this.skinName = 'JingJieCheckAttrItemSkin';
  }

  protected override dataChanged(): void {
    const { curAttVo, attVo, showAdd } = this.data;
    this.nameLb.text = curAttVo.attName;
    this.valueLb.text = `+${curAttVo.valueStr}`;
    this.addGroup.visible = showAdd;
    this.addLb.text = attVo.valueStr.replace('-', '');
    this.arrowImg.visible = !!attVo.value;
    this.arrowImg.source = attVo.value > 0 ? 'common_down1' : 'common_up';
  }
}
