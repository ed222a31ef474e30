import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { EffID, IEquipAttrType } from '../../../../core/global/ComCt.ts';
import {
  SEAL_CHOSEN_EVT, SEAL_GROWTH_EVT, SEAL_GROWTH_ROW_DRAWN_EVT, SEAL_GROWTH_TAB_EVT, spiritLevelKey, WORN_SEALS_EVT,
} from '../../../../core/lists/HeroConst.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { doScrollerHorizontalIndex } from '../../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { levelOf } from '../gear/pieces.ts';
import { type HSCItRenVo, type SealCostVo, type SealCultivateVo, sealGrowth } from './records.ts';
import { BASE_ID_DESTINY } from '../../../../ui/item/PropsConst.ts';
import { HeldIcon } from '../../../../ui/parts/HeldIcon.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import { HSCAIt, HSCCostItem, HSPYIt } from './growthRows.ts';

/** Width of a seal in the list. */
const entryWidth = 124;
const tabWidth = 120;

/** By tab: what the player reads, and what the button says. */
const words = [
  { name: '强化', act: '强 化' }, { name: '精炼', act: '精 炼' }, { name: '铸灵', act: '铸 灵' },
];

const isSame = (one: HSCItRenVo, { hId, seal }: HSCItRenVo) => one.hId === hId && one.seal.id === seal.id;

/** A seal grows here, in three ways; the list at the top holds all that heroes wear. */
export class HSCUi extends Popup {
  declare tabList: List;
  declare sealScroller: Scroller;
  declare sealList: List;
  declare levelTitle: Label;
  declare curLabel: Label;
  declare nextLabel: Label;
  declare attrList: List;
  /** What the step costs: goods in a list, or for a spirit one currency. */
  declare costTitle: Label;
  declare costList: List;
  declare spiritCost: Group;
  declare spiritIcon: Image;
  declare spiritLabel: Label;
  declare actBtn: Button;
  declare actRed: DisplayObject;
  /** The highest level is reached. */
  declare maxGroup: Group;
  declare maxLabel: Label;
  declare maxHint: Label;
  declare effectGroup: Group;
  private readonly tabs = new ArrayCollection<CustomTab>();
  private readonly entries = new ArrayCollection<HSCItRenVo>();
  private readonly icon: HeldIcon;
  private record?: SealCultivateVo;
  /** The player lacks what the spirit costs. */
  private isShort = false;

  constructor() {
    super('HSCUiSk', g.HeroCtrl, 'panel');
    this.icon = new HeldIcon(this.spiritIcon);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const known = g.RoleCtrl.getRoleLv() >= g.GlobalCtrl.gConstVByK(spiritLevelKey) ? words : words.slice(0, 2);
    this.tabs.source = known.map(({ name }, index) => ({
      tabName: name, w: tabWidth, skinName: index === 0 ? 'ComTabSkin105' : index === known.length - 1 ? 'ComTabSkin106' : 'ComTabSkin107',
    }));
    this.tabList.dataProvider = this.tabs;
    this.addObjEvtLit(this.tabList, 'itemTap', ({ data }) => g.HeroCtrl.getSealCultivateUiByType((data as RowNotice).index), this);
    this.sealList.itemRenderer = HSPYIt;
    this.sealList.dataProvider = this.entries;
    this.attrList.itemRenderer = HSCAIt;
    this.costList.itemRenderer = HSCCostItem;
    this.button(this.actBtn, this.act);
    this.aDEvtLit(SEAL_GROWTH_TAB_EVT, event => this.tabList.selectedIndex = event.getData(), this);
    this.aDEvtLit(SEAL_GROWTH_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(WORN_SEALS_EVT, event => this.list(event.getData()), this);
    this.aDEvtLit(SEAL_CHOSEN_EVT, event => this.select(event.getData()), this);
    this.aDEvtLit(SEAL_GROWTH_ROW_DRAWN_EVT, event => this.rowDrawn(event.getData()), this);
  }

  // ---- the seals

  /** The list stays as it is, and only what it shows is renewed. */
  private list(entries: HSCItRenVo[]) {
    if (this.entries.length) {
      this.entries.source.forEach((old, index) => {
        const entry = entries.find(one => isSame(one, old));
        if (entry) this.entries.replaceItemAt(entry, index);
      });
      return;
    }
    this.entries.source = entries;
    this.validateNow();
    doScrollerHorizontalIndex(this.sealScroller, this.sealList, entries.findIndex(({ select }) => select), entryWidth, 0);
  }

  private select(chosen: HSCItRenVo) {
    for (const entry of this.entries.source) entry.select = isSame(entry, chosen);
    this.entries.refresh();
  }

  // ---- the one that grows

  private show(record: SealCultivateVo) {
    this.record = record;
    const { type, lev, max_lev, attr_list, cost_list, showEff } = record;
    const { name, act } = words[type];
    const isSpirit = type === sealGrowth.spirit;
    const isFull = lev >= max_lev;
    const level = (value: number) => isSpirit ? `${value}` : `${value}/${max_lev}`;
    this.tabList.selectedIndex = type;
    this.levelTitle.text = `${name}等级`;
    this.curLabel.text = level(lev);
    this.nextLabel.text = isFull ? '已达上限' : level(lev + 1);
    this.attrList.dataProvider = new ArrayCollection(attr_list);
    this.costTitle.text = `${name}消耗`;
    this.costTitle.visible = this.actBtn.visible = !isFull;
    this.actBtn.label = act;
    this.costList.visible = !isFull && !isSpirit;
    this.costList.dataProvider = new ArrayCollection(isSpirit ? [] : cost_list);
    this.spiritCost.visible = !isFull && isSpirit;
    if (isSpirit && cost_list.length) this.showSpiritCost(cost_list[0]);
    this.maxGroup.visible = isFull;
    setHtml(this.maxLabel, `${name}等级   ${color(`${max_lev}`, '#7689B8')}`);
    this.maxHint.text = `已达到当前品质下${name}上限\n品质越高${name}上限越高`;
    this.showReds(record);
    disposeDataGroup(this.effectGroup);
    if (showEff) playOnce(this.effectGroup, EffID.EFF_1000150);
  }

  private showSpiritCost({ base_id, curNum, needNum }: SealCostVo) {
    this.isShort = curNum < needNum;
    this.icon.load(`item/${g.PropsCtrl.getItemDataConfigByBaseId(base_id)?.icon}.png`);
    setHtml(this.spiritLabel, `${color(convertNumber(curNum, 1), this.isShort ? '#ce4848' : '#448822')}/${needNum}`);
  }

  private showReds({ base_id, sealData, type }: SealCultivateVo) {
    const reds = [
      g.HeroCtrl.checkSealStrengLevUpRed(base_id, levelOf(sealData, IEquipAttrType.sealStren)),
      g.HeroCtrl.checkSealJlUpRed(base_id, levelOf(sealData, IEquipAttrType.sealRefine)),
      g.HeroCtrl.checkMgRed(sealData),
    ];
    this.actRed.visible = reds[type];
    this.tabs.source.forEach((tab, index) => tab.isRedVisible = reds[index]);
    this.tabs.refresh();
  }

  private act() {
    if (!this.record) return;
    const { type, hero_id, sealData: { pos } } = this.record;
    if (type === sealGrowth.strengthen) g.HeroCtrl.sd20042(hero_id, pos);
    else if (type === sealGrowth.refine) g.HeroCtrl.sd20043(hero_id, pos);
    else if (this.isShort) g.GetWayCtrl.showGetWayUi(BASE_ID_DESTINY);
    else g.HeroCtrl.sd20065(hero_id, pos);
  }

  /** All rows have flashed once: drawn again, they don't. */
  private rowDrawn(index: number) {
    const rows = this.record?.attr_list ?? [];
    if (index === rows.length) for (const row of rows) row.showEff = false;
  }

  override closeBackFunc(): void {
    g.HeroCtrl.closeHeroSealCultivate();
  }

  override onDestroy(): void {
    for (const part of [this.tabList, this.sealList, this.attrList, this.costList, this.effectGroup]) disposeDataGroup(part);
    this.icon.release();
    super.onDestroy();
  }
}
