import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { FIGURES_LISTED_EVT } from '../../../core/lists/SettingConst.ts';
import { REALM_CHANGED_EVT } from '../../../core/lists/VipConst.ts';
import { setHtml } from '../../../core/text/HtmlUtil.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import type { PassRewardRow } from '../../shops/recharge/battlePasses/battlePassRows.ts';
import type { RealmInfo } from '../../shops/recharge/VipCtrl.ts';
import { FigureShow } from '../../home/settings/FigureShow.ts';
import type { ZhanLingGridItem } from '../passes/ZhanLingGridItem.ts';
import { getRewardVo } from '../../../ui/item/rewards.ts';
import { showOnlyTab } from '../../../ui/tabs/onlyTab.ts';
import { VipListItem } from './RealmTasks.ts';

/** The battle pass that the realm counts for. */
const pass = ZhanLingType.zhanLingType_1;
const tasksInRow = 2;

/** The player's realm: what it gives to his heroes, and what leads to the next one. */
export class VipUi extends ViewUiBase {
  declare realmLb: Label;
  declare descList: List;
  declare checkBtn: Group;
  declare modelGroup: Group;
  /** The next step of the realm's battle pass: what it brings, and what it brings to those who have paid. */
  declare passGroup: Group;
  declare passRed: DisplayObject;
  declare normalCell: ZhanLingGridItem;
  declare advancedCell: ZhanLingGridItem;
  /** What there is to do, or that there is no higher realm. */
  declare contentGroup: Group;
  declare topImg: DisplayObject;
  declare goalLb: Label;
  declare countLb: Label;
  declare taskList: List;
  declare breakBtn: Button;
  declare breakRed: DisplayObject;
  declare tabList: List;
  declare closeBtn: Button;
  private readonly figure = new FigureShow();
  /** The term of the battle pass that is on. */
  private term = 1;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.VipCtrl;
    this.skinName = 'VipUiSkin';
    this.isMainUp = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.modelGroup.addChild(this.figure);
    this.descList.itemRenderer = OfficeDescListItem;
    this.taskList.itemRenderer = VipListItem;
    showOnlyTab(this, 'vavu_tab_vavu', '境界');
    this.button(this.closeBtn, this.onHide);
    this.button(this.breakBtn, () => g.VipCtrl.send12405(g.VipCtrl.jingJieLev + 1));
    this.button(this.checkBtn, () => g.VipCtrl.openJingJieCheckUi());
    this.button(this.passGroup, () => g.RechargeCtrl.openZhanLingUi(pass, this.term));
  }

  override onShow(): void {
    super.onShow();
    this.term = g.RechargeCtrl.getCruTermId(pass);
    this.aDEvtLit(REALM_CHANGED_EVT, this.refresh, this);
    g.SettingCtrl.addEventListener(FIGURES_LISTED_EVT, () => this.figure.show(g.SettingCtrl.getCurlModel().scmd12241Data?.cur_id ?? 0), this);
    this.refresh();
    g.VipCtrl.send12401();
    g.SettingCtrl.send12241();
  }

  override onDestroy(): void {
    super.onDestroy();
    g.SettingCtrl.getCurlModel().removeListenersOf(this);
    this.figure.destroy();
    for (const cell of [this.normalCell, this.advancedCell]) cell.vRDestroy();
    for (const list of [this.descList, this.taskList, this.tabList]) disposeDataGroup(list);
  }

  private refresh() {
    const info = g.VipCtrl.vipInfo;
    const realm = info && g.VipCtrl.getCurlModel().getJingJieCofVoByLev(info.vip_lv);
    if (!realm) return;
    setReamLevLab(this.realmLb, info.vip_lv);
    this.descList.dataProvider = new ArrayCollection(realm.attr_text.split(','));
    this.goalLb.text = realm.reward_text;
    this.showPass();
    this.showTasks(info);
    if (this.guideData1) this.guideProgress(this.guideData1);
  }

  private showTasks({ num, task_num, vip_lv, next_level, task_list }: RealmInfo) {
    const isRipe = num >= task_num;
    const isHighest = isRipe && vip_lv === next_level;
    this.breakBtn.visible = this.breakRed.visible = isRipe && !isHighest;
    this.topImg.visible = isHighest;
    this.contentGroup.visible = !isHighest;
    this.countLb.text = `${num}/${task_num}`;
    const rows = Array.from({ length: Math.ceil(task_list.length / tasksInRow) }, (_, row) => task_list.slice(row * tasksInRow, (row + 1) * tasksInRow));
    this.taskList.dataProvider = new ArrayCollection(rows);
  }

  private showPass() {
    const { RechargeCtrl } = g;
    const step = RechargeCtrl.getCurShowRewardVo(pass, this.term);
    this.passGroup.visible = !!step && !g.GameConfig.isShieldCharge;
    this.passRed.visible = RechargeCtrl.isCanGetZlRed(pass);
    if (step) this.showStep(step);
  }

  private showStep({ id, general_award, advanced_award }: PassRewardRow) {
    const { term, normalCell, advancedCell } = this;
    const { RechargeCtrl } = g;
    normalCell.data = {
      base_data: getRewardVo(general_award[0]), term_id: term, isHasGet: RechargeCtrl.isGetNormalIdRewardByTermId(pass, term, id),
      isShowEff: RechargeCtrl.isCanNormalIdRewardByTermId(pass, term, id), isShowLock: false,
    };
    if (!advanced_award) return;
    advancedCell.data = {
      base_data: getRewardVo(advanced_award[0]), term_id: term, isHasGet: RechargeCtrl.isGetAdvancedIdRewardByTermId(pass, term, id),
      isShowEff: RechargeCtrl.isCanAdvancedIdRewardByTermId(pass, term, id), isShowLock: !RechargeCtrl.isBuyTermById(pass, term),
    };
  }

  // ---- the guide

  /** A step may name a task by its row and its place there ("itemGroup0_item1"): it points at what can be tapped of it. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    const [, row, place] = /^itemGroup(\d)_item(\d)$/.exec(step.targetPath) ?? [];
    if (!row) return super.guideProgress(step);
    this.guideData1 = step;
    const tasks = this.taskList.getRow(Number(row)) as VipListItem | undefined;
    if (!tasks?.data[Number(place)]) return undefined;
    this.guideData1 = undefined;
    const group = (tasks.itemGroup.getChildAt(Number(place)) as Group).getChildByName('group') as Group;
    const parts = ['getBtn', 'goBtn', 'completeImg'].map(name => group.getChildByName(name)!);
    return this.pointAt(parts.find(part => part.visible) ?? parts[2], step);
  }
}

/** A line about what the realm gives. */
class OfficeDescListItem extends VRdBase<string> {
  declare descLb: Label;

  constructor() {
    super();
    this.skinName = 'OfficeDescItemSkin';
  }

  protected override dataChanged(): void {
    setHtml(this.descLb, this.data);
  }
}
