import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import type { Panel } from '../../../../engine/ui/Panel.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import { SEAL_MASTERS_EVT, SEAL_MASTERS_TAB_EVT } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { type Attribute, type SealDsProgressVo, type SealDsVo, sealGrowth } from './records.ts';
import { HeroSealItemSlot } from '../../../../ui/heads/HeroSealItemSlot.ts';
import { qualityColor } from '../../../../ui/item/PropsConst.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import { valueText } from '../../../../ui/tips/records/words.ts';

const ways = ['强化', '精炼'];

/** How far both seals of a hero have come, and what he gains by it as a master of strengthening, or of refining. */
export class HeroSealDsUi extends Popup {
  declare panelSkin: Panel;
  declare tabList: List;
  declare masterTitle: Label;
  declare curLabel: Label;
  declare curNeed: Label;
  declare progressList: List;
  declare curGroup: Group;
  /** He is no master yet. */
  declare noneLabel: Label;
  declare nextGroup: Group;
  declare nextLabel: Label;
  declare nextNeed: Label;
  declare arrowImg: DisplayObject;
  /** At the last master level. */
  declare maxLabel: Label;
  declare maxNeed: Label;

  constructor() {
    super('HeroSealDsUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.dataProvider = new ArrayCollection<CustomTab>(ways.map(tabName => ({ tabName, skinName: 'ComTabSkin105' })));
    this.addObjEvtLit(this.tabList, 'itemTap', ({ data }) => this.select((data as RowNotice).index), this);
    this.progressList.itemRenderer = HSDPIt;
    this.aDEvtLit(SEAL_MASTERS_TAB_EVT, event => this.select(event.getData()), this);
    this.aDEvtLit(SEAL_MASTERS_EVT, event => this.show(event.getData()), this);
  }

  private select(type: number) {
    this.tabList.selectedIndex = type;
    g.HeroCtrl.getSealDsUiByType(type);
  }

  private show({ type, cur_ds_lev, cur_target_lev, cur_attr_list, next_ds_lev, next_target_lev, next_attr_list, progressList }: SealDsVo) {
    const way = ways[type];
    const master = (level: number) => `秘宝${way}大师 ${level} 级`;
    const need = (level = 0) => `全身秘宝${way} ${level} 级`;
    this.panelSkin.title = `${way}进度`;
    this.masterTitle.text = `${way}大师`;
    this.curLabel.text = master(cur_ds_lev);
    this.curNeed.text = cur_target_lev ? `（${need(cur_target_lev)}）` : '';
    this.progressList.dataProvider = new ArrayCollection(progressList);
    const hasNext = !!next_attr_list;
    this.curLabel.visible = this.curNeed.visible = this.curGroup.visible = this.arrowImg.visible = hasNext;
    this.nextLabel.text = hasNext ? master(next_ds_lev) : '';
    this.nextNeed.text = hasNext ? `（${need(next_target_lev)}）` : '';
    this.maxLabel.visible = this.maxNeed.visible = !hasNext;
    this.maxLabel.text = master(cur_ds_lev);
    this.maxNeed.text = need(cur_target_lev);
    this.noneLabel.visible = !cur_attr_list.length;
    showAttributes(this.curGroup, cur_attr_list);
    showAttributes(this.nextGroup, next_attr_list ?? cur_attr_list);
  }

  override closeBackFunc(): void {
    g.HeroCtrl.closeHeroSealDsUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.tabList);
    disposeDataGroup(this.progressList);
    super.onDestroy();
  }
}

/** The rows of a group are numbered from 0. */
function showAttributes(group: Group, attributes: Attribute[]) {
  group.children.filter(({ name }) => name.startsWith('attrGroup')).forEach((row, index) => {
    const attribute = attributes[index];
    row.visible = !!attribute;
    if (!attribute) return;
    const write = (name: string, text: string) => ((row as Group).getChildByName(name) as Label).text = text;
    write('descLabel', GETATTRNAME(attribute.key));
    write('valueLabel', valueText(attribute.key, attribute.value));
  });
}

/** How far the seal of a place has come. */
export class HSDPIt extends VRdBase<SealDsProgressVo> {
  declare cp0: Group;
  declare cp1: Label;
  declare cp2: Button;
  declare cp3: ProgressBar;
  declare cp4: Label;
  private readonly cell: HeroSealItemSlot;

  constructor() {
    super();
    this.skinName = 'HSDPItSk';
    this.cell = this.hold(new HeroSealItemSlot(this.cp0, true));
    this.button(this.cp2, this.grow);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, sealData, name, cur_value, max_value } = this.data;
    this.cell.updateData(sealData);
    if (!sealData) this.cell.setQBg(qualityColor.color0);
    this.cp2.label = type === sealGrowth.strengthen ? '强 化' : '精 炼';
    this.cp2.enabled = !!sealData;
    this.cp1.text = sealData ? name : '未穿戴';
    const isFull = cur_value >= max_value;
    this.cp3.maximum = isFull ? Math.max(1, cur_value) : max_value;
    this.cp3.value = cur_value;
    this.cp4.text = !sealData ? '' : isFull ? '已升满' : `${cur_value}/${max_value}`;
  }

  private grow() {
    const { sealData, type } = this.data;
    if (!sealData) return;
    g.HeroCtrl.showHeroSealCultivate(sealData, type);
    g.HeroCtrl.closeHeroSealDsUi();
  }
}
