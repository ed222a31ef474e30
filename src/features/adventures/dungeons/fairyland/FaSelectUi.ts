import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { getRealmName } from '../../../../core/lists/HeroConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { doScrollerVerticalIndex } from '../../../../core/UiUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { dailyDungeonType, DUNGEON_STATE_EVT } from '../DailyDungeonConst.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { type DungeonReward, showReward } from '../rewards.ts';
import type { DungeonState } from '../states.ts';
import { attemptsIn, attemptText, conditionOf, copyOf, type KnownLand, stageOf, stagesOfCopy, type StageRow } from './FairylandConst.ts';

const rowHeight = 173;

/** The stages of a land: they are fought one after another, and swept from then on. */
export class FaSelectUi extends Popup {
  declare buildImg: Image;
  declare nameLb: Label;
  declare txtLb: Label;
  declare skillList: List;
  declare countLb: Label;
  /** What the privilege would add. */
  declare privilegeLb: Label;
  declare stageScroll: Scroller;
  declare stageList: List;
  private readonly stages = new ArrayCollection<StageRow>();

  constructor() {
    super('FaSelUiSk', g.DailyDungeonCtrl, 'panel');
    this.stageList.dataProvider = this.stages;
    this.aDEvtLit(DUNGEON_STATE_EVT, this.stateCame, this);
  }

  override onDestroy(): void {
    for (const list of [this.skillList, this.stageList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private stateCame(event: Notice<typeof DUNGEON_STATE_EVT>) {
    const state = event.getData();
    if (state.type !== dailyDungeonType.fairyland) return;
    if (state.view_data) this.showLand(state.view_data, state.sel_CopyType ?? 0);
    this.countLb.text = attemptText(state);
    this.privilegeLb.visible = !state.isActive;
    this.showStages(state);
  }

  private showLand({ name, txt, skills }: KnownLand, copy: number) {
    this.nameLb.text = name;
    setHtml(this.txtLb, txt);
    this.buildImg.source = `sgmj_build_${copy}`;
    this.skillList.dataProvider = new ArrayCollection(skills.map(({ id, row: { icon } }) => ({ id, icon })));
  }

  private showStages({ dungeon_data_list, sel_CopyType, view_data, isRoll }: DungeonState) {
    const { rows, next } = stagesShown(dungeon_data_list.filter(({ dungeon_id }) => copyOf(dungeon_id) === sel_CopyType), view_data?.number ?? 0);
    this.stages.source = rows.flatMap(vo => {
      const data = g.DailyDungeonCtrl.gBaseCfg(vo.dungeon_id);
      return data ? { vo, data, copy_index: next } : [];
    });
    if (!isRoll) return;
    this.validateNow();
    doScrollerVerticalIndex(this.stageScroll, this.stageList, next - 1, rowHeight, 0);
  }
}

type Stages = DungeonState['dungeon_data_list'];

/** Those up to the next one, at least so many; and the number of the next one, or of the last. */
export function stagesShown(stages: Stages, least: number): { rows: Stages; next: number } {
  const next = Math.min(stagesOfCopy, ...stages.filter(one => !one.is_pass).map(stageOf));
  const highest = Math.max(least, next, ...stages.filter(one => one.is_pass).map(stageOf));
  return { rows: stages.filter(one => stageOf(one) <= highest), next };
}

const cells = [0, 1, 2, 3];
/** Drawn by chance are the first two: that stands on them. */
const byChance = 2;

/** A stage, whom it asks for, and what it brings. */
export class FaSelectItem extends VRdBase<StageRow> {
  declare nameLb: Label;
  declare fcLb: Label;
  declare stateLb: Label;
  /** Of a stage that isn't passed: the mark of its faction, and the ground of what it asks for. */
  declare factionImg: Image;
  declare demandImg: DisplayObject;
  declare priceImg: DisplayObject;
  declare actBtn: Button;
  private readonly slots: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'FaSelItemRdrSk';
    this.slots = cells.map(place => new ItemSlot(this.part(`item${place}`)));
    this.button(this.actBtn, () => g.DailyDungeonCtrl.cliFaSelItem(this.data.data, this.data.vo));
  }

  private part<Part extends DisplayObject = Group>(name: string): Part {
    return this.getChildByName(name) as Part;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { vo, data, copy_index } = this.data;
    const isLocked = !vo.is_pass && stageOf(vo) > copy_index;
    this.nameLb.text = data.name;
    this.fcLb.text = `推荐战力:  ${data.fc}`;
    this.showDemand(data, vo.is_pass, isLocked);
    this.showAction(vo.is_pass, isLocked);
    this.showRewards(vo.is_pass ? [...data.show_award ?? [], ...data.award] : firstRewards(data), vo.is_pass);
  }

  private showDemand(stage: KnownDungeon, isPassed: boolean, isLocked: boolean) {
    const { intRmType: faction, num } = conditionOf(stage);
    this.factionImg.visible = this.demandImg.visible = !isPassed;
    this.factionImg.source = `sys_icon_zy${faction}`;
    this.stateLb.style = isPassed ? 'sgmjLabelStyle1' : isLocked ? 'sgmjLabelStyle3' : 'sgmjLabelStyle2';
    this.stateLb.text = isPassed ? '已通关' : isLocked ? '未开启' : `需要上阵${num}个${getRealmName(faction)}修士`;
  }

  private showAction(isPassed: boolean, isLocked: boolean) {
    const state = g.DailyDungeonCtrl.getDungeonData(dailyDungeonType.fairyland);
    const isFree = !!state && attemptsIn(state).left > 0;
    this.priceImg.visible = !isFree && !isLocked;
    setComponentGray(this.actBtn, !isLocked, true);
    this.actBtn.skinName = isPassed ? 'ButtonSkin' : 'CinnabarButtonSkin';
    if (isLocked) this.actBtn.label = '未开启';
    else if (isFree) this.actBtn.label = isPassed ? '扫 荡' : '挑 战';
    else this.actBtn.label = `      ${this.data.vo.cost_config?.gold ?? ''} ${isPassed ? '扫荡' : '挑战'}`;
  }

  private showRewards(rewards: DungeonReward[], isPassed: boolean) {
    for (const [place, slot] of this.slots.entries()) {
      const reward = rewards[place];
      this.part(`item${place}`).visible = !!reward;
      this.part(`tagImg${place}`).visible = !!reward && (place < byChance || !isPassed);
      if (reward) showReward(slot, reward);
    }
  }

  override vRDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.vRDestroy();
  }
}

/** The first clear brings what each does, and more of it. */
function firstRewards({ first_show_award = [], first_award, award }: KnownDungeon): DungeonReward[] {
  return [...first_show_award, ...first_award.flatMap(first => {
    const usual = award.find(({ base_id }) => base_id === first.base_id);
    return usual ? { ...first, num: (first.num ?? 0) + (usual.num ?? 0), hours: (first.hours ?? 0) + (usual.hours ?? 0) } : [];
  })];
}

/** What strengthens heroes in a land. */
export class FaSelSkillItem extends VRdBase<{ id: number; icon: string | number }> {
  declare iconGp: Group;
  declare iconImg: CustomImage;

  constructor() {
    super();
    this.skinName = 'FaSelSkillUiSk';
    this.button(this.iconGp, () => g.TipsCtrl.showSkillTips(this.data.id));
  }

  protected override dataChanged(): void {
    if (this.data) this.iconImg.loadRemoteIcon(`skill/${this.data.icon}.png`);
  }

  override vRDestroy(): void {
    this.iconImg.destroy();
    super.vRDestroy();
  }
}
