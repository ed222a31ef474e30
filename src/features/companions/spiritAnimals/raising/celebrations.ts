/** What shows when an animal, or the garden, has come a step further. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';
import { AttVo } from '../../../../core/role/AttVo.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';
import { AnimalWindow } from '../AnimalWindow.ts';
import { type GardenLevelChange, SpiritAnimalHomeUpLevItem } from '../enclosures/rows.ts';
import { baseAttributes } from '../growth.ts';
import type { AnimalStageRow } from '../rows.ts';
import { costKeyArr } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';
import { stageLine } from '../tips/attributeRows.ts';

/**
 * Asked for at each use. A constant would call the controller while the module is still loading.
 */
const tables = () => g.SpiritAnimalCtrl.getCurlModel();

/** An attribute before, as its next value, and now. */
interface SpiritAnimalUpStarSuccessAttItemVo {
  nextAttVo: AttVo;
}

class SpiritAnimalUpStarSuccessAttItem extends VRdBase<SpiritAnimalUpStarSuccessAttItemVo> {
  declare lastLb: Label;
  declare nextLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalUpStarSuccessAttItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // The names run against time here: compare stores the present amount as the value and the
    // former one as nextValue. So the former amount in lastLb is drawn from nextValue, and the
    // present one in nextLb from valueStr.
    const { attId, attName, nextValue, valueStr } = this.data.nextAttVo;
    this.lastLb.text = `${attName} ${AttVo.getShowValueStr(attId, nextValue)}`;
    this.nextLb.text = valueStr;
  }
}

/**
 * A missing row counts as an empty map, so the list keeps one line for each of baseAttributes even
 * if one side has no data.
 */
const compare = (before: AttributeMap = {}, now: AttributeMap = {}) =>
  baseAttributes.map((id): SpiritAnimalUpStarSuccessAttItemVo => {
    const nextAttVo = new AttVo();
    nextAttVo.updateCommonAtt(id, now[id]);
    // Runs after updateCommonAtt, which sets the attribute that the former amounts are added to.
    nextAttVo.updateNextVo(before);
    return { nextAttVo };
  });

/** All that a stage's food gives by the time that the stage is full. */
function fedAt(row: AnimalStageRow | undefined): AttributeMap | undefined {
  // For each attribute, what one unit gives is multiplied by the limit and added up over the
  // materials: 2 per unit at a limit of 16 and 5 per unit at a limit of 8 give 32 + 40 = 72. A
  // missing row stays undefined, which compare takes as an empty map.
  return row && Object.fromEntries(baseAttributes.map(id =>
    [id, costKeyArr.reduce((sum, key) => sum + (row[`${key}_attr`][id] ?? 0) * row[`${key}_limit`], 0)]));
}

/** Who has seen enough doesn't wait until it has opened. */
abstract class Celebration extends AnimalWindow {
  protected get baseId(): number {
    // Read from exData at each use, so whoever opens such a window has to pass a baseId.
    return this.exData.baseId;
  }

  override onCLickMaskImg(): void {
    this.maskClickFuncCall();
    this.onHide();
  }
}

/** The animal before and now. */
abstract class Rise extends Celebration {
  declare titleView: EffTitleView;
  declare crtGoodItem: Group;
  declare nextGoodItem: Group;
  declare descLb: Label;
  private readonly crtItemSlot: ItemSlot;
  private readonly nextItemSlot: ItemSlot;

  constructor(skin: SkinName) {
    super(skin);
    // The groups are parts of the skin that super(skin) has put in place. They are typed with
    // declare because a plain field would be reset to undefined after super returns.
    this.crtItemSlot = new ItemSlot(this.crtGoodItem);
    this.nextItemSlot = new ItemSlot(this.nextGoodItem);
  }

  protected showStars(before: number, now: number) {
    this.crtItemSlot.updateData({ base_id: this.baseId, star: before, isShowGrayStar: true });
    this.nextItemSlot.updateData({ base_id: this.baseId, star: now, isShowGrayStar: true });
  }

  override onDestroy(): void {
    // The title and the two slots belong to this class, so they are destroyed here and subclasses
    // needn't do it.
    this.titleView.destroy();
    this.crtItemSlot.destroy();
    this.nextItemSlot.destroy();
    super.onDestroy();
  }
}

/** An animal has been woken. Its record is still on its way. */
export class SpiritAnimalActSuccessUi extends Rise {
  constructor() {
    super('SpiritAnimalActSuccessUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleView.playEff(EffID.EFF_1000043, EffID.EFF_1000044, false);
  }

  override onShow(): void {
    super.onShow();
    // Uses fixed numbers because the record may not be there yet: -1 for the time before the
    // animal was woken and 0 for now. The skill text is read from the tables at level 0 for the
    // same reason.
    this.showStars(-1, 0);
    this.descLb.text = tables().getSpiritAnimalSkillDataVoBy_BaseId_SkillLv(this.baseId, 0)?.skill_desc ?? '';
  }

  override onHide(): void {
    // Stops the title as soon as the window hides. Rise destroys it again in onDestroy, so destroy
    // has to bear a second call.
    this.titleView.destroy();
    super.onHide();
  }
}

/** It has gained a star. */
export class SpiritAnimalUpSuccessUi extends Rise {
  declare attList: List;
  declare crtStarLb: Label;
  declare nextStarLb: Label;

  constructor() {
    super('SpiritAnimalUpSuccessUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleView.playEff(EffID.EFF_1000031, EffID.EFF_1000032, false);
  }

  override onShow(): void {
    super.onShow();
    // The star is read after the gain, and the former one is taken as one less. The window must
    // therefore open only when the controller has the new record.
    const star = g.SpiritAnimalCtrl.getAnimalStar(this.baseId);
    // Takes the row at step 0 of both stars, so the difference covers all steps in between and the
    // new star itself.
    const [before, now] = [star - 1, star].map(one => tables().getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(this.baseId, one, 0));
    const skill = tables().getSpiritAnimalSkillDataVoBy_BaseId_Star(this.baseId, star);
    const isAwake = !!g.SpiritAnimalCtrl.getAnimalInfo(this.baseId)?.wake_up;
    // Without a skill row the label is emptied rather than left with an older text.
    this.descLb.text = (isAwake ? skill?.wake_up_skill_desc : skill?.skill_desc) ?? '';
    this.fill(this.attList, SpiritAnimalUpStarSuccessAttItem, compare(before?.attr, now?.attr));
    this.showStars(star - 1, star);
    this.crtStarLb.text = `星级 ${star - 1}`;
    this.nextStarLb.text = `${star}`;
  }
}

/** It has been fed to another stage. */
export class SpiritAnimalUpStageSuccessUi extends Celebration {
  declare titleView: EffTitleView;
  declare attList: List;
  declare crtStarLb: Label;
  declare nextStarLb: Label;
  declare descLb: Label;

  constructor() {
    super('SpiritAnimalUpStageSuccessUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleView.playEff(EffID.EFF_1000033, EffID.EFF_1000034, false);
  }

  override onShow(): void {
    super.onShow();
    const stage = g.SpiritAnimalCtrl.getAnimalStage(this.baseId);
    const [before, now] = [stage - 1, stage].map(one => tables().getSpiritAnimalUpStageDataVoBy_BaseId_Stage(this.baseId, one));
    // Compares the totals of two full stages, not what was really fed, so units beyond the limit
    // don't show up in these numbers.
    this.fill(this.attList, SpiritAnimalUpStarSuccessAttItem, compare(fedAt(before), fedAt(now)));
    this.descLb.text = now ? stageLine(now) : '';
    this.crtStarLb.text = `阶级 ${stage - 1}`;
    this.nextStarLb.text = `${stage}`;
  }

  override onDestroy(): void {
    // This class extends Celebration and not Rise, so it has to destroy its title itself.
    this.titleView.destroy();
    super.onDestroy();
  }
}

/** It has been awakened. */
export class SpiritAnimalAwakeSuccessUi extends Celebration {
  declare goodItem: Group;
  declare crtStarLb: Label;
  declare nextStarLb: Label;
  declare crtSkilltem: SpiritAnimalSkillImgItem;
  declare crtSkillDesLb: Label;
  declare nextSkilltem: SpiritAnimalSkillImgItem;
  declare nextSkillDesLb: Label;
  private readonly crtItemSlot: ItemSlot;

  constructor() {
    super('SpiritAnimalAwakeSuccessUiSkin');
    this.crtItemSlot = new ItemSlot(this.goodItem);
  }

  override onShow(): void {
    super.onShow();
    const star = g.SpiritAnimalCtrl.getAnimalStar(this.baseId);
    const limits = tables().getSpiritAnimalAwakeDataVo(this.baseId);
    // Looks the skill up by the present star, which awakening leaves as it is; only the
    // description and the isAwake flag differ between the two sides.
    const skill = tables().getSpiritAnimalSkillDataMinSkillCofVo(this.baseId, star);
    this.crtItemSlot.updateData({ base_id: this.baseId, star, isShowGrayStar: true });
    // The slot is drawn before this check, so the animal shows even if one of the rows is missing.
    if (!limits || !skill) return;
    // Awakening moves the highest star that can be reached from wake_up_star to star_limit, and
    // the two labels show these caps, not the animal's star.
    this.crtStarLb.text = `升星上限${limits.wake_up_star}`;
    this.nextStarLb.text = `升星上限${limits.star_limit}`;
    const shown = { animalBaseId: skill.base_id, skillLv: skill.skill_lv! };
    this.crtSkilltem.data = { ...shown, isAwake: false };
    this.nextSkilltem.data = { ...shown, isAwake: true };
    this.crtSkillDesLb.text = skill.skill_desc;
    this.nextSkillDesLb.text = skill.wake_up_skill_desc;
  }

  override onDestroy(): void {
    this.crtItemSlot.destroy();
    super.onDestroy();
  }
}

/** The garden has risen, and each of its enclosures may follow. */
export class SpiritAnimalHomeUpLevSucUi extends AnimalWindow {
  declare titleView: EffTitleView;
  declare levItem: SpiritAnimalHomeUpLevItem;
  declare list: List;

  constructor() {
    super('SpiritAnimalHomeUpLevSucUiSkin', 'group');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleView.playEff(EffID.EFF_1000060, EffID.EFF_1000061, false);
  }

  override onShow(): void {
    super.onShow();
    const level = g.SpiritAnimalCtrl.spiritHomeLevel;
    // Serves the garden and its enclosures alike: at garden level 5 every line goes from 4 to 5.
    // The enclosure lines thus show the garden's level, not the one that each enclosure has.
    const change = (label: string): GardenLevelChange => ({ label, lastVal: level - 1, curVal: level });
    this.levItem.data = change('等级');
    // flatMap drops the empty arrays, so a type without a row leaves no gap in the list. The row
    // is needed only for its name.
    this.fill(this.list, SpiritAnimalHomeUpLevItem, tables().getProduceTypeArr().flatMap(type => {
      const row = tables().getSpiritAnimalProduceCofById(type, 1);
      return row ? change(row.name) : [];
    }));
  }

  override onDestroy(): void {
    this.titleView.destroy();
    super.onDestroy();
  }
}
