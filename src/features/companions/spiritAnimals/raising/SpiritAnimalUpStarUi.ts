/*
 * Draws an animal's way to its next star in one of three states: steps with their costs, an
 * awakening that is due, or the last star reached. showAnimal picks the state from isAwakeningDue
 * and nextStarRow, switches the groups and then fills them. showSkill has to run before
 * showAwakening, because it stores the skill row that the awakening and the skill tips read. The
 * buttons for a star and for the awakening only send requests, and the page redraws when
 * GrowthPage hears of changed records.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { Player_defence_per, Player_dmg_per, Player_hp_max_per } from '../../../../core/role/AttrNameConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import type { SpiritAnimalInfo } from '../../../../net/schema/companions/spiritAnimals.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { baseAttributes } from '../growth.ts';
import type { AnimalSkillRow } from '../rows.ts';
import { SkillTipsIndexId } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';
import { GrowthPage } from './GrowthPage.ts';
import { costsOf, risesOf, SpiritAnimalUpStarAttItem, type SpiritAnimalUpStarAttItemVo, SpiritAnimalUpStarCostItem } from './starRows.ts';

/** How long the way along all steps of a star is. */
const wayLength = 530;
/**
 * Compared only for the closing entry of the list, while the steps before it are compared by
 * baseAttributes.
 */
const rates = [Player_hp_max_per, Player_dmg_per, Player_defence_per];

/** An animal gains its stars, each by five steps; on the way it has to be awakened. */
export class SpiritAnimalUpStarUi extends GrowthPage {
  declare skillItem: SpiritAnimalSkillImgItem;
  declare skillNameLb: Label;
  declare skillScroller: Scroller;
  declare skillDesLb: Label;
  declare tipsBtn: Group;
  declare talentBtn: Group;
  /** The way to the next star. */
  declare starGp: DisplayObject;
  declare starsGp: DisplayObject;
  declare crtStar: MiddleStar;
  declare nextStar: MiddleStar;
  declare barImg: DisplayObject;
  declare costGp: DisplayObject;
  declare costList: List;
  declare upBtn: Button;
  declare upRed: DisplayObject;
  /** At the last one. */
  declare maxGp: DisplayObject;
  declare maxStar: MiddleStar;
  declare maxImg: DisplayObject;
  /** The awakening. */
  declare awakeGp: DisplayObject;
  declare awakeStar: MiddleStar;
  declare crtAwakeItem: SpiritAnimalSkillImgItem;
  declare nextAwakeItem: SpiritAnimalSkillImgItem;
  declare awakeCostList: List;
  declare awakeBtn: Button;
  declare awakeRed: DisplayObject;
  /**
   * The skill row for the present star, renewed by showSkill. While it is undefined, taps on the
   * skill items do nothing.
   */
  private skill?: AnimalSkillRow;

  constructor() {
    super('SpiritAnimalUpStarUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { SpiritAnimalCtrl: ctrl } = g;
    this.itemList.itemRenderer = SpiritAnimalUpStarAttItem;
    this.costList.itemRenderer = this.awakeCostList.itemRenderer = SpiritAnimalUpStarCostItem;
    this.button(this.upBtn, () => ctrl.send32012(this.baseId));
    this.button(this.awakeBtn, () => ctrl.send32014(this.baseId));
    this.button(this.tipsBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(11003) }));
    this.button(this.talentBtn, () =>
      ctrl.openSpiritAnimalSkillTalentTips(this.baseId, ctrl.getAnimalStar(this.baseId), !!ctrl.getAnimalInfo(this.baseId)?.wake_up));
    this.button(this.skillItem, () => this.explain());
    this.button(this.crtAwakeItem, () => this.explain(true, SkillTipsIndexId.star));
    this.button(this.nextAwakeItem, () => this.explain(true, SkillTipsIndexId.awake));
  }

  private explain(toEnd?: boolean, tab?: number) {
    if (this.skill) g.SpiritAnimalCtrl.openSpiritAnimalSkillTips(this.baseId, this.skill.skill_lv!, toEnd, tab);
  }

  protected showAnimal({ base_id, star, star_lv, wake_up }: SpiritAnimalInfo, isAnother: boolean): void {
    const isDue = g.SpiritAnimalCtrl.isAwakeningDue(base_id);
    const next = g.SpiritAnimalCtrl.nextStarRow(base_id);
    // A longer description starts at its top for another animal, but a refresh of the same one
    // leaves the player's place in the text alone.
    if (isAnother) this.skillScroller.scrollV = 0;
    this.showSkill(star, !!wake_up);
    this.awakeGp.visible = isDue;
    this.starGp.visible = !isDue;
    this.starsGp.visible = this.costGp.visible = !!next;
    this.maxGp.visible = this.maxImg.visible = !next;
    // Both badges follow one key, since starGp and awakeGp are never visible together. The key
    // contains the animal's id and so is bound again at each refresh.
    for (const badge of [this.upRed, this.awakeRed]) this.bindRedType(`${RedType.getSpiritAnimalUpStarRed}${base_id}`, badge);
    // The lines below fill the way to the next star, which is hidden while an awakening is due.
    if (isDue) return this.showAwakening();
    this.maxStar.setGrayStarNum(star);
    this.crtStar.setGrayStarNum(star);
    this.nextStar.setGrayStarNum(star + 1);
    // At the last star no steps lie ahead, so those that led to it are shown as done: at star 20
    // showSteps gets 19 and isMax.
    this.showSteps(next ? star : star - 1, star_lv, !next);
    this.fill(this.costList, costsOf(next));
  }

  private showSkill(star: number, isAwake: boolean) {
    const skill = this.skill = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalSkillDataMinSkillCofVo(this.baseId, star);
    if (!skill) return;
    this.skillItem.data = { animalBaseId: this.baseId, skillLv: skill.skill_lv!, isAwake };
    this.skillNameLb.text = skill.name;
    this.skillDesLb.text = isAwake ? skill.wake_up_skill_desc : skill.skill_desc;
  }

  private showAwakening() {
    // Called only when isAwakeningDue holds, and the assertion relies on such an animal having a
    // row here.
    const row = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalAwakeDataVo(this.baseId)!;
    this.awakeStar.setGrayStarNum(row.star_limit);
    this.fill(this.awakeCostList, costsOf(row));
    // Both items get the same skill level and differ only in isAwake, so the player can compare
    // the skill before and after.
    const skill = { animalBaseId: this.baseId, skillLv: this.skill?.skill_lv ?? 0 };
    this.crtAwakeItem.data = { ...skill, isAwake: false };
    this.nextAwakeItem.data = { ...skill, isAwake: true };
  }

  /** What the steps of a star bring, and in the end the star that follows. */
  private showSteps(star: number, reached: number, isMax: boolean) {
    const tables = g.SpiritAnimalCtrl.getCurlModel();
    const rows = tables.getSpiritAnimalUpStarArrVoBy_BaseId_Star(this.baseId, star) ?? [];
    // slice(1) shifts the index by one, so rows[index] is the row just before starCofVo and
    // risesOf compares neighbours. Five rows give four steps, and the closing entry makes the
    // fifth.
    const steps = rows.slice(1).map((starCofVo, index): SpiritAnimalUpStarAttItemVo => ({
      starCofVo, isEnd: false, isAct: isMax || reached >= starCofVo.star_lv, attrList: risesOf(rows[index], starCofVo, baseAttributes),
    }));
    const skillCofVo = tables.getSpiritAnimalSkillDataVoBy_BaseId_Star(this.baseId, star + 1);
    const next = tables.getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(this.baseId, star + 1, 0);
    // What the new star itself adds: the last row of this star against the first row of the next.
    // The entry carries rates only if a skill row exists for that star and its performance is
    // unset; otherwise the attribute list is empty.
    const attrList = skillCofVo && !skillCofVo.performance ? risesOf(rows.at(-1), next, rates) : [];
    this.fill(this.itemList, [...steps, { skillCofVo, isEnd: true, isAct: isMax, attrList }]);
    // The bar grows evenly with the steps: 2 of 4 reached gives 530 * 2 / 4 = 265. At the last
    // star it has its full length whatever reached says.
    this.barImg.width = wayLength * (isMax ? 1 : reached / steps.length);
  }

  override onDestroy(): void {
    // These two lists are filled by this page beside itemList, so it disposes of them itself
    // before the base class cleans up.
    for (const list of [this.costList, this.awakeCostList]) disposeDataGroup(list);
    super.onDestroy();
  }
}
